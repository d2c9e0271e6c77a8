namespace Veylorn;

/// <summary>The character that leads through an alchemy event.</summary>
public sealed class AlchemySpecialEvent
{
    /// <summary>The event opens alchemy also to players who are not yet so far.</summary>
    public bool border_quest_check;

    /// <summary>Asset path and picture name with a colon between.</summary>
    public string? img_name;
    public string? first_message;

    /// <summary>Text and voice for an event weapon that comes out.</summary>
    public string? hit_message, hit_voice;

    /// <summary>The recipe list shows from when to when the event runs.</summary>
    public bool date_show_flag;

    public bool IsShowEventRangeDateText() => date_show_flag;
}
