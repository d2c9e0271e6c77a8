using System.Numerics;

namespace Veylorn.Engine;

/// <summary>
/// Runs the game without a window, on a clock of its own, or in a real one, with the fingers of a script. It waits for what must happen,
/// never for time to pass. An error line ends the script, and so does anything that it can't find.
/// </summary>
public sealed class Stage : IDisposable
{
    static readonly TimeSpan LongestFrame = TimeSpan.FromMilliseconds(100);

    readonly List<string> _errors = [];
    readonly Action _frame;
    SceneObject? _root;
    bool _failed;
    HiddenTwins? _twins;

    Stage(Action frame)
    {
        _frame = frame;
        Log.Written += Note;
    }

    /// <summary>An empty world behind a screen of this size.</summary>
    public static Stage Open(int width = 960, int height = 640)
    {
        World.Reset();
        Screen.Resize(width, height);
        return new(static () => World.RunFrame());
    }

    /// <summary>Plays a game that is there already, whose frames somebody else runs.</summary>
    public static Stage Over(Action frame) => new(frame);

    /// <summary>How many seconds of the game's it waits for something, unless it is told.</summary>
    public float Patience { get; set; } = 5;

    /// <summary>How long each frame lasts at least. A game that talks to a real server needs real time.</summary>
    public TimeSpan Pace { get; set; }

    /// <summary>From now on also ends the script at a window that is made anew while its hidden elder stays beside it.</summary>
    public void WatchTwins() => _twins = new();

    /// <summary>The top of an interface with a camera, to build screens under; made when it is first asked for.</summary>
    public SceneObject Root => _root ??= UiRoot.Create();

    /// <summary>The error lines so far. A script that expects some takes them out.</summary>
    public List<string> Errors => _errors;

    /// <summary>Loads a scene and waits until it is there.</summary>
    public Stage Load(string scene, float? seconds = null)
    {
        var load = Scenes.Load(scene);
        return WaitUntil(() => load.IsOver, seconds, $"the scene {scene}");
    }

    public Stage Run(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
        {
            var began = System.Diagnostics.Stopwatch.GetTimestamp();
            _frame();
            // Frames without a window pass so quickly that on a busy machine a script's patience would end before a file is read.
            SpinWait.SpinUntil(static () => !Workers.AreBusy, LongestFrame);
            if (Pace - System.Diagnostics.Stopwatch.GetElapsedTime(began) is { Ticks: > 0 } rest)
                // The fraction of a millisecond would be cut off, and with it all of a short pace.
                Thread.Sleep((int)Math.Ceiling(rest.TotalMilliseconds));
            if (_errors.Count > 0)
                throw Fail("An error line was written: " + string.Join("\n", _errors));
            if (_twins?.Look() is { } trouble)
                throw Fail(trouble);
        }
        return this;
    }

    /// <summary>Runs frames until the condition holds.</summary>
    /// <param name="what">Names the condition when it never does.</param>
    public Stage WaitUntil(Func<bool> condition, float? seconds = null, [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(condition))] string what = "")
    {
        for (var end = Time.RealNow + (seconds ??= Patience); !condition(); Run())
            if (Time.RealNow >= end)
                throw Fail($"Waited {seconds} s in vain for {what}");
        return this;
    }

    /// <summary>Taps an object by its name, or by the text of its label, as soon as a finger can reach it.</summary>
    public Stage Tap(string nameOrText)
    {
        var at = Reach(nameOrText);
        return TapAt(at);
    }

    /// <summary>Taps it if a finger can reach it right now.</summary>
    public bool TryTap(string nameOrText)
    {
        if (Find(nameOrText, anyPart: false, out _) is not { } at)
            return false;
        TapAt(at);
        return true;
    }

    /// <summary>Taps a point: pixels from the bottom left.</summary>
    public Stage TapAt(Vector2 at)
    {
        Input.Press(0, at);
        Run();
        Input.Release(0, at);
        return Run();
    }

    /// <summary>Taps it twice, as people do who click twice on everything. <see cref="Tap"/> leaves time between two taps.</summary>
    public Stage DoubleClick(string nameOrText)
    {
        const int framesBetween = 3;
        var at = Reach(nameOrText);
        return TapAt(at).Run(framesBetween).TapAt(at);
    }

    /// <summary>Holds an object for so many seconds.</summary>
    public Stage Hold(string nameOrText, float seconds)
    {
        var at = Reach(nameOrText);
        Input.Press(0, at);
        for (var end = Time.RealNow + seconds; Time.RealNow < end;)
            Run();
        Input.Release(0, at);
        return Run();
    }

    /// <summary>Drags an object by so many UI units.</summary>
    public Stage Drag(string nameOrText, float x, float y, int frames = 6)
    {
        var from = Reach(nameOrText, anyPart: true);
        var way = new Vector2(x, y) / Input.UnitsPerPixel;
        Input.Press(0, from);
        Run();
        for (var i = 1; i <= frames; i++)
        {
            Input.Move(0, from + way * i / frames);
            Run();
        }
        Input.Release(0, from + way);
        return Run();
    }

    /// <summary>Drags from the screen's middle with the right button, by so many UI units.</summary>
    public Stage Turn(float x, float y, int frames = 6)
    {
        var way = new Vector2(x, y) / Input.UnitsPerPixel;
        for (var i = 0; i <= frames + 1; i++)
        {
            Input.SecondButton(i == 0 ? FingerPhase.Began : i > frames ? FingerPhase.Ended : FingerPhase.Moved, Screen.Size / 2 + way * Math.Min(i, frames) / frames);
            Run();
        }
        return this;
    }

    /// <summary>Turns the wheel over the screen's middle, and waits until that is over.</summary>
    public Stage Wheel(float notches)
    {
        Input.Wheel(notches, Screen.Size / 2);
        return Run().WaitUntil(static () => Input.Fingers.Count == 0);
    }

    /// <summary>Presses the back key.</summary>
    public Stage Back()
    {
        Input.Back();
        return Run();
    }

    /// <summary>Types into the selected input field.</summary>
    public Stage Type(string text)
    {
        if (InputField.Selected is null)
            throw Fail($"No input field is selected to take \"{text}\"");
        Input.Type(text);
        return Run();
    }

    /// <summary>Presses a key that works on the selected input field, such as Enter.</summary>
    public Stage Press(EditKey key)
    {
        Input.Edit(key);
        return Run();
    }

    /// <summary>The text of the first visible label on or below the object of that name.</summary>
    public string TextOf(string name) =>
        World.Find(name)?.GetBelow<Label>(inactive: false)?.Text ?? throw Fail($"There is no visible label at \"{name}\"");

    /// <summary>Whether the player sees an object of that name, or a label with that text.</summary>
    public bool Sees(string nameOrText) => StageSearch.FindAll(nameOrText).Count > 0;

    public static bool Reaches(string nameOrText) => Find(nameOrText, anyPart: false, out _) is not null;

    /// <summary>All that a finger can touch now, each with its place in UI units from the middle.</summary>
    public static IEnumerable<(SceneObject Object, Vector2 At)> Reachable()
    {
        foreach (var collider in World.FindAll<Collider>())
            if (collider.Get<Button>() is not { IsEnabled: false } && StageSearch.PointOf(collider.Object, anyPart: false, out _) is { } point)
                yield return (collider.Object, (point - Screen.Size / 2) * Input.UnitsPerPixel);
    }

    /// <summary>Live panels with their labels and buttons, as a tree.</summary>
    public static string Picture() => StagePicture.Draw();

    public void Dispose()
    {
        Log.Written -= Note;
        _twins?.Dispose();
        var errors = _failed || _errors.Count == 0 ? null : string.Join("\n", _errors);
        World.Reset();
        if (errors is not null)
            throw new StageException("An error line was written: " + errors);
    }

    void Note(string message, string detail)
    {
        lock (_errors)
            _errors.Add(detail.Length > 0 ? detail : message);
    }

    /// <summary>What to throw when something did not happen: it shows the screen in words.</summary>
    public StageException Fail(string what)
    {
        _failed = true;
        return new($"{what}\nOn the screen:\n{Picture()}");
    }

    /// <summary>A point of the object where a finger meets it and nothing else.</summary>
    /// <param name="anyPart">Something inside it will do, as a row does to drag its list.</param>
    Vector2 Reach(string nameOrText, bool anyPart = false)
    {
        var last = new Vector2(float.MaxValue);
        for (var end = Time.RealNow + Patience; ; Run())
        {
            var at = Find(nameOrText, anyPart, out var hindrance);
            // Players wait until a window has come to rest. What never rests is tapped all the same.
            if (at is { } point && (Vector2.Distance(point, last) < 1 || Time.RealNow >= end))
                return point;
            last = at ?? last;
            if (Time.RealNow >= end)
                throw Fail($"No finger can reach \"{nameOrText}\": {hindrance}");
        }
    }

    /// <param name="wanted">Also a point in UI units from the middle, as in "@-200,80".</param>
    static Vector2? Find(string wanted, bool anyPart, out string hindrance)
    {
        hindrance = "it is not there";
        if (wanted is ['@', .. var place] && place.Split(',') is [var x, var y])
            return Screen.Size / 2 + new Vector2(Road.Number(x), Road.Number(y)) / Input.UnitsPerPixel;
        foreach (var found in StageSearch.FindAll(wanted))
            if (StageSearch.PointOf(found, anyPart, out hindrance) is { } point)
                return point;
        return null;
    }
}
