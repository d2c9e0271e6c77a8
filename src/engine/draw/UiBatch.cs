namespace Veylorn.Engine;

/// <summary>Quads that one call can draw: the same picture, material and clip. Four vertices a quad, clockwise from the bottom left.</summary>
public sealed class UiBatch
{
    public Texture? Texture;
    public Material? Material;
    public UiVertex[] Vertices = new UiVertex[64];
    public int Count;

    /// <summary>Grows with each change of the vertices, so that the screen can keep what it has uploaded.</summary>
    public int Version;

    internal GpuMesh? Gpu;

    /// <summary>Whether the quads reach beyond the picture, which then goes on from its other side.</summary>
    internal bool Repeats;
}
