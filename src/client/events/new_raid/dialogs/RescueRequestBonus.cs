namespace Veylorn;

/// <summary>The souls that a call for help brings.</summary>
public sealed class RescueRequestBonus : Component
{
    [Ui] Label _soulNum;

    public void SetPresentSoul(int num) => _soulNum.Text = $"×{num}";
}
