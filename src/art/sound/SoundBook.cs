namespace Veylorn.Art;

/// <summary>Every sound of the game by its name, the same one each time. Any thread may ask.</summary>
/// <param name="folder">Where finished sounds are kept for the next start; null keeps none.</param>
/// <param name="personOf">Who speaks with a character's voice.</param>
public sealed class SoundBook(string? folder = null, Func<int, CharacterRecipe>? personOf = null)
{
    const string Group = "sounds";

    /// <summary>How strong an effect is whose loudness is 1.</summary>
    const float Blow = 0.165f;

    readonly PictureStore _store = new(folder);
    readonly Func<int, CharacterRecipe> _personOf = personOf ?? (static id => CharacterRecipe.Of(id, null));

    /// <summary>A WAV file; null for a name that is no sound's.</summary>
    /// <param name="path">As in "SE/SE_FIX" or "BGM/BGM_MENU"; only the last part counts.</param>
    public byte[]? Find(string path)
    {
        var name = NameOf(path);
        if (name.StartsWith("BGM_", StringComparison.OrdinalIgnoreCase))
            return Keep(() => Music.Play(name) ?? []);
        if (name.StartsWith("VOICE_", StringComparison.OrdinalIgnoreCase))
        {
            var speaker = Voices.SpeakerOf(name, _personOf);
            return Keep(() => Finish(Voices.Speak(speaker, name), 0.7f), $"-{speaker.Sex}{speaker.Build}");
        }
        return Array.Find(Effects.All, effect => effect.Pattern.Match(name) is not null) is not { } found ? null
            : Keep(() => Finish(found.Play(found.Pattern.Match(name)!.Value), found.Loud));

        byte[]? Keep(Func<byte[]> make, string version = "") => _store.Get(Group, name, version, make) is { Length: > 0 } file ? file : null;
    }

    /// <summary>Whether there is such a sound, without making it.</summary>
    public static bool Has(string path) => NameOf(path) is var name
        && (name.StartsWith("BGM_", StringComparison.OrdinalIgnoreCase) || name.StartsWith("VOICE_", StringComparison.OrdinalIgnoreCase)
            || Array.Exists(Effects.All, effect => effect.Pattern.Match(name) is not null));

    /// <summary>Where a piece of music is kept, for those who read it while it plays; null when it is not on disk.</summary>
    public string? FileOf(string path)
    {
        var file = _store.PathOf(Group, NameOf(path), "");
        if (file is not null && !PictureStore.IsWhole(file))
            Find(path);
        return file is not null && PictureStore.IsWhole(file) ? file : null;
    }

    /// <summary>Makes the effects before they are wanted: they are heard within a frame of the touch. The title's music comes first.</summary>
    public void Prepare()
    {
        // Those that lie on the disk already would only be read to be forgotten.
        foreach (var name in Cues.Effects.Prepend("BGM_TITLE_QX4"))
            if (_store.PathOf(Group, name, "") is not { } file || !PictureStore.IsWhole(file))
                Find(name);
    }

    static string NameOf(string path) => path[(path.LastIndexOf('/') + 1)..];

    static byte[] Finish(Tape tape, float loud) => Master.ToFile(tape, Blow * loud / Math.Max(1e-6f, Master.Loudest(tape)));
}
