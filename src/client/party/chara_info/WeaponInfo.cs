namespace Veylorn;

[Unbuilt("the weapon information screen")]
public partial class WeaponInfo
{
    /// <summary>By weapon kind.</summary>
    public static readonly string[] _weaponTypeName = ["斬", "打", "突", "弓", "魔", "聖", "未", "全", "拳", "銃", "狙", "盾"];

    /// <summary>Whether what a strength value raises is out of the ordinary.</summary>
    public static bool isParaWeapon(int id) => id >= 4;
}
