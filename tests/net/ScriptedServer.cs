using System.Collections.Concurrent;
using System.IO.Compression;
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

    public static byte[] Pack(string text)
    {
        var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, CompressionLevel.Optimal))
            gzip.Write(Encoding.UTF8.GetBytes(text));
        return packed.ToArray();
    }

    /// <summary>The request stays without an answer.</summary>
    public static readonly Reply Silence = new([]);

    readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    readonly ConcurrentQueue<Call> _calls = [];
    readonly Func<Call, Reply> _answer;
    readonly HttpTraffic _traffic = new();
    int _open;
    bool _isSilent;
    long _lastReply;

    public ScriptedServer(Func<Call, Reply> answer)
    {
        _answer = answer;
        _listener.Start();
        _ = Listen();
    }

    public string Address => $"http://127.0.0.1:{((IPEndPoint)_listener.LocalEndpoint).Port}";
    public Call[] Calls => [.. _calls];

    /// <summary>Somebody waits for an answer that will not come.</summary>
    public bool IsSilent => Volatile.Read(ref _isSilent);

    /// <summary>A request is on its way, an answer is being made, or has just been sent.</summary>
    public bool IsBusy => _traffic.Open > 0 && _traffic.Begun > _calls.Count || Volatile.Read(ref _open) > 0 || Environment.TickCount64 - Volatile.Read(ref _lastReply) < 50;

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

    /// <summary>The test's own mistake, if its script fails.</summary>
    public Exception? Fault { get; private set; }

    async Task Serve(TcpClient client)
    {
        try
        {
            await Answer(client);
        }
        catch (Exception e) when (e is not IOException)
        {
            Fault = e;
        }
    }

    async Task Answer(TcpClient client)
    {
        Interlocked.Increment(ref _open);
        using (client)
        {
            var stream = client.GetStream();
            using var reader = new StreamReader(stream, Encoding.Latin1);
            if ((await reader.ReadLineAsync())?.Split(' ') is not { } first)
            {
                // A client that left before it asked.
                Interlocked.Decrement(ref _open);
                return;
            }
            var headers = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
            while (await reader.ReadLineAsync() is { Length: > 0 } line)
                headers[line[..line.IndexOf(':')]] = line[(line.IndexOf(':') + 2)..];
            var form = new char[int.Parse(headers.GetValueOrDefault("Content-Length", "0"))];
            if (form.Length > 0)
                await reader.ReadBlockAsync(form);

            var call = new Call(first[0], first[1], headers, new string(form));
            _calls.Enqueue(call);
            var reply = _answer(call);
            Volatile.Write(ref _isSilent, ReferenceEquals(reply, Silence));
            if (_isSilent)
            {
                Interlocked.Decrement(ref _open);
                try
                {
                    await reader.ReadLineAsync();
                }
                catch (IOException)
                {
                    // The client has left.
                }
                return;
            }
            var head = $"HTTP/1.1 {reply.Status}\r\nConnection: close\r\nContent-Length: {reply.Length ?? reply.Body.Length}\r\n{reply.Headers}\r\n";
            await stream.WriteAsync(Encoding.ASCII.GetBytes(head));
            await stream.WriteAsync(reply.Body);
            Volatile.Write(ref _lastReply, Environment.TickCount64);
            Interlocked.Decrement(ref _open);
        }
    }

    public void Dispose()
    {
        _traffic.Dispose();
        _listener.Stop();
    }
}
