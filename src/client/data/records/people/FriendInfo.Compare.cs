/*
 * Supplies comparison methods for sorting friends by login time, level, HP, attack or job, in
 * either direction. The Up and Down methods fix the direction and have the signature that a list
 * sort expects. All but the login orders meet in Compare, which settles null entries first, then
 * deleted accounts, then the key, and last the login time.
 */
namespace Veylorn;

// The orders of friend lists. Deleted accounts come last whichever way a list is sorted, and equal friends follow
// their last login, the latest first.
public sealed partial class FriendInfo
{
    public static int CompareLoginTimeUp(FriendInfo? a, FriendInfo? b) => CompareLoginTime(a, b, true);
    public static int CompareLoginTimeDown(FriendInfo? a, FriendInfo? b) => CompareLoginTime(a, b, false);
    public static int CompareLvUp(FriendInfo? a, FriendInfo? b) => CompareLv(a, b, true);
    public static int CompareLvDown(FriendInfo? a, FriendInfo? b) => CompareLv(a, b, false);
    public static int CompareHpUp(FriendInfo? a, FriendInfo? b) => CompareHp(a, b, true);
    public static int CompareHpDown(FriendInfo? a, FriendInfo? b) => CompareHp(a, b, false);
    public static int CompareAtkUp(FriendInfo? a, FriendInfo? b) => CompareAtk(a, b, true);
    public static int CompareAtkDown(FriendInfo? a, FriendInfo? b) => CompareAtk(a, b, false);
    public static int CompareJobUp(FriendInfo? a, FriendInfo? b) => CompareJob(a, b, true);
    public static int CompareJobDown(FriendInfo? a, FriendInfo? b) => CompareJob(a, b, false);

    /// <summary>
    /// A friend without a card counts as level 0.
    /// </summary>
    public static int CompareLv(FriendInfo? a, FriendInfo? b, bool up) => Compare(a, b, up, friend => friend.card?.lv ?? 0);

    /// <summary>
    /// The status is calculated for both friends at each comparison, so sorting a long list repeats
    /// that work many times.
    /// </summary>
    public static int CompareHp(FriendInfo? a, FriendInfo? b, bool up) =>
        Compare(a, b, up, friend => BtlCharaUtil.CalcStatusParam(friend).hp);

    public static int CompareAtk(FriendInfo? a, FriendInfo? b, bool up) =>
        Compare(a, b, up, friend => BtlCharaUtil.CalcStatusParam(friend).atk);

    public static int CompareJob(FriendInfo? a, FriendInfo? b, bool up) => Compare(a, b, up, JobRank);

    public static int CompareLoginTime(FriendInfo? a, FriendInfo? b, bool up)
    {
        if (a is null || b is null)
            return CompareNull(a, b);
        return up ? a.lasttime.CompareTo(b.lasttime) : b.lasttime.CompareTo(a.lasttime);
    }

    /// <summary>True when exactly one of the two is deleted; the value then puts it last.</summary>
    public static bool CheckDeleteFriendCompare(FriendInfo a, FriendInfo b, out int value)
    {
        // False sorts before true, so a deleted a against an active b gives 1. Two deleted friends
        // give 0 and go on to be compared by key.
        value = a.IsDeletedAccount().CompareTo(b.IsDeletedAccount());
        return value != 0;
    }

    static int Compare(FriendInfo? a, FriendInfo? b, bool up, Func<FriendInfo, int> keyOf)
    {
        if (a is null || b is null)
            return CompareNull(a, b);
        if (CheckDeleteFriendCompare(a, b, out var deleted))
            return deleted;
        var order = keyOf(a).CompareTo(keyOf(b));
        // Ties ignore the direction, so the latest login leads in both orders.
        if (order == 0)
            return b.lasttime.CompareTo(a.lasttime);
        // Only the key is reversed. Levels 10 and 20 give -1: upwards a comes first, downwards the
        // sign flips and b does.
        return up ? order : -order;
    }

    /// <summary>
    /// Puts null last in both directions; two nulls are equal.
    /// </summary>
    static int CompareNull(FriendInfo? a, FriendInfo? b) => (a is null).CompareTo(b is null);

    /// <summary>
    /// The cast to uint turns a negative job into a huge number, so one test covers both ends of
    /// the table. Jobs outside it rank last upwards and first downwards.
    /// </summary>
    static int JobRank(FriendInfo friend) =>
        (int)(friend.card?.JobType ?? JOB_TYPE.MAX) is var job && (uint)job < (uint)Constants.JobSortPriority.Length
            ? Constants.JobSortPriority[job]
            : int.MaxValue;
}
