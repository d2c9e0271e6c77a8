/*
 * Raises a character's level cap with copies of the character or with limit break materials.
 * ShowBase sets how many materials the box accepts from BreaksLeft, and RedrawTop filters the list
 * with IsMaterial and previews the breaks, cost and remaining count. Check collects warnings about
 * valuable materials into one question, asks again if a limit break material is included, and then
 * sends the request. One status type is kept for the base, box and list together, and ShowStatus
 * applies it to all three.
 */
using static Veylorn.CardListItem;
using static Veylorn.PanelCommonEdge;
using static Veylorn.PartyManager;
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>Where a character's level cap is raised, by other cards of the same character or by a material made for it.</summary>
public sealed class PanelLimitBreak : CharaGrowthScreen
{
    /// <summary>
    /// Warnings, not refusals: each one that fits at least one chosen card adds a line to the
    /// question. Rarity 3 triggers the first, rarity 2 does not.
    /// </summary>
    static readonly (Predicate<CardInfo> Applies, string Text)[] Notices =
    [
        (card => card.rarity > 2, "包含稀有以上的聖靈！"),
        (card => card.lockedWeapon > 0, "素材包含鎖武器的聖靈！"),
        (card => card is { type: CardType.Chara, limit_break: > 0 }, "素材包含界限突破的聖靈！"),
    ];

    /// <summary>
    /// Static, so the chosen display outlives the screen.
    /// </summary>
    static CardStatusType _nowCardStatusType = CardStatusType.Lv;

    [Ui] Label _labelArcanaNum, _labelArcanaMax;
    [Ui] RestLimitBreakTag _restLimitBreakNum;

    protected override ListType BaseListType => ListType.LimitBreakBase;
    protected override ObjectType[] EdgeButtons => [ObjectType.SwitchState];
    protected override string HelpPage => "help/about_limitbreak.html";
    protected override CharaInfo.SideMenuType InfoMenu => CharaInfo.SideMenuType.LimitBreak;
    /// <summary>
    /// The base is neither taken from the other growth screens nor passed on to them.
    /// </summary>
    protected override bool SharesBase => false;
    protected override bool KeepsSelectionOnError => true;
    protected override string NoticeSound => "SE_FIX";

    /// <summary>
    /// With a limit of 4 and 1 break done, 3 are left. It never falls below 0, and is 0 without a
    /// base or its character data.
    /// </summary>
    int BreaksLeft => BaseCard is { cacheCharaParameter: { } chara } card ? Math.Max(0, chara.limit_break - card.limit_break) : 0;

    protected override void Initialize()
    {
        // Starts at 0 because the real maximum depends on the base; ShowBase sets it each time the
        // base changes.
        var option = PanelArcanaBox.Option.ForMaterials(CardListDispType.LimitBreakResource, CardType.CharaLimitBreak, most: 0);
        _panelArcanaBox.SetOption(option, CardType.CharaLimitBreak, CardStatusType.Lv);
        _bottomInfo.Initialize(Object, ComposeBottomInfo.Option.CreateLimitBreakOption());
    }

    protected override void ShowBase(CardInfo? card)
    {
        ShowBase(card, CardListDispType.LimitBreakBase);
        _restLimitBreakNum.Object.Active = card is not null;
        _panelArcanaBox.SetCardInfo(card);
        _panelArcanaBox.SetOptionSelectMaxNum(BreaksLeft);
    }

    protected override void RedrawTop(bool listUpdate)
    {
        if (listUpdate)
        {
            _panelArcanaBox.InitArcanaList(all => all.FindAll(IsMaterial));
            SetArcanaBoxAttention();
        }
        // The preview stops at the cap while the cost covers the whole selection: with 2 breaks
        // left and 3 cards chosen, 2 breaks are previewed but all 3 are paid for.
        var breaks = Math.Min(BreaksLeft, Selection.Count);
        UpdateCharaRifRate(breaks);
        ShowCost(PanelCompose.CalcNeedMoney(BaseCard, Selection));
        (_labelArcanaNum.Text, _labelArcanaMax.Text) = ($"{Selection.Count}", $"/{BreaksLeft}");
        _restLimitBreakNum.SetRestNum(BreaksLeft - breaks, red: false);
        ShowStatus();
    }

    protected override void Check(CardInfo card)
    {
        // IsMaterial fills the list from cards, so each entry is taken to have its cardInfo.
        var cards = Selection.ConvertAll(entry => entry.arcana.cardInfo!);
        var hasMaterial = cards.Exists(one => one.type == CardType.CharaLimitBreak);
        var notices = string.Concat(Notices.Where(notice => cards.Exists(notice.Applies)).Select(notice => $"{red}{notice.Text}{end}\n"));
        if (HasExpUpEnded())
            showExpUpEndWarning();
        else if (hasMaterial && cards.Count > BreaksLeft)
            Notify("已超過限界突破最大次數，無法合成。");
        else if (IsGoldShort)
            Notify($"{red}金幣不足，無法限界突破。{end}\n\n挑戰任務獲得金幣吧。\n");
        else
            Ask($"進行限界突破。\n消耗金幣：{PanelMoneyInfo.GetMoneyString(_bottomInfo.NeedMoney, red)}\n\n{notices}{(notices == "" ? "" : "\n")}確定嗎？",
                hasMaterial ? () => Ask($"{red}內含有限界突破卡在內！{end}\n\n確定要進行合成嗎？", Send) : Send, isCaution: notices != "");

        // The selected cards are copied into a new list, so later changes in the box do not reach
        // the one being sent.
        void Send() => Request(answer => DataManager.accessor.execCompose(answer, card.idx, [.. _panelArcanaBox.selectCardList], _expUp?.id ?? 0),
            "LimitBreak", SeqComposeResult.ExecMode.CharaLimitBreak);
    }

    protected override string ErrorText(DP_RESULT result) => result == DP_RESULT.ERR_CARD_EXPIRATION ? "有使用期間外聖靈\n無法合成。" : base.ErrorText(result);
    /// <summary>
    /// The status passed in is ignored: the list's switch advances the shared type, so that base,
    /// box and list stay alike.
    /// </summary>
    protected override void OnTouchSwitchState_CardList(CardStatusType status) => OnTouchSwitchState();

    void showExpUpEndWarning() => Notify("此角色經驗值 UP期間\n已經結束。");

    /// <summary>
    /// Without a base every card is listed. With one, the base itself is left out, a card with
    /// limit break data must match the base by IsMatchLimitBreakCard, and another card must be the
    /// same character.
    /// </summary>
    bool IsMaterial(MemberData member) => BaseCard is not { } card
        || member.CardIdx != card.idx && (member.cLBParam is { } material ? IsMatchLimitBreakCard(card, material) : member.CharaId == card.ID);

    void OnTouchSwitchState()
    {
        _nowCardStatusType = _panelCardList.GetNextCardStatusType(_nowCardStatusType);
        ShowStatus();
    }

    void ShowStatus()
    {
        _selectBase.SetStatusType(_nowCardStatusType);
        _panelArcanaBox.SetCardStatusType(_nowCardStatusType);
        _panelCardList.SetStatusType(_nowCardStatusType);
        // The edge button gets the type that the next press would bring, not the current one.
        _panelCommonEdge.SetCardStatusType((int)_panelCardList.GetNextCardStatusType(_nowCardStatusType), isCycle: true);
    }
}
