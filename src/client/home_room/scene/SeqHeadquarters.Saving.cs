using static Veylorn.HeadquartersManager;

namespace Veylorn;

// How the layout reaches the server.
public sealed partial class SeqHeadquarters
{
    const float SecondsBetweenLooks = 1;

    /// <summary>Two saves must not be on their way at once: the older one might arrive last.</summary>
    bool _isSavingQuietly;

    static bool IsFurnishing => HeadquartersManager.Instance?.GetNowModeHeadquarters() == ModeHeadquarters.Interior;

    /// <summary>Sends the room's layout if it has changed. A room that was not built to its end would pass for an empty one, and is never sent.</summary>
    public static IEnumerator InteriorDataSave()
    {
        if (Instance is { _isSavingQuietly: true })
        {
            SequenceManager.ShowProgressIcon(true);
            yield return Wait.For(static () => Instance is not { _isSavingQuietly: true });
            SequenceManager.ShowProgressIcon(false);
        }
        if (InteriorManager.Instance is not { IsRoomComplete: true } room || InteriorEditManager.Instance is not { } editor)
            yield break;
        var (store, layout) = (DataManager.headquarters, room.CreateInteriorUserData());
        var (roomNo, json) = (room.NowRoomNo, layout.ToJson());
        if (!store.UpdateInteriorRequest && json == editor.StartRoomUserData)
            yield break;

        var result = DP_RESULT.OK;
        yield return Request(done => DataManager.accessor.SetHeadquartersInterior(done, roomNo, json), answer => result = answer);
        NoteSave(result, roomNo, layout, json);
        if (result != DP_RESULT.OK)
            yield return SaveRefusedRoutine(result);
    }

    /// <summary>
    /// A long sitting must outlive a crash, so the layout is also sent whenever the player has left it alone for a moment.
    /// Nobody waits for that, and a failure is told by the save at the sitting's end.
    /// </summary>
    IEnumerator SaveWhileFurnishingRoutine()
    {
        var (seen, tried) = ("", "");
        while (true)
        {
            while (!IsFurnishing)
                yield return null;
            yield return Wait.Seconds(SecondsBetweenLooks);
            if (!IsFurnishing || InteriorManager.Instance is not { IsRoomComplete: true } room
                || InteriorEditManager.Instance is not ({ IsNoSelectMode: true } or { IsSelectMode: true }))
            {
                seen = "";
                continue;
            }
            var (roomNo, layout, before) = (room.NowRoomNo, room.CreateInteriorUserData(), seen);
            seen = layout.ToJson();
            if (seen != before || seen == tried || seen == InteriorEditManager.Instance.StartRoomUserData)
                continue;

            DP_RESULT? result = null;
            (tried, _isSavingQuietly) = (seen, true);
            DataManager.accessor.SetHeadquartersInterior(answer => result = answer, roomNo, seen, ErrorRetry.Never);
            while (result is null)
                yield return null;
            NoteSave(result.Value, roomNo, layout, seen);
            (tried, _isSavingQuietly) = (result == DP_RESULT.OK ? "" : tried, false);
        }
    }

    /// <summary>What the player still holds is set down first, as when he leaves.</summary>
    void ISavesAtEnd.SaveAtEnd()
    {
        if (!IsFurnishing || InteriorEditManager.Instance is not { IsInteriorLoading: false } editor)
            return;
        editor.SetEnable(false);
        StartRoutine(InteriorDataSave());
    }

    /// <param name="sent">The layout's text goes on changing with the furniture's scripts.</param>
    static void NoteSave(DP_RESULT result, int roomNo, InteriorUserData layout, string sent)
    {
        DataManager.headquarters.UpdateInteriorRequest = result != DP_RESULT.OK;
        if (result != DP_RESULT.OK)
            return;
        InteriorEditManager.Instance?.StartRoomUserData = sent;
        DataManager.headquarters.userInterior.UpdateHeadquartersRoomSaveData(roomNo, layout);
    }

    /// <summary>The server keeps the last layout that it took, and the room stands as it is until the player leaves it.</summary>
    static IEnumerator SaveRefusedRoutine(DP_RESULT result)
    {
        bool? triesAgain = null;
        var message = $"房間的佈置未能保存。({(int)result})\n就這樣離開的話，將恢復成上次保存的樣子。";
        PanelCommonDialog.Ask(Instance!.NullCommonDialog, message, yes => triesAgain = yes, "重試", "關閉");
        yield return Wait.For(() => triesAgain is not null);
        if (triesAgain == true)
            yield return InteriorDataSave();
    }
}
