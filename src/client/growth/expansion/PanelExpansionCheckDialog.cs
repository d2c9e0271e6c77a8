namespace Veylorn;

/// <summary>Asks before a release, with what each ink's stock will be afterwards.</summary>
public sealed class PanelExpansionCheckDialog : ExpansionWindow
{
    [Ui] Grid _needItems, _afterItems;
    [Ui] Button _okButton;

    Action? _accepted, _closed;
    bool _result;

    /// <param name="closed">Runs when the dialog has gone, if it was accepted.</param>
    public void Initialize(ExpansionNeedMaterial[] materials, Action accepted, Action closed)
    {
        (_accepted, _closed) = (accepted, closed);
        long Left(ExpansionNeedMaterial need) => DataManager.user.player!.GetItemNum(need.item_id) - need.val;
        Fill(_needItems, need => need.val);
        Fill(_afterItems, Left);
        _okButton.IsEnabled = materials.All(need => need.item_id != 0 && Left(need) >= 0);

        void Fill(Grid column, Func<ExpansionNeedMaterial, long> count)
        {
            List<ExpansionMaterialItem> items = [];
            items.Resize(materials.Length, "2D/Prefab/Expansion/ExpansionMaterialItem", column.Object);
            foreach (var (item, need) in items.Zip(materials))
                item.Initialize(need.item_id, count(need));
            column.Reposition();
        }
    }

    protected override void Ok()
    {
        if (!Decide("SE_FIX"))
            return;
        _result = true;
        _accepted?.Invoke();
    }

    protected override void TweenFinishClose()
    {
        if (_result)
            _closed?.Invoke();
        base.TweenFinishClose();
    }
}
