/*
 * Pays out ability rows as heals, mana and timed boosts. ExecWaveBonus goes through the members on
 * the field one by one, healing and converting scrap at once but adding up plain scrap for a
 * single payout, and then lets the living units that wait off the field have their turn.
 * ExecAbilityVeylornSkillBonus instead pairs each holder of a power row with the active units that
 * the row names. Heals are measured by the receiver's maximum HP, through ShareOfHp.
 */
namespace Veylorn;

// What the party's abilities give at the start of a wave, and with the party's special skill.
public sealed partial class PlayerManager
{
    public void ExecWaveBonus()
    {
        // GenerateParty clears this flag before it builds the units; while it is unset, the
        // waiting units get nothing either.
        if (!_bhaveWaveBonusAbility)
            return;
        var units = _battleManager.GetMemberList(eCharaType.PLAYER);
        var scrap = 0;
        foreach (var unit in units)
        {
            unit.ExecWaveBonus();
            foreach (var row in unit._param.GetAbilityList(ABILITY_TYPE.WaveHealAll))
                HealEach(units, unit, row);
            // The lowest share of HP wins, not the lowest HP: 300 of 1000 comes before 200 of 400.
            // The list holds at least the healer, so there is a minimum.
            foreach (var row in unit._param.GetAbilityList(ABILITY_TYPE.WaveHealOne))
                HealEach([units.MinBy(static one => (float)one._param.hp / one._param.hpMax)!], unit, row);
            foreach (var row in unit._param.GetAbilityList(ABILITY_TYPE.WaveHealTarget))
                HealEach(TargetsOfWaveHeal(unit, row), unit, row);
            foreach (var row in unit._param.GetAbilityList(ABILITY_TYPE.WaveScrapConvert))
            {
                // With param0 2, param1 1, param2 0.5 and param4 3, this gives 2 or 3 with even
                // odds, and 5 or 6 in boss mode.
                var count = (int)row.param0 + (Rng.Value <= row.param2 ? (int)row.param1 : 0) + (EnemyManager.Get()!.IsBossMode ? (int)row.param4 : 0);
                if ((int)row.param3 != 0)
                    ConvertScrap(unit, row, count);
                else
                    scrap += count;
            }
        }
        if (scrap > 0)
            Hud._panelManaGage.breakMana(ELEMENT_TYPE.SCRAP, scrap);
        foreach (var unit in units)
            unit._param.OnExecWaveBonusAbilityWaveManaGet(EnemyManager.Get()!.nNowWave);
        // FindAll makes a new list, so the loop does not depend on Party staying unchanged.
        foreach (var waiting in Party.FindAll(static unit => unit is { _isActive: false, IsAlive: true }))
            waiting.ExecBackUpWaveBonus();
    }

    public void ExecWaveBonusCharaReset()
    {
        foreach (var unit in _battleManager.GetMemberList(eCharaType.ALL))
        {
            unit._param.ClearHealDamageDic();
            unit._param.ClearCriticalHealDamageDic();
        }
    }

    public void ExecAbilityVeylornSkillBonus()
    {
        // Inactive members are included as holders: a waiting reserve passes its boost on but
        // receives none. A hero has to be active to give.
        var living = _battleManager.GetMemberList(eCharaType.PLAYER, onlyActive: false);
        foreach (var holder in living.Where(static unit => unit._isActive || !unit._param.isHero))
            subExecAbilityVeylornSkillBonus(holder, living);
    }

    static void subExecAbilityVeylornSkillBonus(CharaBehavior holder, List<CharaBehavior> living)
    {
        const int Holder = 0, Everyone = 1, Others = 2;
        // For a param0 of 2, the holder itself compares as 0 and is left out, while the others
        // compare as 2 and match.
        foreach (var row in holder._param.GetAbilityList(ABILITY_TYPE.VeylornPowerExtend))
            foreach (var unit in living)
                if (unit._isActive && ((int)row.param0 == Everyone || (int)row.param0 == (unit == holder ? Holder : Others)))
                    ExtendPower(unit, holder, row);
    }

    static void ExtendPower(CharaBehavior unit, CharaBehavior holder, skillParameter row)
    {
        if (ShareOfHp(unit, row.param5) is > 0 and var heal)
            unit.Heal(heal, row.flag | row.flag1, healer: holder);
        var boost = new TimePowerUpData
        {
            _attackNormal = row.param1, _attackSkill = row.param2, _move = row.param3, _defense = row.param4, _critical = row.param7, _criticalDmgRate = row.param8,
        };
        unit._charaStatus.setSupport3(holder, row, row.skillid, row.ability, SKILL_TYPE.NONE, boost, row.param6, bMultiCheck: false);
    }

    IEnumerable<CharaBehavior> TargetsOfWaveHeal(CharaBehavior healer, skillParameter row)
    {
        // The three checks narrow this list in place, so they must come before Take, or too few
        // units could be left. With isAll set, param1 is no limit.
        var targets = _battleManager.GetMemberList(healer._type, (TARGET_TYPE)row.param3, healer, null, out var isAll);
        BtlCharaUtil.CheckJobFlag(targets, row.iParam0);
        BtlCharaUtil.CheckWeaponFlag(targets, row.flag);
        BtlCharaUtil.CheckHome(targets, (int)row.param2);
        return isAll ? targets : targets.Take((int)row.param1);
    }

    void ConvertScrap(CharaBehavior unit, skillParameter row, int count)
    {
        var present = _battleManager.GetActiveJobFlag(containSub: false) & Constants.sJobFlagAllManaJob;
        // A row without any jobs means every job present. Otherwise iParam0 offers one orb for
        // each of its jobs that is present, and iParam1 a single orb for its whole mask as soon as
        // one of its jobs is.
        var (single, mixed) = row is { iParam0: 0, iParam1: 0 } ? (Constants.sJobFlagAllManaJob, 0) : (row.iParam0, row.iParam1);
        List<int> orbs = (mixed & present) != 0 ? [OrbOfAll(mixed)] : [];
        for (var job = JOB_TYPE.WARRIOR; job <= JOB_TYPE.SHIELD; job++)
            if ((single & present).Has(job))
                orbs.Add(OrbOf(job));
        var place = CameraManager.Get()!.GetPositionWorldToGui(unit.Position);
        for (var i = 0; i < count; i++)
        {
            // Drawn anew for each piece, so one conversion can mix orbs. If no named job is
            // present, the holder's own job decides.
            var orb = orbs.Count > 0 ? orbs[Rng.Range(0, orbs.Count)] : OrbOf(unit._param.jobType);
            Hud._panelManaGage.ConvertScrapManaElementFlag(orb, unit, place, isBoost: row.param5 != 0);
        }
    }

    static void HealEach(IEnumerable<CharaBehavior> units, CharaBehavior healer, skillParameter row)
    {
        foreach (var unit in units)
            unit.Heal(ShareOfHp(unit, row.param0), row.flag, healer: healer);
    }

    static int ShareOfHp(CharaBehavior unit, float rate) => SaturationUtils.CastToInt(rate * unit._param.hpMax);
}
