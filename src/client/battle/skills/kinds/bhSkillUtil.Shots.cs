/*
 * Fires bullets along a lane at the user's own shot speed: single, double and repeated ones, and
 * ones that curse, heal or carry mana. Fire makes the bullet with NewBullet and initializes it;
 * ToRandomLane may then move it to another lane. ShootBullet_Common does all of this in one call
 * and returns the bullet for further changes.
 */
using System.Numerics;
using static Veylorn.SkillScene;

namespace Veylorn;

// Shots that fly straight down a lane.
public sealed partial class bhSkillUtil
{
    Vector2 ShotVelocity => new(Forward * Param.shotSpeed, 0);

    internal void Exec_SHOOT_NORMAL() => ShootBullet_Common(skillparam1, skillparam3, skillflag, ShotEffect(str0), height: skillparam4);

    internal void Exec_SHOOT_REPEAT()
    {
        // Calls between two beats end here. The step is asked to end only with the shot of the
        // last beat.
        if (!NextBeat())
            return;
        var effect = Param.genderType == GENDER_TYPE.Metal ? "Prefab/BE_Ballet_Tank_SubGun_a" : ShotEffect(str0);
        ShootBullet_Common(skillparam1, 0, skillflag, effect, skillparam4, BULLET_OPTION.Default);
        (_step.bSoundTiming, _step._bEndReq) = (true, IsLastBeat);
    }

    internal void Exec_SHOOT_DOUBLE()
    {
        // Worked out once, so both bullets hit alike; the look is made for each bullet separately.
        var (damage, flags) = (Damage(skillparam1), DrawnFlags(skillflag));
        foreach (var lane in (ReadOnlySpan<float>)[GroundManager.boxDepth, -GroundManager.boxDepth])
            Fire<Bullet>(ShotLook(ShotEffect(str0)), damage, flags, skillparam3 * _skillChainRate).setPosition(Position with { Z = Position.Z + lane });
    }

    internal void Exec_SHOOT_CURSE()
    {
        // The curse bit is added after DrawnFlags, so the draw has no say in it.
        var bullet = Fire<Bullet>(MakeEffect(ShotEffect(str0)), Damage(skillparam1), DrawnFlags(skillflag) | ATTACK_FLAG.CURSE.Bit(), 0);
        ToRandomLane(bullet, Param.isBigBossType);
    }

    /// <summary>The status bits of its flags are what it cures, not what it inflicts.</summary>
    internal void Exec_SHOOT_HEAL()
    {
        // Splits the flags in two: with flags 12 and a mask that covers only 4 of them, the bullet
        // cures 4 and attacks with 8.
        var cures = skillflag & Constants.sAttackFlagBadStatusMask;
        // Golems throw their fists, which their clips show.
        var look = Param.genderType == GENDER_TYPE.Golem ? new("GolemShootNormal") : MakeEffect(ShotEffect(str0));
        var bullet = Fire<Bullet>(look, Damage(skillparam1), DrawnFlags(skillflag & ~cures), skillparam3 * _skillChainRate);
        bullet.setHealParam(skillparam2, iparam0, cures, skillparam5, (int)skillparam4);
        ToRandomLane(bullet, Param.isBitBossRandomZLine);
    }

    internal void Exec_DAMAGED_SHOOT()
    {
        // The damage is taken from the HP before PayForPower, so the price doesn't enter into the
        // shot it pays for.
        ToRandomLane(Fire<Bullet>(MakeEffect(ShotEffect("")), DamageByHp(), DrawnFlags(skillflag), 0), Param.isBitBossRandomZLine);
        PayForPower();
    }

    internal void Exec_MANA_PRESENT()
    {
        // Without a gauge there is no orb to carry, and no shot is fired either.
        if (Arena.Mana is not { } gauge)
            return;
        var orb = gauge.makeIcon(GetManaFlga_MANA_PRESENT(), Hud.ToGui(Position), false, false);
        MarkLastStrike();
        // A missing effect is replaced by a plain object, so the orb still has a bullet to travel
        // with.
        var bullet = Fire<BulletMana>(MakeEffect(Effect(str0)) ?? new("SkillBullet"), Damage(skillparam0), DrawnFlags(skillflag), skillparam2 * _skillChainRate);
        bullet.Carry(orb, Things(skillparam3));
        ToRandomLane(bullet, Param.isBigBossType);
    }

    /// <param name="height">How far it reaches across the lanes; one lane up to 1.5.</param>
    internal Bullet ShootBullet_Common(float atkRate, float pushPow, long atkFlag, string effectName, float height = 0, BULLET_OPTION option = BULLET_OPTION.NormalBullet)
    {
        // Only what exceeds one lane's depth widens the bullet, half of it to each side: with a
        // lane of 1.5, a height of 3.5 adds 1 to the usual radius.
        var halfDepth = MathF.Max(0, height - GroundManager.boxDepth) * 0.5f + Bullet.UsualRadius;
        var bullet = Fire<Bullet>(ShotLook(effectName, option), Damage(atkRate), DrawnFlags(atkFlag), _skillChainRate * pushPow, halfDepth);
        ToRandomLane(bullet, Param.isBitBossRandomZLine && !option.HasFlag(BULLET_OPTION.InvalidRandomZ));
        return bullet;
    }

    internal string ShotEffect(string name) => BtlEffectUtil.GetBulletName_ShootNormal(Param, name);

    /// <summary>
    /// A golem's bullet gets an object that shows nothing, unless the option InvalidGolemType asks
    /// for the effect after all.
    /// </summary>
    SceneObject? ShotLook(string effectName, BULLET_OPTION option = BULLET_OPTION.NormalBullet) =>
        Param.genderType == GENDER_TYPE.Golem && !option.HasFlag(BULLET_OPTION.InvalidGolemType) ? new("bullet_Invisible") : MakeEffect(effectName);

    /// <summary>
    /// Damage and flags come in as arguments, which are evaluated before the body, so they are
    /// settled before NewBullet attaches the carrier.
    /// </summary>
    T Fire<T>(SceneObject? look, int damage, long flags, float push, float halfDepth = Bullet.UsualRadius) where T : Bullet, new()
    {
        var bullet = NewBullet<T>();
        bullet.Initialize(look, _attacker, _type, ShotVelocity, damage, flags, push, eDamageType.Skill, checkAbility: true, halfDepth);
        return bullet;
    }

    /// <summary>With the step's carrier: work the damage out first, since the carrier remembers the attack.</summary>
    T NewBullet<T>(string name = "bullet") where T : Bullet, new()
    {
        var bullet = Bullet.Create<T>(name);
        bullet._atkEffCtrl = CreateAttackEffectCtrl();
        return bullet;
    }

    void ToRandomLane(Bullet bullet, bool applies)
    {
        // Starts again from the user's position, so an offset set earlier is lost.
        if (applies)
            bullet.setPosition(Position with { Z = randomLinePosZ() });
    }

    int GetManaFlga_MANA_PRESENT()
    {
        const int AnyColour = 0, Scrap = 2;
        // A single filled parameter is used as it is: 4 and 0 give 4, 0 and 8 give 8. With both
        // filled, a draw picks one of them.
        if (iparam0 != 0 || iparam1 != 0)
            return (int)Constants.ConvJobFlagToElementFlag(iparam1 == 0 || (iparam0 != 0 && Rng.Range(0, 2) == 0) ? iparam0 : iparam1);
        // For 0 a colour's index is drawn below SCRAP and turned into its bit, so index 2 gives 4.
        // Values other than 0 and 2 draw from the wider range up to MAX.
        return (int)skillparam1 switch
        {
            Scrap => (int)ELEMENT_TYPE_FLAG.SCRAP,
            AnyColour => 1 << Rng.Range(0, (int)ELEMENT_TYPE.SCRAP),
            _ => ManaIcon.transELEMENT_TYPE_FLAG((ELEMENT_TYPE)Rng.Range(0, (int)ELEMENT_TYPE.MAX)),
        };
    }
}
