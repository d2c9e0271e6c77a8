/*
 * Finds a member's supporter, in a friend's record, a given card or the player's box, and applies
 * what it lends. TakeSupporter notes who it is, prepares the taught skill and lets supporterUpdate
 * raise the unit's attack and HP in place, while the lent abilities are collected in rows for
 * CreatePlayer to install. The unit's base values must be set before, since the percentages are
 * taken of them.
 */
namespace Veylorn;

// The card that stands behind a party member: it lends abilities, a share of strength and perhaps its skill.
public sealed partial class BattleParam
{
    /// <summary>Percent more for a pair that shares a taught skill, and again for one of two worlds.</summary>
    const int PairBonus = Constants.DENJU_POWUP_RATE;

    readonly record struct Supporter(int Cid, int Level, int LimitBreak, BattleDenju? Denju, CardInfo? Card);

    Supporter? FindSupporter(CardInfo card, FriendInfo? friend, CardInfo? given)
    {
        if (isHelper && friend is not null)
            return new(friend.sup_cid, friend.sup_lv, friend.initiation_lb, BtlCharaUtil.GetBattleDenju(friend), null);
        // A given card goes before the one in the box, and an index below 1 is not looked up.
        var found = given ?? (card.supporterIdx >= 1 ? DataManager.user.player?.GetCardInfoByIndex(card.supporterIdx) : null);
        return found is null ? null : new(found.ID, found.lv, found.limit_break, BtlCharaUtil.GetBattleDenju(cid, found.ID, found.limit_break), found);
    }

    (List<skillParameter> Rows, skillParameter? CrossWorld) TakeSupporter(Supporter? found)
    {
        var rows = new List<skillParameter>();
        if (found is not { } supporter)
            return (rows, null);
        (supporterCID, supporterLimitBreak) = (supporter.Cid, supporter.LimitBreak);
        if (DataManager.chara.get(supporter.Cid) is not { } chara)
            return (rows, null);

        InitlizeDenjuSkill(chara, supporter.LimitBreak, supporter.Denju, supporter.Card);
        List<supAbilityParameter> abilities = [.. new[] { chara.sup1, chara.sup2 }.Select(DataManager.superterAbility.get).OfType<supAbilityParameter>()];
        // Without such an ability the cross-world row is not looked up either.
        if (abilities.Count == 0)
            return (rows, null);
        supporterUpdate(supporter.Level, chara.maxlv_limit, chara, abilities, rows);
        return (rows, DataManager.crossworldAbility.GetXWRAblity(cid, chara.home) is >= 1 and var id ? DataManager.skill.get(id) : null);
    }

    public void supporterUpdate(int level, int maxLevel, charaParameter supporter, List<supAbilityParameter> abilities, List<skillParameter> rows)
    {
        foreach (var ability in abilities)
            switch (ability.ability)
            {
                // The job test belongs to the second label alone; the first lends to any job.
                case SUP_ABILITY_TYPE.SupNoJobAddAbility:
                case SUP_ABILITY_TYPE.SupAddAbility when supporter.jobtype == jobType:
                    rows.AddRange(KnownRows([ability.abi0, ability.abi1, ability.abi2, ability.abi3]));
                    break;
                case SUP_ABILITY_TYPE.SupParamUp when Math.Min(level, maxLevel) >= PartyManager._supporterReqLv:
                    AddSupporterStats(ability, level - PartyManager._supporterReqLv, maxLevel - PartyManager._supporterReqLv, supporter);
                    break;
            }
    }

    void AddSupporterStats(supAbilityParameter ability, int levelsGained, int levelsToGain, charaParameter supporter)
    {
        var sameHome = IsTargetHome(supporter.home, this) || supporter.battle_home != 0 && IsTargetHome(supporter.battle_home, this);
        // Each of the two grounds adds PairBonus. It joins after the home factor, which therefore
        // does not enlarge it.
        var bonus = (denju is null ? 0 : PairBonus) + (PartyManager.IsCWBonusCheck(cid, supporter.home) ? PairBonus : 0);
        normalAtk = Raised(normalAtk, ability.param0, ability.param1);
        skillAtk = Raised(skillAtk, ability.param0, ability.param1);
        // A second ability raises the already raised values: 10 percent twice makes 1210 of 1000.
        hp = hpMax = Raised(hp, ability.param2, ability.param3);

        int Raised(int value, float first, float last)
        {
            // Grows evenly from first at the required level to last at the highest: 5 to 15 over
            // 50 levels is 10 after 25. With no levels to gain it stays at first, which avoids
            // dividing by zero.
            var grown = levelsToGain > 0 ? first + (last - first) / levelsToGain * levelsGained : first;
            var percent = SaturationUtils.Add(SaturationUtils.CastToInt(sameHome ? grown * ability.param4 : grown), bonus);
            // The multiplication is done in float, so a large value cannot overflow int before the
            // division.
            return SaturationUtils.Add(value, SaturationUtils.CastToInt((float)value * percent / 100));
        }
    }
}
