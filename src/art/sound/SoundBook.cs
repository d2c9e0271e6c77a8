namespace Veylorn.Art;

/// <summary>Every sound of the game by its name, the same one each time. Any thread may ask.</summary>
/// <param name="folder">Where finished sounds are kept for the next start; null keeps none.</param>
/// <param name="personOf">Who speaks with a character's voice.</param>
public sealed class SoundBook(string? folder = null, Func<int, CharacterRecipe>? personOf = null)
{
    /// <summary>What is heard within the first minutes, often in the same moment as a touch.</summary>
    static readonly string[] Common =
    [
        "SE_TOUCH", "SE_FIX", "SE_CANCEL", "SE_CI", "SE_FIELD_CHANGE_QX3", "SE_CHARA_SLIDE_01", "SE_QUEST_NEXT_02", "SE_MESSAGE_01", "SE_ITEM_GET", "SE_MISSION_CLEAR", "SE_MONEY_COUNT",
        "SE_CHARA_CURSOR", "SE_CHARA_SELECT", "SE_CHARA_MOVE_OK", "SE_BATTLE_START", "SE_BATTLE_FINISH", "SE_ATTACK_01", "SE_ZANGEKI_01", "SE_DAMAGE_01", "SE_GUARD", "SE_CRITICAL", "SE_PUNCH23",
        "SE_ARROW_SHOT_01", "SE_ARROW_SHOT_02", "SE_ARROW_HIT_01", "SE_MAGIC_SHOT_01", "SE_MAGIC_SHOT_02", "SE_MAGIC_HIT_01", "SE_MAGIC_CURE_01", "SE_GUN_SHOT_01", "SE_RIFLE_GUN2",
        "SE_ENEMY_DIE", "SE_HISSATSU", "SE_HISSATSU_START_01", "SE_HISSATSU_HIT_01", "SE_GAUGE_MAX_01", "SE_EXP_UP", "SE_QUEST_CLEAR", "JINGLE_LEVEL_UP",
    ];

    readonly PictureStore _store = new(folder);
    readonly Func<int, CharacterRecipe> _personOf = personOf ?? (static id => CharacterRecipe.Of(id, null));

    /// <summary>A WAV file; null for a name that is no sound's.</summary>
    /// <param name="path">As in "SE/SE_FIX" or "BGM/BGM_MENU"; only the last part counts.</param>
    public byte[]? Find(string path)
    {
        var name = path[(path.LastIndexOf('/') + 1)..];
        Func<byte[]?>? make =
            name.StartsWith("BGM_", StringComparison.OrdinalIgnoreCase) ? () => Music.Play(name)
            : name.StartsWith("VOICE_", StringComparison.OrdinalIgnoreCase) ? () => Finish(Voices.Speak(name, _personOf), 0.6f)
            : Array.Find(Effects.All, effect => effect.Pattern.Match(name) is not null) is { } effect
                ? () => Finish(effect.Play(effect.Pattern.Match(name)!.Value), effect.Loud)
            : null;
        return make is null ? null : _store.Get("sounds", name, "", () => make() ?? []) is { Length: > 0 } file ? file : null;
    }

    /// <summary>One name for each kind of effect.</summary>
    public static IEnumerable<string> EffectNames => Effects.All.SelectMany(static effect => effect.Pattern.Samples().Take(1));

    /// <summary>Makes what will be wanted soon, so that nobody waits for it.</summary>
    public void Prepare()
    {
        foreach (var name in Common)
            Find(name);
    }

    /// <summary>Short sounds are as loud as their loudest moment.</summary>
    static byte[] Finish(Tape tape, float loud)
    {
        const int moment = Curve.Rate / 12;
        return Master.ToFile(tape, 0.3f * loud * loud / Math.Max(1e-6f, Master.Loudness(tape, moment)));
    }
}
