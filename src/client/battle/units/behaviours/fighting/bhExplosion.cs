/*
 * Burns a fuse while the unit stands in contact with an enemy, then hurts the enemies in reach and
 * kills the unit itself. CheckEntry starts the fuse at zero, Execute adds the time step and heats
 * the material, and Explode does the damage. finishTask takes the shake and the added colour off
 * again.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>A bomber that has reached somebody trembles, glows, and blows up.</summary>
public sealed class bhExplosion(CharaBehavior chara) : baseBehavior(chara, eBehaviorMode.Explosion)
{
    const string Fire = "Prefab/BtEffect_HT_Normal_Fire";
    const float DefaultFuse = 2;

    float _shakeTime, _shakeTimeMax;

    public override bool CheckEntry()
    {
        if (_chara.isParachuting || !Touches)
            return false;
        (_shakeTime, _shakeTimeMax) = (0, _charaBattleParam.attackSpeed < 0 ? DefaultFuse : _charaBattleParam.attackSpeed);
        return Enter(eCharaState.Wait);
    }

    public override bool Execute()
    {
        // Killed before the fuse runs out, it ends without a blast.
        if (!_chara.IsAlive)
            return true;
        _shakeTime += Time.Step;
        if (_shakeTime >= _shakeTimeMax)
        {
            Explode();
            return true;
        }
        // Rises towards 0.5: 0.5 s into a 2 s fuse gives 0.125. A fuse of 0 has already exploded
        // above, so nothing is divided by zero.
        var heat = _shakeTime * 0.5f / _shakeTimeMax;
        _chara.charaMat?.SetShake(CharaMaterial.eShakeMode.AllTime, 0, heat);
        _chara.charaMat?.SetAddColor(new(heat, 0, 0, heat));
        return false;
    }

    public override void finishTask()
    {
        base.finishTask();
        _chara.charaMat?.SetShake(CharaMaterial.eShakeMode.None, 0, 0);
        _chara.charaMat?.SetAddColor(Color.Black);
    }

    /// <summary>
    /// The place is handed over by value and climbs 0.7 with both later bursts, 0.1 s apart,
    /// whatever becomes of the unit.
    /// </summary>
    static IEnumerator Bursts(Vector3 place)
    {
        Arena.Effect(Fire, place, important: true);
        for (var i = 0; i < 2; i++)
        {
            yield return Wait.Seconds(0.1f);
            Arena.Effect(Fire, place += new Vector3(Rng.Range(-0.3f, 0.3f), 0.7f, 0));
        }
    }

    void Explode()
    {
        _chara.charaMat?.SetBaseColor(new(0.3f, 0.3f, 0.3f, 0.3f));
        CameraManager.Get()?.SetShake(1, 1);
        var flags = OwnFlags | _charaBattleParam.getAbilityAttackFlagNormal();
        foreach (var (victim, _) in BtlTargetUtil.GetEnemies_Near(_chara, _chara.Reach, 0))
        {
            Arena.Effect(Fire, victim.Position);
            _chara.Attack(eDamageType.Skill, victim, _charaBattleParam.normalAtk, 0, flags);
        }
        _chara.StartRoutine(Bursts(Position));
        Sfx.Play("SE_EXPLOSION", Position);
        _chara.forceDead();
    }
}
