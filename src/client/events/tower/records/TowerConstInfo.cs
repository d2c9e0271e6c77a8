namespace Veylorn;

/// <summary>The prices and limits of the tower.</summary>
public sealed class TowerConstInfo
{
    public int tower_ticket_init, tower_ticket_max, tower_open_add_ticket, tower_ticket_limit_time;
    public int recover_ticket, recover_ticket_use_stone;
    /// <summary>Seconds for which a key or stones open the tower.</summary>
    public int recover_open_time;
    public int tower_open_use_key, tower_open_use_stone;
    /// <summary>The player's level from which the tower can be played.</summary>
    public int tower_play_border_lv;

    public int GetTowerOpenUserRank() => tower_play_border_lv;
    public int GetTowerOpenUseKeyNum() => tower_open_use_key;
    public int GetTowerOpenUseStoneNum() => tower_open_use_stone;
    public int GetItemUseTowerOpenSec() => recover_open_time;
    public int GetTowerOpenRecoverTicketNum() => tower_open_add_ticket;
    public int GetStoneUseRecoverTicketNum() => recover_ticket;
    public int GetTicketRecoverUseStoneNum() => recover_ticket_use_stone;

    /// <summary>How long a challenge is taken to last, for the warning before a late purchase.</summary>
    public int GetChallengeAssumedTimeSec() => tower_ticket_limit_time;

    /// <summary>What the start of a floor costs.</summary>
    public static int GetChallengeTicketNum() => 1;

    /// <summary>Unlike stones, a key brings back a single ticket, but it also opens the tower anew.</summary>
    public static int GetUseKeyRecoverTicketNum() => 1;
    public static int GetTicketRecoverUseKeyNum() => 1;
}
