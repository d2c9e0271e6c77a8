/*
 * Keeps runes and cursors of the setting board. SetRunes builds slots and items, and
 * ResetRunePosition puts them in their starting places. A tap goes through Select, the button
 * through OnTapRuneSet, and both end in Refresh, which derives frames, button and texts from the
 * two cursors. Where a rune lies is stored in the item's SlotIndex alone; RuneIn searches for it.
 */
namespace Veylorn;

/// <summary>The board: the weapon's slots, a pocket of loose runes, a cursor on each, and the button that swaps what they point at.</summary>
public sealed class RuneSetMain : Component
{
    [Ui] Grid _weaponSlotGrid, _pocketGrid;
    [Ui] RuneSetAreaInfo _weaponRuneInfo, _pocketRuneInfo;
    [Ui] Button _setButton;
    [Ui] SceneObject _setButtonAnimation;

    readonly List<RuneSlot> _slotList = [];
    /// <summary>
    /// StartSlot is where a reset puts the rune back, negative for the pocket.
    /// </summary>
    readonly List<(RuneItem Rune, int StartSlot)> _runeItemList = [];
    CardResourceManager _resourceManager = null!;
    CharaLvInfo? _preLvInfo;
    Action? _refusedSpecial;
    bool _isWeaponChange;
    int _weaponSlotNum;

    // The two cursors: a slot of the weapon, and a loose rune. Either may point at nothing.
    int _weaponSelecting;
    RuneItem? _pocketSelecting;

    /// <summary>Only in the first pattern does the board choose a loose rune for the player; in the last it chooses no slot either.</summary>
    static bool PicksRune => daRune._runeSelectPattern == daRune.RuneSelectPattern.A;
    static bool PicksSlot => daRune._runeSelectPattern != daRune.RuneSelectPattern.C;

    public void Initialize(CardResourceManager resourceManager, CharaLvInfo? preLvInfo, CharaLvInfo nowLvInfo, bool isWeaponChange, Action refusedSpecial)
    {
        (_resourceManager, _refusedSpecial) = (resourceManager, refusedSpecial);
        (_preLvInfo, _weaponSlotNum, _isWeaponChange) = (preLvInfo, nowLvInfo.GetRuneSlotNum(), isWeaponChange);
    }

    public void SetRunes(int[] loose)
    {
        _slotList.Resize(_weaponSlotNum, "2D/Prefab/Compose/RuneSlot", _weaponSlotGrid.Object);
        foreach (var (index, slot) in _slotList.Index())
            slot.Initialize(() => Select(index, _pocketSelecting));
        _weaponSlotGrid.Reposition();
        // Old runes keep their slot number as far as the weapon has slots. With old runes 11, 12,
        // 13, two slots and a loose 20, the board gets 11 in slot 0, 12 in slot 1 and 20 in the
        // pocket.
        foreach (var (slot, id) in (_preLvInfo?.runes ?? []).Take(_weaponSlotNum).Index().Concat(loose.Select(id => (daRune.InvalidSlotIndex, id))))
        {
            // An unknown id makes no item, so its slot stays empty.
            if (DataManager.rune.GetRuneData(id) is not { } data)
                continue;
            var rune = Resources.Instantiate<RuneItem>("2D/Prefab/Compose/RuneItem", _pocketGrid.Object)!;
            // A loose rune is marked new unless the weapon was changed. The callback checks the
            // place at the time of the tap: a rune in a slot moves the weapon cursor, a loose one
            // the pocket cursor.
            rune.Initialize(_resourceManager, data, _runeItemList.Count, !_isWeaponChange && slot < 0,
                () => Select(rune.IsInSlot ? rune.SlotIndex : _weaponSelecting, rune.IsInSlot ? _pocketSelecting : rune));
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
        [.. GetRunesInSlot().Select(rune => rune ? new DispRune(rune.RuneData.Id, rune.IsNew) : new(daRune.InvalidRuneId, false))];

    RuneItem?[] GetRunesInSlot() => [.. Enumerable.Range(0, _weaponSlotNum).Select(RuneIn)];

    /// <summary>
    /// Null if nothing lies there. Loose runes share the invalid index, so asking for that gives
    /// the first loose one in the list.
    /// </summary>
    RuneItem? RuneIn(int slot) => _runeItemList.Find(entry => entry.Rune.SlotIndex == slot).Rune;

    void Move(RuneItem rune, int slot) => rune.MoveTo(slot, slot < 0 ? _pocketGrid.Object : _slotList[slot].Object);

    void SelectDefaultCursor()
    {
        // firstEmpty is -1 when the weapon is full; the slot cursor then stays where it was.
        var (firstLoose, firstEmpty) = (RuneIn(daRune.InvalidSlotIndex), Array.IndexOf(GetRunesInSlot(), null));
        if (!PicksSlot)
            _weaponSelecting = daRune.InvalidSlotIndex;
        else if (firstLoose && firstEmpty >= 0)
            _weaponSelecting = firstEmpty;
        if (!PicksRune)
            _pocketSelecting = null;
        else if (_pocketSelecting is not { IsInSlot: false })
            _pocketSelecting = firstLoose;
        Refresh();
    }

    void Select(int slot, RuneItem? loose)
    {
        if (slot == _weaponSelecting && loose == _pocketSelecting)
            return;
        Sfx.Play("SE_TOUCH");
        (_weaponSelecting, _pocketSelecting) = (slot, loose);
        Refresh();
    }

    void OnTapRuneSet()
    {
        // Refresh enables the button when both cursors point at something, hence no null check.
        // The old rune must be looked up before the move, when two runes briefly share the slot.
        var (loose, old) = (_pocketSelecting!, RuneIn(_weaponSelecting));
        // The rune being replaced does not count. With a special rune in slot 0, another may take
        // slot 0 but is refused for slot 1.
        if (loose.RuneData.IsSpecial() && _runeItemList.Exists(entry => entry.Rune != old && entry.Rune.IsInSlot && entry.Rune.RuneData.IsSpecial()))
        {
            Sfx.Play("SE_TOUCH");
            _refusedSpecial?.Invoke();
            return;
        }
        Sfx.Play("SE_SET_01");
        Move(loose, _weaponSelecting);
        if (old)
            Move(old, daRune.InvalidSlotIndex);
        // In the first pattern the replaced rune is selected, so pressing again swaps back. If the
        // slot was empty, the default cursor looks for the next pair.
        _pocketSelecting = PicksRune ? old : null;
        if (PicksRune && !old)
            SelectDefaultCursor();
        else
            Refresh();
    }

    /// <summary>
    /// Must follow each change of cursor or place, since nothing here is updated by itself.
    /// </summary>
    void Refresh()
    {
        _pocketGrid.Reposition();
        var hasSlot = _weaponSelecting >= 0 && _slotList.Count > 0;
        var target = hasSlot ? RuneIn(_weaponSelecting) : null;
        foreach (var (index, slot) in _slotList.Index())
            slot.SetSelectFrame(index == _weaponSelecting && !target);
        foreach (var (rune, _) in _runeItemList)
            rune.SetSelectFrame(rune == target || rune == _pocketSelecting);
        _setButton.IsEnabled = _setButtonAnimation.Active = _pocketSelecting && hasSlot;
        _weaponRuneInfo.SetText(target?.RuneData);
        _pocketRuneInfo.SetText(_pocketSelecting?.RuneData);
    }
}
