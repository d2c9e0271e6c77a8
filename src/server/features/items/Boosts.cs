namespace Veylorn.Server;

/// <summary>Potions and statues, which make the party stronger or quicker to learn for a while. A second one replaces the first.</summary>
public sealed class Boosts : Feature
{
    const int Statue = 21, SuperStatue = 22, AttackPotion = 23, LifePotion = 24, SpeedPotion = 25;
    const int PotionSeconds = 600, StatueSeconds = 3600, ExpPercent = 150;

    public override void Map(Routes routes) => routes.Changes("/item/use", Use);

    public static void Use(Call call)
    {
        var (item, running) = (call.Int("item"), call.Player.user.limited_param ??= new());
        call.Require(item is >= Statue and <= SpeedPotion, Result.ItemCannotUse);
        Rewards.PayItem(call, item, 1);
        var end = call.Now + PotionSeconds;
        switch (item)
        {
            case Statue or SuperStatue: running.exp_up = new() { time = call.Now + StatueSeconds }; break;
            case AttackPotion: running.atk = new() { time = end, rate = ATKRATE }; break;
            case LifePotion: running.hp = new() { time = end, val = 1000 }; break;
            case SpeedPotion: running.spd = new() { time = end, rate = ATKRATE }; break;
        }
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
    public Boost? atk, hp, spd, exp_up;
}

public sealed class Boost
{
    /// <summary>When it ends.</summary>
    public int time;
    public int val;
    public float rate;
}
