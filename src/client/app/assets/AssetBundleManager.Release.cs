namespace Veylorn;

// Who holds a released asset keeps it; only the lookup forgets it. Who still waits for one gets it, unless the scene ends:
// the screen that releases it doesn't know who else has asked.
public sealed partial class AssetBundleManager
{
    public void ReleaseObject(AssetInfo asset) => Forget(known => known == asset);

    public void ReleaseObject(Type type, string name) => ReleaseObject(type, null, name, true);

    /// <param name="path">None releases it from every folder, and leaves the requests that have not begun.</param>
    /// <param name="bGC">Sweep the memory.</param>
    public void ReleaseObject(Type type, string? path, string name, bool bGC)
    {
        Forget(asset => asset.objType == type && asset.assetName == name && (path is null || path == asset.assetPath));
        if (path is not null)
            foreach (var list in _queue)
                list.RemoveAll(request => request._callbackFunc is null && request.IsFor(name, path));
        foreach (var request in _units)
            request.reqRelease |= request._callbackFunc is null && request.IsFor(name, path);
        Sweep(bGC);
    }

    /// <summary>Releases all that belongs to the scene.</summary>
    /// <param name="force">Static assets, too.</param>
    public void ReleaseAll(bool force, bool bGC)
    {
        if (force)
            CancelRequestAll();
        Release((isStatic, _, _) => force || !isStatic, bGC);
    }

    /// <param name="ignoreList">The names of assets that stay.</param>
    public void ReleaseAllWithIgnoreList(bool bGC, ICollection<string> ignoreList) =>
        Release((isStatic, _, name) => !isStatic && !ignoreList.Contains(name), bGC);

    /// <summary>Releases static assets.</summary>
    /// <param name="ignoreList">Those that stay, as "Bundle/Character/name".</param>
    public void ReleaseStaticWithIgnoreList(ICollection<string> ignoreList) =>
        Release((isStatic, path, name) => isStatic && !ignoreList.Contains($"{path}/{name}"), bGC: true);

    /// <summary>Whether the device has the bundle, named as in "Voice/name".</summary>
    public static bool IsBundleExist(string path) => File.Exists(BundlePath(path));

    public static void DeleteBundle(string path) => Delete(BundlePath(path));

    static string? BundlePath(string path) =>
        path.LastIndexOf('/') is > 0 and var slash ? LocalPath(path[..slash], path[(slash + 1)..]) : null;

    static void Delete(string? file)
    {
        try
        {
            if (file is not null)
                File.Delete(file);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            DebugUtils.LogError($"{file} can't be deleted: {e.Message}");
        }
    }

    void LeaveScene(string next)
    {
        if (next != "Exception")
            Release(static (isStatic, _, _) => !isStatic, bGC: true, sceneEnds: true);
    }

    /// <param name="goes">Decides by the static flag, the bundle folder and the name.</param>
    void Release(Func<bool, string, string, bool> goes, bool bGC, bool sceneEnds = false)
    {
        Forget(asset => goes(asset.isStatic, asset.assetPath, asset.assetName));
        foreach (var list in _queue)
        {
            // The bundle will be wanted again some day, so one that is missing is still fetched.
            list.RemoveAll(request => Goes(request) && File.Exists(request.fileFullPath));
            foreach (var request in list)
                if (Goes(request))
                    (request.reqDownloadOnly, request._callbackFunc) = (true, null);
        }
        foreach (var request in _units)
            request.reqRelease |= Goes(request);
        Sweep(bGC);

        bool Goes(LoadInfo request) => (sceneEnds || request._callbackFunc is null) && goes(request.isStatic, request.filePath, request.fileName);
    }

    void Forget(Predicate<AssetInfo> goes)
    {
        foreach (var (name, assets) in _objectList)
            if (assets.RemoveAll(goes) > 0 && assets.Count == 0)
                _objectList.Remove(name);
    }

    static void Sweep(bool bGC)
    {
        if (bGC)
            AppInit.CleanupMemory();
    }
}
