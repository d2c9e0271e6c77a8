/*
 * Runs the fights of the new raid and what they earn. A fight has an Enter method, which takes the
 * price and begins the battle, and a Finish method, which books the result; OnQuit gives the price
 * back. Won boss quests bring points, rewards by border and, at every third win, a shared raging
 * boss. Record closes a raging boss that is over and turns the player's score into box points,
 * which OpenBoxes spends.
 */
namespace Veylorn.Server;

// The boss quests, the raging boss, and its boxes.
public sealed partial class NewRaids
{
    public const int WinsForAnger = 3, AngerMinutes = 30, BoxPoints = 100;
    const int AngerSeconds = 60, AngerHp = 60000, DamageForPoint = 300, MostBoxes = 10, Part = 1, Full = 2;

    static SharedBoss NewAngerBoss(Call call, int finder) => new()
    {
        finder = finder, eneid = call.World.NewRaid.anger_boss, lv = 1, hpMax = AngerHp, isAnger = true, isEndless = true, ends = call.Now + AngerMinutes * 60,
    };

    static NewRaidRow.BossQuest QuestOf(Call call) =>
        Array.Find(call.World.NewRaid.quests, quest => quest.id == call.Int("bid")) ?? throw new Refusal(Result.NewRaidNoBoss);

    public override void OnQuit(Call call, Battle battle)
    {
        if (battle.raid is not (RaidBattle.BossQuest or RaidBattle.AngerBoss))
            return;
        var state = call.Player.newRaid;
        // battle.souls holds what PaySouls took, part or full, so just that comes back. Bells are
        // looked up again by quest id; a quest no longer in the table returns none.
        state.souls += battle.souls;
        if (battle.raid == RaidBattle.BossQuest)
            state.bells += Array.Find(call.World.NewRaid.quests, quest => quest.id == battle.raidBoss)?.bells ?? 0;
    }

    static int PaySouls(Call call, NewRaidState state, int part, int full)
    {
        var souls = call.Int("use") switch { Part => part, Full => full, _ => throw new Refusal(Result.WrongFormat) };
        call.Require(state.souls >= souls, Result.NewRaidSoulsLack);
        state.souls -= souls;
        return souls;
    }

    static void EnterBossQuest(Call call, NewRaidState state)
    {
        var quest = QuestOf(call);
        call.Require(IsFought(call), Result.QuestNotOpen);
        // Bells are checked before PaySouls, which already subtracts, and taken after it, so a
        // refusal for either lack leaves both purses as they were.
        call.Require(state.bells >= quest.bells, Result.ItemLack);
        var souls = PaySouls(call, state, quest.souls, 2 * quest.souls);
        state.bells -= quest.bells;
        RaidBattles.Begin(call, RaidBattle.BossQuest, quest.id, souls, new { quest.eneid, wait = 1, pz = 1, hp = quest.strength, attack = 50 + quest.strength / 2 }, new { strength = 1 });
    }

    static void FinishBossQuest(Call call)
    {
        var (state, quest, battle) = (call.Player.newRaid, QuestOf(call), call.Player.battle);
        // Read before the win is counted below, as it decides whether first_reward is paid.
        var isFirst = !state.wins.ContainsKey(quest.id);
        if (RaidBattles.End(call, RaidBattle.BossQuest, isFirst ? quest.first_reward : null))
        {
            var points = SpecialCards.Raise(call, battle!, call.World.NewRaid.point_cards, quest.points);
            state.wins[quest.id] = state.wins.GetValueOrDefault(quest.id) + 1;
            // Borders above the old points, up to and including the new ones, so this must come
            // before the points are added. From 90 with 20 more, borders 100 and 110 are paid; 90
            // is not, as it was due when it was reached.
            var reached = Array.FindAll(call.World.NewRaid.points, reward => state.points < reward.border && reward.border <= state.points + points);
            state.points += points;
            foreach (var reward in reached)
                Rewards.Send(call.Player, reward.item, $"擊破pt達到{reward.border}的報酬");
            (call.Answer["smash_pt_reward_cnt"], call.Answer["smash_pt_reward_list"]) = (reached.Length, reached.Select(reward => reward.item));
            // Wins over all quests are summed: two on one and one on another make three. After the
            // fought days a win still counts but wakes no boss.
            if (state.wins.Values.Sum() % WinsForAnger == 0 && IsFought(call))
                call.Answer["raid"] = new { anger_flg = state.Add(NewAngerBoss(call, call.Uid)).isAnger };
        }
        // Comes after the win is booked, so that a round that ended meanwhile is closed with it.
        Settle(call);
        Tell(call);
    }

    static void EnterAngerBoss(Call call, NewRaidState state)
    {
        var (boss, constants) = (state.Boss(call, Result.NewRaidBossGone), call.World.Constants);
        call.Require(!boss.IsOver(call.Now), Result.NewRaidBossGone);
        var souls = PaySouls(call, state, constants.new_raid_anger_boss_normal_attack_soul, constants.new_raid_anger_boss_full_attack_soul);
        RaidBattles.Begin(call, RaidBattle.AngerBoss, boss.id, souls, new { boss.eneid, wait = 1, pz = 1, hp = 100, attack = 70 },
            new { strength = 1, timelimit = AngerSeconds, anger_strength = 100 + boss.Strength(), anger_preset_mana_num = boss.Mana() });
    }

    static void FinishAngerBoss(Call call)
    {
        // A lost battle counts too: End's result is not asked, and the boss takes the result
        // before Settle can close the round.
        RaidBattles.End(call, RaidBattle.AngerBoss);
        call.Player.newRaid.bosses.Find(boss => boss.id == call.Int("bid"))?.TakeResult(call);
        Settle(call);
        Tell(call);
    }

    static void CallFriends(Call call, NewRaidState state)
    {
        var boss = state.Boss(call, Result.NewRaidCallTooLate);
        call.Require(boss.finder == call.Uid, Result.NewRaidNotOwnBoss);
        call.Require(!boss.IsOver(call.Now), Result.NewRaidCallTooLate);
        call.Require(!boss.isCalled, Result.NewRaidAlreadyCalled);
        boss.CallFriends(call, call.World.Constants.new_raid_request_rescue_max);
        AddSouls(call, state, call.World.Constants.new_raid_recover_soul_by_call);
    }

    static void Record(Call call, NewRaidState state)
    {
        var boss = state.Boss(call, Result.NewRaidNoBoss);
        call.Require(boss.IsOver(call.Now), Result.NewRaidNotFinished);
        // Taken off the list, or Settle would pay it again when the round ends.
        state.bosses.Remove(boss);
        (call.Answer["add_treasure_open_pt"], call.Answer["attacker"]) = (BoxPointsOf(call, boss), boss.Attackers(call));
        PayAnger(call, state, boss);
    }

    /// <summary>
    /// Box points go by the player's own score, damage rewards by the boss's whole damage. Who has
    /// no score gets neither.
    /// </summary>
    static void PayAnger(Call call, NewRaidState state, SharedBoss boss)
    {
        if (boss.ScoreOf(call.Uid) is null)
            return;
        state.boxPoints += BoxPointsOf(call, boss);
        foreach (var reward in call.World.NewRaid.damage.Where(reward => reward.border <= boss.Damage()))
            Rewards.Send(call.Player, reward.item, $"總傷害達到{reward.border}的報酬");
    }

    /// <summary>Taking part is worth one box.</summary>
    static int BoxPointsOf(Call call, SharedBoss boss)
    {
        if (boss.ScoreOf(call.Uid) is not { } score)
            return 0;
        var bonus = Reached(call.World.NewRaid.damage_bonus, score.damage) + Reached(call.World.NewRaid.combo_bonus, score.combo);
        // Whole numbers, multiplied before the last division. 3000 damage with bonuses of 20 and
        // 10 gives (100 + 10) * 130 / 100 = 143; damage below 300 adds nothing to the 100.
        return (int)((BoxPoints + score.damage / DamageForPoint) * (100 + Math.Min(bonus, call.World.Constants.new_raid_anger_boss_reward_bonus_rate_max)) / 100);

        // Takes the last rank reached, so ranks must stand in ascending order of border. Below the
        // first one the bonus is 0.
        static int Reached(NewRaidRow.Bonus[] ranks, long value) => ranks.LastOrDefault(rank => rank.border <= value)?.bonus_rate ?? 0;
    }

    static void OpenBoxes(Call call, NewRaidState state)
    {
        var count = call.Int("val");
        call.Require(count is >= 1 and <= MostBoxes && state.boxPoints >= count * BoxPoints, Result.NewRaidBoxInvalid);
        state.boxPoints -= count * BoxPoints;
        var prizes = Draw(call, call.Random, count);
        prizes.ForEach(item => Rewards.Give(call.World, call.Player, item));
        call.Answer["open_rewards"] = prizes;
    }

    static List<ItemRef> Draw(Call call, Random random, int count) => DropBoxes.Draw(call.World, random, call.World.NewRaid.box, count);
}
