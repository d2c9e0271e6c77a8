namespace Veylorn;

/// <summary>The home room as the server keeps it.</summary>
[Unbuilt("the growth, the residents' day and the chance of the special quest")]
public sealed partial class HeadquartersHome
{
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

    public int Rank => Math.Max(lv, 1);
    public bool IsRankMax => disp_growth_pt == 0 && next_growth_pt == -1;

    /// <summary>What the next rank still needs. Numbers that don't fit together put it out of reach.</summary>
    public int NextGrowthPoint => IsRankMax ? 0 : next_growth_pt >= disp_growth_pt ? next_growth_pt - disp_growth_pt : 99999999;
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
    public void Init()
    {
        _updateTime = DataManager.getServerTime();
        _favoriteItem.Clear();
        foreach (var (resident, item) in (cid ?? []).Zip(req_item_id ?? []))
            _favoriteItem.TryAdd(resident, item);
        if (cid is not null)
            Array.Sort(cid);
        if (latest_cid is not null)
            Array.Sort(latest_cid);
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
