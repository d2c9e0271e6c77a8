namespace Veylorn.Engine;

/// <summary>A picture that cameras draw. Its sides are even, and it keeps how opaque each place is.</summary>
public sealed class RenderTexture(int width, int height, string name = "") : Texture(name, Even(width), Even(height))
{
    internal GpuTarget? Buffer;

    /// <summary>Only a step on the way to another picture.</summary>
    internal bool IsScratch { get; init; }

    public override void Release()
    {
        Buffer?.Color.Free();
        Buffer?.Free();
        Buffer = null;
    }

    static int Even(int side) => Math.Max(2, side + (side & 1));
}
