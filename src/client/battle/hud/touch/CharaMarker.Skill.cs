/*
 * Picks the skill that a unit would use next and draws its reach on the ground. NextSkill settles
 * on the skill, ShowSkill keeps it in _lastSkillUtil, and Redraw calls Outline and then destroys
 * the marks that Put has not used this time. The shape helpers turn lengths, digit codes and cell
 * bits into centres and sizes and end in Put, which takes marks from _skillRangeMarkerList in
 * order. DispSkillRange_Update has to run in each frame to keep the picture moving, and does
 * nothing once ClearRangeMark has emptied _lastSkillUtil.
 */
using System.Numerics;
using Shape = Veylorn.FieldMark.Shape;

namespace Veylorn;

// The preview of a skill. It is outlined anew in each frame, with the marks of the frame before, so it follows everything that moves.
public sealed partial class CharaMarker
{
    public const string RangeMark = "RangeMark";

    /// <summary>
    /// FixedCells reads its bits six to a row, whatever groundWidth is.
    /// </summary>
    const int CodedColumns = 6;

    static readonly Color HarmColor = new(0.54f, 0.08f, 0.08f, 0.5f), HelpColor = new(0, 0.5f, 0, 0.8f);

    readonly List<FieldMark> _skillRangeMarkerList = [];
    bhSkillUtil? _lastSkillUtil;
    /// <summary>
    /// Index of the next mark that Put hands out. Only Redraw sets it back to 0, so Put relies on
    /// Redraw having run first: after ClearRangeMark has emptied the list, an old count would point
    /// past its end.
    /// </summary>
    int _marksInUse;

    static float LaneLength => GroundManager.groundWidth * Cell;
    static float FieldDepth => GroundManager.groundDepth * Cell;
    Vector3 Here => Object.Position;
    int Row => Math.Clamp(_myBehavior!.GroundZ, 0, GroundManager.groundDepth - 1);

    /// <summary>Shows what the skill that the unit would use next would hit.</summary>
    public void DispSkillRange()
    {
        if (_myBehavior)
            ShowSkill(NextSkill(_myBehavior));
    }

    public void ShowSkill(bhSkillUtil? skill)
    {
        // Null is allowed: Redraw then outlines nothing and destroys the marks of the skill shown
        // before.
        _lastSkillUtil = skill;
        Redraw();
    }

    public void DispSkillRange_Update()
    {
        // The mark stays where the unit is about to land.
        if (_lastSkillUtil is { } skill && !(skill.SkillType == SKILL_TYPE.HIGHJUMP_TARGET && _myBehavior!._bSkillAction))
            Redraw();
    }

    /// <summary>
    /// The first source that applies wins: the heroic pattern, then the union enchant's, then the
    /// taught (denju) one if it is selected, then the unit's own list.
    /// </summary>
    static bhSkillUtil? NextSkill(CharaBehavior unit)
    {
        var param = unit._param;
        var isHeroic = param.isHero && unit.haveHeroicSkill();
        var isTaught = !isHeroic && !unit.HasUnionEnchant() && param is { hasDenjuSkill: true, isSelectDenjuSkill: true };
        var pattern = isHeroic ? param.NextPattern(param.heroicListPattern, 0)
            : unit.HasUnionEnchant() ? unit._charaStatus.GetEnchantUnionSkillParam()._skillPattern
            : isTaught ? param.NextPattern(param.denjuListPattern, param.denju?.skillcost ?? 0)
            : param.NextPattern(param._listPattern, param.skillCost);
        // Without a pattern the unit falls back on its active skill, except in the taught case,
        // which has denjuSkill to fall back on below.
        if (pattern is null && !isTaught)
        {
            var own = bhSkillUtil.initializeSkillUtil(param.atvSkillID);
            own?.initialize_disp_param(param.atvSkillID, unit);
            return own;
        }
        // PCOMMAND steps are passed over. If a pattern holds nothing else, step and skill stay
        // null and no preview is shown.
        var step = pattern is null ? param.denjuSkill : Array.Find(pattern.getListBattleBossSkill().ToArray(), static s => s.skillid0 != (int)SKILL_TYPE.PCOMMAND);
        var skill = step is null ? null : bhSkillUtil.initializeSkillUtil((SKILL_TYPE)step.skillid0);
        skill?.initialize_disp_ExAttack(unit, step!);
        return skill;
    }

    void Redraw()
    {
        // Starting again at 0 lets Put move and recolour the marks of the last frame. Those left
        // over, say two when five shrink to three, are dropped at the end.
        _marksInUse = 0;
        if (_lastSkillUtil is { } skill)
            Outline(skill);
        DropSkillMarks(_marksInUse);
    }

    void DropSkillMarks(int from)
    {
        for (var i = from; i < _skillRangeMarkerList.Count; i++)
            _skillRangeMarkerList[i].Object.Destroy();
        _skillRangeMarkerList.RemoveRange(from, _skillRangeMarkerList.Count - from);
    }

    void Put(Shape shape, Vector3 at, float width, float depth, Color color)
    {
        // The list grows by one mark at most per call, so _marksInUse never passes its length and
        // RemoveRange in DropSkillMarks gets a valid start.
        if (_marksInUse == _skillRangeMarkerList.Count)
            _skillRangeMarkerList.Add(FieldMark.Create(RangeMark, shape, color));
        // Sizes worked out from codes or parameters may be negative, hence the absolute values. A
        // reused mark may have had another shape and colour, so both are set again.
        _skillRangeMarkerList[_marksInUse++].Lay(at, MathF.Abs(width), MathF.Abs(depth)).Dress(shape, color);
    }

    /// <summary>One pair of a code's digits, counted from the right.</summary>
    static float Pair(float code, int place) => (int)code / (int)Math.Pow(100, place) % 100 / 10f;

    Vector3 Ahead(float way) => Here with { X = GroundManager.ClampPosX(Here.X + (_myBehavior!.IsPlayer ? -way : way)) };

    void Circle(Vector3 at, float radius) => Put(Shape.Circle, at, 2 * radius, 2 * radius, HarmColor);
    void Square(Vector3 at, float width, float depth) => Put(Shape.Square, at, width, depth, HarmColor);
    /// <summary>
    /// Half the length is the way to the centre, so the square begins at the unit and runs towards
    /// lower X.
    /// </summary>
    void Front(float length, float depth) => Square(Here - Vector3.UnitX * length / 2, length, depth);
    /// <summary>
    /// The centre is set so that a lane without offset begins half a cell behind the unit and runs
    /// LaneLength towards lower X.
    /// </summary>
    void Lane(float depth, float offset = 0, float side = 0) => Square(Here + new Vector3((Cell - LaneLength) / 2 - offset, 0, side), LaneLength, depth);
    void WholeField(Color color) => Put(Shape.Square, new((LaneLength - Cell) / 2, 0, FieldDepth / 2), LaneLength + Cell, FieldDepth, color);
    void OneCell(int column, int row) => Square(GroundManager.GetPos(column, row), Cell, Cell);
    /// <summary>
    /// The last two digits are the distance ahead and those before them the radius, both in tenths:
    /// 2515 gives a radius of 2.5 at 1.5 ahead, with X kept inside the field.
    /// </summary>
    void CodedCircle(float code) => Circle(Here with { X = GroundManager.ClampPosX(Here.X - Pair(code, 0)) }, (int)code / 100 / 10f);
    /// <summary>
    /// Three pairs of digits in tenths: 302015 is a square 3.0 wide and 2.0 deep, with its centre
    /// 1.5 ahead of the unit.
    /// </summary>
    void CodedSquare(float code) => Square(Here - Vector3.UnitX * Pair(code, 0), Pair(code, 2), Pair(code, 1));

    void CodedRect(int code, Color color)
    {
        // The rectangle is flat: its y is the field's Z, and the mark itself lies at height 0.
        var rect = BtlHitUtil.ConvXXYYZZVtoRect(code, Here, facesLeft: true);
        Put(Shape.Square, new(rect.x, 0, rect.y), rect.width, rect.height, color);
    }

    /// <param name="edge">The pattern is pushed into the field.</param>
    /// <param name="radius">Circles in place of squares.</param>
    /// <param name="adjusts">Each cell moves to where something can be placed.</param>
    void Cells(int code, bool edge, float radius = 0, bool adjusts = false)
    {
        // Column and row are clamped, so a unit that stands outside the grid is treated as being
        // on its nearest cell.
        var marked = BtlTargetUtil.MakeFieldBitArea(code, Math.Clamp(_myBehavior!.GroundX, 0, GroundManager.groundWidth - 1), Row, edge);
        for (var row = 0; row < GroundManager.groundDepth; row++)
            for (var column = 0; column < GroundManager.groundWidth; column++)
            {
                if (!marked[row][column])
                    continue;
                // An adjusted column below 0 or from frontLine on means that the cell is left out.
                // Without adjusting, placed equals column and each marked cell is drawn. Circles
                // keep to the marked column.
                var placed = adjusts ? bhSkillUtil.Exec_MAKE_AREA_sub_PositionAdjust(column, row) : column;
                if (radius > 0)
                    Circle(GroundManager.GetPos(column, row), radius);
                else if (!adjusts || placed >= 0 && placed < GroundManager.frontLine)
                    OneCell(placed, row);
            }
    }

    /// <summary>
    /// Bit i stands for column i % 6 of row i / 6, so bit 8 is column 2 of row 1. The loop ends
    /// when no bit within AllCells is left at i or above.
    /// </summary>
    void FixedCells(int bits)
    {
        for (var i = 0; (bits & AllCells) >> i != 0; i++)
            if ((bits >> i & 1) != 0)
                OneCell(i % CodedColumns, i / CodedColumns);
    }

    void Under(IEnumerable<CharaBehavior> units, Color color)
    {
        foreach (var unit in units)
            Put(Shape.Circle, unit.Position, Cell, Cell, color);
    }

    /// <param name="count">Below 0 for all.</param>
    void Targets(float type, float count, Color color, int jobs = 0, long weapons = 0, int home = 0, bool foes = false)
    {
        // Nobody can tell yet whom a random choice will meet, so the whole field is marked in
        // place of units.
        if (Constants.isRandomTargetType((TARGET_TYPE)type))
        {
            WholeField(color);
            return;
        }
        var unit = _myBehavior!;
        // The unit's own side is searched unless foes is set: for an enemy with foes set, true is
        // compared with false and the party is taken.
        var targets = BattleManager.Get()!.GetMemberList(unit.IsPlayer != foes ? eCharaType.PLAYER : eCharaType.ENEMY, (TARGET_TYPE)type, unit, null, out var all);
        // These checks work on the list itself and must come before Take, or units that don't
        // qualify would use up the count.
        BtlCharaUtil.CheckJobFlag(targets, jobs);
        if (weapons != 0)
            BtlCharaUtil.CheckWeaponFlag(targets, weapons);
        BtlCharaUtil.CheckHome(targets, home);
        // The count is cut to a whole number and is at least one: 0 marks one unit, 2.9 marks two
        // and -1 marks all. The all flag from the search overrides it.
        Under(all || (int)count < 0 ? targets : targets.Take(Math.Max(1, (int)count)), color);
    }

    /// <summary>A blow that goes through its targets and hits what stands behind them.</summary>
    void BehindTargets(bhSkillUtil skill, float reach)
    {
        var unit = _myBehavior!;
        Circle(Here, reach);
        // The lowest bit in either flag makes the blow strike all near enemies. Otherwise there is
        // one target, which may be null and is then skipped by the test in the loop.
        var hitsAll = ((skill.skillflag | skill.weaponTypeAttackFlag) & 1) != 0;
        foreach (var target in hitsAll ? unit._nearEnemyList.Select(static near => near.Chara) : [bhSkillUtil.GetTargetEnemy(unit)!])
            if (target)
            {
                // Half the square's length plus half the body's radius, and skillparam8 on top.
                // With a length of 4, a radius of 1 and 0.5 extra the centre lies 3 behind the
                // target, so the square covers 1 to 5.
                var offset = (skill.skillparam3 + target._param.bodyRadius * target._param.statusBodyRadius) / 2 + skill.skillparam8;
                Square(target.Position + Vector3.UnitX * (unit.IsPlayer ? -offset : offset), skill.skillparam3, skill.skillparam4);
            }
    }
}
