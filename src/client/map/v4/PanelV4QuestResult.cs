using View = Veylorn.V4MapManager.SequenceType;

namespace Veylorn;

/// <summary>
/// Plays what the last quest changed, and leads on to the next. It runs whenever the map opens; each step forgets what it has shown,
/// since the scene of a new card interrupts it.
/// </summary>
public sealed class PanelV4QuestResult : Component
{
    public enum NextQuestState { NotReleased, SameTown, DifferentTown, Complete, PrologueClear, Max }

    const string StorySelect = "V4MainStorySelect";

    /// <summary>The prologue has ended, and the story's opening is still to be played.</summary>
    public static bool ShowV4StartEffect;

    [Ui] SceneObject _nullTreasureBox, _nullGetItem, _nullTouchBlock;

    int _clearQuestId;
    QuestDigest? _nextQuestDigest;
    NextQuestState _nextQuestState;

    public bool IsExecutingResult => _nullTouchBlock.Active;

    static V4MapManager Map => V4MapManager.Instance!;
    static PanelNormalTown? List => Map.V4Map.Town?.List;
    static ClientData Client => DataManager.clientData;
    static QuestDigest? Played => DataManager.quest.lastPlayedQuest;
    static Wait Ready => Wait.For(() => Map.IsReady);
    static Wait Uncovered => Wait.For(() => Map.IsReady && SequenceManager.IsTransitionStateNone());
    static Wait SceneEnd => Wait.For(() => false);

    public void Initialize()
    {
        (_nextQuestState, _clearQuestId, _nextQuestDigest) = (NextQuestState.Max, -1, null);
        _nullTouchBlock.Active = true;
        StartRoutine(Run(Client.selectedQuestDigest));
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
        var hasListEffect = MapCommonUtil.IsExistQuestEffect(chosen);
        if (hasListEffect)
            Client.finishQuestResult = false;
        if (!hasListEffect && ShowV4StartEffect)
            yield return StartRoutine(PlayStoryStart());
        else if (chosen is not null)
        {
            if (!Client.finishQuestResult)
                CheckNextQuest(chosen);
            yield return Ready;
            List?.SetScroll(chosen);
            if (hasListEffect)
                yield return StartRoutine(PlayListEffect());
            yield return StartRoutine(PlayMission());
            if (_clearQuestId > 0)
                List?.RemoveQuest(_clearQuestId);
            if (DataManager.battle.earning?.quest_reward is not null && Played?.reward is { } reward)
                yield return StartRoutine(Present(reward));
            if (!Client.finishQuestResult && Played is not null)
                yield return StartRoutine(LeadOn(chosen));
        }
        ClearResultFlags();
        _nullTouchBlock.Active = false;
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

    IEnumerator PlayListEffect()
    {
        if (Played is not null)
            List?.SetArrowActive(Played, false);
        if (_nextQuestState == NextQuestState.SameTown)
            List?.SetTweenQuestList(_nextQuestDigest!.quest_id);
        yield return Wait.Seconds(0.5f);
        yield return Uncovered;
        if (Played is not null)
            List?.PlayArrowEffect(Played);
        Client.questUpdateMain = Client.questUpdateWave = Client.questUpdateClear = false;
        Client.questUpdateTreasure.Clear();
        yield return Wait.Seconds(0.5f);
    }

    static IEnumerator PlayMission()
    {
        if (Played is { } quest && DataManager.missionlist.IsMissionClear(quest.quest_id))
        {
            yield return Wait.Seconds(0.5f);
            yield return Uncovered;
            List?.SetMissionClearEffect(quest.quest_id);
            Client.finishMissionEffect = true;
            yield return Wait.Seconds(2);
        }
        Client.finishMissionEffect = true;
    }

    IEnumerator Present(ItemDetail reward)
    {
        var box = Resources.Instantiate<ItemTreasureBox>("2D/Prefab/Common/Panel_TreasureBox", _nullTreasureBox)!;
        box.Initialize(reward, setBG: true, isUzu: false, rank: 0, isArcanaNameIndention: false);
        box.StartAnimation(0);
        yield return Wait.For(box.IsAnimationEnd);
        if (_nextQuestState == NextQuestState.PrologueClear)
        {
            V4MapManager.SetV4MainStartEffectFlg(V4MapManager.StartEffectDue);
            ShowV4StartEffect = true;
        }
        Played!.reward = DataManager.battle.earning!.quest_reward = null;
        RewardManager.LoadAlreadyCardList();
        if (reward.isCardType() && RewardManager.IsNewByAlreadyCardList(reward))
        {
            LeaveForNewCard(reward);
            yield return SceneEnd;
        }
        var effect = Resources.Instantiate<PanelGetItem>("2D/Prefab/Map/Panel_GetItem", _nullGetItem)!;
        effect.InitEffect(reward, "收到了任務過關獎勵！", Map.CardResourceManager, Map.DummyIcon);
        effect.SetEffect();
        box.Object.Destroy();
        yield return Wait.For(effect.IsEffectEnd);
        effect.DestroyEffect();
    }

    void LeaveForNewCard(ItemDetail card)
    {
        RewardManager._isInvalid = false;
        RewardManager.ClearNewCardList();
        RewardManager.CreateNewCardList();
        RewardManager.AddCardList(card);
        // The map opens again where the flow goes on.
        if (_nextQuestState == NextQuestState.PrologueClear)
        {
            V4MainStorySelectManager.SetAreaPlayedFlg(V4QuestRouteData.AldraAreaID, false);
            MapCommonUtil.SaveHomeSettings();
        }
        else if (_nextQuestState == NextQuestState.DifferentTown)
            Client.lastTownID = -1;
        SequenceManager.ChangeSequence("Reward");
    }

    IEnumerator LeadOn(QuestDigest chosen)
    {
        switch (_nextQuestState)
        {
            case NextQuestState.NotReleased:
                V4MainStorySelectManager.SetAreaPlayedFlg(chosen.area_id, false);
                yield return Tell("在下次任務發布前請稍候");
                break;
            case NextQuestState.SameTown:
                yield return Wait.Seconds(0.5f);
                List?.PlayTweenQuestList(_nextQuestDigest!.quest_id);
                yield return Wait.Seconds(0.6f);
                break;
            case NextQuestState.DifferentTown:
                Map.ChangeSequence(View.Area, chosen.area_id);
                yield return Ready;
                Map.V4Map.AreaMap?.PlayNextTownEffect();
                yield return Wait.For(() => Map.V4Map.AreaMap is not { IsPlayingEffect: true });
                break;
            case NextQuestState.Complete:
                if (V4MainStorySelectManager.PlayV4MainClearEffect)
                    SoundManager.GetBgmPlayer().FadeOut(0.3f);
                else
                {
                    yield return Tell("在別的世界開放了最新話\n\n將移動至選擇主線故事");
                    ClearResultFlags();
                }
                SequenceManager.ChangeSequence(StorySelect);
                yield return SceneEnd;
                break;
            case NextQuestState.PrologueClear:
                V4MainStorySelectManager.SetAreaPlayedFlg(V4QuestRouteData.AldraAreaID, false);
                Map.ChangeSequence(View.Home);
                yield return StartRoutine(PlayStoryStart());
                break;
        }
    }

    static IEnumerator PlayStoryStart()
    {
        ShowV4StartEffect = false;
        yield return Ready;
        var isOver = false;
        Map.V4Map.ShowV4StoryStartEffect(() => isOver = true);
        yield return Wait.For(() => isOver);
    }

    static Wait Tell(string message)
    {
        var isRead = false;
        Map.V4CommonContents.Dialog.Tell(message, () => isRead = true);
        return Wait.For(() => isRead);
    }
}
