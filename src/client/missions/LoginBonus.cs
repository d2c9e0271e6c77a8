namespace Veylorn;

/// <summary>The weekly stamp sheet.</summary>
[Unbuilt("the week's items and the event and return bonuses")]
public sealed partial class LoginBonus
{
    public int crmt_date, bonus_idx, total_bonus_cnt, week_end_time, continuous_total;

    /// <summary>Takes the items of the weeks, and the extra bonuses, out of the login answer.</summary>
    [Unbuilt("the items")]
    public static void SetData(LoginBonus? bonus, Dictionary<string, object?> data) => Log.Unbuilt();
}
