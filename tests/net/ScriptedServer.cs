using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Veylorn.Tests;

/// <summary>A server on this machine that does to each request what the test says, and remembers what it was asked.</summary>
sealed class ScriptedServer : IDisposable
{
    public sealed record Call(string Method, string Path, IReadOnlyDictionary<string, string> Headers, string Form)
    {
        public string Name => Path.Split('?')[0];
    }

    /// <param name="Length">What the header claims; more than there is cuts the connection.</param>
    public sealed record Reply(byte[] Body, string Headers = "", int? Length = null, string Status = "200 OK")
    {
        public static implicit operator Reply(string json) => new(Encoding.UTF8.GetBytes(json));
    }

    /// <summary>The request stays without an answer.</summary>
    public static readonly Reply Silence = new([]);

    readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    readonly ConcurrentQueue<Call> _calls = [];
    readonly Func<Call, Reply> _answer;
    int _silent;

    public ScriptedServer(Func<Call, Reply> answer)
    {
        _answer = answer;
        _listener.Start();
        _ = Listen();
    }

    public string Address => $"http://127.0.0.1:{((IPEndPoint)_listener.LocalEndpoint).Port}";
    public Call[] Calls => [.. _calls];

    /// <summary>Somebody waits for an answer that will not come.</summary>
    public bool IsSilent => Volatile.Read(ref _silent) > 0;

    async Task Listen()
    {
        try
        {
            while (true)
                _ = Serve(await _listener.AcceptTcpClientAsync());
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException)
        {
            // The test is over.
        }
    }

    async Task Serve(TcpClient client)
    {
        using (client)
        {
            var stream = client.GetStream();
            using var reader = new StreamReader(stream, Encoding.Latin1);
            var first = (await reader.ReadLineAsync())!.Split(' ');
            var headers = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
            while (await reader.ReadLineAsync() is { Length: > 0 } line)
                headers[line[..line.IndexOf(':')]] = line[(line.IndexOf(':') + 2)..];
            var form = new char[int.Parse(headers.GetValueOrDefault("Content-Length", "0"))];
            await reader.ReadBlockAsync(form);

            var call = new Call(first[0], first[1], headers, new string(form));
            _calls.Enqueue(call);
            var reply = _answer(call);
            if (ReferenceEquals(reply, Silence))
            {
                Interlocked.Increment(ref _silent);
                await reader.ReadLineAsync(); // until the client leaves
                Interlocked.Decrement(ref _silent);
                return;
            }
            var head = $"HTTP/1.1 {reply.Status}\r\nConnection: close\r\nContent-Length: {reply.Length ?? reply.Body.Length}\r\n{reply.Headers}\r\n";
            await stream.WriteAsync(Encoding.ASCII.GetBytes(head));
            await stream.WriteAsync(reply.Body);
        }
    }

    public void Dispose() => _listener.Stop();
}
