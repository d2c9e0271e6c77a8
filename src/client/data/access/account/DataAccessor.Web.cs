namespace Veylorn;

// Addresses of pages, and downloads.
public sealed partial class DataAccessor
{
    public static string getWebURL(string path) => $"{ServerProvider.ServerHost}/{path}";

    /// <summary>Leaves an address that is whole already as it is.</summary>
    public static string GetWebURLWithCheck(string path) => path.Contains("http://") || path.Contains("https://") ? path : getWebURL(path);

    /// <summary>The address of one of the game's own pages.</summary>
    public static string getWebURL2(string page) => getWebURL("web/" + page.Replace(".html", ""));

    /// <summary>Notes a bundle for download; the handle stands for it until it is released.</summary>
    public int requestDownload2(DeliverFileInfo fileinfo) => _provider!.requestDownloadBundle(fileinfo);

    public DownloadInfo? getDownloadInfo(int handle) => _provider!.getDownloadInfo(handle);
    public void releaseDownload2(int handle) => _provider!.releaseDownload2(handle);

    /// <summary>Downloads a noted bundle after so many seconds. The callback gets no client when the handle was released meanwhile.</summary>
    public void startDownload2(Action<DP_RESULT, WebClient?> callback, int handle, float delay) =>
        StartRoutine(_provider!.downloadFile2(result => callback(result, getDownloadInfo(handle)?.www), handle, delay));

    public void downloadFile(Action<WebClient> callback, DeliverFileInfo info) => StartRoutine(_provider!.downloadFile(callback, info));
}
