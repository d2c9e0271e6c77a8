using System.Text.Json.Nodes;
using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>One prepared account on a server of its own with the sample world, and a client that speaks the bare wire.</summary>
public abstract class RuleTest : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("veylorn").FullName;

    private protected GameServer _server;
    private protected WireClient _client;

    protected void Start(string account, bool hasStore = true)
    {
        _server = TestWorld.StartSample(_folder, account, hasStore);
        _client = new(_server);
    }

    protected void LogInAt(int time)
    {
        _server.Clock.Now = time;
        _client.LogIn();
    }

    protected void LogInAt(string time) => LogInAt((int)DateTimeOffset.Parse(time).ToUnixTimeSeconds());

    /// <summary>What an answer tells last of one kind.</summary>
    private protected static JsonNode Node(JsonNode answer, NodeType type) => answer["body"]!.AsArray().Last(node => (int)node!["type"]! == (int)type)!["data"]!;

    public void Dispose()
    {
        _client.Dispose();
        _server.Dispose();
        Directory.Delete(_folder, recursive: true);
        GC.SuppressFinalize(this);
    }
}
