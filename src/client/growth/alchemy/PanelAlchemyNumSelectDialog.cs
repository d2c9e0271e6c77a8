namespace Veylorn;

/// <summary>Asks how often the same alchemy is done: at most ten times, and as far as gold and materials go.</summary>
public sealed class PanelAlchemyNumSelectDialog : DialogBase
{
    const int MaxAlchemyNum = 10;

    [Ui] Label _labelAlchemyCount, _labelNeedGoldNum, _labelCurrentGoldNum;
    [Ui] Grid _materialGrid;
    [Ui] Button[] _lessButtons, _moreButtons;

    readonly List<AlchemyRecipeMaterial> _materialList = [];
    Action<int>? _updateAlchemyTopInfoCallback, _finishCallback;
    int _selectedCount, _maxCnt;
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
        var affordable = needGold < 1 ? MaxAlchemyNum : _currentGold / needGold;
        _maxCnt = (int)Math.Clamp(_materialList.Select(line => line.MaxAlchemyNum).Append(affordable).Min(), 1, MaxAlchemyNum);
        UpdateCount(1);
    }

    protected override void Ok() => Answer(isAccepted: true);
    protected override void Cancel() => Answer(isAccepted: false);

    protected override void TweenFinishClose()
    {
        base.TweenFinishClose();
        if (_isAccepted)
            _finishCallback?.Invoke(_selectedCount);
        else
            _updateAlchemyTopInfoCallback?.Invoke(1);
    }

    protected override bool TakesBackKey => IsOpen();

    void Answer(bool isAccepted)
    {
        if (IsPlayingTween)
            return;
        _isAccepted = isAccepted;
        SoundManager.GetSePlayer().PlaySE(isAccepted ? "SE_FIX" : "SE_CANCEL");
        Dismiss(destroy: false);
    }

    void OnTouchDec() => Step(_selectedCount - 1);
    void OnTouchInc() => Step(_selectedCount + 1);
    void OnTouchReset() => Step(1);
    void OnTouchMax() => Step(_maxCnt);

    void Step(int count)
    {
        if (IsPlayingTween)
            return;
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
        UpdateCount(count);
    }

    void UpdateCount(int count)
    {
        _selectedCount = count;
        var unit = DataManager.item.GetUnit((int)ItemCode.GOLD);
        _materialList.ForEach(line => line.UpdateNeedMaterialNum(count));
        _labelNeedGoldNum.Text = $"{_needGold * count:N0}{unit}".Tinted(WkitFontColorTag.yellow, _isGoldEvent);
        _labelCurrentGoldNum.Text = $"{_currentGold:N0}{unit}";
        (_labelAlchemyCount.Text, _labelAlchemyCount.Color) = ($"{count}", count < _maxCnt ? Color.White : new(1, 0, 0));
        Array.ForEach(_lessButtons, button => button.IsEnabled = count > 1);
        Array.ForEach(_moreButtons, button => button.IsEnabled = count < _maxCnt);
        _updateAlchemyTopInfoCallback?.Invoke(count);
    }
}
