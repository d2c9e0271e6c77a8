/*
 * Tells battle code what the living members' abilities add to a unit's stats and hits.
 * PartyAbilityCheck scans the living players and caches, for each family of ability kinds, whether
 * anybody holds one. The getters read these booleans first and return a neutral value without
 * walking the party when the family is absent, so a stale boolean makes them skip rows or search
 * in vain. Stat totals come from PartyFolds, while hit flags and enemy count rates are gathered
 * here, member by member.
 */
using static Veylorn.ABILITY_TYPE;

namespace Veylorn;

// What the party's abilities add to a member's stats and hits.
public sealed partial class PlayerManager
{
    static readonly AbilityKinds s_waveBonusAbilityList = AbilityKinds.AbilityType2BitArray(WaveHealAll, WaveUp, WaveUp2, WaveHeal, WaveHealOne, WaveSupport,
        WaveSupportAll, WaveHealTarget, WaveScrapConvert, WaveShield, WaveManaGet, BackupBarrier, AutoSkill, WaveManaGet2);
    static readonly AbilityKinds s_partyAbilityList = AbilityKinds.AbilityType2BitArray(AutoMotion, AutoMotion2, ChainCostCut, AutoMotionEnemyCount,
        AutoMotionFieldJob, AddSuperSkill, SuperSkillSupport, ChainTimeExtend, ChainRateUp, ChainBuff);
    /// <summary>
    /// Has to name each kind that GetAbilityAttackFlag reads. A kind read there but missing here
    /// would be ignored unless somebody also holds a listed one.
    /// </summary>
    static readonly AbilityKinds s_attackFlagAbilityList = AbilityKinds.AbilityType2BitArray(StrengthHome, Backup, HighHPAll);
    static readonly AbilityKinds s_manaPowerAbilityList = AbilityKinds.AbilityType2BitArray(ManaPower, ManaPowerAll, ManaPowerAll2);

    // Whether some living member has a kind of that family. Without one, the family's queries look at nobody.
    public bool _bHaveParamUpAbility, _bhaveWaveBonusAbility, _bHaveSkillPartyAbility, _bHaveSympathySkillAbility, _bHaveKSympathy;
    bool _bHaveCriticalUpAbility, _bHaveAttackFlagAbility, _bHaveAbilityManaPower, _bHaveEnemyCountAbility;

    public bool IsSympathyAbilityParty => _bHaveSympathySkillAbility;
    public bool HaveKSympathy => _bHaveKSympathy;

    /// <summary>At the start, and whenever a member has fallen.</summary>
    public void PartyAbilityCheck()
    {
        // Cleared first because PartyAbilityCheckOne only switches booleans on; without this, the
        // family of a fallen holder would stay set.
        _bHaveParamUpAbility = _bhaveWaveBonusAbility = _bHaveSkillPartyAbility = _bHaveSympathySkillAbility = _bHaveKSympathy = false;
        _bHaveCriticalUpAbility = _bHaveAttackFlagAbility = _bHaveAbilityManaPower = _bHaveEnemyCountAbility = false;
        foreach (var unit in Members.Living(eCharaType.PLAYER))
            PartyAbilityCheckOne(unit);
    }

    /// <summary>
    /// Adds one unit to the cached answers by OR, so a single unit can be included without a
    /// rescan. Taking one out needs PartyAbilityCheck.
    /// </summary>
    public void PartyAbilityCheckOne(CharaBehavior cb)
    {
        var param = cb._param;
        _bHaveParamUpAbility |= param.haveAbilityFlags(PartyFolds.s_paramUpAbilityList);
        _bHaveCriticalUpAbility |= param.haveAbilityFlags(PartyFolds.s_criticalUpAbilityList);
        _bhaveWaveBonusAbility |= param.haveAbilityFlags(s_waveBonusAbilityList);
        _bHaveSkillPartyAbility |= param.havePartyAbility() || param.haveAbilityFlags(s_partyAbilityList);
        _bHaveAttackFlagAbility |= param.haveAbilityFlags(s_attackFlagAbilityList);
        _bHaveAbilityManaPower |= param.haveAbilityFlags(s_manaPowerAbilityList);
        _bHaveEnemyCountAbility |= param.haveAbility(EnemyCount);
        _bHaveSympathySkillAbility |= cb.haveSympathyAbility;
        // Despite its name, this is also set by hasSSympathySkill.
        _bHaveKSympathy |= param.hasKSympathySkill || param.hasSSympathySkill;
    }

    /// <summary>
    /// A factor, so 1 is the neutral answer when the family is absent; the critical getters below
    /// are additions and answer 0.
    /// </summary>
    public float GetAbilityAttack(BattleParam param, eDamageType damageType) => _bHaveParamUpAbility ? PartyFolds.Of(param, FoldStat.Attack, damageType) : 1;
    public float GetAbilityWalkSpeed(BattleParam param) => _bHaveParamUpAbility ? PartyFolds.Of(param, FoldStat.Move) : 1;
    public float GetAbilityDefence(BattleParam param) => _bHaveParamUpAbility ? PartyFolds.Of(param, FoldStat.Defence) : 1;
    /// <summary>
    /// Held between 0 and 0.5: a fold of 0.7 gives 0.5, and a negative one gives 0.
    /// </summary>
    public float GetAbilityCritical(BattleParam param) => _bHaveCriticalUpAbility ? Math.Clamp(PartyFolds.Of(param, FoldStat.CriRate), 0, 0.5f) : 0;
    /// <summary>
    /// Unlike the rate, this may lower the result: a fold of -0.4 stays as it is, while 3 is cut to
    /// 2.
    /// </summary>
    public float GetAbilityCriticalDmg(BattleParam param) => _bHaveCriticalUpAbility ? Math.Clamp(PartyFolds.Of(param, FoldStat.CriDmg), -1, 2) : 0;

    public float GetAbilityEnemyCount_attack(CharaBehavior? attacker) => EnemyCountRate(attacker, static (holder, unit) => holder.GetEnemyCount_attack(unit));
    public float GetAbilityEnemyCount_move(CharaBehavior? attacker) => EnemyCountRate(attacker, static (holder, unit) => holder.GetEnemyCount_move(unit));
    public float GetAbilityEnemyCount_def(CharaBehavior? attacker) => EnemyCountRate(attacker, static (holder, unit) => holder.GetEnemyCount_def(unit));

    /// <summary>The flags that the attacker's side adds to one hit, most of them by chance.</summary>
    public long GetAbilityAttackFlag(BattleParam param, CharaBehavior? target, eDamageType damageType)
    {
        var flags = 0L;
        if (!_bHaveAttackFlagAbility)
            return flags;
        // Flags are joined by OR, so the same flag from two members counts once, but each row
        // makes its own draw and so improves the odds.
        foreach (var member in Members.Living(param._CharaType))
        {
            // An active member gives its StrengthHome and HighHPAll rows, an inactive one only its
            // Backup rows, and an inactive hero nothing. A Backup row with param6 of 1 or more
            // needs no draw.
            if (member._isActive)
                flags |= FlagsFromField(member._param, param, damageType);
            else if (!member._param.isHero)
                foreach (var row in member._param.GetAbilityList(Backup))
                    if (BattleParam.IsEnablePTAbility_Backup(row, param) && (row.param6 >= 1 || BattleParam.Draws(row.param6)))
                        flags |= row.flag1;
        }
        return flags;
    }

    /// <summary>The rows that go with these characters' skills; any unit may have to show a motion that they name.</summary>
    public static List<skillParameter> GetOtherAbilityList(IEnumerable<int> cidList) =>
    [
        .. from chara in cidList.Where(cid => cid >= 1).Select(DataManager.chara.get).OfType<charaParameter>()
        let answers = DataManager.sympathyAbility.getSympathyAbilityList(chara.cid).Where(row => row.ability == SAutoMotionSkill)
        let patterns = chara.GetBossPatternList().Concat(answers.Select(row => BattleParam.NumberIn(row.str0)))
        from row in BattleParam.KnownRows([chara.s_ability]).Concat(GetOtherAbilityList_sub(patterns))
        select row,
    ];

    /// <summary>
    /// Goes from pattern ids to the ability rows of the patterns' steps. The ids come from a
    /// character's boss patterns and from str0 of its SAutoMotionSkill rows.
    /// </summary>
    static IEnumerable<skillParameter> GetOtherAbilityList_sub(IEnumerable<int> patternIds) =>
        BattleParam.PatternsOf(patternIds).SelectMany(BattleParam.StepAbilitiesOf);

    /// <summary>
    /// Draws each row of an active holder on its own, and only after the row is found to apply to
    /// the unit. For StrengthHome the chance is param6 on a critical, param7 on a skill and param5
    /// otherwise.
    /// </summary>
    static long FlagsFromField(BattleParam holder, BattleParam unit, eDamageType damageType)
    {
        var flags = 0L;
        foreach (var row in holder.GetAbilityList(StrengthHome))
            if (BattleParam.IsEnablePTAbility_StrengthHome(row, unit)
                && Rng.Value <= damageType switch { eDamageType.Critical => row.param6, eDamageType.Skill => row.param7, _ => row.param5 })
                flags |= row.flag;
        // The three chances sit in param6 to param8 here, one place further on than for
        // StrengthHome, and the holder's own state is passed to the test as well.
        foreach (var row in holder.GetAbilityList(HighHPAll))
            if (PartyFolds.ReachesTheHealthy(row, holder, unit) && BattleParam.Draws(BattleParam.ChanceFor(damageType, row.param6, row.param7, row.param8)))
                flags |= row.flag;
        return flags;
    }

    /// <summary>
    /// Multiplies the rates of all fighting members on the unit's side: 1.1 and 1.2 give 1.32. A
    /// null or dead unit gets 1. PartyAbilityCheck looks at players only, so the cached boolean can
    /// spare the walk for a player but not for an enemy.
    /// </summary>
    float EnemyCountRate(CharaBehavior? unit, Func<BattleParam, CharaBehavior, float> rateFrom)
    {
        var rate = 1f;
        if (unit != null && unit.IsAlive && (_bHaveEnemyCountAbility || !unit.IsPlayer))
            foreach (var member in Members.Fighting(unit._type))
                rate *= rateFrom(member._param, unit);
        return rate;
    }
}
