/*
 * Plays a skill's motions in turn on the loaded body. PlaySpMotion fills _listSpMotion through
 * AddSkill and FollowUp and starts the first entry; StepSpMotion, called each frame by OnFrame,
 * moves on when an entry is over and returns to the idle motion after the last. The body and its
 * clips must be loaded before, which PlaySpMotion checks.
 */
using static Veylorn.eCharaMotionState;

namespace Veylorn;

// The preview of a special skill: its motions, one after another.
public sealed partial class CharaInfoCharaModel
{
    /// <summary>
    /// A negative time means waiting until the clip stops playing; zero or more is compared with
    /// the clock.
    /// </summary>
    const float UntilItsEnd = -1, LoopSeconds = 2, FollowUpSeconds = 0.5f;
    const int FullHp = 100, LowHp = 20;

    /// <param name="Time">When it ends, on a clock that runs through all timed motions of the preview.</param>
    readonly record struct SpMotion(string Name, float Time, bool _isFade = true);

    readonly List<SpMotion> _listSpMotion = [];
    int _nListSpMotionIndex;
    float _fListSpMotionPassTime;
    bool _isSpMotionPlaying;

    /// <summary>Whether a preview may begin: true while none plays.</summary>
    public bool isPlaySpMotion => !_isSpMotionPlaying;

    /// <returns>The pattern's own voice; empty when it has none.</returns>
    public string PlaySpMotion(BattleBossPattern? pattern, bool isDenju)
    {
        // Without a body, during a running preview or without the character's data, nothing is
        // changed and no voice is given.
        if (!IsModelSet() || !isPlaySpMotion || _cardInfo?.cacheCharaParameter is not { } chara)
            return "";
        // The comparison with false also catches null, so both a missing pattern and a form change
        // give way to the character's default one, asked for at 20 HP if exhausted and at 100
        // otherwise. The line below also stops the dizzy timer, which would otherwise break into
        // the preview with the idle motion.
        if (!isDenju && pattern?.flag.Has(BOSS_PATTERN_FLAG.CHANGE_FORM) != false)
            pattern = bhExAttack.getDefaultBossPattern(chara, _isExhausted ? LowHp : FullHp);
        (_bSkillAnimeTimeHandle, _nListSpMotionIndex, _fListSpMotionPassTime) = (false, 0, 0);
        _listSpMotion.Clear();
        // A pattern gives one or more steps, less the PCOMMAND ones. Only without a pattern is the
        // single skill of the character, or of the teacher, used.
        if (pattern is not null)
            foreach (var step in SkillLook.StepsOf(pattern.patternid).Where(step => step.skillid0 != (int)SKILL_TYPE.PCOMMAND))
                AddSkill(step, $"ExCharge{step.skillid}", $"ExSkill{step.skillid}");
        else if (BtlCharaUtil.CharaParamToBossSkill(isDenju ? Teacher : chara) is { } skill)
            AddSkill(skill, isDenju ? nameof(MotionDenjuAccumulate) : nameof(MotionSkillAccumulate), isDenju ? nameof(MotionDenju) : nameof(MotionSkill));
        // With nothing listed no preview starts, so StepSpMotion may index the list without
        // checking.
        _isSpMotionPlaying = _listSpMotion.Count > 0;
        if (_isSpMotionPlaying)
            Play(_listSpMotion[0].Name);
        // Character 123 with voice 4 gives VOICE_00123_4. The pattern may be the default chosen
        // above, not the one passed in.
        return !isDenju && pattern?.voiceId >= 1 ? $"VOICE_{chara.cid:D5}_{pattern.voiceId}" : "";
    }

    void AddSkill(BattleBossSkill skill, string charge, string motion)
    {
        bhSkill.AbilityShorcutCheck_CardInfo(_cardInfo!, out var shortcut, out _);
        // The card's shortcut is taken off the charge, but not below 0: charge 3 with shortcut 1
        // gives 2, with shortcut 5 gives 0.
        if (!string.IsNullOrEmpty(skill.chargemotion) && skill.charge > 0)
            _listSpMotion.Add(new(charge, Math.Max(0, skill.charge - shortcut)));

        var (kind, state) = ((SKILL_TYPE)skill.skillid0, _clips![motion]);
        // The other form is not loaded here, so its motion ends where the change would come.
        var change = kind == SKILL_TYPE.CHANGE_FORM2 ? state?.Clip.Events.LastOrDefault(one => one.Method.StartsWith("ExecActionEvent", StringComparison.Ordinal)) : null;
        // The form change's event decides first; without one, a clip that does not play just once
        // is timed, since waiting for its end could hang the preview. A clip that is not found is
        // treated as one with an end.
        _listSpMotion.Add(new(motion, change?.Time ?? (state is { Wrap: not ClipWrap.Once } ? LoopSeconds : UntilItsEnd)));

        // The order of the two parts depends on the kind: launchers and charges play str1 before
        // str0, repeated attacks str0 before str1.
        switch (kind)
        {
            case SKILL_TYPE.MODE_LAUNCHER:
                FollowUp("SkillModeLauncher1_", skill.str1, FollowUpSeconds);
                FollowUp("SkillModeLauncher0_", skill.str0, UntilItsEnd, isFade: false);
                break;
            case SKILL_TYPE.CHARGE_SHOOT or SKILL_TYPE.CHARGE_FRONT:
                FollowUp("SkillChargeTouch1_", skill.str1, FollowUpSeconds);
                FollowUp("SkillChargeTouch0_", skill.str0, UntilItsEnd);
                break;
            case SKILL_TYPE.TARGET_ATTACK_REPEAT:
                FollowUp("SkillTargetAttack0_", skill.str0, FollowUpSeconds);
                FollowUp("SkillTargetAttack1_", skill.str1, UntilItsEnd, isFade: false);
                break;
        }
    }

    void FollowUp(string prefix, string clip, float time, bool isFade = true)
    {
        // A skill may name only one of the two clips; an empty one adds no entry.
        if (string.IsNullOrEmpty(clip))
            return;
        // One that loops has no end to wait for.
        var loops = time < 0 && _clips![prefix + clip] is { Wrap: not ClipWrap.Once };
        _listSpMotion.Add(new(prefix + clip, loops ? LoopSeconds : time, isFade));
    }

    void StepSpMotion()
    {
        if (!_isSpMotionPlaying)
            return;
        var now = _listSpMotion[_nListSpMotionIndex];
        // The clock stands still during motions that are waited out to their end.
        if (now.Time >= 0)
            _fListSpMotionPassTime += Time.Delta;
        if (now.Time < 0 ? _clips!.IsPlaying(now.Name) : _fListSpMotionPassTime < now.Time)
            return;
        // Steps on before the test, so after the last entry the flag falls and a new preview may
        // begin.
        _isSpMotionPlaying = ++_nListSpMotionIndex < _listSpMotion.Count;
        if (_isSpMotionPlaying)
            Play(_listSpMotion[_nListSpMotionIndex].Name, _listSpMotion[_nListSpMotionIndex]._isFade);
        else
            ReturnToIdle();
    }
}
