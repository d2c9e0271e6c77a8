namespace Veylorn;

/// <summary>A character whose taught skill grows with its limit breaks.</summary>
public sealed class LimitBreakDenjuInfo
{
    [JsonKey("cid")] public int CharaId;

    /// <summary>The skill at each number of limit breaks.</summary>
    [JsonKey("denju_limit_break")] public BattleDenju[]? LimitBreakBattleDenjus;

    public int LimitBreakBattleDenjuNum() => LimitBreakBattleDenjus?.Length ?? 0;

    /// <summary>Numbers past the end have the last skill.</summary>
    public BattleDenju? GetLimitBreakDenju(int limitBreak) =>
        LimitBreakBattleDenjus is [_, ..] skills ? skills[Math.Clamp(limitBreak, 0, skills.Length - 1)] : null;
}
