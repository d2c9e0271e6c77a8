namespace Veylorn;

/// <summary>The steps of one conquest event, in blocks, and the rewards for reaching them first.</summary>
public sealed class ConquestExpenditionData
{
    public int subjugation_id;
    public ConquestBlockData[]? blocks;
    public FirstClearReward[]? first_clear_reward;

    public ConquestBlockData? findStageData(int idx)
    {
        if (blocks is null)
            DebugUtils.LogError("subjugation master == null");
        return blocks?.ElementAtOrDefault(idx);
    }
}

/// <summary>Expedition counts that share a map; both ends belong to it.</summary>
public sealed class ConquestBlockData
{
    public int start_expedition_cnt, end_expedition_cnt;
    public int occurrence_cnt;
    public int stage_img_id;
    public ConquestMapInfo? map;
    public string title = "";
    public ConquestStageInfo[]? base_info;
    public int[]? level_list;

    public bool Contains(int expeditionCnt) => start_expedition_cnt <= expeditionCnt && expeditionCnt <= end_expedition_cnt;
}

public sealed class ConquestMapInfo
{
    public int id;
    public int x, y;
}

public sealed class ConquestStageInfo
{
    public string name = "";
    public string info = "";
}

public sealed class FirstClearReward
{
    /// <summary>The expedition count that it rewards.</summary>
    public int num;
    public int id;
    public TreasureKind type;
    public int val;
    public int treasure;
}
