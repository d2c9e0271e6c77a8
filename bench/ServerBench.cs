using System.Diagnostics;
using BenchmarkDotNet.Attributes;
using Veylorn.Server;

namespace Veylorn.Bench;

/// <summary>The largest answer, "/user/all_data", asked for by this process and made by another. One operation is one request.</summary>
public class ServerBench
{
    const int Requests = 500, AtOnce = 8;
    const string Sid = "bench";

    readonly HttpClient _client = new();
    readonly string _folder = Directory.CreateTempSubdirectory("veylorn").FullName;
    Process _server;
    string _address;

    /// <summary>Cards in the player's box: some, and as many as it can hold.</summary>
    [Params(10, 2200)]
    public int Cards { get; set; }

    [GlobalSetup]
    public void Start()
    {
        var world = new GameWorld(new GameServerOptions { DataFolder = _folder }.WorldFolder);
        var player = Growth.NewPlayer(world, 0);
        foreach (var row in world.Characters.Values.Where(row => row is { is_enemy: false, maxlv: > 0 }).Concat(Enumerable.Repeat(world.Characters[player.card[0].id], Cards)).Take(Cards))
            Growth.AddCard(world, player, row.cid, 1);
        using (var data = new Database(_folder))
            data.LogIn(data.Create("bench", Accounts.Save(player)), Sid);

        var program = Path.Combine(Path.GetDirectoryName(typeof(GameServer).Assembly.Location)!, "veylorn-server.dll");
        _server = Process.Start(new ProcessStartInfo("dotnet", [program, "--listen", "127.0.0.1:0", "--data", _folder]) { RedirectStandardOutput = true })!;
        _address = _server.StandardOutput.ReadLine()!;
        // Answered when the first pictures are drawn, which would slow everything down.
        _client.GetByteArrayAsync(_address + "/contents/Bdl21_And/sum2.json").Wait();
    }

    [GlobalCleanup]
    public void Stop()
    {
        _server.Kill();
        _server.WaitForExit();
        Directory.Delete(_folder, recursive: true);
    }

    [Benchmark(OperationsPerInvoke = Requests)]
    public void AllData() => Parallel.For(0, Requests, new ParallelOptions { MaxDegreeOfParallelism = AtOnce }, _ =>
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, _address + "/user/all_data?cnt=2") { Headers = { { "Cookie", "sid=" + Sid } } };
        using var answer = _client.Send(request);
        answer.EnsureSuccessStatusCode();
    });
}
