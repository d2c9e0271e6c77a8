using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Veylorn.Bench;

/// <summary>What something took, in milliseconds. On a busy machine only the processor's time means anything.</summary>
/// <param name="Cpu">Of all threads of the process, among them the compiler's and those that draw in place of a graphics card.</param>
/// <param name="Thread">Of the calling thread alone, which more cores don't shorten. Known on Linux only.</param>
/// <param name="Bytes">Allocated by the calling thread.</param>
readonly partial record struct Cost(double Wall, double Cpu, double Thread, double Bytes)
{
    static readonly long Begun = Stopwatch.GetTimestamp();

    public static Cost SoFar =>
        new(Stopwatch.GetElapsedTime(Begun).TotalMilliseconds, Environment.CpuUsage.TotalTime.TotalMilliseconds, ThreadTime(), GC.GetAllocatedBytesForCurrentThread());

    public static Cost operator -(Cost a, Cost b) => new(a.Wall - b.Wall, a.Cpu - b.Cpu, a.Thread - b.Thread, a.Bytes - b.Bytes);

    /// <summary>The mean of so many calls in a row.</summary>
    public static Cost Of(Action work, int calls = 1)
    {
        var before = SoFar;
        for (var i = 0; i < calls; i++)
            work();
        return (SoFar - before).Per(calls);
    }

    public Cost Per(int count) => new(Wall / count, Cpu / count, Thread / count, Bytes / count);

    public static Cost Median(List<Cost> costs)
    {
        return new(Middle(static cost => cost.Wall), Middle(static cost => cost.Cpu), Middle(static cost => cost.Thread), Middle(static cost => cost.Bytes));

        double Middle(Func<Cost, double> part) => costs.Select(part).Order().ElementAt(costs.Count / 2);
    }

    public static void PrintHeading() => Console.WriteLine($"{"",-44}{"median",11}{"slowest",11}{"CPU",11}{"thread",11}{"bytes",12}   times the first: wall, thread");

    public static void Print(string name, List<Cost> costs, Cost? baseline = null)
    {
        var usual = Median(costs);
        var ratios = baseline is { } other ? $"   {usual.Wall / other.Wall:0.00}, {usual.Thread / other.Thread:0.00}" : "";
        Console.WriteLine($"{name,-44}{Text(usual.Wall),11}{Text(costs.Max(static cost => cost.Wall)),11}{Text(usual.Cpu),11}{Text(usual.Thread),11}{usual.Bytes,12:N0}{ratios}");
    }

    static unsafe double ThreadTime()
    {
        const int ThreadClock = 3;
        var time = stackalloc long[2];
        return OperatingSystem.IsLinux() && clock_gettime(ThreadClock, time) == 0 ? time[0] * 1e3 + time[1] / 1e6 : double.NaN;
    }

    [LibraryImport("libc")]
    private static unsafe partial int clock_gettime(int clock, long* time);

    static string Text(double ms) => ms switch
    {
        < 0.001 => $"{ms * 1e6:0} ns",
        < 0.1 => $"{ms * 1e3:0.0} µs",
        _ => $"{ms:0.00} ms",
    };
}
