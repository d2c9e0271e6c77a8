/*
 * Fills one tile with either a card or a weapon. SetBaseInfo and SetWeaponInfo switch between the
 * status area and the weapon area, set name, icon and frame, and hide the tile when given null.
 * SetGrowthGageUpdate then lays the expected growth over a card, so it has to follow SetBaseInfo,
 * which empties that preview. The real icon comes only with SetCharaIcon from the base class.
 */
namespace Veylorn;

/// <summary>The large tile of what gains by it: a character with a preview of its growth, or a weapon with its strengths.</summary>
public sealed class PanelArcanaCheckBaseItem : ArcanaCheckTile
{
    const string NoAbility = "沒有Ability";
    const int WeaponFrameHeight = 150;

    [Ui] SceneObject _nullStatus, _nullWeaponSkill;
    [Ui] Sprite _cardFrameTop, _cardFrameBtm, _growthGage, _growthGageUpdate, _wepGradeIcon, _wepTypeIcon;
    [Ui] Label _nameLabel, _txtMaxLv, _txtNowLv, _wepRankLabel, _wepAbiLabel;
    [Ui] Label[] _wepSkillLabels, _wepNumLabels;

    public void Initialize(SceneObject owner, CardResourceManager? texManager, ArcanaInfo info)
    {
        (_owner, _texManager) = (owner, texManager);
        SetBaseInfo(info);
    }

    public void Initialize(SceneObject owner, CardResourceManager? texManager, weaponParameter weapon)
    {
        (_owner, _texManager) = (owner, texManager);
        SetWeaponInfo(weapon);
    }

    public void SetBaseInfo(ArcanaInfo? info)
    {
        _arcanaInfo = info;
        Object.Active = info is not null;
        _nameLabel.Text = info?.GetArcanaName() ?? "";
        SetIcon(info is null ? "" : IconOf(info.ID));
        if (info is null)
            return;
        SetRarity(info.rarity);
        // Only characters show levels here; other materials leave the status area hidden and its
        // texts empty.
        var card = info is { type: CardType.Chara } ? info.cardInfo : null;
        (_nullStatus.Active, _nullWeaponSkill.Active) = (card is not null, false);
        (_txtNowLv.Text, _txtMaxLv.Text) = card is null ? ("", "") : ($"{card.lv}", $"/{card.maxlv_now}");
        // 30 points of 120 fill a quarter. A next_exp of 0 leaves the gauge empty instead of
        // dividing by it.
        _growthGage.FillAmount = card is { next_exp: > 0 } ? (float)card.disp_exp / card.next_exp : 0;
        _growthGageUpdate.FillAmount = 0;
    }

    public void SetRarity(int rarity)
    {
        // Frames are numbered against the rarity index: index 0 takes frame 03, index 3 takes 00.
        var frame = 3 - CardInfo.GetRarityIndex(rarity);
        _cardFrameTop.SpriteName = $"prt_gui_tnzk_Top{frame:D2}";
        _cardFrameBtm.SpriteName = $"prt_gui_tnzk_Bottom{frame:D2}";
    }

    /// <summary>Shows how far the card will get.</summary>
    /// <param name="rate">The gauge of the level that it reaches.</param>
    public void SetGrowthGageUpdate(float rate, int upLvNum, int upLimitBreakNum)
    {
        _growthGageUpdate.FillAmount = rate;
        // Once a level is gained, the rate belongs to the new level, so the bar of the present one
        // is hidden.
        _growthGage.Enabled = upLvNum < 1;
        if (cardInfo is not { } card)
            return;
        card.GetLevelGrowthLevel(true, upLvNum, upLimitBreakNum, out var level, out var cap);
        (_txtNowLv.Text, _txtMaxLv.Text) = (level, "/" + cap);
    }

    public void SetWeaponInfo(weaponParameter? weapon)
    {
        // Leaves cardInfo null, so SetGrowthGageUpdate won't write levels onto a weapon.
        _arcanaInfo = null;
        Object.Active = weapon is not null;
        _nameLabel.Text = weapon?.name ?? "";
        (_nullStatus.Active, _nullWeaponSkill.Active) = (false, weapon is not null);
        SetWeaponStatus(weapon);
        var card = weapon is null ? null : DataManager.weapon.getEvolveByWepId(weapon.id);
        SetIcon(card is null ? "" : IconOf(card.id));
        if (weapon is null)
            return;
        // Without a card the rank decides: 0 and 1 count as rarity 0, 2 as 3, and 3 or more as 4.
        SetRarity(card?.rarity ?? weapon.rank switch { < 2 => 0, 2 => 3, _ => 4 });
        _cardFrameBtm.Height = WeaponFrameHeight;
    }

    public void SetWeaponStatus(weaponParameter? weapon)
    {
        (int Type, int Value)[] rows = weapon is null ? [default, default, default]
            : [(weapon.type_atk, weapon.attackMax), (weapon.type_cri, weapon.criticalMax), (weapon.type_grd, weapon.guardMax)];
        for (var i = 0; i < rows.Length; i++)
        {
            // A type outside the name list gives an empty label instead of an exception.
            _wepSkillLabels[i].Text = weapon is null ? "" : WeaponInfo._paraNameList.ElementAtOrDefault(rows[i].Type) ?? "";
            _wepNumLabels[i].Text = StringUtil.IntToString(rows[i].Value);
        }
        _wepAbiLabel.Text = weapon is not null && DataManager.skill.get(weapon.skill)?.name is { Length: > 0 } name ? name : NoAbility;
        if (weapon is null)
            return;
        _wepTypeIcon.SpriteName = $"prt_gui_WeaponIconSmall_{weapon.GetWeaponTypeIconID():D2}";
        _wepGradeIcon.Color = daWeapon.GetRankColor(weapon.GetRank(), 0);
        _wepRankLabel.Text = daWeapon.GetRankName(weapon.rank);
    }
}
