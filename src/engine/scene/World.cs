namespace Veylorn.Engine;

/// <summary>
/// Runs the scene. One frame: input → arrived assets → due fixed steps → frame callbacks → waiting routines →
/// late callbacks → destruction → drawing. Parents come before children, older ones before newer.
/// </summary>
public static class World
{
    readonly record struct Doomed(Held<EngineObject> What, double When, bool Recycles);

    static readonly List<Component> Steps = [], Frames = [], Lates = [], Starting = [];
    static readonly List<Doomed> ToDestroy = [];
    static bool _orderStale = true;

    /// <summary>Everything in the scene hangs under this one.</summary>
    public static SceneObject Top { get; private set; } = SceneObject.MakeTop();

    /// <summary>Runs before the steps: the host hands in the fingers and keys.</summary>
    public static event Action? Input;

    /// <summary>Runs when the frame's logic is done.</summary>
    public static event Action? Draw;

    /// <summary>Runs one logic frame that took so many real seconds.</summary>
    public static void RunFrame(float seconds = 1 / Time.FramesPerSecond)
    {
        var steps = Time.BeginFrame(seconds);
        Guard(Input);
        Guard(Engine.Input.Advance);
        Routines.AdvanceSupplies();
        StartNew();
        for (var i = 0; i < steps && Time.Scale > 0; i++)
            Time.RunStep(RunStep);
        Run(Frames, static c => c.OnFrame());
        Routines.Advance(frameEnd: false);
        Run(Lates, static c => c.OnLate());
        Routines.Advance(frameEnd: true);
        DestroyDue();
        Scenes.Advance();
        // What came in this frame is not seen before it has put itself in order.
        StartNew();
        Guard(Speakers.Advance);
        Guard(Ui.Refresh);
        Guard(Draw);
    }

    static void RunStep() => Run(Steps, static c => c.OnStep());

    static void Run(List<Component> list, Action<Component> call)
    {
        if (_orderStale)
            Order();
        // An order that changes on the way is taken up by the next phase; this one goes on with its list.
        var count = list.Count;
        for (var i = 0; i < count && i < list.Count; i++)
            if (list[i] is { Live: true, Started: true } component)
                Guard(component, call);
    }

    static void Order()
    {
        _orderStale = false;
        Steps.Clear();
        Frames.Clear();
        Lates.Clear();
        List(Top);
    }

    static void List(SceneObject at)
    {
        foreach (var component in at.Components)
        {
            if ((component.Hooks & Hooks.Step) != 0)
                Steps.Add(component);
            if ((component.Hooks & Hooks.Frame) != 0)
                Frames.Add(component);
            if ((component.Hooks & Hooks.Late) != 0)
                Lates.Add(component);
        }
        foreach (var child in at.Children)
            if (child.IsLive)
                List(child);
    }

    static void StartNew()
    {
        // A start that brings in new components leaves them to the next frame.
        var count = Starting.Count;
        for (var i = 0; i < count; i++)
        {
            var component = Starting[i];
            component.Queued = false;
            if (!component.Live || component.Started)
                continue;
            component.Started = true;
            Guard(component, static c => c.OnStart());
        }
        Starting.RemoveRange(0, count);
    }

    internal static void QueueStart(Component component)
    {
        if (component.Queued)
            return;
        component.Queued = true;
        Starting.Add(component);
    }

    /// <summary>Grows whenever an object or component comes, goes, moves to another parent or is switched.</summary>
    internal static int Structure { get; private set; }

    internal static void OrderChanged()
    {
        _orderStale = true;
        Structure++;
    }

    internal static void Guard(Component component, Action<Component> call)
    {
        try
        {
            call(component);
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
    }

    internal static void Guard(Action? call)
    {
        try
        {
            call?.Invoke();
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
    }

    /// <summary>Destroys at the frame's end, or when so many game seconds are over.</summary>
    public static void Destroy(EngineObject? what, float afterSeconds = 0) => Doom(what, afterSeconds, recycles: false);

    internal static void Recycle(SceneObject what, float afterSeconds) => Doom(what, afterSeconds, recycles: true);

    static void Doom(EngineObject? what, float afterSeconds, bool recycles)
    {
        if (what is not null && !what.IsDestroyed)
            ToDestroy.Add(new(what, afterSeconds <= 0 ? 0 : Time.Now + afterSeconds, recycles));
    }

    public static void DestroyNow(EngineObject? what)
    {
        if (what is SceneObject node)
            node.Dissolve();
        else if (what is Component component)
            component.Object.Remove(component);
    }

    static void DestroyDue()
    {
        for (var i = 0; i < ToDestroy.Count; i++)
            if (ToDestroy[i].When <= Time.Now)
            {
                if (ToDestroy[i] is { Recycles: true, What.Value: SceneObject used })
                    used.RecycleNow();
                else
                    DestroyNow(ToDestroy[i].What.Value);
                ToDestroy.RemoveAt(i--);
            }
    }

    /// <summary>The first object of that name that the player could see, depth first.</summary>
    public static SceneObject? Find(string name) => Find(Top, name);

    public static T? Find<T>() where T : class => Top.GetBelow<T>(inactive: false);

    public static List<T> FindAll<T>() where T : class => Top.GetAllBelow<T>(inactive: false);

    static SceneObject? Find(SceneObject at, string name)
    {
        foreach (var child in at.Children)
            if (child.IsLive && (child.Name == name ? child : Find(child, name)) is { } found)
                return found;
        return null;
    }

    public static void Pause(bool paused)
    {
        foreach (var component in Top.GetAllBelow<Component>(inactive: false))
            Guard(component, paused ? static c => c.OnPause(true) : static c => c.OnPause(false));
    }

    public static void Quit()
    {
        foreach (var component in Top.GetAllBelow<Component>(inactive: false))
            Guard(component, static c => c.OnQuit());
    }

    /// <summary>Back to an empty world with fresh clocks, for the next test.</summary>
    public static void Reset()
    {
        Routines.Reset();
        Top.Dissolve();
        Top = SceneObject.MakeTop();
        ToDestroy.Clear();
        Starting.Clear();
        Scenes.Reset();
        Time.Reset();
        Engine.Input.Reset();
        Gestures.Reset();
        Ui.Reset();
        Speakers.Reset();
        Input = Draw = null;
        _orderStale = true;
    }
}
