using System.Collections.Concurrent;

namespace Veylorn.Engine;

/// <summary>The one log. Errors reach the console and whoever listens; tests fail on them.</summary>
public static class Log
{
    static readonly ConcurrentDictionary<string, byte> Said = new();

    /// <summary>Raised for every error line with its text and, for exceptions, where it came from; on the thread that wrote it.</summary>
    public static event Action<string, string>? Written;

    public static void Error(string message, string detail = "")
    {
        Console.Error.WriteLine(detail.Length == 0 ? message : message + "\n" + detail);
        try
        {
            Written?.Invoke(message, detail);
        }
        catch (Exception e)
        {
            // Told through the same listener it would come back without end.
            Console.Error.WriteLine(e);
        }
    }

    /// <summary>For what only a developer can mend: one line in a process is enough.</summary>
    public static void ErrorOnce(string message)
    {
        if (Said.TryAdd(message, 0))
            Error(message);
    }

    /// <summary>What a callback or a routine threw. The game goes on.</summary>
    public static void Exception(Exception e) => Error("Exception: " + e.Message, e.ToString());
}
