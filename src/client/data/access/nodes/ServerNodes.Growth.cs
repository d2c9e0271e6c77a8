/*
 * Applies the server's nodes on character growth, the headquarters and honors to the static
 * stores. The Rules table reaches these methods through wrappers that have already matched the
 * data to an object or a list, except TakeRooms and TakeRecordConditions, which take raw data and
 * check it themselves. A method first decides whether the procedure concerns it, then fills its
 * store, then has the store work out the figures that depend on the new data. That last step has
 * to follow the fill.
 */
using static Veylorn.DataManager;
using static Veylorn.RES_PROC;

namespace Veylorn;

// What grows on characters, the headquarters and the honors.
static partial class ServerNodes
{
    static void TakeFavor(RES_PROC proc, List<object?> list)
    {
        if (!Sets(proc))
            return;
        var favors = Json.ToRecords<CharaFavorParameter>(list);
        // An overriding node goes in beside the levels already held, while a replacing one
        // discards them, so only the latter needs the clean-up after it.
        if (proc == OVERRIDE)
            charaFavorLv.AddData(new() { data = favors });
        else
        {
            charaFavorLv.Replace(favors);
            charaFavorLv.RemoveNotSrcCidElement();
        }
        totalFavor.CalcClearedMissionNum();
    }

    static void TakeDenju(RES_PROC proc, List<object?> list)
    {
        if (Sets(proc))
            denjuMaster.Replace(Json.ToRecords<DenjuMasterData>(list));
        else if (proc == APPEND)
            denjuMaster.AddData(Json.ToRecords<DenjuMasterData>(list));
    }

    static void TakeStoryBuffs(RES_PROC proc, Dictionary<string, object?> data)
    {
        if (!Sets(proc) || !Json.TryFill(storyBuff, data))
            return;
        storyBuff.CalcCurrentClearedNum();
        storyBuff.CalcCurrentReceivedNum();
    }

    static void TakeTotalFavor(RES_PROC proc, Dictionary<string, object?> data)
    {
        if (Sets(proc) && Json.TryFill(totalFavor, data))
            totalFavor.CalcClearedMissionNum();
    }

    static void TakeRuneDraw(RES_PROC proc, Dictionary<string, object?> data)
    {
        // The fit is tested before the clear below. Data that doesn't fit thus leaves the held
        // runes alone instead of emptying them first and failing afterwards.
        if (!Sets(proc) || !Json.Fits<RuneCompose>(data))
            return;
        // TryFill writes into the same object, so without this clear a replacing node would leave
        // old values in fields that it doesn't mention.
        if (proc == REPLACE)
            rune.compose.Clear();
        Json.TryFill(rune.compose, data);
        rune.compose.UpdateCardInfos();
        rune.compose.Adjust();
    }

    static void TakeUnionPassives(RES_PROC proc, Dictionary<string, object?> data)
    {
        if (!Sets(proc) || !Json.Fits<ReleasedUnionPassive>(data))
            return;
        if (proc == REPLACE)
            unionPassive.Released.Clear();
        Json.TryFill(unionPassive.Released, data);
    }

    static void TakeGroupExpansionRewards(RES_PROC proc, Dictionary<string, object?> data) => totalGroupExpansion.BonusGetListFromJSONDictionary(data);

    static void TakeHome(RES_PROC proc, Dictionary<string, object?> data)
    {
        if (!Sets(proc) || !Json.Fits<HeadquartersHome>(data))
            return;
        if (proc == REPLACE)
            headquarters.home.Clear();
        Json.TryFill(headquarters.home, data);
        // Residents count as brought only if both keys are present; a node with just one of them
        // passes false.
        headquarters.home.Init(bringsResidents: data.ContainsKey("cid") && data.ContainsKey("req_item_id"));
        headquarters.BackupUniverseQuest();
    }

    static void TakeFurniture(RES_PROC proc, Dictionary<string, object?> data)
    {
        if (proc == REPLACE)
            headquarters.userInterior.FromJSONDictionary(data);
    }

    static bool TakeRooms(RES_PROC proc, object? data)
    {
        if (proc != REPLACE)
            return true;
        // A list holds all rooms and is set as a whole. An object is a single room: with no held
        // record Updated fills a new one, or gives null if that fails, and then nothing is set.
        if (data is List<object?>)
            headquarters.userInterior.SetHeadquartersRoomSaveData(Json.ToRecords<UserHeadquartersRoomSaveData>(data));
        else if (Updated(proc, default(UserHeadquartersRoomSaveData), data) is { } room)
            headquarters.userInterior.SetHeadquartersRoomSaveDataOne(room);
        return true;
    }

    /// <summary>
    /// OVERRIDE is passed whatever the node says, so the fields go into the held record, and data
    /// that can't be read leaves it in place.
    /// </summary>
    static void TakeDailyItems(RES_PROC proc, Dictionary<string, object?> data) => user.bonusData = Updated(OVERRIDE, user.bonusData, data);

    static bool TakeRecordConditions(RES_PROC proc, object? data)
    {
        if (proc == REPLACE && data is not null)
            userRecord.conditions = data as Dictionary<string, object?>;
        return true;
    }

    static void TakeCommunication(RES_PROC proc, Dictionary<string, object?> data)
    {
        if (proc == REPLACE)
            Json.TryFill(userRecord.hqCommunication, data);
        else if (Adds(proc))
            userRecord.hqCommunication.AppendFromJsonData(data);
    }

    static void TakeHonorPhrases(RES_PROC proc, Dictionary<string, object?> data)
    {
        if (!Adds(proc))
            return;
        var earned = honor._earnedHonor ??= new();
        // Only APPEND keeps what is held. With a and b held and c in the node, APPEND gives a, b,
        // c, while REPLACE and OVERRIDE give c alone. Equal entries are not merged.
        earned.phrases = [.. proc == APPEND ? earned.phrases ?? [] : [], .. Json.ToRecords<EarnedHonorPhraseData>(data.GetValueOrDefault("honor_phrase_list"))];
    }

    static void TakeHonorPlates(RES_PROC proc, Dictionary<string, object?> data)
    {
        if (!Adds(proc))
            return;
        var earned = honor._earnedHonor ??= new();
        earned.plates = [.. proc == APPEND ? earned.plates ?? [] : [], .. Json.ToRecords<EarnedHonorPlateData>(data.GetValueOrDefault("honor_plate_list"))];
    }
}
