/*
 * Gathers what the helper screen needs for the current battle type: the two stored lists, their
 * expiry, the friend test and the two requests that refill them. Current reads the stores anew, so
 * it must be taken again after an answer, as an earlier record may hold the old lists. Candidates
 * turns the lists into the offer, through Drawn or All as friend_remove says, without deleted
 * accounts and with one entry per uid.
 */
using static Veylorn.ClientData;
using static Veylorn.PanelHelperSelect;

namespace Veylorn;

/// <summary>Where the helpers of a kind of battle come from: the vortex and the tower have lists of their own.</summary>
sealed record HelperSource(
    eHelperSelectState Query, PartyManager.ListType ListType, FriendInfo[]? Friends, FriendInfo[]? Helpers, int ValidUntil,
    Predicate<int> IsFriend, Action<Action<DP_RESULT>, bool> AskForFriends, Action<Action<DP_RESULT>> AskForHelpers)
{
    /// <summary>The lists as the stores hold them at this moment.</summary>
    public static HelperSource Current
    {
        get
        {
            // The earlier expiry counts: helpers valid until 1000 and friends until 900 give 900.
            // Battle types other than Uzu and Tower share the ordinary lists.
            var (battle, user, server) = (DataManager.battle, DataManager.user, DataManager.accessor);
            return DataManager.clientData.battleType switch
            {
                BattleType.Uzu => new(eHelperSelectState.QueryUzuList, PartyManager.ListType.BattleUzuHelperList, battle.uzuFriendList, battle.uzuHelperList,
                    Math.Min(battle.uzuHelperValidTime, battle.uzuFriendListExpire), battle.isUzuFriend, server.getUzuFriendList, server.getUzuHelperList),
                BattleType.Tower => new(eHelperSelectState.QueryTowerList, PartyManager.ListType.BattleTowerHelperList, battle.towerFriendList, battle.towerHelperList,
                    Math.Min(battle.towerHelperValidTime, battle.towerFriendListExpire), battle.isTowerFriend, server.getTowerFriendList, server.getTowerHelperList),
                _ => new(eHelperSelectState.QueryList, PartyManager.ListType.BattleHelperList, user.friendList, battle.helper,
                    Math.Min(battle.helperValidTime, user.FriendListExpire), user.isFriend, server.getFriendList, server.getHelperList),
            };
        }
    }

    /// <summary>
    /// An empty list counts as fetched, a null one does not. The moment of expiry itself is still
    /// fresh.
    /// </summary>
    public bool IsFresh => Friends is not null && Helpers is not null && ValidUntil >= DataManager.getServerTime();

    /// <summary>
    /// Teachers and students belong to the ordinary lists, not to those of Uzu or Tower.
    /// </summary>
    bool HasMentors => Query == eHelperSelectState.QueryList;
    static TeacherData Mentoring => DataManager.teacher.data;

    /// <param name="entryTime">The player's own pair stays on offer if its pass ends while he is choosing.</param>
    public List<FriendInfo> Candidates(int entryTime) =>
        [.. (DataManager.config.friend_remove ? Drawn() : All(entryTime)).Where(one => !one.IsDeletedAccount()).DistinctBy(one => one.uid)];

    IEnumerable<FriendInfo> All(int entryTime)
    {
        var own = DataManager.navigation.IsValidOwnHelper(entryTime) && DataManager.clientData.GetOwnHelperDuo() is { } pair && pair.IsHelperEnable()
            ? pair.CreateFriendInfo()
            : null;
        FriendInfo?[] mentors = HasMentors ? [Mentoring.teacherInfo, .. Mentoring.studentList ?? []] : [];
        // The order matters, because DistinctBy keeps the first entry of a uid: the own pair wins
        // over a friend, and a friend over a mentor.
        FriendInfo?[] all = [own, .. Friends ?? [], .. mentors, .. (Helpers ?? []).Where(one => !one.isFriend)];
        return all.OfType<FriendInfo>();
    }

    /// <summary>Friends take turns like strangers. A friendship or a lesson may have ended since the draw.</summary>
    IEnumerable<FriendInfo> Drawn()
    {
        foreach (var one in Helpers ?? [])
        {
            // Somebody drawn as a friend who no longer is one stays only through a teacher or
            // student tie.
            if (one.isFriend && !IsFriend(one.uid) && !(HasMentors && one.IsTeacherStudent()))
                continue;
            if (one.isFriend && HasMentors)
            {
                // &= can clear a flag but never set one, and it changes the stored entry itself.
                one.isTeacher &= Mentoring.teacherInfo is not null;
                one.isStudent &= Mentoring.studentList?.Any(student => student.uid == one.uid) ?? false;
            }
            yield return one;
        }
    }
}
