/*
 * Fills one card cell from a party record and forwards its three kinds of tap to the callbacks
 * given at set-up. Initialize has to run before SetCard, which applies the display type stored
 * there; SetCard can then be repeated for each new record. A callback passed as null makes its tap
 * do nothing.
 */
namespace Veylorn;

/// <summary>Holds one card cell, or an empty box in its place, and passes the cell's taps on.</summary>
public sealed class SwitchCardBase : Component
{
    [Ui] CardListItem _cardListItem;
    [Ui] SceneObject _nullEmpty;

    CardListItem.CardListDispType _dispType;
    Action<CardListItem>? _callbackCard, _callbackInfo, _callbackSupporter;

    public void Initialize(CardResourceManager cache, CardListItem.CardListDispType dispType,
        Action<CardListItem>? onCard, Action<CardListItem>? onInfo, Action<CardListItem>? onSupporter)
    {
        (_dispType, _callbackCard, _callbackInfo, _callbackSupporter) = (dispType, onCard, onInfo, onSupporter);
        _cardListItem.Initialize(cache, Object, memberData: null);
    }

    public void SetCard(PartyManager.MemberData? member)
    {
        _cardListItem.SetCardInfo(member, addSupPara: true);
        _cardListItem.SetItemDispType(_dispType, PartyManager.IsSupporterSkillOpen());
        _cardListItem.EnableItem();
        // A null record and a record without a card both count as empty, since member?.cardInfo is
        // null either way.
        _nullEmpty.Active = member?.cardInfo is null;
    }

    public CardInfo? GetBaseCardInfo() => _cardListItem.GetCardInfo();
    public void SetStatusType(CardListItem.CardStatusType type) => _cardListItem.SetStatusDispType(type);

    void OnCardTap(CardListItem cell) => _callbackCard?.Invoke(cell);
    void OnButtonSelect(CardListItem cell) => _callbackInfo?.Invoke(cell);
    void OnSupporterSelect(CardListItem cell) => _callbackSupporter?.Invoke(cell);
}
