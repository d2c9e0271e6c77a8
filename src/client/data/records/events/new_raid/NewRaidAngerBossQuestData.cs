/*
 * Carries the settings of the enraged boss, read by their JSON keys, and adds them to what
 * NewRaidBossBattle shares with the single bosses.
 */
namespace Veylorn;

/// <summary>The enraged boss that players fight together while it stays.</summary>
public sealed class NewRaidAngerBossQuestData : NewRaidBossBattle
{
    [JsonKey("boss_name")] public string _bossName = "";
    [JsonKey("boss_comment")] public string _bossComment = "";
    /// <summary>
    /// In minutes; PopTime turns 30 into 1800 seconds.
    /// </summary>
    [JsonKey("pop_time")] public int _popTimeMinute;
    [JsonKey("battle_time")] public int _battleTime;
    [JsonKey("eneset")] public int _eneset;
    [JsonKey("strength")] public float _bossStrengthRate;
    [JsonKey("boss_max_hp")] public int _bossHpMax;
    [JsonKey("base_smash_point")] public int _baseSmashPoint;
    [JsonKey("max_smash_point")] public int _damageMaxSmashPoint;

    public string Title => _bossName;
    /// <summary>
    /// _icon comes from the base class; an empty one leaves just the prefix.
    /// </summary>
    public string QuestIconName => "QI_" + _icon;
    /// <summary>Seconds that the boss stays.</summary>
    public int PopTime => _popTimeMinute * 60;
}
