namespace Veylorn.Engine;

/// <summary>
/// Work beside the game: files, requests, unpacking. A script has it done between two frames, one piece after the other,
/// so that the same script takes the same frames however fast the machine is.
/// </summary>
public static class Workers
{
    static readonly Queue<(Task Begin, Task End)> Waiting = new();

    static int _unfinished;

    /// <summary>Work that only needs the processor or the disk is going on. Requests and held work don't count.</summary>
    public static bool AreBusy => Volatile.Read(ref _unfinished) > 0;

    /// <summary>Work waits for <see cref="CatchUp"/>.</summary>
    public static bool AreHeld { get; set; }

    public static Task Run(Action work) => Run(() =>
    {
        work();
        return true;
    });

    public static Task<T> Run<T>(Func<T> work)
    {
        if (AreHeld)
            return Await(() => Task.FromResult(work()));
        Interlocked.Increment(ref _unfinished);
        return Task.Run(() =>
        {
            try
            {
                return work();
            }
            finally
            {
                Interlocked.Decrement(ref _unfinished);
            }
        });
    }

    /// <summary>For work that itself waits, as a request does.</summary>
    public static Task<T> Await<T>(Func<Task<T>> work)
    {
        if (!AreHeld)
            return Task.Run(work);
        var begin = new Task<Task<T>>(work);
        var end = begin.Unwrap();
        lock (Waiting)
            Waiting.Enqueue((begin, end));
        return end;
    }

    /// <summary>Does all that is held, to its end. What goes wrong is for those who asked for it to find.</summary>
    public static void CatchUp()
    {
        while (Next() is var (begin, end))
        {
            begin.Start(TaskScheduler.Default);
            Task.WaitAny(end);
        }
    }

    static (Task, Task)? Next()
    {
        lock (Waiting)
            return Waiting.TryDequeue(out var next) ? next : null;
    }
}
