/*
 * Lets damage land when its effect does: a strike routine shows the effect, waits, and only then
 * hits. Run starts a routine on the user. Things move and fall during a wait, so the routines look
 * at the user and the target again afterwards and keep a remembered place for a target that is
 * gone. The strikes on a single target get their damage in a Blow worked out beforehand, while
 * breaths and area strikes read the skill's parameters after the wait.
 */
using System.Numerics;
using static Veylorn.SkillScene;

namespace Veylorn;

// Strikes that come later. They run on the user, so they end with it, and wait on the game's clock.
public sealed partial class bhSkillUtil
{
    /// <summary>Seconds from the start of a volley's or a breath's effect to its strike.</summary>
    const float VolleyTime = 0.4f, BreathTime = 0.5f;

    /// <summary>
    /// Worked out by the caller and passed on as it stands, so the push must already include any
    /// chain rate.
    /// </summary>
    readonly record struct Blow(int Damage, float Push, long Flags);

    /// <summary>A breath along a row.</summary>
    internal IEnumerator BombLineH(int depth)
    {
        const float Mouth = 2;
        // The origin is fixed when this method is called, not when the routine runs. With a body
        // radius of 1.5 it lies 3.5 ahead, or 1.5 for a big boss.
        var from = GroundManager.GetPos(0, depth) with { X = Ahead((Param.isBigBossType ? 0 : Mouth) + Param.bodyRadius).X };
        return Breathe("Prefab/BtEffect_EN_BreathDD_", from, foe => foe.GroundZ == depth);
    }

    /// <summary>A breath along a column.</summary>
    internal IEnumerator BombLineV(int x)
    {
        var from = GroundManager.GetPos(x, GroundManager.GetGroundZMax());
        // Goes by position, not by cell, up to half a cell to either side with the border
        // included.
        return Breathe("Prefab/BtEffect_EN_BreathB_", from, foe => MathF.Abs(foe.Position.X - from.X) <= GroundManager.boxWidth / 2);
    }

    void Run(IEnumerator routine) => _attacker.StartRoutine(routine);

    void Strike(CharaBehavior? target, Blow blow) => Strike(target, blow.Damage, blow.Push, blow.Flags);

    IEnumerator Breathe(string family, Vector3 from, Predicate<CharaBehavior> reaches)
    {
        ShowOver(family + BlastLook("Poison"), from, _attacker.IsPlayer);
        yield return Wait.Seconds(BreathTime);
        // Foes are picked after the wait, so one who has left the line by then escapes. A fallen
        // user's breath is seen but does no harm.
        if (_attacker.IsAlive)
            AttackList_Common(Foes().FindAll(reaches), skillparam1, skillparam2 * _skillChainRate, SureFlags(skillflag));
    }

    IEnumerator AirStrike(CharaBehavior target, Blow blow, float delay, string effName, string hitEffectName = "")
    {
        // Kept before the first wait, for a target that is gone when the effects are shown.
        var place = target.Position;
        if (delay > 0)
            yield return Wait.Seconds(delay);
        ShowOver(effName, target ? target.Position : place, _attacker.IsPlayer);
        yield return Wait.Seconds(VolleyTime);
        ShowOver(Effect(hitEffectName), Arena.Lives(target) ? target.Position : place);
        if (_attacker.IsAlive)
            Strike(target, blow);
    }

    IEnumerator AirStrike_BombMagic(CharaBehavior target, Blow blow, string effName, string explosionName)
    {
        var place = DropOn(target, effName);
        yield return Wait.Seconds(VolleyTime);
        // The assignment inside the call moves the centre to where the target stands now, so the
        // explosion and the strike below share it. The target is hit only as one of those near.
        ShowOver(explosionName, place = Arena.Lives(target) ? target.Position : place);
        if (_attacker.IsAlive)
            StrikeAll(Near(_attacker, place, skillparam4), blow.Damage, blow.Push, blow.Flags);
    }

    /// <summary>A direct hit, which lands even when its user has fallen, and a splash on the others.</summary>
    IEnumerator AirStrike_Bomb(CharaBehavior target, Blow blow, int splash, float bomb_radius, string effName, string explosionName)
    {
        var place = DropOn(target, effName);
        yield return Wait.Seconds(VolleyTime);
        ShowOver(explosionName, place = Arena.Lives(target) ? target.Position : place);
        if (Arena.Lives(target))
            Strike(target, blow);
        // The target is left out because it has just had the direct hit; otherwise it would take
        // both.
        if (_attacker.IsAlive)
            StrikeAll(Near(_attacker, place, bomb_radius).FindAll(foe => foe != target), splash, blow.Push, blow.Flags);
        Sfx.Play(SkillCues.Bomb, Position);
        _bSeHit = true;
    }

    Vector3 DropOn(CharaBehavior target, string effName)
    {
        // The effect follows the target while it falls; a missing effect skips the homing as a
        // whole.
        ShowOver(effName, target.Position, _attacker.IsPlayer)?.Add<HomingEffect3>().init(target.Object, GroundManager._vOffsetEffect);
        return target.Position;
    }

    IEnumerator AirAreaStrike(Vector3 attack_pos, float delay, string effName, float wait)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        Show(effName, attack_pos, _attacker.IsPlayer);
        yield return Wait.Seconds(wait);
        if (!_attacker.IsAlive)
            yield break;
        // An unset factor counts as 1. With a skillparam2 of 2, factors 3 and 0 give a box of 6 by
        // 2; two factors of 1 give a circle instead of a box.
        var (along, across) = (skillparam4 != 0 ? skillparam4 : 1, skillparam5 != 0 ? skillparam5 : 1);
        var box = new HitRect(attack_pos.X, attack_pos.Z, along * skillparam2, across * skillparam2);
        var targets = along == 1 && across == 1 ? Near(_attacker, attack_pos, skillparam2) : Foes().FindAll(foe => BtlHitUtil.IsHit_Rect(foe, box, 1));
        AttackList_Common(targets, skillparam1, 0, SureFlags(skillflag));
        Quake(targets.Count > 0);
        SoundOnce(SkillCues.Hit);
    }

    /// <summary>The look of a volley where nobody stands.</summary>
    IEnumerator AirStrikePosition(Vector3 pos, float delay, string effName)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        Show(effName, pos, _attacker.IsPlayer);
    }

    IEnumerator CounterStrike(CharaBehavior target, Blow blow, float delay)
    {
        // The same total as AirStrike's two waits: a delay of 0.2 lands at 0.6, so both blows
        // started together fall together.
        yield return Wait.Seconds(delay + VolleyTime);
        if (_attacker.IsAlive)
            Strike(target, blow);
    }

    static IEnumerator RequestSkillDelay(CharaBehavior target, float delay, int skill_id)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        // Only the target matters here, and it may have fallen during the delay.
        if (Arena.Lives(target))
            target.RequestSkillAtId(skill_id, isDeadAutoSkill: false);
    }
}
