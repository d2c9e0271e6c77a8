namespace Veylorn;

/// <summary>What a paper and its details both show of a target: the enemy, its level and the reward.</summary>
public abstract class TotalWarTargetView : Component
{
    /// <summary>The ones come first.</summary>
    [Ui] protected Sprite[] _targetLevel;

    /// <summary>The usual one and the rare one.</summary>
    [Ui] protected SceneObject[] _nullDifficultyIcon;
    [Ui] protected Picture _target, _treasure;

    protected void Show(TotalWarTargetInfo target)
    {
        var rest = target.level;
        foreach (var (place, digit) in _targetLevel.Index())
        {
            (digit.Object.Active, digit.SpriteName) = (place == 0 || rest > 0, $"main_gui_TotalWar_num_{rest % 10}");
            rest /= 10;
        }
        (_nullDifficultyIcon[0].Active, _nullDifficultyIcon[1].Active) = (!target.isRare, target.isRare);
        _target.LoadTextureFromBundle(PanelTotalWar.BundleFolder, target.eneset_icon, Object);
        _treasure.LoadTextureFromBundle("Card_Icon", target.reward_icon, Object);
    }
}
