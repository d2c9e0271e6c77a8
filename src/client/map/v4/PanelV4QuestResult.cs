using static Veylorn.PanelV4QuestResult.SequenceType;
using View = Veylorn.V4MapManager.SequenceType;

namespace Veylorn;

/// <summary>
/// Plays what the last quest changed, and leads on to the next. It runs whenever the map opens; each step forgets what it has shown,
/// since the scene of a new card interrupts it.
/// </summary>
public sealed class PanelV4QuestResult : QuestResultFlow<PanelV4QuestResult.SequenceType>
{
    public enum SequenceType
    {
        None, CheckReady, QuestList_Fade_Wait, QuestList_Effect_Wait, Mission_Fade_Wait, Mission_Wait,
        QuestReward_Box_Wait, QuestReward_Box_Reward, QuestReward_Get_Wait, NextMainInPrologueMukuroDialog_Wait, V4MainStoryStartEffect_Wait,
        Remove_ClearedQuest_Wait, Add_NextQuest_Wait, LoadingAreaMap_Wait, NextTownEffect_Wait, NextNoDelivered_Wait, MainStoryCompleteEffect_Wait,
    }

    public enum NextQuestState { NotReleased, SameTown, DifferentTown, Complete, PrologueClear, Max }

    const string StorySelect = "V4MainStorySelect";
    const float SlideInSeconds = 0.6f;

    /// <summary>The prologue has ended, and the story's opening is still to be played.</summary>
    public static bool ShowV4StartEffect;

    bool _existQuestEffect;
    int _clearQuestId;
    QuestDigest? _nextQuestDigest;
    NextQuestState _nextQuestState;

    public bool IsExecutingResult => currentType != None;

    protected override bool IsMapReady => Map.IsReady;

    static V4MapManager Map => V4MapManager.Instance!;
    static PanelNormalTown? List => Map.V4Map.Town?.List;
    static QuestDigest? Played => DataManager.quest.lastPlayedQuest;

    public void Initialize()
    {
        var chosen = Client.selectedQuestDigest;
        (_nextQuestState, _clearQuestId, _nextQuestDigest, _existQuestEffect) = (NextQuestState.Max, -1, null, MapCommonUtil.IsExistQuestEffect(chosen));
        Client.finishQuestResult &= !_existQuestEffect;
        StartRoutine(Run(chosen));
    }

    public static void ClearResultFlags()
    {
        Client.finishQuestResult = true;
        PanelTown._setQuestEffect = false;
        if (!UtilSpeedrun.IsExistSpeederunBorderTimeReward())
            return;
        DataManager.speedrun.SetBorderTimeClearRewardFlag(false);
        Client.selectedQuestDigest = null;
    }

    IEnumerator Run(QuestDigest? chosen)
    {
        if (!_existQuestEffect && ShowV4StartEffect)
            yield return V4MainStoryStartEffect_Start();
        else if (chosen is not null)
            yield return ShowResult(chosen);
        QuestResultDone();
    }

    IEnumerator ShowResult(QuestDigest chosen)
    {
        if (!Client.finishQuestResult)
            CheckNextQuest(chosen);
        yield return Until(CheckReady, () => IsMapReady);
        List?.SetScroll(chosen);
        if (_existQuestEffect)
            yield return QuestList_Effect_Start();
        if (Played is { } played && DataManager.missionlist.IsMissionClear(played.quest_id))
            yield return Mission_Start(played);
        Client.finishMissionEffect = true;
        if (_clearQuestId > 0)
            List?.RemoveQuest(_clearQuestId);
        if (DataManager.battle.earning?.quest_reward is not null && Played?.reward is { } reward)
            yield return QuestReward_Box_Start(reward);
        if (NextQuest_Check())
            yield return NextMainStory_Check(chosen);
    }

    void QuestResultDone()
    {
        ClearResultFlags();
        ChangeSequence(None);
    }

    void CheckNextQuest(QuestDigest chosen)
    {
        if (!chosen.IsAllChaptersFinishedByLastQuest())
            return;
        _clearQuestId = chosen.quest_id;
        if (chosen.type == QuestType.Free && (_nextQuestDigest = V4MapManager.NextOnRoute(_clearQuestId)) is not null)
            _nextQuestState = NextQuestState.DifferentTown;
        if (!chosen.IsV4MainQuest())
            return;
        _nextQuestState = GetNextMainState(chosen);
        if (_nextQuestState == NextQuestState.Complete && DataManager.v4QuestRoute.IsV4MainPrologueCleared())
            V4MainStorySelectManager.PlayV4MainClearEffect = true;
    }

    NextQuestState GetNextMainState(QuestDigest cleared)
    {
        var quests = DataManager.quest;
        if (cleared.quest_id == V4QuestRouteData.PrologueAldraLastQuestId || cleared.quest_id == quests.V4MainConstantData.GetLastMainQuestId(cleared.area_id))
            return cleared.area_id == V4QuestRouteData.PrologueCorpseAreaID ? NextQuestState.PrologueClear : NextQuestState.Complete;
        return (_nextQuestDigest = quests.GetNextV4MainQuest(cleared.area_id)) is not { } next ? NextQuestState.NotReleased
            : next.place_id == cleared.place_id ? NextQuestState.SameTown
            : NextQuestState.DifferentTown;
    }

    IEnumerator QuestList_Effect_Start()
    {
        if (Played is not null)
            List?.SetArrowActive(Played, false);
        if (_nextQuestState == NextQuestState.SameTown)
            List?.SetTweenQuestList(_nextQuestDigest!.quest_id);
        yield return Pause(QuestList_Fade_Wait, ListPause, IsUncovered);
        if (Played is not null)
            List?.PlayArrowEffect(Played);
        ForgetListEffects();
        yield return Pause(QuestList_Effect_Wait, ListPause);
    }

    IEnumerator Mission_Start(QuestDigest played)
    {
        yield return Pause(Mission_Fade_Wait, ListPause, IsUncovered);
        List?.SetMissionClearEffect(played.quest_id);
        Client.finishMissionEffect = true;
        yield return Pause(Mission_Wait, MissionSeconds);
    }

    IEnumerator QuestReward_Box_Start(ItemDetail reward)
    {
        var box = ShowTreasureBox(reward);
        yield return Until(QuestReward_Box_Wait, box.IsAnimationEnd);
        if (_nextQuestState == NextQuestState.PrologueClear)
        {
            V4MapManager.SetV4MainStartEffectFlg(V4MapManager.StartEffectDue);
            ShowV4StartEffect = true;
        }
        Played!.reward = DataManager.battle.earning!.quest_reward = null;
        if (IsNewCard(reward))
        {
            Announce(reward);
            ClearMapData();
            yield return Leave(QuestReward_Box_Reward, "Reward");
        }
        box.Object.Destroy();
        yield return QuestReward_Get_Start(reward);
    }

    IEnumerator QuestReward_Get_Start(ItemDetail reward)
    {
        var effect = Resources.Instantiate<PanelGetItem>("2D/Prefab/Map/Panel_GetItem", _nullGetItem)!;
        effect.InitEffect(reward, "收到了任務過關獎勵！", Map.CardResourceManager, Map.DummyIcon);
        effect.SetEffect();
        yield return Until(QuestReward_Get_Wait, effect.IsEffectEnd);
        effect.DestroyEffect();
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
    }

    /// <summary>After a new card's scene the map opens where the flow goes on.</summary>
    void ClearMapData()
    {
        if (_nextQuestState == NextQuestState.PrologueClear)
        {
            V4MainStorySelectManager.SetAreaPlayedFlg(V4QuestRouteData.AldraAreaID, false);
            MapCommonUtil.SaveHomeSettings();
        }
        else if (_nextQuestState == NextQuestState.DifferentTown)
            Client.lastTownID = -1;
    }

    bool NextQuest_Check() => !Client.finishQuestResult && Played is not null && _nextQuestState != NextQuestState.Max;

    IEnumerator NextMainStory_Check(QuestDigest chosen)
    {
        switch (_nextQuestState)
        {
            case NextQuestState.NotReleased:
                V4MainStorySelectManager.SetAreaPlayedFlg(chosen.area_id, false);
                yield return Tell(NextNoDelivered_Wait, "在下次任務發布前請稍候");
                break;
            case NextQuestState.SameTown:
                yield return Pause(Remove_ClearedQuest_Wait, ListPause);
                List?.PlayTweenQuestList(_nextQuestDigest!.quest_id);
                yield return Pause(Add_NextQuest_Wait, SlideInSeconds);
                break;
            case NextQuestState.DifferentTown:
                yield return NextTownEffect_Start(chosen.area_id);
                break;
            case NextQuestState.Complete when V4MainStorySelectManager.PlayV4MainClearEffect:
                SoundManager.GetBgmPlayer().FadeOut(0.3f);
                yield return Leave(MainStoryCompleteEffect_Wait, StorySelect);
                break;
            case NextQuestState.Complete:
                yield return NextMainInPrologueMukuroDialog_Start();
                break;
            case NextQuestState.PrologueClear:
                V4MainStorySelectManager.SetAreaPlayedFlg(V4QuestRouteData.AldraAreaID, false);
                Map.ChangeSequence(View.Home);
                yield return V4MainStoryStartEffect_Start();
                break;
        }
    }

    IEnumerator NextTownEffect_Start(int areaId)
    {
        Map.ChangeSequence(View.Area, areaId);
        yield return Until(LoadingAreaMap_Wait, () => IsMapReady);
        Map.V4Map.AreaMap?.PlayNextTownEffect();
        yield return Until(NextTownEffect_Wait, () => Map.V4Map.AreaMap is not { IsPlayingEffect: true });
    }

    IEnumerator NextMainInPrologueMukuroDialog_Start()
    {
        yield return Tell(NextMainInPrologueMukuroDialog_Wait, "在別的世界開放了最新話\n\n將移動至選擇主線故事");
        ClearResultFlags();
        yield return Leave(NextMainInPrologueMukuroDialog_Wait, StorySelect);
    }

    IEnumerator V4MainStoryStartEffect_Start()
    {
        var isOver = ShowV4StartEffect = false;
        yield return Until(CheckReady, () => IsMapReady);
        Map.V4Map.ShowV4StoryStartEffect(() => isOver = true);
        yield return Until(V4MainStoryStartEffect_Wait, () => isOver);
    }

    IEnumerator Tell(SequenceType state, string message)
    {
        var isRead = false;
        Map.V4CommonContents.Dialog.Tell(message, () => isRead = true);
        return Until(state, () => isRead);
    }
}
