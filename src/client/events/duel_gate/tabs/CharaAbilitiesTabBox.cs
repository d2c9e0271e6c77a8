/*
 * Spreads a character's abilities over tabs and shows name and text of the chosen one. Initialize
 * must come before SetAbilities, as it gives the tabs the indexes that Show and Select compare
 * with; taps then arrive in SelectTab.
 */
namespace Veylorn;

/// <summary>A member's first abilities, one to a tab.</summary>
public sealed class CharaAbilitiesTabBox : Component
{
    [Ui] CharaDetailTabBox_Tab[] _abilityTabs;
    [Ui] CharaAbilitiesTabBox_Info _abilityInfo;

    readonly DuelGateCharaAbilityManager _charaAbilityManager = new();

    public void Initialize()
    {
        CharaDetailTabBox_Tab.Initialize(_abilityTabs, SelectTab);
        SelectTab(0);
    }

    public void SetAbilities(charaParameter charaParam)
    {
        _charaAbilityManager.CreateAbilityInfoListForTabBox(charaParam);
        CharaDetailTabBox_Tab.Show(_abilityTabs, _charaAbilityManager.Count);
        // Also redraws the text, which would otherwise still be the previous character's.
        SelectTab(0);
    }

    public void SelectTab(int tabIndex)
    {
        CharaDetailTabBox_Tab.Select(_abilityTabs, tabIndex);
        var ability = _charaAbilityManager.GetTabAbilityInfo(tabIndex);
        // An index without an ability, as before the first SetAbilities, gives a dash and an empty
        // text.
        _abilityInfo.SetAbility(ability?.AbilityName ?? "-", ability?.AbilityText ?? "");
    }
}
