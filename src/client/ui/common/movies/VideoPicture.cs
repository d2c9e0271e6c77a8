namespace Veylorn;

/// <summary>Shows a film. There is nothing here that reads films: a still picture stands for each, and ends at once.</summary>
public class VideoPicture : Component
{
    public enum MediaState { NotReady, Ready, End, Playing, Paused, Stopped, Error }

    [Ui(Optional = true)] SceneObject? _picture;

    /// <summary>The film has come to its end.</summary>
    public event Action? Ended;

    public virtual MediaState State { get; protected set; }

    /// <summary>Milliseconds.</summary>
    public virtual int SeekPosition => 0;

    public virtual void Load(string path) => State = MediaState.Ready;

    public virtual void Play()
    {
        State = MediaState.Playing;
        _picture?.Active = true;
    }

    protected override void OnFrame()
    {
        if (State != MediaState.Playing)
            return;
        State = MediaState.End;
        _picture?.Active = false;
        Ended?.Invoke();
    }
}
