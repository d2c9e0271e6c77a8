/*
 * Creates, stops and clears the particle effects and the curtain, all of them children of
 * _nullEffect. ExecEffectCommand turns a command into an asset name and decides whether it loops,
 * ends a loop or plays once at a figure. The name of the child object is the only record of a
 * running loop, so starting and stopping have to use the same one. SetCurtain finds its object in
 * the same way but plays clips on it, and ClearEffects empties the stage, including figures, item
 * and fades.
 */
using System.Numerics;
using static Veylorn.EventParser;

namespace Veylorn;

// Sparks, weather and the curtain: between the figures and the text.
public sealed partial class EventPlayer
{
    /// <summary>
    /// LoopPrefix is more than a part of the name: ExecEffectCommand treats an effect whose name
    /// begins with it as one to be started and stopped.
    /// </summary>
    const string HandFlash = "Effect_HandFlash04201", Wind = "Effect_Wind", LoopPrefix = "LoopEffect_";
    const string Curtain = "Effect_Curtain", CurtainCloses = "Effect_Curtain1_in01", CurtainOpens = "Effect_Curtain1_out01";
    const float EffectLifeTime = 5;
    /// <summary>
    /// Offsets within the slot of a figure, turned into a position by FromLocal. HandFlash uses
    /// Hand, the other single effects Chest.
    /// </summary>
    static readonly Vector3 Chest = new(0, 260, -1), Hand = new(200, 220, -1);

    /// <summary>
    /// A new command needs an entry here, and the prefix of its asset name decides how it behaves:
    /// "LoopEffect_" makes it run until stopped.
    /// </summary>
    static readonly Dictionary<Normal_CommandType, string> EffectFileNames = new()
    {
        [Normal_CommandType.Issen] = "Effect_Issen",
        [Normal_CommandType.Slash] = "Effect_Slash",
        [Normal_CommandType.Claw] = "Effect_claw",
        [Normal_CommandType.Blow] = Wind,
        [Normal_CommandType.Steam] = "Effect_Steam",
        [Normal_CommandType.Bubble] = "Effect_Bubble",
        [Normal_CommandType.HandFlash] = HandFlash,
        [Normal_CommandType.Spark] = "Effect_Spark_a",
        [Normal_CommandType.Spark_Long] = "Effect_Spark_b",
        [Normal_CommandType.Music] = "LoopEffect_music",
        [Normal_CommandType.Rain] = "LoopEffect_Rain",
        [Normal_CommandType.Snow] = "LoopEffect_Snow",
        [Normal_CommandType.DarkAura] = "LoopEffect_DarkAura",
        [Normal_CommandType.Fire] = "LoopEffect_fire",
        [Normal_CommandType.Smoke] = "LoopEffect_smoke",
        [Normal_CommandType.Heart] = "LoopEffect_heart",
        [Normal_CommandType.Lightning] = "LoopEffect_Lightning_Spark_a",
        [Normal_CommandType.SandStorm] = "LoopEffect_Sandstorm_a",
        [Normal_CommandType.SnowStorm] = "LoopEffect_Snowstorm_a",
    };

    [Ui] SceneObject _nullEffect;

    /// <summary>Empty for a command without an effect.</summary>
    public static string GetEffectFileName(Normal_CommandType command, string argument) => command switch
    {
        Normal_CommandType.Atk => "Effect_" + argument switch
        {
            "strike" => "Atk", "magic2" => "MagicCrc2", "magic3" => "MagicCrc3", "magic4" => "MagicCrc4", _ => "MagicCrc",
        },
        Normal_CommandType.Beam => "Effect_Beam_a_" + argument switch { "blue" => "Blue", "orange" => "Orange", "purple" => "Purple", _ => "Silver" },
        _ => EffectFileNames.GetValueOrDefault(command, ""),
    };

    void ExecEffectCommand(EventItem line, Normal_CommandType command)
    {
        // The general Effect commands carry the asset name as their argument; for the rest it
        // follows from the command. The range test relies on the order of the enum.
        var name = command is >= Normal_CommandType.Effect_Once and <= Normal_CommandType.Effect_LoopEnd ? line._dialog : GetEffectFileName(command, line._dialog);
        // Rain with "start" begins "LoopEffect_Rain", and with any other argument ends it.
        // Effect_Once is left out, so that a looping asset can also be shown for a limited time at
        // a figure.
        var isWeather = command != Normal_CommandType.Effect_Once && name.StartsWith(LoopPrefix, StringComparison.Ordinal);
        if (command == Normal_CommandType.Curtain)
            SetCurtain(line._dialog);
        else if (command == Normal_CommandType.Effect_LoopStart || isWeather && line._dialog == "start")
            SetEffectLoop(name);
        else if (command == Normal_CommandType.Effect_LoopEnd || isWeather)
            StopLoopEffect(name);
        else if (SlotOf(line) is { } slot)
            SetEffectOnce(name, slot.Object.FromLocal(name == HandFlash ? Hand : Chest), isMirrored: name == Wind && line._charaPosType == CharaPosType.Left);
    }

    /// <summary>
    /// Gives null when the asset is not found. The clone bears the asset's name so that
    /// StopLoopEffect can find it, and its renderers are ordered after _panelEffect.
    /// </summary>
    SceneObject? SetEffectLoop(string name)
    {
        var effect = _assets.Find<SceneObject>(name)?.Clone(_nullEffect, name);
        effect?.SetLayer(_nullEffect.Layer);
        foreach (var particles in effect?.GetAllBelow<Renderer>() ?? [])
            particles.After = _panelEffect;
        return effect;
    }

    void SetEffectOnce(string name, Vector3 position, bool isMirrored)
    {
        if (SetEffectLoop(name) is not { } effect)
            return;
        effect.Position = position;
        if (isMirrored)
            effect.LocalAngles = new(0, 180, 0);
        // Built like a loop, so this timer is what ends it, after five seconds.
        effect.Destroy(EffectLifeTime);
    }

    void StopLoopEffect(string name)
    {
        if (_nullEffect.Child(name) is not { } effect)
            return;
        // Particles are told to stop while the object stays for five more seconds, so the effect
        // doesn't vanish abruptly.
        effect.GetAllBelow<ParticleSystem>().ForEach(particles => particles.Stop());
        // Under the new name the dying effect is no longer found by a later stop, which then
        // reaches a loop started afresh under the old name.
        effect.Name = name + "_Removed";
        effect.Destroy(EffectLifeTime);
    }

    void SetCurtain(string argument)
    {
        var curtain = _nullEffect.Child(Curtain);
        // "close" works only on a curtain already there, which "showOpen" can put in place
        // beforehand.
        if (curtain is null && argument is "open" or "showOpen" or "showClose")
        {
            curtain = Templates.Create("2D/Prefab/Event/Effect_Curtain1", _nullEffect);
            curtain?.Name = Curtain;
            curtain?.LocalScale = new(ScreenCover.Excess(Object));
        }
        if (curtain?.GetBelow<ClipPlayer>() is not { } clips)
            return;
        clips.Stop();
        if (argument is "open" or "close")
            clips.Play(argument == "open" ? CurtainOpens : CurtainCloses);
        else if (argument is "showOpen" or "showClose")
            clips.Sample(argument == "showOpen" ? CurtainCloses : CurtainOpens, 0);
        else
            curtain.DestroyNow();
    }

    void ClearEffects()
    {
        // Works on a copy, because destroying children changes the collection being walked.
        // Curtain and effects on their way out go too.
        foreach (var effect in _nullEffect.Children.ToArray())
            effect.DestroyNow();
        foreach (var slot in _charaItem)
            slot.Initialize();
        _item.Hide();
        StopShakeBG();
        _effectTweener.Enabled = _effectSprite.Enabled = _nullPastScene.Active = false;
    }
}
