namespace Veylorn;

/// <summary>The rules and rewards of mentoring.</summary>
public sealed class MasterTeacherData
{
    public TeacherRewardList[]? daily_reward;
    public RankupThanksItem[]? rankup_thanks;
    public GraduateThanksItem? graduate_thanks;
    public MasterTeacherSettingData? setting;

    public TeacherRewardList? GetRewardList(int tableId) => daily_reward?.FirstOrDefault(reward => reward.table_id == tableId);

    public RankupThanksItem? GetRankupThanksItem(int rank) => rankup_thanks?.FirstOrDefault(thanks => thanks.lv == rank);
}

public sealed class MasterTeacherSettingData
{
    /// <summary>Seconds without play by a student, and without a cheer by the teacher, after which the other may leave.</summary>
    public int disciple_resetable_noplay_interval, teacher_resetable_nologin_interval;
    /// <summary>The ranks at which a student graduates and from which a player may teach.</summary>
    public int graduate_rank, teacher_eligible_level;
}

/// <summary>The daily rewards of students with that table id.</summary>
public sealed class TeacherRewardList
{
    public int table_id, suceeded;
    public ItemDetail[]? list;
    public string[]? comment_list;
}

/// <summary>What a teacher gets when a student reaches a rank.</summary>
public sealed class RankupThanksItem
{
    public int lv;
    public string comment = "";
    public ItemDetail? item;
}

/// <summary>What a teacher gets when a student graduates.</summary>
public sealed class GraduateThanksItem
{
    public string comment = "";
    public ItemDetail? item;
}
