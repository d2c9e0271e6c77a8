/*
 * Loads a character's body, prepares it for the room and plays its motions by name.
 * CreateCharaModel removes the former body, reads how many variants each kind of motion has, and
 * starts Load, which waits for the bundles before SetCharaModel builds and fits out the body.
 * Until then _charaAnim is null, and the methods for motion and speed do without it. Motions pass
 * through Play, which also resets the motion's events and clears the hands.
 */
using System.Numerics;
using static Veylorn.CharacterFactory;

namespace Veylorn;

/// <summary>A character's body with the motions of the room, and without weapons.</summary>
public partial class HeadquartersCharaModel : Component
{
    /// <summary>
    /// The values are indices into _motDic, so both must keep the same order and length.
    /// </summary>
    public enum MOTION : byte { Idle, Walk, BelovedIdle, BelovedWalk, BelovedAction, ItemIdle, ItemWalk, Talk, Listen, StayMotion, ItemActionA, ItemActionB }

    /// <param name="Index">From 1 for the motions that come in variants.</param>
    public readonly record struct MotionData(MOTION Motion, int Index = 0)
    {
        public static implicit operator MotionData(MOTION motion) => new(motion);
    }

    const float FadeSeconds = 0.2f, RoomScale = 1.25f, OutlineWidth = 0.0022f;

    /// <summary>Softer than in battle: the furniture's.</summary>
    static readonly Color OutlineColor = new(0.24f, 0.14f, 0.16f);

    /// <summary>The body's own, without its shade.</summary>
    static readonly Shader LiteShader = Shader.Find("Character")! with
    {
        // Made with a copy, so the shader it is taken from stays unchanged. The outline colour's
        // alpha also scales the body's own.
        Name = "Morvane/OutlineLiteShadow", Paint = "vec4 color = picture(uv) * tint * _Color; return vec4(color.rgb + _AddColor.rgb, color.a * _OutlineColor.a);",
    };

    static readonly string[] _motDic =
        ["idle", "walk", "belovedidle", "belovedwalk", "belovedaction", "itemidle", "itemwalk", "talk", "linsten", "staymotion", "itemactionA", "itemactionB"];

    readonly Dictionary<string, float> _animSpeed = [];
    Routine? _routineLoadCharaModel;
    SceneObject? _charaModel;
    ClipPlayer? _charaAnim;
    AnimationFileData? _animFileData;
    CharaParticleSystems? _charaParticles;
    int _vmotionId;

    public MotionData CurMotion { get; private set; }
    public int NoarmalMotionNum { get; private set; }
    public int ReactionAMotionNum { get; private set; }
    public int ReactionBMotionNum { get; private set; }

    /// <summary>
    /// Index 0 adds no suffix: Talk gives "talk", while StayMotion with index 2 gives
    /// "staymotion_2". A value beyond the table falls back to "idle", without its index.
    /// </summary>
    public static string GetMotionName(MotionData motion) =>
        (int)motion.Motion >= _motDic.Length ? _motDic[0] : _motDic[(int)motion.Motion] + (motion.Index == 0 ? "" : $"_{motion.Index}");

    /// <param name="vmotionId">Below 1 for the character's own.</param>
    public static List<cLoadRequestData> PreLoadCharaModel(charaParameter chara, int vmotionId) => CharacterFactory.LoadHeadquartersCharacter(
        chara, DataManager.headquarters.GetHeadquartersMotionData(vmotionId < 1 ? chara.vmotionid : vmotionId), isCacheable: false, isDownloadOnly: false);

    /// <inheritdoc cref="PreLoadCharaModel"/>
    public void CreateCharaModel(charaParameter chara, int vmotionId, string layername)
    {
        // The old load must be stopped first, or it could still deliver its body beside the new
        // one.
        DestroyCharaModel();
        _vmotionId = vmotionId < 1 ? chara.vmotionid : vmotionId;
        var motions = DataManager.headquarters.GetHeadquartersMotionData(_vmotionId);
        // Known at once, before the body has loaded; missing data or lists count as 0.
        NoarmalMotionNum = motions?.motion?.Length ?? 0;
        (ReactionAMotionNum, ReactionBMotionNum) = (motions?.item_reaction_small?.Length ?? 0, motions?.item_reaction_big?.Length ?? 0);
        _routineLoadCharaModel = StartRoutine(Load(chara, layername));
    }

    /// <summary>Also when the body has not come: nobody is to wait for it for ever.</summary>
    public bool IsLoadFinish() => _routineLoadCharaModel is { IsDone: true };

    public void StopRoutinesCharaModel() => _routineLoadCharaModel?.Stop();

    public void DestroyCharaModel()
    {
        // Stopped before the body is destroyed, so that the load can't set a new one afterwards.
        // With the routine null, IsLoadFinish is false until the next creation.
        StopRoutinesCharaModel();
        _charaModel?.DestroyNow();
        (_routineLoadCharaModel, _charaModel, _charaAnim) = (null, null, null);
    }

    public void CrossFade(MotionData motion)
    {
        // Asking again for the current motion doesn't restart its clip; ForceCrossFade does.
        if (motion != CurMotion)
            ForceCrossFade(motion);
    }

    public void ForceCrossFade(MotionData motion) => Play(motion, FadeSeconds);
    public void ForcePlay(MotionData motion) => Play(motion, 0);

    /// <summary>
    /// Keeps one level of speeds. A clip at 1.2 is saved as 1.2 and then set to the new speed,
    /// since the right side is read before either assignment; PopAnimSpeed gives the 1.2 back. A
    /// second push before that would save the pushed speeds instead.
    /// </summary>
    public void PushAnimSpeed(float speed)
    {
        _animSpeed.Clear();
        foreach (var state in _charaAnim?.States ?? [])
            (_animSpeed[state.Name], state.Speed) = (state.Speed, speed);
    }

    public void PopAnimSpeed()
    {
        // A clip without a saved speed returns to 1.
        foreach (var state in _charaAnim?.States ?? [])
            state.Speed = _animSpeed.GetValueOrDefault(state.Name, 1);
    }

    public void SetAnimSpeed(float speed)
    {
        foreach (var state in _charaAnim?.States ?? [])
            state.Speed = speed;
    }

    public void SetAnimSpeed(MotionData motion, float speed) => StateOf(motion)?.Speed = speed;
    public float GetAnimationLength(MotionData motion) => StateOf(motion)?.Length ?? 0;
    /// <summary>
    /// Asks the body's animation data and not the player, so it is false while there is no body.
    /// </summary>
    public bool IsExistAnimFile(MotionData motion) => _animFileData?.getAnimationData(GetMotionName(motion)) is not null;
    public bool IsAnimPlaying() => _charaAnim?.IsPlaying() ?? false;
    public void PlayPartice() => _charaParticles?.Play();

    /// <summary>In heights of the screen. From across the room the battle's line would swallow a face.</summary>
    public void SetOutlineWidth(float width)
    {
        foreach (var material in Materials)
            material.Set("_OutlineWidth", width);
    }

    public void ChangeShader()
    {
        // Registered first, because the materials refer to the shader by its name.
        Shader.Add(LiteShader);
        foreach (var material in Materials)
            material.Shader = LiteShader.Name;
    }

    /// <summary>Every body has its own.</summary>
    IEnumerable<Material> Materials => _charaModel?.GetAllBelow<Renderer>().SelectMany(static renderer => renderer.Materials).OfType<Material>() ?? [];

    ClipState? StateOf(MotionData motion) => _charaAnim?[GetMotionName(motion)];

    void Play(MotionData motion, float fade)
    {
        // Noted even when there is no player yet to show the motion.
        CurMotion = motion;
        _charaMotionEvent?.resetParameter();
        _charaAnim?.CrossFade(GetMotionName(motion), fade);
        ModelEffectCtrl.ReestHide_OnChangeAnim();
        // Hides what the previous motion may have left in the hands.
        DestoryWeapons();
    }

    IEnumerator Load(charaParameter chara, string layername)
    {
        var (bundles, motionLoadList) = (AssetBundleManager.Get(), new List<BattleManager.MotionLoadRequestData>());
        var requests = PreLoadCharaModel(chara, _vmotionId);
        // The motions' events are listed from the requests, since they may name effects that need
        // loading too.
        BattleManager.listupCharaMotionEventData(motionLoadList, requests, isPlayer: true);
        yield return Wait.For(() => !bundles.isLoadRequestFile());
        // Effects can add downloads of their own. The second wait takes place only if some were
        // asked for, and the body is built after it.
        if (BattleManager.loadEffectfromMotin([], motionLoadList, downloadOnly: true).Count > 0)
            yield return Wait.For(() => !bundles.isLoadRequestFile());
        SetCharaModel(chara, layername);
    }

    void SetCharaModel(charaParameter chara, string layername)
    {
        _charaModel = CharacterFactory.CreateHeadquartersCharacter(chara, _vmotionId)[0];
        // Without a body the routine still ends here, and IsLoadFinish becomes true.
        if (_charaModel is not { } model)
            return;
        // Parent first, then the local place and scale, which are relative to it. A modelscale of
        // 0.8 becomes 0.8 × 1.25 = 1.
        model.SetParent(Object);
        (model.LocalPosition, model.LocalScale, _charaAnim) = (Vector3.Zero, new(chara.modelscale * RoomScale), model.Get<ClipPlayer>());
        (_animFileData, _charaParticles) = (model.Get<AnimationFileData>(), model.Get<CharaParticleSystems>());
        model.SetLayer(Layers.Of(layername));
        // The materials belong to this body, so they can be set only once it exists.
        SetOutlineWidth(OutlineWidth);
        foreach (var material in Materials)
            material.Set("_OutlineColor", OutlineColor);
        ModelEffectCtrl.SetParentNode(model);
        var events = model.Add<CharaMotionEvent>();
        // The events get this object as their owner and are initialised before SetWeaponNode asks
        // them for the hands.
        events.Initialize(this, DataManager.motionlist.Get(chara.motionid)?._boneType, 0, eCharaType.PLAYER);
        SetWeaponNode(events);
        (_charaMat = model.Add<CharaMaterial>()).AfterInitializeCharaMaterial(this);
    }
}
