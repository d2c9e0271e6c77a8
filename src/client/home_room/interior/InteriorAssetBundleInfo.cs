/*
 * Gathers load requests until ExecRequestBundleLoad sends them, and keeps the assets that arrive
 * so that Release can give them back. Hold is also the way in for assets loaded elsewhere. Both
 * ends go through the room's cache while an InteriorManager exists, one release for each entry of
 * the list.
 */
using static Veylorn.AssetBundleManager;

namespace Veylorn;

/// <summary>The assets that a piece holds, and the sounds that its scripts still want loaded.</summary>
public sealed class InteriorAssetBundleInfo
{
    readonly record struct BundleLoadRequestData(Type type, string path, string name, bool downloadOnly, ePriority priority, Action<object?, AssetInfo>? callback);

    readonly List<BundleLoadRequestData> _interiorBundleLoadReqList = [];

    /// <summary>Each is counted once in the room's cache.</summary>
    public List<AssetInfo> InteriorAssetInfoList { get; } = [];

    public bool HaveLoadData => _interiorBundleLoadReqList.Count > 0;

    public void RequestBundleLoad(Type type, string path, string name, bool downloadOnly, ePriority priority, Action<object?, AssetInfo>? callback = null) =>
        _interiorBundleLoadReqList.Add(new(type, path, name, downloadOnly, priority, callback));

    public IEnumerator ExecRequestBundleLoad()
    {
        // Counted before anything is sent, so that an early answer is not missed. Downloads report
        // nothing back and are not awaited: two loads and one download start at 2.
        var open = _interiorBundleLoadReqList.Count(static request => !request.downloadOnly);
        foreach (var request in _interiorBundleLoadReqList)
            if (request.downloadOnly)
                Get().DownloadRequest(request.type, request.path, request.name, request.priority, ignoreErr: true);
            else
                Get().LoadRequest(request.type, request.path, request.name, request.priority, (option, asset) =>
                {
                    open--;
                    // The asset is held before the requester hears of it, so its callback already
                    // finds it in the list.
                    Hold(asset);
                    request.callback?.Invoke(option, asset);
                }, ignoreErr: true);
        while (open > 0)
            yield return null;
    }

    public void Hold(AssetInfo asset)
    {
        InteriorManager.Instance?.AddInteriorCacheData(asset);
        InteriorAssetInfoList.Add(asset);
    }

    /// <summary>Outside the room nobody counts, and the assets go at once.</summary>
    public void Release()
    {
        foreach (var asset in InteriorAssetInfoList)
            if (InteriorManager.Instance is { } room)
                room.ReleaseInteriorCacheData(asset);
            else
                Get().ReleaseObject(asset);
        // Emptied so that a second Release gives nothing back twice.
        InteriorAssetInfoList.Clear();
    }
}
