/*
 * Shows passive skills in a scrolling dialog that is kept, not destroyed, on closing, so that it
 * can be brought in again. BringIn resets the state, fills the grid and sets the texts; Close
 * starts the dismissal, and TweenFinishClose then runs the callback that BringIn stored.
 */
namespace Veylorn;

/// <summary>Lists the passive skills that the player has released, or those that will act in the battle ahead.</summary>
public sealed class UnionPassiveWindow : DialogBase
{
    public enum Mode { All, Target }

    public const string TemplatePath = "2D/Prefab/Party/Ver3/UnionPassiveWindow";
    public const int DefaultPanelDepth = 700;

    [Ui] Label _title;
    [Ui] SceneObject _messageObj, _noTargetTextObj;
    [Ui] Panel _windowPanel, _listPanel;
    [Ui] UIEndlessGrid _grid;
    [Ui] CardResourceManager _icons;

    Action? _finishCallback;
    bool _isClose;

    public static UnionPassiveWindow? Create(SceneObject? parent) => Create<UnionPassiveWindow>(TemplatePath, parent);

    /// <param name="finishCallback">Runs when it has closed.</param>
    public void BringIn(Mode mode, ReleaseUnionPassiveCharacter[]? charas, Action? finishCallback, int depth = DefaultPanelDepth)
    {
        (_finishCallback, _isClose, Object.Active) = (finishCallback, false, true);
        BringIn();
        (_windowPanel.Depth, _listPanel.Depth) = (depth, depth + 1);
        _title.Text = mode == Mode.Target ? "發動的被動技能" : "被動技能一覽";
        // Null and an empty array are treated alike and show the no-target text in either mode.
        var isEmpty = charas is null or [];
        (_messageObj.Active, _noTargetTextObj.Active) = (mode == Mode.Target && !isEmpty, isEmpty);
        // A null array gives a count of 0, so the row callback has no index for which to read
        // charas.
        _grid.Show<UnionPassiveItem>(charas?.Length ?? 0, (item, index) => item.SetInfo(charas![index], _icons));
    }

    protected override void Close()
    {
        // Keeps a repeated call from playing the sound and dismissing twice; BringIn clears the
        // flag for the next showing.
        if (_isClose)
            return;
        _isClose = true;
        Sfx.Play("SE_CANCEL");
        Dismiss(destroy: false);
    }

    protected override void TweenFinishClose()
    {
        base.TweenFinishClose();
        _finishCallback?.Invoke();
    }

    protected override bool TakesBackKey => _isOpen && !_isPlayingTween;
    protected override void OnBackKey() => Close();
}
