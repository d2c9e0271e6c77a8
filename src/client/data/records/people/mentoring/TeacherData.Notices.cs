namespace Veylorn;

// Each answer that carries notices replaces those that still wait. Null changes nothing.
public sealed partial class TeacherData
{
    public void CreateGetStudentList(object? list) => getStudentList = ReadPartners(list) ?? getStudentList;

    public void CreateLostStudentList(object? list) => lostStudentList = ReadPartners(list) ?? lostStudentList;

    public void CreateResetableStudentList()
    {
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

    static IEnumerable<TeacherRewardData> Split(TeacherRewardData_JSON rewards) =>
        (rewards.items ?? []).Select(item => new TeacherRewardData(rewards.user_info, item));
}
