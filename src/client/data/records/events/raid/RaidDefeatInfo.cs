namespace Veylorn;

/// <summary>How many raid bosses the player has defeated, and at which count the next reward waits.</summary>
public sealed class RaidDefeatInfo
{
    public int smash;
    /// <summary>Below 1 when no reward is left.</summary>
    public int next;
    public ItemDetail? next_reward;
}

/// <summary>The texts that tell what the last defeat brought.</summary>
public sealed class RaidRecord
{
    public string title = "";
    public string result = "";
    public string defeatBonus = "";
}

/// <summary>What only this client remembers of the raid.</summary>
public sealed class RaidClientData
{
    // The co-op panel counts up from these.
    public int last_combo_num;
    public int last_present_mana_cnt;
    public int last_anger_strength;

    public RaidInfo? coopRaidInfo;
    public int angerBossDamage;
    public int listUpdateTime;
}
