/*
 * Fills a window with three tabs: abilities, the bond the character gives as a supporter, and
 * expansions. Fill splits the character's skills into button abilities and a party ability, fills
 * the tabs, hides those without content and then selects one. The tap handlers open the shared
 * windows found in Places, and ResetSubWindows closes them again. Fill returns true in all cases,
 * as the ability tab is never hidden.
 */
namespace Veylorn;

/// <summary>What a character brings besides its special skills: abilities, its gift as a supporter, and expansions.</summary>
public sealed partial class CharaDetailAbility : CharaDetailBase
{
    /// <summary>
    /// The tab numbers index both _tabSprite and _baseSprite, so they must match the order of the
    /// tabs in the template.
    /// </summary>
    const int AbilityTab = 0, KizunaTab = 1, KakuseiTab = 2, SecondTabX = 236, ThirdTabX = 387, WeaponPosition = 3;

    [Ui] AbilityButton[] _btnAbility;
    [Ui] AbilityButton _btnWeaponAbility;
    [Ui] SceneObject[] _emptyAbiIcon;
    [Ui] Label _txtKizunaName, _txtKizunaInfo;
    [Ui] Sprite _kizunaJobIcon;
    [Ui] Grid _gridKakusei;

    public void ResetWeaponAbility(int weaponId)
    {
        // No weapon, a weapon whose skill is not above 0 and an unknown skill all end as null: the
        // button is then disabled and shows the blank text.
        var skill = DataManager.weapon.get(weaponId) is { skill: > 0 and var id } ? DataManager.skill.get(id) : null;
        _btnWeaponAbility.Show(skill, WeaponPosition, isLearned: skill is not null, isEnabled: skill is not null, blank: "Weapon\nAbility");
    }

    public override void ResetSubWindows()
    {
        Places.subWindow.CloseWindow();
        Places.kakuseiInfo.CloseWindow();
        // Toggle would open a closed window, so it is called only while the window is open.
        if (Places.supporterController.IsWindowOpen())
            Places.supporterController.Toggle();
    }

    protected override bool Fill(charaParameter chara)
    {
        // Index comes before the filters so that Position stays the place in skillid, which
        // OnSelectAbility compares with a quest's idx. Entry 0 is skipped: [900, 0, 12, 15] gives
        // 12 at position 2 and 15 at position 3. The lookup key tells whether icon_type is at
        // least 1.
        var abilities = chara.skillid.Index().Skip(1).Where(one => one.Item >= 1)
            .Select(one => (Position: one.Index, Skill: DataManager.skill.get(one.Item)!)).Where(one => one.Skill is not null).ToLookup(one => one.Skill.icon_type >= 1);
        SetCharaAbility([.. abilities[false]]);
        ResetWeaponAbility(Card.weaponid);
        // Of several skills with an icon only the last is used as party ability; without one the
        // default tuple gives a null skill.
        SetSections(chara, abilities[true].LastOrDefault().Skill);
        AdjustWindowSize(AbilityTab, minHeight: 0);

        // SetKakuseiData runs whether or not there is a bond; SetKizunaData is skipped while
        // supporter skills are not open.
        var (hasBond, hasExpansion) = (PartyManager.IsSupporterSkillOpen() && SetKizunaData(chara), SetKakuseiData());
        HideTab(KizunaTab, !hasBond);
        HideTab(KakuseiTab, !hasExpansion);
        // Without the bond tab the expansions move up from x 387 to 236, closing the gap.
        _tabSprite[KakuseiTab].Object.LocalX = hasBond ? ThirdTabX : SecondTabX;
        // Follows the HideTab calls, because SelectTab counts the active tabs to decide whether
        // they can be tapped.
        SelectTab(hasExpansion && MenuType == CharaInfo.SideMenuType.Kakusei ? KakuseiTab : AbilityTab);
        return true;
    }

    void SetCharaAbility((int Position, skillParameter Skill)[] abilities)
    {
        // Needs an empty icon for each button: a place shows either the button or its icon.
        foreach (var (i, button) in _btnAbility.Index())
            (button.Object.Active, _emptyAbiIcon[i].Active) = (i < abilities.Length, i >= abilities.Length);
        // Zip ends with the shorter list, so abilities beyond the last button are not shown.
        foreach (var (button, (position, skill)) in _btnAbility.Zip(abilities))
        {
            // A card without a skill list counts as having learned nothing.
            var isLearned = Card.skillid?.Contains(skill.skillid) == true;
            // An unlearned ability can be tapped to see how it is learned, except on a helper's
            // card.
            button.Show(skill, position, isLearned, isEnabled: isLearned || MenuType != CharaInfo.SideMenuType.Helper);
        }
    }

    bool SetKizunaData(charaParameter chara)
    {
        if (DataManager.superterAbility.get(chara.sup1) is not { } bond)
            return false;
        // In the scenario menu the level does not matter; elsewhere a card below the required
        // level gets a grey name and a line stating that level.
        var isTooYoung = MenuType != CharaInfo.SideMenuType.Scenario && Card.lv < PartyManager._supporterReqLv;
        (_txtKizunaName.Text, _txtKizunaName.Color) = (bond.name, isTooYoung ? Grey : Color.White);
        _kizunaJobIcon.SpriteName = PanelPartyMenu._jobIconTableSwhite[(int)chara.jobtype];
        _txtKizunaInfo.SetParagraphs(isTooYoung ? $"{WkitFontColorTag.pureRed}Lv.{PartyManager._supporterReqLv}可以使用{WkitFontColorTag.end}\n{bond.text}" : bond.text);
        AdjustWindowSize(KizunaTab);
        return true;
    }

    bool SetKakuseiData()
    {
        // False sorts before true, so Heroic entries lead and ids order the rest: a Heroic entry
        // with id 7 comes before another type with id 3.
        var entries = (daExpansion.GetCurrentExpansionAbility(Card) ?? []).Where(entry => entry.type != (int)ExpansionSkillType.GetArcana)
            .OrderBy(entry => (entry.type != (int)ExpansionSkillType.Heroic, entry.id)).ToArray();
        ShowCells(_gridKakusei, KakuseiItem.TemplatePath, entries, (KakuseiItem cell, ReleaseCharaExpansion entry) => cell.Initialize(Object, entry));
        AdjustWindowSize(KakuseiTab, minHeight: 135);
        return entries.Length > 0;
    }

    void OnSelectAbility(AbilityButton button)
    {
        PlaySE();
        // For an unlearned ability, looks for the quest that teaches the skill at this position;
        // it stays null if there is none.
        var teaching = button.IsLearned ? null : DataManager.quest.findAppendSkill(Card.ID).FirstOrDefault(quest => quest.append_skill?.idx == button.Position);
        Places.subWindow.ToggleAbility(button.Skill!, teaching, button.IsLearned);
        _panelParent.ResetSubWindow(PanelCharaDetail.CharaDetailType.Skill);
    }

    void OnSelectKizunaAbility()
    {
        PlaySE();
        Places.supporterController.BringIn();
        Places.subWindow.CloseWindow();
    }

    void OnSelectKakuseiItem(KakuseiItem cell)
    {
        var (window, entry) = (Places.kakuseiInfo, cell.GetExpansionData());
        // Worked out before InitKakuseiData is given the new entry. A tap on the entry already
        // open closes the window; a tap on another one shows that instead.
        var closes = window.IsWindowOpen() && window.GetCurrentExpansionId() == entry.GetAbilityId();
        window.InitKakuseiData(entry);
        if (closes)
            window.CloseWindow();
        else
            window.BringIn();
        _panelParent.ResetSubWindow(PanelCharaDetail.CharaDetailType.Skill);
    }
}
