/*
 * Shows the levels of the open vortex, one cell for each, with a separate mark for the boss.
 * Initialize creates the cells, SetSelected recolours them all, and ShowOpenEffect opens one after
 * a battle. A tapped cell reports its level, which is turned into a stage number for the parent;
 * the bar itself changes only when SetSelected comes back.
 */
namespace Veylorn;

/// <summary>The levels of a vortex, from the bottom up to the boss. Its parent hears "SelectStageLv" with a stage's number.</summary>
public sealed class PanelUzuStageBar : Component
{
    enum MarkState { MarkState_Unenable, MarkState_Enable, MarkStage_Selected }

    static readonly Color MarkUnenableColor = Color.White, MarkEnableColor = Color.Parse("DB0DFF");

    [Ui] Grid _grid;
    [Ui] Sprite _bossMark;

    readonly Dictionary<UzuStageLv, PanelUzuStage> _stages = [];
    SceneObject _parent;
    bool _bossOpen;

    static daUzu Uzu => DataManager.Uzu;
    static int StageId => Uzu.GetMasterStageId(Uzu.NowUzuId, Uzu.NowUzuScheduleId);

    public void Initialize(SceneObject parent, List<UzuMasterStage> masterStageList, UzuUserData uzuUser)
    {
        (_parent, _bossOpen) = (parent, uzuUser.IsLastLvOpen());
        // Stages may share a level; the first of them gives the cell its boss width.
        foreach (var stage in masterStageList.DistinctBy(stage => stage.lv))
        {
            var cell = _stages[stage.lv] = Resources.Instantiate<PanelUzuStage>("2D/Prefab/Uzu/UzuStage", _grid.Object)!;
            cell.Object.Name = $"UzuStage_{(int)stage.lv:D3}(Clone)";
            // A level is open up to one above the cleared one: with 2 cleared, 3 is open and 4 is
            // locked.
            cell.Initialize(Object, stage.lv, stage.boss_flag, uzuUser.cleared_lv + 1 >= stage.lv);
        }
        // Shifts the grid by half its span: five cells 40 high give 80. Max keeps an empty bar at
        // 0.
        _grid.Object.LocalY = _grid.CellHeight * 0.5f * Math.Max(_stages.Count - 1, 0);
        _grid.Reposition();
    }

    public void SetSelected(int stageNo)
    {
        var selected = Uzu.GetStageLv(StageId, stageNo);
        // A level without a cell leaves the previous marking as it was.
        if (!_stages.ContainsKey(selected))
            return;
        foreach (var (level, cell) in _stages)
            cell.SetSelected(level == selected);
        SetMark(Uzu.IsBoss(StageId, stageNo) ? MarkState.MarkStage_Selected : _bossOpen ? MarkState.MarkState_Enable : MarkState.MarkState_Unenable);
    }

    public void ShowOpenEffect(int stageId, UzuStageLv stageLv)
    {
        if (!_stages.TryGetValue(stageLv, out var cell))
            return;
        // The mark takes its new colour at the next SetSelected.
        _bossOpen = Uzu.GetMasterContent(stageId)?.IsBossByStageLv(stageLv) == true;
        cell.ShowEffect();
    }

    void SetMark(MarkState state) => (_bossMark.SpriteName, _bossMark.Color) = state switch
    {
        MarkState.MarkStage_Selected => ("main_gui_Uzu_TMCho", Color.White),
        MarkState.MarkState_Enable => ("main_gui_Uzu_TMM", MarkEnableColor),
        _ => ("main_gui_Uzu_TMM", MarkUnenableColor),
    };

    void CallOnTapStageLv(UzuStageLv stageLv)
    {
        // A tap on the current level would move the list nowhere, so it ends without a sound.
        if (stageLv == Uzu.GetStageLv(StageId, Uzu.SelectedStageNo) || Uzu.GetMasterContent(StageId) is not { } content)
            return;
        Sfx.Play("SE_TOUCH");
        _parent.Send("SelectStageLv", content.GetStageNoByStageLv(stageLv), required: true);
    }
}
