namespace Veylorn;

/// <summary>
/// Shows a film. Nothing here reads films, so the game plays its own: a clip that is called like the file. A film that it
/// doesn't have ends at once.
/// </summary>
public class VideoPicture : Component
{
    public enum MediaState { NotReady, Ready, End, Playing, Paused, Stopped, Error }

    /// <summary>The pictures below it are called like their assets, as the music is. They come when a film is loaded.</summary>
    [Ui(Optional = true)] ClipPlayer? _film;
    [Ui(Optional = true)] AudioSource? _music;

    ClipState? _clip;

    /// <summary>The film has come to its end.</summary>
    public event Action? Ended;

    public virtual MediaState State { get; protected set; }

    /// <summary>Milliseconds.</summary>
    public virtual int SeekPosition => (int)(1000 * (_clip?.Time ?? 0));

    public virtual void Load(string path)
    {
        (State, _clip) = (MediaState.NotReady, _film?[Path.GetFileNameWithoutExtension(path.Split('?')[0])]);
        var missing = 1;
        if (_clip is not null)
        {
            foreach (var picture in _film!.Object.GetAllBelow<Picture>())
                Fetch<Texture>(picture.Name, texture => picture.Texture = texture);
            if (_music)
                Fetch<AudioClip>(_music.Name, music => _music.Clip = music);
        }
        Arrive();

        void Fetch<T>(string asset, Action<T> use)
        {
            missing++;
            var slash = asset.IndexOf('/');
            AssetBundleManager.Get().LoadRequest(typeof(T), "Bundle/" + asset[..slash], asset[(slash + 1)..], AssetBundleManager.ePriority.High, (_, loaded) =>
            {
                use((T)loaded.assetObject);
                Arrive();
            });
        }

        void Arrive()
        {
            missing--;
            if (missing == 0 && State == MediaState.NotReady)
                State = MediaState.Ready;
        }
    }

    public virtual void Play()
    {
        State = MediaState.Playing;
        if (_clip is null)
            return;
        _film!.Object.Active = true;
        _clip.Time = 0;
        _film.Play(_clip.Name);
        _music?.Play();
    }

    protected override void OnFrame()
    {
        if (State != MediaState.Playing)
            return;
        if (_clip is { IsPlaying: true })
        {
            // It dies away with the picture.
            _music?.Volume = SoundManager.GetBgmPlayer().userBGMVolume * Math.Min(1, _clip.Length - _clip.Time);
            return;
        }
        State = MediaState.End;
        _film?.Object.Active = false;
        _music?.Stop();
        Ended?.Invoke();
    }
}
