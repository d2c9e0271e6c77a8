namespace Veylorn;

/// <summary>The board: the weapon's slots, a pocket of loose runes, a cursor on each, and the button that swaps what they point at.</summary>
public sealed class RuneSetMain : Component
{
    [Ui] Grid _weaponSlotGrid, _pocketGrid;
    [Ui] RuneSetAreaInfo _weaponRuneInfo, _pocketRuneInfo;
    [Ui] Button _setButton;
    [Ui] SceneObject _setButtonAnimation;

    readonly List<RuneSlot> _slotList = [];
    readonly List<(RuneItem Rune, int StartSlot)> _runeItemList = [];
    Action? _refusedSpecial;
    int _selectedSlot;
    RuneItem? _selectedLoose;

    public void SetRunes(CardResourceManager cache, int slotNum, int[] old, int[] loose, bool areNew, Action refusedSpecial)
    {
        _refusedSpecial = refusedSpecial;
        _slotList.Resize(slotNum, "2D/Prefab/Compose/RuneSlot", _weaponSlotGrid.Object);
        foreach (var (index, slot) in _slotList.Index())
            slot.Initialize(() => Select(index, _selectedLoose));
        _weaponSlotGrid.Reposition();
        foreach (var (slot, id) in old.Take(slotNum).Index().Concat(loose.Select(id => (daRune.InvalidSlotIndex, id))))
        {
            if (DataManager.rune.GetRuneData(id) is not { } data)
                continue;
            var rune = Resources.Instantiate<RuneItem>("2D/Prefab/Compose/RuneItem", _pocketGrid.Object)!;
            rune.Initialize(cache, data, _runeItemList.Count, areNew && slot < 0,
                () => Select(rune.IsInSlot ? rune.SlotIndex : _selectedSlot, rune.IsInSlot ? _selectedLoose : rune));
            _runeItemList.Add((rune, slot));
        }
        ResetRunePosition();
    }

    public void ResetRunePosition()
    {
        foreach (var (rune, slot) in _runeItemList)
            Move(rune, slot);
        SelectDefaultCursor();
    }

    /// <summary>One for each slot, also for an empty one.</summary>
    public DispRune[] GetDispRunesInSlot() =>
        [.. _slotList.Select((_, slot) => RuneIn(slot) is { } rune ? new DispRune(rune.RuneData.Id, rune.IsNew) : new(daRune.InvalidRuneId, false))];

    RuneItem? RuneIn(int slot) => _runeItemList.Find(entry => entry.Rune.SlotIndex == slot).Rune;

    void Move(RuneItem rune, int slot) => rune.MoveTo(slot, slot < 0 ? _pocketGrid.Object : _slotList[slot].Object);

    void SelectDefaultCursor()
    {
        var (firstLoose, firstEmpty) = (RuneIn(daRune.InvalidSlotIndex), Enumerable.Range(0, _slotList.Count).FirstOrDefault(slot => !RuneIn(slot), -1));
        if (firstLoose && firstEmpty >= 0)
            _selectedSlot = firstEmpty;
        if (_selectedLoose is not { IsInSlot: false })
            _selectedLoose = firstLoose;
        Refresh();
    }

    void Select(int slot, RuneItem? loose)
    {
        if (slot == _selectedSlot && loose == _selectedLoose)
            return;
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
        (_selectedSlot, _selectedLoose) = (slot, loose);
        Refresh();
    }

    void OnTapRuneSet()
    {
        var (loose, old) = (_selectedLoose!, RuneIn(_selectedSlot));
        if (loose.RuneData.IsSpecial() && _runeItemList.Exists(entry => entry.Rune != old && entry.Rune.IsInSlot && entry.Rune.RuneData.IsSpecial()))
        {
            SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
            _refusedSpecial?.Invoke();
            return;
        }
        SoundManager.GetSePlayer().PlaySE("SE_SET_01");
        Move(loose, _selectedSlot);
        if (old)
        {
            Move(_selectedLoose = old, daRune.InvalidSlotIndex);
            Refresh();
        }
        else
            SelectDefaultCursor();
    }

    void Refresh()
    {
        _pocketGrid.Reposition();
        var target = RuneIn(_selectedSlot);
        foreach (var (index, slot) in _slotList.Index())
            slot.SetSelectFrame(index == _selectedSlot && !target);
        foreach (var (rune, _) in _runeItemList)
            rune.SetSelectFrame(rune == target || rune == _selectedLoose);
        _setButton.IsEnabled = _setButtonAnimation.Active = _selectedLoose && _slotList.Count > 0;
        _weaponRuneInfo.SetText(target?.RuneData);
        _pocketRuneInfo.SetText(_selectedLoose?.RuneData);
    }
}
