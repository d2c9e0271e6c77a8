using System.Runtime.CompilerServices;

namespace Veylorn;

public static class DebugUtils
{
    public static void LogError(string? text)
    {
        if (!string.IsNullOrEmpty(text))
            Log.Error(text);
    }

    /// <summary>Reports a broken assumption and goes on.</summary>
    public static void Assert(bool condition, string text, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        if (!condition)
            LogError($"Assertion Failed!! {text} - File: {file} Line: {line}");
    }
}
