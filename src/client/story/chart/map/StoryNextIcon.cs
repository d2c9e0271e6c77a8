namespace Veylorn;

/// <summary>Marks the node where a hero's story goes on. All marks pulse in step.</summary>
public sealed class StoryNextIcon : Component
{
    [Ui] SceneObject _next, _destinyNext;
    [Ui] ClipPlayer _anim;
    [Ui] Tween _tweener;

    QuestTreeData? _row;

    public bool IsPlayingAnimation => _anim.IsPlaying();

    /// <param name="row">None where no story goes on.</param>
    public void Initialize(QuestTreeData? row) => Show(_row = row);

    public void SetAllInactive() => Show(null);

    public void PlayAnimation()
    {
        Show(_row);
        _anim.Play("StoryNextIcon_in01");
    }

    void Show(QuestTreeData? row) => (_next.Active, _destinyNext.Active) = (row is { destiny: 0 }, row is { destiny: not 0 });

    protected override void OnFrame()
    {
        if (_row is not null)
            _tweener.Sample(1 - Math.Abs((float)(Time.RealNow / _tweener.Duration % 2) - 1), isFinished: false);
    }
}
