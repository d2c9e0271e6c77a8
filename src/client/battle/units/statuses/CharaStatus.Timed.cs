/*
 * Lays, counts down and ends the statuses that run on a timer. A setter such as SetBlind asks
 * Admit, which shows the word, turns away what is resisted and scales the time; Store then writes
 * the timer and lets the unit's own abilities answer. UpdateHindrances and UpdateSpells end a
 * status through its own setter with a time of 0, so that animation, shade and body are put back
 * in the same place that changed them. Only the death count ends otherwise: it kills the unit.
 */
using static Veylorn.ATTACK_FLAG;

namespace Veylorn;

// Statuses that last for a time. Every setter ends its status with a time of 0; forceEffect shows the word also over a unit that has it already.
public sealed partial class CharaStatus
{
    /// <summary>
    /// ShortestStatus keeps a status that was let in above 0, because a time of 0 means its end.
    /// </summary>
    const float ShortestStatus = 0.001f, BlindShade = 0.22f;
    const string SickEffect = "Prefab/BtEffect_HT_StatusPoison";

    /// <summary>What an attacker's abilities make of a status that it lays.</summary>
    readonly record struct sFlagAdvanceParam(float Time, float Damage, float Num, float Model, float Capability);

    int _stopAtkCount;
    CharaBehavior? _deathCountTarget;
    /// <summary>
    /// One barrier serves both steel guard and zero damage; ShowBarrier decides when it may go.
    /// </summary>
    SceneObject? _SteelGuardEffect;

    /// <summary>
    /// Reads the request and not _downTime, so SetDown with 0 stops the timer but does not clear
    /// this by itself.
    /// </summary>
    public bool isDown => _myBehavior._isDownReq;
    public bool isDeathCountTarget(CharaBehavior? chara) => _deathCountTarget == chara;
    public float calcMoveRate() => Param.GetAbilityWalkSpeed(_myBehavior._type) * _slowRate;

    public void SetDown(CharaBehavior? attacker, float time, long resistFlag, bool forceEffect)
    {
        if (!Admit(DOWN, eStatusType.Down, forceEffect, attacker, ref time, resistFlag))
            return;
        // The unit gets up by itself once that time has passed.
        _myBehavior._isDownReq |= time > 0;
        Store(DOWN, ref _downTime, time);
    }

    /// <param name="rate">Holds on when the time is 0: end a slow with 1.</param>
    public void SetSlow(CharaBehavior? attacker, float rate, float time, long resistFlag, bool forceEffect)
    {
        // Taken before Store, which changes the timer. A slow that is merely renewed shows nothing
        // unless forced.
        var shows = forceEffect || !isSlow;
        if (!Admit(SLOW, eStatusType.Slow, shows, attacker, ref time, resistFlag))
            return;
        if (shows && time > 0)
            _myBehavior.AttachEffect("Prefab/BtEffect_HT_StatusParalysis");
        _slowRate = rate;
        Store(SLOW, ref _slowTime, time);
        // Has to follow the new _slowRate, which calcMoveRate reads: an ability speed of 2 and a
        // rate of 0.5 give 1.
        UpdateWalkRate();
    }

    public void SetStop(CharaBehavior? attacker, float time, long resistFlag, bool forceEffect)
    {
        if (Admit(FREEZE, eStatusType.Freeze, forceEffect || !isStop, attacker, ref time, resistFlag))
        {
            // Each freeze that is let in fills the count anew, also on a unit already frozen.
            _stopAtkCount = Constants.FREEZE_BREAK_ATK_NUM;
            Store(FREEZE, ref _stopTime, time);
        }
        // Runs after a refusal too; it then sets the animation to match the timer as it stands.
        _myBehavior.charaAnimationEnable = !isStop;
        if (!isStop)
            _myBehavior.checkPushWall();
    }

    public void SetBone(CharaBehavior? attacker, float time, long resistFlag, bool forceEffect)
    {
        // Put in as a resistance, so that Admit shows the word as resisted and an end still
        // passes.
        resistFlag |= Param.Aparam.Has(ACTION_FLAG.NOTBONE) ? BONE.Bit() : 0;
        // IsPlayer comes first: for other units no word is shown and no ability is drawn.
        if (!_myBehavior.IsPlayer || !Admit(BONE, eStatusType.Bone, forceEffect || !isBone, attacker, ref time, resistFlag))
            return;
        Store(BONE, ref _boneTime, time);
        // The bone body is set up before the display switches to it.
        if (isBone)
            _myBehavior.initializeBoneBody();
        _myBehavior.SetEnableDispBodyType(eCharaDispBodyType.Bone, isBone, 0);
    }

    public void SetBlind(CharaBehavior? attacker, float time, long resistFlag, bool forceEffect)
    {
        if (!Admit(BLIND, eStatusType.Blind, forceEffect || !isBlind, attacker, ref time, resistFlag))
            return;
        Store(BLIND, ref _blindTime, time);
        // Reads isBlind after Store, so the same line darkens the unit to 0.22 and brings it back
        // to 1.
        _myBehavior.charaMat?.SetBlendRate(isBlind ? BlindShade : 1);
    }

    public void SetSilent(CharaBehavior? attacker, float time, long resistFlag, bool forceEffect)
    {
        resistFlag |= _myBehavior._isSubCharacter ? SILENT.Bit() : 0;
        if (Admit(SILENT, eStatusType.Silent, forceEffect || !isSilent, attacker, ref time, resistFlag))
            Store(SILENT, ref _silentTime, time);
    }

    /// <summary>The unit dies when the time is up, unless the attacker has fallen before.</summary>
    public void SetDeathCount(CharaBehavior? attacker, float time, long resistFlag, bool forceEffect)
    {
        // A running count resists a second one, so neither its time nor its attacker can be
        // replaced. A time of 0 still ends it and, with a null attacker, forgets the target.
        resistFlag |= _myBehavior._isSubCharacter || isDeathCount ? DEATH_COUNT.Bit() : 0;
        if (!Admit(DEATH_COUNT, eStatusType.NonDead, forceEffect || !isDeathCount, attacker, ref time, resistFlag))
            return;
        _deathCountTarget = attacker;
        Store(DEATH_COUNT, ref _deathCountTime, time);
    }

    /// <summary>
    /// The attacker is not handed on, so its abilities do not change the time.
    /// </summary>
    public void SetHealReverse(CharaBehavior? attacker, float time, long resistFlag) =>
        SetHealStatus(HEAL_REVERSE, eStatusType.HealReverse, ref _healRevTime, time, resistFlag);

    public void SetHealCut(CharaBehavior? attacker, float time, long resistFlag) =>
        SetHealStatus(HEAL_CUT, eStatusType.HealCut, ref _healCutTime, time, resistFlag);

    /// <summary>The unit turns to steel: it takes nothing and does nothing.</summary>
    public void SetSteelGuard(float time)
    {
        // Overwrites what is left, even with a shorter time, and asks neither resistances nor
        // abilities.
        _steelGuardTime = time;
        _myBehavior.charaAnimationEnable = !isSteelGuard;
        ShowBarrier(anew: isSteelGuard);
        if (!isSteelGuard)
            _myBehavior.checkPushWall();
    }

    public void SetDamageZero(float time)
    {
        _damageZeroTime = time;
        ShowBarrier(anew: isDamageZero);
    }

    internal void UpdateWalkRate()
    {
        _walkRate = calcMoveRate();
        _myBehavior.SetWalkSpeed(_walkRate);
    }

    /// <summary>
    /// Asks first, so that a unit without steel guard does not go through checkPushWall for
    /// nothing.
    /// </summary>
    void EndInvulnerability()
    {
        if (isSteelGuard)
            SetSteelGuard(0);
        if (isDamageZero)
            SetDamageZero(0);
    }

    void ShowBarrier(bool anew)
    {
        // When one of the two ends while the other still runs, the barrier stays.
        if (!anew && (isSteelGuard || isDamageZero))
            return;
        // The old barrier goes before a new one comes, so that a renewal does not leave two.
        BattleEffectManager.Release(_SteelGuardEffect);
        _SteelGuardEffect = anew ? _myBehavior.AttachLastingEffect("Prefab/BtEffect_SP_BarrierShield2", GroundManager._vOffsetEffect, _myBehavior.BodyScale) : null;
    }

    void SetHealStatus(ATTACK_FLAG flag, eStatusType word, ref float left, float time, long resistFlag)
    {
        // An end works despite any resistance and does not go through Store, so FlagUp abilities
        // do not answer it.
        if (time <= 0)
            left = 0;
        if (time <= 0 || resistFlag.Has(flag))
            return;
        // The longer time wins: with 5 left, a new 3 leaves 5.
        Store(flag, ref left, Math.Max(left, time));
        Say(word);
        _myBehavior.AttachEffect(SickEffect);
    }

    /// <summary>Shows the word and lets abilities change the time; false when the status is resisted. An end always passes.</summary>
    bool Admit(ATTACK_FLAG flag, eStatusType word, bool shows, CharaBehavior? attacker, ref float time, long resistFlag)
    {
        if (time <= 0)
            return true;
        if (shows)
            Say(word, resistFlag.Has(flag));
        if (resistFlag.Has(flag))
            return false;
        // A time of 10, an attacker's rate of 1.5 and a rate of 0.8 on the unit's side give 12.
        time = Math.Max(ShortestStatus, time * getAbilityFlagAdvanceParam(flag, attacker).Time * getAbilityLowStatusTimeRate(flag));
        return true;
    }

    /// <summary>
    /// Called for an end as well, so abilities are asked both when a status starts and when it
    /// stops.
    /// </summary>
    void Store(ATTACK_FLAG flag, ref float left, float time)
    {
        left = time;
        checkAbilityBadStatusFlag(flag);
    }

    void UpdateHindrances(float dt)
    {
        // The rate of 1 matters: SetSlow stores it even with a time of 0, and the unit walks
        // normally again.
        if (RunsOut(ref _slowTime, dt))
            SetSlow(null, 1, 0, 0, true);
        if (RunsOut(ref _stopTime, dt))
            SetStop(null, 0, 0, true);
        if (RunsOut(ref _boneTime, dt))
            SetBone(null, 0, 0, true);
        if (RunsOut(ref _blindTime, dt))
            SetBlind(null, 0, 0, true);
    }

    void UpdateSpells(float dt)
    {
        if (RunsOut(ref _silentTime, dt))
            SetSilent(null, 0, 0, true);
        if (RunsOut(ref _steelGuardTime, dt))
            SetSteelGuard(0);
        if (RunsOut(ref _damageZeroTime, dt))
            SetDamageZero(0);
        if (RunsOut(ref _minimumTime, dt))
            SetMinimum(null, 0, 0);
        if (RunsOut(ref _maximumTime, dt))
            SetMaximum(null, 0, 0);
        // The one timer here without a setter call, as its end is the death itself.
        if (RunsOut(ref _deathCountTime, dt))
            _myBehavior.forceDead();
    }

    /// <summary>Draws for each of the attacker's rows; some of them weaken the unit for as long as the status lasts.</summary>
    sFlagAdvanceParam getAbilityFlagAdvanceParam(ATTACK_FLAG flag, CharaBehavior? attacker)
    {
        var rates = new sFlagAdvanceParam(1, 1, 1, 1, 1);
        if (!attacker)
            return rates;
        // Rows multiply: times of 1.5 and 2 make 3. A row that fails its draw leaves the rates
        // alone.
        foreach (var row in attacker._param.GetAbilityList(ABILITY_TYPE.FlagAdvance))
            if (Works(row, row.param6))
                rates = new(rates.Time * row.param1, rates.Damage * row.param2, rates.Num * row.param3, rates.Model * row.param4, rates.Capability * row.param5);
        // A time of 0 means no end, so the support hangs on row.flag and goes once none of those
        // statuses is left. Laying the status again replaces it and does not stack.
        foreach (var row in attacker._param.GetAbilityList(ABILITY_TYPE.FlagAdvancePlus))
            if (Works(row, row.param5))
                setSupport2(attacker, row, new() { _attack = row.param1, _defense = row.param2, _move = row.param3, _atkSpeedUp = row.param4 }, 0, true, row.flag);
        return rates;

        // Chance comes last, so nothing is drawn for rows that do not fit the status or the
        // target.
        bool Works(skillParameter row, float targetType) =>
            row.flag.Has(flag) && BattleParam.IsTargetType((int)targetType, _myBehavior, attacker) && Arena.Chance(row.param0);
    }

    /// <summary>What the unit's own abilities and weapon leave of a status: of its time, or of its damage.</summary>
    float getAbilityLowStatusTimeRate(ATTACK_FLAG flag)
    {
        // Differences add up and do not multiply: rows of 0.8 and 0.7 give 0.5, and a
        // weaponBadStatus of 0.1 leaves 0.4. The result does not fall below 0.
        var rate = 1f;
        foreach (var row in Param.GetAbilityList(ABILITY_TYPE.LowStatus))
            if (row.flag.Has(flag))
                rate += row.param0 - 1;
        return Math.Max(0, rate - Param.weaponBadStatus);
    }

    /// <summary>Some units thrive on a bad status.</summary>
    void checkAbilityBadStatusFlag(ATTACK_FLAG flag)
    {
        // The heal is a share of HP from param4 and is tied to row.flag, not to the one status
        // that set it off.
        foreach (var row in Param.GetAbilityList(ABILITY_TYPE.FlagUp))
            if (row.flag.Has(flag))
                setTimeHeal(_myBehavior, row, row.skillid, row.ability, SKILL_TYPE.NONE, Param.HpShare(row.param4), row.param5, 0, true, row.flag);
    }
}
