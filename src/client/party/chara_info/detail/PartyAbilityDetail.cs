/*
 * Picks a base and an icon for a party ability from the number in its icon_type. Initialize
 * handles a skill; SetIconPlace and SetText can also be called alone, to show a home with any
 * text.
 */
namespace Veylorn;

/// <summary>An ability that serves the party, with the sign of those whom it serves.</summary>
public sealed class PartyAbilityDetail : Component
{
    public const string TemplatePath = "2D/Prefab/Party/Ver3/Null_PartyAbilityDetail";
    const int Everyone = 100, FirstWeapon = 11, FirstHome = 50;

    [Ui] Sprite _iconBase, _icon;
    [Ui] HomeIconHandler _homeIconHandler;
    [Ui] Label _txtPartyAbiInfo;

    public void Initialize(skillParameter skill)
    {
        var type = skill.icon_type;
        // Homes begin at 50, so 53 is home 3, but 100 is kept for everyone. Below 50, 1 to 6 pick
        // a job icon at type - 1, 11 to 39 a weapon icon (13 ends in 02), and 40 to 49 one by
        // their own number; the rest get the sign for everyone.
        if (type is >= FirstHome and not Everyone)
            SetIconPlace(type - FirstHome);
        else
        {
            (_icon.Object.Active, _homeIconHandler.Object.Active) = (true, false);
            (_iconBase.SpriteName, _icon.SpriteName) = type switch
            {
                >= 1 and <= 6 => ("Prt_PartyAbility_Base02", PanelPartyMenu._jobIconTableNormal[type - 1]),
                >= FirstWeapon and < 40 => ("Prt_PartyAbility_Base03", $"{WeaponInfo._weaponTypeIconName}{type - FirstWeapon:D2}"),
                >= 40 and < FirstHome => ("Prt_PartyAbility_Base01", $"Prt_PartyAbility_Next_{type:D2}"),
                _ => ("Prt_PartyAbility_Base04", "Prt_PartyAbility_All_100"),
            };
        }
        SetText(skill.text);
    }

    /// <summary>
    /// Swaps the plain icon for the home handler; Initialize swaps them back for other types.
    /// </summary>
    public void SetIconPlace(int homeId)
    {
        (_iconBase.SpriteName, _icon.Object.Active, _homeIconHandler.Object.Active) = ("Prt_PartyAbility_Base01", false, true);
        _homeIconHandler.SetIcon(homeId);
    }

    public void SetText(string text) => _txtPartyAbiInfo.Text = text.WithLineBreaks();
}
