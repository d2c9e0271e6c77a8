namespace Veylorn;

/// <summary>A weapon takes on another one's look, or its own again.</summary>
public sealed class WeaponSkinChangeEffect : WeaponResultEffect
{
    [Ui] Label _preSkinName, _newSkinName;

    protected override string ShowOld()
    {
        ShowName(DataManager.weapon.get(Prev.weaponid) ?? new());
        _preSkinName.Text = SkinName(Prev);
        return _animation.Default;
    }

    protected override void ShowNew() => _newSkinName.Text = SkinName(Now);

    static string SkinName(CharaLvInfo slot) => DataManager.weapon.get(slot.weaponSkin)?.name ?? "無";
}
