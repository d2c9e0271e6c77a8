/*
 * Compares the server's file list with what lies on the device, and keeps the time from which the
 * next advice to download is reckoned. Both public searches draw on one lazy iterator, which
 * filters by directory, checks each file and reports its progress through the FileScan. The full
 * search runs it to the end and adds up sizes, while the count stops as soon as the limit is
 * passed.
 */
using System.Globalization;

namespace Veylorn;

// What is missing on the device, and the advice to download it.
public sealed partial class daFile
{
    public const int ShowDownloadDialogMinRank = 5;
    public const string AdviceBundleDownloadPrefsName = "BundleDownloadCheckDialog";

    /// <summary>What a file holds is told by the first of these parts in its path.</summary>
    static readonly (string Part, BundleAssetKind Kind)[] Kinds =
    [
        ("Character", BundleAssetKind.Object), ("Weapon", BundleAssetKind.Object),
        ("Voice", BundleAssetKind.Sound), ("BGM", BundleAssetKind.Sound), ("SE", BundleAssetKind.Sound),
        ("Motion", BundleAssetKind.Motion), ("", BundleAssetKind.Picture),
    ];

    /// <summary>The listed files that are missing under the base path or, when asked, have another content.</summary>
    public List<string> getNonExistFileList(
        string[]? includeDirectories, string[]? excludeDirectories, string basePath, FileScan scan, bool checkHash)
    {
        var missing = new List<string>();
        foreach (var file in MissingFiles(includeDirectories, excludeDirectories, basePath, checkHash, scan))
        {
            missing.Add(file._file);
            scan.AddSize(file._size);
        }
        // The index also counts skipped files, but Max doesn't. With 10 files and 3 of them
        // skipped, the last index is 9 and Max is 7, so this line makes the two meet. It also runs
        // after an early stop, when the result holds only what was found so far.
        scan.Index = scan.Max;
        return missing;
    }

    /// <summary>Whether more than <paramref name="limit"/> files are missing.</summary>
    public bool getNonExistFileListCount(string[]? includeDirectories, string[]? excludeDirectories, bool checkHash, int limit) =>
        MissingFiles(includeDirectories, excludeDirectories, FileLoader.GetDocumentsPath() + "/Bundle/", checkHash, new())
            .Skip(limit).Any();

    /// <summary>
    /// Nothing runs until a caller enumerates. With a limit of 3, the count ends at the fourth
    /// missing file and checks none after it.
    /// </summary>
    IEnumerable<serverHashData> MissingFiles(
        string[]? include, string[]? exclude, string basePath, bool checkHash, FileScan scan)
    {
        // A new list replaces the old one whole, so this local keeps the scan on one array even if
        // that happens midway.
        var files = _list.Files;
        scan.Max = files.Length;
        for (var i = 0; i < files.Length && !scan.IsStopped; i++)
        {
            scan.Index = i;
            // The directory is everything before the last slash and must equal an entry exactly:
            // "Voice/a/x.bdl" gives "Voice/a", which the entry "Voice" doesn't match.
            var directory = files[i]._file[..files[i]._file.LastIndexOf('/')];
            // A null include list admits every directory and an empty one none. A directory in
            // both lists is left out.
            if (include?.Contains(directory) == false || exclude?.Contains(directory) == true)
                scan.Skip();
            else if (IsMissing(basePath + files[i]._file, checkHash ? files[i]._hash : null))
                yield return files[i];
        }
    }

    static bool IsMissing(string path, string? hash)
    {
        // Without a hash, being there is enough and the content isn't read.
        if (hash is null)
            return !File.Exists(path);
        try
        {
            return CalcSHA1.CheckFile(path) != hash;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // One unreadable file counts as missing and doesn't end the whole scan.
            DebugUtils.LogError($"{path} can't be read and is downloaded again: {e.Message}");
            return true;
        }
    }

    /// <summary>
    /// The order of the table decides, not the place in the path: "Motion/Weapon/x" is an Object,
    /// because Weapon is listed before Motion. The empty part at the end fits every path, so First
    /// always finds a kind.
    /// </summary>
    public static BundleAssetKind getTypeByPath(string path) =>
        Kinds.First(kind => path.Contains(kind.Part, StringComparison.Ordinal)).Kind;

    /// <summary>Megabytes with one decimal, and never 0 for a file that has a size.</summary>
    public static float GetFileSizeFromBToMB(long size) =>
        size > 0 ? MathF.Max(0.1f, MathF.Round(size / 1_000_000f, 1)) : 0;

    public static string GetFileSizeStringFromBToMB(long size) =>
        GetFileSizeFromBToMB(size).ToString("N1", CultureInfo.InvariantCulture);

    /// <summary>
    /// A stored 0 makes the advice due at once. Otherwise the end of the interval counts as over:
    /// saved at 1000 with an interval of 600, it is due from 1600.
    /// </summary>
    public static bool IsOverTimeAdviceBundleDownload(int interval) =>
        LocalSettings.GetInt(AdviceBundleDownloadPrefsName) is var last
        && (last == 0 || DataManager.getServerTime() >= last + interval);

    public static void SavePrefsAdviceBundleDownload(int time) => LocalSettings.Set(AdviceBundleDownloadPrefsName, time);

    public static void ClearPrefsAdviceBundleDownload() => LocalSettings.Delete(AdviceBundleDownloadPrefsName);
}
