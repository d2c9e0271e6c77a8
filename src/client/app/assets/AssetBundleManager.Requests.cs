namespace Veylorn;

public sealed partial class AssetBundleManager
{
    public enum BundleState { NotFound, FileExists, FileOutOfDate, Loading, OnList }

    IEnumerable<LoadInfo> Requests =>
        _queue.Reverse().SelectMany(list => list).Concat(_units).Concat(_retryQueue).Concat(_failed is null ? [] : [_failed]);

    /// <summary>Loads an asset, to be looked up later.</summary>
    /// <param name="type">Texture, AudioClip, SceneObject, Clip, Material, SpriteAtlas or string.</param>
    /// <param name="path">As in "Bundle/Card_Icon".</param>
    /// <param name="isStatic">It stays when the scene ends.</param>
    /// <param name="ignoreErr">The player is not asked when the download fails.</param>
    public void LoadRequest(Type type, string path, string name, ePriority priority = ePriority.Normal, bool isStatic = false, bool ignoreErr = false) =>
        LoadRequest(type, path, name, priority, null, null, isStatic, ignoreErr);

    /// <param name="callback">Gets the option and the asset; at once for one that is in memory.</param>
    public void LoadRequest(Type type, string path, string name, ePriority priority,
        Action<object?, AssetInfo>? callback, object? option = null, bool isStatic = false, bool ignoreErr = false)
    {
        CheckName(type, path, name);
        if (GetAssetInfo(type, name, path) is { } loaded)
        {
            callback?.Invoke(option, loaded);
            return;
        }
        var request = FindLoadingObject(type, name, path);
        if (request is null)
            Enqueue(request = new(type, path, name, priority) { ignoreError = ignoreErr });
        // Somebody of the scene may have asked before somebody who outlives it.
        request.isStatic |= isStatic;
        if (callback is not null)
            request._callbackFunc += WithOption(callback, option);
    }

    static Action<AssetInfo> WithOption(Action<object?, AssetInfo> callback, object? option) => asset => callback(option, asset);

    /// <summary>Only brings the bundle onto the device.</summary>
    public void DownloadRequest(Type type, string path, string name, ePriority priority = ePriority.Normal, bool ignoreErr = false)
    {
        CheckName(type, path, name);
        if (!Requests.Any(request => request.IsFor(name, path)))
            Enqueue(new(type, path, name, priority) { reqDownloadOnly = true, ignoreError = ignoreErr });
    }

    /// <summary>Forgets what has not begun, but for what somebody waits for.</summary>
    public void CancelRequestAll()
    {
        foreach (var list in _queue)
            list.RemoveAll(static request => request._callbackFunc is null);
    }

    /// <summary>Something is still on its way.</summary>
    public bool isLoadRequestFile() => GetLoadRequestNum() > 0;

    /// <summary>How many requests are open, of all who ask; screens wait for 0. A question to the player counts as one.</summary>
    public int GetLoadRequestNum() =>
        _queue[0].Count + _queue[1].Count + _queue[2].Count + _units.Count + _retryQueue.Count + (_failed is null ? 0 : 1);

    public bool IsLoadingObject(Type type, string name, string? path = null) => FindLoadingObject(type, name, path) is not null;

    public BundleState GetStatus(Type type, string name, string path) =>
        IsLoadingObject(type, name, path) ? BundleState.Loading
        : IsAssetInMemory(type, name, path) ? BundleState.OnList
        : File.Exists(LocalPath(path, name)) ? BundleState.FileExists : BundleState.NotFound;

    LoadInfo? FindLoadingObject(Type type, string name, string? path) =>
        Requests.FirstOrDefault(request => request.fileType == type && request.IsFor(name, path) && request is { reqDownloadOnly: false, reqRelease: false });

    static void CheckName(Type type, string path, string name)
    {
        if (path == "" || name == "")
            DebugUtils.AssertionFailed($"[{type.Name}]{(path == "" ? "Pathが不正です" : "Filenameが不正です")} Path:{path} File:{name}");
    }
}
