using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Text.RegularExpressions;

namespace Veylorn.Tests;

/// <summary>Stands in for the game's server: keeps what was asked, and answers what the test tells it to.</summary>
sealed partial class CallServer : IDisposable
{
    readonly HttpListener _http = new();
    readonly BlockingCollection<string> _calls = [];

    public CallServer()
    {
        using var free = new TcpListener(IPAddress.Loopback, 0);
        free.Start();
        Address = $"http://127.0.0.1:{((IPEndPoint)free.LocalEndpoint).Port}";
        free.Stop();
        _http.Prefixes.Add(Address + "/");
        _http.Start();
        new Thread(Listen) { IsBackground = true }.Start();
    }

    public string Address { get; }
    public string Answer { get; set; } = """{"res":0}""";
    public int Waiting => _calls.Count;

    /// <summary>The last request as it came, with what every request carries for itself.</summary>
    public string Raw { get; private set; } = "";

    /// <summary>The next call that has come: its path and query as sent, and after a blank its form, if it has one, in plain text.</summary>
    public string Take() => _calls.TryTake(out var call, TimeSpan.FromSeconds(10)) ? call : "no call";

    public void Dispose() => _http.Close();

    void Listen()
    {
        try
        {
            while (true)
            {
                var context = _http.GetContext();
                var form = new StreamReader(context.Request.InputStream).ReadToEnd();
                Raw = $"{context.Request.RawUrl} {form} {context.Request.Headers["nat"]}";
                _calls.Add($"{OwnFields.Replace(context.Request.RawUrl!, "")} {WebUtility.UrlDecode(Nature.Replace(form, ""))}".TrimEnd());
                context.Response.Close(Encoding.UTF8.GetBytes(Answer), willBlock: true);
            }
        }
        catch (Exception e) when (e is HttpListenerException or ObjectDisposedException)
        {
            // The test is over.
        }
    }

    [GeneratedRegex("[?&]?cnt=[0-9a-f]+&timestamp=[0-9]+$")]
    private static partial Regex OwnFields { get; }

    [GeneratedRegex("&?nature=.*$")]
    private static partial Regex Nature { get; }
}
