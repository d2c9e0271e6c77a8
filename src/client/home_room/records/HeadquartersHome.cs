namespace Veylorn;

/// <summary>The home room as the server keeps it.</summary>
public sealed partial class HeadquartersHome
{
    public const int MainRoomNo = 1;
    const int OutOfReach = 99999999;

    readonly Dictionary<int, int> _favoriteItem = [];
    int _updateTime;

    /// <summary>Who lives in the main room, and each one's favourite item.</summary>
    public int[]? cid, req_item_id;
    public int[]? latest_cid;
    /// <summary>Who waits to be touched, and how often that still counts.</summary>
    public int[]? heart;
    public int hl;
    public int universe_gauge;
    public int[]? quest_id;
    public int charge_ap;
    public int growth_pt, disp_growth_pt, next_growth_pt;
    public int lv;
    public int quest_clear_cnt, last_receive_time, daily_coin_num;
    public RankupReward[]? rankup_reward;
    public RankupReward? next_rank_reward;
    public int diff_beloved_pt;
    public int[]? open_room;
    public int xwr_fail_cnt, is_xwr_quest;

    public int Rank
    {
        get
        {
            // Before the first answer there is no rank to be wrong.
            if (lv < 1 && cid is not null)
                DebugUtils.LogError($"本部Rankが不正: lv={lv}");
            return Math.Max(lv, 1);
        }
    }

    public int TotalGrowthPoint => Math.Max(growth_pt, 0);
    public bool IsRankMax => disp_growth_pt == 0 && next_growth_pt == -1;

    /// <summary>What the next rank still needs. Numbers that don't fit together put it out of reach.</summary>
    public int NextGrowthPoint => IsRankMax ? 0 : disp_growth_pt < next_growth_pt ? next_growth_pt - disp_growth_pt : BadGrowth();
    public int NextTotalGrowthPoint => IsRankMax ? 0 : next_growth_pt > 0 ? next_growth_pt : BadGrowth();

    public bool IsNobody() => cid is not { Length: > 0 };
    public bool EqualMember(int[]? members) => cid is null || members is null ? cid == members : cid.SequenceEqual(members);
    public bool IsOpenRoom(int room) => open_room?.Contains(room) ?? false;

    /// <summary>Whether the data are another day's.</summary>
    public bool CheckDate() => DataManager.getDateTime(DataManager.getServerTime()).Date != DataManager.getDateTime(_updateTime).Date;

    /// <summary>The server draws new hearts, and lets new residents in, only when it is asked for the home.</summary>
    public bool NeedUpdate() => cid is null || heart is null || quest_id is null || latest_cid is null
        || NeedActionLot() || heart.Length == 0 && !EqualMember(latest_cid) || CheckDate();

    public bool NeedActionLot() => heart is not { Length: > 0 } && hl > 0;
    public bool IsOpenedUniverseQuest(int questId) => quest_id?.Contains(questId) ?? false;
    public bool IsXwrUniverseOccured() => is_xwr_quest == 1;
    /// <summary>0 when none.</summary>
    public int GetFavoriteItem(int charaId) => _favoriteItem.GetValueOrDefault(charaId);

    /// <summary>Before new data comes. The charged AP stay.</summary>
    public void Clear()
    {
        cid = req_item_id = latest_cid = heart = quest_id = open_room = null;
        rankup_reward = null;
        next_rank_reward = null;
        hl = universe_gauge = growth_pt = disp_growth_pt = next_growth_pt = lv = 0;
        quest_clear_cnt = last_receive_time = daily_coin_num = diff_beloved_pt = xwr_fail_cnt = is_xwr_quest = 0;
        _favoriteItem.Clear();
    }

    /// <summary>After new data has come. Residents and items belong together by position until then.</summary>
    /// <param name="bringsResidents">Else the lists are the old ones, of which only one is still in its order.</param>
    public void Init(bool bringsResidents = true)
    {
        SetUpdateTime();
        if (bringsResidents)
        {
            _favoriteItem.Clear();
            foreach (var (resident, item) in (cid ?? []).Zip(req_item_id ?? []))
                _favoriteItem.TryAdd(resident, item);
        }
        SortMember();
        if (next_rank_reward is not null)
            HeadquartersRankInfo.NextRankReward = next_rank_reward;
        else if (IsRankMax)
            HeadquartersRankInfo.NextRankReward = null;
    }

    public void SetUpdateTime() => _updateTime = DataManager.getServerTime();

    public void SortMember()
    {
        Array.Sort(cid ?? []);
        Array.Sort(latest_cid ?? []);
    }

    int BadGrowth()
    {
        if (cid is not null)
            DebugUtils.LogError($"残り発展度ポイントが不正:disp={disp_growth_pt}, next={next_growth_pt}");
        return OutOfReach;
    }

    public sealed class RankupReward
    {
        public int id, lv;
        public Reward? reward;

        public sealed class Reward
        {
            public int type, id, val;
        }
    }
}
