/*
 * Spreads a character's skills over tabs and shows the chosen one with its cost. Initialize binds
 * the tabs, SetSkills builds the list and opens the first tab, and taps come in through SelectTab
 * as well.
 */
namespace Veylorn;

/// <summary>A member's first skills, one to a tab.</summary>
public sealed class CharaSkillsTabBox : Component
{
    [Ui] CharaDetailTabBox_Tab[] _skillTabs;
    [Ui] CharaSkillsTabBox_Info _skillInfo;

    readonly DuelGateCharaSkillManager _charaSkillManager = new();
    /// <summary>
    /// Set together with the skill list, so it isn't null once SelectTab finds a skill.
    /// </summary>
    charaParameter? _charaParam;

    public void Initialize()
    {
        CharaDetailTabBox_Tab.Initialize(_skillTabs, SelectTab);
        SelectTab(0);
    }

    public void SetSkills(charaParameter charaParam)
    {
        // With null for the card, patterns that demand an ability are left out, because HasAbility
        // is false without a card.
        _charaSkillManager.CreateSkillInfoListForTabBox(_charaParam = charaParam, null);
        CharaDetailTabBox_Tab.Show(_skillTabs, _charaSkillManager.SkillNumMax);
        SelectTab(0);
    }

    public void SelectTab(int tabIndex)
    {
        CharaDetailTabBox_Tab.Select(_skillTabs, tabIndex);
        if (_charaSkillManager.GetTabSkillInfo(tabIndex) is { } skill)
            _skillInfo.SetSkill(skill.SkillName, skill.SkillText, _charaParam!.jobtype, skill.SkillCost);
        else
            _skillInfo.Initialize();
    }
}
