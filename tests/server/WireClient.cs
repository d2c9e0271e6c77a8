using System.Text.Json.Nodes;
using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>Speaks to the server as the game does on the wire: query, form, cookie and the text that names the request.</summary>
sealed class WireClient(GameServer server, string device = "device") : IDisposable
{
    readonly HttpClient _http = new();
    (string Url, (string, string)[] Form) _last;
    long _count = 0x1000;
    /// <summary>How far the server's time for this player was ahead of its clock at the login.</summary>
    long _ahead;

    public string Sid { get; set; } = "INVALID";

    /// <summary>The answer to the login.</summary>
    public JsonNode LogIn()
    {
        var answer = Post("/session/login", ("param", $$$"""{"APP":{"Version":"4.86"},"DEV":{"UserUniqueID":"{{{device}}}"}}"""));
        Sid = (string?)answer["login"]?["sid"] ?? Sid;
        _ahead = (long?)answer["login"]?["svrtime"] - server.Clock.Now ?? _ahead;
        return answer;
    }

    public JsonNode Post(string path, params (string Key, string Value)[] form)
    {
        var url = $"{path}{(path.Contains('?') ? "&" : "?")}cnt={++_count:x}";
        var nature = url[(url.IndexOf('?') + 1)..].Split('&').Concat(form.Select(field => $"{field.Key}={field.Value}")).Order(StringComparer.Ordinal);
        return Send(url, [.. form, ("nature", string.Join('&', nature))]);
    }

    public int Result(string path, params (string Key, string Value)[] form) => (int)Post(path, form)["res"]!;

    /// <summary>Sends the last request once more, as after a lost answer.</summary>
    public JsonNode Again() => Send(_last.Url, _last.Form);

    public byte[] Get(string url) => _http.GetByteArrayAsync(url).GetAwaiter().GetResult();

    public void Dispose() => _http.Dispose();

    JsonNode Send(string url, (string Key, string Value)[] form)
    {
        _last = (url, form);
        using var request = new HttpRequestMessage(HttpMethod.Post, $"{server.Address}{url}&timestamp={(server.Clock.Now + _ahead) * 1000}")
        {
            Content = new FormUrlEncodedContent(form.Select(field => KeyValuePair.Create(field.Key, field.Value))),
        };
        request.Headers.Add("Cookie", "sid=" + Sid);
        request.Headers.Add("nat", new string('x', 50_000));
        using var answer = _http.Send(request);
        using var body = answer.Content.ReadAsStream();
        return JsonNode.Parse(body)!;
    }
}
