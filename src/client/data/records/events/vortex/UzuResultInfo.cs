namespace Veylorn;

/// <summary>The last vortex battle, with the player's progress before and after it.</summary>
public sealed class UzuResultInfo
{
    public UzuBattleResultData? uzu_result;

    public int UzuId { get; set; }
    public int ScheduleId { get; set; }
    public int StageNo { get; set; }
    public UzuUserData? PreResultUzuUser { get; set; }
    public UzuUserData? NewResultUzuUser { get; set; }
    /// <summary>The stage screen has shown the stages that this result opened.</summary>
    public bool IsStageAppeared { get; set; }
    /// <summary>The bosses' cards, for the reward presentation.</summary>
    public List<ArcanaInfo>? TemmaCardInfoList { get; set; }

    public bool IsValid() => uzu_result?.IsValid() ?? false;

    public int GetPoint() => uzu_result?.add_point ?? 0;

    public int GetSoulPiece() => uzu_result?.add_soul ?? 0;

    public bool IsGetTemma() => uzu_result?.IsGetTemma() ?? false;

    public bool IsLevelUp() =>
        PreResultUzuUser is { } before && NewResultUzuUser is { } after
        && before.uzu_id == after.uzu_id && after.cleared_lv > before.cleared_lv;
}
