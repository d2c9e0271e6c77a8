namespace Veylorn;

/// <summary>The scene of the event areas. Which kind is open outlives it.</summary>
[Unbuilt("the scene itself")]
public sealed partial class SeqEventArea
{
    public enum EventAreaType { Collabo, Legend1, Legend2, Event, Daily, Challenge, Past, GrandSaga, MiraEpisode, Anniversary }

    public static EventAreaType _eventAreaType;
}
