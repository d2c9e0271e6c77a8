/*
 * OnCreate reads the settings into labels and sliders, and OnStart requests the sample voices. The
 * volume handlers store the exact value on each call, but pass it to the players only when the
 * label's rounded number changes. OnDisable stops the sample and saves the volumes; the story
 * speed is saved as soon as it changes.
 */
namespace Veylorn;

/// <summary>The three volumes and the speed of stories. Volumes are heard at once.</summary>
public sealed class SoundSliders : Component
{
    const string BgmKey = "BGMVol", SeKey = "SEVol", VoiceKey = "VoiceVol";

    static readonly int[] _voiceIds = [81037, 81039, 81040, 81041, 81042, 81043, 81044];
    static readonly string[] DramaSpeeds = ["標準", "快", "最快"];

    [Ui] Slider _volBGM, _volSE, _volVoice, _sliderDramaSpeed;
    [Ui] Label _volBGMLabel, _volSELabel, _volVoiceLabel, _labelDramaSpeed;

    SePlayer.SEPoolCtrl? _currentVoice;

    protected override void OnCreate()
    {
        foreach (var (slider, label, key) in new[] { (_volBGM, _volBGMLabel, BgmKey), (_volSE, _volSELabel, SeKey), (_volVoice, _volVoiceLabel, VoiceKey) })
        {
            // The label is set before the slider, so that a change reported by the slider finds
            // the same number and makes no sound.
            ShowTenths(label, LocalSettings.GetFloat(key, 1));
            slider.Value = LocalSettings.GetFloat(key, 1);
        }
        _sliderDramaSpeed.Value = LocalSettings.GetInt(EventPlayer.SpeedKey) * 0.5f;
    }

    protected override void OnStart()
    {
        foreach (var id in _voiceIds)
            AssetBundleManager.Get().LoadRequest(typeof(AudioClip), "Bundle/Voice", CueOf(id));
    }

    protected override void OnDisable()
    {
        StopVoice();
        LocalSettings.Save();
    }

    /// <summary>
    /// Loading and playing both take the name from here, so they ask for the same clip.
    /// </summary>
    static string CueOf(int id) => $"VOICE_{id:D5}";

    /// <returns>Whether that is another number than before.</returns>
    static bool ShowTenths(Label label, float volume)
    {
        // The label shows 0 to 10. Halves round to the even number: 0.25 gives 2, 0.75 gives 8.
        var (before, now) = (label.Text, $"{MathF.Round(volume * 10)}");
        label.Text = now;
        return now != before;
    }

    void OnBGMSliderChange(float value)
    {
        if (ShowTenths(_volBGMLabel, value))
            SoundManager.GetBgmPlayer().SetUserBGMVolume(value);
        LocalSettings.Set(BgmKey, value);
    }

    void OnSESliderChange(float value)
    {
        LocalSettings.Set(SeKey, value);
        if (!ShowTenths(_volSELabel, value))
            return;
        SoundManager.GetSePlayer().userSEVolume = value;
        Sfx.Play("SE_TOUCH");
    }

    void OnVoiceSliderChange(float value)
    {
        LocalSettings.Set(VoiceKey, value);
        if (!ShowTenths(_volVoiceLabel, value))
            return;
        SoundManager.GetSePlayer().userVoiceVolume = value;
        // The last sample is stopped first, so that samples don't overlap during a drag.
        StopVoice();
        _currentVoice = SoundManager.GetSePlayer().PlayVoice(CueOf(_voiceIds[Rng.Range(0, _voiceIds.Length)]), default, 1);
        // The sample is kept for StopVoice, which asks for its destruction itself.
        _currentVoice?.bAutoDestroy = false;
    }

    void OnDramaSpeedSliderChange(float value)
    {
        // Below 0.5 gives 0, below 1 gives 1, and 1 gives 2. The label is written before the
        // comparison, so it is also right when the slider only reports the stored speed.
        var speed = (int)(2 * value);
        _labelDramaSpeed.Text = DramaSpeeds[speed];
        if (speed == LocalSettings.GetInt(EventPlayer.SpeedKey))
            return;
        Sfx.Play("SE_TOUCH");
        LocalSettings.Set(EventPlayer.SpeedKey, speed);
        LocalSettings.Save();
    }

    void StopVoice()
    {
        _currentVoice?.Stop();
        _currentVoice?.ReqDestroy();
        _currentVoice = null;
    }
}
