/*
 * Holds one sort key and one order as the current choice and mirrors them in two sets of buttons.
 * InitializePanel builds the key buttons that a kind of list allows and sets the starting choice;
 * after that, taps reach SelectSort and SelectOrder, which store the choice and repaint.
 * SelectSort ends in SelectOrder, because the key decides whether the order buttons can be used at
 * all.
 */
using static Veylorn.PartyManager;
using static Veylorn.PartyManager.SortType;

namespace Veylorn;

/// <summary>The window in which the player picks one key and an order for a list. It hangs from its place and is 330 wide.</summary>
public sealed class PanelSort : Component
{
    const int DefaultBaseWindowSize = 184, Pitch = 62, WidePitch = 64, FirstRow = -56, OrderGap = 10, ColumnX = 72, WideWidth = 284;

    /// <summary>By <see cref="SortType"/>.</summary>
    static readonly string[] KeyTexts =
        ["隊伍", "HP", "ATK", "Level", "親愛度", "Cost", "稀有度", "取得順序", "持有數", "名稱", "武器強化", "最後登入", "剩餘次數", "職業", "預設"];

    static readonly SortType[] CardKeys = [Party, HP, ATK, Lv, Favor, Cost, Rarity, GetOrder, CardNum, SortType.Name];

    [Ui] Sprite _sortPanelBase;
    [Ui] SceneObject _sortItemRoot, _nullSortOrder;

    /// <summary>By <see cref="SortOrder"/>.</summary>
    [Ui] FilterSelItem[] _sortOrder;

    readonly Dictionary<SortType, FilterSelItem> _sortItems = [];
    SortType _curSortType;
    SortOrder _curSortOrder;

    public SortType GetSelectedSort() => _curSortType;
    public SortOrder GetSelectedOrder() => _curSortOrder;
    public FilterSelItem? SortItem(int index) => _sortItems.GetValueOrDefault((SortType)index);

    /// <summary>
    /// The first arm that fits wins, so the kinds named one by one must stay above the tests for
    /// whole families. The sequence is also the layout: CreateKeys places the buttons in it, and
    /// keys without an order come first.
    /// </summary>
    public static SortType[] KeysOf(ListType kind) => kind switch
    {
        ListType.PartySelect or ListType.CharaComposeBase or ListType.LimitBreakBase or ListType.MaterialSeacher => CardKeys,
        _ when kind is ListType.ArcanaList or ListType.SellChara || kind.IsWeaponBaseList() => [.. CardKeys, WeaponGage],
        ListType.KizunaSelect => [HP, ATK, Lv, Cost, Rarity, GetOrder, SortType.Name],
        ListType.OwnHelperBase => [HP, ATK, Lv, Rarity, GetOrder, CardNum, SortType.Name],
        ListType.OwnHelperKizuna => [HP, ATK, Lv, Rarity, GetOrder, SortType.Name],
        ListType.UzuEnemyList => [RestNum],
        ListType.FriendList => [HP, ATK, Lv, LastPlayed, Job],
        ListType.AlchemyWeapon => [Default, Rarity, CardNum, SortType.Name],
        ListType.Biographies => [Default, Favor, Rarity, SortType.Name],
        _ when kind.IsCharacterList() => [Favor, Rarity, SortType.Name],
        _ when kind.IsWeaponList() => [Rarity, GetOrder, CardNum, SortType.Name],
        _ when kind.IsCharaQuestList() => [Rarity, SortType.Name],
        _ when kind.IsHelperList() => [HP, ATK, Lv, LastPlayed],
        _ when kind.IsMaterialList() => [Rarity, CardNum],
        _ => [],
    };

    public void InitializePanel(ListType type, SortType selectedSort, SortOrder order)
    {
        // Kinds of list with the same keys in the same sequence reuse the buttons already made.
        // The comparison relies on the dictionary yielding its keys as CreateKeys added them.
        if (!_sortItems.Keys.SequenceEqual(KeysOf(type)))
            CreateKeys(KeysOf(type));
        foreach (var (i, button) in _sortOrder.Index())
        {
            button.InitializeItem(i, isSelected: false);
            button.SetCallback(tapped => SelectOrder((SortOrder)tapped.GetIdx()), toggle: true);
        }
        // Must precede SelectSort, which repaints the order buttons from this field.
        _curSortOrder = order;
        SelectSort(selectedSort);
    }

    public void SelectSort(SortType key)
    {
        _curSortType = key;
        foreach (var (type, button) in _sortItems)
            button.SetSelectState(type == key);
        SelectOrder(_curSortOrder);
    }

    public void SelectOrder(SortOrder order)
    {
        _curSortOrder = order;
        foreach (var button in _sortOrder)
        {
            button.SetButtonEnable(HasOrder(_curSortType));
            // With Party or Default neither order is lit, yet the chosen one stays in
            // _curSortOrder and lights up again once a key with an order is picked.
            button.SetSelectState(HasOrder(_curSortType) && button.GetIdx() == (int)order);
        }
    }

    static bool HasOrder(SortType key) => key is not (Party or Default);

    /// <summary>A key without an order has a row to itself; the others stand in pairs.</summary>
    void CreateKeys(SortType[] keys)
    {
        foreach (var old in _sortItems.Values)
            old.Object.Destroy();
        _sortItems.Clear();
        var (wide, paired) = (0, 0);
        foreach (var key in keys)
        {
            var button = _sortItems[key] = Resources.Instantiate<FilterSelItem>(FilterSelItem.TemplatePath, _sortItemRoot)!;
            button.Object.Name = $"Sort_{key}";
            button.InitializeItem((int)key, isSelected: false, KeyTexts[(int)key], HasOrder(key) ? 0 : WideWidth);
            button.SetCallback(_ => SelectSort(key), toggle: true);
            // Pairs fill left, then right, and the integer division keeps both on one row. After
            // one wide row, the fourth paired key (paired = 3) lands at x = 72, y = -56 - 64 - 62
            // = -182.
            button.Object.LocalPosition = new(!HasOrder(key) ? 0 : paired % 2 == 0 ? -ColumnX : ColumnX, FirstRow - wide * WidePitch - paired / 2 * Pitch, 0);
            (wide, paired) = HasOrder(key) ? (wide, paired + 1) : (wide + 1, paired);
        }
        // An odd last button still takes a full row, hence the rounding up. CardKeys has one wide
        // key and nine paired ones: 64 + 5 * 62 = 374, which makes the window 496 high and puts
        // the order buttons at -440.
        var height = wide * WidePitch + (paired + 1) / 2 * Pitch;
        _sortPanelBase.Height = DefaultBaseWindowSize - Pitch + height;
        _nullSortOrder.LocalY = FirstRow - height - OrderGap;
    }
}
