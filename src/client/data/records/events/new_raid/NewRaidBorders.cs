namespace Veylorn;

/// <summary>An event quest and the bells that it gives.</summary>
public sealed class NewRaidQuestBellBonus
{
    [JsonKey("quest_id")] public int _questId;
    [JsonKey("bonus")] public int _bellBonus;
}

/// <summary>From which damage or combo on the points of the enraged boss are multiplied.</summary>
public sealed class AngerPointBonusBorder
{
    [JsonKey("border")] public int _border;
    [JsonKey("bonus_rate")] public int _bonus;
}
