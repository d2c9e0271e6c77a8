namespace Veylorn;

/// <summary>The weekly stamp sheet.</summary>
[Unbuilt("the week's items and the event and return bonuses")]
public sealed partial class LoginBonus
{
    public int crmt_date, bonus_idx, total_bonus_cnt, week_end_time, continuous_total;
}
