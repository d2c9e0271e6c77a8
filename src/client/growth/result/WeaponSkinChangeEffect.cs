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

    /// <summary>The turntable stands still until the new look is on.</summary>
    protected override void OnFrame()
    {
        if (IsEffectDone())
            base.OnFrame();
    }

    static string SkinName(CharaLvInfo slot) => DataManager.weapon.get(slot.weaponSkin)?.name ?? "無";
}
