/*
 * Turns ability rows into healing, support, shields and skill bonuses. The public methods walk the
 * rows of an ability kind and read the numbered params as amounts, caps, chances or filters, so
 * the same param means different things from one kind to the next. Where a row picks its targets,
 * Receivers finds them and the caller decides how many to take. Effects then land on a receiver's
 * _charaStatus, while the unit's own bonuses and automatic skills go through _param. Only
 * _nWaveNum is carried from one wave to the next.
 */
using static Veylorn.ABILITY_TYPE;

namespace Veylorn;

// What the unit's abilities hand out at moments of the battle: an ally's fall, a new wave, its own entry.
public sealed partial class CharaBehavior
{
    int _nWaveNum;

    /// <summary>Somebody of its side is down.</summary>
    public void ExecDeadBonus()
    {
        _param.OnDeadMyPartyAbilitySuperSkill();
        _param.OnDeadMyPartyAbilityAwakening();
        _param.OnDeadMyPartyAbilityHyperMode();
        foreach (var row in _param.GetAbilityList(Revenge))
        {
            Rouse(this, row, row.param1, row.param3);
            Mend(this, row.param2);
            foreach (var ally in Arena.Present(_type))
            {
                // A row with neither attack nor guard for allies sets no support on them, but may
                // still heal them.
                if (row.param4 > 0 || row.param6 > 0)
                    Rouse(ally, row, row.param4, row.param6);
                Mend(ally, row.param5);
            }
        }

        static void Rouse(CharaBehavior unit, skillParameter row, float attack, float guard) =>
            unit._charaStatus.SetSupport(null, attack, guard, row.flag, 0, 0, 0, 0, 0, row.param0);

        void Mend(CharaBehavior unit, float share)
        {
            // The amount is a share of the receiver's HP, not the giver's; a share of 0 heals
            // nothing.
            if (share > 0)
                unit.Heal(unit._param.HpShare(share), isSpecial: true, healer: this);
        }
    }

    public void ExecWaveBonus()
    {
        foreach (var row in _param.GetAbilityList(WaveSupport))
        {
            var receivers = Receivers(row, row.param5, out var all).Where(unit => IsOfHome(unit, row.param7));
            // A param6 of 2 takes the first two. Below 1 it sets no cap, and the target code
            // decides: everyone if it means all, otherwise one.
            foreach (var receiver in receivers.Take((int)row.param6 >= 1 ? (int)row.param6 : all ? int.MaxValue : 1))
                CureAndSupport(receiver, row, row.param8);
        }
        // Read before WaveHeal runs, so that heal can't move the unit into or out of a WaveUp
        // window.
        var hpRate = _param.hp * _param.inv_hpMax;
        foreach (var row in _param.GetAbilityList(WaveUp))
            if (row.param5 == 0 || (row.param4 <= hpRate && hpRate <= row.param5))
                _param.AddSkillBonus(row.param1, row.param2, row.param3, 0, 0);
        foreach (var row in _param.GetAbilityList(WaveUp2))
        {
            _nWaveNum++;
            // With param0 at 3 the bonus comes at counts 3, 6 and 9. Below 1 there is none, and
            // the check also prevents a division by zero.
            if ((int)row.param0 > 0 && _nWaveNum % (int)row.param0 == 0)
                _param.AddSkillBonus(row.param1, row.param2, row.param3, row.param4, row.param5);
        }
        foreach (var row in _param.GetAbilityList(WaveHeal))
            Heal(_param.HpShare(row.param0), row.flag, healer: this);
        SupportWholeSide();
        HandOutShields(WaveShield);
        _param.ExecAutoSkill(AutoSkillFlag.Wave, true);
        if (EnemyManager.Get()?.IsBossMode == true)
            _param.ExecAutoSkill(AutoSkillFlag.BossWave, true);
    }

    public void ExecBackUpWaveBonus()
    {
        if (!_param.isHero)
            HandOutShields(BackupBarrier);
    }

    /// <summary>It has stepped in for a fallen unit.</summary>
    public void ExecSubEntryBonus()
    {
        foreach (var row in _param.GetAbilityList(SubAppearanceUp))
        {
            if (row.param7 > 0)
                _charaStatus.SetExtraResource((int)row.param7, "");
            foreach (var receiver in Receivers(row, row.param6, out var all).Take(all ? int.MaxValue : 1))
            {
                receiver._charaStatus.setSupport2(this, row, PowerUpOf(row, row.param4, row.param5), row.param0, bMultiCheck: true);
                receiver._charaStatus.CalcHeal(row.flag1, 0);
            }
        }
    }

    /// <summary>
    /// The job filter works before the caller's Take, so units of other jobs don't use up places.
    /// </summary>
    IEnumerable<CharaBehavior> Receivers(skillParameter row, float targetCode, out bool all) =>
        Arena.Chosen(this, _type, targetCode, out all).Where(unit => row.iParam0.Admits(unit._param.jobType));

    void CureAndSupport(CharaBehavior receiver, skillParameter row, float criticalDamage)
    {
        receiver._charaStatus.CalcHeal(row.flag, 0);
        receiver._charaStatus.setSupport2(this, row, PowerUpOf(row, row.param4, criticalDamage), row.param0);
    }

    void SupportWholeSide()
    {
        foreach (var ally in Arena.Present(_type))
            foreach (var row in _param.GetAbilityList(WaveSupportAll))
            {
                if (!row.iParam0.Admits(ally._param.jobType))
                    continue;
                CureAndSupport(ally, row, row.param6);
                if (row.param5 > 0 && Arena.Chance(row.param5))
                    ally._charaStatus.CalcHeal(row.flag1, 0);
            }
    }

    void HandOutShields(ABILITY_TYPE kind)
    {
        // The cap loses its fraction: 2.5 reaches two receivers, 0.5 none.
        foreach (var row in _param.GetAbilityList(kind))
            foreach (var receiver in Receivers(row, row.param4, out _).Take((int)row.param3))
                receiver._charaStatus.SetShield(row.param1, row.flag, (int)row.param2, false, false, 0);
    }
}
