using static Veylorn.SKILL_TYPE;

namespace Veylorn;

/// <summary>Runs the steps of skills by their kind, for ordinary units and for bosses alike. A new kind is a row of the table and its handler.</summary>
public static partial class SkillKinds
{
    /// <summary>When a kind's handler is called.</summary>
    enum Gate
    {
        /// <summary>Once, at the motion's action event or at its end.</summary>
        Once,

        /// <summary>The same, and its hits sound as finishing blows.</summary>
        Finisher,

        /// <summary>In every fixed step from then on.</summary>
        Running,

        /// <summary>In every fixed step from the start.</summary>
        Always,

        /// <summary>The same, and the step outlasts its motion until the handler ends it.</summary>
        Lasting,
    }

    enum Cue { None, Strike, Swing, Sweep, Shot, Volley, Snipe, Heal, HeldHeal, EachShot }

    /// <param name="Handler">Null for a kind without a runtime.</param>
    sealed record Kind(SKILL_TYPE Type, Gate Gate, Action<bhSkillUtil>? Handler, Cue Cue = Cue.None)
    {
        public Action<CharaBehavior>? Plain { get; init; }
    }

    static readonly Dictionary<SKILL_TYPE, Kind> Kinds = Table().ToDictionary(kind => kind.Type);

    internal static bool HasRuntime(SKILL_TYPE type) => Kinds.TryGetValue(type, out var kind) && kind.Handler is not null;

    /// <summary>What a step's start does to the unit's motion: the held kinds loop it, the wide ones keep their effects.</summary>
    public static void PrepareMotion(SKILL_TYPE kind, CharaBehavior unit)
    {
        if (Constants.isSkillLockType(kind))
            unit._animState?.Wrap = ClipWrap.Loop;
        if (kind is ATTACK_ALL or SHOOT_LASER or DAMAGED_ATTACK_ALL)
            unit._charaMotionEvent?.EffectHighPriority = true;
    }

    /// <summary>One fixed step of a kind's handler with its sound; afterwards <c>step.IsOver</c> tells whether the step has ended.</summary>
    public static void Exec(SKILL_TYPE type, CharaBehavior unit, bhSkillUtil? runtime, SkillStep step, bool motionEnd)
    {
        (step.motionEnd, step.bSoundTiming) = (motionEnd, false);
        if (step.IsOfBoss && IsOnlyMotionToBoss(type))
        {
            step._inner_finishFlag |= motionEnd;
            return;
        }
        if (Kinds.TryGetValue(type, out var kind))
        {
            var wasDue = step.IsDue;
            Act(kind, unit, runtime, step);
            PlayCue(kind.Cue, unit, step, wasDue);
        }
        else
        {
            DebugUtils.Assert(false, $"****** Warninig!!! 無効なSkillコード!!! => {unit._param.atvSkillID}\n");
            unit._state = eCharaState.Wait;
        }
        if (motionEnd && kind?.Gate != Gate.Lasting)
            step._inner_finishFlag = true;
    }

    /// <summary>Patterns of bosses use these for their motion alone; ordinary units carry them out.</summary>
    static bool IsOnlyMotionToBoss(SKILL_TYPE type) => type is HEAL_UNION or HEAL_UNION2 or ADD_FUNNEL or ADD_FUNNEL2 or CREATE_FUNNELS
        or CHANGE_FORM or CHANGE_FORM2 or CHARGE_FRONT or CHARGE_SPREAD or UNION_SKILL;

    static void Act(Kind kind, CharaBehavior unit, bhSkillUtil? runtime, SkillStep step)
    {
        var once = kind.Gate is Gate.Once or Gate.Finisher;
        if ((once && step._bAttack) || ((once || kind.Gate == Gate.Running) && !step.IsDue))
            return;
        if (kind.Gate == Gate.Finisher)
            unit._isLastNormalAttack = true;
        kind.Plain?.Invoke(unit);
        if (runtime is not null)
        {
            runtime._step = step;
            kind.Handler?.Invoke(runtime);
        }
        if (once)
            step.Acted();
    }

    /// <param name="wasDue">Before the handler took the request.</param>
    static void PlayCue(Cue cue, CharaBehavior unit, SkillStep step, bool wasDue)
    {
        var isNow = cue switch
        {
            Cue.None => false,
            Cue.HeldHeal or Cue.EachShot => step.bSoundTiming,
            Cue.Strike or Cue.Heal => step._bAttack && !step._bSeHit,
            Cue.Swing => step.IsDue && !step._bSeHit,
            _ => wasDue && !step._bSeHit,
        };
        if (!isNow || (step.IsOfBoss && cue == Cue.Heal))
            return;
        var ownSound = cue switch
        {
            Cue.HeldHeal => SkillCues.Start,
            Cue.Shot or Cue.EachShot or Cue.Volley => SkillCues.Volley(unit, BtlCharaUtil.GetDispWepKind(unit, WeaponKind.OTHER), cue == Cue.Volley),
            Cue.Snipe => SkillCues.Volley(unit, unit._param.WeaponParam?.type ?? WeaponKind.OTHER, many: true),
            _ => null,
        };
        if (cue == Cue.Heal || (cue == Cue.HeldHeal && step._bSeHit))
            Sfx.Play(SkillCues.Cure);
        else if (ownSound is not null || !step.IsOfBoss)
            Sfx.Play(ownSound ?? SkillCues.Hit, unit.Position);
        step._bSeHit |= cue != Cue.EachShot;
    }
}
