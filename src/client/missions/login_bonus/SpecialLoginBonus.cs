namespace Veylorn;

/// <summary>A bonus beside the stamp sheet, for some days in a row.</summary>
public abstract class SpecialLoginBonus
{
    public int end_time;
    public string text = "";

    /// <summary>Today's items, and tomorrow's; none of those on the last day.</summary>
    public ItemDetail[]? crnt_bonus, next_bonus;
}

public sealed class EventLoginBonus : SpecialLoginBonus
{
    public int start_time;
    public string chara_file = "";
}

/// <summary>For a player who has been away for long.</summary>
public sealed class ReturnLoginBonus : SpecialLoginBonus
{
    /// <summary>Today's day of it, from 0.</summary>
    public int index;

    public int total_day, chara_img = 1;
}
