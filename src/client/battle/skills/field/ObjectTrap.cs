/*
 * Runs three countdowns side by side: the flames that appear 0.4 seconds after the first effect,
 * the hurt, and its own life. Initialize must come before the first step, because a life still at
 * 0 would end it there.
 */
using static Veylorn.SkillScene;

namespace Veylorn;

/// <summary>A burning cell. Once a second it hurts whoever stands on it, friend or foe.</summary>
public sealed class ObjectTrap : Component
{
    int _damage;
    float _lifeTime, _genObjTime = 0.4f, _counter = 1;

    public void Initialize(int dmg, float time)
    {
        (_damage, _lifeTime) = (dmg, time);
        Show("Prefab/BtEffect_SP_FireWall", Object.Position + GroundManager._vOffsetFieldObject);
    }

    protected override void OnStep()
    {
        if (_genObjTime > 0)
        {
            _genObjTime -= Time.Step;
            if (_genObjTime <= 0)
                MakeEffect("Prefab/BtEffect_SP_FireWall_fire").Hang(Object, GroundManager._vOffsetFieldObject);
        }
        _counter -= Time.Step;
        if (_counter <= 0)
        {
            // Adding 1 keeps the overshoot: from -0.02 the next wait is 0.98, so the hurt doesn't
            // drift later.
            _counter += 1;
            var cell = (GroundManager.GetGroundX(Object.Position.X), GroundManager.GetGroundZ(Object.Position.Z));
            foreach (var unit in Arena.Present(eCharaType.ALL))
                if ((unit.GroundX, unit.GroundZ) == cell)
                    CharaBehavior.AttackOther(eDamageType.Skill, unit, _damage, 0, ATTACK_FLAG.FIRE.Bit());
        }
        // Life is checked after the hurt, so a hurt due in the last step still lands.
        _lifeTime -= Time.Step;
        if (_lifeTime <= 0)
            this.Vanish();
    }
}
