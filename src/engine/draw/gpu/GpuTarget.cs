using Raylib_cs;

namespace Veylorn.Engine;

/// <summary>What a camera draws into when it does not draw on the screen.</summary>
sealed unsafe class GpuTarget : GpuThing
{
    const int RenderBuffer = 200;

    /// <summary>How many of its pixels lie along one of the picture's: seen at its own size, edges come out smooth.</summary>
    public int Fineness { get; }
    public GpuTexture Color { get; }
    public uint Id { get; }

    GpuTarget(int width, int height, int fineness)
    {
        Fineness = fineness;
        (width, height) = (width * fineness, height * fineness);
        var bound = Rlgl.GetActiveFramebuffer();
        var id = Rlgl.LoadFramebuffer();
        var depth = Rlgl.LoadTextureDepth(width, height, true);
        Color = GpuTexture.Load(null, width, height);
        Rlgl.FramebufferAttach(id, Color.Id, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.FramebufferAttach(id, depth, FramebufferAttachType.Depth, (FramebufferAttachTextureType)RenderBuffer, 0);
        // A new picture holds whatever was there before, and may be shown before any camera draws it. Attaching has bound the screen.
        Rlgl.EnableFramebuffer(id);
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
        Rlgl.EnableFramebuffer(bound);
        Id = id;
        // Takes the depth buffer along.
        Unload = () => Rlgl.UnloadFramebuffer(id);
    }

    public static GpuTarget Of(RenderTexture texture) =>
        texture.Buffer ??= new(texture.Width, texture.Height, texture.IsScratch || Math.Max(texture.Width, texture.Height) > 1024 ? 1 : 2);
}
