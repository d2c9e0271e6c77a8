/*
 * Serves two kinds of raid, the plain one held in raid and the raging one held in newRaid. The
 * list calls first ask the held state whether a request is needed, and otherwise answer the
 * callback at once with ERR_API_NOT_MODIFIED. Calls for help, giving up and fetching a record set
 * the list's update time back. The record and treasure calls use ByHand, so their readers must
 * dispatch the answer's nodes themselves, in an order that matters.
 */
using static Veylorn.DataManager;

namespace Veylorn;

// Raid bosses outside the battle: their lists, calls for help, rewards.
public sealed partial class DataAccessor
{
    public void updateRaidInfo(Action<DP_RESULT> callback)
    {
        // The list is also fetched while defeatInfo is null, however new the list is. Without a
        // request the callback runs before this method returns.
        if (!raid.isNeedUpdateList() && raid.defeatInfo is not null)
            callback(DP_RESULT.ERR_API_NOT_MODIFIED);
        else
            Send($"/raid/list", callback, retry: ErrorRetry.Normal, mode: DispatchMode.Always);
    }

    /// <summary>Drops the bosses that are gone.</summary>
    public void removeRaidInfo(Action<DP_RESULT> callback)
    {
        if (!raid.active)
            callback(DP_RESULT.ERR_API_NOT_MODIFIED);
        else
            Send($"/raid/pulled_list", callback, retry: ErrorRetry.Normal, mode: DispatchMode.Always);
    }

    /// <summary>Fetches how a boss was defeated, and the player's rewards for it.</summary>
    public void setRaidRecord(Action<DP_RESULT> callback, int bossID) => Send($"/raid/record?bid={bossID}", callback, answer =>
    {
        // With ByHand this reader runs after a refusal as well. Leaving here writes no nodes and
        // keeps the former record and rewards.
        if (!answer.IsOk)
            return;
        var rewards = Json.ReadRows<ItemDetail>(answer.Data, "reward");
        if (rewards?.Any(reward => reward.isCardType()) == true)
        {
            // With a card among the rewards, the list of new cards is emptied first and the nodes
            // are then written as one presentation, so that only this answer's cards are shown,
            // and together. Emptying it afterwards would lose them.
            RewardManager.ClearNewCardList();
            answer.DispatchAsOnePresentation();
        }
        else
            answer.Dispatch();
        // This must follow the dispatch: a node with raid bosses stamps the list with the server's
        // time in TakeRaidBosses and would undo the 0.
        raid.SetListUpdateTime(0);
        if (!answer.Has("result"))
            DebugUtils.LogError("レイドボス撃破時の内訳詳細情報がありません");
        if (!answer.Has("title"))
            DebugUtils.LogError("レイドボス撃破時の報酬合計情報がありません");
        // A record is made even if the texts are missing; the title then falls back to a fixed
        // one.
        raid.record = new()
        {
            result = answer.Text("result"),
            title = answer.Has("title") ? answer.Text("title") : "ボス 撃破報酬",
            defeatBonus = answer.Text("text"),
        };
        TakeOwnedBoss(answer);
        raid._coopRaidReward = rewards;
    }, mode: DispatchMode.ByHand);

    public void callRaidRescue(Action<DP_RESULT> callback, int bossID, IEnumerable<int> memberList) =>
        Send($"/raid/call?bid={bossID}{memberList:fid}", callback, _ => raid.SetListUpdateTime(0), mode: DispatchMode.Always);

    public void callRaidGiveup(Action<DP_RESULT> callback, int bossID) =>
        Send($"/raid/give_up?bid={bossID}", callback, _ => raid.SetListUpdateTime(0), mode: DispatchMode.Always);

    public void UpdateNewRaidInfo(Action<DP_RESULT> callback)
    {
        if (!newRaid.IsNeedUpdateRaidInfoList())
            callback(DP_RESULT.ERR_API_NOT_MODIFIED);
        else
            Send($"/new_raid/list?raid_id={gameinfo.new_raid?.EventId ?? 0}", callback, retry: ErrorRetry.Normal, mode: DispatchMode.Always);
    }

    /// <summary>
    /// Asks the same address as UpdateNewRaidInfo, but without a raid_id and without checking first
    /// whether the list needs it.
    /// </summary>
    public void RequestNewRaidRescueRequestTargets(Action<DP_RESULT> callback) => Tell($"/new_raid/list", callback);

    public void CallNewRaidRescue(Action<DP_RESULT> callback, int bossId, IEnumerable<int> userIds) =>
        Send($"/new_raid/call?bid={bossId}{userIds:fid}", callback, _ => newRaid.ResetRaidInfoListUpdateTime(), mode: DispatchMode.Always);

    /// <summary>Fetches how a raging boss was defeated. The callback gets the boss as it was, with the points and players of the end.</summary>
    public void SetNewRaidRecord(Action<DP_RESULT, NewRaidQuestInfo?> callback, int bossId)
    {
        // Filled by the reader and handed on by the callback; null after a refusal or if the boss
        // was not in the held list.
        NewRaidQuestInfo? boss = null;
        Send($"/new_raid/record?bid={bossId}", result => callback(result, boss), answer =>
        {
            if (!answer.IsOk)
                return;
            // The answer takes the boss off the list.
            boss = newRaid._raidInfos?.FirstOrDefault(one => one?.boss_id == bossId)?.DeepCopy();
            answer.Dispatch();
            newRaid.ResetRaidInfoListUpdateTime();
            // These values are set on the copy after the dispatch, so the stored list does not get
            // them. Without an attacker key the copy keeps the players it had.
            boss?.FixedTreasureOpenPoint = answer.Number("add_treasure_open_pt");
            boss?.attacker = Json.ReadRows<RaidAttacker>(answer.Data, "attacker") ?? boss.attacker;
        }, mode: DispatchMode.ByHand);
    }

    public void ReceiveNewRaidDailySoul(Action<DP_RESULT> callback) => Send($"/new_raid/recover?type=1", callback);

    /// <summary>Opens the box of the raging bosses.</summary>
    public void ReceiveNewRaidAngerRewards(Action<DP_RESULT, RewardTresureData[]?> callback, int openNum)
    {
        // Shared by the reader and the callback. Without open_rewards it stays null, and the
        // reward list in newRaid keeps its former content.
        RewardTresureData[]? rewards = null;
        Tell($"/new_raid/open_treasure_box?val={openNum}", result => callback(result, rewards), answer =>
        {
            rewards = Json.ReadRows<RewardTresureData>(answer.Data, "open_rewards");
            if (rewards is not null)
                newRaid._coopNewRaidReward = RewardTresureData.RewardTresureDataArray2ItemDetailArray(rewards);
            RewardManager.ClearNewCardList();
            answer.DispatchAsOnePresentation();
        }, DispatchMode.ByHand);
    }
}
