/*
 * Fills the sections below the ability buttons: sympathy and crossworld abilities, battle home,
 * extra ability, party ability and the supporter's gift. Fill in the other half of the class calls
 * SetSections once per card, after the buttons are set. Each section decides from the data whether
 * it appears, and the table is laid out again at the end.
 */
namespace Veylorn;

// What stands under the ability buttons, as far as the character has it.
public sealed partial class CharaDetailAbility
{
    static readonly Color SupAbiNameColor = new(1, 0.98f, 0.37f);

    [Ui] Table _sections;
    [Ui] AbilitySection _sympathyAbility, _crossworldAbility, _extraAbility;
    [Ui] SceneObject _nullBattleHomeItem, _nullExAbiCover, _nullPartyAbiItem, _nullSupCharaItem;
    [Ui] PartyAbilityDetail _battleHomeItem;
    [Ui] Grid _grid;
    [Ui] Label _extraAbiName, _extraAbiLv, _txtSupCharaName, _txtSupCharaLv, _txtSupAbiName;
    [Ui] CachedPicture _supCharaIcon;

    void SetSections(charaParameter chara, skillParameter? partyAbility)
    {
        // Without sympathy abilities the join gives an empty string, and Show hides the section.
        _sympathyAbility.Show(string.Join('\n', DataManager.sympathyAbility.getSympathyAbilityList(chara.cid).Select(skill => skill.text)));
        // An id of zero or less, or one without a skill, gives null, which hides the section too.
        _crossworldAbility.Show(DataManager.crossworldAbility.GetXWRAblity(chara.cid) is > 0 and var id ? DataManager.skill.get(id)?.text : null);
        SetBattleHome(chara);
        SetExtraAbility();
        SetPartyAbility(partyAbility);
        SetSupporterAbility(chara);
        // Has to come last: the calls above switch sections on and off and change their heights.
        _sections.Reposition();
    }

    void SetBattleHome(charaParameter chara)
    {
        var home = chara.battle_home > 0 ? DataManager.home.GetName(chara.battle_home) : "";
        _nullBattleHomeItem.Active = home != "";
        // The old icon and text may stay, since the item has just been hidden.
        if (home == "")
            return;
        _battleHomeItem.SetIconPlace(chara.battle_home);
        // A buddyId below 1 means the character fights alone, so only the character is said to
        // gain the home. Otherwise the buddy is named as well; if it is unknown, the brackets stay
        // empty.
        _battleHomeItem.SetText(chara.buddyId < 1 ? $"只限戰鬥時，追加自己<{home}>所屬。"
            : $"只限戰鬥時，追加自己和隊伍（{DataManager.chara.get(chara.buddyId)?.name}）<{home}>所屬。");
    }

    /// <summary>One that takes more limit breaks is shown under a cover.</summary>
    void SetExtraAbility()
    {
        var levels = DataManager.extraAbility.GetExtraAbilityInfo(Card.ID);
        var own = levels?.GetExtraAbility(Card.limit_break);
        // Without a level of its own the card shows the next one it can reach. With one limit
        // break and levels [null, null, A, B], Skip(1) leaves null, A, B, and A is shown.
        var ability = own ?? levels?.ExtraAbilities?.Skip(Card.limit_break).FirstOrDefault(level => level is not null);
        (_extraAbiName.Text, _extraAbiLv.Text) = (ability?.GetName() ?? "", daLimitBreakDenju.GetLvTextForLabel(ability?.Level ?? ""));
        // Own is also null when there is no extra ability at all; Show then gets null and hides
        // the section.
        _nullExAbiCover.Active = own is null;
        _extraAbility.Show(ability?.GetText());
        // Follows Show, which may have given the plate a new height.
        _nullExAbiCover.Get<Widget>()!.UpdateAnchors();
    }

    void SetPartyAbility(skillParameter? ability)
    {
        // The ability itself comes first and unfiltered, then its sub skills. Those that are
        // unknown, have an empty text or have no positive icon_type are left out.
        skillParameter[] rows = ability is null ? []
            : [ability, .. (ability.sub ?? []).Select(DataManager.skill.get).OfType<skillParameter>().Where(part => part is { text: not "", icon_type: > 0 })];
        _nullPartyAbiItem.Active = rows.Length > 0;
        ShowCells(_grid, PartyAbilityDetail.TemplatePath, rows, (PartyAbilityDetail row, skillParameter skill) => row.Initialize(skill));
    }

    /// <summary>
    /// The gift works only between characters of the same jobtype. For any other supporter the name
    /// line says in grey that the bonus is not active, while picture, name and level are still
    /// shown.
    /// </summary>
    void SetSupporterAbility(charaParameter chara)
    {
        var card = _panelParent.Supporter;
        _nullSupCharaItem.Active = card?.cacheCharaParameter is not null;
        if (card?.cacheCharaParameter is not { } supporter)
            return;
        _supCharaIcon.ShowIcon(Places.pictures, supporter.cid);
        (_txtSupCharaName.Text, _txtSupCharaLv.Text) = (supporter.GetName(_panelParent.IsFriend), $"Lv. {card.lv}");
        (_txtSupAbiName.Text, _txtSupAbiName.Color) = supporter.jobtype == chara.jobtype
            ? (DataManager.superterAbility.get(supporter.sup1)?.name ?? "", SupAbiNameColor)
            : ("同職業獎勵未發動", AbilityButton.DisabledText);
        // Prepares the window that OnSelectKizunaAbility merely brings in.
        Places.supporterController.Initialize(card, supporter, chara, _panelParent.IsFriend);
    }
}
