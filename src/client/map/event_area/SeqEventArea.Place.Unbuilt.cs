/*
 * Answers -1 for both area and place, whatever the client data holds.
 */
namespace Veylorn;

public sealed partial class SeqEventArea
{
    [Unbuilt("where the player stands in an event's area")]
    public static int GetCurrentPlaceID() => -1;

    [Unbuilt("where the player stands in an event's area")]
    public static int GetCurrentAreaID() => -1;
}
