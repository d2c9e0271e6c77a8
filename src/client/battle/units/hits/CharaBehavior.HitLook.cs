/*
 * Turns a Hit into its effects without changing it. EffectDamage runs the sequence and asks the
 * small static methods for sparks, colour, movement, icon, letter and animation, and SoundOf for
 * the sound. It relies on the defences being done, since Type, the rates and the FlagDefense
 * values steer nearly all of these choices. In the switches the first arm that fits wins, so their
 * order is a ranking.
 */
using static Veylorn.ATTACK_FLAG;

namespace Veylorn;

// What the player sees and hears of a hit: sparks, a flash, its number and its sound.
public sealed partial class CharaBehavior
{
    /// <summary>One letter for each weapon flag, from the sword on.</summary>
    const string WeaponLetters = "斬打突弓魔聖拳銃狙";

    static readonly Color WeakColor = new(1, 0, 0), ProtectColor = new(0, 0, 1), TickColor = new(1, 0, 1), CurseColor = new(0.6f, 0.1f, 0.6f);
    static readonly Color ReversalColor = new(0.8039216f, 0.3803922f, 0.6078432f);

    static bool IsHeavy(eDamageType type) => type is eDamageType.Skill or eDamageType.Critical or eDamageType.Veylorn;

    void EffectDamage(in Hit hit)
    {
        // ShowsEffect governs the sparks alone, as PlaysSound does the sounds; the flash and the
        // number do not depend on them.
        if (hit.ShowsEffect && SparksOf(hit) is { } sparks)
            AttachEffect(sparks, _bodyLocalScale);
        if (hit.Type is not (eDamageType.Guard or eDamageType.Counter or eDamageType.Miss))
            charaMat?.SetDamage(hit.Flags.IsTick());
        if (hit.Type == eDamageType.Guard)
            AttachEffect("Prefab/BtEffect_HT_StatusGuard", _bodyLocalScale);
        else if (hit.Type is eDamageType.Critical or eDamageType.Miss)
            hit.Attacker?.Say(hit.Type == eDamageType.Critical ? eStatusType.Critical : eStatusType.Miss);
        if (hit.Attacker && hit.Attacker._AbilityHuntTarget)
            Say(hit.Attacker._AbilityHuntStatusType);
        _statusGage?.SetResultDamage(hit.Attacker, hit.Damage, ColorOf(hit), 1, MoveOf(hit), IconOf(hit), LetterOf(hit), AnimationOf(hit));
        if (hit.Flags.Has(GUARD_BREAK))
            hit.Attacker?.Say(eStatusType.GuardBreak);
        if (!hit.PlaysSound)
            return;
        // Damage differs from blow to blow, and so does the pitch: nobody strikes twice alike.
        SoundManager.GetSePlayer().PlaySE(SoundOf(hit), Position, pitch: 0.95f + hit.Damage % 9 * 0.0125f);
        if (hit.Type == eDamageType.Critical)
            Sfx.Play("SE_CRITICAL", Position);
    }

    /// <summary>
    /// A named effect is shown for heavy, normal and Force hits, and left out for a guard, counter
    /// or miss. Without a name, heavy hits alone get sparks, and ice goes before fire when both
    /// flags are set.
    /// </summary>
    static string? SparksOf(in Hit hit)
    {
        if (!string.IsNullOrEmpty(hit.EffectName))
            return IsHeavy(hit.Type) || hit.Type is eDamageType.Normal or eDamageType.Force ? BtlEffectUtil.PathOf(hit.EffectName) : null;
        return !IsHeavy(hit.Type) ? null
            : hit.Flags.Has(ICE) ? "Prefab/BtEffect_HT_Normal_Ice"
            : hit.Flags.Has(FIRE) ? "Prefab/BtEffect_HT_Normal_Fire"
            : "Prefab/BtEffect_HT_Normal_Nml";
    }

    /// <summary>
    /// What abilities did to the damage outranks the element: with an ElementRate of 1.5 but a
    /// FlagDefense_DamageValue of -20 the number takes ProtectColor.
    /// </summary>
    static Color ColorOf(in Hit hit) => hit switch
    {
        _ when hit.LookFlags.Has(EFFECT_DAMAGE_FLAG.COLOR_PURPLE) => ReversalColor,
        { IsCursed: true } => CurseColor,
        { FlagDefense_DamageValue: < 0 } => ProtectColor,
        { FlagDefense_DamageValue: > 0 } => WeakColor,
        _ when hit.Flags.IsTick() => TickColor,
        { ElementRate: > 1 } => WeakColor,
        { ElementRate: < 1 } => ProtectColor,
        _ => Color.White,
    };

    /// <summary>
    /// Ranks differently from ColorOf. A critical hit with an ElementRate of 0.8 moves as Protect,
    /// because that arm stands before the heavy types; armour comes last and shows on lighter hits
    /// that nothing else claimed.
    /// </summary>
    static eMoveType MoveOf(in Hit hit) => hit switch
    {
        _ when hit.LookFlags.Has(EFFECT_DAMAGE_FLAG.MOVE_WEAK) => eMoveType.Weak,
        _ when hit.LookFlags.Has(EFFECT_DAMAGE_FLAG.MOVE_PROTECT) => eMoveType.Protect,
        { FlagDefense_DamageValue: > 0 } => eMoveType.Weak,
        { FlagDefense_DamageValue: < 0 } or { Type: eDamageType.Guard } or { ElementRate: < 1 } => eMoveType.Protect,
        _ when hit.ElementRate > 1 || IsHeavy(hit.Type) => eMoveType.Weak,
        { ArmourRate: < 1 } => eMoveType.Protect,
        _ => eMoveType.Normal,
    };

    static eIconType IconOf(in Hit hit)
    {
        // An element that an ability has answered to goes before the hit's own flags.
        var flags = hit.FlagDefense_DamageAttackFlag.Has(ICE) || hit.FlagDefense_DamageAttackFlag.Has(FIRE) ? hit.FlagDefense_DamageAttackFlag : hit.Flags;
        return flags.Has(ICE) ? eIconType.Ice : flags.Has(FIRE) ? eIconType.Fire : eIconType.None;
    }

    /// <summary>
    /// The lowest weapon bit picks the letter: two places above WEAPON_SWORD gives index 2, the
    /// third letter. WeaponLetters must therefore keep the order of the flags and have a letter for
    /// each bit that the mask lets through, or Substring throws.
    /// </summary>
    static string? LetterOf(in Hit hit) => Constants.MaskAttackFlagWeapon(hit.FlagDefense_DamageAttackFlag) is not 0 and var weapons
        ? WeaponLetters.Substring((int)long.TrailingZeroCount(weapons) - (int)WEAPON_SWORD, 1) : null;

    /// <summary>
    /// Without a bullet the switch sees null and falls to Normal.
    /// </summary>
    static eTextAnim AnimationOf(in Hit hit) => hit.LookFlags.Has(EFFECT_DAMAGE_FLAG.ANIM_STRONG2) ? eTextAnim.Strong2
        : hit.Bullet?.NearStrongBullet switch { 1 => eTextAnim.Strong2, 2 => eTextAnim.Strong3, _ => eTextAnim.Normal };

    /// <summary>
    /// Goes from the special to the general: a guard, the unit's own sound, the attacker's own
    /// sound, then the kind of shot or weapon.
    /// </summary>
    string SoundOf(in Hit hit)
    {
        if (hit.Type is eDamageType.Guard or eDamageType.Counter)
            return "SE_GUARD";
        if (!string.IsNullOrEmpty(_param.damageSE))
            return _param.damageSE;
        // Past this point the unit is not the player's and the attacker is known.
        if (IsPlayer || hit.Attacker is not { } attacker)
            return !IsPlayer && hit.Flags.IsTick() ? "SE_ARROW_HIT_01" : "SE_DAMAGE_01";
        if (!string.IsNullOrEmpty(attacker._damageSE))
            return attacker._damageSE;
        if (hit.IsShot)
            return hit.Flags.Has(ISMAGIC) ? "SE_MAGIC_HIT_01" : "SE_ARROW_HIT_01";
        // The Clawed arm must stay ahead of the plain FIST arm, which would match it too.
        return attacker._param switch
        {
            { WeaponParam.type: WeaponKind.FIST, genderType: GENDER_TYPE.Clawed } => "SE_ENEMY_HIT_CUT",
            { WeaponParam.type: WeaponKind.FIST } => attacker._isLastNormalAttack ? "SE_GRAPPLE_02" : "SE_PUNCH23",
            { jobType: JOB_TYPE.WARRIOR or JOB_TYPE.SHIELD } => "SE_ZANGEKI_01",
            _ => "SE_ATTACK_01",
        };
    }
}
