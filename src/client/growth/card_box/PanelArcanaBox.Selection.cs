/*
 * Keeps the selection of the card box and decides what may join it. A tap goes to OnCardTap, which
 * toggles a card or single item directly, or opens the count dialog through AskCount. Both ways
 * change selectArcanaList and end in TellSelection, which refreshes the cells and then informs the
 * owner. IsSelectArcana is the common test for taps, bulk selection and redrawing. What it allows
 * depends on _option, so without one nothing can be chosen.
 */
using static Veylorn.CardSelectState;
using static Veylorn.PartyManager;

namespace Veylorn;

// Choosing cards, and items with their counts.
public sealed partial class PanelArcanaBox
{
    const string Unselect = "從選項中\n移除";

    /// <summary>Over a lesson's guide, which keeps all touches from what lies below it.</summary>
    const int LessonDialogDepth = 970;

    /// <summary>Why a card can't be sold, and why it can't be fed; the first reason counts, and one without a text doesn't apply.</summary>
    static readonly (Func<PanelArcanaBox, CardInfo, bool> Holds, string? Selling, string? Feeding)[] Refusals =
    [
        ((box, card) => box._partyManager.ExistInAnyPartyDeck(card.idx), "隊伍\n成員\n無法出售", "隊伍\n成員\n無法合成"),
        ((box, card) => box._partyManager.ExistInAnySupporterDeck(card.idx), "覊絆Ability\n設定中\n無法出售", "覊絆Ability\n設定中\n無法合成"),
        ((box, card) => box._partyManager.ExistInAnyHeroicDeck(card), "英雄技能\n設定中\n無法出售", "英雄技能\n設定中\n無法合成"),
        ((box, card) => box._partyManager.ExistInTowerPartyDeck(card) || box._partyManager.ExistInTowerSupporterDeck(card)
            || box._partyManager.ExistInTowerHeroicSkillDeck(card, checkDiffVer: false), "【Veylorn之塔】\n設定成員\n無法賣出", "【Veylorn之塔】\n設定成員\n無法合成"),
        ((_, card) => ExistInSearch(card.idx), "探索中\n無法出售", "探索中\n無法合成"),
        ((_, card) => card.isExpUp, "祝福之像\n使用中\n無法出售", "祝福之像\n使用中\n無法合成"),
        ((_, card) => DataManager.clientData.IsAnyOwnHelper(card.idx), "因處於自己用幫手\n設定中狀態\n所以無法販售", null),
        ((_, card) => card.locked, "此聖靈\n被鎖住\n", "此聖靈\n被鎖住中\n"),
        ((_, card) => DataManager.clientData.IsAnyOwnHelper(card.idx), null, "自分用助っ人に\n設定中のため\n合成できません"),
        ((_, card) => card.sellPrice == 0, "此聖靈\n無法出售", null),
        ((box, card) => card.type == CardType.CharaLimitBreak && !box.SuitsBase(card), null, "此聖靈\n無法使用"),
    ];

    PanelNumSelectDialog? _numSelectDialog;
    CardInfo? _baseCardInfo;
    bool _selectInitOne = true;

    /// <summary>In the order of choosing. Whoever changes it calls <see cref="UpdateItemState"/>.</summary>
    public List<SelectedArcana> selectArcanaList { get; } = [];

    /// <summary>
    /// Items are left out, so this can be shorter than the selection.
    /// </summary>
    public List<long> selectCardList => [.. selectArcanaList.Where(entry => entry.arcana.cardInfo is not null).Select(entry => entry.arcana.Idx)];
    public bool doesNumSelect => _numSelectDialog;

    /// <summary>
    /// Counts units, not entries: one card and five of an item make 6.
    /// </summary>
    public long GetSelectedCount() => GetResourceNum(selectArcanaList);
    public void SetOptionSelectMaxNum(int num) => _option?.selectMaxNum = num;

    /// <summary>The card whose limit is to be broken.</summary>
    public void SetCardInfo(CardInfo? baseCard) => _baseCardInfo = baseCard;

    /// <summary>Whether one more of anything would be of use.</summary>
    public void SetSelectInitOne(bool flag)
    {
        // Kept for dialogs opened later, and also passed to one that is already open.
        _selectInitOne = flag;
        _numSelectDialog?.SetIncludeEnable(flag);
    }

    /// <summary>The entries become 0 in every list that shares them.</summary>
    public void ClearCurrentSelectItem()
    {
        selectArcanaList.ForEach(entry => entry.selectedNum = 0);
        SetArcanaList([]);
    }

    public void SetArcanaList(IEnumerable<SelectedArcana> list)
    {
        // Copied before the list is cleared, because the argument may be that list or a query over
        // it. The entries themselves are shared, not copied.
        SelectedArcana[] kept = [.. list.Where(entry => entry.selectedNum > 0)];
        selectArcanaList.Clear();
        selectArcanaList.AddRange(kept);
        UpdateItemState();
    }

    /// <summary>A card that may no longer be chosen leaves the selection, in view or not.</summary>
    public void UpdateItemState()
    {
        // Runs before the cells are rebuilt, so a dropped card isn't drawn as chosen. Items aren't
        // tested here and stay.
        selectArcanaList.RemoveAll(entry => entry.arcana.cardInfo is { } card && !IsSelectArcana(card, null, out _));
        foreach (var cell in itemList)
            BuildCardItemOption(cell);
    }

    /// <summary>Adds all that has one of the ticked rarities, in the list's order. The owner is not told.</summary>
    public void ExecTargetAllSelect(List<int>? filterList, long numMax, Predicate<ActiveCard>? isDefaultTarget = null)
    {
        if (filterList is null)
            return;
        foreach (var row in activeCardList)
        {
            // Worked out anew for each row, because Add changes the count. With room for 10 and 4
            // owned of the first item, 6 remain for the next rows.
            var room = numMax - GetSelectedCount();
            if (room <= 0)
                break;
            var arcana = row.arcanaItem is { } item ? new ArcanaInfo(item) : new(row.memData!.cardInfo!);
            // The filter numbers run against the rarity: rarity 1 gives Rarity_1, and rarity 5
            // gives the value 4 below it.
            var isTicked = arcana.rarity is >= 1 and <= 5 && filterList.Contains((int)FilterType.Rarity_1 + 1 - arcana.rarity);
            // Offering the whole room is fine for an item, because Add stops at the number owned.
            if (isTicked && isDefaultTarget?.Invoke(row) != false && IsSelectArcana(arcana.cardInfo, arcana.itemInfo, out _))
                Add(selectArcanaList, arcana, _option!.bIsMultiItemSelect ? room : 1);
        }
        UpdateItemState();
    }

    /// <summary>
    /// False without a base card or without the material's limit-break data. Otherwise the base
    /// must accept such materials in general, or the material must match its character.
    /// </summary>
    bool SuitsBase(CardInfo card) => _baseCardInfo?.cacheCharaParameter is { } chara && card.GetCacheCharaLimitBreakParam() is { } material
        && (chara.IsLimitbreakArcanaUsable() || IsMatchLimitBreakCharaIdOnly(_baseCardInfo, material));

    bool IsSelectArcana(CardInfo? card, ArcanaItem? item, out string message)
    {
        message = "";
        // A screen's own rule replaces the whole table, for items as well as cards.
        if (_option?.isSelectFunc is { } ownRule)
            return ownRule(card, item, ref message);
        // Under the box's own rule an item can always be chosen; the refusals apply to cards.
        if (_option is null || card is null)
            return _option is not null;
        // Selling takes precedence if both flags are set, and with neither no reason applies. A
        // missing text skips the check itself. The helper check stands on both sides of the lock
        // check, so a locked helper is refused as a helper when selling, but as locked when
        // feeding.
        foreach (var (holds, selling, feeding) in Refusals)
            if ((_option.bIsSelectSelling ? selling : _option.bIsSelectResource ? feeding : null) is { } reason && holds(this, card))
            {
                message = reason;
                return false;
            }
        return true;
    }

    void BuildCardItemOption(CardListItem cell)
    {
        var (card, item) = (cell.GetCardInfo(), cell.GetArcanaItem());
        if (_option is not { bEnableSelect: true } || card is null && item is null)
            return;
        // Tested before the selection, so a refusal is shown even for an entry that is still in
        // the list.
        if (!IsSelectArcana(card, item, out var reason))
            cell.SetSelectState(SelectState.InvalidCard, reason);
        else if (Find(selectArcanaList, card, item) is not { } entry)
            cell.SetSelectState(SelectState.None);
        else
        {
            cell.SetSelectState(item is not null && _option.bIsMultiItemSelect ? SelectState.SelectingMultiple : _option.selectType, Unselect, setMsgBase: true);
            cell.SetCurrentSelectNum(entry.selectedNum);
        }
    }

    void OnCardTap(CardListItem cell)
    {
        if (_option is not { bEnableSelect: true } || _attentionTouchBlock.Object.Active || cell.GetArcanaInfo() is not { } arcana
            || !IsSelectArcana(arcana.cardInfo, arcana.itemInfo, out _))
            return;
        if (arcana.itemInfo is { } item && _option.bIsMultiItemSelect)
        {
            AskCount(item);
            return;
        }
        var isChosen = Find(selectArcanaList, arcana.cardInfo, arcana.itemInfo) is not null;
        // Without counts one kind of item is chosen at a time, so the new one replaces the old
        // selection and the limit isn't checked. A further card is ignored once the limit is
        // reached.
        if (!isChosen && arcana.itemInfo is not null)
            ClearCurrentSelectItem();
        else if (!isChosen && GetSelectedCount() >= _option.selectMaxNum)
            return;
        Sfx.Play(isChosen ? "SE_CANCEL" : "SE_TOUCH");
        Add(selectArcanaList, arcana, isChosen ? -1 : 1);
        TellSelection();
    }

    void AskCount(ArcanaItem item)
    {
        if (doesNumSelect)
            return;
        Sfx.Play("SE_TOUCH");
        var begin = GetSelectedArcanaNum(selectArcanaList, item);
        // The item's present count is added back, because GetSelectedCount already includes it.
        // With a limit of 20, 15 chosen, 5 of them this item, and 30 owned, the maximum is 20 - 15
        // + 5 = 10.
        var max = Math.Min(item.itemNum, _option!.selectMaxNum - GetSelectedCount() + begin);
        _numSelectDialog = Resources.Instantiate<PanelNumSelectDialog>("2D/Prefab/Test/Panel_NumSelectDialog", nullCommonDialog ?? Object.Parent)!;
        _numSelectDialog.arcanaItem = item;
        if (SequenceManager.IsTutorial())
            _numSelectDialog.Get<Panel>()!.Depth = LessonDialogDepth;
        // An item not yet chosen starts at 1 if there is room and one more is of use; otherwise
        // the dialog starts at the present count.
        _numSelectDialog.CreateDialog(_texManager, Object, begin, begin == 0 && max > 0 && _selectInitOne ? 1 : begin, max, item.itemNum, item.name, item.GetIconName());
        _numSelectDialog.SetIncludeEnable(_selectInitOne);
    }

    /// <summary>
    /// Changes apply while the dialog is still open, so cancelling has to put beginNum back.
    /// </summary>
    void OnChangeNum_PanelNumSelectDialog() => TakeCount(_numSelectDialog!.selectedNum);
    void OnTouchOK_PanelNumSelectDialog() => CloseCount(_numSelectDialog!.selectedNum);
    void OnTouchCancel_PanelNumSelectDialog() => CloseCount(_numSelectDialog!.beginNum);

    void CloseCount(long count)
    {
        // Must come before the dialog is destroyed and cleared, because TakeCount reads the item
        // from it.
        TakeCount(count);
        _numSelectDialog!.Object.Destroy();
        _numSelectDialog = null;
    }

    void TakeCount(long count)
    {
        var item = _numSelectDialog!.arcanaItem!;
        // Add expects a difference, not a total. Going from 5 to 7 adds 2; going from 5 to 0 takes
        // 5 away, which removes the entry.
        Add(selectArcanaList, new(item), count - GetSelectedArcanaNum(selectArcanaList, item));
        TellSelection();
    }

    void TellSelection()
    {
        // Comes first, so the owner is told about a selection from which refused cards are already
        // gone.
        UpdateItemState();
        _owner.Send("OnChangeSelectedCard", this);
    }
}
