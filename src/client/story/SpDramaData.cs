/*
 * Holds one drama's data and works out from the server time whether it is due, with the two
 * opening dramas exempt from the clock.
 */
namespace Veylorn;

/// <summary>A drama for one occasion.</summary>
public sealed partial class SpDramaData
{
    public enum Trigger
    {
        None, OpeningDrama01, OpeningDrama02, Login, Event, Tower, SortieTutorial, SortieEvent, Challenge, Collabo, Legend1,
        Legend2, Past, GrandSaga, Headquarters, UniverseQuest, Biographies, MiraEpisode, Anniversary, NewRaid,
    }

    public string title = "";
    public int drama_id;
    /// <summary>Server times between which it is due, both included.</summary>
    public int start, end;
    public Trigger trigger;
    public int hero;

    public bool IsOpening => trigger is Trigger.OpeningDrama01 or Trigger.OpeningDrama02;
    /// <summary>
    /// The time is read once into now, so both bounds are checked against the same moment. Openings
    /// return true before start and end are looked at.
    /// </summary>
    public bool enable => IsOpening || DataManager.getServerTime() is var now && start <= now && now <= end;
}
