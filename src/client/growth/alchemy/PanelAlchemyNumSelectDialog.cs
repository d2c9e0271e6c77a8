/*
 * Asks for a count and reports it to the caller. Open works out the highest count that gold and
 * materials allow and starts the stepper with it; UpdateCount then rewrites the amounts and tells
 * the caller about the count being tried. Ok and Cancel only record the answer and close the
 * dialog. The outcome is delivered in TweenFinishClose, once the dialog has closed.
 */
namespace Veylorn;

/// <summary>Asks how often the same alchemy is done: at most ten times, and as far as gold and materials go.</summary>
public sealed class PanelAlchemyNumSelectDialog : DialogBase
{
    const int MaxAlchemyNum = 10;

    [Ui] Label _labelAlchemyCount, _labelNeedGoldNum, _labelCurrentGoldNum;
    [Ui] Grid _materialGrid;
    [Ui] CountStepper _stepper;

    readonly List<AlchemyRecipeMaterial> _materialList = [];
    Action<int>? _updateAlchemyTopInfoCallback, _finishCallback;
    long _needGold, _currentGold;
    bool _isGoldEvent, _isAccepted;

    public void Open(List<PanelArcanaBox.SelectedArcana> selection, long needGold, bool isGoldEvent, Action<int> countChanged, Action<int> finishCallback)
    {
        BringIn();
        (_needGold, _isGoldEvent, _updateAlchemyTopInfoCallback, _finishCallback) = (needGold, isGoldEvent, countChanged, finishCallback);
        _materialList.Resize(selection.Count, AlchemyRecipeMaterial.TemplatePath, _materialGrid.Object);
        foreach (var (line, chosen) in _materialList.Zip(selection))
            line.Initialize(chosen.arcana.ID, chosen.arcana.Num, chosen.selectedNum, isReversed: true);
        _materialGrid.Reposition();
        _currentGold = DataManager.user.player!.money;
        // A price below 1 puts no limit on the count and would otherwise lead to a division by
        // zero.
        var affordable = needGold < 1 ? MaxAlchemyNum : _currentGold / needGold;
        // The scarcest resource decides. With 5000 gold at 1200 each, gold allows 4; with 7 owned
        // of a material that takes 3, that line allows 2, so the most is 2. The result never falls
        // below 1, even if gold or materials don't suffice.
        var most = (int)Math.Clamp(_materialList.Select(line => line.MaxAlchemyNum).Append(affordable).Min(), 1, MaxAlchemyNum);
        _stepper.Begin(most, () => !IsPlayingTween, UpdateCount);
    }

    protected override void Ok() => Answer(isAccepted: true);
    protected override void Cancel() => Answer(isAccepted: false);

    protected override void TweenFinishClose()
    {
        base.TweenFinishClose();
        // On refusal the caller is set back to a count of 1, because UpdateCount has been telling
        // it the counts tried.
        if (_isAccepted)
            _finishCallback?.Invoke(_stepper.Count);
        else
            _updateAlchemyTopInfoCallback?.Invoke(1);
    }

    protected override bool TakesBackKey => IsOpen();

    void Answer(bool isAccepted)
    {
        if (IsPlayingTween)
            return;
        // Set before Dismiss, since TweenFinishClose reads it to choose the callback.
        _isAccepted = isAccepted;
        Sfx.Play(isAccepted ? "SE_FIX" : "SE_CANCEL");
        Dismiss(destroy: false);
    }

    void UpdateCount(int count)
    {
        var unit = DataManager.item.GetUnit((int)ItemCode.GOLD);
        _materialList.ForEach(line => line.UpdateNeedMaterialNum(count));
        // The price kept is that of one alchemy, so 1200 at a count of 3 reads 3,600.
        _labelNeedGoldNum.Text = $"{_needGold * count:N0}{unit}".Tinted(WkitFontColorTag.yellow, _isGoldEvent);
        _labelCurrentGoldNum.Text = $"{_currentGold:N0}{unit}";
        (_labelAlchemyCount.Text, _labelAlchemyCount.Color) = ($"{count}", _stepper.IsAtMost ? new(1, 0, 0) : Color.White);
        _updateAlchemyTopInfoCallback?.Invoke(count);
    }
}
