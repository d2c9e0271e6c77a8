/*
 * Builds the icon row for one combination of world generation and page, and relays taps to the
 * scene. Create sets the fields that Initialize reads, and Initialize fills the two icon lists
 * that selection, enabling and effects later walk through. Tapping a world goes to the scene,
 * which can call CreateBoxMenu to open the list of its taverns; choosing a tavern or a lottery
 * closes that list before the scene is told.
 */
using static Veylorn.LotteryEventItem;

namespace Veylorn;

/// <summary>The row of lotteries above the page: festivals and taverns, or all the others. A switch makes the scene build a new one.</summary>
public sealed class PanelLotteryMenu : Component
{
    public enum PartVersion { Ver12 = 1, Ver34 = 3 }
    public enum GachaType { BarAndFes, Other }
    public enum MenuTemplateType { Under1, Over2 }

    const int _MaxFesNum = 3, SpareFesRoom = 200;

    [Ui] Grid _gridLotteryEvent, _gridLotteryBar;
    [Ui] LotteryOthersMenu _othersMenu;
    [Ui] SceneObject _nullBoxMenu, _nullComeBackGacha, _touchBlock, _nullButtonFreeBadge, _nullCrcBadge, _nullPresentBox, _generationSwitch;
    [Ui] Label _txtChangeGacha, _txtChangeGeneration;
    [Ui] List<Button> _buttons = [];

    readonly List<LotteryEventItem> _lotteryEventList = [];
    readonly List<LotteryBarItem> _lotteryBarList = [];

    SeqLottery _parent;
    PanelPresentBox _panelPresentBox;
    PartVersion _version;
    GachaType _gachaType;
    MenuTemplateType _menuTemplateType;
    LotteryEventItem? _lotteryComeBack;
    PanelLotteryBoxMenu? _lotteryBoxMenu;
    LotteryBarItem? _lastLotteryBarItem;

    bool IsVersion3 => _version == PartVersion.Ver34;
    bool IsDispBoxMenu => _lotteryBoxMenu;

    static FesInfo? Fes => DataManager.gacha.gacha_info?.fes;

    /// <summary>
    /// A missing array yields nothing, and each result carries a non-null entry, which is why
    /// CreateIcons may read its priority unchecked.
    /// </summary>
    public static IEnumerable<LotteryEventData> Open(IconType type, EventData[]? entries) =>
        (entries ?? []).Where(static entry => entry.isOpen()).Select(entry => new LotteryEventData(type, entry));

    public static IEnumerable<LotteryEventData> OpenFestivals() =>
        [.. Open(IconType.Legend, Fes?.legend_fes), .. Open(IconType.Event, Fes?.event_fes), .. Open(IconType.Story, Fes?.story_fes)];

    /// <summary>
    /// Players who do not qualify get null here, which Open turns into an empty sequence.
    /// </summary>
    public static IEnumerable<LotteryEventData> OpenComebacks() =>
        Open(IconType.ComeBack, DataManager.navigation.data?.exp_bonus?.isComeBackGacha() == true ? Fes?.comeback : null);

    public static PanelLotteryMenu Create(SceneObject holder, SeqLottery parent, PartVersion version, MenuTemplateType menuTemplateType, GachaType gachaType)
    {
        var menu = Resources.Instantiate<PanelLotteryMenu>("2D/Prefab/Lottery/Panel_LotteryMenu", holder)!;
        (menu._parent, menu._version, menu._menuTemplateType, menu._gachaType) = (parent, version, menuTemplateType, gachaType);
        menu.Initialize();
        return menu;
    }

    void Initialize()
    {
        var (isOther, now, rolls) = (_gachaType == GachaType.Other, DataManager.getServerTime(), DataManager.gacha.gachaRollInfo);
        _txtChangeGacha.Text = isOther ? "酒館・祭典" : "其他轉蛋";
        _txtChangeGeneration.Text = IsVersion3 ? "第1・2部" : "第3・4部";
        _generationSwitch.Active = !isOther;
        // Without roll information the comparison with true fails and the badge stays hidden.
        _nullButtonFreeBadge.Active = (isOther ? rolls?.IsRollableInPayGacha(now) : rolls?.IsRollableInFreeGacha(now)) == true;
        _nullCrcBadge.Active = !isOther && DataManager.adreward.Gacha.IsShowBadge(now);
        (_panelPresentBox = Resources.Instantiate<PanelPresentBox>(PanelPresentBox.TemplatePath, _nullPresentBox)!).Initialize(Object);
        if (isOther)
            _lotteryEventList.AddRange(_othersMenu.CreateMenuIcons(SelectGacha));
        else
            CreateIcons();
    }

    void CreateIcons()
    {
        // Festivals come as legend, event, then story, so the limit drops from the end: with two
        // legends, one event and one story open, the story gets no icon.
        foreach (var festival in OpenFestivals().Take(_MaxFesNum))
            _lotteryEventList.Add(LotteryEventItem.Create(_gridLotteryEvent.Object, $"LotteryFesItem{festival._data!.priority:D2}_", festival, SelectGacha));
        // Three icons need the narrower cells. The count must be taken before the comeback icon
        // joins the same list, or two festivals and a comeback would count as three.
        _gridLotteryEvent.CellWidth = _lotteryEventList.Count == _MaxFesNum ? 118 : 145;
        _gridLotteryEvent.Reposition();
        if (OpenComebacks().LastOrDefault() is { } comeback)
            _lotteryEventList.Add(_lotteryComeBack = LotteryEventItem.Create(_nullComeBackGacha, $"LotteryComeBackItem{comeback._data!.priority:D2}_", comeback, SelectGacha));

        // The newer page has two fixed worlds; the older one takes its worlds from the map and
        // stays empty if there are none.
        var worlds = IsVersion3 ? [daMap.V3_WORLDID, daMap.V4_WORLDID] : DataManager.map.getWorlds()?.Select(static world => world.id).Where(daMap.isV1V2World);
        foreach (var world in worlds ?? [])
            _lotteryBarList.Add(LotteryBarItem.Create(_gridLotteryBar.Object, _version, world, SelectBar));
        _gridLotteryBar.Reposition();
        if (_menuTemplateType == MenuTemplateType.Over2)
            return;
        // Under1 leaves room beside the festivals, so the taverns and the comeback icon both move
        // left by the same 200.
        _gridLotteryBar.Object.LocalX -= SpareFesRoom;
        _nullComeBackGacha.LocalX -= SpareFesRoom;
    }

    /// <param name="worldId">Of the tavern on show; -1 when it is another lottery.</param>
    public void SetIconSelected(int worldId, IconType? type, int gachaId)
    {
        foreach (var world in _lotteryBarList)
            world.SetIconSelected(world.WorldId == worldId);
        // A world id of 0 or more leaves chosen null, so every lottery icon goes dark. Otherwise
        // only the first match lights up, even if several of that kind fit a gachaId of 0.
        var chosen = worldId < 0 ? _lotteryEventList.Find(icon => icon.IsSameEvent(type, gachaId)) : null;
        foreach (var icon in _lotteryEventList)
            icon.SetIconSelected(icon == chosen);
    }

    void SelectGacha(LotteryEventData lottery)
    {
        CloseBoxMenu();
        _parent.OnClickBar(lottery);
    }

    public bool SelectComeBackGacha()
    {
        _lotteryComeBack?.PressedScale();
        _lotteryComeBack?.OnTapIcon();
        // Tells whether a comeback icon exists, not whether the tap took effect: an icon already
        // selected ignores it, and the result is still true.
        return _lotteryComeBack;
    }

    void SelectBar(LotteryBarItem world)
    {
        // The kind and id are placeholders, since SetIconSelected ignores them for a world that is
        // not negative.
        SetIconSelected(world.WorldId, default, 0);
        // The assignment happens before the call, so CreateBoxMenu can already rely on
        // _lastLotteryBarItem when the scene calls it from there.
        _parent.OnClickSelectBar(_lastLotteryBarItem = world);
    }

    void SelectBar(BarIconItem bar)
    {
        CloseBoxMenu();
        _parent.OnClickBar(bar);
    }

    /// <summary>A tap beside the list of taverns goes back to the page.</summary>
    void OnTapTouchBlock()
    {
        CloseBoxMenu();
        _parent.OnTapTouchBlock();
    }

    public void SelectLastBar()
    {
        // Repeats the tap on the last world only while its list is open; CreateBoxMenu treats a
        // second request for the same world as closing.
        if (IsDispBoxMenu && _lastLotteryBarItem)
            SelectBar(_lastLotteryBarItem);
    }

    /// <returns>False when that world's list was open, and has been closed instead.</returns>
    public bool CreateBoxMenu(int worldId)
    {
        // Must be read before CloseBoxMenu clears the reference. With no list open the left side
        // is null, which equals no world id.
        var wasOpen = _lotteryBoxMenu?.lotteryMenuWorldID == worldId;
        CloseBoxMenu();
        if (wasOpen)
            return false;
        _lotteryBoxMenu = Resources.Instantiate<PanelLotteryBoxMenu>("2D/Prefab/Lottery/Panel_LotteryBoxMenu", _nullBoxMenu)!;
        // The arrow position adds the icon's offset to that of its grid, so the shift made for
        // Under1 is included: a grid at -100 and an icon at 50 give -50.
        _lotteryBoxMenu.BringIn(worldId, _gridLotteryBar.Object.LocalX + _lastLotteryBarItem!.Object.LocalX, SelectBar);
        return _touchBlock.Active = true;
    }

    public void CloseBoxMenu()
    {
        // Dismiss only starts the closing animation, and the panel destroys itself when that ends.
        // Dropping the reference at once lets a new list open meanwhile.
        _lotteryBoxMenu?.Dismiss();
        (_lotteryBoxMenu, _touchBlock.Active) = (null, false);
    }

    public void ChangeGacha() => Switch(() => _parent.ChangeGacha(_gachaType == GachaType.Other ? GachaType.BarAndFes : GachaType.Other));
    public void ChangeGeneration() => Switch(() => _parent.ChangeGeneration(IsVersion3 ? PartVersion.Ver12 : PartVersion.Ver34));

    /// <summary>
    /// The change itself is handed to the fade as a callback, while the sound and the fortune
    /// teller's move start right away.
    /// </summary>
    void Switch(Action covered)
    {
        Sfx.Play("SE_FIX");
        _parent.MoveFortuneTeller();
        SequenceManager.StartTransition(TransitionType.Fade, covered);
    }

    public void OnTapHome() => _parent.Back();
    public void OnTapTop() => _parent.OnClickTop();
    public void OnTapRing() => _parent.OnClickRing();

    public void SetButtonEnabled(bool enabled)
    {
        // Enabling does not override a closed lottery or world, because each icon also checks its
        // own IsOpen.
        _lotteryEventList.ForEach(icon => icon.SetButtonEnabled(enabled));
        _lotteryBarList.ForEach(icon => icon.SetButtonEnabled(enabled));
        _buttons.ForEach(button => button.IsEnabled = enabled);
        _panelPresentBox.SetButtonEnabled(enabled);
    }

    public void SetEffectEnable(bool active)
    {
        _lotteryEventList.ForEach(icon => icon.SetParticleEnable(active));
        _lotteryBarList.ForEach(icon => icon.SetParticleEnable(active));
    }
}
