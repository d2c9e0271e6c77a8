namespace Veylorn.Art;

/// <summary>Every sound of the game by its name, the same one each time. Any thread may ask.</summary>
/// <param name="folder">Where finished sounds are kept for the next start; null keeps none.</param>
/// <param name="personOf">Who speaks with a character's voice.</param>
public sealed class SoundBook(string? folder = null, Func<int, CharacterRecipe>? personOf = null)
{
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

    /// <summary>Makes the effects before they are wanted: they are heard within a frame of the touch.</summary>
    public void Prepare()
    {
        foreach (var name in Cues.Effects)
            Find(name);
    }

    /// <summary>Short sounds are as loud as their loudest moment.</summary>
    static byte[] Finish(Tape tape, float loud)
    {
        const int moment = Curve.Rate / 12;
        return Master.ToFile(tape, 0.3f * loud * loud / Math.Max(1e-6f, Master.Loudness(tape, moment)));
    }
}
