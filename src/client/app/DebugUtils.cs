using System.Runtime.CompilerServices;

namespace Veylorn;

/// <summary>Logging and assertions. An assertion writes one error line and the game goes on.</summary>
public static class DebugUtils
{
    public enum eDebugLogLevel { Default, Web, Verbose }

    public enum eDebugLogColor { None, Black, White, Red, Green, Blue, Magenta, Cyan, Yellow, Lime, Gray, Purple, Orange, DarkGray }

    // Only errors are worth a line in a player's log. The others keep their calls, so a developer can turn them on here.
    public static void Log(string? log, eDebugLogLevel level = eDebugLogLevel.Default) { }
    public static void Log(string? log, eDebugLogColor color, eDebugLogLevel level = eDebugLogLevel.Default) { }
    public static void LogNormal(string? log, eDebugLogColor color = eDebugLogColor.None) { }
    public static void LogWarning(string? log) { }

    public static void LogError(string? log)
    {
        if (!string.IsNullOrEmpty(log))
            Engine.Log.Error(log);
    }

    public static string AddColorCode(string text, eDebugLogColor color) => text;

    public static void Assert(bool condition, string? msg = null, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        if (!condition)
            AssertionFailed(msg, file, line);
    }

    /// <summary>Fails for none and for an engine object that was destroyed.</summary>
    public static void AssertObject(object? obj, string? msg = null, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        if (obj is null or EngineObject { IsDestroyed: true })
            AssertionFailed(msg, file, line);
    }

    public static void AssertIsNull<T>(T? obj, string? msg = null, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        if (obj is not null)
            AssertionFailed(msg, file, line);
    }

    /// <summary>A plain reference test: a destroyed engine object still counts as present.</summary>
    public static void AssertIsNotNull<T>(T? obj, string? msg = null, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        if (obj is null)
            AssertionFailed(msg, file, line);
    }

    public static void AssertionFailed(string? msg, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) =>
        LogError($"Assertion Failed!! {msg} - File: {Path.GetFileName(file)} Line: {line}");

    public static float getUsedMemoryMB() => GC.GetTotalMemory(false) / 1024f / 1024f;
}
