namespace Veylorn;

/// <summary>Friend offers that wait for an answer, and until when that number is current.</summary>
public sealed class FriendOfferedCount
{
    public int cnt, validtime;
}

/// <summary>The take-over id of the account; a password is set while <see cref="pass_validtime"/> is above 0.</summary>
public sealed class UserAccount
{
    public string account = "";
    public int pass_validtime;
}

/// <summary>What the player bought in a month.</summary>
public sealed class PurchaseHistory
{
    public string year_month = "";
    public int amount;
}

/// <summary>Another player's favourite character.</summary>
public sealed class FavoriteChara
{
    public int cid, beloved, beloved_lv;
}

/// <summary>A student's achievements.</summary>
public sealed class AchievementHistory
{
    public int succeeded, failed;

    public int GetSum() => succeeded + failed;
}
