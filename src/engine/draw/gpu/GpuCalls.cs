using System.Runtime.InteropServices;

namespace Veylorn.Engine;

/// <summary>What Raylib doesn't offer. Null where the system's library has another name: there is a card then, which can do without.</summary>
static unsafe class GpuCalls
{
    public static readonly delegate* unmanaged<void> Flush = (delegate* unmanaged<void>)Find("glFlush");

    public static readonly delegate* unmanaged<void> Finish = (delegate* unmanaged<void>)Find("glFinish");

    /// <summary>The kind of texture, which of its sizes, left, bottom, width, height, the pixels' form and type, and the pixels.</summary>
    public static readonly delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void> SendPart =
        (delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void>)Find("glTexSubImage2D");

    /// <summary>From and to: left, bottom, right, top each; which buffers, and the filter.</summary>
    public static readonly delegate* unmanaged<int, int, int, int, int, int, int, int, int, int, void> CopyPart =
        (delegate* unmanaged<int, int, int, int, int, int, int, int, int, int, void>)Find("glBlitFramebuffer");

    static nint Find(string name) =>
        NativeLibrary.TryLoad(OperatingSystem.IsWindows() ? "opengl32.dll" : "libGL.so.1", out var library)
        && NativeLibrary.TryGetExport(library, name, out var call) ? call : 0;
}
