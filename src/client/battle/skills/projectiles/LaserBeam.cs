namespace Veylorn;

/// <summary>The form of a laser: a chain of points that set out one after the other.</summary>
/// <param name="Gap">Seconds between two points.</param>
/// <param name="PeakWidth">Its width when half of the points are out.</param>
/// <param name="Follows">It moves with its shooter.</param>
public readonly record struct LaserBeam(int Points, float Speed, float Gap, float Width, float PeakWidth, bool Follows)
{
    /// <summary>Only every so manieth point strikes.</summary>
    public int CollisionStep { get; init; } = 1;

    /// <summary>How far it winds across the lanes, and by how many degrees a second.</summary>
    public float Swing { get; init; }
    public float SwingRate { get; init; }
}
