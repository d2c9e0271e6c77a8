/*
 * Checks the data between teachers and students: reward notices, the student list and who may take
 * which role. Tests fill TeacherData directly or through its Create methods, which take parsed
 * JSON. Data reads DataManager.teacher anew at each use, so it also sees what FromJSONDictionary
 * has loaded in between.
 */
namespace Veylorn.Tests;

public class MentoringTests : RecordTest
{
    static TeacherData Data => DataManager.teacher.data;

    /// <summary>
    /// Table needs an object at the top, so the value is wrapped under a key and taken out again;
    /// this way lists, numbers and null can be parsed too.
    /// </summary>
    static object? Value(string json) => Table($$"""{"it": {{json}}}""")["it"];

    [Fact]
    public void Each_reward_is_a_notice_of_its_own()
    {
        // Three items for user 5 become three notices that repeat the user, and an empty item gets
        // category 0.
        Data.CreateRewardDataList(Value("""{"user_info": {"uid": 5}, "items": [{"category": 1}, {}, {}]}"""));
        Assert.Equal([(5, 1), (5, 0), (5, 0)], Data.rewardDataList!.Select(reward => (reward.user_info!.uid, (int)reward.rewardItem.category)));
        // A null answer keeps the list as it was.
        Data.CreateRewardDataList(null);
        Assert.Equal(3, Data.rewardDataList!.Count);

        // User 6 has no items and therefore yields no notice.
        Data.CreateAchivementDataList(Value("""[{"user_info": {"uid": 6}}, {"user_info": {"uid": 7}, "items": [{}]}]"""));
        Assert.Equal(7, Assert.Single(Data.achivementDataList!).user_info!.uid);
        Data.CreateRankupPresentList(Value("[30, 40]"));
        Assert.Equal([30, 40], Data.rankupPresesntList!);
    }

    [Fact]
    public void Students_can_be_left_when_the_server_says_so()
    {
        Data.studentList = [new() { uid = 1 }, new() { uid = 2, resetable = true }];
        Data.CreateResetableStudentList();
        Assert.Equal(2, Assert.Single(Data.resetableStudentList!).uid);
        Data.ReleaseStudent(1);
        Assert.Equal((1, null), (Data.GetStudentNum(), Data.GetStudentInfo(1)));
    }

    /// <summary>
    /// Learning ends on reaching graduate_rank, so 49 may learn and 50 may not. Teaching starts at
    /// exactly 80, and the ranks between allow neither.
    /// </summary>
    [Theory]
    [InlineData(49, false, true)]
    [InlineData(50, false, false)]
    [InlineData(80, true, false)]
    public void Ranks_decide_who_teaches(int rank, bool mayTeach, bool mayLearn)
    {
        Assert.False(Data.IsTeacherCandidate() || Data.IsStudentCandidate());
        DataManager.user.player = new PlayerInfo { lv = rank };
        DataManager.teacher.FromJSONDictionary(Table("""{"teacher_disciple": {"setting": {"graduate_rank": 50, "teacher_eligible_level": 80}}}"""));
        Assert.Equal((mayTeach, mayLearn), (Data.IsTeacherCandidate(), Data.IsStudentCandidate()));
        // Whoever has a teacher cannot become one. Only the row with rank 80 really tests this, as
        // the other two are false already.
        Data.teacherInfo = new();
        Assert.False(Data.IsTeacherCandidate());
    }
}
