namespace Veylorn;

/// <summary>What the battles against the single bosses and against the enraged boss have in common.</summary>
public abstract class NewRaidBossBattle
{
    [JsonKey("icon")] public string _icon = "";
    [JsonKey("battle_bg")] public int _battleBg;
    [JsonKey("hp_up")] public float _fullAttackHpUpRate;
    [JsonKey("atk_up")] public float _fullAttackAtkUpRate;
    /// <summary>Seconds until the battle's mascot helps.</summary>
    [JsonKey("part_tofla_time")] public int _partAttackToflaTime;
    [JsonKey("full_tofla_time")] public int _fullAttackToflaTime;
}
