/*
 * Sums up a weapon with its name, rank, strengths and ability or runes, for a held weapon or a
 * bare table row. SetWeaponData and SetWeaponParam both end in Show, where the presence of
 * WeaponData decides between current figures and maxima. StrengthsOf, RunesOf and ShowAbility hold
 * no state and are static; the first two also feed WeaponInfo, so a change of their order or
 * length reaches that panel.
 */
namespace Veylorn;

/// <summary>A weapon in short: name, rank, its three strengths, and its ability or its runes.</summary>
public sealed partial class WeaponStatus : Component
{
    public const string TemplatePath = "2D/Prefab/Party/Ver3/WeaponStatus";

    const string NoAbility = "無";

    static readonly Color AbilityTop = Color.Parse("FFD800"), AbilityBottom = Color.Parse("FF5900");

    [Ui] Label _txtWeaponName, _txtRank, _txtAbiName;
    [Ui] WeaponStrength[] _weaponStrengths;
    [Ui] Sprite _lockIcon, _rankBase, _typeIcon;
    [Ui] SceneObject _abilityRoot, _runeRoot;
    [Ui] RuneLoader _runeLoader;

    /// <summary>
    /// The quoted part of the format is literal and 00 pads the number, so icon ID 3 ends in "03".
    /// </summary>
    public static string TypeIconOf(weaponParameter weapon) => StringUtil.IntToString(weapon.GetWeaponTypeIconID(), "'prt_gui_WeaponIconSmall_'00");

    /// <summary>Attack, critical and guard.</summary>
    public static (int Category, int Max)[] StrengthsOf(weaponParameter weapon) =>
        [(weapon.type_atk, weapon.attackMax), (weapon.type_cri, weapon.criticalMax), (weapon.type_grd, weapon.guardMax)];

    /// <summary>
    /// The length is always the slot count. Three slots with the IDs [7] give rune 7 and two nulls;
    /// null IDs give only nulls, and IDs past the last slot are dropped.
    /// </summary>
    public static RuneData?[] RunesOf(weaponParameter weapon, int[]? runeIds) =>
        [.. Enumerable.Range(0, weapon.GetRuneSlotNum()).Select(i => i < runeIds?.Length ? DataManager.rune.GetRuneData(runeIds[i]) : null)];

    public static void ShowAbility(Label label, weaponParameter weapon)
    {
        // A missing skill, or one whose ability is NONE, counts as no name. The replace removes a
        // written backslash and n, not a real line break.
        var name = DataManager.skill.get(weapon.skill) is { ability: not ABILITY_TYPE.NONE } skill ? skill.name.Replace(@"\n", "") : "";
        (label.GradientTop, label.GradientBottom, label.GradientOn) = (AbilityTop, AbilityBottom, name is not ("" or NoAbility));
        // GradientOn doubles as the test for a real ability, so "無" appears without the gradient.
        label.Text = label.GradientOn ? name : NoAbility;
    }

    /// <summary>A weapon that a character holds.</summary>
    public void SetWeaponData(WeaponData data, bool isLocked, CardResourceManager? resourceManager)
    {
        _lockIcon.SpriteName = isLocked ? CardListItem.LockIconLock : CardListItem.LockIconUnLock;
        Show(DataManager.weapon.get(data.weaponid), data, resourceManager);
    }

    /// <summary>A weapon as the table knows it, with what it can reach.</summary>
    public void SetWeaponParam(weaponParameter? weapon, CardResourceManager? resourceManager) => Show(weapon, null, resourceManager);

    void Show(weaponParameter? weapon, WeaponData? data, CardResourceManager? cache)
    {
        // A null weapon, such as an ID the table lacks, hides the whole object; the next weapon
        // shows it again.
        Object.Active = weapon is not null;
        if (weapon is null)
            return;
        // A table row belongs to nobody, so it has no lock to show.
        _lockIcon.Object.Active = data is not null;
        (_txtWeaponName.Text, _typeIcon.SpriteName) = (weapon.name, TypeIconOf(weapon));
        (_txtRank.Text, _rankBase.Color) = (daWeapon.GetRankName(weapon.GetRank()), daWeapon.GetRankColor(weapon.GetRank(), 0));
        int?[] values = [data?.weaponAttack, data?.weaponCritical, data?.weaponGuard];
        foreach (var (i, (category, max)) in StrengthsOf(weapon).Index())
        {
            _weaponStrengths[i].SetCategory(category, WeaponInfo.ParamDisp.Base);
            // With a current attack of 80 and a maximum of 120 the labels read "80" and "/120".
            // Without data the maximum takes the current label, and -1 without a slash leaves the
            // other one empty.
            _weaponStrengths[i].SetValueCurrent(values[i] ?? max);
            _weaponStrengths[i].SetValueMax(data is null ? -1 : max, isSlash: data is not null);
        }
        (_abilityRoot.Active, _runeRoot.Active) = (!weapon.IsRuneWeapon(), weapon.IsRuneWeapon());
        ShowAbility(_txtAbiName, weapon);
        // Without data the rune list is null, so the weapon's slots appear empty.
        _runeLoader.SetupRunes(RunesOf(weapon, data?.rune_list), cache, daRune.IconSize.Size_S);
    }
}
