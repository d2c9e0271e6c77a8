/*
 * Passes quest, place and mission nodes on to the quest, map, missionlist and user stores. Several
 * methods raise an update flag before they look at the data, so the flag is set even when the data
 * has another shape and nothing else changes. In the usual order a replacing node first clears the
 * current entries and then goes through the same update as an overriding or appending one, while a
 * removing node takes its entries out.
 */
using static Veylorn.DataManager;
using static Veylorn.RES_PROC;

namespace Veylorn;

// Quests, places, missions and what is kept of them.
static partial class ServerNodes
{
    /// <summary>
    /// Returns a rule bound to one quest list, so that the three kinds in the table share this code
    /// and differ only in the type passed to the store.
    /// </summary>
    static Rule Quests(RES_TYPE type) => (proc, data) =>
    {
        quest.isQuestUpdated = true;
        if (data is not List<object?> list)
            return true;
        // REPLACE is handled twice: it clears here and then, as Adds includes it, fills the list
        // below. Clearing after the update would lose the new entries.
        if (proc == REPLACE)
            quest.clearCurrent(type);
        if (proc == REMOVE)
            quest.removeCurrent(type, list);
        else if (Adds(proc))
            quest.updateCurrent(type, list);
        return true;
    };

    static bool TakeV3MainQuests(RES_PROC proc, object? data)
    {
        quest.isQuestUpdated = true;
        if (Adds(proc) && data is List<object?> list)
            quest.UpdateV3MainQuestCurrent(list);
        return true;
    }

    static bool TakeV4MainQuests(RES_PROC proc, object? data)
    {
        quest.isQuestUpdated = true;
        if (data is not List<object?> list)
            return true;
        // Unlike the older lists there is no separate clear; the update itself is told to drop
        // what it holds.
        if (proc == REMOVE)
            quest.RemoveV4MainQuestCurrent(RES_TYPE.MAIN_QUEST_LIST_V4, list);
        else if (Adds(proc))
            quest.UpdateV4MainQuestCurrent(list, clear: proc == REPLACE);
        return true;
    }

    static bool TakeFinishedV4Quests(RES_PROC proc, object? data)
    {
        map._needPostUpdatePlaceFlag = true;
        if (Adds(proc) && data is List<object?> list)
            quest.CheckV4MainQuestFinished(list, clear: proc == REPLACE);
        return true;
    }

    static void TakePlaces(RES_PROC proc, List<object?> list)
    {
        if (!Adds(proc))
            return;
        map.updatePlaceFlag(list);
        map._needPostUpdatePlaceFlag = true;
    }

    static void TakeQuestMarks(RES_PROC proc, Dictionary<string, object?> data)
    {
        // A key that is absent, or isn't a list, returns the held marks, so favorites and history
        // can come separately.
        user.favoriteQuests = Marks("favorite", user.favoriteQuests);
        user.playedQuests = Marks("history", user.playedQuests);
        if (data.ContainsKey("history"))
            user.RemoveSameQuestHistory();

        List<int>? Marks(string key, List<int>? held)
        {
            if (data.GetValueOrDefault(key) is not List<object?> list)
                return held;
            var ids = list.ConvertAll(Json.ToConvertInt32);
            // With 5, 7, 9 held, REMOVE with 7 leaves 5, 9, and REPLACE leaves 7. OVERRIDE and
            // APPEND change nothing, and a list that was never set stays null on removal.
            return proc switch
            {
                REPLACE => ids,
                REMOVE => held?.Where(id => !ids.Contains(id)).ToList(),
                _ => held,
            };
        }
    }

    static void TakeSecretQuests(RES_PROC proc, Dictionary<string, object?> data)
    {
        if (Sets(proc))
            Json.TryFill(secretQuest, data);
    }

    static bool TakeMissions(RES_PROC proc, object? data)
    {
        const RES_TYPE type = RES_TYPE.MISSION_LIST;
        missionlist.IsMissionUpdated = true;
        if (data is List<object?> list)
        {
            if (proc == REPLACE)
                missionlist.ClearCurrent(type);
            if (proc == REMOVE)
                missionlist.RemoveCurrent(type, list);
            else if (Adds(proc))
                missionlist.UpdateCurrent(type, list);
        }
        // Runs for data of any shape, after the list has changed, so that it works on the new
        // entries.
        missionlist.UpdateMission();
        return true;
    }

    static bool TakeRepeatMissions(RES_PROC proc, object? data)
    {
        if (data is not Dictionary<string, object?> block)
        {
            DebugUtils.AssertionFailed("processServerData() type = REPEAT_MISSION_LIST: data == null!!");
            return true;
        }
        // A part that is missing or isn't a list becomes null and is passed on as such. The
        // waiting rewards go untyped to both the daily and the weekly call.
        var daily = block.GetValueOrDefault("daily") as List<object?>;
        var weekly = block.GetValueOrDefault("weekly") as List<object?>;
        var waiting = block.GetValueOrDefault("receives_waiting");

        missionlist.IsRepMissionUpdated = true;
        // One clear comes before both updates; done between them it could take away the daily
        // entries just written.
        if (proc == REPLACE)
            missionlist.ClearRepeatCurrent(RES_TYPE.REPEAT_MISSION_LIST);
        if (proc == REMOVE)
        {
            missionlist.RemoveRepeatDailyCurrent(daily, waiting);
            missionlist.RemoveRepeatWeeklyCurrent(weekly, waiting);
        }
        else if (Adds(proc))
        {
            missionlist.UpdateRepeatDailyCurrent(daily, waiting);
            missionlist.UpdateRepeatWeeklyCurrent(weekly, waiting);
        }
        missionlist.UpdateRepeatMission();
        return true;
    }
}
