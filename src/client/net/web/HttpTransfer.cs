using System.Net;

namespace Veylorn;

/// <summary>One HTTP exchange. It runs by itself; the game looks at it once a frame.</summary>
sealed class HttpTransfer : IDisposable
{
    // Every request carries the session, so it goes where the settings say and nowhere else.
    static readonly HttpClient Http = new(new SocketsHttpHandler
    {
        AllowAutoRedirect = false,
        UseCookies = false,
        Proxy = new OutsideProxy(),
        PooledConnectionIdleTimeout = TimeSpan.FromSeconds(30),
    })
    {
        Timeout = Timeout.InfiniteTimeSpan,
    };

    readonly CancellationTokenSource _end = new();
    readonly Dictionary<string, string> _headers = new(StringComparer.OrdinalIgnoreCase);
    static int _running;
    long _received, _expected;

    /// <param name="request">Makes the request. What it throws is the transfer's error.</param>
    public HttpTransfer(Func<HttpRequestMessage> request)
    {
        // Made here, where the session and the clock may be read; sent beside the game.
        var made = Make(request);
        if (made is null)
        {
            Completed = Task.CompletedTask;
            return;
        }
        Interlocked.Increment(ref _running);
        Completed = Workers.Await(() => Run(made));
    }

    /// <summary>Some answer or file is still on its way.</summary>
    public static bool AreRunning => Volatile.Read(ref _running) > 0;

    /// <summary>Ends well whatever happens; see <see cref="Error"/>.</summary>
    public Task Completed { get; }
    public bool IsDone => Completed.IsCompleted;

    /// <summary>Why there is no answer; empty while all is well.</summary>
    public string Error { get; private set; } = "";

    /// <summary>The server was reached and has nothing under that address: asking again won't help.</summary>
    public bool IsRefused { get; private set; }

    public long Received => Interlocked.Read(ref _received);
    public float Progress => IsDone ? 1 : Interlocked.Read(ref _expected) is > 0 and var all ? (float)Received / all : 0;

    /// <summary>The answer's body; empty until it is complete.</summary>
    public byte[] Body { get; private set; } = [];

    public string? Header(string name) => IsDone ? _headers.GetValueOrDefault(name) : null;

    HttpRequestMessage? Make(Func<HttpRequestMessage> request)
    {
        try
        {
            return request();
        }
        catch (Exception e)
        {
            Error = e.Message;
            return null;
        }
    }

    /// <returns>Whether there is an answer.</returns>
    async Task<bool> Run(HttpRequestMessage made)
    {
        try
        {
            using var request = made;
            using var response = await Http.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, _end.Token).ConfigureAwait(false);
            foreach (var (name, values) in response.Headers.Concat(response.Content.Headers))
                _headers[name] = string.Join(", ", values);
            if (!response.IsSuccessStatusCode)
            {
                Error = $"{(int)response.StatusCode} {response.ReasonPhrase}";
                IsRefused = (int)response.StatusCode is >= 400 and < 500;
                return false;
            }
            Interlocked.Exchange(ref _expected, response.Content.Headers.ContentLength ?? 0);
            Body = await Read(response.Content).ConfigureAwait(false);
            return true;
        }
        catch (Exception e)
        {
            Error = e.Message;
            return false;
        }
        finally
        {
            Interlocked.Decrement(ref _running);
        }
    }

    async Task<byte[]> Read(HttpContent content)
    {
        using var from = await content.ReadAsStreamAsync(_end.Token).ConfigureAwait(false);
        var body = new MemoryStream();
        var part = new byte[64 * 1024];
        while (await from.ReadAsync(part, _end.Token).ConfigureAwait(false) is > 0 and var count)
        {
            body.Write(part, 0, count);
            Interlocked.Add(ref _received, count);
        }
        return body.ToArray();
    }

    /// <summary>Ends it, whether or not the answer is there.</summary>
    public void Dispose() => _end.Cancel();

    /// <summary>The player's proxy leads to the network, not to the server on this machine.</summary>
    sealed class OutsideProxy : IWebProxy
    {
        public ICredentials? Credentials { get => HttpClient.DefaultProxy.Credentials; set => HttpClient.DefaultProxy.Credentials = value; }
        public Uri? GetProxy(Uri address) => HttpClient.DefaultProxy.GetProxy(address);
        public bool IsBypassed(Uri address) => address.IsLoopback || HttpClient.DefaultProxy.IsBypassed(address);
    }
}
