using System.Numerics;

namespace Veylorn;

/// <summary>A grid whose cells shrink together once there are more of them than its room holds.</summary>
public sealed class SnugGrid : Grid
{
    /// <summary>Its width and height.</summary>
    public Vector2 Room { get; set; }

    protected override void ResetPosition(List<SceneObject> cells)
    {
        base.ResetPosition(cells);
        var scale = Math.Min(1, Math.Min(Room.X / GetWidth(), Room.Y / GetHeight()));
        // Seen from the first cell's middle: the side on which the cells begin, and which stays where it is.
        var side = (Pivot.Share() - new Vector2(0.5f)) * new Vector2(CellWidth, CellHeight);
        foreach (var cell in cells)
        {
            cell.LocalScale = new(scale);
            cell.LocalPosition = new(side + (new Vector2(cell.LocalPosition.X, cell.LocalPosition.Y) - side) * scale, cell.LocalPosition.Z);
        }
    }
}
