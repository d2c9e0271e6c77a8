/*
 * Puts things straight onto the battlefield. The wall builder clears the cell, places the new wall
 * and then strikes each present unit inside it, which pushes the unit off or dooms the wall. The
 * trap and gathering handlers work from the numbers and position of the unit that uses them, and
 * keep nothing between calls.
 */
using static Veylorn.SkillScene;

namespace Veylorn;

// The two kinds that need no runtime, and the placing of walls.
public sealed partial class bhSkill
{
    const float WallPush = 2, HalfCell = GroundManager.boxWidth / 2;

    /// <summary>Raises a wall in place of the cell's old one, and shoves off whoever stands there. One who can't be moved breaks it.</summary>
    public static void makeWallObject(BattleManager battleManager, int gridx, int gridz, float wall_time, int damage, CharaBehavior? attacker)
    {
        // A column past the last one is pulled back: with a maximum of 8, a request for 10 raises
        // the wall at 8.
        gridx = Math.Min(gridx, GroundManager.GetGroundXMax());
        var place = GroundManager.GetPos(gridx, gridz);
        foreach (var old in battleManager.getWallTransform().FindAll(wall => GroundManager.GetGroundPos(wall.Position) == GroundManager.GetGroundPos(place)))
        {
            battleManager.deleteWallTransform(old);
            old.DestroyNow();
        }
        var made = Place<ObjectWall>("Wall", place);
        made.Object.Tag = "Wall";
        made.Initialize(wall_time, true);

        var breaks = false;
        foreach (var unit in Arena.Present(eCharaType.ALL))
        {
            // The footprint is a square with its borders included; height plays no part.
            if (MathF.Abs(unit.Position.X - place.X) > HalfCell || MathF.Abs(unit.Position.Z - place.Z) > HalfCell)
                continue;
            var stands = unit._param.Aparam.Has(ACTION_FLAG.BREAKINWALL);
            // A unit with BREAKINWALL gets a push of 0 and no IGNOREWALL; any other gets a push of
            // 2 and may pass through the wall that now surrounds it.
            var (push, flags) = (stands ? 0 : WallPush, ATTACK_FLAG.IGNORENOTPUSH.Bit() | (stands ? 0 : ATTACK_FLAG.IGNOREWALL.Bit()));
            breaks |= stands;
            if (attacker)
                attacker.Attack(eDamageType.Skill, unit, damage, push, flags);
            else
                CharaBehavior.AttackOther(eDamageType.Force, unit, damage, push, flags);
        }
        // Set once after the loop, however many units stood fast.
        if (breaks)
            made.setBreak(ObjectWall.Scatters, Rng.Range(1.1f, 2), ObjectWall.BreakDelay);
    }

    internal static void Exec_CREATE_TRAP(CharaBehavior unit)
    {
        var (param, chain) = (unit._param, unit._skillChainRate);
        // Rounded down: 1.5 * 1 * 1 * 101 gives 151. The chain rate scales the trap's second value
        // as well.
        var damage = SaturationUtils.FloorToInt(param.skillparam1 * param.skillAtk * chain * param.statusAtk);
        Place<ObjectTrap>("Trap", GroundManager.GetPos(unit.GroundX - 1, unit.GroundZ)).Initialize(damage, param.skillparam2 * chain);
    }

    internal static void Exec_GATHER(CharaBehavior unit)
    {
        foreach (var foe in Arena.Present(unit.OtherSide))
            foe.RequestEnemyTarget(unit, force: true, jump: false);
    }
}
