namespace Veylorn;

/// <summary>A weapon takes on another one's look, or its own again.</summary>
public sealed class WeaponSkinChangeEffect : WeaponResultEffect
{
    [Ui] Label _preSkinName, _newSkinName;

    protected override string ShowOld()
    {
        ShowName(DataManager.weapon.get(Prev.weaponid) ?? new());
        (_preSkinName.Text, _newSkinName.Text) = (SkinName(Prev), SkinName(Now));
        return _animation.Default;
    }

    static string SkinName(CharaLvInfo slot) => DataManager.weapon.get(slot.weaponSkin)?.name ?? "無";
}
