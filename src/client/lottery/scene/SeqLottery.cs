/*
 * Runs the scene as a state machine around the page. OnStart begins PlayTutorial or Open; Open
 * creates the menus, waits for the backdrop and the transition, and then loads the page. Loading
 * sets WaitLoadHtml, and OnFrame changes that to Idle once the page has finished, which is when
 * taps and page commands are accepted again. InitLottery redraws everything from the static
 * choice, which ShowChoice may still adjust on the way.
 */
using static Veylorn.PanelLotteryMenu;

namespace Veylorn;

/// <summary>The scene of the lotteries: menus, counters and a fortune teller around the server's page, which makes the offers.</summary>
public sealed partial class SeqLottery : Component
{
    public enum SeqState { Init, Idle, StoneStore, GachaCheck, Effect, Tutorial, TutorialLot, FirstDesc, SelectBar, WaitLoadHtml, StorageExpansion, End }

    const string SE_TOUCH = "SE_TOUCH", SE_FIX = "SE_FIX", SE_CANCEL = "SE_CANCEL";
    /// <summary>
    /// Followed by the id of the tavern's lottery, so each one has its own flag; choices without a
    /// tavern share the one that ends in 0.
    /// </summary>
    const string FirstVisitKey = "FirstTimeGachaFlg_";

    [Ui] SceneObject _panelLottery, _nullTutorial, _nullCommonMenu, _nullBottom;
    [Ui] PanelLotteryEvent _panelEvent;
    [Ui] LotteryCharacter _character;
    [Ui] LotteryBackdrop _backdrop;

    PanelLotteryMenu? _panelLotteryMenu;
    PanelLotteryBottom _panelBottom;
    PanelCommonMenu _commonMenu;
    PanelTutorialDialog? _panelTutorial;
    PanelTutorialGacha? _panelTutorialGacha;
    SeqState _currentState;

    protected override void OnStart()
    {
        SoundManager.GetBgmPlayer().Play("BGM_MENU");
        _backdrop.Load();
        StartRoutine(SequenceManager.IsTutorial() ? PlayTutorial() : Open());
    }

    IEnumerator Open()
    {
        // A chosen tavern decides the generation by its area. Without one, the stored map
        // preference does, where 1 and 2 stand for the newer worlds.
        var isNewer = DataManager.map.getAreaInfo(_areaID) is { } area && _placeID >= 0 ? !area.isVer1Ver2Area() : SequenceManager.GetPrefsSequenceMap(0) is 1 or 2;
        _curVersion = isNewer ? PartVersion.Ver34 : PartVersion.Ver12;
        (_commonMenu = PanelCommonMenu.Create(_nullCommonMenu)!).Initialize(Object);
        _commonMenu.SetPresentBoxActive(false);
        (_panelBottom = PanelLotteryBottom.Create(_nullBottom)!).Initialize(Shop, OpenStorageExpansionDialog);
        // Hidden until ShowChoice turns them on, which on a first visit happens after the fortune
        // teller's welcome.
        _panelLottery.Active = _nullCommonMenu.Active = false;

        var talks = TakeFirstVisit();
        if (talks)
        {
            _character.SetEventDefaultPos();
            InitBgTexture(fast: true);
        }
        else
            ShowChoice(fast: true);
        // The pictures have to be ready before the cover lifts. The page waits even longer, until
        // the transition is over.
        yield return Wait.For(() => _backdrop.IsReady);
        SequenceManager.FinishTransition();
        yield return Wait.For(SequenceManager.IsTransitionStateNone);
        if (talks)
            yield return PreEvent();
        DisplayWebView(true);
    }

    /// <summary>The fortune teller's welcome, before the menus come.</summary>
    IEnumerator PreEvent()
    {
        yield return _panelEvent.StartEvent(GetBarId(_areaID, _placeID));
        _character.PlayEventTween();
        ShowChoice(fast: false);
    }

    /// <summary>Notes that the player has seen the news and this tavern.</summary>
    /// <returns>Whether the fortune teller has yet to welcome them here.</returns>
    static bool TakeFirstVisit()
    {
        // Only an arrival from a map counts as a visit, so coming back from the rewards or from a
        // restart brings no welcome.
        if (SequenceManager.GetLastSequenceName() is not ("Map" or "V3Map" or "V4Map"))
            return false;
        // Stored before the tests below, so the badge counts as seen even when no welcome follows.
        if (DataManager.eventBadge.GetNowEventBadgeList()?.Find(static badge => (int)badge.position == (int)EventBadgeData.BadgeNo.Lottery) is { } news)
            LocalSettings.Set(GachaNewKey, news.start);
        var key = FirstVisitKey + GetBarId(_areaID, _placeID);
        // Raid pages have no welcome, and they leave the flag unset.
        if (IsRaidPage || LocalSettings.GetInt(key) != 0)
            return false;
        // Set before the welcome has played, so one that is broken off isn't repeated.
        LocalSettings.Set(key, 1);
        return true;
    }

    IEnumerator PlayTutorial()
    {
        (_currentState, _panelLottery.Active, _character.Object.Active) = (SeqState.Tutorial, false, false);
        _panelTutorial = PanelTutorialDialog.Create(_nullTutorial);
        _panelTutorial.EnableTouchBlock(true);
        _panelTutorial.LoadDramaData(Resources.LoadText("Data/Drama/main0-Cv01"), $"{TutorialManager.GetCurrentChapterNo()}");
        (_panelTutorialGacha = PanelTutorialGacha.Create(_nullTutorial)!).Initialize(OnClickTutorialGacha);
        _panelTutorialGacha.Object.Active = false;
        _backdrop.ChangeBG(bgId: 1, fast: true);
        yield return Wait.For(() => _backdrop.IsReady && _panelTutorial.IsTextureReady());
        SequenceManager.FinishTransition();
        _panelTutorial.StartEvent(Object);
        // Ends in one of two ways: SetPointerIcon moves the state on to TutorialLot, or the drama
        // runs out. In the first case the player is now at the banner, and this routine must stop
        // without touching the chapter.
        yield return Wait.For(() => _currentState != SeqState.Tutorial || _panelTutorial.IsEnd());
        if (_currentState != SeqState.Tutorial)
            yield break;
        // At this step the scene's part in the tutorial is over and the next sequence takes over.
        // At other steps the chapter advances and the scene stays.
        if (TutorialManager._tutorialStep == TutorialManager.TutorialStep.FortuneTellerComment)
        {
            _currentState = SeqState.End;
            TutorialManager.NextTutorialSequence(true);
            yield break;
        }
        TutorialManager.NextChapter();
        _panelTutorial.HidePanel();
    }

    public void SetPointerIcon(string unused)
    {
        _panelTutorial!.HidePanel();
        // The block has lain over the scene since PlayTutorial; lifting it lets the banner be
        // tapped.
        _panelTutorial.EnableTouchBlock(false);
        InitLottery();
    }

    /// <summary>Shows the present choice with its page. Also the way back from every dialog.</summary>
    void InitLottery(bool isMoveFortuneTeller = false)
    {
        // The banner exists only in the tutorial, so its presence selects this path. No page is
        // loaded here, and TutorialLot lets the banner's own request through.
        if (_panelTutorialGacha)
        {
            _panelLottery.Active = _panelTutorialGacha.Object.Active = _character.Object.Active = true;
            var target = _panelTutorialGacha.GetPointerWorldPos();
            _panelTutorial!.SetPointer(target.X, target.Y, globalPosition: true);
            _currentState = SeqState.TutorialLot;
            return;
        }
        // Has to come before DisplayWebView, because it may change the choice that the address is
        // built from.
        ShowChoice(fast: false);
        SetButtonsEnabled(true);
        DisplayWebView(true);
        if (isMoveFortuneTeller)
            MoveFortuneTeller();
    }

    /// <summary>Menu, counters and background, as the choice has them.</summary>
    void ShowChoice(bool fast)
    {
        VeylornAdMovie.AdLoadStart();
        _panelLottery.Active = _nullCommonMenu.Active = true;
        var festivals = OpenFestivals().Count();
        // The overview has to remain on Top, so neither a tavern nor a festival may replace it.
        if (!_isOverview)
        {
            // The four page types form one pattern, joined to the tests before it by &&. With no
            // festival and no comeback lottery open, such a page has nothing to offer and a tavern
            // is taken instead.
            if (festivals == 0 && !OpenComebacks().Any() && _webViewType is GachaWebType.Top or GachaWebType.Legend or GachaWebType.Event or GachaWebType.Story)
                SelectDefaultBar();
            // Runs before the menu is created, since MenuGroup depends on the page that results.
            SelectTopFes();
        }
        // An existing menu is kept, so the number of festivals matters only at its creation: 0 or
        // 1 gives Under1, 2 or more gives Over2.
        _panelLotteryMenu ??= PanelLotteryMenu.Create(_panelLottery, this, _curVersion, festivals < 2 ? MenuTemplateType.Under1 : MenuTemplateType.Over2, MenuGroup);

        var (page, ticket) = (Pages[_webViewType], daItem.GetSpTicketFromBarId(GetBarId(_areaID, _placeID)));
        // -1 marks no world as selected, and a null icon marks no lottery, as the overview needs.
        _panelLotteryMenu.SetIconSelected(_webViewType == GachaWebType.Bar ? WorldId : -1, _isOverview ? null : page.Icon, _selectGachaID);
        // The tavern's special ticket joins the counters only if the item list knows it.
        _panelBottom.SetGachaInfo(DataManager.item.find((int)ticket) is null ? page.Items : [.. page.Items, ticket]);
        _character.StaysAside = IsRaidPage;
        InitBgTexture(fast);
    }

    /// <summary>
    /// An unknown area counts as world 1.
    /// </summary>
    static int WorldId => DataManager.map.getAreaInfo(_areaID)?.worldId ?? 1;

    static void SelectDefaultBar()
    {
        // The newer default is taken only if a lottery exists there; otherwise area 1, place 1
        // serves both generations.
        if (_curVersion == PartVersion.Ver34 && GetBarId(V3_DEFAULT_AREA, V3_DEFAULT_PLACE) > 0)
            SetAreaPlaceMode(V3_DEFAULT_AREA, V3_DEFAULT_PLACE);
        else
            SetAreaPlaceMode(1, 1);
    }

    void InitBgTexture(bool fast)
    {
        // A page's own picture comes first, then the area's picture for taverns of the older
        // worlds. What remains gets a world's scenery, with id 0 where no tavern is chosen.
        if (Pages[_webViewType].Background is not GachaBgType.None and var own)
            _backdrop.ChangeBgImpl(own, fast);
        else if (_webViewType == GachaWebType.Bar && daMap.isV1V2World(WorldId))
            _backdrop.ChangeBG(LotteryBackdrop.GetBgIdFromArea(_areaID), fast);
        else
            _backdrop.ShowWorld(isThird: _webViewType == GachaWebType.Bar && WorldId == daMap.V3_WORLDID, GetBarId(_areaID, _placeID));
    }

    public void MoveFortuneTeller() => _character.PlayBaseTween(forward: true);

    void SetButtonsEnabled(bool enabled)
    {
        // The tutorial creates neither the common menu nor the lottery menu, yet its draw comes
        // through here by way of Cover, hence the null tests.
        if (!enabled)
            _commonMenu?.CloseMenu();
        _commonMenu?.SetMenuButtonEnabled(enabled);
        _panelLotteryMenu?.SetButtonEnabled(enabled);
    }

    protected override void OnFrame()
    {
        // Checked before the back button, so a page that finishes in this frame already allows
        // going back.
        if (_currentState == SeqState.WaitLoadHtml && _webViewer?._finishLoad == true)
            _currentState = SeqState.Idle;
        // The order matters. The state test shields _commonMenu, which is null before Open and in
        // the tutorial, and the button is polled only when a press could be acted on.
        if (_currentState is not (SeqState.Idle or SeqState.SelectBar) || _commonMenu.IsProtectedBackKey || !SequenceManager.PollBackButton(this))
            return;
        // While taverns are listed, the back button settles the list instead of leaving the scene.
        if (_currentState == SeqState.SelectBar)
            _panelLotteryMenu!.SelectLastBar();
        else
            Back();
    }

    public void Back()
    {
        // End accepts no taps, page commands or further back presses while the scene changes.
        _currentState = SeqState.End;
        Sfx.Play(SE_FIX);
        DisplayWebView(false);
        SequenceManager.ChangeSequence("Map", TransitionType.Fade);
    }
}
