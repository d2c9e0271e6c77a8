/*
 * Shows one battle's title and reward in a cell whose width TowerChallenge chooses; the marks can
 * be renewed without setting up the cell again.
 */
namespace Veylorn;

/// <summary>One battle's reward in a floor of the column.</summary>
public sealed class TowerChallengeRewardItem : Component
{
    const int Gap = 5;

    [Ui] Sprite _base;
    [Ui] Label _stageLabel;
    [Ui] SceneObject _nextLabel, _clearLabel;
    [Ui] CommonItemIconExtend _itemIcon;

    /// <summary>
    /// A width of 72 gives a base of 67 and a label of 62, which keeps neighbours apart and the
    /// text inside its base.
    /// </summary>
    public void Initialize(CardResourceManager resourceManager, TowerFloorQuestSetting questSetting, int width)
    {
        (_base.Width, _stageLabel.Width, _stageLabel.Text) = (width - Gap, width - 2 * Gap, questSetting.title);
        _itemIcon.Show(questSetting.reward, resourceManager);
    }

    public void SetMarks(bool isNext, bool isCleared)
    {
        (_nextLabel.Active, _clearLabel.Active) = (isNext, isCleared);
        _itemIcon.SetCleared(isCleared);
    }
}
