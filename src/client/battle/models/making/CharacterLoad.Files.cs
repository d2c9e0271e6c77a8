/*
 * Turns names into requests, one method for each kind of file, which supplies the type and the
 * folder. Most end in LoadFiles, which adds to the list shared with the caller and applies the two
 * flags of this load. Weapons get their request from LoadWeapon_loadData, and sounds bypass the
 * list altogether.
 */
using static Veylorn.CharacterFactory;
using HomeMotionType = Veylorn.VignetteMotionData.HomeMotionType;

namespace Veylorn;

// Single files. An empty name asks for nothing, and neither does an effect or a sound that the game itself has to supply.
public sealed partial class CharacterLoad
{
    internal void LoadBody(string model) => LoadFiles(typeof(SceneObject), BodyPath, [model]);

    internal void LoadWeapon(int id)
    {
        // No request comes back for some ids, and then the list stays as it is.
        if (LoadWeapon_loadData(id, isCacheable, isDownloadOnly) is { } request)
            requests.Add(request);
    }

    /// <summary>
    /// Empty names must go before FileOf, because LoadFiles sees only what FileOf made of them.
    /// </summary>
    internal void LoadClips(MotionSet set, params IEnumerable<string?> clips) =>
        LoadFiles(typeof(Clip), set.Folder, clips.Where(static clip => !string.IsNullOrEmpty(clip)).Select(set.FileOf));

    internal void LoadCharacter_Voice(params IEnumerable<string?> names) => LoadFiles(typeof(AudioClip), "Bundle/Voice", names);

    internal void LoadCardVoices(charaParameter chara)
    {
        // With the voice volume at 0 the card's voices are not requested at all.
        if (SoundManager.GetSePlayer().GetUserVoiceVolume() > 0)
            LoadCharacter_Voice(chara.SkillVoice, chara.DenjuVoice, chara.Beloved1Voice, chara.Beloved2Voice);
    }

    internal void LoadCharacter_VignetteVoice(int charaId, int motionId)
    {
        if (DataManager.vignette.masterData?.GetVignetteMotionData(motionId) is { } row)
            for (HomeMotionType kind = 0; kind < HomeMotionType.Max; kind++)
                LoadCharacter_Voice(row.GetHomeVoice(kind, charaId));
    }

    void _loadEffects(params ReadOnlySpan<string?> paths)
    {
        foreach (var path in paths)
            _loadEffect(path);
    }

    void _loadEffect(string? path)
    {
        // Tables may give a whole path, but only the bare name is used: "a/b/c.prefab" becomes
        // "c", looked for under EffectPath. The var pattern matches null as well, so
        // IsListedEffect alone decides.
        if (Path.GetFileNameWithoutExtension(path) is var name && IsListedEffect(name))
            LoadFiles(typeof(SceneObject), EffectPath, [name]);
    }

    static void _loadSounds(params ReadOnlySpan<string> paths)
    {
        foreach (var path in paths)
            _loadSound(path);
    }

    // It is only brought onto the device, and read when it is first played.
    static void _loadSound(string path)
    {
        // Not added to the requests, so whoever waits for that list doesn't wait for sounds. The
        // flags are fixed here and ignore those of this load.
        if (Path.GetFileNameWithoutExtension(path) is { Length: > 0 } cue && DataManager.file.isServerFileExists("SE", cue))
            LoadObject(typeof(AudioClip), "Bundle/SE", cue, isCacheable: false, isDownloadOnly: true);
    }

    void LoadFiles(Type type, string path, IEnumerable<string?> names)
    {
        foreach (var name in names)
            if (!string.IsNullOrEmpty(name))
                requests.Add(LoadObject_loadData(type, path, name, isCacheable, isDownloadOnly));
    }
}
