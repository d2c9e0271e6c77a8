namespace Veylorn;

/// <summary>What the battle's controller reports at the end, and the player as they were before the answer.</summary>
sealed record BattleReport(
    Action<DP_RESULT, daBattleEarning?> Callback, BattleResult Result, string LossTime, bool NoDeadFinish, bool SkillFinish,
    string ExInfo, int BattleTime, string BelovedInfo, string BelovedfInfo, int[]? TargetEnemy, string SkillUseInfo, string WaveInfo,
    PlayerInfo PlayerBefore)
{
    public bool IsWin => Result == BattleResult.WIN;

    // The three goals, which only a victory reports.
    public string? Time => IsWin ? LossTime : null;
    public int? NoLosses => IsWin ? NoDeadFinish ? 1 : 0 : null;
    public int? SkillAtEnd => IsWin ? SkillFinish ? 1 : 0 : null;

    /// <summary>Enemies with event points that were beaten; none is not reported.</summary>
    public int? TargetsBeaten(TargetInfo.TargetType type) =>
        IsWin && TargetEnemy?.ElementAtOrDefault((int)type) is > 0 and var beaten ? beaten : null;
}
