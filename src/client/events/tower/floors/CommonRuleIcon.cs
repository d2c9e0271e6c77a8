namespace Veylorn;

/// <summary>One thing that a rule asks for: a home, or a type of weapon.</summary>
public sealed class CommonRuleIcon : Component
{
    const string WeaponTypeSpriteNameBase = "prt_gui_WeaponIconSmall_";

    [Ui] HomeIconHandler _homeIconHandler;

    public void SetHomeIcon(int home) => _homeIconHandler.SetIcon(home);

    public void SetWeaponTypeIcon(int weaponType)
    {
        _homeIconHandler.SetIconObjectsActive(false);
        var icon = _homeIconHandler.SpriteIcon!;
        (icon.SpriteName, icon.Object.Active) = ($"{WeaponTypeSpriteNameBase}{weaponType:X2}", true);
    }
}
