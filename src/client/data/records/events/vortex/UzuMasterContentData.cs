/*
 * Looks up stages by number or level in a list that may be null and need not be sorted. The lowest
 * and highest numbers come from the stage values, not from positions in the list.
 */
namespace Veylorn;

/// <summary>The ladder of stages that a schedule plays.</summary>
public sealed class UzuMasterContentData
{
    public int stage_id;
    /// <summary>Keys that one entry costs.</summary>
    public int use_key;
    public UzuMasterStage[]? stage_list;

    public List<UzuMasterStage>? GetSortedStageList() => stage_list?.OrderBy(stage => stage.stage).ToList();

    public UzuMasterStage? GetMasterStage(int stageNo) => stage_list?.FirstOrDefault(stage => stage.stage == stageNo);

    public int GetStageNoMin() => Numbers().DefaultIfEmpty().Min();

    public int GetStageNoMax() => Numbers().DefaultIfEmpty().Max();

    /// <summary>
    /// With stages 1, 2 and 3 needing levels 0, 1 and 2, a cleared level of 1 gives 2; when no
    /// stage matches it gives 0.
    /// </summary>
    public int GetSelectableStageNoMax(UzuStageLv clearedLv) =>
        Numbers(stage => stage.cleared_lv <= clearedLv).DefaultIfEmpty().Max();

    /// <summary>
    /// Gives the lowest matching number, or -1 when no stage has the level.
    /// </summary>
    public int GetStageNoByStageLv(UzuStageLv stageLv) => Numbers(stage => stage.lv == stageLv).DefaultIfEmpty(-1).Min();

    public bool IsBossByStageLv(UzuStageLv stageLv) =>
        stage_list?.Any(stage => stage.lv == stageLv && stage.boss_flag) ?? false;

    IEnumerable<int> Numbers(Func<UzuMasterStage, bool>? of = null) =>
        (stage_list ?? []).Where(of ?? (_ => true)).Select(stage => stage.stage);
}
