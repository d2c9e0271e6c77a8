using System.Numerics;
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>A corner that both sides of a stuffed piece have, in units of the drawing.</summary>
/// <param name="At">Its place in the piece's picture.</param>
/// <param name="Bones">The two nodes that move it, and the first one's share.</param>
readonly record struct Stitch(SKPoint At, Vector3 Front, Vector3 Back, (Bone A, Bone B, float First) Bones);
