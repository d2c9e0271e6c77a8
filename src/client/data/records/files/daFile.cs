namespace Veylorn;

/// <summary>The server's list of downloadable asset bundles, with the SHA-1 of each.</summary>
public sealed partial class daFile
{
    /// <param name="_file">Directory and name.</param>
    /// <param name="_hash">40 lowercase hexadecimal digits.</param>
    /// <param name="_size">Bytes; 0 when the list doesn't tell.</param>
    public sealed record serverHashData(string _file, string _hash, int _size);

    // Keys and files in the same order, so that a lookup compares texts only. Replaced whole by each new list.
    sealed record FileList(string MasterHash, string[] Keys, serverHashData[] Files);

    const string BundleEnding = ".bdl";

    volatile FileList _list = new("", [], []);
    volatile bool _needListUpdate = true;

    /// <summary>The list must be fetched again before it can be trusted.</summary>
    public bool needFilelistUpdate { get => _needListUpdate; set => _needListUpdate = value; }

    public string ServerMasterHash => _list.MasterHash;
    public int serverBundleFiles => _list.Files.Length;
    public int numFiles => serverBundleFiles;

    /// <summary>Takes over a fetched list. A damaged one changes nothing and is fetched again.</summary>
    public DP_RESULT processServerBundleFileList(Dictionary<string, object?>? filelist, string? hash)
    {
        DebugUtils.Assert(filelist is not null, "processServerBundleFileList() filelist is null.");
        DebugUtils.Assert(hash is not null, "processServerBundleFileList() hash is null.");
        if (filelist is null || hash is null || ReadFiles(filelist) is not { } files)
        {
            _needListUpdate = true;
            return DP_RESULT.ERR_DATA_MISMATCH;
        }
        Array.Sort(files, (a, b) => string.CompareOrdinal(a._file, b._file));
        _list = new(hash, Array.ConvertAll(files, file => file._file), files);
        _needListUpdate = false;
        return DP_RESULT.OK;
    }

    /// <summary>True when the list must be fetched again.</summary>
    public bool checkServerHash(string hash)
    {
        if (hash != ServerMasterHash)
            _needListUpdate = true;
        return _needListUpdate;
    }

    public bool isServerFileExists(string? path, string? name)
    {
        if (string.IsNullOrEmpty(path) || string.IsNullOrEmpty(name))
            return false;
        return Find($"{path}/{name}{(name.EndsWith(BundleEnding, StringComparison.Ordinal) ? "" : BundleEnding)}") is not null;
    }

    /// <summary>Only a script turns it off: its server lists no hashes, so that it need not draw every picture first.</summary>
    public static bool ComparesHashes { get; set; } = true;

    public SHA1COMP checkSHA1(string path, string name, string srcSHA1, ref string list_hash)
    {
        if (_needListUpdate)
            return SHA1COMP.SUM_ERROR;
        if (Find($"{path}/{name}") is not { } file)
            return SHA1COMP.NOT_INLIST;
        list_hash = file._hash;
        return file._hash == srcSHA1 || !ComparesHashes ? SHA1COMP.SUM_OK : SHA1COMP.SUM_ERROR;
    }

    public bool isFileHashValid(string key, ReadOnlySpan<byte> bytes) => isFileHashValid(key, CalcSHA1.CheckData(bytes));

    public bool isFileHashValid(string key, string sha1) => Find(key) is { } file && (file._hash == sha1 || !ComparesHashes);

    serverHashData? Find(string key)
    {
        var list = _list;
        var at = Array.BinarySearch(list.Keys, key, StringComparer.Ordinal);
        return at < 0 ? null : list.Files[at];
    }

    static serverHashData[]? ReadFiles(Dictionary<string, object?> filelist)
    {
        if (filelist.GetValueOrDefault("files") is not Dictionary<string, object?> directories)
            return null;
        var files = new List<serverHashData>();
        foreach (var (directory, content) in directories)
        {
            if (content is not Dictionary<string, object?> names)
                return Refuse(directory);
            foreach (var (name, value) in names)
            {
                var file = $"{directory}/{name}";
                if (!BundleFolder.IsInside(file))
                    return Refuse(file);
                if (value is string hash)
                    files.Add(new(file, hash, 0));
                else if (value is List<object?> and [string listed, int size, ..])
                    files.Add(new(file, listed, size));
                else
                    return Refuse(file);
            }
        }
        return [.. files];

        static serverHashData[]? Refuse(string entry)
        {
            DebugUtils.LogError($"The list of downloadable files has a bad entry: {entry}");
            return null;
        }
    }
}
