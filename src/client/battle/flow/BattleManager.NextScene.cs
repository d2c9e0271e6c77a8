/*
 * Closes a finished battle and chooses the scene that follows. NextScene first asks RewardScene,
 * then StoryScene, for a scene name and passes it to GoOn, where the battle mode may override it
 * or, for the casino, store it for later. The name is a plain string: Map may still be redirected
 * to a raid or event area, and an empty one means that no change is needed. What the battle left
 * in the static data is reset afterwards.
 */
namespace Veylorn;

// Where the player goes when the battle is over.
public sealed partial class BattleManager
{
    /// <summary>
    /// GoOn compares with Map to decide whether the raid and event redirects apply, so a scene
    /// under another name skips them.
    /// </summary>
    const string Map = "Map", Title = "TitleTop";

    /// <summary>
    /// StoryScene runs only when RewardScene returns null. It has side effects, setting up the
    /// drama or advancing the tutorial, so it must not be called just to look.
    /// </summary>
    public void NextScene(bool isWin)
    {
        (DataManager.raid.useSuperSoul, DataManager.raid.usingSoul) = (false, 0);
        // On the map nothing would lead a new player back into the lesson; the title does.
        var scene = isWin ? RewardScene() ?? StoryScene() : TutorialManager.IsTutorial() ? Title : Map;
        FadeOutMusic();
        GoOn(scene, isWin);
        Entry.earning?.chara = null;
        (BattleStartTime, BattleApBoostRate, BattleNewRaidBossID) = (0, 1, -1);
        ApBoostDialog.ApBoostQuest = null;
        battleSeq = eBattleSeq.NextScene;
    }

    static string? RewardScene()
    {
        var treasure = Entry.earning?.treasure ?? [];
        if (Mode == BattleMode.TotalWar)
        {
            if (treasure.Length == 0)
                return null;
            DataManager.reward._itemDetailList = [.. treasure];
            return "MultiReward";
        }
        if (Entry.earning?.card is { Length: > 0 })
            return "Reward";
        // Two cards, or one with a val of 2, lead to the reward scene unchecked; only a lone card
        // with val 1 is tested for being new. The known cards must be loaded before that test.
        var cards = Array.FindAll(treasure, static item => item.isCardType());
        if (cards is not [{ val: 1 } only])
            return cards.Length > 0 ? "Reward" : null;
        // A single card that the player knows is not worth a scene.
        RewardManager.LoadAlreadyCardList();
        return RewardManager.IsNewByAlreadyCardList(only) ? "Reward" : null;
    }

    /// <returns>Empty when the tutorial has changed the scene itself.</returns>
    static string StoryScene()
    {
        if (Entry.hasEndingDrama())
        {
            SeqEvent.SetDramaInfo(Entry.drama!.dramaID, Entry.drama.chapter, true, Entry.drama, "");
            SeqEvent.SetPtCharacter(DataManager.user.player?.GetPartyCharaID(Entry.partyIdx));
            return "Event";
        }
        if (!TutorialManager.IsTutorial() || !TutorialManager.IsTutorialSequence())
            return Map;
        TutorialManager.NextTutorialSequence(true);
        return "";
    }

    /// <summary>
    /// The order decides. The casino, DuelGate and Uzu branches come before any look at the scene;
    /// then new raid goes before raid, and raid before event area. A defeat outside the tutorial
    /// also arrives as Map and is redirected alike.
    /// </summary>
    void GoOn(string scene, bool isWin)
    {
        var client = DataManager.clientData;
        if (Mode == BattleMode.Quest && isBattleTimeAttack && isWin)
        {
            HandOverToCasino(scene);
            FadeTo("CasinoRoot");
        }
        else if (Mode == BattleMode.DuelGate)
            FadeTo("DuelGate");
        else if (Mode == BattleMode.Uzu && DataManager.Uzu.uzuResultInfo?.IsValid() == true)
        {
            (SeqUzuReward.RewardFinishNextSceneName, SeqUzuReward.SeqStartMode) = ("Uzu", default);
            SequenceManager.ChangeSequence("UzuReward");
        }
        else if (Mode == BattleMode.Uzu)
            FadeTo("Uzu");
        else if (scene == Map && (Mode == BattleMode.NewRaidBoss || client.goNewRaidArea > 0))
            MapCommonUtil.JumpToNewRaid();
        else if (scene == Map && client.goRaidArea > 0)
            MapCommonUtil.JumpToRaid();
        else if (scene == Map && client.goEventArea > 0)
            FadeTo("EventArea");
        else if (scene.Length > 0)
            SequenceManager.ChangeSequence(scene);
    }

    static void FadeTo(string scene) => SequenceManager.ChangeSequence(scene, TransitionType.FadeWait);

    /// <summary>The time wins a turn of the roulette, whose outcome the server has already drawn.</summary>
    static void HandOverToCasino(string nextScene)
    {
        var result = DataManager.casino.time_attack;
        var quest = DataManager.quest.findDigest(result.getResultQuestID());
        var (roulette, payOut) = (result.getResultRouletteType(), result.getCasinoPayOut());
        (SeqCasino.NextSceneName, SeqCasino.CasinoScene, SeqCasino.CurrentQuest) = (nextScene, "Roulette", quest);
        (SeqCasino.CasinoType, SeqCasino.RouletteType, SeqCasino.RoulettePayOut) = (DataManager.casino.getCasinoType(), (RouletteType)roulette, payOut);
        (SeqCasino.HitRewardIdx, SeqCasino.ValueUpList, SeqCasino.ValueUpRate) = (result.getResultHitIndex(), result.getCasinoUpResult(), result.getRewardUpRate());
        (SeqCasino.TableRate, SeqCasino.LimitedNum) = (result.getTableRate(), result.getLimitedTable());

        // The casino scene has its values by now; what follows only copies the payouts into the
        // quest data. Zip stops at the shorter list, so surplus rewards keep their old pay_out.
        if (quest?.casino_reward?.Of((RouletteType)roulette) is not { Length: > 0 } rewards || payOut.Length == 0)
            return;
        foreach (var (reward, paid) in rewards.Zip(payOut))
            reward.pay_out = paid;
        if (DataManager.quest.findCurrent(quest!.quest_id) is not { } current)
            return;
        // The conditional picks the field itself, not its value, so the assignment replaces one
        // list: 1 is gold, 2 silver, and any other number copper.
        var all = current.casino_pay_out ??= new();
        (roulette == 1 ? ref all.gold : ref roulette == 2 ? ref all.silver : ref all.copper) = payOut;
    }
}
