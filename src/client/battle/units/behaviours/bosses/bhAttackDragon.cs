/*
 * Picks, plays and lands a dragon's attacks. CheckEntry chooses _atkType once the pause is over,
 * starts the clip and puts off any walk. The blow falls in ExecActionEvent, at the clip's strike
 * or at the latest when the motion ends, and _bAttack keeps it to one per attack. Breaths only
 * start a routine there, which strikes after a warning.
 */
using System.Numerics;
using static Veylorn.BOSS_ATK_TYPE;

namespace Veylorn;

/// <summary>
/// A dragon draws one of its attacks whenever somebody is near, and breathes now and then when nobody is.
/// Its skill's parameters are the strength of its breath, and the strength and push of its wings.
/// </summary>
public sealed class bhAttackDragon(CharaBehavior chara) : baseBehavior(chara, eBehaviorMode.AttackDragon)
{
    const float _lotTimeMax = 1, BreathWarning = 0.5f, HowlRate = 0.2f;
    const int BreathLanes = 3;

    /// <summary>In percent; what is left over is the plain blow.</summary>
    static readonly (BOSS_ATK_TYPE Attack, float Chance)[] Chances =
        [(breath_attack_depth01, 6), (breath_attack_width01, 6), (wing_attack01, 6), (howling01, 6), (earthquake_attack01, 6), (tail_attack01, 10)];

    BOSS_ATK_TYPE _atkType;
    bool _bAttack;
    /// <summary>
    /// Starts full, so the first idle draw comes only after a second's worth of idle steps.
    /// </summary>
    float _lotTime = _lotTimeMax;

    BattleParam Param => _chara._param;

    public override bool CheckEntry()
    {
        if (Arena.Now < _chara._actionTime)
            return false;
        if (Touches || _chara.GetNearEnemyBossLine())
            _atkType = LotAttackType();
        else if (BreathesIdly())
            _atkType = breath_attack_depth01;
        else
            return false;
        // The state is set before MotionTimeLeft is read below, so that the time belongs to the
        // new clip.
        if (_atkType == Normal)
            _chara.SetState(eCharaState.Attack);
        else
            _chara.SetExtraState($"{_atkType}", 0.3f);
        _chara.ResetActionTime(PauseRate, 0);
        PutOffWalk();
        (_bAttack, _animetionTime) = (false, _chara.MotionTimeLeft);
        return true;
    }

    public override bool Execute() => PlayOut();

    protected override void AtMotionEnd()
    {
        // Lands the blow if the clip never reported its strike; otherwise _bAttack turns this call
        // into nothing.
        ExecActionEvent();
        ResumeWalk();
    }

    public override void ExecActionEvent()
    {
        if (_bAttack)
            return;
        _bAttack = true;
        var (party, near) = (BtlTargetUtil.GetEnemies(_chara), _chara._nearEnemyList.ConvertAll(static enemy => enemy.Chara));
        switch (_atkType)
        {
            case wing_attack01:
                Strike(party, Param.skillparam2, OwnFlags, Param.skillparam3);
                break;
            case tail_attack01 or earthquake_attack01:
                // The tail reaches only those in the near list, while the earthquake hits the
                // whole party.
                Strike(_atkType == tail_attack01 ? near : party, 1, OwnFlags);
                break;
            case howling01:
                Strike(party, HowlRate, Param.skillflag | Param.weaponTypeAttackFlag);
                break;
            case breath_attack_depth01:
                // The lane, 0 to 2, is fixed now, but who stands in it is judged only after the
                // warning, so a unit can still walk out or in.
                var lane = Rng.Range(0, BreathLanes);
                _chara.StartRoutine(Breathe("dd", new(Position.X + 4, 0, GroundManager.GetPosZ(lane)), unit => unit.GroundZ == lane));
                break;
            case breath_attack_width01:
                // The column lies 3.5 to 5 ahead along X and reaches half a cell to either side.
                var x = Position.X + Rng.Range(3.5f, 5);
                _chara.StartRoutine(Breathe("wd", new(x, 0, GroundManager.GetPosZ(Arena.Rows - 1)), unit => Math.Abs(unit.Position.X - x) <= Arena.Cell / 2));
                break;
            // With an empty near list, as can happen when only the boss line let the attack begin,
            // the plain blow hits nobody.
            case Normal when near.Count > 0:
                Strike([near[Rng.Range(0, near.Count)]], 1, OwnFlags);
                break;
        }
    }

    bool Knows(BOSS_ATK_TYPE attack) => attack switch
    {
        breath_attack_depth01 or breath_attack_width01 => Param.skillparam1 > 0,
        wing_attack01 => Param.skillparam2 > 0,
        _ => true,
    };

    /// <summary>
    /// Subtracts each chance from the roll until it reaches 0. A roll of 8 leaves 2 after the first
    /// breath and -4 after the second, so breath_attack_width01 is taken. Unknown attacks are
    /// skipped without subtracting, so their share goes to the plain blow: 60 percent if all are
    /// known, 72 without the breaths.
    /// </summary>
    BOSS_ATK_TYPE LotAttackType()
    {
        var roll = Rng.Range(0f, 100);
        foreach (var (attack, chance) in Chances)
        {
            if (!Knows(attack))
                continue;
            roll -= chance;
            if (roll <= 0)
                return attack;
        }
        return Normal;
    }

    bool BreathesIdly()
    {
        // Runs down only in steps where the pause is over and nobody is near. Each full second
        // then gives one draw with an even chance.
        _lotTime -= Time.Step;
        if (_lotTime > 0)
            return false;
        _lotTime = _lotTimeMax;
        return Rng.Range(0f, 100) < 50 && Knows(breath_attack_depth01);
    }

    /// <summary>Whoever stands in it when the warning is over is hit.</summary>
    IEnumerator Breathe(string shape, Vector3 place, Predicate<CharaBehavior> isInside)
    {
        Arena.Effect($"Prefab/BtEffect_EN_Breath{BtlEffectUtil.Element(Param.effectFlag, "Dark")}_{shape}", place, important: true);
        yield return Wait.Seconds(BreathWarning);
        Strike(BtlTargetUtil.GetEnemies(_chara).FindAll(isInside), Param.skillparam1, OwnFlags);
    }

    /// <summary>
    /// The rate is a factor on normalAtk: at an attack of 500, a howl with 0.2 deals about 100
    /// before whatever Attack makes of it. Even the plain blow counts as Skill damage.
    /// </summary>
    void Strike(List<CharaBehavior> victims, float rate, long flags, float push = 0)
    {
        foreach (var victim in victims)
            _chara.Attack(eDamageType.Skill, victim, SaturationUtils.CastToInt(rate * Param.normalAtk), push, flags);
    }
}
