/*
 * Shows how many boxes can be opened and how far the points left over reach towards another. The
 * figures are read only when SetParameters is called.
 */
namespace Veylorn;

/// <summary>The boxes that the player can open, and the way to the next one.</summary>
public sealed class NewRaidRewardsButton : Component
{
    [Ui] Picture _boxIcon;
    [Ui] SceneObject _badge;
    [Ui] Sprite _gauge;
    [Ui] Label _rewardNum;

    Action? _tapCallback;

    public static void RequestIconTexture(Picture box) => box.LoadTextureFromBundle("Item", daItem.RandomBoxIconName, box.Object);

    public void Initialize(Action tapCallback)
    {
        _tapCallback = tapCallback;
        RequestIconTexture(_boxIcon);
    }

    public void SetParameters(NewRaidUserData? user)
    {
        // With no event or no need set, boxes and spillover stay 0 and the divisor becomes 1. With
        // a need of 100 and a spillover of 30, the gauge fills to 0.3.
        var (boxes, spillover, need) = (0, 0, DataManager.gameinfo.new_raid?._angerBoxOpenNeedPoint ?? 0);
        if (need > 0)
            user?.GetAngerBoxOpenParameters(out boxes, out spillover);
        (_badge.Active, _rewardNum.Text, _gauge.FillAmount) = (boxes > 0, boxes > 0 ? $"×{boxes}" : "", (float)spillover / Math.Max(need, 1));
    }

    void OnTapButton()
    {
        Sfx.Play("SE_TOUCH");
        _tapCallback?.Invoke();
    }
}
