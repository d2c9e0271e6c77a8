namespace Veylorn.Engine;

/// <summary>The clocks. Logic runs 30 frames a second whatever the display does.</summary>
public static class Time
{
    public const float FramesPerSecond = 30;

    /// <summary>The length of a fixed step in seconds. Battle balance hangs on it: never scaled, chosen once.</summary>
    public const float Step = 0.02f;

    /// <summary>A frame catches up on at most this many steps and drops the rest.</summary>
    public const int MostSteps = 10;

    static float _scale = 1;
    static float _owed;

    /// <summary>How fast game time runs against real time; 0 stops the steps, frames go on.</summary>
    public static float Scale
    {
        get => _scale;
        set => _scale = Math.Max(0, value);
    }

    /// <summary>Game seconds since the last frame; inside a fixed step the step's length.</summary>
    public static float Delta { get; private set; }

    /// <summary>Game seconds since the start.</summary>
    public static double Now { get; private set; }

    /// <summary>Real seconds since the last frame.</summary>
    public static float RealDelta { get; private set; }

    /// <summary>Real seconds since the start: the host's clock, virtual in tests.</summary>
    public static double RealNow { get; private set; }

    public static int Frame { get; private set; }

    /// <summary>From now on the steps fall into the frames in the same way, however many frames there were before.</summary>
    public static void AlignSteps() => _owed = 0;

    internal static int BeginFrame(float seconds)
    {
        Frame++;
        RealDelta = seconds;
        RealNow += seconds;
        Delta = seconds * _scale;
        Now += Delta;
        _owed += Delta;
        var steps = (int)(_owed / Step + 0.0001f);
        _owed = steps > MostSteps ? 0 : Math.Max(0, _owed - steps * Step);
        return Math.Min(steps, MostSteps);
    }

    internal static void RunStep(Action step)
    {
        var frame = Delta;
        Delta = Step;
        step();
        Delta = frame;
    }

    internal static void Reset()
    {
        _scale = 1;
        _owed = 0;
        Delta = 0;
        Now = 0;
        RealDelta = 0;
        RealNow = 0;
        Frame = 0;
    }
}
