using System.Numerics;
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>A part of a drawn figure that is sewn and stuffed on its own.</summary>
/// <param name="Front">Draws it. Seen from behind it shows the same picture, unless <paramref name="Back"/> draws another.</param>
/// <param name="Depth">From a place and the height of the stuffing there, both in units of the drawing: how far the front and the back stand out.</param>
/// <param name="Bones">The two nodes that move a place, and the first one's share.</param>
sealed record Piece(Action<Ink> Front, Func<SKPoint, float, (float Front, float Back)> Depth, Func<SKPoint, (Bone A, Bone B, float First)> Bones, Action<Ink>? Back = null)
{
    /// <summary>Units between two corners of the surface.</summary>
    public int Grain { get; init; } = 15;

    /// <summary>Corners are left out where that moves the surface by less than so many units. The battlefield shows five as one pixel.</summary>
    public float Slack { get; init; } = 3.5f;

    /// <summary>So much of the rim takes on the colour beside it, with the contour that is there: the game draws its own around the model.</summary>
    public float Seam { get; init; } = 6;

    /// <summary>Where it comes to lie in the space of the drawing; several make as many copies.</summary>
    public Matrix4x4[] Places { get; init; } = [Matrix4x4.Identity];
}
