using System.Diagnostics;
using System.Runtime.InteropServices;
using Raylib_cs;
using SkiaSharp;

namespace Veylorn.Engine;

/// <summary>
/// Runs the game in a window: 30 logic frames a second whatever the display does. Closing the window ends the game,
/// minimising pauses it.
/// </summary>
public sealed partial class WindowHost : IDisposable
{
    /// <summary>A display or a machine that lags behind more than this makes the game slower, not jumpier.</summary>
    const int MostFramesAtOnce = 4;

    /// <summary>What the player chose outlives a crash or a power cut, but for these last seconds.</summary>
    const double SecondsBetweenSaves = 3;

    /// <summary>Less than the time that a signal from outside leaves.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(2);

    readonly WindowInput _input = new();
    bool _open = true;

    /// <summary>Asked in each frame from the window's closing on, until what the player has edited is saved. Nobody waits long for that.</summary>
    public Func<bool>? IsReadyToEnd { get; set; }

    public WindowHost(string title, int width = 1280, int height = 720)
    {
        // Without a screen the library crashes.
        if (OperatingSystem.IsLinux() && !HasScreen())
            throw new InvalidOperationException("There is no screen. Begin the command with \"xvfb-run -a\" to do without one");
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        // Otherwise the library holds the whole game while the window is minimised, before anybody could pause it.
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.HighDpiWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow);
        Raylib.InitWindow(width, height, title);
        if (!Raylib.IsWindowReady())
            throw new InvalidOperationException("No window can be opened: there is no screen, or its driver lacks OpenGL 3.3");
        Raylib.SetExitKey(KeyboardKey.Null);
        Speakers.Open();
        Raylib.SetWindowMinSize(480, 320);
        Measure();
    }

    static bool HasScreen()
    {
        var display = XOpenDisplay(0);
        if (display == 0)
            return false;
        XCloseDisplay(display);
        return true;
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);

    /// <summary>Runs until the player closes the window or <see cref="Close"/> is called.</summary>
    public void Run()
    {
        const double frame = 1 / Time.FramesPerSecond;
        var clock = Stopwatch.StartNew();
        var (next, save) = (0.0, 0.0);
        while (_open)
        {
            var late = clock.Elapsed.TotalSeconds - next;
            if (late < 0)
            {
                // A quick tap begins and ends between two frames, so the window is asked more often than it draws.
                Thread.Sleep(late < -0.004 ? 3 : 1);
                Ask();
                continue;
            }
            var due = Math.Min(1 + (int)(late / frame), MostFramesAtOnce);
            next = late > MostFramesAtOnce * frame ? clock.Elapsed.TotalSeconds + frame : next + due * frame;
            for (var i = 0; i < due; i++)
                World.RunFrame();
            Show();
            if (clock.Elapsed.TotalSeconds < save)
                continue;
            save = clock.Elapsed.TotalSeconds + SecondsBetweenSaves;
            Task.Run(LocalSettings.Save);
        }
        Leave();
    }

    /// <summary>For the player the window is gone at once.</summary>
    void Leave()
    {
        if (IsReadyToEnd?.Invoke() != false)
            return;
        Raylib.SetWindowState(ConfigFlags.HiddenWindow);
        Speakers.Paused = true;
        for (var clock = Stopwatch.StartNew(); clock.Elapsed < Patience && !IsReadyToEnd();)
        {
            World.RunFrame();
            Thread.Sleep(TimeSpan.FromSeconds(1 / Time.FramesPerSecond));
        }
    }

    /// <summary>Runs one logic frame and shows it, without waiting for the clock: for scripts.</summary>
    public void Step()
    {
        World.RunFrame();
        Show();
    }

    public void Close() => _open = false;

    public void Resize(int width, int height)
    {
        Raylib.SetWindowSize(width, height);
        // The system takes the new size in its own time.
        for (var i = 0; i < 10; i++)
            Step();
    }

    /// <summary>Saves what is on the screen as a PNG file. Drawn figures hold still for it, so that the same screen gives the same picture.</summary>
    public unsafe void Shot(string path)
    {
        Living.StandsStill = true;
        Ui.Refresh();
        Painter.Draw();
        Living.StandsStill = false;
        int width = Screen.Width + 2 * Screen.Margin.X, height = Screen.Height + 2 * Screen.Margin.Y;
        var pixels = Rlgl.ReadScreenPixels(width, height);
        using var image = SKImage.FromPixelCopy(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque), (nint)pixels);
        Raylib.MemFree(pixels);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var file = File.Create(path);
        image.Encode(SKEncodedImageFormat.Png, 100).SaveTo(file);
    }

    void Show()
    {
        Raylib.BeginDrawing();
        Painter.Draw();
        _input.Listen();
        Raylib.EndDrawing();
        Hear();
        if (Raylib.IsWindowMinimized())
            WaitForReturn();
        Measure();
    }

    void Ask()
    {
        _input.Listen();
        Raylib.PollInputEvents();
        Hear();
    }

    /// <summary>Takes what the window has just been asked for. It tells only once that it shall close.</summary>
    void Hear()
    {
        _input.Read();
        _open &= !Raylib.WindowShouldClose();
    }

    void WaitForReturn()
    {
        World.Pause(true);
        LocalSettings.Save();
        Speakers.Paused = true;
        while (_open && Raylib.IsWindowMinimized())
        {
            Thread.Sleep(50);
            Ask();
        }
        Speakers.Paused = false;
        World.Pause(false);
    }

    static void Measure()
    {
        Screen.Fill(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        GlyphAtlas.PixelScale = 1 / Input.UnitsPerPixel;
    }

    /// <summary>Tells the game that it ends, saves the settings and closes the window.</summary>
    public void Dispose()
    {
        World.Quit();
        LocalSettings.Save();
        Speakers.Close();
        Raylib.CloseWindow();
    }
}
