/*
 * Shows the points and the distance to the first reward whose border lies strictly above them:
 * 1,200 points before a border of 1,500 leave "300pt". Past the last border it shows "- pt".
 */
namespace Veylorn;

/// <summary>The season's points, and the reward that comes next.</summary>
public sealed class TowerPointInfo : Component
{
    [Ui] Label _totalPointLabel, _nextPointLabel;
    [Ui] CommonItemIconExtend _itemIcon;

    public void Initialize(CardResourceManager resourceManager, TowerMaster towerMaster, long point)
    {
        var next = towerMaster.GetNextRewardItem(point);
        (_totalPointLabel.Text, _nextPointLabel.Text) = ($"{point:#,##0}pt", next is null ? "- pt" : $"{next.border - point:#,##0}pt");
        _itemIcon.Show(next, resourceManager);
    }
}
