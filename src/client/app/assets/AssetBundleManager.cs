namespace Veylorn;

/// <summary>
/// Brings the assets of the server's bundles into memory, and the bundles onto the device. Whoever asks for an asset gets
/// an end: the asset, what the game itself has under that name, or something plain.
/// </summary>
public sealed partial class AssetBundleManager : Component
{
    public enum ePriority { Low, Normal, High, Max }

    /// <summary>Assets that are downloaded at once, and how many of them at most let a background request begin.</summary>
    const int _unitNum = 8, BackgroundUnits = 3;

    /// <summary>What needs no download needs no line, and each round of it costs a frame.</summary>
    const int LocalUnits = 200;

    public const string BundleExt = ".bdl";

    static AssetBundleManager? _mgr;

    /// <summary>One list for each priority; the newest request of a list comes first, since the player looks at that.</summary>
    readonly List<LoadInfo>[] _queue = [[], [], []];
    readonly List<LoadInfo> _units = [];
    int _downloads;
    bool _showProgress;

    public static AssetBundleManager Get() => createManager();

    /// <summary>The one manager, made when it is first asked for.</summary>
    public static AssetBundleManager createManager()
    {
        if (!_mgr)
            _mgr = new SceneObject(nameof(AssetBundleManager)) { Survives = true }.Add<AssetBundleManager>();
        return _mgr!;
    }

    protected override void OnCreate() => Scenes.Changing += LeaveScene;
    protected override void OnDestroy() => Scenes.Changing -= LeaveScene;

    /// <summary>Late, so that what was asked for in this frame begins in it, in the places of those that have just ended.</summary>
    protected override void OnLate()
    {
        while (_units.Count < LocalUnits && Dequeue() is { } next)
        {
            _units.Add(next);
            StartSupply(Load(next));
        }
        var show = _downloadErrorHandleMode != ErrorHandleMode.TutorialForceRetry && isLoadRequestFile() && (_showProgress || _downloads > 0);
        if (show != _showProgress)
            SequenceManager.ShowProgressIconNonBlock(_showProgress = show);
    }

    void Enqueue(LoadInfo info) => _queue[info.priority is ePriority.Normal or ePriority.High ? (int)info.priority : 0].Add(info);

    LoadInfo? Dequeue()
    {
        for (var priority = _queue.Length - 1; priority >= 0; priority--)
            if (_queue[priority] is [.., var newest])
            {
                if (_units.Count >= BackgroundUnits && _queue[priority].TrueForAll(request => request.priority == ePriority.Low))
                    return null;
                if (_units.Count >= _unitNum && !File.Exists(newest.fileFullPath) && (IsListOld || IsListed(newest)))
                    return null;
                _queue[priority].RemoveAt(_queue[priority].Count - 1);
                return newest;
            }
        return null;
    }
}
