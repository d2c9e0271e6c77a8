/*
 * Gives access by index to the three point kinds and to the enemy and points of each. GetEnemyID
 * and GetPointVal both go through GetTarget, which picks the normal or the rare pair. A missing
 * kind or an index outside 0 to 2 yields null, an empty text or 0.
 */
namespace Veylorn;

/// <summary>The three kinds of points of the running cover event.</summary>
public sealed class CoverPointList
{
    public CoverPoint? point0, point1, point2;

    /// <summary>
    /// The position is the index that the other methods take.
    /// </summary>
    public CoverPoint?[] GetCoverPointList() => [point0, point1, point2];

    public CoverPoint? GetCoverPoint(int index) => GetCoverPointList().ElementAtOrDefault(index);

    public string GetName(int index) => GetCoverPoint(index)?.name ?? "";

    public string GetIcon(int index, CoverPoint.IconSize icon_size) => GetCoverPoint(index)?.GetIcon(icon_size) ?? "";

    public int GetEnemyID(int index, TargetInfo.TargetType type) => GetTarget(index, type).Enemy;

    public int GetPointVal(int index, TargetInfo.TargetType type) => GetTarget(index, type).Points;

    (int Enemy, int Points) GetTarget(int index, TargetInfo.TargetType type) => (GetCoverPoint(index), type) switch
    {
        ({ } point, TargetInfo.TargetType.Normal) => (point.target_enemy_id, point.target_point_val),
        ({ } point, TargetInfo.TargetType.Rare) => (point.rare_target_enemy_id, point.rare_target_point_val),
        _ => (0, 0),
    };
}
