namespace Veylorn;

/// <summary>A rung of the ladder of prizes.</summary>
public sealed class HighAndLowRewardItem : Component
{
    [Ui] Label _prizeLabel;
    [Ui] SceneObject _rouletteIcon;

    /// <param name="isBonus">A win on it brings more points for the mini roulette.</param>
    public void Initialize(int prize, bool isBonus) => (_prizeLabel.Text, _rouletteIcon.Active) = ($"{prize}枚", isBonus);
}
