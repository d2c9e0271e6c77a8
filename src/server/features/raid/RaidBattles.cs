using System.Text.Json;

namespace Veylorn.Server;

/// <summary>The way into a battle against one boss, and out of it.</summary>
static class RaidBattles
{
    public const int Field = 7;

    public static void Begin(Call call, RaidBattle kind, int bossId, int souls, object boss, object rule)
    {
        var battle = Battles.Begin(call);
        (battle.raid, battle.raidBoss, battle.souls) = (kind, bossId, souls);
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
        call.Require(battle?.raid == kind && battle.raidBoss == call.Int("bid"), Result.BattleAlreadyUsedData);
        if (!Battles.End(call))
            return false;
        Battles.PayOut(call, battle!, treasure is null ? [] : [treasure]);
        return true;
    }
}
