/*
 * Builds the daBattleEarning shown after a battle by setting the PlayerInfo kept from before it
 * against user.player as it stands now. processBattleEarning reads the rewards from the answer,
 * pairs old and new values, and passes the party's cards through Growth and then
 * checkNewBondQuest. user.player must already hold the new state by then, or the pairs show no
 * change. The result is both returned and kept in battle.earning.
 */
using static Veylorn.DataManager;

namespace Veylorn;

// What the screens show after a battle.
public sealed partial class DataAccessor
{
    static daBattleEarning processBattleEarning(Answer answer, PlayerInfo before)
    {
        var now = user.player!;
        var earning = answer.Read<daBattleEarning>("earns") ?? new();
        earning.recoverAP = answer.Number("recovery_val");
        earning.randomDropItem = answer.Read<RandomDropItem>("random_reward");
        earning.beloved = Json.ReadRows<DiffBelovedResult>(answer.Data, "diff_beloved");

        var questReward = answer.Read<ItemDetail>("quest_reward");
        if (clientData.selectedQuestDigest is { v3: true } or { qversion: > 3 })
            earning.quest_reward = questReward;
        // What is shown later is no gold of the battle, and its bonus doesn't raise it.
        var ofTower = answer.Read<TowerBattleResultData>("tower_result")?.GetQuestAndFloorRewardList() ?? [];
        // Adds up the gold among these rewards; null ones and other items count 0. With 1500 money
        // now and a quest reward of 300 gold, nowMoney becomes 1200.
        var granted = ofTower.Select(static reward => reward.GetItemDetail())
            .Concat([questReward, answer.Read<ItemDetail>("border_reward"), answer.Read<ItemDetail>("random_reward")])
            .Concat([earning.pickup_reward, earning.q_mission_clear_reward, earning.q_mission_all_clear_reward])
            .Sum(reward => reward is { type: TreasureKind.item, id: (int)ItemCode.GOLD } ? reward.val : 0);

        (earning.prevLv, earning.nowLv) = (before.lv, now.lv);
        (earning.prevExpRate, earning.nowExpRate) = (ExpRate(before), ExpRate(now));
        // With disp_exp 30 and next_exp 120 this gives 90, and ExpRate gives 0.25.
        earning.expToNext = NextExp(now) - now.disp_exp;
        (earning.prevMoney, earning.nowMoney) = (before.money, now.money - granted);
        (earning.prevCost, earning.nowCost) = (before.costMax, now.costMax);
        (earning.prevFriendMax, earning.nowFriendMax) = (before.friendMax, now.friendMax);
        (earning.prevStamina, earning.nowStamina) = (before.staminaMax, now.staminaMax);

        // Conquest and Tower keep parties of their own; other modes use the forms from before the
        // battle. An index out of range there gives null, and so no cards.
        var party = battle.lastMode switch
        {
            BattleMode.Conquest => conquest.GetPartyForm(battle.partyIdx),
            BattleMode.Tower => tower.player?.GetPartyForm(battle.partyIdx),
            _ => before.forms.ElementAtOrDefault(battle.partyIdx),
        };
        // A slot holding -1 is empty. A card the player no longer has stays in the list as null.
        earning.chara = party is null ? [] :
            [.. party.mainForm.Concat(party.subForm).Where(card => card != -1).Select(card => checkNewBondQuest(Growth(before.GetCardInfoByIndex(card), card)))];

        raid.SetListUpdateTime(0);
        UpdateTeacherData(answer);
        return battle.earning = earning;

        // A next_exp of 0 counts as 1, so that ExpRate never divides by zero.
        static int NextExp(PlayerInfo player) => player.next_exp == 0 ? 1 : player.next_exp;
        static float ExpRate(PlayerInfo player) => Math.Min(1, (float)player.disp_exp / NextExp(player));
    }

    /// <summary>How a card has changed; none when the player no longer has it.</summary>
    static CharaResultInfo? Growth(CardInfo? before, long cardIdx, int weaponNo = -1)
    {
        if (user.player?.GetCardInfoByIndex(cardIdx) is not { } card)
            return null;
        var growth = new CharaResultInfo();
        growth.Create(before, card, weaponNo);
        return growth;
    }

    /// <summary>Notes the character's own quest that a new level has just opened; of several the last.</summary>
    static CharaResultInfo? checkNewBondQuest(CharaResultInfo? growth)
    {
        // For a null growth the right side isn't evaluated, so the lambda may use growth.charaID
        // freely.
        growth?.newOpenedQuest = quest.getCharaQuestDiff().LastOrDefault(opened =>
            episode.getEpisodeDesc(opened.quest_id)?.id == growth.charaID
            && opened.flag?.chara?.Any(condition => condition?.cid == growth.charaID && condition.lv >= 2) == true);
        return growth;
    }
}
