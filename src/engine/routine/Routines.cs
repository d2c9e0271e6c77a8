using System.Collections;

namespace Veylorn.Engine;

/// <summary>All running routines, in the order in which they were started.</summary>
static class Routines
{
    static readonly List<Routine> Running = [];

    public static Routine Start(Component owner, IEnumerator steps, bool isSupply = false)
    {
        var routine = new Routine(owner, steps, isSupply);
        if (owner.IsDestroyed || owner.Object is not { IsLive: true })
        {
            routine.Stop();
            return routine;
        }
        // Listed first, so that a first step that deactivates the owner ends it.
        Running.Add(routine);
        routine.Advance();
        return routine;
    }

    public static void Advance(bool frameEnd)
    {
        // Those started on the way have had their step.
        var count = Running.Count;
        for (var i = 0; i < count; i++)
            if (Running[i].IsDue(frameEnd))
                Running[i].Advance();
        if (frameEnd)
            Running.RemoveAll(static r => r.IsDone);
    }

    /// <summary>Begins the frame. Those that still wait are asked again in their usual turn.</summary>
    public static void AdvanceSupplies()
    {
        var count = Running.Count;
        for (var i = 0; i < count; i++)
            if (Running[i].IsSupply && Running[i].IsDue(frameEnd: false))
                Running[i].Advance();
    }

    public static void Stop(Component owner, string? method)
    {
        for (var i = 0; i < Running.Count; i++)
            if (ReferenceEquals(Running[i].Owner, owner) && (method is null || Running[i].IsOf(method)))
                Running[i].Stop();
    }

    public static void Stop(SceneObject of)
    {
        for (var i = 0; i < Running.Count; i++)
            if (ReferenceEquals(Running[i].Owner.Object, of))
                Running[i].Stop();
    }

    public static void Reset()
    {
        foreach (var routine in Running.ToArray())
            routine.Stop();
        Running.Clear();
    }
}
