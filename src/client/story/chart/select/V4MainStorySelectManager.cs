using static Veylorn.StoryFrame;
using Edge = Veylorn.PanelCommonEdge.ObjectType;

namespace Veylorn;

/// <summary>The choice among the areas of the fourth story, with the characters' quests on a second page. It also celebrates a finished area.</summary>
public sealed class V4MainStorySelectManager : SceneSingleton<V4MainStorySelectManager>
{
    public const string Folder = "2D/Prefab/V4MainStorySelect/";

    public static bool PlayV4MainClearEffect;

    [Ui] StoryFrame _frame;
    [Ui] PanelV4MainStoryList _mainStoryList;
    [Ui] SceneObject _nullMainStoryItems, _nullCharaQuestItems, _nullCharaQuestList, _nullClearEffect, _touchBlock;

    PanelQuestJump? _charaQuestList;

    public bool IsDispWindow => !SequenceManager.IsTransitionStateNone() || _frame.IsDispWindow || _charaQuestList is { IsDispWindow: true } || _touchBlock.Active;

    public static bool IsAreaPlayed(int areaId) => LocalSettings.GetInt(PlayedKey(areaId)) != 0;
    public static void SetAreaPlayedFlg(int areaId, bool set) => V4MapManager.Remember(PlayedKey(areaId), set ? 1 : 0);

    static string PlayedKey(int areaId) => $"PlayedV4Area_{areaId}";

    protected override void OnStart()
    {
        var cleared = PlayV4MainClearEffect ? DataManager.quest.lastPlayedQuest : null;
        _touchBlock.Active = PlayV4MainClearEffect = cleared is not null;
        DataManager.quest.updateMap();
        _frame.Initialize();
        _frame.Edge.SetCloseButtonText("首頁");
        _mainStoryList.CreateMainStoryList(cleared?.area_id);
        ShowPage(isQuestList: false);
        SoundManager.GetBgmPlayer().Play("BGM_MENU", cleared is null ? 1 : 0);
        SequenceManager.FinishTransition();
        if (cleared is not null)
            StartRoutine(Celebrate(cleared.area_id));
    }

    IEnumerator Celebrate(int areaId)
    {
        var banner = Resources.Instantiate<PanelStoryClear>(Folder + (areaId == V4QuestRouteData.AldraAreaID ? "Panel_V4AldraStoryClear" : "Panel_V4StoryClear"), _nullClearEffect)!;
        banner.InitializeV4(DataManager.map.getAreaInfo(areaId)?.name ?? "");
        Sound("SE_CHART_CHAPTER_CLEAR");
        yield return Wait.For(() => !banner.IsPlaying);
        banner.Object.Destroy();
        _mainStoryList.ShowClearIcon(areaId);
        Sound("SE_CLEAR_03");
        yield return Wait.Seconds(1.5f);
        PlayV4MainClearEffect = false;
        PanelV4QuestResult.ClearResultFlags();
        SequenceManager.ChangeSequence("V4Map", TransitionType.FadeWait);
    }

    void ShowPage(bool isQuestList)
    {
        (_nullMainStoryItems.Active, _nullCharaQuestItems.Active) = (!isQuestList, isQuestList);
        _frame.Edge.SetEdgeBaseActive(isQuestList);
        _frame.Edge.SetObjectActive(Edge.Back, isQuestList);
        _frame.SetObjectActiveOff(Edge.Sort);
        _charaQuestList?.Object.Destroy();
        _charaQuestList = isQuestList ? Create<PanelQuestJump>("Panel_QuestJump", _nullCharaQuestList) : null;
        _charaQuestList?.Initialize(Object);
    }

    void OnSelectCharaQuest()
    {
        if (IsDispWindow)
            return;
        Sound("SE_TOUCH");
        ShowPage(isQuestList: true);
    }

    void OnTouchBack() => ShowPage(isQuestList: false);
    void OnSelectHelpMainStory() => _frame.ShowHelp("help/about_mainstory_v4.html");
    void OnSelectHelpQuestList() => _frame.ShowHelp(QuestListHelp);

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
        Sound(_charaQuestList ? "SE_CANCEL" : "SE_FIX");
        if (_charaQuestList)
            OnTouchBack();
        else
            OnTouchClose();
    }
}
