namespace Veylorn;

/// <summary>The player's state in the sortie mode.</summary>
public sealed class ResponseSortiePlayData
{
    public int sortie_id, playable, valid_time, max_damage, max_rank, next_border;
}

/// <summary>The result of a sortie.</summary>
public sealed class ResponseSortieEntry
{
    public sealed class Reward
    {
        public TreasureKind type;
        public int id, val;
        public TreasureType box;
    }

    public int damage;
    public bool new_damage;
    public SortieEvaluation rank;
    public bool new_rank;
    public Reward[]? reward, rewardVip;
    public int next_border;
}
