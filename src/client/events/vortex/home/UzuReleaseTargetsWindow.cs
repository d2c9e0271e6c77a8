/*
 * Lists the characters that release a vortex, each with the player's best card of them, in a
 * window moved by a tween. Initialize fills it and Open starts the tween; OnFinishTween completes
 * each change of state. The close callback runs only after the closing tween has ended, so the
 * owner can deactivate the window then.
 */
namespace Veylorn;

/// <summary>The characters whose quests open a locked vortex.</summary>
public sealed class UzuReleaseTargetsWindow : Component, IWindow
{
    enum State { Hide, Open, Show, Close }

    readonly record struct ReleaseTarget(int level, int limitBreakMax, int limitBreak);

    /// <summary>
    /// Negative values let UzuReleaseTargetItem tell a missing character from one without limit
    /// breaks.
    /// </summary>
    static readonly ReleaseTarget NotOwned = new(-1, -1, -1);

    [Ui] Tween _tween;
    [Ui] SceneObject _backdrop;
    [Ui] ScrollView _scrollView;
    [Ui] Grid _grid;

    State _state;
    Action? _closeCallback;

    public bool IsShow => _state != State.Hide;

    bool IWindow.IsOpen() => IsShow;

    public void Initialize(int[]? charaIds)
    {
        // Removes the last child until none is left, since the window is refilled for each vortex.
        while (_grid.Object.Children is [.., var last])
            last.DestroyNow();
        foreach (var (i, charaId) in (charaIds ?? []).Index())
        {
            var item = Resources.Instantiate<UzuReleaseTargetItem>("2D/Prefab/Uzu/UzuReleaseTargetItem", _grid.Object)!;
            var target = BestOwned(charaId);
            item.Object.Name = $"{i:D2}_{charaId:D5}_UzuReleaseTargetItem(Clone)";
            item.Initialize(charaId, target.level, target.limitBreakMax, target.limitBreak);
        }
        _grid.Reposition();
        _scrollView.ResetPosition();
    }

    public void Open(Action? closeCallback)
    {
        if (_state != State.Hide)
            return;
        (_state, _backdrop.Active, _closeCallback) = (State.Open, true, closeCallback);
        _tween.PlayForward();
    }

    /// <summary>
    /// Ignored unless fully shown, so a tap during either tween has no effect.
    /// </summary>
    public void Close()
    {
        if (_state != State.Show)
            return;
        (_state, _backdrop.Active) = (State.Close, false);
        Sfx.Play("SE_CANCEL");
        _tween.PlayReverse();
    }

    /// <summary>
    /// Limit breaks count before level: 3 breaks at level 10 beat 2 breaks at level 80. No player,
    /// cards or match gives NotOwned.
    /// </summary>
    static ReleaseTarget BestOwned(int charaId) =>
        DataManager.user.player?.card?.Where(card => card.type == CardType.Chara && card.ID == charaId).MaxBy(card => (card.limit_break, card.lv)) is { } best
            ? new(best.lv, best.cacheCharaParameter?.limit_break ?? 0, best.limit_break) : NotOwned;

    void OnTapClose() => Close();
    void OnTapBackground() => Close();

    void OnFinishTween()
    {
        // One handler serves both tweens, and the direction tells which has ended.
        _state = _tween.Direction == TweenDirection.Forward ? State.Show : State.Hide;
        if (_state == State.Hide)
            _closeCallback?.Invoke();
    }

    protected override void OnFrame()
    {
        if (_state == State.Show && SequenceManager.PollBackButton(this))
            Close();
    }
}
