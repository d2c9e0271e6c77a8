/*
 * Lists the cards of one batch in either of two layouts and passes taps on to SeqReward.
 * CreateCardList stores the batch and picks the first layout, and OnTapChange switches between the
 * two and remembers the choice. Both go through Show, which turns one layout on and the other off
 * and fills a grid the first time it is needed. AddCell and AddSmallCell build the cells, the
 * small ones placed by PlaceOnPage.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>All cards of a batch at a glance: a row of full cells or, after a draw, pages of small ones.</summary>
public sealed class PanelGetCardList : Component
{
    public enum DispType { Normal = 1, Small }

    const string _prefsKey = "GetCardListDispType";
    const int PerPage = 11, ShrinkFrom = 9;

    [Ui] CardResourceManager _resourceManager;
    [Ui] Grid _listRoot, _smallListRoot;
    [Ui] ScrollView _charaList, _charaSmallList;
    [Ui] SceneObject _changeButton, _basePattern, _horizonScrollBar, _growthButtons, _alchemyButton;

    SeqReward _parentSeqReward;
    List<ArcanaInfo> _getList = [];
    DispType _dispType;

    /// <param name="offersGrowth">The player may go on to use the cards at once.</param>
    public void CreateCardList(SeqReward owner, List<ArcanaInfo> cards, bool isLottery, bool offersGrowth)
    {
        (_parentSeqReward, _getList, _changeButton.Active, _growthButtons.Active) = (owner, [.. cards], isLottery, offersGrowth);
        _alchemyButton.Active = DataManager.alchemy.IsAlchemyOpen();
        // Only a draw can open with small cells, and it does so unless the stored choice is
        // exactly Normal (1).
        Show(isLottery && LocalSettings.GetInt(_prefsKey) != (int)DispType.Normal ? DispType.Small : DispType.Normal);
    }

    public void OnTapChange()
    {
        Sfx.Play("SE_FIX");
        Show(_dispType == DispType.Small ? DispType.Normal : DispType.Small);
        LocalSettings.Set(_prefsKey, (int)_dispType);
    }

    void Show(DispType type)
    {
        _dispType = type;
        _basePattern.Active = _charaSmallList.Object.Active = type == DispType.Small;
        _horizonScrollBar.Active = _charaList.Object.Active = type == DispType.Normal;
        var (grid, view) = type == DispType.Small ? (_smallListRoot, _charaSmallList) : (_listRoot, _charaList);
        // A layout that already has its cells is only shown again, so switching back and forth
        // builds nothing twice.
        if (grid.Object.Children.Count > 0)
            return;
        for (var index = 0; index < _getList.Count; index++)
            if (type == DispType.Small)
                AddSmallCell(index);
            else
                AddCell(index);
        grid.Reposition();
        view.ResetPosition();
    }

    /// <summary>
    /// Without a cardInfo the answer is looked up by position, so _getList must keep the order of
    /// the batch.
    /// </summary>
    bool IsNew(int index) => _getList[index].cardInfo?.is_new ?? RewardManager.IsNewByAlreadyCardList(index);

    void AddCell(int index)
    {
        var (info, cell) = (_getList[index], CardListItem.Create(_listRoot.Object));
        cell.Object.Name = $"CardListItem_{index:D3}";
        if (info.cardInfo is { } card)
            cell.Initialize(_resourceManager, Object, new PartyManager.MemberData(card, PartyManager.CharacterType.None));
        else
            cell.Initialize(_resourceManager, Object, info.itemInfo!);
        cell.SetItemDispType(CardListItem.CardListDispType.PresentBox, IsNew(index));
        if (info.notOwnedCard)
            cell.SetItemForPresentBox();
        cell.SetCardTex(true);
        cell.SetSupporterBtn(false);
    }

    void AddSmallCell(int index)
    {
        // With 25 cards, index 23 falls on page 2 at place 1, and that page holds min(25 - 22, 11)
        // = 3 cells. Place 0 creates the page object before Children[page] is read, so the cells
        // must be added in ascending order.
        var (page, place) = Math.DivRem(index, PerPage);
        if (place == 0)
            new SceneObject($"page{page}", _smallListRoot.Object).Add<Widget>().SetSize((int)_smallListRoot.CellWidth, (int)_smallListRoot.CellHeight);
        var cell = Resources.Instantiate<CardListSmallItem>("2D/Prefab/Reward/CardListSmallItem", _smallListRoot.Object.Children[page])!;
        var (position, scale) = PlaceOnPage(place, Math.Min(_getList.Count - page * PerPage, PerPage));
        (cell.Object.Name, cell.Object.LocalPosition, cell.Object.LocalScale) = ($"CardSmall_{index:D3}", new(position, 0), new(scale));
        cell.Initialize(this, _resourceManager, _getList[index]);
        cell.EnableNewIcon(IsNew(index));
        if (_getList[index].notOwnedCard)
            cell.SetItemForPresentBox();
    }

    /// <summary>From three cells on there are two centred rows, the upper one the longer.</summary>
    public static (Vector2 Position, float Scale) PlaceOnPage(int place, int count)
    {
        // Nine cells or more shrink to 0.8, which also narrows the spacing: across goes from 180
        // to 150 and down from 255 to 209.
        var scale = count < ShrinkFrom ? 1 : 0.8f;
        var (across, down, lift) = (150 * scale + 30, 230 * scale + 25, count > 1 ? 5 * scale : 0);
        // An odd count gives its extra cell to the upper row: 11 cells make 6 above and 5 below.
        var above = count < 3 ? count : (count + 1) / 2;
        var (column, columns, y) = place < above ? (place, above, count < 3 ? 0 : down / 2) : (place - above, count - above, -down / 2);
        // Columns are centred on zero. Of 5 cells, place 3 is the first of two in the lower row: x
        // = 180 * (0 - 0.5) = -90 and y = 5 - 127.5 = -122.5.
        return (new(across * (column - (columns - 1) / 2f), lift + y), scale);
    }

    public void OnButtonSelect(CardListItem cell) => _parentSeqReward.SetCharaInfoPanel(cell.GetArcanaInfo()!);
    public void OnButtonSelectSmall(CardListSmallItem cell) => _parentSeqReward.SetCharaInfoPanel(cell.GetArcanaInfo());

    public void OnTapCompose() => _parentSeqReward.OnTapCompose();
    public void OnTapAlchemy() => _parentSeqReward.OnTapAlchemy();

    public void OnTapOK()
    {
        Sfx.Play("SE_FIX");
        _parentSeqReward.ExitRewardSequence();
    }
}
