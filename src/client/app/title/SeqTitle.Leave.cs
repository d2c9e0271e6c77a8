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
        TutorialManager.EnterTutorialQuest();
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
        SeqComposeResult.ComposeExecMode = result.IsChangeWeapon() ? SeqComposeResult.ExecMode.WeaponEvolve : SeqComposeResult.ExecMode.RuneGetCompose;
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
        DataManager.missionlist._favorite.LoadPlayerPrefs();
    }
}
