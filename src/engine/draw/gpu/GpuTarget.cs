using Raylib_cs;

namespace Veylorn.Engine;

/// <summary>What a camera draws into when it does not draw on the screen.</summary>
sealed unsafe class GpuTarget : GpuThing
{
    const int RenderBuffer = 200;

    public GpuTexture Color { get; }
    public uint Id { get; }

    public GpuTarget(int width, int height)
    {
        var id = Rlgl.LoadFramebuffer();
        var depth = Rlgl.LoadTextureDepth(width, height, true);
        Color = GpuTexture.Load(null, width, height);
        Rlgl.EnableFramebuffer(id);
        Rlgl.FramebufferAttach(id, Color.Id, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.FramebufferAttach(id, depth, FramebufferAttachType.Depth, (FramebufferAttachTextureType)RenderBuffer, 0);
        Rlgl.DisableFramebuffer();
        Id = id;
        // Takes the depth buffer along.
        Unload = () => Rlgl.UnloadFramebuffer(id);
    }
}
