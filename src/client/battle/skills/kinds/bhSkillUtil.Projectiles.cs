/*
 * Launches projectiles that do more than fly straight: waiting orbs, spreading, sticking, chaining
 * and returning bullets, thrown bombs and laser beams. An Exec method packs damage, push and flags
 * into a BulletShot, and only then is the bullet made with its carrier. Bullets with their own
 * Initialize go through ShootBullet_CustomBullet, which calls back with the new bullet and its
 * look. Beams start with BeginLasers, which stops the user's running ones, and FireLaser then
 * records each new beam on the user.
 */
using System.Numerics;
using static Veylorn.SkillScene;

namespace Veylorn;

// Shots with a way of their own, bombs and lasers.
public sealed partial class bhSkillUtil
{
    /// <summary>Sets a new projectile up with its look.</summary>
    delegate void CreateCustomBullet<in T>(T bullet, SceneObject? effectObj);

    const string CutterEffect = "Prefab/BtEffect_NM_Magic_Cutter_Nml";

    /// <summary>A slow orb that glides ahead and waits there.</summary>
    internal void Exec_SHOOT_SET()
    {
        const float Push = 1.5f, SecondsPerUnit = 1.5f;
        var shot = Shot(Damage(skillparam1), Push * _skillChainRate);
        // Drawn once, so that the start and the resting place lie in the same lane.
        var lane = Param.isBitBossRandomZLine ? randomLinePosZ() : Position.Z;
        // The glide takes 1.5 seconds per unit, so a skillparam2 of 4 takes 6 seconds. The
        // lifetime is a separate value, skillparam3.
        NewBullet<FloatingBullet>().Initialize(MakeEffect("Prefab/BtEffect_NM_MagicFloating"), shot,
            Ahead(_attacker.Radius) with { Z = lane }, Ahead(skillparam2) with { Z = lane }, life_time: skillparam3, move_time: SecondsPerUnit * skillparam2);
    }

    internal void Exec_SHOOT_SPREAD()
    {
        var attack = getBasicSkillAttack();
        // Without a skillparam5 above 0 the outer ring does the same damage as the inner one.
        var (inner, outer) = (Share(attack, skillparam0), Share(attack, skillparam5 > 0 ? skillparam5 : skillparam0));
        var bullet = ShootSpread(str0, Shot(inner, skillparam4), new((int)skillparam1, skillparam2, skillparam3, inner, outer, str1));
        ToRandomLane(bullet, Param.isBitBossRandomZLine);
    }

    internal void Exec_SHOOT_STICKY()
    {
        // The direct hit and both rings are shares of this one reading. It is taken before the
        // bullet exists, since the callback below runs only after the carrier is attached.
        var attack = getBasicSkillAttack();
        var blast = new BulletBlast((int)skillparam0, skillparam5, skillparam6, Share(attack, skillparam1), Share(attack, skillparam2));
        ShootBullet_CustomBullet<BulletSticky>(ShotEffect(str0), (bullet, look) => bullet.Initialize(look, Shot(Share(attack, skillparam7), skillparam8), blast,
            blastPush: skillparam3, wait: skillparam4, enemyOnly: (int)skillparam9 == 0, BtlEffectUtil.GetMarkerName(_type, str1, str2)));
    }

    /// <summary>
    /// A speed factor in skillparam6 below 0.1, an unset 0 included, counts as 0.1, so the bullet
    /// keeps moving.
    /// </summary>
    internal void Exec_SHOOT_CHAIN()
    {
        // The rows are tuned to a push that takes the chain rate twice.
        var shot = Shot(Damage(skillparam1), _skillChainRate * (skillparam4 * _skillChainRate)) with { Velocity = ShotVelocity * MathF.Max(skillparam6, 0.1f) };
        ShootBullet_CustomBullet<BulletChain>(ShotEffect(str0), (bullet, look) => bullet.Initialize(look, shot,
            jumps: (int)skillparam3, chainRate: skillparam2, chainRange: skillparam5, Effect(str1), raiseHitEffect: skillparam7 > 0));
    }

    /// <summary>
    /// With a constant slowdown the way is half of speed times time. For 3 units in 0.5 seconds the
    /// speed is 12 and the acceleration -24: 12 * 0.5 - 24 * 0.25 / 2 = 3. Without a time both are
    /// 0, which avoids a division by zero.
    /// </summary>
    internal void Exec_SHOOT_YOYO()
    {
        // It comes to rest after skillparam8 seconds, skillparam7 away.
        var speed = skillparam8 > float.Epsilon ? 2 * skillparam7 / skillparam8 : 0;
        // The shot carries the full attack, and the rates for each part of the way are passed
        // separately. Its velocity gives only the direction, since speed is a value of its own.
        var shot = Shot(Damage(1), skillparam6) with { Velocity = new(MathF.Sign(ShotVelocity.X), 0) };
        ShootBullet_CustomBullet<BulletYoYo>(Effect(str0, CutterEffect), (bullet, look) => bullet.Initialize(look, shot, speed, accel: speed == 0 ? 0 : -speed / skillparam8,
            rateTo: skillparam1, rateWait: skillparam3, rateReturn: skillparam2, waitTime: skillparam4, resetInterval: skillparam5, reshootCount: (int)skillparam0));
    }

    internal void Exec_BOMB_THROW()
    {
        // Without a model for this side nothing is thrown or registered.
        if (CharacterFactory.createBombModel((int)_type) is not { } model)
            return;
        model.SetParent(Battle?._Group_Other);
        model.Position = Position;
        var bomb = model.Add<BombThrowCtrl>();
        Battle?.addBombTransform(bomb);
        // Damage is worked out here, so the carrier may only be made on the next line. A bonus of
        // 0 or less counts as 1.
        bomb.initialize(Shot(Damage(skillparam0), skillparam5), radius: skillparam1, AheadOnField(skillparam2), lifeTime: skillparam3, bonus: skillparam4 > 0 ? skillparam4 : 1);
        bomb.atkEffCtrl = CreateAttackEffectCtrl();
    }

    internal void Exec_SHOOT_LASER()
    {
        _attacker.StopSkillFinishMotion();
        var beam = StraightBeam();
        // Invincibility needs both a beam that follows the user, which is skillparam2 at 0, and a
        // skillparam7 other than 0.
        FireLaser(BeginLasers(), beam, str0, str1, Vector3.Zero, invincible: beam.Follows && (int)skillparam7 != 0);
        OverwriteMotions(str2, eCharaMotionState.MotionWait, eCharaMotionState.MotionWaitWarn);
        OverwriteMotions(str3, eCharaMotionState.MotionWalk, eCharaMotionState.MotionWalkWarn);
        if (str4.Length > 0)
            (_attacker.SkillFinishMotionName, _attacker.MoveDirFixed) = (CharaBehavior.GetOverWriteNomalMotionName(str4), true);
    }

    internal void Exec_SHOOT_DOUBLE_LASER()
    {
        // Once for both beams: called inside the loop, it would stop the first beam when the
        // second starts.
        var shot = BeginLasers();
        foreach (var lane in (ReadOnlySpan<float>)[GroundManager.boxDepth, -GroundManager.boxDepth])
            FireLaser(shot, StraightBeam(), str0, str1, new(0, 0, lane))?.setPosition(Position with { Z = Position.Z + lane });
    }

    internal void Exec_DUAL_SPIRAL()
    {
        const float Width = 0.5f, Apart = 0.1f;
        var shot = BeginLasers();
        // Here skillparam2 is the collision step, with 0 read as 1, and not the follow switch that
        // it is in StraightBeam.
        var beam = new LaserBeam((int)skillparam0, Speed: skillparam3, Gap: skillparam6, Width, Width, Follows: true)
        {
            CollisionStep = (int)skillparam2 != 0 ? (int)skillparam2 : 1, Swing = skillparam4, SwingRate = skillparam5,
        };
        FireLaser(shot, beam, "", "", new(0, -Apart, 0));
        // The opposite swing winds this beam around the first. Its null leaves the muzzle out,
        // whereas the empty name above still asks for one.
        FireLaser(shot, beam with { Swing = -skillparam4 }, "", null, new(0, Apart, 0));
    }

    /// <summary>
    /// The caller builds the shot and the blast, so their damage is settled before the carrier is
    /// made. The bullet is returned so that the caller can still move it.
    /// </summary>
    internal Bullet ShootSpread(string effectName, BulletShot shot, BulletBlast blast)
    {
        var bullet = NewBullet<SpreadBullet>();
        bullet.Initialize(MakeEffect(ShotEffect(effectName)), shot, blast);
        return bullet;
    }

    /// <summary>
    /// Takes the flags as given; the overload without flags draws them anew from skillflag at each
    /// call.
    /// </summary>
    internal BulletShot Shot(int damage, float push, long flags) => new(_attacker, _type, ShotVelocity, damage, flags, push, eDamageType.Skill);


    /// <summary>
    /// The move to a random lane comes after the callback, so its position is the one that stands.
    /// </summary>
    void ShootBullet_CustomBullet<T>(string effectName, CreateCustomBullet<T> create) where T : Bullet, new()
    {
        var bullet = NewBullet<T>();
        create(bullet, MakeEffect(effectName));
        ToRandomLane(bullet, Param.isBitBossRandomZLine);
    }

    BulletShot Shot(int damage, float push) => Shot(damage, push, DrawnFlags(skillflag));

    LaserBeam StraightBeam() => new((int)skillparam0, Speed: skillparam3, Gap: skillparam6, Width: skillparam4, PeakWidth: skillparam5, Follows: (int)skillparam2 == 0);

    BulletShot BeginLasers()
    {
        _attacker.stopBulletSpiralLaser();
        // The velocity holds only the direction, as the beam has its own speed, and lasers don't
        // push.
        return Shot(Damage(skillparam1), 0) with { Velocity = new(Forward, 0) };
    }

    /// <param name="muzzleName">Null for a beam without a muzzle.</param>
    BulletSpiralLaser? FireLaser(BulletShot shot, LaserBeam beam, string beamName, string? muzzleName, Vector3 shift, bool invincible = false)
    {
        // Checked before the bullet is made, so a missing look leaves nothing behind on the user.
        if (MakeEffect(BtlEffectUtil.GetLaserEffName(Param.effectFlag, beamName)) is not { } look)
            return null;
        // Replaces the shift's X with the muzzle's distance; only its Y and Z count.
        var offset = shift with { X = Forward * Param.attackRadius };
        var laser = NewBullet<BulletSpiralLaser>("laser");
        laser.setPosition(Position + offset);
        laser.Initialize(look, shot, beam, offset, muzzleName is null ? null : MakeEffect(BtlEffectUtil.GetLaserFireEffName(Param.effectFlag, muzzleName)));
        _attacker.addBulletSpiralLaser(laser, invincible);
        return laser;
    }

    void OverwriteMotions(string name, params ReadOnlySpan<eCharaMotionState> motions)
    {
        // An empty name leaves the motions and the fixed direction as they were.
        if (name.Length == 0)
            return;
        foreach (var motion in motions)
            _attacker.SetNormalMotionOverWrite(motion, CharaBehavior.GetOverWriteNomalMotionName(name));
        _attacker.MoveDirFixed = true;
    }
}
