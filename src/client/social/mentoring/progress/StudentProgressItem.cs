namespace Veylorn;

/// <summary>One student's battles, with a reward to choose for one who fought and a cheer for one who did not.</summary>
public sealed class StudentProgressItem : Component
{
    enum Offer { Reward, Cheer, JoinedToday }

    [Ui] Label _labelName, _labelRank, _labelQuestNum;
    [Ui] FriendInfoIcon _friendInfoIcon;
    /// <summary>By <see cref="Offer"/>.</summary>
    [Ui] SceneObject[] _nullSwitch;
    [Ui] SelectStudentReward _selectStudentReward;

    FriendInfo _info = null!;

    /// <summary>What the student may be sent; none without a battle.</summary>
    public static TeacherRewardList? RewardsOf(FriendInfo student) =>
        student.achievement_hist?.GetSum() > 0 ? DataManager.teacher.masterData?.GetRewardList(student.table_id) : null;

    public FriendInfo GetFriendInfo() => _info;
    public int GetTableID() => _selectStudentReward.GetTableID();
    public int GetCurrentIndex() => _selectStudentReward.GetCurrentIndex();

    public void Initialize(FriendInfo info)
    {
        _info = info;
        var (record, rewards) = (info.achievement_hist ?? new(), RewardsOf(info));
        (_labelName.Text, _labelRank.Text) = (info.name, $"Rank {info.lv}");
        _labelQuestNum.Text = $"戰鬥是{record.GetSum()}次挑戰！\n{record.succeeded}次勝利了！";
        _friendInfoIcon.Initialize(info);
        var offer = rewards is not null ? Offer.Reward : info.established_on_today ? Offer.JoinedToday : Offer.Cheer;
        foreach (var (index, group) in _nullSwitch.Index())
            group.Active = index == (int)offer;
        _selectStudentReward.Initialize(rewards, 0);
    }
}
