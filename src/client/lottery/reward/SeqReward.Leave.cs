/*
 * Takes the player out of the reward scene. Every exit goes through Leave, which lets one request
 * pass and starts HandOver; that waits for a running transition and then picks the destination:
 * the tutorial, a growth scene or GoBack. GoBack decides from the scene that came before and from
 * the pending raid and event areas. Only after the destination is chosen are the static source
 * flags cleared and the shown cards saved as known.
 */
using static Veylorn.TransitionType;

namespace Veylorn;

// Back to where the cards came from, or on to what follows them.
public sealed partial class SeqReward
{
    /// <summary>
    /// Scenes that take the player back directly, with their transition. An entry here wins over an
    /// ending drama and over pending raid or event areas, because GoBack looks here first.
    /// </summary>
    static readonly Dictionary<string, TransitionType> ReturnsTo = new()
    {
        ["Lottery"] = FadeWait, ["Shop"] = FadeWait, ["DestinyShop"] = FadeWait, ["ExchangeShop"] = FadeWait, ["MedalHuntShop"] = FadeWait,
        ["Blacksmith"] = Fade, ["Present"] = Fade, ["MultiReward"] = FadeWait, ["Alchemy"] = FadeWait, ["Sortie"] = FadeWait,
        ["Expansion"] = FadeWait, ["Biographies"] = FadeWait,
    };

    bool _isLeaving;

    bool HasEndingDrama => _lastSeq.StartsWith("Battle", StringComparison.Ordinal) && DataManager.battle.hasEndingDrama();

    public void ExitRewardSequence() => Leave();
    public void OnTapCompose() => GoToGrowth(SeqState.GoToCompose);
    public void OnTapAlchemy() => GoToGrowth(SeqState.GoToAlchemy);

    void GoToGrowth(SeqState way)
    {
        Sfx.Play("SE_FIX");
        _charaInfo?.StopVoice();
        Leave(way);
    }

    void Leave(SeqState way = SeqState.Done)
    {
        // Exits can be asked for by buttons, by the back key and by routines, so a second request
        // is dropped. Setting the state to Max also makes later taps and skips fall through.
        if (_isLeaving)
            return;
        (_isLeaving, _state) = (true, SeqState.Max);
        StartRoutine(HandOver(way));
    }

    IEnumerator HandOver(SeqState way)
    {
        // A scene can't be left while it is still being entered.
        yield return Wait.For(SequenceManager.IsTransitionStateNone);
        SequenceManager.ShowOSProgressIcon(false);
        if (SequenceManager.IsTutorial() && TutorialManager.IsTutorialSequence())
            GoOnInTutorial();
        else if (way == SeqState.GoToCompose)
            SequenceManager.ChangeSequence("Compose", Fade);
        else if (way == SeqState.GoToAlchemy)
            SequenceManager.ChangeSequence("Alchemy", FadeWait);
        else
            GoBack();
        // These flags outlive the scene, so they are cleared for the next visit, but only now:
        // GoBack still reads IsReturnUzuResult.
        IsLottery = IsAlchemy = IsReturnUzuResult = false;
        RewardManager.SaveAlreadyCardList(_batch);
        RewardManager._currentGetCardList = null;
    }

    void GoOnInTutorial()
    {
        var playsDrama = HasEndingDrama;
        // With a drama, GoToEnding has already chosen the next scene, so the tutorial only
        // advances its step and is told not to change the sequence itself. In TutorialQuest_1 the
        // drama isn't marked as following a battle.
        if (playsDrama)
            GoToEnding(isBattleAfter: TutorialManager._tutorialStep != TutorialManager.TutorialStep.TutorialQuest_1);
        TutorialManager.NextTutorialSequence(changeSequence: !playsDrama);
    }

    static void GoToEnding(bool isBattleAfter)
    {
        var battle = DataManager.battle;
        SeqEvent.SetDramaInfo(battle.drama!.dramaID, battle.drama.chapter, isBattleAfter, battle.drama, null);
        // A negative party index means there is no party member to hand to the drama.
        if (isBattleAfter && battle.partyIdx >= 0)
            SeqEvent.SetPtCharacter(DataManager.user.player?.GetPartyCharaID(battle.partyIdx));
        SequenceManager.ChangeSequence("Event", FadeWait);
    }

    void GoBack()
    {
        var client = DataManager.clientData;
        if (ReturnsTo.TryGetValue(_lastSeq, out var transition))
        {
            // The fade applies to both shops, and only if the menu's music isn't what is playing.
            if (_lastSeq is "Shop" or "DestinyShop" && !SoundManager.GetBgmPlayer().IsPlayingMenuBgm())
                SoundManager.GetBgmPlayer().FadeOut(0.5f);
            // Only ever sets the flag here; another origin leaves an earlier true untouched.
            SeqSortie.isBackFromReward |= _lastSeq == "Sortie";
            SequenceManager.ChangeSequence(_lastSeq, transition);
        }
        else if (IsReturnUzuResult && _lastSeq == "UzuReward")
        {
            // Makes the vortex result resume at its soul pieces instead of playing the points and
            // boxes again.
            SeqUzuReward.SeqStartMode = SeqUzuReward.StartMode.TemmaGauge;
            SequenceManager.ChangeSequence(_lastSeq, Fade);
        }
        else if (HasEndingDrama)
            GoToEnding(isBattleAfter: true);
        else if (_lastSeq == "Raid" || client.goRaidArea >= 1)
            MapCommonUtil.JumpToRaid();
        else if (client.goNewRaidArea >= 1)
            MapCommonUtil.JumpToNewRaid();
        else if (client.goEventArea >= 1)
            SequenceManager.ChangeSequence("EventArea", FadeWait);
        else
            SequenceManager.ChangeSequence(V4MainStorySelectManager.PlayV4MainClearEffect ? "V4MainStorySelect" : "Map", Fade);
    }
}
