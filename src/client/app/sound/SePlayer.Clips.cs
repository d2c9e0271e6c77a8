namespace Veylorn;

// Where the sounds come from, and the effects that wait for each other.
public sealed partial class SePlayer
{
    const string Folder = "Bundle/SE";

    /// <summary>Effects of the whole game, which stay in memory, and those that need only be on the device. The template names them.</summary>
    string[] _seSearchList = [], _seDownloadList = [];

    readonly Dictionary<string, AudioClip> _kept = [], _seCacheList = [];
    readonly Queue<string> _seQueue = [];
    bool _playQueue;
    float _counter;

    /// <summary>The sound of an effect, from its bundle if the device has it, else the game's own.</summary>
    public AudioClip? GetSE(string cue)
    {
        if (_kept.TryGetValue(cue, out var clip) || _seCacheList.TryGetValue(cue, out clip))
            return clip;
        clip = AssetBundleManager.Get().GetObjectImmediate<AudioClip>(cue, Folder) ?? Resources.Load<AudioClip>("Sound/SE/" + cue);
        if (clip is not null)
            (_seSearchList.Contains(cue) ? _kept : _seCacheList)[cue] = clip;
        return clip;
    }

    /// <summary>Fetches the bundles of the effects that the template names.</summary>
    public void loadSEData()
    {
        // Also those in memory: the title has played the game's own, and the server may have others.
        foreach (var cue in _seSearchList.Concat(_seDownloadList))
            AssetBundleManager.Get().DownloadRequest(typeof(AudioClip), Folder, cue);
    }

    /// <summary>Takes the fetched effects into memory.</summary>
    public void finishLoadSEData()
    {
        foreach (var cue in _seSearchList)
            if (AssetBundleManager.Get().GetObjectImmediate<AudioClip>(cue, Folder) is { } clip)
                _kept[cue] = clip;
    }

    /// <summary>Forgets the effects of the scene that ends.</summary>
    public void flashCacheSEData() => _seCacheList.Clear();

    /// <summary>Adds an effect to those that play one after another. A queue that plays already gives way to a new one.</summary>
    public void AddSEQueue(string cue)
    {
        if (_playQueue)
            _seQueue.Clear();
        _playQueue = false;
        _seQueue.Enqueue(Valid(cue));
    }

    /// <summary>Plays the queue, at full volume.</summary>
    public void PlaySEQueue() => (_playQueue, _counter) = (_seQueue.Count > 0, 0);

    void AdvanceQueue()
    {
        if (!_playQueue)
            return;
        if (_counter <= 0 && _seQueue.TryDequeue(out var cue))
            _counter = LengthOf(PlayAudioClip2D(GetSE(cue), cue, 1, false));
        _playQueue = _seQueue.Count > 0;
        _counter -= Time.Delta;
    }
}
