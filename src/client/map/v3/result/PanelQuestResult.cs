using static Veylorn.PanelQuestResult.SequenceType;

namespace Veylorn;

/// <summary>
/// Plays, one thing after another, what the last battle has earned and changed. Each is forgotten once shown, since a new card
/// leads into another scene, and afterwards all begins again.
/// </summary>
public sealed partial class PanelQuestResult : QuestResultFlow<PanelQuestResult.SequenceType>
{
    public enum SequenceType
    {
        None, Ready, Wait, QuestList_Fade_Wait, QuestList_Effect_Wait, TowerQuestList_Fade_Wait, TowerQuestList_Effect_Wait, Mission_Fade_Wait, Mission_Wait,
        QuestReward_Box_Wait, QuestReward_Box_Reward, QuestReward_Get_Wait,
        TowerQuestReward_Box_Wait, TowerQuestReward_Box_Reward, TowerQuestReward_Get_Wait, TowerQuestList_NextEffect_Wait,
        TowerFloorClear_Wait, TowerFloorClear_GetWait, TowerFloorClear_Reward, TowerFloorUpdate_Wait, ShowQuestDetailWindow_Wait,
        PickupChara_Effect_Wait, PickupChara_Box_Wait, PickupChara_Box_Reward, PickupChara_Get_Wait,
        MissionClear_Effect_Wait, MissionClear_Box_Wait, MissionClear_Box_Reward, MissionClear_Get_Wait,
        MissionComplete_Effect_Wait, MissionComplete_Box_Wait, MissionComplete_Box_Reward, MissionComplete_Get_Wait,
        StoryChart_Check, NextArea_ToArea_Wait, NextArea_Move_Wait, NextArea_Icon_Wait,
        NextPlace_ToArea_Wait1, NextPlace_ToArea_Wait2, NextPlace_Move_Wait, NextPlace_Icon_Wait,
        HeroSystem_Release_Wait, HeroSystem_GaugeUp_Wait, OpenMainBuff_Wait, NextNoDelivered_Wait,
    }

    [Ui] SceneObject _nullQuestDetailWindow, _nullCommonDialog;
    [Ui] CardResourceManager _cardResourceManager;

    PanelV3Map _panelV3Map;
    QuestDigest? _quest;
    int _quest_id, _next_quest_id;

    public bool IsRunning => currentType != None;

    protected override bool IsMapReady => _panelV3Map.IsReady;

    (Func<bool> IsDue, Func<IEnumerator> Play)[] Steps =>
    [
        (QuestList_Check, QuestList_Effect_Start),
        (IsExistTowerQuestClearEffect, TowerQuestList_Effect_Start),
        (Mission_Check, Mission_Start),
        (QuestReward_Check, QuestReward_Box_Start),
        (IsExistTowerQuestReward, TowerQuestReward_Box_Start),
        (TowerQuestList_NextEffect_Check, TowerQuestList_NextEffect_Start),
        (TowerFloorClear_Check, TowerFloorClear_Start),
        (TowerFloorUpdate_Check, TowerFloorUpdate_Start),
        (ShowQuestDetailWindow_Check, ShowQuestDetailWindow),
        (() => Client.questUpdateStoryChart, GoToStoryChart),
        (NextArea_Check, ShowNextArea),
        (NextPlace_Check, ShowNextPlace),
        (HeroSystem_Release_Check, HeroSystem_Release_Start),
        (HeroSystem_GaugeUp_Check, HeroSystem_GaugeUp_Start),
        (OpenMainBuff_Check, OpenMainBuff_Start),
        (NextNoDelivered_Check, NextNoDelivered_Start),
    ];

    public void Initialize(PanelV3Map panelV3Map)
    {
        (_panelV3Map, _quest) = (panelV3Map, Client.selectedQuestDigest);
        if (_quest is not null)
            (_quest_id, _next_quest_id) = (_quest.quest_id, DataManager.questRoute.masterData.GetNextQuestID(_quest.hero, _quest.quest_id));
        StartRoutine(Run());
    }

    /// <summary>The window of the story's rewards lies below the block.</summary>
    protected override void ChangeSequence(SequenceType type)
    {
        base.ChangeSequence(type);
        _nullTouchBlock.Active &= type != OpenMainBuff_Wait;
    }

    IEnumerator Run()
    {
        yield return Until(Ready, () => IsMapReady);
        yield return Pause(SequenceType.Wait, 0.1f);
        Quest_Scroll();
        foreach (var (isDue, play) in Steps)
            if (isDue())
                yield return play();
        PanelV4QuestResult.ClearResultFlags();
        ChangeSequence(None);
    }

    void Quest_Scroll()
    {
        if (_quest is not null)
            _panelV3Map.QuestList?.SetScroll(_quest);
    }

    bool QuestList_Check() => _quest is not null && MapCommonUtil.IsExistQuestEffect(_quest);

    IEnumerator QuestList_Effect_Start()
    {
        // With a new chart to show, that tells of the next quest.
        var (list, slidesIn) = (_panelV3Map.QuestList, Client.questUpdateStoryChart ? -1 : _next_quest_id);
        Client.finishQuestResult = false;
        list?.SetArrowActive(_quest!, false);
        list?.SetTweenQuestList(slidesIn);
        yield return Pause(QuestList_Fade_Wait, ListPause, IsUncovered);
        list?.PlayArrowEffect(_quest!);
        list?.PlayTweenQuestList(slidesIn);
        ForgetListEffects();
        yield return Pause(QuestList_Effect_Wait, ListPause);
    }

    /// <summary>Without a flag to wait for, the missions' button may show its count at once.</summary>
    bool Mission_Check()
    {
        var isCleared = _quest is not null && DataManager.missionlist.IsMissionClear(_quest_id);
        Client.finishMissionEffect |= !isCleared;
        return isCleared;
    }

    IEnumerator Mission_Start()
    {
        yield return Pause(Mission_Fade_Wait, ListPause, IsUncovered);
        _panelV3Map.QuestList?.SetMissionClearEffect(_quest_id);
        Client.finishMissionEffect = true;
        yield return Pause(Mission_Wait, MissionSeconds);
    }
}
