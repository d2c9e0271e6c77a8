namespace Veylorn;

/// <summary>One single boss of the new raid.</summary>
public sealed class NewRaidBossQuestInfo
{
    [JsonKey("single_boss_id")] public int _bossQuestId;
    [JsonKey("priority")] public int _priority;
    [JsonKey("title")] public string _title = "";
    /// <summary>Bells that one entry costs.</summary>
    [JsonKey("use_item")] public int _bellNum;
    [JsonKey("disp_difficulty")] public int _enemyLv;
    [JsonKey("eneset")] public int _eneset;
    [JsonKey("strength_rate")] public float _strengthRate;
    [JsonKey("clear_reward")] public ItemDetail? _clearReward;
    [JsonKey("clear_reward_smash_pt")] public int _clearRewardSmashPt;
    [JsonKey("anger_rate")] public float _angerRate;
    /// <summary>What the player has opened is told by place, so an empty one stays.</summary>
    [JsonKey("eneset_treasure")] public ItemDetail?[]? _dropTreasures;
    /// <summary>Souls that a part attack and a full attack cost.</summary>
    [JsonKey("part_soul")] public int _normalAttackSoul;
    [JsonKey("full_soul")] public int _fullAttackSoul;
    [JsonKey("icon")] public string _questIcon = "";

    public QuestDigest ToQuestDigest() => new(this);
}
