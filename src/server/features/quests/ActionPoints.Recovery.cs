/*
 * Recover checks that there is room below twice the maximum, takes the price, and leaves the
 * adding to Gain, which Battles.PayOut also uses. AP have no counter of their own: up to the
 * maximum they follow from stmRefillTime, and only the surplus is stored, in staminaOver.
 */
namespace Veylorn.Server;

// Stones, fruit and adverts add AP, beyond the maximum and up to twice as much.
public sealed partial class ActionPoints
{
    const int ByStone = 0, ByItem = 1, ByAdvert = 2;

    public override void TellProgress(Call call) => call.Answer.Add(NodeType.AdvertAp, Proc.Replace, AdvertsOfToday(call));

    public static void Recover(Call call)
    {
        var (full, constants) = (call.Player.user.staminaMax, call.World.Constants);
        var room = 2 * full - Have(call);
        call.Require(room > 0, Result.FullStamina);
        switch (call.Int("type"), call.Int("item_id"))
        {
            case (ByStone, _):
                Rewards.PayStones(call, 1);
                Gain(call, full);
                break;
            case (ByItem, ItemId.ApFruit):
                Rewards.PayItem(call, ItemId.ApFruit, 1);
                Gain(call, full);
                break;
            case (ByItem, ItemId.ApSlice):
                var count = call.Int("use_cnt", 1);
                call.Require(count > 0, Result.WrongFormat);
                // The last slice must still find room, though part of it may be lost: at 10 AP
                // each and room for 25, 3 slices pass and 4 don't. The long keeps a huge count
                // from overflowing.
                call.Require((count - 1) * (long)constants.cut_stamina_recover < room, Result.TooManyRecoverItems);
                Rewards.PayItem(call, ItemId.ApSlice, count);
                Gain(call, count * constants.cut_stamina_recover);
                break;
            case (ByAdvert, _):
                // Stored before it is counted up, because AdvertsOfToday may return a new object
                // that the player doesn't hold yet.
                var views = call.Player.apAdverts = AdvertsOfToday(call);
                call.Require(views.daily_cnt < constants.adreawrd_recover_ap_daily_max, Result.RecoverApCountLimit);
                views.daily_cnt++;
                Gain(call, constants.adreawrd_recover_ap_value);
                call.Answer.Add(NodeType.AdvertAp, Proc.Replace, views);
                break;
            default:
                throw new Refusal(Result.ItemCannotUse);
        }
    }

    public static void Gain(Call call, int points)
    {
        var user = call.Player.user;
        var total = Math.Min(Have(call) + points, 2 * user.staminaMax);
        user.staminaOver = Math.Max(total - user.staminaMax, 0);
        // Full means a refill time of now; below that, it moves closer by the seconds that the
        // points would have taken.
        user.stmRefillTime = total >= user.staminaMax ? call.Now : user.stmRefillTime - points * call.World.Constants.stamina_recover;
    }

    static int Have(Call call) => call.Player.user.staminaMax - Missing(call.World, call.Player, call.Now) + call.Player.user.staminaOver;

    static AdvertViews AdvertsOfToday(Call call)
    {
        var tomorrow = Calendar.EndOfDay(call.Now) + 1;
        // A count with another reset_time is not from today, and gives way to one that starts at
        // 0.
        return call.Player.apAdverts.reset_time == tomorrow ? call.Player.apAdverts : new() { reset_time = tomorrow };
    }
}

public sealed class AdvertViews
{
    public int daily_cnt, reset_time;
}

public sealed partial class Player
{
    public AdvertViews apAdverts = new();
}
