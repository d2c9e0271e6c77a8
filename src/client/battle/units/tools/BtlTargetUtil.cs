namespace Veylorn;

/// <summary>Which units of the other side an attack reaches. Lists that are returned are new ones.</summary>
public static class BtlTargetUtil
{
    /// <summary>A mask names cells in a window around the attacker, row by row.</summary>
    const int WindowWidth = 6, WindowDepth = 3, WholeWindow = 0x3FFFF;

    public static eCharaType GetEnemyType(eCharaType side) => side == eCharaType.PLAYER ? eCharaType.ENEMY : eCharaType.PLAYER;

    public static List<CharaBehavior> GetEnemies(CharaBehavior attacker) => Arena.Present(attacker.OtherSide);

    public static List<NearEnemy> GetEnemies_Near(CharaBehavior attacker, float attack_radius, int xxyy)
    {
        var found = new List<NearEnemy>();
        GetEnemies_Near(found, attacker, attack_radius, xxyy);
        return found;
    }

    /// <summary>Fills the list, nearest first.</summary>
    /// <param name="xxyy">The length and width of a box in front of the attacker that counts as well; 0 for none.</param>
    public static void GetEnemies_Near(List<NearEnemy> found, CharaBehavior attacker, float attack_radius, int xxyy)
    {
        found.Clear();
        foreach (var unit in Arena.Units(attacker.OtherSide))
        {
            if (!unit || !unit.CanBeFound || !attacker.IsLevelWith(unit))
                continue;
            var (way, body) = (BtlHitUtil.Flat(unit.Position - attacker.Position), unit._param.bodyRadius);
            if (way.X > body + attack_radius || way.Y > body + attack_radius)
                continue;
            if (way.Length() < body + attack_radius || (xxyy > 0 && BtlHitUtil.IsHit_Rect(unit, Scope(attacker, xxyy), Constants.NEAR_BODY_RATE)))
                found.Add(new(unit, way.Length() - body));
        }
        found.Sort();
    }

    /// <summary>All in reach with the flag for many hits, else one. It renews the attacker's own list.</summary>
    public static List<CharaBehavior> GetEnemies_SkillNear(CharaBehavior attacker, float attack_radius, long skill_flag, bool isBossRandom)
    {
        GetEnemies_Near(attacker._nearEnemyList, attacker, attack_radius, 0);
        if (skill_flag.Has(ATTACK_FLAG.MULTIHIT))
            return attacker._nearEnemyList.ConvertAll(static near => near.Chara);
        return (isBossRandom && attacker._param.isBigBossType ? GetEnemy_TargetRandom(attacker) : GetEnemy_TargetNear(attacker)) is { } one ? [one] : [];
    }

    /// <summary>The one that it was sent against, if that is in reach, else the nearest.</summary>
    public static CharaBehavior? GetEnemy_TargetNear(CharaBehavior attacker) =>
        attacker.IsNear(attacker._enemyTarget) ? attacker._enemyTarget : attacker._nearEnemyList is [var nearest, ..] ? nearest.Chara : null;

    public static CharaBehavior? GetEnemy_TargetRandom(CharaBehavior attacker) =>
        attacker._nearEnemyList.FindAll(static near => near.Chara && near.Chara.IsAlive) is { Count: > 0 } living ? living[Rng.Range(0, living.Count)].Chara : null;

    public static List<CharaBehavior> GetEnemies_SkillJump(CharaBehavior attacker, float attack_radius, long skill_flag) =>
        [.. GetEnemies_Near(attacker, attack_radius, 0).Take(skill_flag.Has(ATTACK_FLAG.MULTIHIT) ? int.MaxValue : 1).Select(static near => near.Chara)];

    /// <summary>On the wide field "all" reaches as far as the ordinary field is large.</summary>
    public static List<CharaBehavior> GetEnemies_SkillAll(CharaBehavior attacker) =>
        Arena.IsWide ? GetEnemies_SkillBitArea(attacker, WholeWindow, true) : GetEnemies(attacker);

    /// <param name="miss">Gets the cells of the area on which nobody stands.</param>
    public static List<CharaBehavior> GetEnemies_SkillBitArea(CharaBehavior attacker, int mask, bool edge, bool[][]? miss = null)
    {
        var area = MakeFieldBitArea(attacker, mask, edge);
        var found = GetEnemies(attacker).FindAll(unit => CellOf(unit) is var (x, z) && IsCell(x, z) && area[z][x]);
        if (miss is null)
            return found;
        foreach (var (x, z) in found.Select(CellOf))
            area[z][x] = false;
        for (var z = 0; z < area.Length; z++)
            for (var x = 0; x < area[z].Length; x++)
                miss[z][x] |= area[z][x];
        return found;
    }

    /// <summary>By lane, then by column.</summary>
    public static bool[][] MakeEmptyFieldBitArea() => [.. Enumerable.Range(0, Arena.Rows).Select(static _ => new bool[Arena.Columns])];

    public static bool[][] MakeFieldBitArea(CharaBehavior attacker, int mask, bool edge) =>
        MakeFieldBitArea(mask, Math.Clamp(CellOf(attacker).X, 0, Arena.Columns - 1), Math.Clamp(CellOf(attacker).Z, 0, Arena.Rows - 1), edge);

    /// <param name="edge">The window is moved onto the field instead of being cut.</param>
    public static bool[][] MakeFieldBitArea(int mask, int column, int row, bool edge)
    {
        var area = MakeEmptyFieldBitArea();
        var (left, top) = (column - WindowWidth / 2, row - WindowDepth / 2);
        if (edge)
            (left, top) = (Math.Min(Math.Max(left, 0), Arena.Columns - WindowWidth), Math.Min(Math.Max(top, 0), Arena.Rows - WindowDepth));
        for (var bit = 0; bit < WindowWidth * WindowDepth; bit++)
            if ((mask >> bit & 1) != 0 && (left + bit % WindowWidth, top + bit / WindowWidth) is var (x, z) && IsCell(x, z))
                area[z][x] = true;
        return area;
    }

    /// <param name="side">The attacker's.</param>
    public static List<CharaBehavior> GetEnemies_SkillRect(eCharaType side, HitRect rect, float charaRadiusRate) =>
        Arena.Present(GetEnemyType(side)).FindAll(unit => BtlHitUtil.IsHit_Rect(unit, rect, charaRadiusRate));

    public static List<CharaBehavior> GetEnemies_SkillRectXXYYZZ(CharaBehavior attacker, int code, float charaRadiusRate) =>
        GetEnemies_SkillRectXXYYZZV(attacker, code * 10, charaRadiusRate);

    public static List<CharaBehavior> GetEnemies_SkillRectXXYYZZV(CharaBehavior attacker, int code, float charaRadiusRate) =>
        GetEnemies_SkillRect(attacker._type, BtlHitUtil.ConvXXYYZZVtoRect(code, attacker.Position, attacker.IsPlayer), charaRadiusRate);

    static (int X, int Z) CellOf(CharaBehavior unit) => (GroundManager.GetGroundX(unit.Position.X), GroundManager.GetGroundZ(unit.Position.Z));
    static bool IsCell(int x, int z) => (uint)x < Arena.Columns && (uint)z < Arena.Rows;

    static HitRect Scope(CharaBehavior attacker, int xxyy)
    {
        var box = BtlHitUtil.ConvXXYYtoRect(xxyy, attacker.Position, attacker.IsPlayer);
        return box with { x = box.x + attacker.Forward * box.width / 2 };
    }
}
