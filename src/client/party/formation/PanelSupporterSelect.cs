/*
 * Shows the candidate cards in a strip beside the support target and writes the player's choice
 * into that target's MemberData. After Create and Initialize, CreateCardList must run before Show,
 * because it sets the target and the list that the rest reads. A choice runs from SelectItem or
 * SetBaseKizunaToDenju to SetSupporter, which asks SupporterRules, warns or confirms, and ends in
 * Give. Give stores the index, tells the callback and redraws the cells, since one choice can
 * change the state of others.
 */
using static Veylorn.CardListItem;
using static Veylorn.CardSelectState;
using static Veylorn.PartyManager;
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>
/// Lets the player choose the supporter of the model's support target. Each choice changes that record at once;
/// saving is the owner's business.
/// </summary>
public sealed class PanelSupporterSelect : Component
{
    const string TemplatePath = "2D/Prefab/Party/Ver3/Panel_SupporterSelect";
    const float BaseRoom = 176;

    /// <summary>
    /// The steps of the status switch; for an own helper the favor step is left out.
    /// </summary>
    static readonly CardStatusType[] StatusTypeOrderDefault = [CardStatusType.HP_ATK, CardStatusType.Lv, CardStatusType.FavorOnly];
    static readonly CardStatusType[] StatusTypeOrderOwnHelper = [CardStatusType.HP_ATK, CardStatusType.Lv];

    [Ui] SceneObject _nullSelector, _nullSortSelect, _nullCommonDialog;
    [Ui] CardListItem _selectedItem;
    [Ui] CardStrip _strip;
    [Ui] PartyCostView _costView;

    SceneObject _parentObj;
    PartyManager _partyManager;
    CardResourceManager _resourceManager;
    PanelCommonMenu? _commonMenu;
    PanelSortFilter? _panelFilter;
    Action<long>? _changeCallback;
    /// <summary>
    /// The record being edited, taken from the model in CreateCardList. Rules, Fill and Give depend
    /// on it.
    /// </summary>
    MemberData _selectedBase;
    List<MemberData> _cardList = [];
    CardStatusType _statusType;
    /// <summary>
    /// _totalCost is worked out in ShowBase, after each change, and only drawn in OnFrame.
    /// </summary>
    int _curPartyIdx, _totalCost;

    public MemberData SelectedMemberData => _selectedBase;

    bool IsOwnHelper => _partyManager.GetPartyType() == PartyType.OwnHelper;
    ListType Kind => IsOwnHelper ? ListType.OwnHelperKizuna : ListType.KizunaSelect;
    /// <summary>
    /// Built anew at each use, so it takes the party and target of that moment.
    /// </summary>
    SupporterRules Rules => new(_partyManager, _curPartyIdx, _selectedBase);

    /// <summary>
    /// Gives null when there is no parent to attach to, so callers must check.
    /// </summary>
    public static PanelSupporterSelect? Create(SceneObject? parent) => parent ? Resources.Instantiate<PanelSupporterSelect>(TemplatePath, parent) : null;

    public void Initialize(SceneObject owner, PartyManager model, CardResourceManager cache, PanelCommonMenu? commonMenu)
    {
        (_parentObj, _partyManager, _resourceManager, _commonMenu) = (owner, model, cache, commonMenu);
        _selectedItem.Initialize(cache, Object, memberData: null);
        _selectedItem.SetPartyType(model.GetPartyType());
        (_strip.LeftMargin, _costView.Words, _costView.Object.Active) = (BaseRoom, ("剩下", "日"), !IsOwnHelper);
        _costView.SetUnlimited(model.GetPartyType() == PartyType.Tower);
    }

    /// <summary>Hears the box index of the new supporter, or -1, after each change.</summary>
    public void SetCallbackChangeSupporter(Action<long>? callback) => _changeCallback = callback;

    public void CreateCardList(int partyIdx)
    {
        (_nullSelector.Active, _curPartyIdx, _selectedBase) = (true, partyIdx, GetSupporterTarget()!);
        var query = _partyManager.LoadQuery(Kind);
        _cardList = _partyManager.GetSupporterList(query, partyIdx);
        _parentObj.Send("SetSortState", query.IsFiltered);
        _strip.Show(_cardList.Count, _resourceManager, Object, "'SupporterListItem_'0000", Fill);
        ShowBase();
    }

    public void Show()
    {
        _nullSelector.Active = true;
        // The cells are filled again because the model may have changed while the panel was
        // hidden; the list itself is not queried again.
        Refresh();
    }

    public void Hide()
    {
        DismissSortPanel();
        _nullSelector.Active = false;
    }

    public void DismissSortPanel() => _panelFilter?.Dismiss();

    /// <param name="callback">Runs behind the cover; without one the owner is told by message.</param>
    public void Back(Action? callback = null)
    {
        SequenceManager.ShowOSProgressIcon(false);
        SequenceManager.StartTransition(TransitionType.Fade, () =>
        {
            // Hiding waits for the transition's callback, so the panel stays in view until then.
            Hide();
            if (callback is null)
                _parentObj.Send("OnClickSupporterExit");
            callback?.Invoke();
        });
    }

    public CardStatusType GetCurStatusType() => _statusType;
    public CardStatusType GetNextCardStatusType(CardStatusType status) => PanelCardList.NextInCycle(IsOwnHelper ? StatusTypeOrderOwnHelper : StatusTypeOrderDefault, status);
    public void OnSelectSwitchState() => SetStatusType(GetNextCardStatusType(_statusType));

    public void SetStatusType(CardStatusType type)
    {
        // Kept so that cells filled later by Fill get the same display as those changed here.
        _statusType = type;
        foreach (var cell in _strip.Cells.Append(_selectedItem))
            cell.SetStatusDispType(type);
    }

    public void BringSortList()
    {
        if (!_panelFilter)
            _panelFilter = PanelSortFilter.Create(_nullSortSelect, ExecFilterSort, _partyManager, Kind)!;
        // The panel is reused, but the query is loaded at each opening, so it starts from what was
        // last saved.
        _panelFilter.Open(_partyManager.LoadQuery(Kind));
    }

    public void SelectItem(CardListItem cell)
    {
        if (cell.GetCardInfo() is not { } card)
            return;
        // Tapping the present supporter removes it, hence the cancel sound. It plays before the
        // rules are checked, so a refused card also sounds like a choice.
        Sfx.Play(card.idx == _selectedBase._supporterCardIdx ? "SE_CANCEL" : "SE_FIX");
        SetSupporter(card);
    }

    /// <summary>Chooses the strongest card of a character.</summary>
    public void SetBaseKizunaToDenju(int charaId)
    {
        // Uses a fresh query instead of the saved one, so the player's filter can't hide a card.
        // Strength here means level: of levels 40 and 70 the card with 70 is taken. Without a
        // match MaxBy gives null, which ends in the warning below.
        var best = _partyManager.GetSupporterList(new(SortType.ATK), _curPartyIdx).Where(member => member.CharaId == charaId).MaxBy(member => member.cardInfo!.lv);
        if (best?.cardInfo is { lv: >= _supporterReqLv } card)
            SetSupporter(card);
        else
            Warn($"「覊絆設定」中{red} 將聖靈對象\nLEVEL{_supporterReqLv}以上{end}需要。");
    }

    protected override void OnFrame()
    {
        if (!_nullSelector.Active)
            return;
        _costView.Show(_totalCost, _partyManager.GetPartyMaxCost());
        // The back button is polled last, so a press is not taken while the common menu claims the
        // key or a transition runs.
        if (_commonMenu is { IsProtectedBackKey: true } || !SequenceManager.IsTransitionStateNone() || !SequenceManager.PollBackButton(this))
            return;
        Sfx.Play("SE_CANCEL");
        Back();
    }

    void OnButtonSelect(CardListItem cell) => _parentObj.Send("ShowCardInfo", cell.GetMemberData());
    void SelectAbility(CardListItem cell) => CloseOtherWindows(cell, keepsAbility: true);
    void SelectDenjuSkill(CardListItem cell) => CloseOtherWindows(cell, keepsAbility: false);

    void OnTouchHelp()
    {
        Sfx.Play("SE_TOUCH");
        _parentObj.Send("OpenWeb", $"help/about_kizuna.html?v={DataManager.getServerTimeMsec()}");
    }

    void CloseOtherWindows(CardListItem opened, bool keepsAbility)
    {
        // Other cells lose both windows. The tapped cell loses just the one that was not asked
        // for, so at most one kind stays open in the strip.
        foreach (var cell in _strip.Cells)
        {
            if (cell != opened || !keepsAbility)
                cell.CloseAbilityInfo();
            if (cell != opened || keepsAbility)
                cell.CloseDenjuSkillInfo();
        }
    }

    void Fill(CardListItem cell)
    {
        // The cell's index points into _cardList, so the strip must have been shown with the count
        // of this same list.
        var member = _cardList[cell.GetIndex()];
        cell.SetCardInfo(member);
        cell.SetPartyType(_partyManager.GetPartyType());
        cell.SetBaseCharaParam(_selectedBase.charaParam);
        cell.SetItemDispType(IsOwnHelper ? CardListDispType.OwnHelperSupporterSelect : CardListDispType.SupporterSelect);
        cell.SetStatusDispType(_statusType);
        cell.EnableItem();
        // The state comes from the same rules that SetSupporter applies, so the label on a cell
        // agrees with what a tap will do.
        var choice = Rules.GetSelectState(member.cardInfo!);
        cell.SetSelectStateSupporter(choice.State, choice.Text);
        cell.SetSelectButtonState(choice.State == SelectState.Selecting);
    }

    void ShowBase()
    {
        _selectedItem.SetCardInfo(_selectedBase, addSupPara: true);
        _selectedItem.SetItemDispType(IsOwnHelper ? CardListDispType.OwnHelperSupporterBase : CardListDispType.SupporterBase);
        _selectedItem.EnableItem();
        // Recalculated here because a changed supporter can change the cost of the party.
        _totalCost = _partyManager.GetTotalPartyCost(_curPartyIdx);
    }

    void Refresh()
    {
        ShowBase();
        foreach (var cell in _strip.Cells)
            Fill(cell);
    }

    /// <summary>Choosing the present supporter again takes it away.</summary>
    void SetSupporter(CardInfo card)
    {
        // The order of the cases matters: the level check comes first, and the later cases can
        // rely on it.
        switch (Rules.GetSelectState(card).State)
        {
            case SelectState.InvalidCard:
                Warn($"LEVEL{_supporterReqLv}以下、\n無法設定。");
                break;
            // The present supporter is exempt, so it can still be taken away when its character
            // data is missing.
            case not SelectState.Selecting when card.cacheCharaParameter is null:
                Warn("角色不存在，\n無法設定。");
                break;
            case SelectState.SameCharacter:
                Warn("隊伍已登入同聖靈，\n無法設定。");
                break;
            case SelectState.CostOver:
                Warn("超過COST，\n無法設定。");
                break;
            case SelectState.IsHeroicSkill:
                Warn("因聖靈已出擊過，\n無法設定。");
                break;
            // Matches only if another member holding this card is found; otherwise the last case
            // gives it directly. On consent the other member is released before the card is given,
            // so it is not held twice.
            case SelectState.IsSupporter when _partyManager.GetSupporterBase(_curPartyIdx, card.idx) is { } other:
                var name = blue + other._cardName + end;
                PartyMessage.Ask(_nullCommonDialog, $"{name}跟\n是被連結羈絆的角色。\n{name}的設定將被移除\n沒有問題嗎？", () =>
                {
                    other.SetSupporter(-1);
                    Give(card.idx);
                });
                break;
            case SelectState.NowSearching:
                PartyMessage.Ask(_nullCommonDialog, "探索派遣中。\n設定，確定嗎？", () => Give(card.idx));
                break;
            case var state:
                // Selecting means the card is already the supporter, and -1 clears the record.
                Give(state == SelectState.Selecting ? -1 : card.idx);
                break;
        }
    }

    void Give(long cardIdx)
    {
        _selectedBase.SetSupporter(cardIdx);
        // The callback runs after the record has changed and gets the value read back from it.
        _changeCallback?.Invoke(_selectedBase._supporterCardIdx);
        Refresh();
    }

    void Warn(string message) => PartyMessage.Show(_nullCommonDialog, message, _ => Sfx.Play("SE_FIX"));

    void ExecFilterSort(bool answer)
    {
        if (!answer)
            return;
        // Saving must come first, because CreateCardList loads the query again to build the list.
        _partyManager.SaveQuery(Kind, _panelFilter!.GetQuery());
        CreateCardList(_curPartyIdx);
        DismissSortPanel();
    }
}
