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

    static int _corners;

    public static void BeginFrame() => _corners = 0;

    public static void Drew(int corners)
    {
        _corners += corners;
        if (_corners < CornersInPortion || GpuCalls.Flush is null)
            return;
        _corners = 0;
        GpuCalls.Flush();
    }
}
