/*
 * Keeps two sets of healing values: a lasting one, which initHealerParam builds from the weapon's
 * area and the ability rows, and an additional one, which UpdateHealerParamAdd builds from a
 * changed form and from comrades in the party. Each call starts from neutral values, so repeating
 * it piles nothing up. initHealerParam also resets the additional set, so UpdateHealerParamAdd has
 * to follow it wherever that set is to hold.
 */
using static Veylorn.ABILITY_TYPE;

namespace Veylorn;

// How the unit heals: what its abilities make of that for good, and what some add for a while.
public sealed partial class BattleParam
{
    /// <summary>
    /// The neutral start of a sum: no radius, and a rectangle of one box.
    /// </summary>
    static readonly sHealerParam NoHealerParamAdd = new() { _healRadius = 0, _healRangeWidth = GroundManager.boxWidth, _healRangeDepth = GroundManager.boxWidth };

    List<cHealerBuffParam> _healerBuffParamList = [];
    List<cHealerSupportParam> _healerSupportParamList = [];
    sHealerParam _healerParam = new(), _healerParamAdd = NoHealerParamAdd;
    bool _isHeroOneHealEnabled;

    public sHealerParam getHealerParam() => _healerParam;
    public sHealerParam getHealerParamAdd() => _healerParamAdd;
    public List<cHealerBuffParam> getHealerBuffParamList() => _healerBuffParamList;
    public List<cHealerSupportParam> getHealerSupportParamList() => _healerSupportParamList;
    public void setHealerParam(sHealerParam param) => _healerParam = param;
    /// <summary>
    /// The first half is only as fresh as the last UpdateHealerParamAdd, while the changed form is
    /// asked at each call.
    /// </summary>
    public bool isHealerParamAdd() => _isHeroOneHealEnabled || haveAbility(ChangeFormHeal) && IsChangedForm;

    public void initHealerParam()
    {
        var heal = NoHealerParamAdd with { _healRadius = Constants.HEALER_RADIUS + weaponHealArea };
        foreach (var row in GetAbilityList(StrengthHealer))
            StrengthenHealer(ref heal, row, 0, row.flag);
        foreach (var row in GetAbilityList(RengeHealer))
        {
            // The row names a whole radius, so the usual one is taken off and only the difference
            // counts. Two rows that are each 10 above the usual radius widen it by 20, and one
            // that names exactly the usual radius changes nothing.
            heal._healRadius += row.param2 - Constants.HEALER_RADIUS;
            // Rates multiply from row to row: 1.5 and 2 together triple the one they meet.
            heal._healNearRate *= row.param0;
            heal._healFarRate *= row.param1;
            heal._healLengthFlag = true;
        }
        // In these rows param0 and param1 say whom and up to which floor they serve, so the six
        // healing values begin at param2. A param1 of 0 sets no limit.
        foreach (var row in GetAbilityList(StrengthHealerTower))
            if (DataManager.battle.lastMode == BattleMode.Tower && ServesInTower(row, row.param1 != 0))
                StrengthenHealer(ref heal, row, 2, row.flag);
        foreach (var row in GetAbilityList(Always2))
        {
            heal._healAdd += row.param8;
            // One value widens the circle and both sides of the rectangle, so that it works
            // whichever shape the unit heals in.
            heal._healRadius += row.param9;
            heal._healRangeWidth += row.param9;
            heal._healRangeDepth += row.param9;
        }
        _healerParam = heal;
        // Drops what a changed form or comrades had added, along with the flag that
        // isHealerParamAdd reads.
        initHealerParam_add();

        (_healerBuffParamList, _healerSupportParamList) = ([], []);
        foreach (var row in GetAbilityList(BuffHealer))
            _healerBuffParamList.Add(new(row));
        foreach (var row in GetAbilityList(SuperSkillSupportHeal))
            _healerSupportParamList.Add(new(row));
    }

    /// <summary>A tower row works below floor param1, and with a param0 of 1 only for heroes, of 2 only for the others.</summary>
    internal bool ServesInTower(skillParameter row, bool hasLastFloor) =>
        (int)row.param0 != (isHero ? 2 : 1) && (!hasLastFloor || DataManager.tower.NowFloorNo < row.param1);

    /// <param name="first">The first of six parameters: radius, rate, speed, shape, rectangle and short wait.</param>
    void StrengthenHealer(ref sHealerParam heal, skillParameter row, int first, long flag)
    {
        // The last of the six is a switch: anything above 0 turns the short wait on.
        heal.Strengthen(row.GetParam(first), row.GetParam(first + 1), row.GetParam(first + 2), flag, row.GetParam(first + 5) > 0);
        heal.SetRectangle((int)row.GetParam(first + 3), (int)row.GetParam(first + 4), weaponHealArea);
    }

    internal void UpdateHealerParamAdd()
    {
        initHealerParam_add();
        sHealerParam changed = new(), backed = new() { _healRadius = 0 };
        // In the usual form no row is applied, but the starting values of this part are still
        // handed on below.
        if (IsChangedForm)
            foreach (var row in GetAbilityList(ChangeFormHeal))
                StrengthenHealer(ref changed, row, 0, row.flag);
        foreach (var row in GetAbilityList(HeroOneHeal))
        {
            // The six healing values of these rows fill param1 to param6, so the number of
            // comrades stands in param7. One row that meets its number is enough to switch the
            // whole share on.
            if (!HasEnoughComrades(row, row.param7))
                continue;
            _isHeroOneHealEnabled = true;
            StrengthenHealer(ref backed, row, 1, row.flag1);
            backed._healRangeType = (HEAL_RANGE_TYPE)(int)row.param4;
        }
        setHealerParamAdd_sub(changed);
        // Its rows are written for a sum that begins at 0: they name the usual radius twice to leave it as it is.
        if (_isHeroOneHealEnabled)
            setHealerParamAdd_sub(backed);
    }

    void initHealerParam_add() => (_healerParamAdd, _isHeroOneHealEnabled) = (NoHealerParamAdd, false);

    void setHealerParamAdd_sub(in sHealerParam work)
    {
        // The reference makes each change land in the field itself.
        ref var sum = ref _healerParamAdd;
        sum.Strengthen(work._healRadius, work._healRate, work._healSpeed, work._healFlag, work._isShortWaitTime);
        // Without both a width and a depth the sum keeps the rectangle it has. Otherwise the newer
        // one replaces it instead of being added, so the comrades' share, which comes last, wins
        // over the changed form's.
        if (work is not { _healRangeWidth: > 0, _healRangeDepth: > 0 })
            return;
        (sum._healRangeType, sum._healRangeOffsetX) = (work._healRangeType, work._healRangeOffsetX);
        (sum._healRangeWidth, sum._healRangeDepth) = (work._healRangeWidth, work._healRangeDepth);
        sum.Widen(weaponHealArea);
    }
}
