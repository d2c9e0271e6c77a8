namespace Veylorn;

/// <summary>A tab that consists of groups of buttons.</summary>
public abstract class PanelGroupFilter : PanelFilterBase
{
    [Ui] protected FilterGroupStack _groups;

    public override void SetDefault() => _groups.ClearAll();

    public override void SelectTab(bool selected)
    {
        base.SelectTab(selected);
        if (selected)
            _groups.AdjustWindowSize();
    }
}
