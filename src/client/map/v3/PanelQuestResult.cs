/*
 * Initialize stores the map and the selected quest, blocks touches and starts Run, which waits for
 * the map and then plays the steps in a fixed order. Each step looks at flags and rewards in
 * shared client data, ends at once if it has nothing to show, and clears what it has played. A
 * step that calls Leave never hands control back, so the later steps and the closing lines of Run
 * wait for a pass that gets through. New steps should therefore clear their own flag before
 * leaving.
 */
namespace Veylorn;

/// <summary>
/// Plays, one thing after another, what the last battle has earned and changed. Each is forgotten once shown, since a new card
/// leads into another scene, and afterwards all begins again.
/// </summary>
public sealed partial class PanelQuestResult : Component
{
    const float ListPause = 0.5f, MissionSeconds = 2, NextIconWaitTime = 1.5f, MusicFade = 0.2f;

    [Ui] SceneObject _nullQuestDetailWindow, _nullTreasureBox, _nullGetItem, _nullCommonDialog, _nullTouchBlock;
    [Ui] CardResourceManager _cardResourceManager;

    PanelV3Map _map;
    /// <summary>
    /// Taken once at the start. When it is null, the list, event mission and detail steps have
    /// nothing to play.
    /// </summary>
    QuestDigest? _quest;

    /// <summary>
    /// True from Initialize until Run has played every step; it stays true when a step leaves for
    /// another scene.
    /// </summary>
    public bool IsRunning { get; private set; }

    static ClientData Client => DataManager.clientData;
    static Wait Uncovered => Wait.For(SequenceManager.IsTransitionStateNone);
    /// <summary>
    /// A change of sequence needs both conditions: the new view is built and the transition over it
    /// has ended.
    /// </summary>
    Wait MapShown => Wait.For(() => _map.IsReady && SequenceManager.IsTransitionStateNone());

    public void Initialize(PanelV3Map panelV3Map)
    {
        (_map, _quest, IsRunning, _nullTouchBlock.Active) = (panelV3Map, Client.selectedQuestDigest, true, true);
        StartRoutine(Run());
    }

    IEnumerator Run()
    {
        yield return Wait.For(() => _map.IsReady);
        yield return Wait.Seconds(0.1f);
        // The order matters: ShowNextPlaces and ShowHeroSystem switch the map to other views, so
        // the steps that use its quest list or tower panel come before them.
        foreach (var part in new[] { ShowList, ShowEventMission, ShowQuestReward, ShowTower, ShowDetails, ShowNextPlaces, ShowHeroSystem, ShowStoryBonus, ShowStoryEnd })
            yield return part();

        (IsRunning, _nullTouchBlock.Active, Client.finishQuestResult, PanelTown._setQuestEffect) = (false, false, true, false);
        if (!UtilSpeedrun.IsExistSpeederunBorderTimeReward())
            yield break;
        // Dropped only now because ShowDetails picks its message by the same flag. Without that
        // flag the selected quest is kept.
        DataManager.speedrun.SetBorderTimeClearRewardFlag(false);
        Client.selectedQuestDigest = null;
    }

    /// <summary>The flow stands still, with the map blocked, until its scene is gone.</summary>
    static Wait Leave(string scene, TransitionType type = TransitionType.Fade)
    {
        // The wait's condition is never true, so nothing after a yielded Leave runs. Whatever must
        // be saved or cleared has to be done before the call.
        SequenceManager.ChangeSequence(scene, type);
        return Wait.For(static () => false);
    }

    IEnumerator ShowList()
    {
        if (_quest is null)
            yield break;
        var list = _map.QuestList;
        // The list scrolls to the quest even if there is no effect to play.
        list?.SetScroll(_quest);
        if (!MapCommonUtil.IsExistQuestEffect(_quest))
            yield break;
        // When the story chart is due, -1 stands for no next quest.
        var nextId = Client.questUpdateStoryChart ? -1 : DataManager.questRoute.masterData.GetNextQuestID(_quest.hero, _quest.quest_id);
        // Stays false until Run sets it at its very end, so leaving midway keeps the result
        // unfinished.
        Client.finishQuestResult = false;
        list?.SetArrowActive(_quest, false);
        list?.SetTweenQuestList(nextId);
        yield return Wait.Seconds(ListPause);
        yield return Uncovered;
        list?.PlayArrowEffect(_quest);
        list?.PlayTweenQuestList(nextId);
        // Dropped once the effects have started, so that a later pass doesn't play them again.
        Client.questUpdateMain = Client.questUpdateWave = Client.questUpdateClear = false;
        Client.questUpdateTreasure.Clear();
        yield return Wait.Seconds(ListPause);
    }

    IEnumerator ShowEventMission()
    {
        if (_quest is not null && DataManager.missionlist.IsMissionClear(_quest.quest_id))
        {
            yield return Wait.Seconds(ListPause);
            yield return Uncovered;
            _map.QuestList?.SetMissionClearEffect(_quest.quest_id);
            yield return Wait.Seconds(MissionSeconds);
        }
        // Set even when no mission was cleared.
        Client.finishMissionEffect = true;
    }

    IEnumerator ShowNextPlaces()
    {
        // Comes first and leaves the scene, so a next area or place stays stored and isn't shown
        // in this pass.
        if (Client.questUpdateStoryChart)
        {
            PanelStoryChart.CharaQuestOpenFlag = false;
            yield return Uncovered;
            yield return Leave("StoryChart", TransitionType.FadeWait);
        }
        if (Client.questUpdateNext_Area is { } abroad)
        {
            yield return Uncovered;
            daQuest.SetActiveQuestTabPrefs(0);
            // Opens the last area first, so that the player sees the move from there to the new
            // one.
            _map.ChangeSequence(PanelV3Map.SequenceType.Area, Client.lastAreaID);
            yield return MapShown;
            _map.ChangeAreaEffect(abroad.area_id, abroad.place_id);
            yield return MapShown;
            _map.PlayNextEffect(abroad.place_id);
            // Cleared after the effect, which is early enough as nothing since the check leaves
            // the scene. A next place may still follow below.
            Client.questUpdateNext_Area = null;
            yield return Wait.Seconds(NextIconWaitTime);
        }
        if (Client.questUpdateNext_Place is not { } nearby)
            yield break;
        yield return Uncovered;
        daQuest.SetActiveQuestTabPrefs(0);
        _map.ChangeSequence(PanelV3Map.SequenceType.Area, nearby.area_id);
        // The area is built under the cover, and its marker has to be gone before that lifts.
        do
        {
            // Repeated every frame because PanelV3AreaMap.SetNextActive does nothing for a town
            // that has no icon yet.
            _map.SetNextActive(nearby.place_id, false);
            yield return null;
        }
        while (!_map.IsReady || !SequenceManager.IsTransitionStateNone());
        _map.PlayTweenPos(nearby.place_id);
        yield return Wait.For(() => !_map.IsTween());
        _map.PlayNextEffect(nearby.place_id);
        Client.questUpdateNext_Place = null;
        yield return Wait.Seconds(NextIconWaitTime);
    }

    IEnumerator ShowHeroSystem()
    {
        if (Client.questUpdateHeroSystemOpen)
        {
            yield return Uncovered;
            Client.questUpdateHeroSystemOpen = false;
            _map.ChangeSequence(PanelV3Map.SequenceType.Home, 0);
            yield return MapShown;
        }
        if (Client.questUpdeteHeroSystemQuestInfo is not { } memory)
            yield break;
        // Cleared before the gauge plays, since a full gauge leaves the scene and the lines after
        // it don't run.
        Client.questUpdeteHeroSystemQuestInfo = null;
        SoundManager.GetBgmPlayer().FadeOut(MusicFade, stop: false);
        var isFull = false;
        yield return PanelHeroGaugeUp.Play(_nullCommonDialog, [memory], full => isFull = full);
        // The callback has set this by the time Play ends. Only a gauge that isn't full brings the
        // music back here.
        if (isFull)
            yield return Leave("HeroStoryOpen", TransitionType.FadeWait);
        SoundManager.GetBgmPlayer().FadeIn(MusicFade);
    }

    IEnumerator ShowStoryBonus()
    {
        if (!Client.questUpdateOpenMainBuff)
            yield break;
        Client.questUpdateOpenMainBuff = false;
        DataManager.storyBuff.CalcCurrentClearedNum();
        DataManager.storyBuff.CalcCurrentReceivedNum();
        // Sets both to false: the touch block is lifted so that the player can choose in the
        // window, and put back after the answer.
        var isAnswered = _nullTouchBlock.Active = false;
        PanelStoryRewardWindow.Create(_nullCommonDialog, offersWays: false).OnSelectReward(_ => isAnswered = true);
        yield return Wait.For(() => isAnswered);
        _nullTouchBlock.Active = true;
    }

    IEnumerator ShowStoryEnd()
    {
        if (!Client.questUpdateNoDelivered)
            yield break;
        Client.questUpdateNoDelivered = false;
        // Without a quest the hero is 0.
        var (hero, isRead) = (_quest?.hero ?? 0, false);
        var isComplete = DataManager.quest.V3MainConstantData.IsMainStoryComplete(hero);
        // Only the finished story of HOME_01 has its own dialog. Any other hero, an unfinished
        // story or a dialog that can't be created falls to the plain one, and both set isRead,
        // which ends the wait.
        if (isComplete && hero == (int)daQuest.HeroType.HOME_01 && Resources.Instantiate<CommonVariableDialog>("2D/Prefab/StoryChart/Panel_V3StoryChartEnd_Dialog", _nullCommonDialog) is { } dialog)
        {
            dialog.Initialize(Object);
            dialog.BringIn("", () =>
            {
                dialog.Dismiss(true);
                isRead = true;
            }, null, isDestroy: true);
        }
        else
            PanelCommonDialog.Ask(_nullCommonDialog, isComplete ? $"第3部主線故事\n{daQuest.GetHeroStory(hero, false)}結束了！\n請繼續期待Brasswyn！" : "至下回任務開始請稍候", _ => isRead = true);
        yield return Wait.For(() => isRead);
    }
}
