namespace Veylorn.Tests;

static class Allocations
{
    /// <summary>
    /// The bytes that the work takes each time. The least of a few rounds, since the runtime's count jumps when a collection runs beside the thread.
    /// </summary>
    /// <param name="between">Makes ready for a round, and is not counted.</param>
    public static long Of(Action work, Action? between = null) => Enumerable.Range(0, 4).Min(_ =>
    {
        between?.Invoke();
        var before = GC.GetAllocatedBytesForCurrentThread();
        work();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    });

    public static long OfFrames(int frames) => Of(() =>
    {
        for (var i = 0; i < frames; i++)
            World.RunFrame();
    });
}
