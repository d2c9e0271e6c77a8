/*
 * Carries out what a clip's events ask for: jumps within a motion, model effects, sounds and
 * spawned effects. The owner passed to Initialize supplies the position and does the jumping
 * itself, so before that call the events have no result. GoTime counts the granted jumps in one of
 * four slots, and the Clear handlers or resetParameter set the counts back, which lets a limited
 * loop run again.
 */
namespace Veylorn;

/// <summary>Takes the events in the clips of a body that a menu shows. Sounds and effects stay off unless its owner wants them.</summary>
public sealed class CharaInfoMotionEvent : Component
{
    const int JumpSlots = 4;

    static readonly string[] Holders = ["spine", "pelvis", "l_arm", "r_arm", "l_leg", "r_leg"];

    readonly int[] _repeatCount = new int[JumpSlots];
    ICharaMotionEvent? _motionEvent;
    SceneObject[] _appendCheckList = [];

    public bool isEnableEffect { get; set; }
    public bool isEnableSound { get; set; }

    /// <summary>
    /// Both switches go back to off here, so an owner that wants sounds or effects must set them
    /// after this call.
    /// </summary>
    public void Initialize(ICharaMotionEvent owner)
    {
        (_motionEvent, isEnableEffect, isEnableSound) = (owner, false, false);
        Array.Clear(_repeatCount);
        // The neck stands in where no head is found, and nodes that the body lacks are left out.
        _appendCheckList = [.. Holders.Select(Node).Prepend(Node("head") ?? Node("neck_a")).OfType<SceneObject>()];

        SceneObject? Node(string ending) => CharacterFactory.getNodeFromName(ending + "$", Object);
    }

    /// <summary>Another motion begins: what the last one showed on the body goes.</summary>
    public void resetParameter()
    {
        Array.Clear(_repeatCount);
        foreach (var node in _appendCheckList)
            foreach (var prop in node.Child("append")?.Children ?? [])
                prop.Active = false;
    }

    /// <param name="option">"time:limit:[motion]", each part of which may be missing.</param>
    public void GoTime0(string option) => GoTime(0, option);

    void GoTime1(string option) => GoTime(1, option);
    void GoTime2(string option) => GoTime(2, option);
    void GoTime3(string option) => GoTime(3, option);
    void GoTime0Clear(string option) => ClearJumps(0..1, option);
    void GoTime1Clear(string option) => ClearJumps(1..2, option);
    void GoTime2Clear(string option) => ClearJumps(2..3, option);
    void GoTime3Clear(string option) => ClearJumps(3..4, option);
    void GoTimeAllClear(string option) => ClearJumps(.., option);
    void HideModelEffect(string node) => _motionEvent?.ModelEffectCtrl?.HideEffect(node, isResetAnima: true);
    void DispModelEffect(string node) => _motionEvent?.ModelEffectCtrl?.DispEffect(node);

    void ExecSound(string cue)
    {
        if (isEnableSound && _motionEvent is not null)
            Sfx.Play(cue, _motionEvent.getTransform().Position);
    }

    void ExecVoice(string cue)
    {
        if (isEnableSound && _motionEvent is not null)
            SoundManager.GetSePlayer().PlayVoice(cue, _motionEvent.getTransform().Position, 1);
    }

    void ExecEffect(string name)
    {
        if (!isEnableEffect || _motionEvent?.getTransform() is not { } owner)
            return;
        // A name such as "a/b.prefab" is looked up as "b" in the bundles, but Resources gets the
        // whole name.
        var bundle = Path.GetFileNameWithoutExtension(name);
        var template = CharacterFactory.IsListedEffect(bundle)
            ? AssetBundleManager.Get().GetObjectImmediate<SceneObject>(bundle, CharacterFactory.EffectPath)
            : Resources.Load<SceneObject>("Effect/Prefab/" + name);
        DebugUtils.Assert(template is not null, $"Viggnet Effect Data not found : 「Effect/Prefab/{name}」");
        if (template?.Clone(null, name) is not { } effect)
            return;
        (effect.Position, effect.LocalScale) = (owner.Position, _motionEvent.getBodyTransform()?.LocalScale ?? effect.LocalScale);
        // The position is set before the parent and kept, and the owner's layer lets the camera
        // that draws the owner draw the effect too.
        effect.SetParent(owner, keepPlace: true);
        effect.SetLayer(owner.Layer);
        // Durations of 1.5 and 3 destroy it after 4; without particle systems no end is set.
        if (effect.GetAllBelow<ParticleSystem>() is [_, ..] particles)
            effect.Destroy(particles.Max(system => system.Duration) + 1);
    }

    void GoTime(int slot, string text)
    {
        if (MotionOption.analyseOption(text) is not { } option)
            return;
        // A limit that is missing, no number or below 1 means endless jumps. With a limit of 2 the
        // counts 0 and 1 pass and the third try is refused, until the slot is cleared.
        var mayJump = !int.TryParse(option.Second, out var limit) || limit < 1 || _repeatCount[slot] < limit;
        // Only a jump that the owner accepts is counted; a missing time means 0.
        if (mayJump && _motionEvent?.setMotionGoTime(option.Motion, MotionOption.Number(option.First) ?? 0) == true)
            _repeatCount[slot]++;
    }

    void ClearJumps(Range slots, string text)
    {
        if (MotionOption.analyseOption(text) is { } option && _motionEvent?.isMotionGoTime(option.Motion) == true)
            _repeatCount.AsSpan(slots).Clear();
    }
}
