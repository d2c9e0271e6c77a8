/*
 * Fills one cell with the badges, the ability part and the skill part, and keeps the two foldable
 * parts from getting in each other's way. Create wires the parts' buttons to this object;
 * SetParameters then supplies the data and folds everything up. In all of it _isBase decides whose
 * card is the supporter and who reacts to a tap.
 */
using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>What a supporter gives, folded into a card cell: its ability, the skill that it teaches, and why its rates are higher.</summary>
public sealed class SupporterDetail : Component
{
    [Ui] SupporterDetailKizunaInfo _kizunaInfo;
    [Ui] SupporterDetailDenjuSkillInfo _denjuSkillInfo;
    [Ui] BonusBadges _badges;

    CardListItem _parentItem;
    MemberData? _memData;
    charaParameter? _baseCharaParam;
    bool _isBase;

    public static SupporterDetail Create(SceneObject parent, CardListItem cell)
    {
        var detail = Resources.Instantiate<SupporterDetail>("2D/Prefab/Party/Ver3/SupporterDetail", parent)!;
        detail._parentItem = cell;
        detail._kizunaInfo.Initialize(cell.SetStateTxt, detail.OnToggleAbility);
        detail._denjuSkillInfo.Initialize(detail.OnToggleDenju);
        return detail;
    }

    /// <param name="isBase">The cell shows the member who is supported, not a candidate.</param>
    public void SetParameters(MemberData member, charaParameter? baseChara, bool isBase)
    {
        (_memData, _baseCharaParam, _isBase) = (member, isBase ? member.charaParam : baseChara, isBase);
        _badges.Show(isBase ? null : baseChara, member.charaParam);
        _kizunaInfo.SetParameters(Supporter, _baseCharaParam, isBase);
        // Needs _memData to be set already, since it compares the member with it; the folding
        // comes last, when both parts have their new data.
        UpdateDenjuSkillInfo(member);
        ResetTweens();
    }

    /// <summary>
    /// For a member other than the cell's own, the part gets no base character, so its skill check
    /// runs against null.
    /// </summary>
    public void UpdateDenjuSkillInfo(MemberData? member) => _denjuSkillInfo.SetParameters(Supporter, member == _memData ? _baseCharaParam : null, _isBase);

    public void ResetTweens()
    {
        _kizunaInfo.ResetTweens();
        _denjuSkillInfo.ResetTweens();
    }

    public void CloseAbilityInfo() => _kizunaInfo.CloseInfo();
    public void CloseDenjuSkillInfo() => _denjuSkillInfo.CloseInfo();
    public void TapKizunaButton() => _kizunaInfo.ToggleKizunaAbility();

    /// <summary>
    /// The base cell shows the card that supports its member; a candidate's cell shows the
    /// candidate's own card.
    /// </summary>
    CardInfo? Supporter => _isBase ? _memData?.SupporterCard : _memData?.cardInfo;

    /// <summary>
    /// A base cell stands alone and closes its other part itself. A candidate passes the tap to its
    /// cell, which handles the selection.
    /// </summary>
    void OnToggleAbility()
    {
        if (_isBase)
            CloseDenjuSkillInfo();
        else
            _parentItem.SelectSupAbilirty();
    }

    void OnToggleDenju()
    {
        if (_isBase)
            CloseAbilityInfo();
        else
            _parentItem.SelectDenjuSkill();
    }
}
