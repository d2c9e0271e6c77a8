/*
 * Uses up an item and starts the boost that belongs to it, then answers what the running boosts
 * change. Use writes one slot of the profile's limited_param with a start and an end. AddTo,
 * IsStrengthened, CostLimit and RaiseExp only read these slots and compare the end with the call's
 * time, so a boost stops working without anything having to clear it.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Veylorn.Server;

/// <summary>Potions, statues and guides, which make the party stronger, quicker to learn or larger for a while. A second one replaces the first.</summary>
public sealed class Boosts : Feature
{
    /// <summary>
    /// Use relies on the order: 26 to 28 are the silver guides, 29 to 31 the gold ones, each three
    /// in the order of GuideDays.
    /// </summary>
    const int Statue = 21, SuperStatue = 22, AttackPotion = 23, LifePotion = 24, SpeedPotion = 25, SilverGuide = 26, GoldGuide = 29, LastGuide = 31;
    const int SilverCost = 130, GoldCost = 150;
    /// <summary>
    /// ExpPercent is applied in whole numbers, so 101 points become 151.
    /// </summary>
    const int PotionSeconds = 600, StatueSeconds = 3600, ExpPercent = 150, PotionHp = 1000;
    const float PotionRate = 1.2f;

    static readonly int[] GuideDays = [3, 7, 30];

    public override void Map(Routes routes) => routes.Changes("/item/use", Use);

    public static void Use(Call call)
    {
        // The fruit lies outside the range below and is handed on whole, before any boost is
        // touched.
        if (call.Int("item") == ItemId.SuperApFruit)
        {
            Covers.UseFruit(call);
            return;
        }
        var (item, running) = (call.Int("item"), call.Player.user.limited_param ??= new());
        // Has to come before the payment. It also lets the default branches below take whatever is
        // left, 26 to 31, for a guide.
        call.Require(item is >= Statue and <= LastGuide, Result.ItemCannotUse);
        Rewards.PayItem(call, item, 1);
        // The remainder gives both metals the same lengths: 27 and 30 both come to index 1 and
        // last 7 days.
        var (since, end) = (call.Now, call.Now + item switch
        {
            Statue or SuperStatue => StatueSeconds,
            AttackPotion or LifePotion or SpeedPotion => PotionSeconds,
            _ => GuideDays[(item - SilverGuide) % 3] * Calendar.DaySeconds,
        });
        // A new object fills the slot, so the time left on an earlier boost is lost and not added.
        // Both statues share one slot, and so do the guides: silver used while gold runs lowers
        // the limit from 150 to 130.
        switch (item)
        {
            case Statue or SuperStatue: running.exp_up = new() { since = since, time = end }; break;
            case AttackPotion: running.atk = new() { since = since, time = end, rate = PotionRate }; break;
            case LifePotion: running.hp = new() { since = since, time = end, val = PotionHp }; break;
            case SpeedPotion: running.spd = new() { since = since, time = end, rate = PotionRate }; break;
            default: running.cost = new() { since = since, time = end, val = item < GoldGuide ? SilverCost : GoldCost }; break;
        }
    }

    /// <summary>The battle learns of the potions from its rule.</summary>
    public static JsonObject AddTo(object rule, Call call)
    {
        // Serializing makes a separate object, so the rule passed in stays unchanged. A missing
        // boost yields null, which is never greater than the time, and its field is left out.
        var (boosted, running) = (JsonSerializer.SerializeToNode(rule, Answer.Json)!.AsObject(), call.Player.user.limited_param);
        if (running?.atk?.time > call.Now)
            boosted["limited_atk_rate"] = running.atk.rate;
        if (running?.hp?.time > call.Now)
            boosted["limited_hp_val"] = running.hp.val;
        if (running?.spd?.time > call.Now)
            boosted["limited_spd_rate"] = running.spd.rate;
        return boosted;
    }

    /// <summary>Whether a potion or a statue is at work. A guide doesn't count.</summary>
    public static bool IsStrengthened(Call call) =>
        call.Player.user.limited_param is { } running && new[] { running.atk, running.hp, running.spd, running.exp_up }.Any(boost => boost?.time > call.Now);

    /// <summary>A guide lifts the party's limit to its own, and a higher one by 1.</summary>
    public static int CostLimit(Call call) =>
        call.Player.user is { limited_param.cost: { } guide } user && guide.time > call.Now ? Math.Max(guide.val, user.costMax + 1) : call.Player.user.costMax;

    /// <summary>What the characters learn in a battle that cost AP.</summary>
    public static int RaiseExp(Call call, Battle battle, int exp) =>
        battle.stamina > 0 && call.Player.user.limited_param?.exp_up?.time > call.Now ? exp * ExpPercent / 100 : exp;
}

public sealed partial class Profile
{
    /// <summary>
    /// Null until the player first uses an item that gets as far as the boosts, so readers must
    /// allow for that.
    /// </summary>
    public RunningBoosts? limited_param;
}

public sealed partial class Battle
{
    public bool isBoosted;
}

public sealed class RunningBoosts
{
    public Boost? atk, hp, spd, exp_up, cost;

    /// <summary>
    /// OfType drops the empty slots. A boost that has run out is still among them if it is still in
    /// its slot.
    /// </summary>
    public IEnumerable<Boost> All() => new[] { atk, hp, spd, exp_up, cost }.OfType<Boost>();
}

public sealed class Boost : TimedBenefit
{
    /// <summary>When it ends.</summary>
    public int time;
    /// <summary>
    /// Used by the life potion and the guides; the attack and speed potions use rate, and a statue
    /// sets neither.
    /// </summary>
    public int val;
    public float rate;

    /// <summary>
    /// The second of the end no longer counts, in step with the comparisons in Boosts.
    /// </summary>
    protected override bool Runs(int now) => now < time;
    protected override void Move(int seconds) => time += seconds;
}
