/*
 * Keeps the lists of people around the player: friends, lenders and helpers for the modes of play,
 * friend offers, students and the teacher. Friend, lender and helper nodes share one path:
 * HasPeople checks the list, People combines it with the held one according to the procedure, and
 * ValidTime reads the expiry that DataAccessor later compares with the server time. The relation
 * flags on a friend depend on the teacher store, so they are set when lenders are read and updated
 * again through user when students or the teacher change.
 */
using static Veylorn.DataManager;
using static Veylorn.RES_PROC;

namespace Veylorn;

// Friends, helpers, teacher and students.
static partial class ServerNodes
{
    static bool TakeFriends(RES_PROC proc, Dictionary<string, object?> data)
    {
        if (!HasPeople(data))
            return false;
        // An unknown procedure leaves the list alone, but the relationships are still checked
        // below and the node still counts as taken.
        if (Enum.IsDefined(proc))
        {
            user.friendList = People(proc, user.friendList, data, friend => friend.isFriend = true);
            user.player?.friendCnt = user.friendList.Length;
            // A node without a time keeps the former expiry.
            user.FriendListExpire = ValidTime(data) ?? user.FriendListExpire;
        }
        user.CheckRelationship();
        return true;
    }

    static bool TakeUzuFriends(RES_PROC proc, Dictionary<string, object?> data) =>
        TakeLenders(proc, data, ref battle.uzuFriendList, ref battle.uzuFriendListExpire);

    static bool TakeTowerFriends(RES_PROC proc, Dictionary<string, object?> data) =>
        TakeLenders(proc, data, ref battle.towerFriendList, ref battle.towerFriendListExpire);

    /// <summary>The friends whose cards can be borrowed for one mode of play.</summary>
    static bool TakeLenders(RES_PROC proc, Dictionary<string, object?> data, ref FriendInfo[]? friends, ref int validTime)
    {
        if (!HasPeople(data))
            return false;
        // Both values are worked out before either is assigned, so a failure while reading one
        // can't leave a new list with an old expiry.
        if (Enum.IsDefined(proc))
            (friends, validTime) = (People(proc, friends, data, MarkRelation), ValidTime(data) ?? validTime);
        return true;
    }

    static bool TakeHelpers(RES_PROC proc, Dictionary<string, object?> data) =>
        TakeOffered(proc, data, ref battle.helperMaster, ref battle.helperValidTime);

    static bool TakeUzuHelpers(RES_PROC proc, Dictionary<string, object?> data) =>
        TakeOffered(proc, data, ref battle.uzuHelperMaster, ref battle.uzuHelperValidTime);

    static bool TakeTowerHelpers(RES_PROC proc, Dictionary<string, object?> data) =>
        TakeOffered(proc, data, ref battle.towerHelperMaster, ref battle.towerHelperValidTime);

    static bool TakeOffered(RES_PROC proc, Dictionary<string, object?> data, ref FriendInfo[]? helpers, ref int validTime)
    {
        if (!HasPeople(data))
            return false;
        // Helpers are only set, not appended or removed. Without a time in the node they are valid
        // until the present server time, whereas friends would keep their former expiry.
        if (Sets(proc))
            (helpers, validTime) = (People(proc, helpers, data, _ => { }), ValidTime(data) ?? getServerTime());
        return true;
    }

    /// <summary>
    /// The key must be there, though its value may be null. People relies on this check, because it
    /// reads the key without testing for it.
    /// </summary>
    static bool HasPeople(Dictionary<string, object?> data) => data.TryGetValue("list", out var list) && list is null or List<object?>;

    static int? ValidTime(Dictionary<string, object?> data) => data.TryGetValue("validtime", out var time) ? Json.ToConvertInt32(time) : null;

    /// <summary>The people after the node. An overriding one carries the single entry that has changed; it comes last.</summary>
    static FriendInfo[] People(RES_PROC proc, FriendInfo[]? held, Dictionary<string, object?> data, Action<FriendInfo> mark)
    {
        var listed = Json.ToRecords<FriendInfo>(data["list"]);
        // Removal needs only the uids, so it returns before cards are updated and friends are
        // marked.
        if (proc == REMOVE)
            return Without(held, listed, friend => friend.uid);
        foreach (var friend in listed)
        {
            friend.card?.update();
            mark(friend);
        }
        // With uids 1, 2, 3 held and a changed 2 in the node, OVERRIDE gives 1, 3, 2, while APPEND
        // puts the new 2 in its old place and gives 1, 2, 3. REPLACE takes the node's list as it
        // is.
        return proc switch
        {
            OVERRIDE => [.. Without(held, listed, friend => friend.uid), .. listed.Take(1)],
            APPEND => Merge(held, listed, friend => friend.uid),
            _ => listed,
        };
    }

    static void MarkRelation(FriendInfo friend)
    {
        friend.isFriend = true;
        // A player with students is matched against those only, and isTeacher stays untouched.
        // Otherwise the friend is compared with the teacher; with no teacher held the comparison
        // is false.
        if (teacher.data.studentList is { Length: > 0 } students)
            friend.isStudent = students.Any(student => student.uid == friend.uid);
        else
            friend.isTeacher = teacher.data.teacherInfo?.uid == friend.uid;
    }

    static bool TakeFriendOffers(RES_PROC proc, Dictionary<string, object?> data)
    {
        if (!Sets(proc))
            return true;
        // Offers gives null for a key that is missing or has another shape, so each of the three
        // lists can be sent without disturbing the others.
        user.offeredList = Offers("list") ?? user.offeredList;
        user.offeredUzuList = Offers("uzu") ?? user.offeredUzuList;
        user.offeredTowerList = Offers("tower") ?? user.offeredTowerList;
        user.OfferedListExpire = ValidTime(data) ?? user.OfferedListExpire;
        return true;

        FriendInfo[]? Offers(string key)
        {
            if (!data.TryGetValue(key, out var list) || list is not (null or List<object?>))
                return null;
            var people = Json.ToRecords<FriendInfo>(list);
            foreach (var person in people)
                person.card?.update();
            return people;
        }
    }

    static bool TakeFriendOfferCount(RES_PROC proc, Dictionary<string, object?> data)
    {
        if (data.TryGetValue("friend_offered", out var count))
            user.offeredCount = Replaced(proc, user.offeredCount, count);
        return true;
    }

    static void TakeStudents(RES_PROC proc, List<object?> list)
    {
        if (!Sets(proc))
            return;
        var students = Json.ToRecords<FriendInfo>(list);
        foreach (var student in students)
        {
            student.isStudent = true;
            student.UpdateCard();
            user.SetFriendStudent(student.uid);
        }
        teacher.data.studentList = students;
        teacher.data.CreateResetableStudentList();
    }

    static void TakeTeacher(RES_PROC proc, Dictionary<string, object?> data)
    {
        if (!Sets(proc))
            return;
        // An empty object means that there is no teacher any more. The uid 0 passes this on to the
        // friends.
        if (data.Count == 0)
        {
            teacher.data.teacherInfo = null;
            user.SetFriendTeacher(0);
            return;
        }
        // A held teacher is filled in place. A new one is stored only after the fill succeeds, so
        // unreadable data doesn't leave a blank teacher behind.
        var info = teacher.data.teacherInfo ?? new FriendInfo { isTeacher = true };
        if (!Json.TryFill(info, data))
            return;
        info.UpdateCard();
        teacher.data.teacherInfo = info;
        user.SetFriendTeacher(info.uid);
    }
}
