namespace Veylorn;

/// <summary>A skill that the listed characters carry in the event's battles.</summary>
public sealed class NewRaidBattleSpCards
{
    [JsonKey("skill_id")] public int _skillId;
    [JsonKey("cards")] public int[]? _cards;
}

/// <summary>Characters that raise the bells or the smash points won.</summary>
public sealed class NewRaidBellSmashPtSpCards
{
    [JsonKey("cards")] public int[]? _cards;
    [JsonKey("sp_pt_rate_list")] public float[]? _rateList;
}
