/*
 * Writes the nodes of the running events into their stores, one method for each kind of node. The
 * proc says how: REPLACE puts new state in place, OVERRIDE changes what is held, REMOVE takes
 * entries out, and a proc that a method does not handle is mostly ignored. Several methods save or
 * copy the old state before writing, so that later code can tell what changed; those steps must
 * stay in front. The methods that return bool take the raw data and answer true even for a node
 * they ignore. An exception from here is caught in DataAccessor.processServerData and becomes
 * DATA_ERROR.
 */
using static Veylorn.DataManager;
using static Veylorn.RES_PROC;

namespace Veylorn;

// The running events, and the player's state in them.
static partial class ServerNodes
{
    static void TakeGameInfo(RES_PROC proc, Dictionary<string, object?> data)
    {
        if (Sets(proc))
            gameinfo.FromJSONDictionary(data);
    }

    static void TakeCounters(RES_PROC proc, Dictionary<string, object?> data)
    {
        if (!Sets(proc))
            return;
        // A missing count becomes 0 on REPLACE and otherwise keeps its value. With 2 raid bosses
        // held, an OVERRIDE with raid_flag set and no raid_cnt gives 3, while a REPLACE gives 0.
        var isReplaced = proc == REPLACE;
        user.player?.presentCnt = Number("present_cnt") ?? (isReplaced ? 0 : user.player.presentCnt);
        var isOpen = data.TryGetValue("raid_flag", out var flag) && Json.ToConvertBool(flag);
        // Without a flag in the node the raid's open state is left alone.
        if (flag is not null)
            raid.changeOpenFlag(isOpen);
        // An open raid without a number has one boss more.
        raid.numBoss = Number("raid_cnt") ?? (isReplaced ? 0 : isOpen ? raid.numBoss + 1 : raid.numBoss);
        // This count does not keep its value: a node without it sets 0, whatever the proc.
        newRaid.NumBoss = Number("new_raid_cnt") ?? 0;

        int? Number(string key) => data.TryGetValue(key, out var value) ? Json.ToConvertInt32(value) : null;
    }

    static void TakeRaidBosses(RES_PROC proc, List<object?> list)
    {
        if (proc is not (REPLACE or OVERRIDE or REMOVE))
            return;
        var bosses = Json.ToRecords<RaidInfo>(list);
        // Bosses are matched by boss_id. For REMOVE the sent list names those to drop; for REPLACE
        // it becomes the held list as it is.
        raid.raidEventList = proc switch
        {
            REMOVE => Without(raid.raidEventList, bosses, boss => boss.boss_id),
            OVERRIDE => Merge(raid.raidEventList, bosses, boss => boss.boss_id),
            _ => bosses,
        };
        // Names come from the character table, so they are filled in after the lists are joined. A
        // removal brings no boss that needs one.
        if (proc != REMOVE)
            foreach (var boss in raid.raidEventList)
                NameBoss(boss.boss_param);
        // Stamped after a removal, too. An operation that wants the list fetched again must set
        // the time back after its dispatch.
        raid.SetListUpdateTime(getServerTime());
    }

    static void NameBoss(BossParam? boss)
    {
        if (boss is null)
            return;
        // A boss that is missing from the table is reported and keeps the name it has.
        var character = chara.get(boss.boss_eneid);
        DebugUtils.AssertIsNotNull(character, "レイドボスの情報がCharaInfoにありません");
        boss.name = character?.name ?? boss.name;
    }

    static void TakeRaidDefeats(RES_PROC proc, Dictionary<string, object?> data) =>
        raid.defeatInfo = Replaced(proc, raid.defeatInfo, data);

    static void TakeNewRaid(RES_PROC proc, Dictionary<string, object?> data)
    {
        var player = newRaid._userData ??= new();
        // The fit is checked before Clear, so that data of the wrong shape cannot wipe the
        // player's state.
        if (!Sets(proc) || !Json.Fits<NewRaidUserData>(data))
            return;
        if (proc == REPLACE)
            player.Clear();
        // Copied before TryFill writes over the state, because the quest store is given both the
        // old and the new bosses.
        var before = player.GetBossQuestCurrentDeepCopy();
        Json.TryFill(player, data);
        // A gap in the list would stop everybody who looks for a boss.
        player.quest_state = player.quest_state?.OfType<BossQuestCurrent>().ToArray();
        quest.UpdateNewRaidBossQuestCurrent(before, player.quest_state);
    }

    static void TakeNewRaidBosses(RES_PROC proc, List<object?> list)
    {
        if (proc is not (REPLACE or OVERRIDE or REMOVE))
            return;
        var bosses = Json.ToRecords<NewRaidQuestInfo>(list);
        bosses = proc switch
        {
            REMOVE => Without(newRaid._raidInfos, bosses, boss => boss.boss_id),
            OVERRIDE => Merge(newRaid._raidInfos, bosses, boss => boss.boss_id),
            _ => bosses,
        };
        // Adjust runs on the finished list before it is stored, so readers of newRaid do not meet
        // a boss that is not yet adjusted.
        if (proc != REMOVE)
            foreach (var boss in bosses)
                boss.Adjust();
        newRaid._raidInfos = bosses;
        newRaid._client._raidInfoUpdatedTime = getServerTime();
    }

    static void TakeCover(RES_PROC proc, Dictionary<string, object?> data)
    {
        if (Sets(proc))
            cover.Update(data, isReplace: proc == REPLACE);
    }

    static void TakeConquest(RES_PROC proc, Dictionary<string, object?> data)
    {
        if (!Sets(proc))
            return;
        // The three calls keep the present numbers as the previous ones, so they must run before
        // conquest.data is changed.
        conquest.setPreExpeditionCnt();
        conquest.setPreEnemyNum();
        conquest.setPreSettledTime();
        // An OVERRIDE has nothing to change while no conquest is held, and is dropped.
        if (proc == REPLACE || conquest.data is not null)
            conquest.data = Updated(proc, conquest.data, data);
    }

    static void TakeConquestBases(RES_PROC proc, List<object?> list)
    {
        if (proc is not (REPLACE or OVERRIDE or REMOVE))
            return;
        var bases = Json.ToRecords<ConquestParam>(list);
        // As above, the old enemy number must be kept before the list changes.
        conquest.setPreEnemyNum();
        // OVERRIDE is not merged here: like REPLACE, it puts the sent bases in place of the held
        // list.
        conquest.conquestEventList = proc == REMOVE ? Without(conquest.conquestEventList, bases, target => target.base_id) : bases;
    }

    static void TakeConquestDeck(RES_PROC proc, Dictionary<string, object?> data)
    {
        if (Sets(proc))
        {
            // The deck is built anew from the node and stored before it is updated, so nothing of
            // the former deck is carried over.
            var deck = new ConquestPartyDeck();
            deck.SetDeckData(data);
            conquest.deck = deck;
            deck.update(isReplace: proc == REPLACE);
        }
        else if (proc == REMOVE)
            RemoveFormations(data, conquest.deck is { } deck ? deck.remove : null);
    }

    static bool TakeTotalWar(RES_PROC proc, object? data)
    {
        var before = totalwar.data;
        if (proc == REPLACE)
            totalwar.data = Updated(proc, before, data);
        // A REPLACE is finished here and announces nothing. An OVERRIDE goes on only if a state is
        // held to compare with.
        if (proc != OVERRIDE || before is null)
            return true;

        var now = getServerTime();
        // Read before TryFill, which writes into the same object. Expired requests count as 0: if
        // 3 were held and have expired, a new count of 1 is more than 0 and is announced; if they
        // still ran, 1 would not exceed 3.
        var requests = before.expired_at > now ? before.request_cnt : 0;
        Json.TryFill(before, data);
        // A new request is announced while the player is not busy with another one.
        if (totalwar.clientData is { selected_target_id: -1, lose: false } client && before.request_cnt > requests)
            (client.cutin, client.unixTime) = (true, now);
        return true;
    }

    static void TakeTotalWarTargets(RES_PROC proc, List<object?> list)
    {
        if (!Sets(proc) || list.Count == 0)
            return;
        // OVERRIDE writes into the held board, REPLACE into an empty one. An empty list has
        // already been turned away, so it clears nothing.
        var board = proc == OVERRIDE ? totalwar.targetdata ?? new() : new();
        board.setData(list);
        totalwar.targetdata = board;
    }

    static bool TakeSearches(RES_PROC proc, object? data)
    {
        var list = data as List<object?> ?? [];
        // Data that is no list counts as an empty one. Empty means no change for OVERRIDE, but for
        // REPLACE it clears the searches below.
        if (!Sets(proc) || list.Count == 0 && proc == OVERRIDE)
            return true;
        if (list.Count == 0)
        {
            search.explorer_list = null;
            return true;
        }
        // The slots have a fixed number, and an element belongs to the slot at its own place. Were
        // there 3 slots, a list of 2 would fill the first two and leave the third null; elements
        // past the last slot are dropped. The new array is stored only when complete, because the
        // old one is read meanwhile.
        var slots = new SearchMaterialList?[daSearchMaterial.SearchListNum];
        for (var i = 0; i < slots.Length; i++)
            slots[i] = list.ElementAtOrDefault(i) is { } element ? Updated(proc, search.explorer_list?.ElementAtOrDefault(i), element) : null;
        search.explorer_list = slots;
        // The friends may not be loaded yet; the search's friend list is brought up to date only
        // when they are.
        if (user.friendList is not null)
            search.UpdateFriendList();
        return true;
    }

    static bool TakeExplorerInfo(RES_PROC proc, object? data)
    {
        if (proc != REPLACE || data is null)
            return true;
        // Null data has left the info untouched above, but other data that is not a dictionary
        // ends with no info at all.
        search._explorerInfo = null;
        if (data is Dictionary<string, object?> areas)
        {
            var info = new SearchMaterialInfo();
            info.FromJSONDictionary(areas);
            search._explorerInfo = info;
        }
        return true;
    }

    static void TakeNavigation(RES_PROC proc, Dictionary<string, object?> data)
    {
        if (Sets(proc))
            navigation.Update(data);
    }

    static void TakeCasino(RES_PROC proc, Dictionary<string, object?> data)
    {
        if (Sets(proc))
            Json.TryFill(casino, data);
    }

    static void TakeTimeAttack(RES_PROC proc, List<object?> list)
    {
        if (Adds(proc))
            casino.time_attack.SetResult(list);
        else if (proc == REMOVE)
            casino.time_attack.Clear();
    }

    static void TakeExchangeShop(RES_PROC proc, Dictionary<string, object?> data)
    {
        if (Sets(proc))
            Json.TryFill(exchangeShop, data);
    }

    static void TakeUzu(RES_PROC proc, List<object?> list)
    {
        if (Sets(proc))
            Uzu.uzuUser = Merge(Uzu.uzuUser, Json.ToRecords<UzuUserData>(list), user => user.uzu_id);
    }

    static void TakeTower(RES_PROC proc, Dictionary<string, object?> data)
    {
        var before = tower.player;
        tower.player = Updated(proc, before, data);
        // The held deck is updated only if the REPLACE really gave another player; otherwise it
        // has nothing new to follow.
        if (proc == REPLACE && tower.player != before)
            tower.deck?.update(isReplace: true);
    }

    static void TakeTowerDeck(RES_PROC proc, Dictionary<string, object?> data)
    {
        if (Sets(proc))
        {
            var deck = new TowerPartyDeck();
            deck.SetDeckData(data);
            tower.deck = deck;
            // A deck can arrive before the tower's player, so one is made here before the deck is
            // updated.
            tower.player ??= new();
            deck.update(isReplace: proc == REPLACE);
        }
        else if (proc == REMOVE)
            RemoveFormations(data, tower.deck is { } deck ? deck.remove : null);
    }

    static void TakeSortie(RES_PROC proc, Dictionary<string, object?> data) => sortie.playData = Updated(proc, sortie.playData, data);
    static void TakeSpeedrun(RES_PROC proc, Dictionary<string, object?> data) => speedrun.playData = Updated(proc, speedrun.playData, data);
    static void TakeMedalHunt(RES_PROC proc, Dictionary<string, object?> data) => medalHunt.user_data = Updated(proc, medalHunt.user_data, data);

    static void TakeFreeRolls(RES_PROC proc, Dictionary<string, object?> data)
    {
        gacha.gachaRollInfo ??= new();
        // OVERRIDE and APPEND add to the held rolls in place; the other procs go through Updated,
        // which may give a new object.
        if (proc is OVERRIDE or APPEND)
            gacha.gachaRollInfo.AppendFromJSONDictionary(data);
        else
            gacha.gachaRollInfo = Updated(proc, gacha.gachaRollInfo, data);
    }

    static bool TakeAdvertGacha(RES_PROC proc, object? data)
    {
        if (Sets(proc))
        {
            // Emptied first, so that no value from an earlier node outlives this one. Data that is
            // not a dictionary is passed on as null, after the clearing.
            adreward.Gacha.Clear();
            adreward.Gacha.FromJSONDictionary(data as Dictionary<string, object?>);
        }
        return true;
    }

    static bool TakeAdvertAP(RES_PROC proc, object? data)
    {
        if (Sets(proc))
        {
            // The same order as for the gacha adverts: clear, then read.
            adreward.RecoverAP.Clear();
            adreward.RecoverAP.FromJSONDictionary(data as Dictionary<string, object?>);
        }
        return true;
    }
}
