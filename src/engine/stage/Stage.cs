using System.Numerics;

namespace Veylorn.Engine;

/// <summary>
/// Runs the game without a window, on a clock of its own, or in a real one, with the fingers of a script. It waits for what must happen,
/// never for time to pass. An error line ends the script, and so does anything that it can't find.
/// </summary>
public sealed class Stage : IDisposable
{
    const float Patience = 5;

    readonly List<string> _errors = [];
    readonly Action _frame;
    SceneObject? _root;
    bool _failed;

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

    /// <summary>Plays in a window that is open already.</summary>
    public static Stage In(WindowHost window) => new(window.Step);

    /// <summary>How long each frame lasts at least. A game that talks to a real server needs real time.</summary>
    public TimeSpan Pace { get; set; }

    /// <summary>The top of an interface with a camera, to build screens under; made when it is first asked for.</summary>
    public SceneObject Root => _root ??= UiRoot.Create();

    /// <summary>The error lines so far. A script that expects some takes them out.</summary>
    public List<string> Errors => _errors;

    /// <summary>Loads a scene and waits until it is there.</summary>
    public Stage Load(string scene, float seconds = Patience)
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
            if (Pace - System.Diagnostics.Stopwatch.GetElapsedTime(began) is { Ticks: > 0 } rest)
                // The fraction of a millisecond would be cut off, and with it all of a short pace.
                Thread.Sleep((int)Math.Ceiling(rest.TotalMilliseconds));
            if (_errors.Count > 0)
                throw Fail("An error line was written: " + string.Join("\n", _errors));
        }
        return this;
    }

    /// <summary>Runs frames until the condition holds.</summary>
    /// <param name="what">Names the condition when it never does.</param>
    public Stage WaitUntil(Func<bool> condition, float seconds = Patience, [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(condition))] string what = "")
    {
        for (var end = Time.RealNow + seconds; !condition(); Run())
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

    /// <summary>Taps a point: pixels from the bottom left.</summary>
    public Stage TapAt(Vector2 at)
    {
        Input.Press(0, at);
        Run();
        Input.Release(0, at);
        return Run();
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
    public bool Sees(string nameOrText) => FindAll(nameOrText).Count > 0;

    /// <summary>Live panels with their labels and buttons, as a tree.</summary>
    public static string Picture() => StagePicture.Draw();

    public void Dispose()
    {
        Log.Written -= Note;
        var errors = _failed || _errors.Count == 0 ? null : string.Join("\n", _errors);
        World.Reset();
        if (errors is not null)
            throw new StageException("An error line was written: " + errors);
    }

    void Note(string message, string detail) => _errors.Add(detail.Length > 0 ? detail : message);

    StageException Fail(string what)
    {
        _failed = true;
        return new($"{what}\nOn the screen:\n{Picture()}");
    }

    /// <summary>Several windows may have a button of one name; only one of them is within reach.</summary>
    static List<SceneObject> FindAll(string nameOrText)
    {
        var found = new List<SceneObject>();
        Look(World.Top);
        return found;

        void Look(SceneObject at)
        {
            if (at.Name == nameOrText || at.Get<Label>() is { IsLive: true, FinalAlpha: > 0 } label && label.Text == nameOrText)
                found.Add(at);
            foreach (var child in at.Children)
                if (child.IsLive)
                    Look(child);
        }
    }

    /// <summary>A point of the object where a finger meets it and nothing else.</summary>
    /// <param name="anyPart">Something inside it will do, as a row does to drag its list.</param>
    Vector2 Reach(string nameOrText, bool anyPart = false)
    {
        var last = new Vector2(float.MaxValue);
        for (var end = Time.RealNow + Patience; ; Run())
        {
            var hindrance = "it is not there";
            var at = FindAll(nameOrText).Select(wanted => PointOf(wanted, anyPart, out hindrance)).FirstOrDefault(static point => point is not null);
            // Players wait until a window has come to rest. What never rests is tapped all the same.
            if (at is { } point && (Vector2.Distance(point, last) < 1 || Time.RealNow >= end))
                return point;
            last = at ?? last;
            if (Time.RealNow >= end)
                throw Fail($"No finger can reach \"{nameOrText}\": {hindrance}");
        }
    }

    static Vector2? PointOf(SceneObject wanted, bool anyPart, out string hindrance)
    {
        // A label is touched through the button around it.
        var collider = wanted.GetBelow<Collider>(inactive: false) ?? wanted.GetAbove<Collider>();
        hindrance = "it has no collider";
        if (collider is null)
            return null;
        hindrance = "no camera lets it be touched";
        foreach (var camera in World.FindAll<UiCamera>())
            if (camera.Camera.Sees(collider.Object.Layer))
            {
                var screen = camera.Camera.WorldToScreen(collider.Object.FromLocal(collider.Middle));
                var point = new Vector2(screen.X, screen.Y);
                var hit = Ui.HitTest(point);
                if (hit == collider || anyPart && hit is not null && hit.Object.IsBelow(wanted))
                    return point;
                hindrance = hit is null ? "it lies outside the screen or its panel" : $"{hit.Object} lies over it";
            }
        return null;
    }
}
