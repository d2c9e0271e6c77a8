using System.Numerics;

namespace Veylorn.Engine;

/// <summary>One corner of a drawn quad, in the panel's own space. Its colour is <see cref="Color.Packed"/>, not multiplied by alpha.</summary>
public record struct UiVertex(Vector2 Position, Vector2 Uv, uint Rgba);
