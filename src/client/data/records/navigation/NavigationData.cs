namespace Veylorn;

/// <summary>What the server tells about bonuses, plans and services together with the player.</summary>
public sealed class NavigationData
{
    public bool view = true;
    public bool isEvent;
    public string url = "";
    public string img = "";
    public ExpBonus? exp_bonus;
    /// <summary>The login bonuses of the player's plans, one each.</summary>
    public VipLoginBonus[]? vip_bonus;
    /// <summary>Every plan ever bought, as "vip" and its number in three digits.</summary>
    public string[]? vip_history;
    public SubscriptionService? vip_service;
}
