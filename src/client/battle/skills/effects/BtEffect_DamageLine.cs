/*
 * Runs a damage area on two clocks. Initialize stores the fields and then starts the area through
 * Begin, so the side and rates are in place first. OnExec strikes the units inside, while PassTime
 * keeps a clock of its own for the support and the dispel. Both choose units by the same side and
 * body radius.
 */
using static Veylorn.SkillScene;

namespace Veylorn;

/// <summary>An area that hurts those in it, and may change their stats or strip their supports. It grows with its bearer.</summary>
public sealed class BtEffect_DamageLine : BtEffect_Area
{
    const int Foes = 0, BothSides = 1, OwnSide = 2;

    eCharaType _side;
    int _damage;
    long _AttackFlag;
    float _TargetAtkRate, _TargetDefRate, _flagRate, _fSupportGapTime;
    bool _bSupport, _isDispel;

    public AttackEffectCtrl? atkEffCtrl { get; set; }

    /// <param name="flag_rate">The chance that a hit carries the flags.</param>
    public void Initialize(AreaCode area, float max_time, float gap_time, int damage, float atk, float def, int target_type, long attack_flag, float flag_rate,
        bool isDispel, string crystal, string extra, CharaBehavior attacker)
    {
        (_damage, _AttackFlag, _flagRate, _isDispel) = (damage, attack_flag, flag_rate, isDispel);
        (_TargetAtkRate, _TargetDefRate, _bSupport) = (atk, def, IsSet(atk) || IsSet(def));
        // Foes and OwnSide are relative to the attacker; a number outside the three falls to
        // ENEMY, whichever side the attacker is on.
        _side = target_type switch { Foes => attacker.OtherSide, BothSides => eCharaType.ALL, OwnSide => attacker._type, _ => eCharaType.ENEMY };
        Begin(area, max_time, damage == 0 ? 0 : gap_time, attacker, _bSupport && (atk > 0 || def < 0) ? EffectColor.Red : EffectColor.Blue, crystal, extra);
    }

    protected override void OnExec()
    {
        if (_damage < 1)
            return;
        foreach (var unit in Inside(_side, _attacker._param.statusBodyRadius))
        {
            Dispel(unit);
            // The draw is made per unit, so one pulse may flag one unit and not the next.
            // NO_WEAPON_DAMAGE goes on for players whatever is drawn.
            var flags = (Rng.Value <= _flagRate ? _AttackFlag : 0) | (unit.IsPlayer ? ATTACK_FLAG.NO_WEAPON_DAMAGE.Bit() : 0);
            _attacker.Attack(eDamageType.Skill, unit, _damage, 0, flags, bNoSkillShock: true, atkEffCtrl: atkEffCtrl);
        }
    }

    protected override void PassTime(float seconds)
    {
        if (!(_bSupport || _isDispel))
            return;
        _fSupportGapTime += seconds;
        if (_fSupportGapTime <= 1)
            return;
        // The rest is dropped, not carried over: with steps of 0.3 this fires at 1.2 and counts
        // from 0 again, still within ShortSupportTime of 1.3.
        _fSupportGapTime = 0;
        foreach (var unit in Inside(_side, _attacker._param.statusBodyRadius))
        {
            Dispel(unit);
            if (_bSupport)
                unit._charaStatus.setSupport2(_attacker, null, 0, ABILITY_TYPE.NONE, SKILL_TYPE.DAMAGE_AREA,
                    new() { _attack = _TargetAtkRate, _defense = _TargetDefRate }, BtEffect_LineExecBase.ShortSupportTime, true);
        }
    }

    void Dispel(CharaBehavior unit)
    {
        if (_isDispel && unit.IsAlive)
            unit._charaStatus.ClearAllSupport();
    }
}
