namespace Veylorn;

/// <summary>One reward that waits to be shown, and the partner it is from.</summary>
public sealed record TeacherRewardData(FriendInfo? user_info, TeacherRewardItem rewardItem)
{
    public enum AchivementType { Normal, Graduatiton }
}

public sealed class TeacherRewardItem
{
    public TeacherRewardData.AchivementType category;
    /// <summary>The comment, then the title.</summary>
    public string[]? texts;
    public ItemDetail? item;
}

/// <summary>The rewards of one partner as the server sends them.</summary>
public sealed class TeacherRewardData_JSON
{
    public FriendInfo? user_info;
    public TeacherRewardItem[]? items;
}
