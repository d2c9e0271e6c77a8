using static Veylorn.ATTACK_FLAG;
using static Veylorn.Constants;

namespace Veylorn;

// Bad statuses that are laid without a hit.
public sealed partial class bhSkillUtil
{
    /// <param name="Time">How long it lasts, or how long each of its ticks takes.</param>
    readonly record struct Curse(CharaBehavior By, float Time, int Ticks, long Resisted, bool IsForced);

    static readonly long BigBossResists = SILENT.Bit() | MINIMUM.Bit() | MAXIMUM.Bit();

    /// <summary>In the order in which they are laid, with their usual times. Those without one tick.</summary>
    static readonly (ATTACK_FLAG Flag, float? Usual, Action<CharaStatus, Curse> Lay)[] Curses =
    [
        (FREEZE, FREEZE_STOP_TIME, (on, c) => on.SetStop(c.By, c.Time, c.Resisted, c.IsForced)),
        (POISON, null, (on, c) => on.SetPoison(c.By, c.Ticks, POISON_DMG_RATE, c.Time, c.Resisted, c.IsForced)),
        (CRACKUP, null, (on, c) => on.SetCrackup(c.By, c.Ticks, CRACKUP_DMG_RATE, c.Time, c.Resisted, c.IsForced)),
        (SLOW, SLOW_ATK_TIME, (on, c) => on.SetSlow(c.By, SLOW_ATK_RATE, c.Time, c.Resisted, c.IsForced)),
        (BLIND, BLIND_TIME, (on, c) => on.SetBlind(c.By, c.Time, c.Resisted, c.IsForced)),
        (BONE, BONE_TIME, (on, c) => on.SetBone(c.By, c.Time, c.Resisted, c.IsForced)),
        (SILENT, SILENT_TIME, (on, c) => on.SetSilent(c.By, c.Time, c.Resisted, c.IsForced)),
        (MINIMUM, MINIMUM_TIME, (on, c) => on.SetMinimum(c.By, c.Time, c.Resisted)),
        (MAXIMUM, MAXIMUM_TIME, (on, c) => on.SetMaximum(c.By, c.Time, c.Resisted)),
        (DEATH_COUNT, 1, (on, c) => on.SetDeathCount(c.By, c.Time, c.Resisted, forceEffect: true)),
    ];

    internal void Exec_TARGET_CURSE() => CurseChosen(skillflag, bDefaultTime: true, skillparam2);

    /// <summary>For a step whose flags don't name the death count. The table has no such kind: rows of TARGET_DEATH_COUNT name it.</summary>
    public void Exec_DEATH_COUNT() => CurseChosen(skillflag | DEATH_COUNT.Bit(), bDefaultTime: true, skillparam2);

    void CurseChosen(long flags, bool bDefaultTime, float rate)
    {
        var cursed = 0;
        foreach (var foe in Foes(skillparam1, out var all))
            if (exec_curse(foe, flags, bDefaultTime, rate, forceEffect: bDefaultTime) && ++cursed >= (int)skillparam4 && !all)
                return;
    }

    /// <param name="bDefaultTime">Each lasts its usual time by the rate; else a little longer than the user's motion, which renews it.</param>
    /// <returns>False for a unit that nothing can touch now.</returns>
    bool exec_curse(CharaBehavior chr, long chara_skill_flag, bool bDefaultTime, float fDefaultRate, bool forceEffect)
    {
        var status = chr._charaStatus;
        if (status.isSteelGuard || status.isDamageZero)
            return false;
        var resisted = status._support_SupportRegist | status.GetHealRegist() | status._support_ShieldRegist | status.GetReflectionRegist()
            | chr._param.GetResistFlagAbilityFlagAbsorb() | (chr._param.isBigBossType ? BigBossResists : 0);
        foreach (var row in chr._param.GetAbilityList(ABILITY_TYPE.ExtraGuard))
            resisted |= row.flag;
        status.ClearReflectionRegist();

        var ticks = bDefaultTime ? Math.Max(1, (int)(POISON_DMG_NUM * fDefaultRate)) : Math.Max(2, (int)(HeldTime / POISON_DMG_TIME));
        foreach (var (flag, usual, lay) in Curses)
            if (chara_skill_flag.Has(flag))
            {
                var time = bDefaultTime ? usual * fDefaultRate ?? POISON_DMG_TIME : usual is null ? MotionLength : HeldTime;
                lay(status, new(_attacker, time, ticks, resisted, forceEffect));
            }
        return true;
    }
}
