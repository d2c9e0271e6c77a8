using static Veylorn.BOSS_PATTERN_FLAG;

namespace Veylorn;

// Which of its patterns a unit uses next. Party members choose in the same way as bosses.
public sealed partial class bhExAttack
{
    /// <summary>From this cost on, one special orb pays for all.</summary>
    const int BoostedCost = 3;

    /// <summary>What the patterns of a unit are tested against. Only the party has orbs and a chain.</summary>
    readonly record struct Situation(BattleParam Param, int HpPercent, int StageFlags, int? Orbs, int Scrap, int? Chain);

    /// <summary>Reused, so one choice must be over before the next begins.</summary>
    static readonly List<BossPatternCtrl> _validPattern = new(10);

    public static int getHPCentile(BattleParam btlParam) => btlParam.hp == btlParam.hpMax ? 100 : Math.Clamp((int)(btlParam.hpRate * 100), 0, 100);

    /// <summary>Whether the unit's HP has left the band of the pattern that it is playing.</summary>
    public static bool checkBossPatternorceEnd(BattleBossPattern execPattern, CharaBehavior chara) =>
        !execPattern.flag.Has(NO_HP_CHECK) && !IsInBand(execPattern, getHPCentile(chara._param));

    /// <summary>The character's first pattern for that percentage of HP.</summary>
    public static BattleBossPattern? getDefaultBossPattern(charaParameter chara_param, int hp_rate) =>
        BtlCharaUtil.PatternsOf(chara_param).Find(pattern => IsInBand(pattern, Math.Clamp(hp_rate, 0, 100)));

    /// <param name="bFirst">The first that fits, without a draw.</param>
    /// <param name="bAllRandom">When none fits, any that isn't used up.</param>
    /// <param name="bSkillCount">The choice counts against the pattern's limit.</param>
    /// <param name="subMana">As if the cost were paid already.</param>
    /// <param name="nextChain">As if the skill had joined the chain already.</param>
    public static BattleBossPattern? think_attack(BattleParam btlParam, List<BossPatternCtrl>? pattern_list, int skillConst, bool bFirst, bool bAllRandom,
        bool bSkillCount, bool subMana, bool nextChain)
    {
        if (pattern_list is not { Count: > 0 })
            return null;
        var weights = getPatternAttackList(pattern_list, SituationOf(btlParam, subMana ? skillConst : 0, nextChain));
        var (first, drawn) = (_validPattern is [var head, ..] ? head : null, (BossPatternCtrl?)null);
        if (first is null && bAllRandom && pattern_list[Rng.Range(0, pattern_list.Count)] is var any && HasUsesLeft(any))
            drawn = any;
        else if (first is not null && !bFirst)
            drawn = Draw(Rng.Range(0, weights));
        _validPattern.Clear();
        if (bSkillCount)
            drawn?._useNum += 1;
        return (drawn ?? first)?._pattern;
    }

    /// <summary>Lists the patterns that may be used now, and answers the sum of their weights.</summary>
    static int getPatternAttackList(List<BossPatternCtrl> pattern_list, in Situation now)
    {
        var weights = 0;
        foreach (var move in pattern_list)
            if (HasUsesLeft(move) && Fits(move._pattern, now))
            {
                _validPattern.Add(move);
                weights += move._pattern.priority;
            }
        return weights;
    }

    static BossPatternCtrl? Draw(int lot)
    {
        foreach (var move in _validPattern)
        {
            lot -= move._pattern.priority;
            if (lot < 0)
                return move;
        }
        return null;
    }

    static bool HasUsesLeft(BossPatternCtrl move) => move._pattern.limit == 0 || move._useNum < move._pattern.limit;
    static bool IsInBand(BattleBossPattern pattern, int hpPercent) => pattern.hpstart <= hpPercent && hpPercent <= pattern.hpend;

    static Situation SituationOf(BattleParam param, int cost, bool nextChain)
    {
        var now = new Situation(param, getHPCentile(param), Arena.StageFlags, null, 0, null);
        if (param._CharaType != eCharaType.PLAYER)
            return now;
        if (Arena.Mana is { } mana)
        {
            var paid = cost >= BoostedCost && (mana.HasBoostMana(Constants.GetJobMana(param.jobType)) || mana.HasTenmaNatureMana()) ? 1 : cost;
            now = now with { Orbs = Math.Max(0, mana.GetCurrentJobManaNum() - paid), Scrap = mana.GetCurrentScrapManaNum() };
        }
        if (PlayerManager.Get() is not { } party)
            return now;
        var (unit, chain) = (param.myCharaBehavior, party.GetSkillChainNum());
        var breaksChain = nextChain && (unit.CalcPowupFlag().Has(POWERUP_FLAG.NO_CHAIN_RATE) || party.isSkillChained(unit));
        return now with { Chain = breaksChain ? 0 : Math.Min(chain + (nextChain ? 1 : 0), Constants.MAX_SKILL_CHAIN) };
    }

    static bool Fits(BattleBossPattern pattern, in Situation now)
    {
        var (param, unit, flags) = (now.Param, now.Param.myCharaBehavior, pattern.flag);
        return IsInBand(pattern, now.HpPercent) && (pattern.bgf == 0 || (pattern.bgf & now.StageFlags) != 0)
            && Within(flags.Has(SCRAP_MANA) ? now.Scrap : now.Orbs, pattern.mns, pattern.mne) && Within(now.Chain, pattern.chainstart, pattern.chainend)
            && Holds(CHANGE_FORM, NON_CHANGE_FORM, param.charaStat.isChangedForm) && Holds(SSKILL_FULL, NON_SSKILL_FULL, param.isSSkillGaugeFull)
            && Holds(BUDDY_ALIVE, BUDDY_DEAD, unit.buddyChara is { IsAlive: true }) && Holds(AWAKENING_FULL, NON_AWAKENING_FULL, param.isAwakenGaugeFull)
            && !(flags.Has(BUDDY_MAIN) && unit._isSubCharacter)
            && (pattern.positionPlayer <= 0 || BattleParam.IsInPositionAbility(true, pattern.positionPlayer, unit.Position))
            && (pattern.positionEnemy <= 0 || BattleParam.IsInPositionAbility(false, pattern.positionEnemy, unit.Position))
            && FitsUnion(flags, param) && FitsSympathy(flags, param);

        static bool Within(int? count, int least, int most) => count is null || (least, most) == (0, 0) || (least <= count && count <= most);
        bool Holds(BOSS_PATTERN_FLAG onlyIf, BOSS_PATTERN_FLAG onlyIfNot, bool fact) => !flags.Has(fact ? onlyIfNot : onlyIf);
    }

    /// <summary>The party has one union skill in a battle.</summary>
    static bool FitsUnion(int flags, BattleParam param) => (flags.Has(UNION_ORDER), flags.Has(NON_UNION_ORDER)) switch
    {
        (true, false) => param.isSelectUnionSkill && !Arena.Units(eCharaType.PLAYER).Exists(static unit => unit && unit._param.isUsedUnionSkill),
        (false, true) => !param.isSelectUnionSkill,
        _ => true,
    };

    static bool FitsSympathy(int flags, BattleParam param) => param.CanKSympathy() || param.CanSSympathy()
        ? !flags.Has(SYMPATHY_FLAG) : !flags.Has(KSYMPATHY_FLAG) && !flags.Has(SSYMPATHY_FLAG);
}
