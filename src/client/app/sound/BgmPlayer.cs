namespace Veylorn;

/// <summary>Plays the music, one cue at a time: a part that repeats and, if wanted, an intro before it.</summary>
public sealed partial class BgmPlayer : Component
{
    /// <summary>Load waits for the clips; LoadWait, too, but whoever faded the music out meanwhile must fade it in before it begins.</summary>
    enum eState { Stop, Play, Load, LoadWait }

    const string Folder = "Bundle/BGM";

    [Ui] AudioSource audioMain, audioIntro;

    eState _currentState;
    string? _currentMainName, _currentIntroName;
    float _currentSpeed = 1, _fullVolume = 1;
    /// <summary>The cues in memory. They stay after a stop, since the next scene often plays the same.</summary>
    string[] _held = [];

    /// <summary>The volume of the cue that plays, without the player's own.</summary>
    public float currentVolume { get; private set; } = 1;

    /// <summary>What the player chose; the volume of each cue counts from it.</summary>
    public float userBGMVolume
    {
        get;
        set { field = value; SetVolume(currentVolume); }
    } = 1;

    public void SetUserBGMVolume(float volume) => userBGMVolume = volume;

    /// <summary>Plays a cue over and over. The one that plays already goes on.</summary>
    /// <param name="loop">Has no effect: music always repeats.</param>
    public void Play(string cue, float volume = 1, bool loop = true, float speed = 1)
    {
        if (cue == "BGM_MENU")
            cue = MenuCue;
        if (Valid(cue) is { } main && !GoesOn(main == _currentMainName))
            Begin(null, main, volume, speed);
    }

    /// <summary>Plays one cue once, and then the other over and over.</summary>
    public void PlayIntroLoop(string intro, string loop, float volume = 1, float speed = 1)
    {
        var (first, main) = (Valid(intro), Valid(loop));
        if (!GoesOn((first, main) == (_currentIntroName, _currentMainName)))
            Begin(first, main, volume, speed);
    }

    public void Stop()
    {
        audioMain.Clip = audioIntro.Clip = null;
        (_currentState, _currentMainName, _currentIntroName) = (eState.Stop, null, null);
        _fade = null;
        currentVolume = 1;
    }

    public void Pause()
    {
        audioMain.Pause();
        audioIntro.Pause();
    }

    public void SetVolume(float volume)
    {
        currentVolume = volume;
        audioMain.Volume = audioIntro.Volume = userBGMVolume * volume;
    }

    public float GetCurrentVolume() => currentVolume;

    /// <summary>Changes the speed of the part that plays now.</summary>
    public void changeSpeed(float speed)
    {
        var playing = audioIntro.IsPlaying ? audioIntro : audioMain;
        if (playing.IsPlaying)
            playing.Pitch = _currentSpeed = speed;
    }

    public float GetPlaySpeed() => IsPlaying() ? audioMain.Pitch : 1;

    public bool IsPlaying() => audioMain.IsPlaying || audioIntro.IsPlaying;
    public bool IsPlaying(string cue) => audioMain.IsPlaying && audioMain.Clip?.Name == cue;
    public bool IsPlayingMenuBgm() => IsPlaying(MenuCue);

    /// <summary>The cue that repeats; none while nothing plays.</summary>
    public string? GetPlayName() => IsPlaying() ? audioMain.Clip?.Name : null;

    /// <summary>Whether the cue can begin without being loaded.</summary>
    public static bool FindClip(string cue) => AssetBundleManager.Get().IsAssetInMemory(typeof(AudioClip), cue, Folder);

    /// <summary>Each generation of the map has its menu music.</summary>
    static string MenuCue => SequenceManager.GetPrefsSequenceMap(0) switch
    {
        1 => "BGM_MENU_QX3",
        2 => "BGM_MENU_QX4",
        _ => "BGM_MENU",
    };

    static string? Valid(string? cue) => string.IsNullOrEmpty(cue) ? null : SoundManager.GetValidFileName(ExSoundData.SoundType.BGM, cue);

    protected override void OnFrame()
    {
        AdvanceFade();
        if (_currentState == eState.Load)
            StartLoaded();
    }

    void Begin(string? intro, string? main, float volume, float speed)
    {
        Stop();
        string[] cues = [.. new[] { intro, main }.OfType<string>()];
        foreach (var old in _held.Except(cues))
            AssetBundleManager.Get().ReleaseObject(typeof(AudioClip), Folder, old, bGC: false);
        _held = cues;
        RequestClips();
        (_currentState, _currentIntroName, _currentMainName) = (eState.Load, intro, main);
        // What begins unheard is there to come up later.
        (currentVolume, _fullVolume, _currentSpeed) = (volume, volume > 0 ? volume : 1, speed);
    }

    void RequestClips()
    {
        foreach (var cue in _held)
            AssetBundleManager.Get().LoadRequest(typeof(AudioClip), Folder, cue, AssetBundleManager.ePriority.High, isStatic: true);
    }

    void StartLoaded()
    {
        var assets = AssetBundleManager.Get();
        var main = assets.GetObject<AudioClip>(_currentMainName, Folder);
        var intro = assets.GetObject<AudioClip>(_currentIntroName, Folder);
        if (main is null || _currentIntroName is not null && intro is null)
        {
            // A battle that makes room drops whatever it didn't ask for itself.
            RequestClips();
            return;
        }
        _currentState = eState.Play;
        (audioMain.Clip, audioIntro.Clip) = (main, intro);
        audioMain.Loop = true;
        audioMain.Pitch = audioIntro.Pitch = _currentSpeed;
        SetVolume(currentVolume);
        audioIntro.Play();
        audioMain.PlayDelayed(intro?.Length ?? 0);
    }
}
