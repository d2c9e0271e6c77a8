/*
 * GoCoverArea checks the event's times, has the player's state loaded if total_point is still
 * negative, and hands over to EnterCoverArea. From there the way leads either through PlayOpening
 * into the drama or straight to the map. Both branches call SetMapPosition before they change the
 * sequence, because the target is passed in SeqMap's static fields. Which drama was seen is kept
 * in LocalSettings under one key for each drama type.
 */
namespace Veylorn;

// The way from any banner to the event's area, with its opening drama on the first visit.
public sealed partial class daCover
{
    public enum EventDrama { Prologue, Opening }

    /// <summary>Only the last event's drama is remembered.</summary>
    public void SaveEventDrama(EventDrama type, int eventId)
    {
        if (eventId < 1)
            return;
        LocalSettings.Set(DramaKey(type), eventId);
        LocalSettings.Save();
    }

    /// <summary>
    /// The stored id must match exactly: after event 7 was saved, event 8 counts as unread, and so
    /// does 7 again once 8 is saved.
    /// </summary>
    public bool IsReadEventDrama(EventDrama type, int eventId) =>
        eventId >= 1 && LocalSettings.GetInt(DramaKey(type)) == eventId;

    /// <summary>Goes to a place of the event's area, or with -1 to its area map.</summary>
    public static void GoCoverArea(int placeId)
    {
        if (Event is not { } cover)
            return;
        if (cover.event_end < Now)
        {
            SequenceManager.SetErrorWindow(null, "活動結束", "OK");
            return;
        }
        if (!cover.isPlayable() && !cover.isPrologue())
            return;
        // ClearProgress sets total_point to -1, so a cleared state is loaded again before the area
        // opens.
        if (DataManager.cover.total_point >= 0)
        {
            EnterCoverArea(cover, placeId);
            return;
        }
        SequenceManager.ShowProgressIcon(true);
        DataManager.accessor.updateCoverData(_ =>
        {
            SequenceManager.ShowProgressIcon(false);
            EnterCoverArea(cover, placeId);
        });
    }

    static void EnterCoverArea(CoverEvent cover, int placeId)
    {
        if (cover.isPlayable() && !DataManager.cover.IsReadEventDrama(EventDrama.Opening, cover.cover_id))
        {
            PlayOpening(cover);
            return;
        }
        SetMapPosition(cover, placeId);
        if (placeId >= 0)
        {
            LocalSettings.Set("WorldId", SeqMap._currentWorldID);
            LocalSettings.Set($"LastFrom{cover.area_id}", placeId);
        }
        SequenceManager.ChangeSequence("Map", TransitionType.FadeWait);
    }

    static void PlayOpening(CoverEvent cover)
    {
        SequenceManager.ShowProgressIcon(true);
        DataManager.accessor.getCoverOpeninng((result, drama, title, hero) =>
        {
            SequenceManager.ShowProgressIcon(false);
            if (result != DP_RESULT.OK)
                return;
            // Marked only after an OK answer, so a failed request leaves the drama unread and the
            // next visit asks for it again.
            DataManager.cover.SaveEventDrama(EventDrama.Opening, cover.cover_id);
            SeqEvent.SetDramaInfo(drama, title, hero, "Map");
            SetMapPosition(cover, placeId: -1);
            SequenceManager.ChangeSequence("Event", TransitionType.FadeWait);
        });
    }

    static void SetMapPosition(CoverEvent cover, int placeId)
    {
        // The old area must be copied before the next line overwrites it.
        SeqMap._lastAreaID = SeqMap._currentAreaID;
        SeqMap._currentAreaID = cover.area_id;
        SeqMap._currentTownID = Math.Max(-1, placeId);
        SeqMap._currentMapType = placeId < 0 ? SeqMap.MapType.Area : SeqMap.MapType.Town;

        DataManager.clientData.BeginJourney();
        DataManager.clientData.SetTouhaArea();
    }

    static string DramaKey(EventDrama type) => type == EventDrama.Opening ? "EventOpeningDrama" : "EventPrologueDrama";
}
