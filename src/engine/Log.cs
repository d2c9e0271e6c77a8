using System.Collections.Concurrent;
using System.Runtime.CompilerServices;

namespace Veylorn.Engine;

/// <summary>The one log. Errors reach the console and whoever listens; tests fail on them.</summary>
public static class Log
{
    static readonly ConcurrentDictionary<string, byte> Said = new();

    /// <summary>Raised for every error line, on the thread that wrote it.</summary>
    public static event Action<string>? Written;

    public static void Error(string message)
    {
        Console.Error.WriteLine(message);
        Written?.Invoke(message);
    }

    /// <summary>For what only a developer can mend: one line in a process is enough.</summary>
    public static void ErrorOnce(string message)
    {
        if (Said.TryAdd(message, 0))
            Error(message);
    }

    /// <summary>An unbuilt member tells its name once; the game goes on.</summary>
    public static void Unbuilt([CallerMemberName] string member = "", [CallerFilePath] string file = "")
    {
        var line = $"Not built yet: {Path.GetFileNameWithoutExtension(file)}.{member}";
        if (Said.TryAdd(line, 0))
            Console.Error.WriteLine(line);
    }
}
