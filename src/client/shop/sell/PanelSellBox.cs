/*
 * Keeps all cards of a query and shows those of the chosen kind in a strip. InitArcanaList fetches
 * the cards; a tab only changes the kind and filters the same list again. Initialize must come
 * before InitArcanaList, which needs the party manager and the texture manager.
 */
using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>A strip of the player's single cards of one kind, to look at. Its owner hears "ShowCardInfo".</summary>
public sealed class PanelSellBox : Component
{
    [Ui] CardStrip _strip;

    SceneObject _owner;
    PartyManager _partyManager;
    CardResourceManager _texManager;
    List<MemberData> _allCardList = [];
    CardType _cardType = CardType.Chara;

    public void Initialize(SceneObject owner, PartyManager partyManager, CardResourceManager cardResourceManager) =>
        (_owner, _partyManager, _texManager, _strip._isShowAutoScrollButton) = (owner, partyManager, cardResourceManager, !SequenceManager.IsTutorial());

    public void InitArcanaList(CardQuery query)
    {
        _allCardList = _partyManager.GetAllCards(query);
        CreateList();
    }

    void OnTabChara(bool isOn) => OnTab(isOn, CardType.Chara);
    void OnTabCharaReinforce(bool isOn) => OnTab(isOn, CardType.CharaReinforce);
    void OnTabWeaponReinforce(bool isOn) => OnTab(isOn, CardType.WeaponReinforce);
    void OnTabWeaponEvolve(bool isOn) => OnTab(isOn, CardType.WeaponEvolve);
    void OnTabLimitBreak(bool isOn) => OnTab(isOn, CardType.CharaLimitBreak);

    void OnTab(bool isOn, CardType kind)
    {
        // A toggle that goes off reports here too; only the one that goes on may change the kind.
        if (!isOn)
            return;
        _cardType = kind;
        // Before Initialize there is no owner, so only the kind is remembered, and InitArcanaList
        // builds the strip later.
        if (_owner)
            CreateList();
    }

    void CreateList()
    {
        // The cells' callback holds on to this filtered list, so a cell's index counts within it
        // and not within _allCardList. Members without card info match no kind.
        var cards = _allCardList.FindAll(member => member.cardInfo?.type == _cardType);
        _strip.Show(cards.Count, _texManager, Object, "'CardListItem_'000", cell =>
        {
            cell.SetCardInfo(cards[cell.GetIndex()]);
            cell.SetItemDispType(CardListItem.CardListDispType.LimitBreakResource);
            cell.EnableItem();
        });
    }

    void OnButtonSelect(CardListItem cell)
    {
        _texManager.UnloadResouces(0, force: true);
        _owner.Send("ShowCardInfo", cell.GetMemberData());
    }
}
