namespace Veylorn.Server;

/// <summary>AP and souls when the machine's clock is set to another day.</summary>
public static class Refills
{
    /// <summary>
    /// A clock that is set back takes none away: as many are missing as before. Once it is right again, the days between count as
    /// no time, or they would fill up what was spent an hour ago.
    /// </summary>
    public static void FollowClock(GameWorld world, Player player, int now)
    {
        var (user, jump) = (player.user, now - player.latest);
        var shift = jump <= -Calendar.DaySeconds ? jump : player.clockSetBack > 0 && jump >= player.clockSetBack ? player.clockSetBack : 0;
        player.clockSetBack -= shift;
        user.stmRefillTime = Math.Min(user.stmRefillTime + shift, now + user.staminaMax * world.Constants.stamina_recover);
        user.pwrRefillTime = Math.Min(user.pwrRefillTime + shift, now + user.powerMax * world.Constants.power_recover);
    }
}

public sealed partial class Player
{
    /// <summary>By how many seconds the clock is behind one that was believed before.</summary>
    public int clockSetBack;
}
