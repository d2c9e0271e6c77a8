/*
 * Leads from a vortex and one of its schedules to a stage id, and from that id to the content row
 * whose ladder tells a stage's level and whether it is a boss. A table that isn't loaded or a row
 * that is missing ends the chain in a default, not in an exception. The labels by difficulty stand
 * apart from these tables and are fixed.
 */
namespace Veylorn;

// The ladders of stages.
public sealed partial class daUzu
{
    /// <summary>The label of a boss stage, and its colour while the stage is selected and while it isn't.</summary>
    public sealed record BossDifficultSet(string _word, Color _selectedColor, Color _hideColor);

    public static readonly IReadOnlyDictionary<int, BossDifficultSet> BossDifficultSetDic = new Dictionary<int, BossDifficultSet>
    {
        [0] = new("", new(1, 1, 1), new(0.5f, 0.5f, 0.5f)),
        [1] = new("上級", Rgb(249, 180, 91), Rgb(96, 69, 35)),
        [2] = new("超上級", Rgb(227, 17, 235), Rgb(76, 5, 75)),
        [3] = new("地獄級", Rgb(255, 0, 0), Rgb(76, 0, 0)),
    };

    /// <summary>
    /// Color takes parts from 0 to 1, so 249 becomes about 0.976. The f matters: whole-number
    /// division would turn everything below 255 into 0.
    /// </summary>
    static Color Rgb(int red, int green, int blue) => new(red / 255f, green / 255f, blue / 255f);

    /// <summary>
    /// Entry 0 must stay in the dictionary, because an unlisted id such as 4 falls back to it.
    /// </summary>
    public static BossDifficultSet GetBossDifficultSet(int difficultId) =>
        BossDifficultSetDic.GetValueOrDefault(difficultId) ?? BossDifficultSetDic[0];

    public int GetMasterStageId(int uzuId, int scheduleId) =>
        GetUzuMaster(uzuId)?.GetMasterSchedule(scheduleId)?.data?.stage_id ?? 0;

    public UzuMasterContentData? GetMasterContent(int stageId) =>
        stage?.FirstOrDefault(content => content.stage_id == stageId);

    public UzuMasterContentData? GetMasterContent(int uzuId, int scheduleId) =>
        GetMasterContent(GetMasterStageId(uzuId, scheduleId));

    /// <summary>
    /// Null means that the table isn't loaded, an empty list that the id has no content. The list
    /// is a new one, so changing it leaves the table's own alone.
    /// </summary>
    public List<UzuMasterStage>? GetStageList(int stageId) =>
        stage is null ? null : [.. GetMasterContent(stageId)?.stage_list ?? []];

    public UzuStageLv GetStageLv(int stageId, int stageNo) =>
        GetMasterContent(stageId)?.GetMasterStage(stageNo)?.lv ?? UzuStageLv.StageLv_01;

    public bool IsBoss(int stageId, int stageNo) => GetMasterContent(stageId)?.GetMasterStage(stageNo)?.boss_flag ?? false;
}
