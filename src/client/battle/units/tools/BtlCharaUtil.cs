/*
 * Narrows unit lists, counts the units that match, and works out attack and HP for a card with its
 * bond and supporter. The Check methods change the caller's list in place through Keep, while
 * CalcCharaNum and CalcCharaJobNum only count. The CalcStatusParam overloads for friend and helper
 * gather supporter and bond, then meet in the last one, which adds the bond first and the
 * supporter's percentage after.
 */
namespace Veylorn;

/// <summary>Filters and counts over lists of units, and what screens outside a battle must know of its numbers.</summary>
public static partial class BtlCharaUtil
{
    /// <summary>The base values are the card's own; the others have the bond and the supporter in them.</summary>
    public readonly record struct CalcParam(int baseAtk, int baseHp, int atk, int hp, bool isSameHome);

    // Each takes off the list who doesn't fit; an empty filter keeps all.
    public static void CheckJobFlag(List<CharaBehavior> list, int jobFlag) => Keep(list, jobFlag, static (unit, jobs) => jobs.Admits(unit._param.jobType));
    public static void CheckHome(List<CharaBehavior> list, int home) => Keep(list, home, static (unit, code) => code == 0 || BattleParam.IsTargetHome(code, unit));

    /// <summary>
    /// Asks the mask first: a flag without weapon bits filters nothing, whatever else is set in it.
    /// </summary>
    public static void CheckWeaponFlag(List<CharaBehavior> list, long flag) =>
        Keep(list, flag, static (unit, weapons) => Constants.MaskAttackFlagWeapon(weapons) == 0 || (unit._param.weaponTypeAttackFlag & weapons) != 0);

    public static void CheckStatusFlag(List<CharaBehavior> list, long flag) =>
        Keep(list, flag, static (unit, statuses) => statuses == 0 || unit._charaStatus.isBadState(statuses));

    /// <summary>
    /// No flag counts as met; without a manager the field has no jobs, so any other flag fails.
    /// </summary>
    public static bool HasJobInField(eCharaType side, int jobFlag) =>
        jobFlag == 0 || (jobFlag & ((side == eCharaType.ENEMY ? EnemyManager.Get()?.FieldJobType : PlayerManager.Get()?.FieldJobType) ?? 0)) != 0;

    /// <summary>The units on the field that pass all three filters.</summary>
    public static int CalcCharaNum(int jobFlag, long weaponFlag, int home, IReadOnlyList<CharaBehavior> units)
    {
        var count = 0;
        for (var i = 0; i < units.Count; i++)
            if (units[i] is { IsDestroyed: false, _isActive: true, _param: var param } && jobFlag.Admits(param.jobType)
                && (weaponFlag == 0 || (param.weaponTypeAttackFlag & weaponFlag) != 0) && (home == 0 || param._CharaParameter?.home == home))
                count++;
        return count;
    }

    /// <summary>
    /// Here a flag of 0 counts nobody, while HasJobInField takes it as met.
    /// </summary>
    public static int CalcCharaJobNum(int jobFlag, IReadOnlyList<CharaBehavior> units) => jobFlag == 0 ? 0 : CalcCharaNum(jobFlag, 0, 0, units);

    public static CalcParam CalcStatusParam(FriendInfo? friend)
    {
        if (friend?.card is not { } card)
            return default;
        var supporter = friend.sup_cid >= 1 ? new CardInfo(friend.sup_cid, CardType.Chara) { lv = friend.sup_lv } : null;
        var isDenju = supporter is not null && PartyManager.IsDenjuCheck(card.ID, supporter.ID);
        return CalcStatusParam(card.ID, supporter, isDenju, friend.beloved, friend.beloved_lv, card.ATK, card.HP);
    }

    public static CalcParam CalcStatusParam(FixedHelperData? helper)
    {
        if (helper is null)
            return default;
        var supporter = helper.sup_cid >= 1 ? helper.MakeSupCardInfo() : null;
        // A helper brings no bond: points and level are both passed as 0, which gives level 0.
        return CalcStatusParam(helper.cid, supporter, supporter is not null && PartyManager.IsDenjuCheck(helper.cid, supporter.ID), 0, 0, helper.atk, helper.hp);
    }

    /// <param name="belovedLv">0 to take it from the points.</param>
    public static CalcParam CalcStatusParam(int cid, CardInfo? supporter, bool isDenju, int beloved, int belovedLv, int atk, int hp)
    {
        var chara = DataManager.chara.get(cid);
        var level = belovedLv == 0 && beloved >= 1 ? daCharaFavorLv.CalcFavorLv(beloved) : belovedLv;
        daCharaFavorLv.CalcStatusUp(chara?.isVersion3 ?? false, level, out var addAtk, out var addHp);
        // The bond goes in before the percentage, so that it is raised too: 1000 attack, 100 from
        // the bond and a rate of 10.9 make 1100 + 110 = 1210.
        var sum = new CalcParam(atk, hp, atk + addAtk, hp + addHp, false);
        if (supporter is null)
            return sum;
        var other = DataManager.chara.get(supporter.ID);
        var isSameHome = PartyManager.IsHomeBounsAvailable(chara, other);
        PartyManager.GetSupParaUpRate(supporter, isSameHome, isDenju, PartyManager.IsCWBonusCheck(chara, other), out var atkRate, out var hpRate);
        return sum with { atk = Raised(sum.atk, atkRate), hp = Raised(sum.hp, hpRate), isSameHome = isSameHome };

        // The percentage is cut to a whole number before it is used, and the gain is cut once
        // more: 10.9 on 1155 gives 115.
        static int Raised(int value, float percent) => value + (int)((int)percent * (float)value / 100);
    }

    static void Keep<T>(List<CharaBehavior> list, T filter, Func<CharaBehavior, T, bool> fits)
    {
        // Runs from the end so that RemoveAt doesn't shift what is still to come. An entry that
        // tests false stays on the list and never reaches the filter.
        for (var i = list.Count - 1; i >= 0; i--)
            if (list[i] && !fits(list[i], filter))
                list.RemoveAt(i);
    }
}
