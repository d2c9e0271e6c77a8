/*
 * Fills the identity part of a character's status panel from the card, its parameter row and the
 * favour level. SetCharaStatus writes it all and keeps the card ID and helper flag in fields.
 * UpdateFavoriteState reads only those fields and the player's data, so the favourite mark can be
 * refreshed later without a full refill. SetSpCharaInfo must come after SetCharaStatus, which sets
 * both of its objects anew.
 */
namespace Veylorn;

/// <summary>Name, level, cost, limit breaks, home and favour of a character's card.</summary>
public sealed class CharaInfoStatusNature : Component
{
    const int LimitBreakGaugeSize = 14;

    /// <summary>A plate gives way to the mark beside it.</summary>
    static readonly (int Width, float LabelX) WholeHome = (256, 160), NarrowHome = (164, 106), WholeFavor = (256, 215), NarrowFavor = (162, 157);

    [Ui] Label _nameLabel, _titleLabel, _lvLabel, _lvMaxLabel, _costLabel, _homeLabel, _favorLvLabel, _favorBonusLabel, _denjuOrNextLabel;
    [Ui] Sprite _jobIcon, _homeBase, _denjuOrNextIcon, _limitBreakGauge, _limitBreakGaugeMax, _heartIcon, _favorLvBase;
    [Ui] SceneObject _heartEffect, _nullFavorLvTrans, _nullFavoriteIcon, _nullForSpGuest;

    int _charaId;
    bool _isHelper;

    public void SetCharaStatus(CardInfo card, charaParameter chara, CardInfo? supporter, int favorLv, int initiation, bool isHelper)
    {
        (_charaId, _isHelper, _nullForSpGuest.Active) = (card.ID, isHelper, false);
        (_nameLabel.Text, _titleLabel.Text, _jobIcon.SpriteName) = (chara.GetName(isHelper), chara.title, PanelPartyMenu._jobIconTableS[(int)chara.jobtype]);
        (_lvLabel.Text, _lvMaxLabel.Text) = (card.LevelText, card.PerMaxLevelText(isColored: true));
        // The supporter's share is shown beside the cost, not summed: cost 20 with sup_cost 4
        // reads "20+4", the "+4" in green. Without a supporter or its cached parameters the plain
        // cost stands.
        _costLabel.Text = supporter?.cacheCharaParameter is { } bond ? $"{chara.cost}{WkitFontColorTag.green}+{bond.sup_cost}{WkitFontColorTag.end}" : $"{chara.cost}";
        _homeLabel.Text = DataManager.home.find(chara.home)?.name ?? "";

        // isDenjuFrom marks the card by itself; isDenjuTo also needs an initiation above zero, a
        // helper card or the open supporter skill.
        var isMarked = chara.isDenjuFrom || chara.isDenjuTo && (initiation > 0 || isHelper || PartyManager.IsSupporterSkillOpen());
        _denjuOrNextIcon.Object.Active = isMarked;
        (_denjuOrNextIcon.SpriteName, _denjuOrNextLabel.Text) = chara.isDenjuFrom ? ("prt_Batch_Nxt", "新世代") : ("prt_Batch_Denju", "可傳授");
        (_homeBase.Width, _homeLabel.Object.LocalX) = isMarked ? NarrowHome : WholeHome;

        SetGauge(_limitBreakGaugeMax, chara.limit_break);
        // The maximum lies in its own sprite with the same step, so 2 of 4 breaks give widths 28
        // and 56.
        SetGauge(_limitBreakGauge, card.limit_break);
        SetFavor(chara, favorLv);
        UpdateFavoriteState();
    }

    public void SetSpCharaInfo() => (_nullForSpGuest.Active, _heartEffect.Active) = (true, false);

    public void UpdateFavoriteState()
    {
        // A helper's card never shows the mark, and with no player loaded the comparison with null
        // is false.
        _nullFavoriteIcon.Active = !_isHelper && DataManager.user.player?.favorite == _charaId;
        (_favorLvBase.Width, _nullFavorLvTrans.LocalX) = _nullFavoriteIcon.Active ? NarrowFavor : WholeFavor;
    }

    /// <summary>
    /// A count of zero turns the sprite off as well as giving it no width.
    /// </summary>
    static void SetGauge(Sprite gauge, int count) => (gauge.Width, gauge.Enabled) = (LimitBreakGaugeSize * count, count > 0);

    void SetFavor(charaParameter chara, int favorLv)
    {
        _favorLvLabel.Text = $"{favorLv}";
        _heartEffect.Active = favorLv >= daCharaFavorLv.HEART_ICON_CHANGE_LEVEL_02;
        // The higher threshold is tested first; the middle heart relies on _heartEffect.Active,
        // set just above from the lower threshold.
        _heartIcon.SpriteName = favorLv >= daCharaFavorLv.HEART_ICON_CHANGE_LEVEL_03 ? "prt_gui_heart_08" : _heartEffect.Active ? "prt_gui_heart_03" : "prt_gui_heart_01";
        daCharaFavorLv.CalcStatusUp(chara.isVersion3, favorLv, out var atk, out var hp);
        daCharaFavorLv.GetStatusUpMaxVal(chara.isVersion3, out var maxAtk, out var maxHp);
        _favorBonusLabel.Text = $"ATK +{Bonus(atk, maxAtk)} / HP +{Bonus(hp, maxHp)}";

        static string Bonus(int value, int max) => value >= max ? $"{value} (MAX)" : $"{value}";
    }
}
