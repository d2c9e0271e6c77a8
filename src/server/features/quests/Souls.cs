namespace Veylorn.Server;

/// <summary>Souls come back with time, as AP do, or at once for a fruit or a stone.</summary>
public sealed class Souls : Feature
{
    const int Fruit = 2, SuperFruit = 5, SoulsInFruit = 3;

    public override void Map(Routes routes) => routes.Changes("/user/recover_bp", Recover);

    static void Recover(Call call)
    {
        var (user, paysItem, item) = (call.Player.user, call.Int("type") == 1, call.Int("item_id"));
        call.Require(user.pwrRefillTime > call.Now, Result.FullSouls);
        call.Require(paysItem ? item is Fruit or SuperFruit : call.Int("type") == 0, Result.ItemCannotUse);
        if (paysItem)
            Rewards.PayItem(call, item, 1);
        else
            Rewards.PayStones(call, 1);
        user.pwrRefillTime = paysItem && item == Fruit ? Math.Max(call.Now, user.pwrRefillTime - SoulsInFruit * call.World.Constants.power_recover) : call.Now;
    }
}
