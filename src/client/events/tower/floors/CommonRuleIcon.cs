namespace Veylorn;

/// <summary>One thing that a rule asks for: a home, or a type of weapon.</summary>
public sealed class CommonRuleIcon : Component
{
    const string WeaponTypeSpriteNameBase = "prt_gui_WeaponIconSmall_";

    [Ui] HomeIconHandler _homeIconHandler;
    [Ui] SceneObject _or;

    /// <param name="isLast">No other home would do as well.</param>
    public void SetHomeIcon(int home, bool isLast = true)
    {
        _homeIconHandler.SetIcon(home);
        _or.Active = !isLast;
    }

    public void SetWeaponTypeIcon(int weaponType)
    {
        _homeIconHandler.SetIconObjectsActive(false);
        var icon = _homeIconHandler.SpriteIcon!;
        (icon.SpriteName, icon.Object.Active) = ($"{WeaponTypeSpriteNameBase}{weaponType:X2}", true);
    }
}
