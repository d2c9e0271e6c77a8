using System.Net;
using AngleSharp;

namespace Veylorn.Engine;

/// <summary>Fetches pages. Scripts are not run, and nothing but pictures is fetched along.</summary>
sealed class PageLoader : IDisposable
{
    const int MostPictures = 60, LargestPage = 2 << 20, LargestPicture = 16 << 20;

    /// <summary>Of all pictures on a page: a few small files can hold more than the machine.</summary>
    const int MostPixels = 80 << 20;

    readonly CookieContainer _cookies = new();
    readonly HttpClient _http;

    public PageLoader() => _http = new(new SocketsHttpHandler
    {
        CookieContainer = _cookies,
        AutomaticDecompression = DecompressionMethods.All,
        MaxAutomaticRedirections = 5,
    })
    {
        Timeout = TimeSpan.FromSeconds(30),
        MaxResponseContentBufferSize = LargestPicture,
    };

    public string UserAgent
    {
        set
        {
            _http.DefaultRequestHeaders.Remove("User-Agent");
            _http.DefaultRequestHeaders.TryAddWithoutValidation("User-Agent", value);
        }
    }

    /// <summary>Goes to that host alone, and where the host is safe, only on the safe way.</summary>
    public void SetCookie(string name, string value, Uri host) =>
        _cookies.Add(new Cookie(name, value, "/", host.Host) { Secure = host.Scheme == Uri.UriSchemeHttps, HttpOnly = true });

    /// <param name="form">What the player filled in, to be posted; null for a plain page.</param>
    public async Task<WebPage> Load(Uri address, HttpContent? form, CancellationToken end)
    {
        using var request = new HttpRequestMessage(form is null ? HttpMethod.Get : HttpMethod.Post, address) { Content = form };
        using var response = await _http.SendAsync(request, end).ConfigureAwait(false);
        var from = response.RequestMessage!.RequestUri!;
        using var body = await response.Content.ReadAsStreamAsync(end).ConfigureAwait(false);
        if (body.Length > LargestPage)
            throw new HttpRequestException($"{from} is too long for a page");
        var type = response.Content.Headers.ContentType?.ToString() ?? "text/html";
        var document = await BrowsingContext.New().OpenAsync(page => page.Address(from.AbsoluteUri).Header("Content-Type", type).Content(body), end).ConfigureAwait(false);
        var sources = document.Images.Select(static image => image.Source).OfType<string>().Distinct().Take(MostPictures);
        var pixels = 0L;
        var pictures = await Task.WhenAll(sources.Select(source => LoadPicture(source, HasRoom, end))).ConfigureAwait(false);
        return new(from, (int)response.StatusCode, document, pictures.OfType<Texture>().ToDictionary(static picture => picture.Name));

        bool HasRoom(int more)
        {
            if (Interlocked.Add(ref pixels, more) <= MostPixels)
                return true;
            Interlocked.Add(ref pixels, -more);
            return false;
        }
    }

    /// <summary>A page without one of its pictures is still a page.</summary>
    async Task<Texture?> LoadPicture(string source, Func<int, bool> hasRoom, CancellationToken end)
    {
        try
        {
            return WebView.IsWeb(source) ? Texture.FromFile(source, await _http.GetByteArrayAsync(source, end).ConfigureAwait(false), hasRoom) : null;
        }
        catch (Exception e) when (e is HttpRequestException || e is OperationCanceledException && !end.IsCancellationRequested)
        {
            return null;
        }
    }

    public void Dispose() => _http.Dispose();
}
