/*
 * Checks the user's social data and the login session. UserTests covers quest history, friend
 * offers, teacher marks and the orders in which friends are sorted; SessionTests covers notices,
 * the session id, the stamp sheet and renewals kept in local settings. Both work on shared objects
 * in DataManager, and SessionTests also removes the settings it writes.
 */
namespace Veylorn.Tests;

public class UserTests : RecordTest
{
    static daUser User => DataManager.user;

    static FriendInfo Friend(int uid, int level = 1, int login = 0) =>
        new() { uid = uid, lasttime = login, card = new CardInfo { lv = level } };

    [Fact]
    public void The_quest_played_last_comes_first()
    {
        DataManager.quest.createQuestDigest(
            [new List<object?> { new Dictionary<string, object?> { ["quest_id"] = 9, ["chapter_list"] = new List<object?> { 1 } } }]);
        // SortQuestHistory moves the quest entered here to the front, so this must come first.
        DataManager.quest.enterQuest(9, clearFixHelper: true);
        User.playedQuests = [4, 7, 4, 9];
        // A failed result leaves the history untouched. OK puts 9 in front and drops the second 4.
        User.SortQuestHistory(DP_RESULT.ERR_TIMEOUT);
        Assert.Equal([4, 7, 4, 9], User.playedQuests);
        User.SortQuestHistory(DP_RESULT.OK);
        Assert.Equal([9, 4, 7], User.playedQuests);
    }

    [Fact]
    public void An_answered_offer_leaves_every_list()
    {
        // Removing from a new user must leave empty arrays behind, not null.
        User.RemoveOfferedList(5);
        Assert.Equal((0, 0, 0), (User.Offereds, User.offeredUzuList!.Length, User.offeredTowerList!.Length));

        User.offeredList = [Friend(5), Friend(6), Friend(7)];
        User.offeredTowerList = [Friend(5)];
        User.RemoveOfferedList(5);
        Assert.Equal([6, 7], User.offeredList.Select(friend => friend.uid));
        Assert.Equal((2, 0), (User.Offereds, User.offeredTowerList.Length));
    }

    [Fact]
    public void Friends_are_marked_as_teacher_and_students()
    {
        User.friendList = [Friend(3), Friend(5), Friend(6)];
        DataManager.teacher.data.teacherInfo = Friend(5);
        DataManager.teacher.data.studentList = [Friend(6)];
        DataManager.teacher.data.teacherCandidateList = [Friend(3)];
        // Friend 3 is marked by this call and 5 by CheckRelationship, because it is the
        // teacherInfo. The second call does not take back the first mark, so two friends are
        // teachers for now.
        User.SetFriendTeacher(3);
        User.CheckRelationship();
        Assert.Equal([true, true, false], User.friendList.Select(friend => friend.isTeacher));
        Assert.Equal(FriendInfo.ServerHelperType.Student, User.friendList[2].GetHelperType());
        Assert.Null(DataManager.teacher.data.teacherCandidateList);

        // No friend has uid 0, so this removes the mark from everyone.
        User.SetFriendTeacher(0);
        Assert.DoesNotContain(User.friendList, friend => friend.isTeacher);
    }

    [Fact]
    public void A_cleared_player_asks_the_server_again()
    {
        // The purchase history survives clearing. An expiry of -1 makes the friend and offer lists
        // count as outdated.
        User.CreateNewUser();
        User.purchaseHistory = new() { amount = 5 };
        User.ClearProgress();
        Assert.Equal((-1, -1, 5), (User.FriendListExpire, User.OfferedListExpire, User.purchaseHistory.amount));
        Assert.Null(User.player);
    }

    [Fact]
    public void Deleted_accounts_come_last_in_every_order()
    {
        // Friend 1 has the highest level but a deleted account, so it must end up behind the
        // living ones and just before null.
        FriendInfo?[] friends = [null, Friend(1, 9, FriendInfo._deleteUserLastLogin), Friend(2, 5, 10), Friend(3, 5, 20), Friend(4, 7, 1)];
        int?[] Sorted(Comparison<FriendInfo?> order)
        {
            // Sorts a copy, so that each order starts from the same list.
            var list = friends.ToList();
            list.Sort(order);
            return [.. list.Select(friend => friend?.uid)];
        }
        // Friends 2 and 3 share level 5, and the later login goes first whether levels rise or
        // fall. List.Sort is not stable, so the comparison itself has to settle such ties.
        Assert.Equal([3, 2, 4, 1, null], Sorted(FriendInfo.CompareLvUp));
        Assert.Equal([4, 3, 2, 1, null], Sorted(FriendInfo.CompareLvDown));
        Assert.Equal([4, 2, 3, 1, null], Sorted(FriendInfo.CompareLoginTimeUp));
    }

    [Fact]
    public void Friends_stand_by_the_job_of_the_card_they_lend()
    {
        DataManager.chara.FromJSONDictionary(Table("""{"charainfo": [{"cid": 1, "jobtype": 3}, {"cid": 2, "jobtype": 4}, {"cid": 3}]}"""));
        var friends = Json.ToRecords<FriendInfo>(Json.Deserialize("""[{"uid": 1, "card": {"id": 1}}, {"uid": 2, "card": {"id": 2}}, {"uid": 3, "card": {"id": 3}}]"""));
        // The friend's card carries only an id, and the job stands in the character table, so the
        // cards are updated before sorting.
        foreach (var friend in friends)
            friend.UpdateCard();
        Array.Sort(friends, FriendInfo.CompareJobUp);
        // The order is not that of the numbers: job 4 comes before job 3, and the character
        // without a jobtype comes first.
        Assert.Equal([3, 2, 1], friends.Select(friend => friend.uid));
    }
}

public class SessionTests : RecordTest
{
    static daSession Session => DataManager.session;

    [Fact]
    public void Notices_show_once_for_each_login()
    {
        Json.ToObject(Session, Table("""{"sid": "0aFF", "news": "", "old_login_bonus": {"text": "day 3"}, "help_bonus": "thanks"}"""));
        // The session id is read as pairs of hex digits in either case: 0a is 10 and FF is 255.
        Assert.Equal([10, 255], Session.getSIDArray()!);
        // Empty news counts as no news.
        Assert.True(!Session.hasNews() && Session.hasLoginBonus() && Session.hasHelpBonus());
        Session.setLoginBonusShown();
        Session.setHelpBonusShown();
        Assert.False(Session.hasLoginBonus() || Session.hasHelpBonus());
        // The invalid id gives null instead of an array.
        Session.setSID(daSession.InvalidSid);
        Assert.Null(Session.getSIDArray());
    }

    [Fact]
    public void The_stamp_sheet_ends_with_a_calendar_day()
    {
        // Without a login bonus there is no last day.
        Assert.False(daSession.IsLastDay());
        const int midnight = 16 * 3600; // of the second day, eight hours ahead of UTC
        // The sheet ends in the last second of the second day. At midnight - 1 the end is exactly
        // 86400 seconds away but on the next calendar day, so the answer is false.
        Session.login_bonus = new() { week_end_time = midnight + 86399 };
        At(midnight);
        Assert.True(daSession.IsLastDay());
        At(midnight - 1);
        Assert.False(daSession.IsLastDay());
    }

    [Fact]
    public void Caches_and_terms_are_renewed_once()
    {
        // Local settings can outlive a test, so both keys are removed before the first check and
        // again at the end.
        daSession.DeleteWebViewCacheClearTime();
        daSession.DeleteAgreementPrefs();
        Assert.True(daSession.IsNeedAgreement(-5) && daSession.IsNeedWebViewCacheClear(10));
        daSession.SaveWebViewCacheClearTime(10);
        // A negative time is not saved: 10 stays stored, as the checks below show.
        daSession.SaveWebViewCacheClearTime(-1);
        daSession.SaveAgreementPrefs(7);
        Assert.False(daSession.IsNeedAgreement(7) || daSession.IsNeedWebViewCacheClear(10));
        Assert.True(daSession.IsNeedAgreement(8) && daSession.IsNeedWebViewCacheClear(-1));
        daSession.DeleteWebViewCacheClearTime();
        daSession.DeleteAgreementPrefs();
    }
}
