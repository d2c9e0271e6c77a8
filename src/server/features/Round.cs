namespace Veylorn.Server;

/// <summary>One turn of something that comes round again. Its number serves as the event's id.</summary>
public readonly record struct Round(int Number, int Start, int Days)
{
    /// <summary>Its last second.</summary>
    public int End => At(Days) - 1;

    public Round Next => new(Number + 1, At(Days), Days);
    public Round Previous => new(Number - 1, At(-Days), Days);

    /// <summary>Some of its days.</summary>
    public Round Part(int from, int to) => new(Number, At(from), to - from);

    /// <summary>When a day of it begins, counted from 0.</summary>
    public int At(int day) => Start + day * Calendar.DaySeconds;

    /// <summary>Which of its days it is, counted from 0.</summary>
    public int DayOf(int now) => Calendar.Day(now) - Calendar.Day(Start);

    public bool Contains(int now) => Start <= now && now <= End;
}
