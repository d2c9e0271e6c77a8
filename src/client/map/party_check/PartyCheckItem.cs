/*
 * Lays out one party and its helper in a row of seven columns and fills each cell. SetParty does
 * the whole page: it places and fills the members, then the helper, then the label that tells what
 * kind of helper it is. SelectUseItemTarget later switches the same cells into and out of choosing
 * a target for a boost, so it relies on SetParty having filled them. SetSlideTween moves the page
 * as a whole.
 */
namespace Veylorn;

/// <summary>One page of the party check: six members and the helper.</summary>
public sealed class PartyCheckItem : Component
{
    /// <summary>
    /// The numbers matter: ShowHelperType uses them as indexes into _nullHelperStatus, so the order
    /// has to match that array.
    /// </summary>
    public enum HelperType { Normal, Teacher, Student, OwnHelper, Max }

    readonly record struct HelperData(CardInfo? _cardInfo, int _supCid, bool _showSupporter);

    const float SlideSeconds = 0.22f;
    const int CellWidth = 120, CellGap = 8, FirstCellX = -360;
    const string HelperFriendInfo = "好友以外是無法使用必殺技・技能", HelperSpGuestInfo = "ＳＰ幫手可以使用必殺技・技能";
    static readonly Color FriendColor = new(0.41f, 1, 0), GuestColor = new(0, 1, 0.75f), SpGuestColor = new(1, 131 / 255f, 98 / 255f);

    [Ui] PartyCharaItem[] _members;
    [Ui] PartyCharaItem _helperItem;
    [Ui] SceneObject _helperTag, _nullSubItems, _nullBasePowerUp;
    [Ui] Widget _mainPartyDecoBar;
    [Ui] Label _helperTypeTxt, _helperInfoTxt;
    [Ui] SceneObject[] _nullHelperStatus;

    public void SetParty(SceneObject owner, PartyLineup party, PartyCheckSelecter.Option option)
    {
        // On the big field all six fight from the start, and the helper stands behind them.
        var helperPlace = option.IsBigField ? _members.Length : PartyForm.MainNum;
        var hasSupporters = PartyManager.IsSupporterSkillOpen();
        foreach (var (index, (card, supporter)) in party.Slots.Index())
        {
            var isDenju = card is not null && supporter is not null && BtlCharaUtil.GetBattleDenju(card.ID, supporter.ID, supporter.limit_break) is not null;
            // Members from the helper's place onwards shift one column to leave room. With the
            // helper at place 4, the main members stand at -360, -240, -120 and 0, the helper at
            // 120, and the sub members at 240 and 360.
            _members[index].Object.LocalX = FirstCellX + CellWidth * (index < helperPlace ? index : index + 1);
            _members[index].Initialize(owner, card, supporter?.ID ?? -1, hasSupporters, isDenju);
            _members[index].CheckEventAbility(option.DifficultyKind, isFixedHelper: false);
        }
        _helperItem.Object.LocalX = _helperTag.LocalX = FirstCellX + CellWidth * helperPlace;
        (_mainPartyDecoBar.Width, _nullSubItems.Active) = (CellWidth * helperPlace - CellGap, !option.IsBigField);

        // A fixed guest takes precedence over a chosen friend, and its supporter is shown even
        // when the player has not opened the supporter skill.
        var guest = option.FixedHelperData;
        var helper = guest is null
            ? new HelperData(option.FriendInfo?.card, option.FriendInfo?.sup_cid ?? 0, hasSupporters)
            : new HelperData(guest.makeCardInfo(), guest.sup_cid, _showSupporter: true);
        _helperItem.Initialize(owner, helper._cardInfo, helper._supCid, helper._showSupporter, PartyManager.IsDenjuCheck(helper._cardInfo?.ID ?? 0, helper._supCid));
        _helperItem.CheckEventAbility(option.DifficultyKind, isFixedHelper: guest is not null);
        ShowHelperType(guest is null ? option.FriendInfo : null, guest is not null);
    }

    public void SetSlideTween(float fromX, float toX, Action? finished = null) =>
        Object.Move(new(fromX, 0, 0), new(toX, 0, 0), SlideSeconds, 0, Curve.Out, finished);

    /// <param name="item">The boost for which a member is being chosen; none ends the choice.</param>
    public void SelectUseItemTarget(StrengthItem? item)
    {
        // Passing no item runs the same path and undoes the choice: the members stop taking taps
        // and the helper loses its grey tint and reason.
        foreach (var member in _members)
            member.setUseItem(item);
        _helperItem.Refuse(item ? "因為幫助了人\n無法使用" : "");
    }

    /// <summary>
    /// Read anew on each call, so the mark follows a change in the player's state without another
    /// SetParty.
    /// </summary>
    protected override void OnFrame() =>
        _nullBasePowerUp.Active = DataManager.clientData.battleType != ClientData.BattleType.Uzu && DataManager.user.player is { onStatusUpAffect: true };

    /// <summary>
    /// The first matching arm wins, so the order is a ranking: a guest comes before all else, and a
    /// teacher who is also a friend is shown as a teacher. No helper at all falls to the last arm,
    /// like a stranger.
    /// </summary>
    void ShowHelperType(FriendInfo? helper, bool isSpGuest)
    {
        (var type, _helperTypeTxt.Text, _helperTypeTxt.Color, _helperInfoTxt.Text) = helper switch
        {
            _ when isSpGuest => (HelperType.Normal, "SP幫手", SpGuestColor, HelperSpGuestInfo),
            { isTeacher: true } => (HelperType.Teacher, "", FriendColor, ""),
            { isStudent: true } => (HelperType.Student, "", FriendColor, ""),
            { isFriend: true } => (HelperType.Normal, "好友", FriendColor, ""),
            { IsOwnHelper: true } => (HelperType.OwnHelper, "", FriendColor, ""),
            _ => (HelperType.Normal, "幫手", GuestColor, HelperFriendInfo),
        };
        // Lights the one object whose index equals the type: Student is 2, so only element 2 is
        // active.
        for (var i = 0; i < _nullHelperStatus.Length; i++)
            _nullHelperStatus[i].Active = i == (int)type;
    }
}
