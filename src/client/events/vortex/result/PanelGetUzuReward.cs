/*
 * Lays out up to ten treasure boxes in one or two rows and opens them one after another.
 * Initialize builds the boxes and starts Show, which staggers their animations, lets a tap skip
 * them, and then waits for another tap to finish the step.
 */
namespace Veylorn;

/// <summary>Opens the boxes of a battle: first those for points, then those for a first clear.</summary>
public sealed class PanelGetUzuReward : UzuResultStep
{
    const int OneRowBoxNumMax = 5, BoxNumMax = 2 * OneRowBoxNumMax;
    const float OneRowPosY = -30, OpenInterval = 0.1f;

    static readonly float[] TwoRowPosY = [72, -156];

    static readonly float[] BoxLNum1PosX = [0], BoxSSNum5PosX = [-340, -170, 0, 170, 340];

    /// <summary>By the number of boxes in the row, less one.</summary>
    static readonly float[][] OneRowPosX = [BoxLNum1PosX, [-140, 140], [-250, 0, 250], [-315, -105, 105, 315], BoxSSNum5PosX];
    static readonly float[][] TwoRowPosX = [BoxLNum1PosX, [-85, 85], [-170, 0, 170], [-255, -85, 85, 255], BoxSSNum5PosX];

    [Ui] SceneObject _nullBoxes;

    readonly List<UzuTreasureBox> _boxList = [];

    public void Initialize(PanelGetUzuBand getBand, UzuBattleResultData resultData)
    {
        // First-clear rewards claim the ten places before points do, though the points' boxes are
        // placed and opened first.
        var first = resultData.GetFirstRewardList(BoxNumMax) ?? [];
        var points = resultData.GetPointRewardList(BoxNumMax - first.Count) ?? [];
        foreach (var (i, reward) in points.Concat(first).Index())
        {
            var box = Resources.Instantiate<UzuTreasureBox>("2D/Prefab/Uzu/UzuTreasureBox", _nullBoxes)!;
            // The points' boxes come first in the joined list, so an index from points.Count on is
            // a first-clear reward.
            box.Initialize(reward, isFirst: i >= points.Count);
            SetTreasureBoxPos(box.Object, points.Count + first.Count, i);
            _boxList.Add(box);
        }
        Play(Show(getBand));
    }

    public static void SetTreasureBoxPos(SceneObject box, int boxNum, int boxNo)
    {
        // Box 6 of 7 falls in row 1, column 1. That row holds 7 - 5 = 2 boxes, so it stands at x
        // 85, y -156, with scale 0.9. boxNo has to stay below both boxNum and 10, or the tables
        // have no place for it.
        var (row, column) = Math.DivRem(boxNo, OneRowBoxNumMax);
        var inRow = Math.Min(boxNum - row * OneRowBoxNumMax, OneRowBoxNumMax);
        var (places, y) = boxNum > OneRowBoxNumMax ? (TwoRowPosX, TwoRowPosY[row]) : (OneRowPosX, OneRowPosY);
        var scale = boxNum switch { 1 => 1.3f, > 4 => 0.9f, _ => 1.1f };
        (box.LocalX, box.LocalY, box.LocalScale) = (places[inRow - 1][column], y, new(scale, scale, 1));
    }

    IEnumerator Show(PanelGetUzuBand band)
    {
        if (_boxList.Count == 0)
            yield break;
        band.ShowGetText();
        foreach (var (i, box) in _boxList.Index())
            box.StartAnimation(i * OpenInterval);
        Sfx.Play("SE_HOUSHU_OPEN_01");
        _isTouch = false;
        // Kept in a variable because it is used twice: as one way out of the wait for a tap, and
        // again after a skip, until every box has reached its end.
        var opened = Wait.For(() => _boxList.TrueForAll(static box => box.IsAnimationEnd));
        yield return Wait.For(() => _isTouch || opened.IsOver);
        if (_isTouch)
            _boxList.ForEach(static box => box.SkipAnimation());
        yield return opened;
        yield return WaitTouch();
    }
}
