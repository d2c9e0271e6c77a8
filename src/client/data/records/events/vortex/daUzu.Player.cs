namespace Veylorn;

// The player's progress, the stage chosen for entry and the last result.
public sealed partial class daUzu
{
    public UzuUserData[]? uzuUser { get; set; }
    public UzuSelectedInfo? selectedInfo { get; private set; }
    public UzuResultInfo? uzuResultInfo { get; set; }

    public UzuUserData? GetUzuUser(int uzuId) => uzuUser?.FirstOrDefault(user => user.uzu_id == uzuId);

    public int GetSelecteableStageNoMax(int uzuId, int scheduleId, UzuUserData? uzuUserData) =>
        uzuUserData is null ? -1 : GetMasterContent(uzuId, scheduleId)?.GetSelectableStageNoMax(uzuUserData.cleared_lv) ?? 0;

    public void SetSelectedUzuInfo(
        int uzuId, int areaId, int scheduleId, string questName, int stageNo, int home, int homeRate, int needUzuKey) =>
        selectedInfo = new(uzuId, areaId, scheduleId, questName, stageNo, home, homeRate, needUzuKey);

    public void SetSelectedUzuInfo(UzuSelectedInfo? selectedInfo) => this.selectedInfo = selectedInfo ?? this.selectedInfo;

    public UzuSelectedInfo? GetSelectedUzuInfo() => selectedInfo;

    public void ClearSelectedUzuInfo() => selectedInfo = null;

    /// <summary>Notes the chosen stage and the progress before a battle's answer is taken over.</summary>
    public void BeginResult(UzuBattleResultData? result)
    {
        var info = uzuResultInfo ??= new();
        info.uzu_result = result ?? info.uzu_result;
        if (selectedInfo is { } selected)
            (info.UzuId, info.ScheduleId, info.StageNo) = (selected._uzuId, selected._scheduleId, selected._stageNo);
        info.PreResultUzuUser = GetUzuUser(info.UzuId);
        info.IsStageAppeared = false;
    }

    /// <summary>Notes the progress once the answer was taken over.</summary>
    public void EndResult()
    {
        if (uzuResultInfo is { } info)
            info.NewResultUzuUser = GetUzuUser(info.UzuId);
    }

    /// <summary>The stages that the last result opened in this vortex; null when it opened none.</summary>
    public List<int>? GetResultNewStageList(int uzuId, int scheduleId)
    {
        if (uzuResultInfo is not { } result || result.UzuId != uzuId || !result.IsLevelUp()
            || GetMasterContent(uzuId, scheduleId)?.stage_list is not { } stages)
            return null;
        var reached = result.NewResultUzuUser!.cleared_lv;
        return [.. stages.Where(stage => stage.cleared_lv == reached).Select(stage => stage.stage)];
    }

    public bool IsNewStageAppear() => uzuResultInfo?.IsStageAppeared ?? false;
}
