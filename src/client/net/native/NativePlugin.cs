using System.Collections;
using System.Text;

namespace Veylorn;

/// <summary>The way to the machine's own services.</summary>
public static partial class NativePlugin
{
    public static IPlatform Platform { get; set; } = new DesktopPlatform();

    /// <summary>The build's revision; empty in a developer's build.</summary>
    public static string svnRevision { get; set; } = "";

    /// <summary>Whether the game's server can be reached at all. The one on this machine needs no network.</summary>
    public static bool IsConnectNetwork() => ServerAddress.IsThisMachine(ServerProvider.ServerHost) || Platform.IsOnline;

    public static void AvoidIdleTimer(bool flag) => Platform.KeepAwake(flag);

    public static string GetClipBoard() => Clipboard.Text;
    public static void SetClipBoard(string text) => Clipboard.Text = text;

    /// <summary>Opens a page in the player's browser. Addresses come from servers and pages, so nothing but the web is opened.</summary>
    public static void OpenPage(string? address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var page) && (page.Scheme == Uri.UriSchemeHttps || page.Scheme == Uri.UriSchemeHttp))
            DataManager.accessor.StartRoutine(Open(page));
        else
            DebugUtils.LogError($"\"{address}\" is no page that a browser may open");
    }

    static IEnumerator Open(Uri page)
    {
        var opening = Platform.OpenInBrowser(page);
        yield return opening;
        if (!opening.Result)
            SequenceManager.SetErrorWindow(null, $"[c][D61900]找不到瀏覽器[/c][-]\n\n請自行開啟以下的網頁：\n{page.AbsoluteUri}", "OK");
    }

    /// <summary>The digest in Base64.</summary>
    public static string HMACSHA1(string key, string data) =>
        Convert.ToBase64String(System.Security.Cryptography.HMACSHA1.HashData(Encoding.UTF8.GetBytes(key), Encoding.UTF8.GetBytes(data)));

    /// <summary>Keeps what the server can send again. Whatever happens on the way, the old file is there afterwards or the new one.</summary>
    public static void WriteBinary(string path, byte[]? data)
    {
        if (data is not null)
            SafeFile.Write(path, data, isCopy: true);
    }

    public static byte[] ReadBinary(string path) => File.ReadAllBytes(path);
}
