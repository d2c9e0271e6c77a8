/*
 * Runs the scene with the areas of the fourth story and a second page for the characters' quests.
 * OnStart picks the kind of list from the progress, builds it, shows the first page and ends the
 * transition. If PlayV4MainClearEffect was set and there is a last played quest, Celebrate
 * follows: the banner, the stamp on the area's card, then the change to the map. Meanwhile
 * _touchBlock keeps IsDispWindow true, which holds back the close button, the back key and the
 * quest page.
 */
using static Veylorn.StoryFrame;
using static Veylorn.PanelV4MainStoryList;
using Edge = Veylorn.PanelCommonEdge.ObjectType;

namespace Veylorn;

/// <summary>The choice among the areas of the fourth story, with the characters' quests on a second page. It also celebrates a finished area.</summary>
public sealed class V4MainStorySelectManager : SceneSingleton<V4MainStorySelectManager>
{
    public const string Folder = "2D/Prefab/V4MainStorySelect/";

    /// <summary>
    /// Static, so a request made before this scene is loaded is still there in OnStart.
    /// </summary>
    public static bool PlayV4MainClearEffect;

    [Ui] StoryFrame _frame;
    [Ui] SceneObject _nullV4MainStoryList, _nullMainStoryItems, _nullCharaQuestItems, _nullCharaQuestList, _nullClearEffect, _touchBlock;

    PanelV4MainStoryList _mainStoryList;
    PanelQuestJump? _charaQuestList;

    public bool IsDispWindow => !SequenceManager.IsTransitionStateNone() || _frame.IsDispWindow || _charaQuestList is { IsDispWindow: true } || _touchBlock.Active;

    public static bool IsAreaPlayed(int areaId) => LocalSettings.GetInt(PlayedKey(areaId)) != 0;
    public static void SetAreaPlayedFlg(int areaId, bool set) => V4MapManager.Remember(PlayedKey(areaId), set ? 1 : 0);

    static string PlayedKey(int areaId) => $"PlayedV4Area_{areaId}";

    public static void DeletePlayedAreaPlayerPrefs()
    {
        // A missing area list counts as an empty one, and only areas of the fourth story lose
        // their mark.
        foreach (var area in (DataManager.map.getAreas() ?? []).Where(area => area.isVer4Area()))
            LocalSettings.Delete(PlayedKey(area.areaId));
    }

    /// <summary>Until the last area joins the row, it stands beside it and names what opens it.</summary>
    static ListType ChooseListType() => !DataManager.v4QuestRoute.IsV4MainPrologueCleared() ? ListType.Prologue
        : DataManager.quest.GetFirstV4MainQuest(V4QuestRouteData.V4LastAreaID) is null || DataManager.quest.GetActiveV4AreaList().Contains(V4QuestRouteData.V4LastAreaID)
            ? ListType.AllList
            : ListType.FixLastWorld;

    protected override void OnStart()
    {
        var cleared = PlayV4MainClearEffect ? DataManager.quest.lastPlayedQuest : null;
        // One test sets both: without a last played quest the request is dropped, and touches stay
        // open.
        _touchBlock.Active = PlayV4MainClearEffect = cleared is not null;
        DataManager.quest.updateMap();
        _frame.Initialize();
        _frame.Edge.SetCloseButtonText("首頁");
        _mainStoryList = PanelV4MainStoryList.Create(_nullV4MainStoryList, ChooseListType());
        // Passing the finished area holds back its stamp and the row's entry animation, so that
        // Celebrate can show the stamp itself.
        _mainStoryList.CreateMainStoryList(cleared?.area_id);
        ShowMainStoryList();
        SoundManager.GetBgmPlayer().Play("BGM_MENU", cleared is null ? 1 : 0);
        SequenceManager.FinishTransition();
        // Comes last, since the routine needs the finished list to find the card.
        if (cleared is not null)
            StartRoutine(Celebrate(cleared.area_id));
    }

    PanelStoryClear CreateClearEffect(int areaId)
    {
        var template = areaId == V4QuestRouteData.AldraAreaID ? "Panel_V4AldraStoryClear" : "Panel_V4StoryClear";
        var banner = Resources.Instantiate<PanelStoryClear>(Folder + template, _nullClearEffect)!;
        banner.InitializeV4(AreaOpenCondition.NameOf(areaId));
        return banner;
    }

    /// <summary>The area's card gets its stamp.</summary>
    Wait ClearIcon(int areaId)
    {
        _mainStoryList.ShowClearIcon(areaId);
        Sfx.Play("SE_CLEAR_03");
        return Wait.Seconds(1.5f);
    }

    /// <summary>
    /// Each wait keeps the steps apart: the banner plays out and is removed before the card behind
    /// it is stamped, and the stamp has 1.5 seconds before the scene changes.
    /// </summary>
    IEnumerator Celebrate(int areaId)
    {
        var banner = CreateClearEffect(areaId);
        Sfx.Play("SE_CHART_CHAPTER_CLEAR");
        yield return Wait.For(() => !banner.IsPlaying);
        banner.Object.Destroy();
        yield return ClearIcon(areaId);
        // True until here, and cleared before the change, so that the next visit does not
        // celebrate the same area again.
        PlayV4MainClearEffect = false;
        PanelV4QuestResult.ClearResultFlags();
        SequenceManager.ChangeSequence("V4Map", TransitionType.FadeWait);
    }

    void ShowPage(bool isQuestList)
    {
        (_nullMainStoryItems.Active, _nullCharaQuestItems.Active) = (!isQuestList, isQuestList);
        _frame.Edge.SetEdgeBaseActive(isQuestList);
        _frame.Edge.SetObjectActive(Edge.Back, isQuestList);
    }

    /// <summary>
    /// Serves both as the first view and as the way back from the quests, so there may be no quest
    /// page to destroy.
    /// </summary>
    void ShowMainStoryList()
    {
        ShowPage(isQuestList: false);
        _frame.SetObjectActiveOff(Edge.Sort);
        _charaQuestList?.Object.Destroy();
        // Needed besides Destroy: ShowCharaQuestList builds a new page only when this field is
        // null.
        _charaQuestList = null;
    }

    void ShowCharaQuestList()
    {
        ShowPage(isQuestList: true);
        (_charaQuestList ??= StoryFrame.Create<PanelQuestJump>("Panel_QuestJump", _nullCharaQuestList)).Initialize(Object);
    }

    void OnSelectCharaQuest()
    {
        if (IsDispWindow)
            return;
        Sfx.Play("SE_TOUCH");
        ShowCharaQuestList();
    }

    void OnTouchBack() => ShowMainStoryList();
    void OnSelectHelpMainStory() => _frame.ShowHelpWindow("help/about_mainstory_v4.html");
    void OnSelectHelpQuestList() => _frame.ShowHelpWindow(QuestListHelp);

    void OnTouchSort()
    {
        if (!IsDispWindow)
            _charaQuestList?.OnTouchSort(_frame.DialogHolder);
    }

    void OnTouchClose()
    {
        if (!IsDispWindow)
            MapCommonUtil.JumpToHome(MapCommonUtil.HomeType.Home_V4, resetQuestData: true, TransitionType.FadeWait);
    }

    protected override void OnFrame()
    {
        if (!SequenceManager.PollBackButton() || IsDispWindow || !SequenceManager.PollBackButton(this))
            return;
        // The quest page decides both the sound and the way: with it open the key returns to the
        // areas, without it the key leaves for home.
        Sfx.Play(_charaQuestList ? "SE_CANCEL" : "SE_FIX");
        if (_charaQuestList)
            OnTouchBack();
        else
            OnTouchClose();
    }
}
