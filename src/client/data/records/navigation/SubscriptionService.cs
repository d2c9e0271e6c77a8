namespace Veylorn;

/// <summary>The services of the VIP pass; each is null until the player first had it.</summary>
public sealed class SubscriptionService
{
    /// <summary>When a service runs, in server time; the end second no longer belongs to it.</summary>
    public sealed class ServiceRange
    {
        const int Day = 86400;

        public int start_time;
        public int expiration_time;

        public int Start => start_time;
        public int End => expiration_time;

        public bool IsValid(int time) => start_time <= time && time < expiration_time;

        /// <summary>It does not run yet, but will within a day.</summary>
        public bool IsPreviousDay(int time) => !IsValid(time) && start_time - time is >= 0 and <= Day;

        public bool IsLastDay(int time) => expiration_time - time is >= 0 and <= Day;

        /// <summary>Month and day of the last second in which the service runs.</summary>
        public string GetEndDateString() => DataManager.GetTimeText4(expiration_time - 1);
    }

    public ServiceRange? vip_ap_boost;
    public ServiceRange? vip_max_speed;
    public ServiceRange? vip_auto_reinforce;
    public ServiceRange? vip_daily_mission_bonus;
    public ServiceRange? vip_headquarters_bonus;
    public ServiceRange? vip_sortie_bonus;
    /// <summary>The player's own card as a helper.</summary>
    public ServiceRange? vip_self_friend;
}
