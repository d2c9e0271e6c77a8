/*
 * Moves the result of a battle through a chain of states, with currentType as the place where it
 * stands. Initialize stores the map panel and the chosen quest and enters Ready; it has to come
 * first, since IsMapReady reads that panel. Step then asks its groups of steps for the next state.
 * The list steps wait for the map, scroll to the quest, play its arrow and the sliding list, mark
 * a cleared mission and pass on to the rewards. Entering None ends the run and clears the shared
 * result flags.
 */
using static Veylorn.PanelQuestResult.SequenceType;

namespace Veylorn;

/// <summary>
/// Plays, one thing after another, what the last battle has earned and changed. Each is forgotten once shown, since a new card
/// leads into another scene, and afterwards all begins again. Every step answers where the flow waits next; a check that finds
/// nothing to show asks the following one.
/// </summary>
public sealed partial class PanelQuestResult : QuestResultFlow<PanelQuestResult.SequenceType>
{
    public enum SequenceType
    {
        None, Ready, Wait, QuestList_Fade_Wait, QuestList_Effect_Wait, TowerQuestList_Fade_Wait, TowerQuestList_Effect_Wait, Mission_Fade_Wait, Mission_Wait,
        QuestReward_Box_Start, QuestReward_Box_Wait, QuestReward_Box_Reward, QuestReward_Get_Wait,
        TowerQuestReward_Box_Start, TowerQuestReward_Box_Wait, TowerQuestReward_Box_Reward, TowerQuestReward_Get_Wait, TowerQuestList_NextEffect_Wait,
        TowerFloorClear_Wait, TowerFloorClear_GetWait, TowerFloorClear_Reward, TowerFloorUpdate_Wait, ShowQuestDetailWindow, ShowQuestDetailWindow_Wait,
        PickupChara_Effect_Wait, PickupChara_Box_Wait, PickupChara_Box_Reward, PickupChara_Get_Wait,
        MissionClear_Effect_Wait, MissionClear_Box_Wait, MissionClear_Box_Reward, MissionClear_Get_Wait,
        MissionComplete_Effect_Wait, MissionComplete_Box_Wait, MissionComplete_Box_Reward, MissionComplete_Get_Wait,
        StoryChart_Check, NextArea_ToArea_Start, NextArea_ToArea_Wait, NextArea_Move_Wait, NextArea_Icon_Wait,
        NextPlace_ToArea_Start, NextPlace_ToArea_Wait1, NextPlace_ToArea_Wait2, NextPlace_Move_Wait, NextPlace_Icon_Wait,
        HeroSystem_Release_Start, HeroSystem_Release_Wait, HeroSystem_GaugeUp_Wait, OpenMainBuff_Wait, NextNoDelivered_Wait,
    }

    /// <summary>
    /// Seconds that Wait is held once the map is ready, before Quest_Scroll touches the list.
    /// </summary>
    const float ListBuildTime = 0.1f;

    [Ui] SceneObject _nullQuestDetailWindow, _nullCommonDialog;
    [Ui] CardResourceManager _cardResourceManager;

    PanelV3Map _panelV3Map;
    /// <summary>
    /// Null when no quest was chosen; the list and mission checks then pass straight on.
    /// </summary>
    QuestDigest? _quest;
    int _quest_id, _next_quest_id;

    public bool IsRunning => currentType != None;

    protected override bool IsMapReady => _panelV3Map.IsReady;

    /// <summary>With a new chart to show, that tells of the next quest.</summary>
    int SlidingQuest => Client.questUpdateStoryChart ? -1 : _next_quest_id;

    public void Initialize(PanelV3Map panelV3Map)
    {
        (_panelV3Map, _quest) = (panelV3Map, Client.selectedQuestDigest);
        // Both ids are written only together with a quest, and the next one is looked up on the
        // route of the quest's hero.
        if (_quest is not null)
            (_quest_id, _next_quest_id) = (_quest.quest_id, DataManager.questRoute.masterData.GetNextQuestID(_quest.hero, _quest.quest_id));
        ChangeSequence(Ready);
    }

    /// <summary>The window of the story's rewards lies below the block.</summary>
    protected override void ChangeSequence(SequenceType type)
    {
        base.ChangeSequence(type);
        // The &= can only switch the block off. For any other type it keeps what the base call has
        // left, so it must come after that call.
        _nullTouchBlock.Active &= type != OpenMainBuff_Wait;
        if (type == None)
            PanelV4QuestResult.ClearResultFlags();
    }

    /// <summary>
    /// Null means that a group has nothing to say, either because the state is not its own or
    /// because its condition is not met yet. In QuestList_Fade_Wait under a covered screen StepList
    /// gives null, and if the others do too, currentType stays.
    /// </summary>
    protected override SequenceType Step() => StepList() ?? StepTower() ?? StepRewards() ?? StepStory() ?? currentType;

    SequenceType? StepList() => currentType switch
    {
        Ready when IsMapReady => SequenceType.Wait,
        SequenceType.Wait when HasWaited(ListBuildTime) => Quest_Scroll(),
        QuestList_Fade_Wait when HasWaited(ListPause) && IsUncovered => QuestList_Effect_Start(),
        QuestList_Effect_Wait when HasWaited(ListPause) => CheckTowerQuestClear(),
        Mission_Fade_Wait when HasWaited(ListPause) && IsUncovered => Mission_Start(),
        Mission_Wait when HasWaited(MissionSeconds) => QuestReward_Check(),
        _ => null,
    };

    SequenceType Quest_Scroll()
    {
        if (_quest is not null)
            _panelV3Map.QuestList?.SetScroll(_quest);
        return QuestList_Check();
    }

    SequenceType QuestList_Check()
    {
        if (_quest is null || !MapCommonUtil.IsExistQuestEffect(_quest))
            return CheckTowerQuestClear();
        // Stays false while the result is under way; ClearResultFlags raises it again when the
        // flow reaches None.
        Client.finishQuestResult = false;
        // The arrow and the slide are set up before the wait, because QuestList_Effect_Start plays
        // them only once the screen is uncovered.
        _panelV3Map.QuestList?.SetArrowActive(_quest, false);
        _panelV3Map.QuestList?.SetTweenQuestList(SlidingQuest);
        return QuestList_Fade_Wait;
    }

    SequenceType QuestList_Effect_Start()
    {
        // QuestList_Check hands out QuestList_Fade_Wait only past its null test, so the quest is
        // there.
        _panelV3Map.QuestList?.PlayArrowEffect(_quest!);
        _panelV3Map.QuestList?.PlayTweenQuestList(SlidingQuest);
        ForgetListEffects();
        return QuestList_Effect_Wait;
    }

    SequenceType Mission_Check()
    {
        if (_quest is not null && DataManager.missionlist.IsMissionClear(_quest_id))
            return Mission_Fade_Wait;
        // Without a flag to wait for, the missions' button may show its count at once.
        Client.finishMissionEffect = true;
        return QuestReward_Check();
    }

    SequenceType Mission_Start()
    {
        _panelV3Map.QuestList?.SetMissionClearEffect(_quest_id);
        // Raised as the mark starts and not after MissionSeconds, so both ways to
        // QuestReward_Check leave it true.
        Client.finishMissionEffect = true;
        return Mission_Wait;
    }
}
