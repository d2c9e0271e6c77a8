using System.Diagnostics;
using System.Text.Json.Nodes;
using BenchmarkDotNet.Attributes;

namespace Veylorn.Bench;

/// <summary>The largest answer, "/user/all_data", asked for by this process and made by another. One operation is one request.</summary>
public class ServerBench
{
    const int Requests = 500, AtOnce = 8;

    readonly HttpClient _client = new();
    readonly string _folder = Directory.CreateTempSubdirectory("veylorn").FullName;
    Process _server;
    string _address, _sid;

    [GlobalSetup]
    public void Start()
    {
        var program = Path.Combine(Path.GetDirectoryName(typeof(Server.GameServer).Assembly.Location)!, "veylorn-server.dll");
        _server = Process.Start(new ProcessStartInfo("dotnet", [program, "--listen", "127.0.0.1:0", "--data", _folder]) { RedirectStandardOutput = true })!;
        _address = _server.StandardOutput.ReadLine()!;
        var login = new FormUrlEncodedContent([new("param", """{"DEV":{"UserUniqueID":"bench"}}""")]);
        var answer = _client.PostAsync($"{_address}/session/login?cnt=1", login).Result.Content.ReadAsStringAsync().Result;
        _sid = (string)JsonNode.Parse(answer)!["login"]!["sid"]!;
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
        using var request = new HttpRequestMessage(HttpMethod.Post, _address + "/user/all_data?cnt=2") { Headers = { { "Cookie", "sid=" + _sid } } };
        using var answer = _client.Send(request);
        answer.EnsureSuccessStatusCode();
    });
}
