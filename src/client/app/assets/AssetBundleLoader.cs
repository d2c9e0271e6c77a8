namespace Veylorn;

/// <summary>Loads one asset for a screen and hands it over, unless the screen is gone by then.</summary>
public sealed class AssetBundleLoader : Component
{
    /// <param name="callback">Never called within this call.</param>
    /// <param name="isDestroy">The component goes when it has done its work.</param>
    public void Initialize<T>(string path, string name, Action<T>? callback,
        AssetBundleManager.ePriority priority = AssetBundleManager.ePriority.Normal, bool isStatic = false, bool ignoreErr = false, bool isDestroy = false) where T : class
    {
        if (callback is null)
        {
            DebugUtils.LogError("コールバックが指定されていません.");
            return;
        }
        StartRoutine(Load());

        IEnumerator Load()
        {
            object? asset = null;
            AssetBundleManager.Get().LoadRequest(typeof(T), path, name, priority, (_, info) => asset = info.assetObject, null, isStatic, ignoreErr);
            do
                yield return null;
            while (asset is null);
            callback((T)asset);
            if (isDestroy)
                Destroy();
        }
    }
}
