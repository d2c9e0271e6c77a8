using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>A strip of the player's single cards of one kind, to look at. Its owner hears "ShowCardInfo".</summary>
public sealed class PanelSellBox : Component
{
    [Ui] CardStrip _strip;
    [Ui] Toggle[] _tabs;

    SceneObject _owner;
    PartyManager _partyManager;
    CardResourceManager _texManager;
    List<MemberData> _allCardList = [];

    public void Initialize(SceneObject owner, PartyManager partyManager, CardResourceManager cardResourceManager) =>
        (_owner, _partyManager, _texManager, _strip._isShowAutoScrollButton) = (owner, partyManager, cardResourceManager, !SequenceManager.IsTutorial());

    public void InitArcanaList(CardQuery query)
    {
        _allCardList = _partyManager.GetAllCards(query);
        CreateList();
    }

    void OnTab(bool isOn)
    {
        if (isOn && _owner)
            CreateList();
    }

    void CreateList()
    {
        var kind = (CardType)Array.FindIndex(_tabs, tab => tab.Value);
        var cards = _allCardList.FindAll(member => member.cardInfo?.type == kind);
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
