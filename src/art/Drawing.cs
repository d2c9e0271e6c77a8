namespace Veylorn.Art;

/// <summary>The frame that keeps its size when a picture is stretched.</summary>
public readonly record struct Border(float Left, float Bottom, float Right, float Top)
{
    public static Border All(float side) => new(side, side, side, side);
}

/// <summary>A finished picture.</summary>
/// <param name="Width">How wide it is on a screen of 640 units' height. It has more pixels than that, to be sharp on a large one.</param>
/// <param name="File">The picture as a PNG file, or as a JPEG file when nothing of it is clear.</param>
public sealed record Drawing(string Name, int Width, int Height, Border Border, byte[] File);
