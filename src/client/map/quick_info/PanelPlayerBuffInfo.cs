/*
 * Fills a list with the bonuses whose value is above zero, shows the empty notice if no cell came
 * of it, then opens the dialog; the back key closes it through Close.
 */
namespace Veylorn;

/// <summary>The lasting bonuses that the player has earned.</summary>
public sealed class PanelPlayerBuffInfo : DialogBase
{
    [Ui] Grid _listGrid;
    [Ui] SceneObject _emptyParent;

    public void BringIn(IEnumerable<PlayerBuffData> buffs)
    {
        foreach (var buff in buffs.Where(buff => buff.val > 0))
            Resources.Instantiate<PlayerBuffItem>("2D/Prefab/Map/Ver3/PlayerBuffItem", _listGrid.Object)?.Initialize(buff);
        // Counts the cells, so it must follow the loop.
        _emptyParent.Active = _listGrid.Object.Children.Count == 0;
        _listGrid.Reposition();
        BringIn();
    }

    protected override void Close()
    {
        if (_destroyOnDismiss)
            return;
        Sfx.Play("SE_CANCEL");
        Dismiss(true);
    }

    protected override bool TakesBackKey => true;
    protected override void OnBackKey() => Close();
}
