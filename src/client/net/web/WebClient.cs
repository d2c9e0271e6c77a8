using System.Globalization;
using System.Net.Http.Headers;
using System.Text;
using System.Text.RegularExpressions;

namespace Veylorn;

/// <summary>One exchange with the game's servers: a call of the API, or a file from the contents host.</summary>
public sealed partial class WebClient : IDisposable
{
    readonly bool _isPost;
    readonly int _retryNum;

    // The encoded form, with the call's own parameters as its last field; none for a plain fetch.
    readonly string? _form;

    HttpTransfer _www;
    string _sid = DataManager.session.sid;

    WebClient(string address, string? form, bool isPost, int retryNum)
    {
        (url, _form, _isPost, _retryNum) = (address, form, isPost, retryNum);
        _www = new(Request);
    }

    /// <summary>Calls the API. The request is on its way when this returns.</summary>
    public static WebClient Post(string host, string path, WebForm? form, int retryNum) => Signed(host, path, form, isPost: true, retryNum);

    /// <summary>Fetches a file.</summary>
    public static WebClient Get(string host, string path, int retryNum) => new(host + AddTimeCount(path), null, isPost: false, retryNum);

    /// <summary>Fetches a file from the API host, which wants to know who asks.</summary>
    public static WebClient GetWithHeader(string host, string path, int retryNum) => Signed(host, path, null, isPost: false, retryNum);

    /// <summary>The call that makes the session: it never waits for one.</summary>
    internal static WebClient Login(string host, string path, WebForm form)
    {
        var www = Post(host, path, form, ErrorRetry.Infinite);
        www._isLogin = true;
        return www;
    }

    static WebClient Signed(string host, string path, WebForm? form, bool isPost, int retryNum)
    {
        var address = host + AddTimeCount(path);
        var fields = form?.Encode() ?? "";
        var nature = "nature=" + WebForm.Escape(CreateSignature(address, fields, withTimeStamp: false));
        return new(address, fields.Length > 0 ? $"{fields}&{nature}" : nature, isPost, retryNum);
    }

    public string url { get; private set; }

    /// <summary>From 0 to 1.</summary>
    public float progress => _www.Progress;

    public bool isDone => _www.IsDone;
    public string error => _www.Error;
    public bool hasError => error.Length > 0;
    public bool isRefused => isDone && _www.IsRefused;
    public byte[] bytes => _www.Body;
    public int size => bytes.Length;

    /// <summary>Ends the exchange; whoever made it does so when the answer is read, or no longer wanted.</summary>
    public void Dispose() => _www.Dispose();

    /// <summary>
    /// "cnt" names the call and stays through all its resends; "timestamp" is the server's clock as the client knows it.
    /// </summary>
    internal static string AddTimeCount(string path)
    {
        var separator = !path.Contains('?') ? "?" : path.EndsWith('&') ? "" : "&";
        return string.Create(CultureInfo.InvariantCulture, $"{path}{separator}cnt={DataManager.getUnixTimeMsec():x}&timestamp={DataManager.getServerTimeMsec()}");
    }

    /// <summary>
    /// The parameters of a call as the server writes them when it compares: sorted by name, then value. One without "="
    /// counts as an empty place before them all. Passwords stay out: this text ends up in logs.
    /// </summary>
    public static string CreateSignature(string address, string form, bool withTimeStamp)
    {
        var query = address.Split('?') is [_, var text, ..] ? text : "";
        var items = (form.Length > 0 ? $"{query}&{form}" : query).Split('&').Select(item => item.Split('=')).ToArray();
        var pairs = items.Where(item => item.Length > 1 && item[0] != "pass" && (withTimeStamp || item[0] != "timestamp"))
            .OrderBy(pair => pair[0], StringComparer.Ordinal).ThenBy(pair => pair[1], StringComparer.Ordinal)
            .Select(pair => $"{pair[0]}={pair[1]}").ToList();
        if (pairs.Count > 0 && items.Any(item => item.Length == 1))
            pairs.Insert(0, "");
        return string.Join('&', pairs);
    }

    HttpRequestMessage Request()
    {
        var request = new HttpRequestMessage(_isPost ? HttpMethod.Post : HttpMethod.Get, url);
        if (_form is null)
            return request;
        (string Name, string Value)[] headers =
        [
            ("Accept-Encoding", "identity"),
            ("AppVersion", AppInit.appVersion),
            ("Cookie", "sid=" + DataManager.session.sid),
            ("Platform", $"{QuellanUtil.PlatformID}"),
            ("Device", $"{QuellanUtil.DeviceID}"),
            ("user-agent", AppInit.userAgent),
            ("nat", CreateSignature(url, _form, withTimeStamp: true)),
        ];
        foreach (var (name, value) in headers)
            request.Headers.TryAddWithoutValidation(name, value);
        if (_isPost)
            request.Content = new ByteArrayContent(Encoding.ASCII.GetBytes(_form))
            {
                Headers = { ContentType = new MediaTypeHeaderValue("application/x-www-form-urlencoded") },
            };
        return request;
    }

    /// <summary>The same call once more, by the clock and the session of now.</summary>
    void Resend()
    {
        _www.Dispose();
        url = TimeStamp.Replace(url, string.Create(CultureInfo.InvariantCulture, $"timestamp={DataManager.getServerTimeMsec()}"));
        _sid = DataManager.session.sid;
        _www = new(Request);
    }

    [GeneratedRegex("timestamp=[0-9]+")]
    private static partial Regex TimeStamp { get; }
}
