/*
 * Maps each kind of server node to the rule that writes it into the stores, and holds the helpers
 * that the rules share. Write looks the kind up and runs its rule with the procedure and the raw
 * data. Wrappers such as Object and List check the shape first, so the Take methods behind them
 * get typed data; kinds listed without a wrapper check it themselves. Updated, Merge and Without
 * then combine new data with held data, with Sets and Adds grouping the procedures.
 */
using static Veylorn.RES_TYPE;

namespace Veylorn;

/// <summary>
/// What each kind of node does to the stores. A rule reads all it needs before it changes anything, so damaged data
/// leaves a store as it was. Kinds without a rule are newer than this client.
/// </summary>
static partial class ServerNodes
{
    /// <summary>False for data of a shape that the rule can't do without.</summary>
    delegate bool Rule(RES_PROC proc, object? data);

    /// <summary>
    /// The wrapper decides what a wrong shape means. Object, Record and List ignore it and report
    /// success, while NeedsObject reports false. A method that returns bool and stands here bare
    /// chooses for itself.
    /// </summary>
    static readonly Dictionary<RES_TYPE, Rule> Rules = new()
    {
        [USER_DATA] = Object(TakePlayer),
        [CARD_LIST] = TakeCards,
        [ITEM_LIST] = List(TakeItems),
        [FRIEND_LIST] = NeedsObject(TakeFriends),
        [PLACE_LIST] = List(TakePlaces),
        [MAIN_QUEST_LIST] = Quests(MAIN_QUEST_LIST),
        [CHARA_QUEST_LIST] = Quests(CHARA_QUEST_LIST),
        [OTHER_QUEST_LIST] = Quests(OTHER_QUEST_LIST),
        [HELP_LIST] = NeedsObject(TakeHelpers),
        [FRIEND_OFFERED_LIST] = NeedsObject(TakeFriendOffers),
        [RAID_BOSS_LIST] = List(TakeRaidBosses),
        [GET_CARD_ID] = List(TakeOwnedCardIds),
        [TMP_DATA] = Object(TakeCounters),
        [PRESENT_LIST] = List(TakePresents),
        [GAME_DATA] = Object(TakeGameInfo),
        [STONE_CNT] = TakeStones,
        [EVENT_PLACE_LIST] = List(TakePlaces),
        [EVENT_USER_DATA] = Object(TakeCover),
        [RAID_USER_DATA] = Object(TakeRaidDefeats),
        [USER_PARAM] = NeedsObject(TakeFriendOfferCount),
        [USER_DECK] = Object(TakeDeck),
        [MISSION_LIST] = TakeMissions,
        [ROULETTE_LIST] = List(TakeTimeAttack),
        [PURCHASE_CHECK] = Object(TakePurchases),
        [REPEAT_MISSION_LIST] = TakeRepeatMissions,
        [CONQUEST_USER_DATA] = Object(TakeConquest),
        [CONQUEST_BASE_DATA] = List(TakeConquestBases),
        [CONQUEST_PARTY_DATA] = Object(TakeConquestDeck),
        [TOTALWAR_USER_DATA] = TakeTotalWar,
        [TOTALWAR_TARGET_DATA] = List(TakeTotalWarTargets),
        [SEARCH_MATERIAL_USER_DATA] = TakeSearches,
        [NAVIGATION_DATA] = Object(TakeNavigation),
        [STUDENT_DATA] = List(TakeStudents),
        [TEACHER_DATA] = Object(TakeTeacher),
        [CASINO_DATA] = Object(TakeCasino),
        [UZU_DATA] = List(TakeUzu),
        [EXCHANGESHOP_DATA] = Object(TakeExchangeShop),
        [UZU_HELPER_LIST] = NeedsObject(TakeUzuHelpers),
        [UZU_FRIEND_LIST] = NeedsObject(TakeUzuFriends),
        [TOWER_USER_DATA] = Record(TakeTower),
        [TOWER_DECK] = Object(TakeTowerDeck),
        [TOWER_HELPER_LIST] = NeedsObject(TakeTowerHelpers),
        [TOWER_FRIEND_LIST] = NeedsObject(TakeTowerFriends),

        [MAIN_QUEST_LIST_V3] = TakeV3MainQuests,
        [FAVOR_LEVEL] = List(TakeFavor),
        [DENJU_DATA] = List(TakeDenju),
        [WEAPON_ITEM_LIST] = TakeWeaponItems,
        [SORTIE_DATA] = Record(TakeSortie),
        [SPEEDRUN_DATA] = Record(TakeSpeedrun),
        [MEDALHUNT_DATA] = Record(TakeMedalHunt),
        [SECRET_QUEST_DATA] = Object(TakeSecretQuests),
        [STORY_BUFF_RECV_DATA] = Object(TakeStoryBuffs),
        [TOTAL_FAVOR_DATA] = Object(TakeTotalFavor),
        [RUNE_SET_DATA] = Record(TakeRuneDraw),
        [UNION_PASSIVE_DATA] = Record(TakeUnionPassives),
        [HEADQUARTER_DATA] = Record(TakeHome),
        [MAIN_QUEST_LIST_V4] = TakeV4MainQuests,
        [FINISHED_V4_MAIN_QUEST] = TakeFinishedV4Quests,
        [FAVORITE_QUEST] = Object(TakeQuestMarks),
        [INTERIOR_LIST] = Object(TakeFurniture),
        [INTERIOR_POSITION] = TakeRooms,
        [USER_RECORD] = TakeRecordConditions,
        [HEADQUARTER_COMMUNICATION] = Object(TakeCommunication),
        [GROUP_EXPANSION] = TakeGroupExpansion,
        [EXPLORER_INFO] = TakeExplorerInfo,
        [FREE_GACHA_INFO] = Record(TakeFreeRolls),
        [HEAD_QUARTER_BONUS_DATA] = Object(TakeDailyItems),
        [TOTAL_GROUP_EXPANSION_REWARD] = Object(TakeGroupExpansionRewards),
        [OWN_HELPER_DATA] = Object(TakeOwnHelpers),
        [HONOR_PHRASE_DATA] = Object(TakeHonorPhrases),
        [HONOR_PLATE_DATA] = Object(TakeHonorPlates),
        [NEW_RAID_USER_DATA] = Object(TakeNewRaid),
        [NEW_RAID_QUEST_LIST] = List(TakeNewRaidBosses),
        [ADREWARD_DATA] = TakeAdvertGacha,
        [ADREWARD_RECOVER_AP] = TakeAdvertAP,
    };

    /// <summary>
    /// An unknown kind counts as written, so a caller sees false only when a rule has refused its
    /// data.
    /// </summary>
    public static bool Write(RES_TYPE type, RES_PROC proc, object? data) => !Rules.TryGetValue(type, out var rule) || rule(proc, data);

    // Data of another shape changes nothing; only some kinds report it.

    static Rule Object(Action<RES_PROC, Dictionary<string, object?>> take) => (proc, data) =>
    {
        // Null and lists end here without a call, and the result is still true.
        if (data is Dictionary<string, object?> value)
            take(proc, value);
        return true;
    };

    /// <summary>Of these the server may have nothing more to tell, which it writes as an empty list.</summary>
    static Rule Record(Action<RES_PROC, Dictionary<string, object?>> take)
    {
        // Only a replacing node has its empty list turned into an empty object, which then reaches
        // the method and can reset the store. With another procedure the list stays a list and
        // Object ignores it.
        var rule = Object(take);
        return (proc, data) => rule(proc, proc == RES_PROC.REPLACE && data is List<object?> { Count: 0 } ? new Dictionary<string, object?>() : data);
    }

    /// <summary>
    /// False comes either from the shape or from the method itself, as when a friend node has no
    /// list.
    /// </summary>
    static Rule NeedsObject(Func<RES_PROC, Dictionary<string, object?>, bool> take) =>
        (proc, data) => data is Dictionary<string, object?> value && take(proc, value);

    static Rule List(Action<RES_PROC, List<object?>> take) => (proc, data) =>
    {
        if (data is List<object?> values)
            take(proc, values);
        return true;
    };

    /// <summary>
    /// The two procedures that state values outright. Updated handles only these.
    /// </summary>
    static bool Sets(RES_PROC proc) => proc is RES_PROC.REPLACE or RES_PROC.OVERRIDE;
    /// <summary>
    /// Adds covers Sets as well, so a method that must tell REMOVE and appending apart from setting
    /// has to test in the right order.
    /// </summary>
    static bool Adds(RES_PROC proc) => Sets(proc) || proc == RES_PROC.APPEND;

    /// <summary>The record after the node: a new one, or the held one with the node's fields in it.</summary>
    static T? Updated<T>(RES_PROC proc, T? held, object? data) where T : class, new()
    {
        // For APPEND and REMOVE the held record comes back untouched, which may be null.
        if (!Sets(proc))
            return held;
        // OVERRIDE writes into the held object itself, so everyone who refers to it sees the
        // change. REPLACE, or an override with nothing held, fills a new object and leaves the old
        // one as it was.
        var record = proc == RES_PROC.OVERRIDE && held is not null ? held : new T();
        // On failure the result is the held record, so callers can assign it without a check. It
        // is null only if nothing was held.
        return Json.TryFill(record, data) ? record : held;
    }

    /// <summary>For records that come whole whatever the procedure.</summary>
    static T? Replaced<T>(RES_PROC proc, T? held, object? data) where T : class, new() =>
        Updated(Sets(proc) ? RES_PROC.REPLACE : proc, held, data);

    /// <summary>Each new entry takes the place of the held one with its key, or comes last.</summary>
    static T[] Merge<T, K>(T[]? held, T[] added, Func<T, K> key)
    {
        // Works on a copy, so the held array isn't changed and the caller must store the result.
        var merged = (held ?? []).ToList();
        foreach (var entry in added)
        {
            // With keys 1, 2 held and 2, 3 added, the new 2 takes the second place and 3 comes
            // last. Entries added earlier in the loop are searched too, so of two with the same
            // key the later one stays.
            var at = merged.FindIndex(old => Equals(key(old), key(entry)));
            if (at < 0)
                merged.Add(entry);
            else
                merged[at] = entry;
        }
        return [.. merged];
    }

    static T[] Without<T, K>(T[]? held, T[] removed, Func<T, K> key)
    {
        // Only the keys of the removed entries count, so they need not be the same objects as the
        // held ones. The rest keep their order, and a null list gives an empty array.
        var gone = removed.Select(key).ToHashSet();
        return [.. (held ?? []).Where(entry => !gone.Contains(key(entry)))];
    }
}
