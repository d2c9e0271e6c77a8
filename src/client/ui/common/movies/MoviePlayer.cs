namespace Veylorn;

/// <summary>The surface on which a film runs, with the camera that shows it.</summary>
public sealed class MoviePlayer : Component
{
    [Ui] VideoPicture _scrMedia;
    [Ui] Camera _camera;

    bool _isPlaying;

    public void Initialize() => _scrMedia.Ended += OnEnd;

    /// <summary>Loads the opening.</summary>
    public void Load()
    {
        if (DataAccessor.provider is { } server)
            Load(server.OPMoviePath);
    }

    public void Load(string path) => _scrMedia.Load(path);

    public void Play()
    {
        (_isPlaying, _camera.Enabled) = (true, true);
        _scrMedia.Play();
    }

    public bool IsPlaying() => _isPlaying;
    public int GetSeekPosition() => _scrMedia.SeekPosition;
    public VideoPicture.MediaState GetState() => _scrMedia.State;

    public void OnEnd() => (_isPlaying, _camera.Enabled) = (false, false);
}
