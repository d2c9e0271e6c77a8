namespace Veylorn;

/// <summary>The services of the VIP pass; each is null until the player first had it.</summary>
public sealed class SubscriptionService
{
    /// <summary>When a service runs, in server time; the end second no longer belongs to it.</summary>
    public sealed class ServiceRange
    {
        public int start_time;
        public int expiration_time;

        public int Start => start_time;
        public int End => expiration_time;

        public bool IsValid(int time) => start_time <= time && time < expiration_time;
    }

    public ServiceRange? vip_ap_boost;
    public ServiceRange? vip_max_speed;
    public ServiceRange? vip_auto_reinforce;
    public ServiceRange? vip_daily_mission_bonus;
    public ServiceRange? vip_headquarters_bonus;
    public ServiceRange? vip_sortie_bonus;
    public ServiceRange? vip_self_friend;
}
