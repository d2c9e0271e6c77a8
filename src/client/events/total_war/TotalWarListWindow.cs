/*
 * Shows the list when the opening tween ends and hides it again in Close, before the window is
 * dismissed. The list's active flag also decides whether the back key is taken, so Close turns the
 * key off together with the list. The target window gets its rows through SetTargets, and each row
 * only shows its target's text.
 */
namespace Veylorn;

/// <summary>A window around a list, which is seen only while the window stands still.</summary>
public abstract class TotalWarListWindow : DialogBase
{
    [Ui] protected ScrollView _scrollView;

    protected override void TweenFinishOpen()
    {
        _scrollView.Object.Active = true;
        _scrollView.ResetPosition();
    }

    protected override bool TakesBackKey => _scrollView.Object.Active;
    protected override void OnBackKey() => Close();

    protected override void Close()
    {
        Sfx.Play("SE_CANCEL");
        _scrollView.Object.Active = false;
        Dismiss(destroy: true);
    }
}

/// <summary>What the requests pay, in general.</summary>
public sealed class PanelTotalWarPrize : TotalWarListWindow;

/// <summary>What is known of some targets.</summary>
public sealed class PanelTotalWarTargetInfo : TotalWarListWindow
{
    [Ui] Grid _grid;

    readonly List<TotalWarTargetInfoItem> _itemList = [];

    public void SetTargets(TotalWarTargetInfo[] targets)
    {
        // Zip stops at the shorter side, so the rows are brought to the number of targets before
        // they are paired by position.
        _itemList.Resize(targets.Length, PanelTotalWar.Folder + "TotalWarTargetInfoItem", _grid.Object);
        foreach (var (row, target) in _itemList.Zip(targets))
            row.Initialize(target);
        _grid.Reposition();
    }
}

public sealed class TotalWarTargetInfoItem : Component
{
    [Ui] Label _targetInfo;

    public void Initialize(TotalWarTargetInfo target) => _targetInfo.Text = target.eneset_text;
}
