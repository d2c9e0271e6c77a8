/*
 * Builds one line for each needed ink and enables OK only while all lines report themselves
 * buyable. Acceptance is reported in two steps: one callback when OK is decided, the other when
 * the closing tween has finished.
 */
namespace Veylorn;

/// <summary>Asks before a release, with what each ink's stock will be afterwards.</summary>
public sealed class PanelExpansionCheckDialog : ExpansionWindow
{
    [Ui] Grid _materialTable;
    [Ui] Button _okButton;

    readonly List<MaterialUseAndAfter> _materialList = [];
    Action? _accepted, _closed;
    bool _result;

    /// <param name="closed">Runs when the dialog has gone, if it was accepted.</param>
    public void Initialize(ExpansionNeedMaterial[] materials, Action accepted, Action closed)
    {
        (_accepted, _closed) = (accepted, closed);
        _materialList.Resize(materials.Length, "2D/Prefab/Expansion/MaterialUseAndAfter", _materialTable.Object);
        foreach (var (line, need) in _materialList.Zip(materials))
        {
            line.Initialize(need.item_id, need.val);
            line.SetPartition(line != _materialList[^1]);
        }
        _materialTable.Reposition();
        // With no materials the test passes, so OK is then enabled.
        _okButton.IsEnabled = _materialList.TrueForAll(line => line.IsBuyable);
    }

    protected override void Ok()
    {
        if (!Decide("SE_FIX"))
            return;
        // TweenFinishClose reads this, so a dialog that closes without acceptance does not run
        // _closed.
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
