namespace Veylorn;

/// <summary>What the player wants to be told of while the game is not in sight.</summary>
[Flags]
public enum OPTION_FLAGS
{
    NOTIFY_RAID_RESCUE = 1,
    USE_PUSH_NOTIFY = 2,
    NOTIFY_FULL_RECOVER = 4,
    NOTIFY_SEARCH_FINISH = 8,
    NOTIFY_TEACHER = 16,
    NOTIFY_VIP_PURCHASE = 32,
}
