namespace Veylorn;

// Units that come for a while, and units that come back.
public sealed partial class CharaBehavior
{
    public bool isHeroic => _heroWork._bHero;
    public bool isResurrecting { get; private set; }

    public float GetHeroTimeMax() => _heroWork._fHeroAllTime;
    public float GetHeroPassTime() => _heroWork._fHeroPassTime;

    /// <summary>Starts a hero's time on the field; nothing for a card without a heroic skill.</summary>
    public void setHeroic(float attack, float move, float guard, float hp)
    {
        if (DataManager.heroicSkill.GetActiveHeroicSkill(daExpansion.GetCardInfoBattle(_param)) is not { } skill)
            return;
        BattleEffectManager.Release(_heroWork._auraEffect);
        _heroWork = new()
        {
            _bHero = true, _bBattleExit = _heroWork._bBattleExit, _fHeroAllTime = skill.time, _fSkillCostTime = skill.used_skilltime,
            _fAttack = OrOne(attack), _fMove = OrOne(move), _fGuard = OrOne(guard), _fHP = OrOne(hp),
            _Skill = [.. new[] { skill.boss_pattern, skill.boss_pattern2, skill.boss_pattern3 }.Where(static id => id > 0)],
        };
        if (!string.IsNullOrEmpty(skill.aura_effect))
            _heroWork._auraEffect = AttachLastingEffect("Prefab/" + skill.aura_effect, GroundManager._vOffsetEffectBack);
    }

    public bool haveHeroicSkill() =>
        _heroWork._Skill?.Exists(static id => DataManager.bossparameter.getBossPattern(id) is not null || DataManager.bossparameter.getBosSkill(id) is not null) == true;

    public void useHeroicSkill() => _heroWork._fHeroPassTime = Math.Max(0, _heroWork._fHeroPassTime + _heroWork._fSkillCostTime);

    /// <summary>Sends a living unit off the field.</summary>
    public void forceDisappearance()
    {
        if (_param.hp == 0)
            return;
        _charaStatus.ResetStatus(false, true);
        charaAnimationEnable = charaDisappearance = true;
    }

    /// <summary>A fallen unit gets up again with that share of its HP.</summary>
    public void reqResurrect(float hp)
    {
        (isResurrecting, _param.hp) = (true, _param.HpShare(hp));
        charaMat?.resetCharaMaterial();
        var battle = BattleManager.Get();
        battle?.addCharaBehavior(this, true);
        SetBehaviorIndex(_behaviorArray.Length);
        SetState(eCharaState.Dead, 0, 1, time_rate: 1, speed_rate: -1);
        Arena.Effect("Prefab/BtEffect_SP_Heal", Position, _bodyLocalScale);
        if (IsPlayer)
            battle?.deleteWaveDeadPlayer(this);
        else
            battle?.deleteWaveDeadEnemy(this);
    }

    static float OrOne(float factor) => factor == 0 ? 1 : factor;

    void updateHeroic(float dt)
    {
        if (!isHeroic || isParachuting || !Arena.IsFighting)
            return;
        if (!IsAlive)
        {
            _heroWork._bHero = false;
            BodyTransform?.Active = true;
            checkPushWall();
        }
        _heroWork._fHeroPassTime += dt;
        if (!_skillRequest && _state is not (eCharaState.None or eCharaState.Skill or eCharaState.SkillAccumulate))
            finishHeroic();
    }

    /// <summary>A hero whose time is up leaves, but not in the middle of a skill.</summary>
    void finishHeroic()
    {
        if (!isHeroic || _bSkillAction || _heroWork._fHeroPassTime <= _heroWork._fHeroAllTime)
            return;
        (_heroWork._bHero, _heroWork._bBattleExit) = (false, true);
        checkPushWall();
        forceDisappearance();
    }

    void updateResurrect()
    {
        if (!isResurrecting)
            return;
        if (!IsAlive || !Arena.IsFighting)
        {
            isResurrecting = false;
            // In its old state the unit would count as having died already.
            _state = eCharaState.None;
            forceDead();
        }
        else if (!isStatePlaying(eCharaState.Dead))
            (isResurrecting, _nResurrectNum) = (false, _nResurrectNum + 1);
    }
}
