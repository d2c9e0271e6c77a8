namespace Veylorn;

// From the last HP to the body's removal, and what a fall sets off on both sides.
public sealed partial class bhBase
{
    public const float SlowDeathSpeed = 0.3f;

    const float GaugeSeconds = 1, DeathSeconds = 2, StillSeconds = 0.8f, SlowDeathSeconds = 5;

    /// <summary>How long a unit without HP waits for its last skill to begin.</summary>
    const int DeathSkillSteps = 25;

    /// <summary>The enemy whose fall ends the battle stands still for a moment, and then falls slowly.</summary>
    enum DeadMode { Ordinary, Still, Slow }

    DeadMode deadMode;
    (bool WasAsked, int StepsWaited) _deathSkill;

    bool BeginDeath()
    {
        _charaBattleParam.hp = 0;
        if (_chara._state == eCharaState.Dead)
            return true;
        if (HasLastSkill())
            return false;
        _chara.SetState(eCharaState.Dead);
        _chara.AnnounceFall();
        ReleaseOthers();
        if (_chara.IsPlayer)
            LeaveParty();
        else
            LeaveWave();
        _ctr = 0;
        return true;
    }

    /// <summary>It gets one try: a unit that is silenced, or whose skill has no steps, must still die.</summary>
    bool HasLastSkill()
    {
        if (!_chara._deadSkillRequest && (_deathSkill.WasAsked || !_charaBattleParam.IsEnableAutoSkill(AutoSkillFlag.Dead)))
            return false;
        if (!_deathSkill.WasAsked && !_chara._skillRequest && !_chara._bSkillAction)
        {
            _deathSkill.WasAsked = true;
            _charaBattleParam.ExecAutoSkill(AutoSkillFlag.Dead, true);
        }
        if ((_chara._bSkillAction && _chara.GetBehaviorMode() == eBehaviorMode.Skill))
            return true;
        _deathSkill.StepsWaited++;
        if (_deathSkill.StepsWaited <= DeathSkillSteps)
            return true;
        return _chara._deadSkillRequest = _chara._skillRequest = false;
    }

    /// <summary>What it has lent to its allies and laid on its foes ends with it.</summary>
    void ReleaseOthers()
    {
        foreach (var ally in Arena.Present(_chara._type))
            if (ally._charaStatus.GetEnchantUnionSkillParam() is var union && union.IsEffective() && union._fromCharaBehavior == _chara)
                ally._charaStatus.ClearEnchantUnionSkill();
        foreach (var foe in Arena.Present(_chara.OtherSide))
            if (foe._charaStatus.isDeathCount && foe._charaStatus.isDeathCountTarget(_chara))
                foe._charaStatus.SetDeathCount(null, 0, 0, true);
    }

    void LeaveWave()
    {
        var waves = EnemyManager.Get();
        var isLast = waves is { kEMode: EnemyManager.eMode.Empty, IsBossMode: true } && !Arena.Units(eCharaType.ENEMY).Exists(static enemy => enemy && enemy.IsAlive);
        if (!isLast && !_charaBattleParam.isRaidBoss)
        {
            Sfx.Play("SE_ENEMY_DIE", Position);
            return;
        }
        _chara.charaAnim?.Stop();
        deadMode = DeadMode.Still;
        if (isLast)
            return;
        foreach (var enemy in Arena.Units(eCharaType.ENEMY).FindAll(static enemy => enemy && enemy.IsAlive))
            enemy.forceDead();
        waves?.EndGenerate();
    }

    void LeaveParty()
    {
        if (_chara.isManaDropOnDead)
        {
            Arena.Mana?.RefreshManaList(Constants.GetJobMana(_charaBattleParam.jobType));
            if (_chara.isMajin)
                Arena.Mana?.RefreshManaList(ELEMENT_TYPE.MAJIN);
            PlayerManager.Get()?.GenerateManaBonus(Position, 1);
        }
        if (_chara.buddyChara is not { } buddy)
            return;
        if (buddy.IsAlive && buddy.isSelectableChara)
        {
            buddy.SetBuddyChara(_chara, false);
            _chara.SetBuddyChara(buddy, true);
            return;
        }
        buddy.OnDeadBuddy();
        _chara.ClearBuddy();
    }

    bool LieDead()
    {
        _ctr += Time.Step;
        if (deadMode == DeadMode.Still && _ctr > StillSeconds)
        {
            (deadMode, _chara.IsLastDeadSpeed) = (DeadMode.Slow, true);
            _chara.SetStateSpeed(eCharaState.Dead, SlowDeathSpeed);
        }
        if (deadMode == DeadMode.Slow || _ctr > GaugeSeconds)
            _chara._statusGage?.SetActive(false);
        if (_ctr > (deadMode == DeadMode.Ordinary ? DeathSeconds : SlowDeathSeconds) && HasMotionEnded)
            return Remove(force: false);
        return false;
    }

    bool Disappear()
    {
        _chara._statusGage?.SetActive(false);
        return HasMotionEnded && Remove(force: !_chara.IsPlayer);
    }

    bool Remove(bool force)
    {
        deadMode = DeadMode.Ordinary;
        BattleManager.Get()?.deleteCharaBehavior(_chara, force)?.ExecSubEntryBonus();
        // An object is destroyed only with the frame's end, and more steps may come before that.
        _chara.SetActive(false);
        return true;
    }
}
