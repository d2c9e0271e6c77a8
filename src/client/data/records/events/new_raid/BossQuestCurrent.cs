namespace Veylorn;

/// <summary>The player's progress on one boss quest of the new raid.</summary>
public sealed class BossQuestCurrent
{
    public int single_boss_id;
    /// <summary>The treasures already opened; null when the server tells nothing of treasures.</summary>
    public int[]? treasure_idx;
    public bool finished;
    public int win_cnt;
    public int timestamp;

    public int QuestId => single_boss_id;

    public BossQuestCurrent DeepCopy()
    {
        var copy = (BossQuestCurrent)MemberwiseClone();
        copy.treasure_idx = (int[]?)treasure_idx?.Clone();
        return copy;
    }

    public QuestCurrent ToQuestCurrent() => new(this);

    public bool IsThereTreasureInfo() => treasure_idx is not null;

    public bool IsTreasureOpened(int index) => treasure_idx?.Contains(index) ?? false;
}
