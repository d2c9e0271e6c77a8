/*
 * Opens and closes the single battle that a player can have against a raid boss. Begin departs as
 * for a quest, marks the battle with its kind and boss, and writes the enemy and the rules into
 * the answer. End accepts a result only for that mark and clears the battle; what the damage does
 * to the boss is left to the caller.
 */
using System.Text.Json;

namespace Veylorn.Server;

/// <summary>The way into a battle against one boss, and out of it.</summary>
static class RaidBattles
{
    public const int Field = 7;
    const int Won = 1, TimeUp = 2;

    public static void Begin(Call call, RaidBattle kind, int bossId, object boss, object rule)
    {
        var battle = QuestCalls.Depart(call);
        (battle.raid, battle.raidBoss) = (kind, bossId);
        call.Answer["battleInfo"] = new
        {
            id = bossId, timestamp = call.Now, bg = Field, chara = "[]", rule = Boosts.AddTo(rule, call),
            eneset = JsonSerializer.Serialize(new[] { new { boss = true, enemy = new[] { boss } } }, Answer.Json),
        };
    }

    /// <summary>The battle counts whenever it ends, also after the event.</summary>
    /// <returns>Whether it was won.</returns>
    public static bool End(Call call, RaidBattle kind, ItemRef? treasure = null)
    {
        var battle = call.Player.battle;
        // Kind and boss must both match. As the battle is cleared below, a result sent twice is
        // refused the second time.
        call.Require(battle?.raid == kind && battle.raidBoss == call.Int("bid"), Result.BattleAlreadyUsedData);
        call.Require(call.Int("res") is >= 0 and <= TimeUp, Result.WrongFormat);
        call.Player.battle = null;
        call.Answer["earns"] = new { exp = 0, chara_exp = 0, gold = 0 };
        // A defeat or a timeout ends here with the zero earnings set above; only a win is paid
        // out.
        if (call.Int("res") != Won)
            return false;
        QuestCalls.PayOut(call, battle!, treasure is null ? [] : [treasure]);
        return true;
    }
}
