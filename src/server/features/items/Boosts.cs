using System.Text.Json;
using System.Text.Json.Nodes;

namespace Veylorn.Server;

/// <summary>Potions, statues and guides, which make the party stronger, quicker to learn or dearer for a while. A second one replaces the first.</summary>
public sealed class Boosts : Feature
{
    const int Statue = 21, SuperStatue = 22, AttackPotion = 23, LifePotion = 24, SpeedPotion = 25, FirstGuide = 26, LastGuide = 31;
    const int PotionSeconds = 600, StatueSeconds = 3600, ExpPercent = 150, PotionHp = 1000;
    const float PotionRate = 1.2f;

    /// <summary>The guides come in two kinds, each for three lengths of time.</summary>
    static readonly int[] GuideCosts = [130, 150], GuideDays = [3, 7, 30];

    public override void Map(Routes routes) => routes.Changes("/item/use", Use);

    public static void Use(Call call)
    {
        if (call.Int("item") == Covers.FeverFruit)
        {
            Covers.UseFruit(call);
            return;
        }
        var (item, running) = (call.Int("item"), call.Player.user.limited_param ??= new());
        call.Require(item is >= Statue and <= LastGuide, Result.ItemCannotUse);
        Rewards.PayItem(call, item, 1);
        var end = call.Now + PotionSeconds;
        switch (item)
        {
            case Statue or SuperStatue: running.exp_up = new() { time = call.Now + StatueSeconds }; break;
            case AttackPotion: running.atk = new() { time = end, rate = PotionRate }; break;
            case LifePotion: running.hp = new() { time = end, val = PotionHp }; break;
            case SpeedPotion: running.spd = new() { time = end, rate = PotionRate }; break;
            default:
                var (kind, length) = Math.DivRem(item - FirstGuide, GuideDays.Length);
                running.cost = new() { time = call.Now + GuideDays[length] * Calendar.DaySeconds, val = GuideCosts[kind] };
                break;
        }
    }

    /// <summary>What a party may cost. A guide gives at least one more than the rank does.</summary>
    public static int CostLimit(Call call) =>
        call.Player.user is var user && user.limited_param?.cost is { } guide && guide.time > call.Now ? Math.Max(guide.val, user.costMax + 1) : user.costMax;

    /// <summary>The battle learns of the potions from its rule.</summary>
    public static JsonObject AddTo(object rule, Call call)
    {
        var (boosted, running) = (JsonSerializer.SerializeToNode(rule, Answer.Json)!.AsObject(), call.Player.user.limited_param);
        if (running?.atk?.time > call.Now)
            boosted["limited_atk_rate"] = running.atk.rate;
        if (running?.hp?.time > call.Now)
            boosted["limited_hp_val"] = running.hp.val;
        if (running?.spd?.time > call.Now)
            boosted["limited_spd_rate"] = running.spd.rate;
        return boosted;
    }

    /// <summary>What the characters learn in a battle that cost AP.</summary>
    public static int RaiseExp(Call call, Battle battle, int exp) =>
        battle.stamina > 0 && call.Player.user.limited_param?.exp_up?.time > call.Now ? exp * ExpPercent / 100 : exp;
}

public sealed partial class Profile
{
    public RunningBoosts? limited_param;
}

public sealed class RunningBoosts
{
    public Boost? atk, hp, spd, exp_up, cost;
}

public sealed class Boost
{
    /// <summary>When it ends.</summary>
    public int time;
    public int val;
    public float rate;
}
