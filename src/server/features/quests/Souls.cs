/*
 * Keeps a player's souls as one moment, user.pwrRefillTime, when they are full again. Each missing
 * soul puts it power_recover seconds further off. Spend pushes it on, Return pulls it back but not
 * before now, and Recover makes sure that souls are missing before Pay takes anything.
 */
namespace Veylorn.Server;

/// <summary>Souls come back with time, as AP do, or at once for a fruit or a stone.</summary>
public sealed class Souls : Feature
{
    const int SoulsInFruit = 3;

    public override void Map(Routes routes) => routes.Changes("/user/recover_bp", Recover);

    public static void Spend(Call call, int souls)
    {
        var (user, seconds) = (call.Player.user, call.World.Constants.power_recover);
        // A moment already past counts as now. With at most 5 souls at 100 seconds each and 2
        // missing, 3 more give now + 500 and pass; 4 are refused.
        var full = Math.Max(user.pwrRefillTime, call.Now) + souls * seconds;
        call.Require(souls == 0 || full <= call.Now + user.powerMax * seconds, Result.NotEnoughSouls);
        user.pwrRefillTime = full;
    }

    public static void Return(Call call, int souls) =>
        call.Player.user.pwrRefillTime = Math.Max(call.Now, call.Player.user.pwrRefillTime - souls * call.World.Constants.power_recover);

    /// <returns>The fruit that was paid; 0 for a stone.</returns>
    public static int Pay(Call call)
    {
        var (paysItem, item) = (call.Int("type") == 1, call.Int("item_id"));
        call.Require(paysItem ? item is ItemId.SoulFruit or ItemId.SuperSoulFruit : call.Int("type") == 0, Result.ItemCannotUse);
        if (paysItem)
            Rewards.PayItem(call, item, 1);
        else
            Rewards.PayStones(call, 1);
        return paysItem ? item : 0;
    }

    static void Recover(Call call)
    {
        var user = call.Player.user;
        call.Require(user.pwrRefillTime > call.Now, Result.FullSouls);
        if (Pay(call) == ItemId.SoulFruit)
            Return(call, SoulsInFruit);
        else
            user.pwrRefillTime = call.Now;
    }
}
