/*
 * Turns model names, table ids and clip names into bundle requests for the rest of the class. Most
 * go through Files, which sends each usable name off and adds its record to the shared list.
 * Sounds goes straight to the bundle manager, so its files never appear in that list.
 */
using static Veylorn.CharacterFactory;

namespace Veylorn;

// Single files. An empty name asks for nothing, and neither does an effect or a sound that the game itself has to supply.
public sealed partial class CharacterLoad
{
    internal void Body(string model) => Files(typeof(SceneObject), BodyPath, [model]);

    internal void Weapon(int id) => Files(typeof(SceneObject), WeaponPath, [DataManager.weapon.get(id)?.model]);

    /// <summary>
    /// Empty names are dropped before FileOf, because Files tests only the finished file name.
    /// </summary>
    internal void Clips(MotionSet set, params IEnumerable<string?> clips) =>
        Files(typeof(Clip), set.Folder, clips.Where(static clip => !string.IsNullOrEmpty(clip)).Select(set.FileOf));

    internal void Voices(params IEnumerable<string?> names) => Files(typeof(AudioClip), "Bundle/Voice", names);

    internal void CardVoices(charaParameter chara)
    {
        if (SoundManager.GetSePlayer().GetUserVoiceVolume() > 0)
            Voices(chara.SkillVoice, chara.DenjuVoice, chara.Beloved1Voice, chara.Beloved2Voice);
    }

    /// <summary>
    /// Only the bare name counts: "a/b/glow.prefab" is looked up and requested as "glow".
    /// </summary>
    void Effects(params IEnumerable<string?> paths) => Files(typeof(SceneObject), EffectPath, paths.Select(Path.GetFileNameWithoutExtension).Where(IsListedEffect));

    // They are read when they are first played.
    static void Sounds(params IEnumerable<string> paths)
    {
        // These are only downloaded, even when isDownloadOnly is false.
        foreach (var cue in paths.Select(Path.GetFileNameWithoutExtension))
            if (!string.IsNullOrEmpty(cue) && DataManager.file.isServerFileExists("SE", cue))
                AssetBundleManager.Get().DownloadRequest(typeof(AudioClip), "Bundle/SE", cue);
    }

    void Files(Type type, string path, IEnumerable<string?> names)
    {
        foreach (var name in names)
            if (!string.IsNullOrEmpty(name))
                requests.Add(LoadObject_loadData(type, path, name, isCacheable, isDownloadOnly));
    }
}
