/*
 * Shows one helper in a list row and reports taps on it to the list. Initialize sets the parent
 * and the row's style, and a SetHelperItem overload then fills it, again whenever the row is
 * reused. Each overload sets one of _helper and _fixedHelper and clears the other, and Tell relies
 * on this to send what is shown. The static ability checks read the battle type from the client
 * data, so that must be set before rows are filled.
 */
namespace Veylorn;

/// <summary>One helper that the player may take along: another player's leader, or a guest of the quest.</summary>
public sealed class HelperInfoItem : Component
{
    public const string TemplatePath = "2D/Prefab/Map/Ver3/HelperSelect/HelperListItem";
    const int ListWidth = 824, ListNameWidth = 484, OfferWidth = 600, OfferNameWidth = 350;

    [Ui] UserListItemRoot _itemRoot;
    FriendInfo? _helper;
    FixedHelperData? _fixedHelper;
    BtlCharaUtil.CalcParam _values;
    SceneObject? _parentObj;

    /// <summary>
    /// Lets the list initialise a row on its first use and merely refill it later.
    /// </summary>
    public bool IsInitialized { get; private set; }

    /// <summary>The helper of a won battle, who may be asked for friendship.</summary>
    public static void ShowAfterBattle(SceneObject parent, FriendInfo helper)
    {
        var row = Resources.Instantiate<HelperInfoItem>(TemplatePath, parent)!;
        // Shifts the narrower row by half the difference in width: (824 - 600) / 2 = 112.
        row.Object.LocalX = (ListWidth - OfferWidth) / 2;
        // With no parent to tell, taps on this row go nowhere.
        row.Initialize(null, leaderTapEnable: false, UserListItemRoot.Type.BattleResult, FriendSwitchHonorInfo.SwitchMode.Cycle);
        row.SetHelperItem(helper, isOffer: true, daQuest.GetMainQuestDifficultyPrefs());
    }

    public void Initialize(SceneObject? parent, bool leaderTapEnable, UserListItemRoot.Type type, FriendSwitchHonorInfo.SwitchMode showMode)
    {
        (_parentObj, IsInitialized) = (parent, true);
        _itemRoot.Initialize(Object, leaderTapEnable, type, showMode);
        _itemRoot.PlayCommentsSwitchAnimation();
    }

    public void SetHelperItem(FriendInfo helper, bool isOffer, int difficultyKind)
    {
        (_helper, _fixedHelper, _values) = (helper, null, BtlCharaUtil.CalcStatusParam(helper));
        // For another player IsEnableAbility must agree as well; a guest's ability is judged by
        // CheckEventAbility alone.
        _itemRoot.SetLeaderInfo(helper, helper.IsEnableAbility() && CheckEventAbility(helper.card, difficultyKind, isSpGuest: false));
        _itemRoot.SetFavoriteChara(helper.favorite);
        _itemRoot.SetRankParameters(helper.lv);
        _itemRoot.SetCommentsInfo(helper);
        Arrange(helper.name, isPlayer: true, isOffer);
        // An offer shows no relation, whatever the helper's flags say.
        if (isOffer)
            _itemRoot.SetRelationPlate(false, false, false, false, false);
        else
            _itemRoot.SetRelationPlate(isSpGuest: false, helper.isTeacher, helper.isStudent, helper.isFriend, helper.IsOwnHelper);
    }

    public void SetHelperItem(FixedHelperData helper, int difficultyKind)
    {
        (_helper, _fixedHelper, _values) = (null, helper, BtlCharaUtil.CalcStatusParam(helper));
        _itemRoot.SetLeaderInfo(helper, CheckEventAbility(helper.makeCardInfo(), difficultyKind, isSpGuest: true));
        _itemRoot.SetCommentsInfo(helper, _values.atk, _values.hp);
        Arrange(DataManager.chara.get(helper.cid)?.name ?? "固定助っ人", isPlayer: false, isOffer: false);
        _itemRoot.SetRelationPlate(isSpGuest: true, false, false, false, false);
    }

    public void SetHelperStatus(FriendLeaderIcon.ParamType type) => _itemRoot.UpdateLeaderParameter(type);
    public void SetHelperHonorInfoMode(FriendSwitchHonorInfo.SwitchMode mode) => _itemRoot.UpdateHonorInfoMode(mode);
    public void SetEnabledButtons(bool enabled) => _itemRoot.SetSelectButtonEnable(enabled);
    public FriendInfo? GetHelperInfo() => _helper;
    public int GetHelperAtkVal() => _values.atk;
    public int GetHelperHpVal() => _values.hp;

    /// <summary>Whether the leader's ability works in the battle ahead.</summary>
    public static bool CheckEventAbility(CardInfo? card, int difficultyKind, bool isSpGuest)
    {
        if (card is null)
            return false;
        var battle = DataManager.clientData.battleType;
        // An ability for this battle type settles the answer first. After that a Normal battle
        // asks just IsQuestAbility, so medal hunting does not count there.
        if (HasAbilityOfEvent(card, isSpGuest))
            return true;
        if (battle == ClientData.BattleType.Normal)
            return card.IsQuestAbility(difficultyKind);
        // && binds tighter than ||: medal hunting counts in all battle types that get this far,
        // the rest in Uzu alone. There a card without the ability still passes if its home is the
        // stage's and _homeRate is above 0.
        return HuntsMedals(card, isSpGuest) || battle == ClientData.BattleType.Uzu
            && (card.IsUzuAbility() || DataManager.Uzu.selectedInfo is { _homeRate: > 0 } stage && stage._home == card.cacheCharaParameter?.home);
    }

    internal static bool HasAbilityOfEvent(CardInfo card, bool isSpGuest)
    {
        var battle = DataManager.clientData.battleType;
        return card.IsRaidAbilityWithBattleType(battle) || card.IsNewRaidAbilityWithBattleType(battle, isSpGuest) || card.IsCoverAbilityWithBattleType(battle)
            || card.IsConquestAbilityWithBattleType(battle) || card.IsSpeedrunAbilityWithBattleType() || card.IsTowerAbilityWithBattleType(isHeroic: false);
    }

    /// <summary>
    /// The quest is tested first; outside a target quest the card is not examined.
    /// </summary>
    internal static bool HuntsMedals(CardInfo card, bool isSpGuest) =>
        DataManager.medalHunt.IsTargetQuest(DataManager.clientData.activeQuestDigest) && card.IsMedalHuntAbility(isSpGuest);

    void Arrange(string name, bool isPlayer, bool isOffer)
    {
        _itemRoot.SetFriendName(name);
        _itemRoot.ShowRanks(isPlayer);
        _itemRoot.ShowFavoriteChara(isPlayer);
        _itemRoot.ShowSelectButton(!isOffer);
        _itemRoot.SetSelectButtonEnable(!isOffer);
        _itemRoot.SetBaseSize(isOffer ? OfferWidth : ListWidth, isOffer ? OfferNameWidth : ListNameWidth);
    }

    /// <summary>
    /// A tap on the row sends a different message for a guest than for a player, while the icon
    /// sends one message for both and leaves the difference to the argument's type.
    /// </summary>
    void OnClickPanel_ItemRoot() => Tell(_helper is null ? "OnClickSpGuest" : "OnClickHelper");
    void OnClickButton_CharaIcon_ItemRoot() => Tell("OnClickIcon");

    // Rows are used again, so it is the list that takes only one choice.
    void Tell(string message)
    {
        // Nothing is sent before the first SetHelperItem, while both fields are null.
        if (((object?)_helper ?? _fixedHelper) is { } shown)
            _parentObj?.Send(message, shown);
    }
}
