namespace Veylorn;

/// <summary>The player's state in the cover event, the running point race on an event area.</summary>
public sealed partial class daCover
{
    /// <summary>The event's own points; other ids are point kinds of its mop-up variant.</summary>
    public const int COVER_POINT_ID = 0;
}
