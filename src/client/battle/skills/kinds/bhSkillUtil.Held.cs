/*
 * Runs skills that keep their user in place and act repeatedly until a time is up. HoldFor
 * compares the battle time with the start of the behaviour and asks for the step's end. Most kinds
 * act through NextRound, which uses up one attack request per round; the heal counts down
 * _timeCounter instead, and the magnet works in each step once it is due. Bonuses are given for
 * HeldTime, a second longer than the motion, so that they don't lapse between rounds.
 */
using static Veylorn.SkillScene;

namespace Veylorn;

// Kinds that hold their user in a looping motion for a time, and act again in every round of it.
public sealed partial class bhSkillUtil
{
    /// <summary>What a round gives lasts into the next one.</summary>
    float HeldTime => MotionLength + 1;

    internal void Exec_LOCKED_SUPPORT()
    {
        if (!NextRound())
            return;
        var others = Allies().OfJobs(iparam0);
        others.Remove(_attacker);
        Exec_LOCKED_SUPPORT_common(others);
        // Laid on separately, because Support takes no critical damage rate.
        SupportList_Common(others, new() { _criticalDmgRate = skillparam7 }, HeldTime);
    }

    internal void Exec_LOCKED_SUPPORT_TARGET()
    {
        if (NextRound())
            Exec_LOCKED_SUPPORT_common(Allies(skillparam0, out _).OfJobs(iparam0));
    }

    internal void Exec_LOCKED_CURSE()
    {
        if (!NextRound())
            return;
        foreach (var foe in Foes())
            exec_curse(foe, skillflag, bDefaultTime: false, 1, forceEffect: false);
    }

    internal void Exec_LOCKED_TARGET_CURSE()
    {
        if (NextRound())
            CurseChosen(skillflag, bDefaultTime: false, 1);
    }

    /// <summary>It goes by a timer, not by the motion. The user is strengthened with the others, but not healed.</summary>
    internal void Exec_LOCKED_HEAL()
    {
        HoldFor(skillparam3);
        // Counts down in each step and is set back to skillparam2 after acting. At 1 second and
        // steps of 0.3 it goes 0.7, 0.4, 0.1, -0.2, and so acts on every fourth step.
        _timeCounter -= Time.Step;
        if (_timeCounter > 0)
            return;
        (_timeCounter, _step.bSoundTiming) = (skillparam2, true);
        var (remedy, allies) = (RemedyOf(skillparam1, skillflag, 0), Allies().OfJobs(iparam0));
        foreach (var ally in allies)
            if (ally != _attacker)
                Heal(ally, remedy);
        foreach (var ally in allies)
            Support(ally, HeldTime, _skillChainRate * skillparam4, _skillChainRate * skillparam5, move: skillparam6);
        SupportList_Common(allies, new() { _critical = skillparam7, _criticalDmgRate = skillparam8 }, HeldTime);
    }

    internal void Exec_LOCKED_MAGNET(MagnetUtil.eType type)
    {
        if (_step.IsDue)
        {
            // Made once, so the magnet keeps its lines and its facing from step to step.
            if (IsFirstStep())
                _magnetClass = new(type, _attacker, pow0: skillparam2, pow1: skillparam3, num: (int)skillparam4, iparam0, length: skillparam5);
            _magnetClass?.MagnetUpdate();
            SoundOnce(SkillCues.Start);
        }
        // Stands outside the IsDue test, so the time limit is checked in each step. EndMagnet
        // gives back the lines, which would otherwise stay on the holder.
        if (HoldFor(skillparam1))
            EndMagnet();
    }

    void EndMagnet()
    {
        _magnetClass?.End();
        _magnetClass = null;
    }

    /// <returns>Whether the time is up.</returns>
    bool HoldFor(float seconds) => _step._bEndReq |= Battle?.GetBattleTime() >= _attacker._behaviorTime + seconds;

    bool NextRound()
    {
        // Called before the request is tested, so that the time can run out between two rounds as
        // well.
        HoldFor(skillparam3);
        if (!_step._bAttackReq)
            return false;
        // Used up here; without this, the kind would act in each step instead of once per round.
        _step._bAttackReq = false;
        SoundOnce(SkillCues.Start);
        return true;
    }

    void Exec_LOCKED_SUPPORT_common(List<CharaBehavior> charaList)
    {
        foreach (var ally in charaList)
            Support(ally, HeldTime, _skillChainRate * skillparam1, _skillChainRate * skillparam2, resists: skillflag,
                move: skillparam4, critical: skillparam5, speed: skillparam6);
    }
}
