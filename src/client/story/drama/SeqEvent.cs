/*
 * Runs one drama and then picks the scene that follows. OnStart takes the record that was handed
 * over, and Play goes through InitDrama, an optional title, loading, the drama itself and
 * ExitEvent. When a character's quest has ended, ExitEvent starts ClearEffect, which stays in this
 * scene for the gem and perhaps the character's information. The step that has something to show
 * lifts the cover: ShowTitle, WaitForLoading or the clear panel.
 */
namespace Veylorn;

/// <summary>The scene "Event": a quest's story between map and battle, with its title before and what its end brings after.</summary>
public sealed partial class SeqEvent : Component
{
    const int FourthStoryHero = 6;

    [Ui] Camera _uiCam;
    [Ui] EventPlayer _eventPlayer;
    [Ui] SceneObject _nullTitle, _nullCharaClear, _nullCharaInfo, _root3D;

    DramaInfo _drama;
    QuestDigest? _questDigest;

    /// <summary>
    /// False without a digest, so code that has tested this first may use _questDigest as not null.
    /// </summary>
    bool EndsQuest => _drama.isBattleAfter && _questDigest is not null && _questDigest.isLastChapter();

    protected override void OnStart()
    {
        SoundManager.GetBgmPlayer().Stop();
        if (_info is null)
            return;
        _drama = _info;
        DebugUtils.AssertObject(_drama.dramaData, "ドラマデータが未定義です");
        _questDigest = _drama.questID < 0 ? null : DataManager.quest.getDigestProgress(_drama.questID);
        StartRoutine(Play());
    }

    protected override void OnDestroy() => AppInit.CleanupMemory();

    IEnumerator Play()
    {
        // If no script can be set up, there is no title and no report, and the scene goes straight
        // to its exit.
        if (InitDrama())
        {
            if (CreateTitle() is { } title)
                yield return ShowTitle(title);
            yield return WaitForLoading();
            _eventPlayer.StartEvent();
            yield return Wait.For(() => _eventPlayer.IsDone);
            DataManager.accessor.reportScenarioPlay(_drama.questID, _eventPlayer.DramaName, _eventPlayer.IsSkipped ? 1 : 0);
        }
        ExitEvent();
    }

    IEnumerator WaitForLoading()
    {
        SequenceManager.ShowLoadingIcon(!_eventPlayer.IsReady);
        yield return Wait.For(() => _eventPlayer.IsReady);
        SequenceManager.ShowLoadingIcon(false);
        // Lifts the cover left by the scene before or, after a title, the one under which
        // ShowTitle destroyed it.
        SequenceManager.FinishTransition();
    }

    bool InitDrama()
    {
        _eventPlayer.LoadDramaData(_drama.dramaData);
        var isEnding = _drama.isBattleAfter && DataManager.battle.hasEndingDrama();
        _eventPlayer.SetClearLabel(isEnding && EndsQuest);
        // Chapter 2 plays "2", or "2E" after a battle that has an ending drama. Without a digest
        // the pickup character is -1.
        return _eventPlayer.Initialize($"{_drama.chapter}{(isEnding ? "E" : "")}", _questDigest?.pickup_character ?? -1, _drama.ptCharaIds);
    }

    PanelEventTitle? CreateTitle()
    {
        PanelEventTitle? title = null;
        // A quest at its first chapter is settled in this branch even if it gets no title; the
        // other sources are not tried then.
        if (_questDigest is { currentChapterIdx: 0 } quest)
        {
            var isEarly = _drama.isTutorial && TutorialManager._tutorialStep < TutorialManager.TutorialStep.MainQuest_1_1;
            // There is no title early in the tutorial, after the battle, or for a version 3 main
            // quest outside chapter 1. Below version 4 the quest's own hero gives the artwork,
            // from then on hero 6.
            if (!isEarly && !_drama.isBattleAfter && !(quest.IsV3MainQuest() && quest.chapter != 1))
                (title = PanelEventTitle.Create(_nullTitle, quest.qversion < 4 ? quest.hero : FourthStoryHero)).SetTitle(quest);
        }
        else if (_drama is { _title.Length: > 0, _hero: >= 0 })
            (title = PanelEventTitle.Create(_nullTitle, _drama._hero)).SetTitleData("", _drama._title);
        else if (_drama is { conquestID: >= 0, isBattleAfter: false })
        {
            if (DataManager.conquest.findConquestParam(_drama.conquestID) is { } conquest)
                (title = PanelEventTitle.Create(_nullTitle, 0)).SetTitle(conquest);
            else
                DebugUtils.AssertionFailed("QuestDigestが取得できていません");
        }
        return title;
    }

    static IEnumerator ShowTitle(PanelEventTitle title)
    {
        yield return Wait.For(title.IsTitleReady);
        SequenceManager.FinishTransition();
        title.PlayEventTitle();
        yield return Wait.For(title.IsTitleDone);
        yield return SequenceManager.Covered();
        title.Object.Destroy();
    }

    void ExitEvent()
    {
        var client = DataManager.clientData;
        // The order decides. A running tutorial goes first, then a scene named at the hand-over,
        // then the battle if it is still to come. After the battle a finished quest goes before
        // the raid and event areas, and the map is the last choice.
        if (_drama.isTutorial && TutorialManager.IsTutorialSequence())
            TutorialManager.NextTutorialSequence(true);
        else if (_drama.nextSequence is { Length: > 0 } next)
            SequenceManager.ChangeSequence(next, TransitionType.Fade);
        else if (!_drama.isBattleAfter)
            SequenceManager.ChangeSequence(SequenceManager.ChangePattern.Battle);
        else if (EndsQuest && _questDigest!.type == QuestType.Chara)
            StartRoutine(ClearEffect(_questDigest));
        else if (EndsQuest && _questDigest!.type is QuestType.Campaign or QuestType.Main or QuestType.Side)
            CloseStory(_questDigest);
        else if (client.goRaidArea >= 1)
            MapCommonUtil.JumpToRaid();
        else if (client.goNewRaidArea >= 1)
            MapCommonUtil.JumpToNewRaid();
        else
            SequenceManager.ChangeSequence(client.goEventArea >= 1 ? "EventArea" : "Map", TransitionType.FadeWait);
    }

    /// <summary>The older stories are entered in the book.</summary>
    static void CloseStory(QuestDigest quest)
    {
        // Up to version 3 the cleared quest is passed to SeqOption before the change to "Option";
        // later stories return to the map.
        if (quest.qversion <= 3)
            SeqOption.SetQuestClearEffect(quest.type, quest.quest_id);
        SequenceManager.ChangeSequence(quest.qversion <= 3 ? "Option" : "Map", TransitionType.Fade);
    }

    IEnumerator ClearEffect(QuestDigest quest)
    {
        var charaId = DataManager.episode.getEpisodeDesc(quest.quest_id)?.id ?? 0;
        // Hides the change from the drama's panels to the clear panel, which lifts this cover
        // itself once its picture has loaded.
        yield return SequenceManager.Covered();
        _eventPlayer.HidePanels();
        var clear = PanelCharaQuestClear.Create(_nullCharaClear);
        clear.SetClearEffect(charaId, quest);
        yield return Wait.For(clear.IsEffectDone);

        var card = DataManager.user.player!.card?.Where(card => card.type == CardType.Chara && card.ID == charaId).MaxBy(card => card.lv);
        // The information opens only for a newly awakened ability on a card that the player owns,
        // the one of highest level; otherwise the map follows.
        if (card is null || !clear.IsAppendSkillOpen())
        {
            OnClickExit();
            yield break;
        }
        yield return SequenceManager.Covered(TransitionType.Fade);
        clear.Object.Active = false;
        SetCharaInfo(card);
    }

    void SetCharaInfo(CardInfo card)
    {
        var screen = Resources.Instantiate<CharaInfo>("2D/Prefab/Party/Ver3/Panel_CharaInfo", _nullCharaInfo)!;
        screen.Initialize(_uiCam, Object, CharaInfo.SideMenuType.Ability, _root3D, null);
        screen.Show(card);
    }

    /// <summary>Also sent by the character's information when the player leaves it.</summary>
    void OnClickExit() => SequenceManager.ChangeSequence("Map");
}
