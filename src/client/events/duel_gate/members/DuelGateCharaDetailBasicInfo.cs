/*
 * Shows a member's name, profile, weapon icon, skills and abilities, taken from the character data
 * that their style info holds.
 */
namespace Veylorn;

/// <summary>Who a member is, with their skills and abilities.</summary>
public sealed class DuelGateCharaDetailBasicInfo : Component
{
    [Ui] Label _charaName, _profileText;
    [Ui] Sprite _weaponTypeIcon;
    [Ui] CharaSkillsTabBox _skillTabBox;
    [Ui] CharaAbilitiesTabBox _abilityTabBox;

    public void Initialize()
    {
        (_charaName.Text, _profileText.Text) = ("キャラ名", "-");
        _skillTabBox.Initialize();
        _abilityTabBox.Initialize();
    }

    public void SetInfo(DuelGateStyleInfo? styleInfo)
    {
        // Without character data, what was shown before stays, at first the placeholders from
        // Initialize.
        if (styleInfo?.GetCacheCharaParameter() is not { } chara)
            return;
        (_charaName.Text, _profileText.Text) = (chara.GetName(false), chara.profile);
        // An unknown weapon keeps the old icon. Icon ID 3 gives prt_gui_WeaponIconSmall_03.
        if (DataManager.weapon.get(chara.weaponid) is { } weapon)
            _weaponTypeIcon.SpriteName = $"prt_gui_WeaponIconSmall_{weapon.GetWeaponTypeIconID():D2}";
        _skillTabBox.SetSkills(chara);
        _abilityTabBox.SetAbilities(chara);
    }
}
