/*
 * Turns a skill's type and raw parameters into marks on the ground. Outline is one switch: a case
 * picks the parameters that matter to its type and passes them to a helper for circles, lanes,
 * cells or marks under units. The same parameter can be a distance in one case and a cell mask or
 * packed digits in the next, so read the case before reusing a number. Types with no case draw
 * nothing here.
 */
using System.Numerics;
using static Veylorn.SKILL_TYPE;

namespace Veylorn;

// What each kind of skill would hit. Offsets count towards the enemy; codes are pairs of digits in tenths of a unit.
public sealed partial class CharaMarker
{
    /// <summary>
    /// The eighteen lowest bits, all set, one for a cell.
    /// </summary>
    const int AllCells = 0x3FFFF;

    /// <summary>
    /// Guarded cases stand before the case that takes the rest of their type: HIGHJUMP_TARGET with
    /// a zero p5 is passed over by its circle and marks the whole field further down.
    /// </summary>
    void Outline(bhSkillUtil skill)
    {
        var (p0, p1, p2, p3, p4) = (skill.skillparam0, skill.skillparam1, skill.skillparam2, skill.skillparam3, skill.skillparam4);
        var (p5, p6, p7, p8, p9) = (skill.skillparam5, skill.skillparam6, skill.skillparam7, skill.skillparam8, skill.skillparam9);
        var (reach, behind) = (Param.attackRadius * Param.statusAtkRadius, 2 * Param.bodyRadius);
        switch (skill.SkillType)
        {
            case ATTACK_NORMAL or ATTACK_REPEAT or ATTACK_CURSE or KNUCKLE_RUSH: Circle(Here, reach); break;
            case ARMOR_BREAK: BehindTargets(skill, reach); break;
            // Adds one cell in the direction of the sign: with cells of 1, 3 gives 4 and -3 gives
            // -4.
            case ATTACK_DASH or ATTACK_DASH_REPEAT: Front(p2 < 0 ? p2 - Cell : p2 + Cell, Cell); break;
            // One number holds two: 4025 gives 4.025 plus half a cell as the first value, and 2.5
            // as the second, from its last two digits.
            case ATTACK_DASH_REPEAT2: Front(p2 / 1000 + Cell / 2, p2 % 100 / 10); break;
            // Lower X lies towards the enemy, hence the minus.
            case ATTACK_AREA or ATTACK_AREA_REPEAT: Circle(Here - Vector3.UnitX * p4, p2); break;
            case DAMAGED_ATTACK: Circle(Here, p2); break;
            case ATTACK_FRONT or ATTACK_FRONT_REPEAT: Front(p2, p3); break;
            case SHOOT_SET: Front(p2 + Cell / 2, Cell); break;
            case SHOOT_YOYO: Front(p7, Cell); break;

            case SHOOT_BACK or DAMAGED_SHOOT or SHOOT_CURSE or SHOOT_SPREAD or SHOOT_HEAL or MANA_PRESENT or LOCKED_MAGNET_LINE or SHOOT_STICKY
                or SHOOT_CHAIN or CHARGE_SHOOT or CHARGE_SPREAD: Lane(Cell); break;
            case SHOOT_NORMAL or SHOOT_REPEAT: Lane(Math.Max(p4, Cell)); break;
            case DUAL_SPIRAL: Lane(p4 * 2, behind); break;
            case SHOOT_LASER: Lane(Math.Max(p4, p5), behind); break;
            case SHOOT_DOUBLE or SHOOT_DOUBLE_LASER:
                Lane(Cell, side: Cell);
                Lane(Cell, side: -Cell);
                break;
            case SHOOT_FRONT: Square(Ahead(p2) with { Z = FieldDepth / 2 }, p4 > 0 ? p4 : Cell, FieldDepth); break;

            case ATTACK_HIGHJUMP or ATTACK_HIGHJUMP2: Circle(Ahead(p2), p4 > 0 ? p4 * Param.statusAtkRadius : reach); break;
            // p2 is a radius, doubled to a full width; p4 and p5 stretch it each way, and 0 counts
            // as 1. With p2 2, p4 0 and p5 1.5 the mark is 4 by 6.
            case FALL_AREA or FALL_AREA2: Put(FieldMark.Shape.Circle, Ahead(p3), (p4 == 0 ? 1 : p4) * p2 * 2, (p5 == 0 ? 1 : p5) * p2 * 2, HarmColor); break;
            case BOMB_THROW: Circle(Ahead(p2), p1); break;
            case HIGHJUMP_TARGET when (int)p5 != 0: Circle(Ahead(Pair(p5, 0)), Pair(p5, 1)); break;
            case LOCKED_MAGNET when p5 != 0: Circle(Here, p5); break;
            case SET_AREA or ECHO_AREA: CodedCircle(p2); break;
            case MODE_LAUNCHER or MODE_COUNTER: CodedCircle(p0); break;
            case FLAG_ATTACK when p5 != 0: CodedCircle(p5); break;
            case DAMAGE_AREA: CodedSquare(p2); break;
            case MAGIC_RANDOM when (int)p5 != 0: CodedSquare(p5); break;
            case CHARGE_FRONT: CodedRect((int)p0, HarmColor); break;
            // The cast drops the fraction before the factor shifts the digits up one place: 123.4
            // becomes 1230, not 1234.
            case SUPPORT_AREA or SUPPORT_AREA2: CodedRect((int)p9 * 10, HelpColor); break;
            case HEAL_AREA: CodedRect((int)p4 * 10, HelpColor); break;
            case SHOOT_RANDOM or SHOOT_TARGET or INTERVAL_FALL or INTERVAL_FALL2 or LOCKED_MAGNET or MAGIC_RANDOM or HIGHJUMP_TARGET or FLAG_ATTACK:
                WholeField(HarmColor);
                break;
            case FIELD_CHANGE: WholeField(HelpColor); break;

            case ATTACK_ALL or DAMAGED_ATTACK_ALL: Cells(AllCells, edge: true); break;
            case SNIPE_AREA: Cells((int)p2, edge: true); break;
            case SHOOT_ALERT: Cells((int)p1, edge: true); break;
            // p8 is the mask of cells and p2 the radius in whole tenths: 15 gives 1.5.
            case SET_AREA2: Cells((int)p8, edge: true, radius: (int)p2 / 10f); break;
            // A wall with no mask in p3 goes to the next case, one cell ahead of the unit. Only
            // ATTACK_WALL can ask for the edge.
            case CREATE_WALL or ATTACK_WALL when (int)p3 != 0: Cells((int)p3, edge: skill.SkillType == ATTACK_WALL && (int)p4 != 0); break;
            case CREATE_TRAP or CREATE_WALL or ATTACK_WALL: OneCell(_myBehavior!.GroundX - 1, _myBehavior.GroundZ); break;
            case MAKE_AREA when (int)p3 != 0: Cells((int)p3, edge: (int)p4 != 0, adjusts: true); break;
            case MAKE_AREA: OneCell(bhSkillUtil.Exec_MAKE_AREA_sub_PositionAdjust(_myBehavior!.GroundX - 1, Row), Row); break;
            // The three masks are merged, so a cell named in two of them is marked once: 1, 4 and
            // 4 give 5.
            case SUMMON: FixedCells((int)p2 | (int)p4 | (int)p6); break;

            // With p2 set the guard covers the whole party, sharing the body below; with 0 it
            // reaches the case for the unit alone.
            case STEEL_GUARD when (int)p2 != 0:
            case HEAL_ALL or SUPPORT_ALL or SHIELD_ALL or ADDITION_ALL or REGENERATION_ALL or HEAL_POWER or HEAL_DEFENSE or HEAL_STRENGTH:
                Under(Arena.Present(eCharaType.PLAYER), HelpColor);
                break;
            case HEAL_OWN or SUPPORT_OWN or SHIELD_OWN or DAMAGED_SUPPORT or ADDITION_OWN or MANA_CYCLE or ADD_FUNNEL or CHANGE_FORM or ADD_FUNNEL2
                or CHANGE_FORM2 or CALL_BUDDY or COUNT_MANA_CYCLE or STEEL_GUARD: Under([_myBehavior!], HelpColor); break;
            case LOCKED_SUPPORT or LOCKED_HEAL: Under(Arena.Present(eCharaType.PLAYER).Except([_myBehavior!]), HelpColor); break;
            case LOCKED_CURSE: Under(Arena.Present(eCharaType.ENEMY), HarmColor); break;
            case HEAL_WEAK:
                // Lowest share of health first, then lowest X: 30 of 100 goes before 20 of 40,
                // though 20 is less. With nobody present, Take leaves an empty list.
                Under(Arena.Present(eCharaType.PLAYER).OrderBy(static unit => (unit._param.hp * unit._param.inv_hpMax, unit.Position.X)).Take(1), HelpColor);
                break;

            case TARGET_CURSE or LOCKED_TARGET_CURSE or TARGET_DEATH_COUNT: Targets(p1, p4, HarmColor, foes: true); break;
            case MAGIC_CIRCLE: Targets(p6, p7, HarmColor, skill.iparam0); break;
            case MAGIC_CIRCLE2: Targets(p6, p7, HarmColor); break;
            case SUPPORT_TARGET: Targets(p6, p5, HelpColor); break;
            case SHIELD_TARGET: Targets(p4, p3, HelpColor); break;
            case ENCHANT_GUTS: Targets(p3, p2, HelpColor); break;
            // Both numbers are fixed here; the skill's own parameters are not read.
            case HEAL_UNION or HEAL_UNION2: Targets(15, -1, HelpColor); break;
            case LOCKED_SUPPORT_TARGET: Targets(p0, -1, HelpColor, skill.iparam0); break;
            case REACTIVE_HEAL: Targets(p3, -1, HelpColor, skill.iparam0); break;
            case SUPPORT_PLUS: Targets(p6, 1, HelpColor, skill.iparam0, skill.skillflag); break;
            case STEEL_GUARD_MOVE: Targets(p3, p1, HelpColor, skill.iparam0, skill.skillflag); break;
            case REFLECTION_BARRIER: Targets(p5, p3, HelpColor, skill.iparam0, home: (int)p4); break;
            case ENCHANT_WEAPON: Targets(p5, 1, HelpColor, skill.iparam0, home: (int)p6); break;
        }
    }
}
