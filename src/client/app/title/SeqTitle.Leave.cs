namespace Veylorn;

// The way out: to the map, to the runes that still wait to be set, or to the tutorial's next step.
public sealed partial class SeqTitle
{
    void Leave()
    {
        SequenceManager.ShowProgressIcon(false);
        Mode = TitleSeq.Terminate;
        if (SequenceManager.IsTutorial())
            EnterTutorial(DataManager.user.player!.tutorial);
        else if (DataManager.rune.compose.IsNeedRuneSet())
            Mode = TitleSeq.CheckSetRune;
        else
            GoTo("Map");
        InitStaticVariables();
    }

    static void GoTo(string scene, TransitionType type = TransitionType.FadeWait)
    {
        SoundManager.GetBgmPlayer().FadeOut(0.5f);
        SequenceManager.ChangeSequence(scene, type);
    }

    void EnterTutorial(int step)
    {
        var skips = LocalSettings.GetInt(TutorialManager._playerPrefSkipTutorial) == 1;
        if (skips && step <= 19)
            GoTo("Intro");
        else if (!skips && step is 3 or 4)
            StartTutorialQuest();
        else
        {
            if (step == 0)
                ClearPlayerPref();
            GoTo(TutorialManager.GetTutorialSeqName(step), step <= 2 ? TransitionType.FadeWait : TransitionType.Fade);
        }
    }

    void StartTutorialQuest()
    {
        SoundManager.GetBgmPlayer().FadeOut(0.5f);
        DataManager.battle.selectedHelper = null;
        StartRoutine(EnterTutorialQuest());
    }

    static IEnumerator EnterTutorialQuest()
    {
        DP_RESULT? result = null;
        SequenceManager.ShowProgressIcon(true);
        DataManager.accessor.questEntry(answer => result = answer, QuestType.Main, TutorialManager._tutorialQuestID, helperID: -1, helperType: 0, partyIdx: 0);
        while (result is null)
            yield return null;
        SequenceManager.ShowProgressIcon(false);
        if (result != DP_RESULT.OK)
            throw new ReturnToTitleException();
        PanelTown._setQuestEffect = PanelAreaMap._setRouteOpenEffect = true;
        var battle = DataManager.battle;
        if (battle.hasDrama())
        {
            SeqEvent.SetDramaInfo(battle.drama, "", 0, "");
            SequenceManager.ChangeSequence("Event", TransitionType.FadeWait);
        }
        else
            SequenceManager.ChangeSequence(SequenceManager.ChangePattern.Battle);
    }

    /// <summary>The player goes on with the runes of the last draw, or has given them up.</summary>
    static void LeaveWithRunes(bool goOn)
    {
        if (!goOn || DataManager.rune.compose.CreateCharaResultInfo() is not { } result)
        {
            GoTo("Map");
            return;
        }
        DataManager.user.player!.composeInfo = result;
        SeqComposeResult.ReturnSeqName = "Map";
        SeqComposeResult.ComposeExecMode = result.IsChangeWeapon() ? 4 : 1;
        SeqComposeResult.IsSkipComposeEffect = true;
        GoTo("ComposeResult");
    }

    /// <summary>What screens keep from one visit to the next begins anew with each login.</summary>
    static void InitStaticVariables()
    {
        if (!SequenceManager.IsTutorial())
        {
            SeqMap.ClearMapStaticValues();
            var items = new ArcanaItemAccessor();
            items.CreateAllItemList();
            RewardManager.LoadAlreadyCardList();
            RewardManager.SaveAlreadyCardList(
                [.. items.GetArcanaItemList(CardType.CharaReinforce) ?? [], .. items.GetArcanaItemList(CardType.WeaponReinforce) ?? []]);
        }
        RewardManager.ClearNewCardList();
        SeqPresent.ClearPresentCounts();
        SeqOption.ClearStaticValues();
        PartyManager.LoadAllSortFilterData();
        MissionFavorite.LoadPlayerPrefs();
    }
}
