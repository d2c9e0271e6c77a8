namespace Veylorn;

public sealed partial class AssetBundleManager
{
    /// <summary>An asset that somebody waits for.</summary>
    sealed class LoadInfo(Type fileType, string filePath, string fileName, ePriority priority)
    {
        public Type fileType { get; } = fileType;
        /// <summary>As in "Bundle/Card_Icon".</summary>
        public string filePath { get; } = filePath;
        public string fileName { get; } = fileName;
        public ePriority priority { get; } = priority;

        /// <summary>Stays in memory when the scene ends.</summary>
        public bool isStatic { get; set; }
        /// <summary>The player is not asked when the download fails.</summary>
        public bool ignoreError { get; init; }
        /// <summary>The bundle need only be on the device.</summary>
        public bool reqDownloadOnly { get; set; }
        /// <summary>Nobody wants it any more, but it is already being loaded.</summary>
        public bool reqRelease { get; set; }
        /// <summary>The server can't deliver it; the game's own asset must do.</summary>
        public bool IsGivenUp { get; set; }
        public int try_count { get; set; }
        /// <summary>How often the server had no such file, or gave a wrong one.</summary>
        public int Refusals { get; set; }
        /// <summary>Read, but only the game's own thread may open it.</summary>
        public BundleFile? Bundle { get; set; }
        public Action<AssetInfo>? _callbackFunc;

        /// <summary>The folder on the server.</summary>
        public string Folder => FolderOf(filePath);
        public string FullName => $"{filePath}/{fileName}";
        public string? fileFullPath => LocalPath(filePath, fileName);

        public bool IsFor(string name, string? path) => fileName == name && (path is null || path == filePath);
    }

    static string FolderOf(string path) => path.Replace("Bundle/", "");

    /// <summary>None for names that lead out of the bundles' folder.</summary>
    static string? LocalPath(string path, string name) => BundleFolder.PathOf(FolderOf(path), name + BundleExt);
}
