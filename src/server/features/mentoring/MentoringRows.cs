using System.Text.Json;

namespace Veylorn.Server;

/// <summary>How one of the server's people behaves as a friend, a teacher or a student.</summary>
public enum Temper
{
    Keen,
    /// <summary>Never has a place for another student or friend.</summary>
    Full,
    /// <summary>Neither cheers nor fights.</summary>
    Idle,
    /// <summary>Ends the bond as soon as the rules allow.</summary>
    Restless,
}

public sealed record MentoringSetting(int graduate_rank, int teacher_eligible_level, int disciple_resetable_noplay_interval, int teacher_resetable_nologin_interval);

public sealed record DailyRewardRow(int table_id, ItemRef[] list, string[] comment_list);

/// <param name="item">For the teacher.</param>
/// <param name="own">For the student.</param>
public sealed record ThanksRow(int lv, string comment, ItemRef item, ItemRef? own);

public sealed class MentoringRules
{
    public MentoringSetting setting = new(0, int.MaxValue, 0, 0);
    public DailyRewardRow[] daily_reward = [];
    public ThanksRow[] rankup_thanks = [];
    public ThanksRow? graduate_thanks;

    /// <summary>The thanks that are due on the way from one rank to another.</summary>
    public IEnumerable<ThanksRow> Between(int before, int now) => rankup_thanks.Where(row => before < row.lv && row.lv <= now);
}

public sealed partial class GameWorld
{
    public MentoringRules MentoringRules => field ??= Read("teacherdisciple")["teacher_disciple"].Deserialize<MentoringRules>(Master) ?? new();
}
