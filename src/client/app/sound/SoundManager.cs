/*
 * Hands out one music player and one effect player, made from templates when first asked for and
 * kept in static fields. A getter makes a new one when its field holds none that still counts as
 * present, so callers should ask each time rather than keep the result. The volumes pass through
 * SetVolumes, which gives them to the players and writes them to the settings.
 */
namespace Veylorn;

/// <summary>Where every screen finds the players of music and effects. They outlive the scenes.</summary>
public static class SoundManager
{
    const string MusicKey = "BGMVol", EffectKey = "SEVol", VoiceKey = "VoiceVol";

    static BgmPlayer? _bgmPlayer;
    static SePlayer? _sePlayer;

    public static BgmPlayer GetBgmPlayer() => _bgmPlayer ? _bgmPlayer : _bgmPlayer = Create<BgmPlayer>("BGMPlayer");

    public static SePlayer GetSePlayer() => _sePlayer ? _sePlayer : _sePlayer = Create<SePlayer>("SEPlayer");

    /// <summary>
    /// For callers that must not bring a player into being: null until GetSePlayer has made one.
    /// </summary>
    public static SePlayer? GetSePlayerNoMake() => _sePlayer ? _sePlayer : null;

    /// <summary>Takes the volumes that the player chose.</summary>
    public static void SetSavedVolume() => SetVolumes(key => LocalSettings.GetFloat(key, 1));

    public static void SetDefaultVolume() => SetVolumes(_ => 1);

    /// <summary>A sound whose licence has ended gives way to its replacement.</summary>
    internal static string GetValidFileName(ExSoundData.SoundType type, string cue) =>
        DataManager.exSoundData.GetSoundDeadline(type, cue) is { } deadline && !daSound.IsUsableSound(deadline) ? deadline.change : cue;

    static void SetVolumes(Func<string, float> volumeOf)
    {
        GetBgmPlayer().userBGMVolume = Take(MusicKey);
        (GetSePlayer().userSEVolume, GetSePlayer().userVoiceVolume) = (Take(EffectKey), Take(VoiceKey));

        float Take(string key)
        {
            var volume = volumeOf(key);
            // Stored even when just read, so a missing key gets the value 1. With SetDefaultVolume
            // this overwrites what the player chose.
            LocalSettings.Set(key, volume);
            return volume;
        }
    }

    static T Create<T>(string name) where T : Component
    {
        // Throws before the getter assigns its field, so the next call tries again.
        var player = Resources.Instantiate<T>("Sound/" + name) ?? throw new FileNotFoundException($"The template of the {name} is missing");
        (player.Object.Name, player.Object.Survives) = (name, true);
        return player;
    }
}
