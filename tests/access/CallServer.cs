using System.Collections.Concurrent;
using System.Net;
using System.Text.RegularExpressions;

namespace Veylorn.Tests;

/// <summary>Stands in for the game's server: keeps what was asked, and answers what the test tells it to.</summary>
sealed partial class CallServer : IDisposable
{
    readonly ScriptedServer _server;
    readonly BlockingCollection<string> _calls = [];

    public CallServer() => _server = new(Reply);

    public string Address => _server.Address;
    public string Answer { get; set; } = """{"res":0}""";
    public int Waiting => _calls.Count;

    /// <summary>The last request as it came, with what every request carries for itself.</summary>
    public string Raw { get; private set; } = "";

    /// <summary>The next call that has come: its path and query as sent, and after a blank its form, if it has one, in plain text.</summary>
    public string Take() => _calls.TryTake(out var call, TimeSpan.FromSeconds(10)) ? call : "no call";

    public void Dispose() => _server.Dispose();

    ScriptedServer.Reply Reply(ScriptedServer.Call call)
    {
        Raw = $"{call.Path} {call.Form} {call.Headers.GetValueOrDefault("nat")}";
        _calls.Add($"{OwnFields.Replace(call.Path, "")} {WebUtility.UrlDecode(Nature.Replace(call.Form, ""))}".TrimEnd());
        return Answer;
    }

    [GeneratedRegex("[?&]?cnt=[0-9a-f]+&timestamp=[0-9]+$")]
    private static partial Regex OwnFields { get; }

    [GeneratedRegex("&?nature=.*$")]
    private static partial Regex Nature { get; }
}
