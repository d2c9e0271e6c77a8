namespace Veylorn;

/// <summary>The weekly stamp sheet, and the bonuses that come along with it.</summary>
public sealed class LoginBonus
{
    public int crmt_date, continuous_total;

    /// <summary>Today's place on the sheet, from 0, and all stamps so far, today's included.</summary>
    public int bonus_idx, total_bonus_cnt;

    public int week_end_time;

    /// <summary>The items of each day.</summary>
    public ItemDetail[][]? this_week, next_week;

    public EventLoginBonus? event_bonus;
    public ReturnLoginBonus? return_bonus;
    public ItemDetail[]? total_stamp_bonus, complete_bonus;

    /// <summary>The weeks travel under other keys, as lists of lists.</summary>
    public void SetData(Dictionary<string, object?> data)
    {
        this_week = Week("crnt_week_items") ?? this_week;
        next_week = Week("next_week_items") ?? next_week;

        ItemDetail[][]? Week(string key) => data.GetValueOrDefault(key) is List<object?> days ? [.. days.Select(Json.ToRecords<ItemDetail>)] : null;
    }
}
