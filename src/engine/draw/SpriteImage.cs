using System.Numerics;

namespace Veylorn.Engine;

/// <summary>One picture inside an atlas.</summary>
/// <param name="Uv">Left, bottom, right, top from 0 to 1, bottom up.</param>
/// <param name="Border">The frame that keeps its size when the picture is stretched: left, bottom, right, top, in pixels.</param>
public sealed record SpriteImage(string Name, Texture Texture, int Width, int Height, Vector4 Uv, Vector4 Border);
