/*
 * Turns server answers into the notices that TeacherData holds until they are shown. TakeNotices
 * reads the fields of a general answer, while the Create methods each rebuild one queue from a raw
 * list. Partner lists go through ReadPartners, which also updates their cards, and rewards go
 * through Split, which makes one entry per item.
 */
namespace Veylorn;

// Each answer that carries notices replaces those that still wait. Null changes nothing.
public sealed partial class TeacherData
{
    /// <summary>The notices that many answers carry.</summary>
    public void TakeNotices(Dictionary<string, object?>? answer)
    {
        if (answer is null)
            return;
        var lost = new FriendInfo();
        if (Json.TryFill(lost, answer.GetValueOrDefault("reset_by_teacher")))
        {
            lost.UpdateCard();
            lostTeacherInfo = lost;
            // Whoever has just lost a teacher is not invited to look for one.
            LocalSettings.Set("StudentOpenInfo", 1);
        }
        // The key decides: an absent one leaves the flag as it was.
        if (answer.TryGetValue("not_cheered", out var isMissing))
            not_cheered = Answer.FlagOf(isMissing);
        if (answer.TryGetValue("graduate_thanks_pending", out var isPending))
            graduate_thanks_pending = Answer.FlagOf(isPending);
        CreateRankupPresentList(answer.GetValueOrDefault("rankup_presesnt_not_sent"));
    }

    /// <summary>
    /// An empty list still replaces the queue, because only a null from ReadPartners falls back to
    /// the old one.
    /// </summary>
    public void CreateGetStudentList(object? list) => getStudentList = ReadPartners(list) ?? getStudentList;

    public void CreateLostStudentList(object? list) => lostStudentList = ReadPartners(list) ?? lostStudentList;

    public void CreateResetableStudentList()
    {
        // The queue holds the same objects as studentList, and is empty rather than null when
        // there are no students.
        resetableStudentList = new((studentList ?? []).Where(student => student.resetable));
        foreach (var student in resetableStudentList)
            student.UpdateCard();
    }

    public void CreateRewardDataList(object? rewards)
    {
        if (rewards is null)
            return;
        var read = new TeacherRewardData_JSON();
        Json.ToObject(read, rewards);
        // Done once before the split, since the entries share this one partner object.
        read.user_info?.UpdateCard();
        rewardDataList = new(Split(read));
    }

    public void CreateAchivementDataList(object? list)
    {
        if (list is not null)
            achivementDataList = new(Json.ToRecords<TeacherRewardData_JSON>(list).SelectMany(Split));
    }

    public void CreateRankupPresentList(object? list)
    {
        if (list is not null)
            rankupPresesntList = new(Json.ToConvertArrayInt32(list) ?? []);
    }

    static Queue<FriendInfo>? ReadPartners(object? list)
    {
        if (list is null)
            return null;
        var partners = new Queue<FriendInfo>(Json.ToRecords<FriendInfo>(list));
        foreach (var partner in partners)
            partner.UpdateCard();
        return partners;
    }

    /// <summary>
    /// A partner with three items gives three entries with the same user_info; without items there
    /// are none.
    /// </summary>
    static IEnumerable<TeacherRewardData> Split(TeacherRewardData_JSON rewards) =>
        (rewards.items ?? []).Select(item => new TeacherRewardData(rewards.user_info, item));
}
