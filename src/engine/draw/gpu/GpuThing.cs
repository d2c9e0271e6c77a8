using System.Collections.Concurrent;

namespace Veylorn.Engine;

/// <summary>
/// Something on the graphics card. What nobody holds any more is given back with the next drawn frame, since only
/// the drawing thread may speak to the card.
/// </summary>
abstract class GpuThing
{
    static readonly ConcurrentQueue<Action> Left = new();

    /// <summary>What to do on the drawing thread to give it back; it must not refer to this object.</summary>
    protected Action? Unload;

    ~GpuThing() => Free();

    public void Free()
    {
        GC.SuppressFinalize(this);
        if (Interlocked.Exchange(ref Unload, null) is { } unload)
            Left.Enqueue(unload);
    }

    public static void Sweep()
    {
        while (Left.TryDequeue(out var unload))
            unload();
    }
}
