using System.Text;

namespace Veylorn;

// Files from the contents host: the lists of bundles, the bundles, and whatever else is delivered.
public sealed partial class ServerProvider
{
    /// <summary>The folder of the bundles for this platform.</summary>
    public const string AssetBundleRoot = "Bdl21_And/";

    /// <summary>Seconds for which a list is as good as new.</summary>
    const int ListLifetime = 60;

    readonly List<DownloadInfo> DownloadList = [];
    int counter;
    bool reentFlag;

    public string AssetBundlePath => strContentsRoot + AssetBundleRoot;
    public string OPMoviePath => strContentsRoot + WebClient.AddTimeCount("Media/OP_Movie.mp4");

    /// <summary>Fetches the list of all bundles, and hands over the digest of its text beside it. A fresh list is not fetched again.</summary>
    public IEnumerator getDeliverList(Action<Dictionary<string, object?>?, string> resultCB, int retryMode)
    {
        while (reentFlag)
            yield return null;
        if (!DataManager.file.needFilelistUpdate && DataManager.getServerTime() - (DataManager.gameinfo.version?.bundleinfo ?? 0) < ListLifetime)
        {
            resultCB(Only(DP_RESULT.ERR_API_NOT_MODIFIED), "");
            yield break;
        }

        using var www = WebClient.Get(strContentsRoot, AssetBundleRoot + "files.json", retryMode);
        reentFlag = true;
        try
        {
            yield return www.WaitAPIResponse(processException: false);
        }
        finally
        {
            reentFlag = false;
        }
        if (www.getLastError() == DP_RESULT.OK)
            // A server that is slow to make the list sends spaces first.
            resultCB(www.jsonData, CalcSHA1.CheckData(Encoding.ASCII.GetBytes(www.text.TrimStart())));
        else
            resultCB(Only(DP_RESULT.ERR_NOT_FOUND), "");
    }

    /// <summary>Fetches the list of the bundles that the tutorial needs.</summary>
    public IEnumerator getTutorialFiles(Action<Dictionary<string, object?>?> resultCB)
    {
        using var www = WebClient.Get(strContentsRoot, AssetBundleRoot + "tutfiles.json", ErrorRetry.Never);
        yield return www.WaitAPIResponse(processException: false);
        resultCB(www.jsonData);
    }

    /// <summary>Fetches a file that is not kept, such as a banner. The callback reads error and content from the client, and disposes of it.</summary>
    public IEnumerator downloadFile(Action<WebClient> resultCB, DeliverFileInfo info)
    {
        var www = WebClient.Get(strContentsRoot, $"{info.dir}/{info.path}", ErrorRetry.Infinite);
        yield return www.Download();
        resultCB(www);
    }

    /// <summary>Begins to fetch a bundle. The handle is for <see cref="downloadFile2"/>, and stays good until it is released.</summary>
    public int requestDownloadBundle(DeliverFileInfo info)
    {
        counter = counter + 1 & 0xFFFFFF;
        DownloadList.Add(new()
        {
            index = counter,
            info = info,
            www = WebClient.Get(strContentsRoot, $"{AssetBundleRoot}{info.dir}/{info.path}", ErrorRetry.Infinite),
        });
        return counter;
    }

    public DownloadInfo? getDownloadInfo(int handle) => DownloadList.Find(download => download.index == handle);

    public void releaseDownload2(int handle)
    {
        if (getDownloadInfo(handle) is not { } download)
            return;
        DownloadList.Remove(download);
        download.www?.Dispose();
    }

    /// <summary>Waits for a bundle, compares it with the server's list and saves it.</summary>
    /// <param name="delay">Seconds to wait first.</param>
    public IEnumerator downloadFile2(Action<DP_RESULT> resultCB, int handle, float delay)
    {
        if (getDownloadInfo(handle) is not { info: { } info, www: { } www } || BundleFolder.PathOf(info.dir, info.path) is not { } path)
        {
            resultCB(DP_RESULT.ERR_ARG_MISMATCH);
            yield break;
        }
        if (delay > 0)
            yield return Wait.RealSeconds(delay);
        yield return www.Download();
        var result = www.getLastError();
        if (result == DP_RESULT.OK)
        {
            var hash = CalcSHA1.CheckData(www.bytes);
            var comparison = Compare(info, hash);
            if (comparison == SHA1COMP.SUM_ERROR)
            {
                // The list may be older than the bundle.
                yield return DataManager.accessor.getMasterFileList(static _ => { }, ErrorRetry.Infinite);
                comparison = Compare(info, hash);
            }
            // An unlisted bundle is used, but fetched anew each time: whoever delivers the files should know.
            if (comparison != SHA1COMP.SUM_OK)
                DebugUtils.LogError($"{(comparison == SHA1COMP.NOT_INLIST ? "FILE NOTINLIST." : "ERR_WRONG_FILEHASH")} {info.dir}/{info.path} sum2HashValue={DataManager.file.ServerMasterHash} AssetBundlePath={AssetBundlePath}");
            if (comparison == SHA1COMP.SUM_ERROR)
                result = DP_RESULT.ERR_WRONG_FILEHASH;
            else
            {
                var saving = Workers.Run(() => saveFile(path, www.bytes));
                yield return saving;
                result = saving.Result;
            }
        }
        resultCB(result);
    }

    static SHA1COMP Compare(DeliverFileInfo info, string hash)
    {
        var listed = "";
        return DataManager.file.checkSHA1(info.dir, info.path, hash, ref listed);
    }

    static DP_RESULT saveFile(string path, byte[] content)
    {
        try
        {
            SafeFile.Write(path, content, isCopy: true);
            return DP_RESULT.OK;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            DebugUtils.LogError($"FileWriteError: {e.Message}");
            return DP_RESULT.ERR_STORAGE_SHORTAGE;
        }
    }
}
