using System.Runtime.InteropServices;

namespace Veylorn.Engine;

/// <summary>
/// Without a graphics card the driver works out corners on our thread, and paints pixels on the other cores only when the frame is over.
/// Handing the frame over in portions lets both go on at once.
/// </summary>
static unsafe class GpuPace
{
    /// <summary>Each portion wakes all cores, so smaller ones cost more than they gain.</summary>
    const int CornersInPortion = 40_000;

    /// <summary>A quad of the interface covers many more pixels than two triangles of a model.</summary>
    public const int CornersForQuad = 24;

    /// <summary>Raylib doesn't offer this call. Null where the system's library has another name: there is a card then.</summary>
    static readonly delegate* unmanaged<void> Flush = (delegate* unmanaged<void>)Find("glFlush");

    static int _corners;

    public static void BeginFrame() => _corners = 0;

    public static void Drew(int corners)
    {
        _corners += corners;
        if (_corners < CornersInPortion || Flush is null)
            return;
        _corners = 0;
        Flush();
    }

    static nint Find(string name) =>
        NativeLibrary.TryLoad(OperatingSystem.IsWindows() ? "opengl32.dll" : "libGL.so.1", out var library)
        && NativeLibrary.TryGetExport(library, name, out var call) ? call : 0;
}
