/*
 * Asks the server for the current banners, then loads each picture once and keeps it by name.
 * Initialize starts the round, RequestFile starts one routine per new picture, and IsReady turns
 * true when the answer has come and no routine is under way. Fetch picks the source and can also
 * be used without the manager, in which case the caller keeps the picture itself. What was
 * requested is released when the component is destroyed.
 */
namespace Veylorn;

/// <summary>Fetches the current banners when a map opens, and keeps their pictures for everything that shows them.</summary>
public sealed class EventBannerManager : Component
{
    public const string BannerFolder = "Banner";

    /// <summary>
    /// Keyed by the name alone: if two folders hold the same name, the first picture to arrive
    /// stays.
    /// </summary>
    readonly Dictionary<string, Texture> _texList = [];
    /// <summary>
    /// Holds what has been requested, both to avoid a second load and to know what to release.
    /// </summary>
    readonly HashSet<(string Folder, string Name)> _fileDataList = [];
    int _awaited;
    bool _isReady;

    public void Initialize()
    {
        _isReady = false;
        if (!DataManager.isInitialize)
            return;
        DataManager.accessor.getEventBanner(result =>
        {
            // The answer may come after the component is gone. After a failure IsReady stays
            // false.
            if (result != DP_RESULT.OK || !this)
                return;
            foreach (var file in Wanted(DataManager.getServerTime()))
                RequestFile(file.Folder, file.Name);
            _isReady = true;
        });
    }

    /// <summary>A picture that can't be had holds nothing back.</summary>
    public bool IsReady() => _isReady && _awaited == 0;

    public Texture? GetTexture(string name) => _texList.GetValueOrDefault(name);
    public bool IsTextureExists(string name) => _texList.ContainsKey(name);
    public void DestroyResouces() => _texList.Clear();

    /// <summary>A name like an image file's is downloaded; any other lies in a bundle.</summary>
    /// <param name="arrived">Is not called for a picture that can't be had.</param>
    public static IEnumerator Fetch(string folder, string name, Action<Texture> arrived, bool isStatic = false)
    {
        if (name.Contains(".jpg") || name.Contains(".png"))
            yield return LoadBannerWithFile(name, arrived);
        else if (DataManager.file.isServerFileExists(folder, name))
            yield return LoadFromBundle("Bundle/" + folder, name, arrived, isStatic);
    }

    protected override void OnDestroy()
    {
        foreach (var (folder, name) in _fileDataList)
            AssetBundleManager.Get().ReleaseObject(typeof(Texture), "Bundle/" + folder, name, bGC: false);
    }

    void RequestFile(string folder, string name)
    {
        if (!name.IsNullOrEmpty() && _fileDataList.Add((folder, name)))
            StartRoutine(Load(folder, name));
    }

    IEnumerator Load(string folder, string name)
    {
        // Raised and lowered around the fetch whatever its result, since Fetch ends quietly when
        // there is no picture.
        _awaited++;
        yield return Fetch(folder, name, picture => _texList.TryAdd(name, picture), isStatic: true);
        _awaited--;
    }

    static IEnumerator LoadBannerWithFile(string name, Action<Texture> arrived)
    {
        WebClient? download = null;
        DataManager.accessor.downloadFile(done => download = done, new("Resource/Banner", name));
        yield return Wait.For(() => download is not null);
        // The client is disposed only after the texture has been made from its bytes.
        using (download)
            if (download!.getLastError() == DP_RESULT.OK && Texture.FromFile(name, download.bytes) is { } picture)
                arrived(picture);
    }

    static IEnumerator LoadFromBundle(string path, string name, Action<Texture> arrived, bool isStatic)
    {
        var assets = AssetBundleManager.Get();
        assets.LoadRequest(typeof(Texture), path, name, AssetBundleManager.ePriority.High, isStatic);
        yield return Wait.For(() => !assets.IsLoadingObject(typeof(Texture), name, path));
        // Loading has ended, but perhaps without success, so the object may be null.
        if (assets.GetObject<Texture>(name, path) is { } picture)
            arrived(picture);
    }

    /// <summary>Without the portal's screen-filling pictures: most visits to a map never show them, and the strip would wait for them.</summary>
    static IEnumerable<(string Folder, string Name)> Wanted(int now)
    {
        // OfType also drops nulls, whether from the list or from UzuBanner.
        foreach (var banner in (DataManager.gameinfo.banner ?? []).Append(PanelV3EventWindow.UzuBanner()).OfType<BannerInfo>())
        {
            yield return (BannerFolder, banner.name);
            yield return ("Town", banner.GetIconFileName());
        }
        // Comparing with false drops null entries as well as expired ones, since null is not equal
        // to false.
        foreach (var entry in (DataManager.portal.event_portal ?? []).SelectMany(group => group.events ?? []).Where(entry => entry?.IsTimeOver(now) == false))
        {
            foreach (var icon in entry.GetIconBundleNames().Append(entry.GetIconBaseBundleName()))
                yield return (PortalEvent.IconBundlePath, icon);
            foreach (var banner in (entry.banner ?? []).Where(banner => banner?.IsTimerOver(now) == false))
                yield return (BannerFolder, banner.name);
        }
    }
}
