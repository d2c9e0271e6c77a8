/*
 * Shows the result of the last quest as a chain of states and decides where the player goes next.
 * Initialize works out the kind of next quest before the first state, because the list, the reward
 * and the final step all depend on it. Step then moves through list, mission and reward to
 * NextQuest_Check, which stays in the town, changes to the area or home, or leaves for the choice
 * of stories. Progress is kept in the client's flags and in ShowV4StartEffect, so that a run cut
 * short can be taken up by the next Initialize. The usual end is QuestResultDone, which clears the
 * flags and answers None.
 */
using static Veylorn.PanelV4QuestResult.SequenceType;
using View = Veylorn.V4MapManager.SequenceType;

namespace Veylorn;

/// <summary>
/// Plays what the last quest changed, and leads on to the next. It runs whenever the map opens; each step forgets what it has shown,
/// since the scene of a new card interrupts it.
/// </summary>
public sealed class PanelV4QuestResult : QuestResultFlow<PanelV4QuestResult.SequenceType>
{
    /// <summary>
    /// Some states have no arm in Step. QuestReward_Box_Reward and MainStoryCompleteEffect_Wait
    /// last until another scene takes over, and the waits for dialogs and for the story's opening
    /// are left through callbacks.
    /// </summary>
    public enum SequenceType
    {
        None, CheckReady, QuestList_Fade_Wait, QuestList_Effect_Wait, Mission_Fade_Wait, Mission_Wait,
        QuestReward_Box_Wait, QuestReward_Box_Reward, QuestReward_Get_Wait, NextMainInPrologueMukuroDialog_Wait,
        V4MainStoryStartEffect_Start, V4MainStoryStartEffect_Wait, Remove_ClearedQuest_Wait, Add_NextQuest_Wait,
        LoadingAreaMap_Wait, NextTownEffect_Wait, NextNoDelivered_Wait, MainStoryCompleteEffect_Wait,
    }

    /// <summary>
    /// Max means that nothing was decided, and the flow then simply ends.
    /// </summary>
    public enum NextQuestState { NotReleased, SameTown, DifferentTown, Complete, PrologueClear, Max }

    const string StorySelect = "V4MainStorySelect";
    const float SlideInSeconds = 0.6f;

    /// <summary>The prologue has ended, and the story's opening is still to be played.</summary>
    public static bool ShowV4StartEffect;

    /// <summary>
    /// Asked once in Initialize and kept, since the effects are forgotten while the flow still
    /// runs.
    /// </summary>
    bool _existQuestEffect;
    /// <summary>
    /// Id of the quest to take off the list, or -1 for none.
    /// </summary>
    int _clearQuestId;
    QuestDigest? _chosen, _nextQuestDigest;
    NextQuestState _nextQuestState;

    public bool IsExecutingResult => currentType != None;

    protected override bool IsMapReady => Map.IsReady;

    static V4MapManager Map => V4MapManager.Instance!;
    static PanelNormalTown? List => Map.V4Map.Town?.List;
    static QuestDigest? Played => DataManager.quest.lastPlayedQuest;

    public void Initialize()
    {
        _chosen = Client.selectedQuestDigest;
        (_nextQuestState, _clearQuestId, _nextQuestDigest, _existQuestEffect) = (NextQuestState.Max, -1, null, MapCommonUtil.IsExistQuestEffect(_chosen));
        // A new effect lowers the flag; without one it keeps its value. After an interruption it
        // is thus still false although the effects are forgotten, and the next quest is worked out
        // again.
        Client.finishQuestResult &= !_existQuestEffect;
        // The opening comes straight away only when no list effect is left to show before it.
        if (!_existQuestEffect && ShowV4StartEffect)
            ChangeSequence(V4MainStoryStartEffect_Start);
        else if (_chosen is null)
            ChangeSequence(QuestResultDone());
        else
        {
            // A finished result decides nothing anew, so its next state stays Max.
            if (!Client.finishQuestResult)
                CheckNextQuest(_chosen);
            ChangeSequence(CheckReady);
        }
    }

    public static void ClearResultFlags()
    {
        Client.finishQuestResult = true;
        PanelTown._setQuestEffect = false;
        // Without a speedrun reward the chosen quest is kept for the map; with one, the reward's
        // flag and the quest are both dropped.
        if (!UtilSpeedrun.IsExistSpeederunBorderTimeReward())
            return;
        DataManager.speedrun.SetBorderTimeClearRewardFlag(false);
        Client.selectedQuestDigest = null;
    }

    protected override SequenceType Step() => currentType switch
    {
        CheckReady when IsMapReady => Quest_Scroll(),
        QuestList_Fade_Wait when HasWaited(ListPause) && IsUncovered => QuestList_Effect_Start(),
        QuestList_Effect_Wait when HasWaited(ListPause) => Mission_Check(),
        Mission_Fade_Wait when HasWaited(ListPause) && IsUncovered => Mission_Start(),
        Mission_Wait when HasWaited(MissionSeconds) => QuestReward_Check(),
        QuestReward_Box_Wait when IsBoxOpen => TakeOutReward(Played!.reward!),
        QuestReward_Get_Wait when IsItemTaken => NextQuest_Check(),
        Remove_ClearedQuest_Wait when HasWaited(ListPause) => SlideInNextQuest(),
        Add_NextQuest_Wait when HasWaited(SlideInSeconds) => QuestResultDone(),
        LoadingAreaMap_Wait when IsMapReady => NextTownEffect_Start(),
        NextTownEffect_Wait when Map.V4Map.AreaMap is not { IsPlayingEffect: true } => QuestResultDone(),
        V4MainStoryStartEffect_Start when IsMapReady => PlayStoryStart(),
        _ => currentType,
    };

    /// <summary>
    /// Serves both as an answer of Step and as the argument of ChangeSequence.
    /// </summary>
    static SequenceType QuestResultDone()
    {
        ClearResultFlags();
        return None;
    }

    void CheckNextQuest(QuestDigest chosen)
    {
        // Leaves the state at Max and the id at -1, so the quest stays on the list and the flow
        // leads nowhere.
        if (!chosen.IsAllChaptersFinishedByLastQuest())
            return;
        _clearQuestId = chosen.quest_id;
        if (chosen.type == QuestType.Free)
        {
            // A free quest leads on only if the route has a quest after it, and it is then treated
            // as lying in another town.
            _nextQuestDigest = V4MapManager.NextOnRoute(_clearQuestId);
            if (_nextQuestDigest is not null)
                _nextQuestState = NextQuestState.DifferentTown;
        }
        if (!chosen.IsV4MainQuest())
            return;
        _nextQuestState = GetNextMainState(chosen);
        // With the prologue cleared the end is celebrated in the choice of stories. Before that,
        // the same Complete state leads to a dialog.
        if (_nextQuestState == NextQuestState.Complete && DataManager.v4QuestRoute.IsV4MainPrologueCleared())
            V4MainStorySelectManager.PlayV4MainClearEffect = true;
    }

    /// <summary>
    /// The last quest of a story is recognised first, and then no next quest is looked up.
    /// Otherwise a next quest at the same place_id means SameTown, one at another means
    /// DifferentTown, and none at all means NotReleased.
    /// </summary>
    NextQuestState GetNextMainState(QuestDigest cleared)
    {
        var quests = DataManager.quest;
        if (cleared.quest_id == V4QuestRouteData.PrologueAldraLastQuestId || cleared.quest_id == quests.V4MainConstantData.GetLastMainQuestId(cleared.area_id))
            return cleared.area_id == V4QuestRouteData.PrologueCorpseAreaID ? NextQuestState.PrologueClear : NextQuestState.Complete;
        return (_nextQuestDigest = quests.GetNextV4MainQuest(cleared.area_id)) is not { } next ? NextQuestState.NotReleased
            : next.place_id == cleared.place_id ? NextQuestState.SameTown
            : NextQuestState.DifferentTown;
    }

    SequenceType Quest_Scroll()
    {
        // CheckReady is entered only with a chosen quest.
        List?.SetScroll(_chosen!);
        return QuestList_Check();
    }

    SequenceType QuestList_Check()
    {
        // Missions and rewards are still asked for, so a run that was cut short goes on with what
        // is left.
        if (!_existQuestEffect)
            return Mission_Check();
        if (Played is not null)
            List?.SetArrowActive(Played, false);
        // Only set up here. SlideInNextQuest plays it after the rewards, when the cleared quest
        // has made room.
        if (_nextQuestState == NextQuestState.SameTown)
            List?.SetTweenQuestList(_nextQuestDigest!.quest_id);
        return QuestList_Fade_Wait;
    }

    static SequenceType QuestList_Effect_Start()
    {
        if (Played is not null)
            List?.PlayArrowEffect(Played);
        ForgetListEffects();
        return QuestList_Effect_Wait;
    }

    SequenceType Mission_Check()
    {
        if (Played is { } played && DataManager.missionlist.IsMissionClear(played.quest_id))
            return Mission_Fade_Wait;
        // Both ways through the mission steps leave this flag true.
        Client.finishMissionEffect = true;
        return QuestReward_Check();
    }

    static SequenceType Mission_Start()
    {
        List?.SetMissionClearEffect(Played!.quest_id);
        Client.finishMissionEffect = true;
        return Mission_Wait;
    }

    SequenceType QuestReward_Check()
    {
        // Done before any reward is shown, and also when there is none.
        if (_clearQuestId > 0)
            List?.RemoveQuest(_clearQuestId);
        // TakeOutReward empties both places, so a run that starts again after a new card passes on
        // to the next quest.
        if (DataManager.battle.earning?.quest_reward is null || Played?.reward is not { } reward)
            return NextQuest_Check();
        ShowTreasureBox(reward);
        return QuestReward_Box_Wait;
    }

    SequenceType TakeOutReward(ItemDetail reward)
    {
        if (_nextQuestState == NextQuestState.PrologueClear)
        {
            // Both marks are set before the reward is shown, as a new card may lead away from
            // here. One is stored for the home, the other tells the next Initialize to play the
            // opening.
            V4MapManager.SetV4MainStartEffectFlg(V4MapManager.StartEffectDue);
            ShowV4StartEffect = true;
        }
        // The parameter still holds the reward, so it can be shown after both places are emptied.
        Played!.reward = DataManager.battle.earning!.quest_reward = null;
        if (!IsNewCard(reward))
        {
            ShowItemGet(reward, "收到了任務過關獎勵！", Map.CardResourceManager);
            return QuestReward_Get_Wait;
        }
        // Has to come before Announce, while this flow can still say where the map opens.
        ClearMapData();
        Announce(reward);
        return QuestReward_Box_Reward;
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

    /// <summary>
    /// A finished result or a missing quest ends the flow; _chosen is set, because the steps that
    /// lead here start from CheckReady.
    /// </summary>
    SequenceType NextQuest_Check() => Client.finishQuestResult || Played is null ? QuestResultDone() : NextMainStory_Check(_chosen!.area_id);

    SequenceType NextMainStory_Check(int areaId)
    {
        switch (_nextQuestState)
        {
            case NextQuestState.NotReleased:
                V4MainStorySelectManager.SetAreaPlayedFlg(areaId, false);
                Map.V4CommonContents.Dialog.Tell("在下次任務發布前請稍候", () => ChangeSequence(QuestResultDone()));
                return NextNoDelivered_Wait;
            case NextQuestState.SameTown:
                return Remove_ClearedQuest_Wait;
            case NextQuestState.DifferentTown:
                // The view changes but this panel stays, so the flow can wait for the area's map
                // and then start the walk.
                Map.ChangeSequence(View.Area, areaId);
                return LoadingAreaMap_Wait;
            // Must stand before the plain Complete, which would otherwise take this case too.
            case NextQuestState.Complete when V4MainStorySelectManager.PlayV4MainClearEffect:
                SoundManager.GetBgmPlayer().FadeOut(0.3f);
                SequenceManager.ChangeSequence(StorySelect);
                return MainStoryCompleteEffect_Wait;
            case NextQuestState.Complete:
                return NextMainInPrologueMukuroDialog_Start();
            case NextQuestState.PrologueClear:
                V4MainStorySelectManager.SetAreaPlayedFlg(V4QuestRouteData.AldraAreaID, false);
                // The home has to be ready before the opening can play, so the flow waits in the
                // state that checks for it.
                Map.ChangeSequence(View.Home);
                return V4MainStoryStartEffect_Start;
            default:
                return QuestResultDone();
        }
    }

    SequenceType SlideInNextQuest()
    {
        // SameTown is answered only when a next quest was found, so the digest is set.
        List?.PlayTweenQuestList(_nextQuestDigest!.quest_id);
        return Add_NextQuest_Wait;
    }

    static SequenceType NextTownEffect_Start()
    {
        // If no map is there or no walk begins, the following wait ends at its first look.
        Map.V4Map.AreaMap?.PlayNextTownEffect();
        return NextTownEffect_Wait;
    }

    static SequenceType NextMainInPrologueMukuroDialog_Start()
    {
        Map.V4CommonContents.Dialog.Tell("在別的世界開放了最新話\n\n將移動至選擇主線故事", static () =>
        {
            // Clears the flags without entering None, so the flow counts as running until the
            // other scene takes over.
            ClearResultFlags();
            SequenceManager.ChangeSequence(StorySelect);
        });
        return NextMainInPrologueMukuroDialog_Wait;
    }

    SequenceType PlayStoryStart()
    {
        // Lowered before playing, so that the next opening of the map does not play it again.
        ShowV4StartEffect = false;
        // Where there is nothing to play, the answer comes at once.
        ChangeSequence(V4MainStoryStartEffect_Wait);
        Map.V4Map.ShowV4StoryStartEffect(() => ChangeSequence(QuestResultDone()));
        // The callback may already have moved the flow to None. Answering the wait by name would
        // put it back, so the current state is returned.
        return currentType;
    }
}
