/*
 * Checks the list of bundles that daFile keeps from the server and compares with the files on
 * disk. Load feeds it a list together with a hash; the tests then ask whether a new list is
 * needed, whether a file is listed and matches, and which files a scan finds missing. The files
 * written for a scan go to a temporary folder of the test's own, and the list itself is shared
 * static state.
 */
namespace Veylorn.Tests;

public sealed class FileListTests : RecordTest
{
    const string Sha = "a9993e364706816aba3e25717850c26c9cd0d89d"; // of "abc"

    /// <summary>
    /// The slash at the end matters, because paths are made by plain joining.
    /// </summary>
    readonly string _folder = Directory.CreateTempSubdirectory("veylorn").FullName + "/";

    static daFile Files => DataManager.file;

    public override void Dispose()
    {
        Directory.Delete(_folder, recursive: true);
        base.Dispose();
    }

    static DP_RESULT Load(string files, string hash = "new") =>
        Files.processServerBundleFileList(Table($$"""{"res": 0, "files": {{files}} }"""), hash);

    [Fact]
    public void The_list_answers_for_its_files()
    {
        var listed = "";
        // Without a list, even an empty hash calls for a download, and a checksum cannot be judged
        // at all.
        Assert.True(Files.checkServerHash(""));
        Assert.Equal(SHA1COMP.SUM_ERROR, Files.checkSHA1("Weapon", "w1.bdl", Sha, ref listed));

        // An entry is either a pair of checksum and size or a bare checksum; both count as files.
        Assert.Equal(DP_RESULT.OK, Load($$"""{"Weapon": {"w1.bdl": ["{{Sha}}", 3]}, "SE": {"x.bdl": "00"} }"""));
        Assert.Equal((2, false, true), (Files.serverBundleFiles, Files.checkServerHash("new"), Files.isServerFileExists("Weapon", "w1")));
        Assert.True(Files.isServerFileExists("Weapon", "w1.bdl") && !Files.isServerFileExists("", "w1") && !Files.isServerFileExists("Weapon", "w2"));
        Assert.Equal(SHA1COMP.SUM_OK, Files.checkSHA1("Weapon", "w1.bdl", Sha, ref listed));
        // isServerFileExists accepts a name without its extension, but checkSHA1 wants the exact
        // one. After this miss the variable still holds the checksum from the call before.
        Assert.Equal(SHA1COMP.NOT_INLIST, Files.checkSHA1("Weapon", "w1", Sha, ref listed));
        Assert.Equal(Sha, listed);
        Assert.True(Files.isFileHashValid("Weapon/w1.bdl", "abc"u8) && !Files.isFileHashValid("SE/x.bdl", "abc"u8));
        Assert.True(Files.checkServerHash("newer"));
    }

    [Fact]
    public void Attackers_stand_still_where_the_server_has_no_other_picture_of_them()
    {
        // Only character 7015 has a listed picture under the longer name, so character 2 gets the
        // plain one with five digits.
        Load("""{"Trimmed_Whole": {"cha_2d_whole_1107015.bdl": "00"}}""");

        Assert.Equal(("cha_2d_whole_1107015", "cha_2d_whole_00002"), (CharaPicture.Attacking(7015), CharaPicture.Attacking(2)));
    }

    /// <summary>
    /// The rows fail by a number in place of an entry, a size that is no number, a folder and a
    /// file name that lead out of their place, and a list that is no object.
    /// </summary>
    [Theory]
    [InlineData("""{"Weapon": {"w2.bdl": 5}}""")]
    [InlineData("""{"Weapon": {"w2.bdl": ["00", "big"]}}""")]
    [InlineData("""{"..": {"w2.bdl": "00"}}""")]
    [InlineData("""{"Weapon": {"../../w2.bdl": "00"}}""")]
    [InlineData("5")]
    public void A_bad_list_changes_nothing_and_is_fetched_again(string files)
    {
        Load("""{"Weapon": {"w1.bdl": "00"}}""", "old");
        Assert.Equal(DP_RESULT.ERR_DATA_MISMATCH, Load(files));
        // The earlier list and its hash survive in full. Even so the old hash now asks for a
        // download, where a successful load with the same hash would not.
        Assert.Equal(("old", 1, true), (Files.ServerMasterHash, Files.serverBundleFiles, Files.checkServerHash("old")));
    }

    [Fact]
    public void A_scan_finds_what_is_missing_or_stale()
    {
        // One file matches, one is there with other contents, one is absent, and Voice is excluded
        // in the scan below.
        Load($$"""{"Weapon": {"good": ["{{Sha}}", 3], "stale": ["00", 20], "gone": ["00", 100]}, "Voice": {"v": "00"} }""");
        Directory.CreateDirectory(_folder + "Weapon");
        File.WriteAllText(_folder + "Weapon/good", "abc");
        File.WriteAllText(_folder + "Weapon/stale", "abc");

        var scan = new FileScan();
        Assert.Equal(["Weapon/gone", "Weapon/stale"], Files.getNonExistFileList(null, ["Voice"], _folder, scan, checkHash: true));
        // Size adds up only what must be fetched, 20 + 100, while the count covers the three files
        // looked at. The result above is in order of name, though stale is listed before gone.
        Assert.Equal((120, 3, 3), (scan.TotalSize, scan.Max, scan.Index));
        // The first argument limits the scan to the named folders and null means no limit, so an
        // unknown folder leaves nothing to look at.
        Assert.Empty(Files.getNonExistFileList(["None"], null, _folder, scan = new(), checkHash: true));
        Assert.Equal(0, scan.Max);
    }

    [Fact]
    public void A_file_in_use_is_missing_and_the_scan_goes_on()
    {
        Load("""{"Weapon": {"a": "00", "b": "00"}}""");
        Directory.CreateDirectory(_folder + "Weapon");
        // Opened without sharing, the file cannot be read for its checksum. It counts as missing,
        // one error is logged, and b is still reached.
        using (File.Open(_folder + "Weapon/a", FileMode.Create, FileAccess.Write, FileShare.None))
            Assert.Equal(["Weapon/a", "Weapon/b"], Files.getNonExistFileList(null, null, _folder, new(), checkHash: true));
        Assert.Single(Errors);
    }

    [Fact]
    public void Advice_begins_above_its_limit()
    {
        Load($$"""{"Unheard": { {{string.Join(',', Enumerable.Range(0, 31).Select(i => $"\"f{i}\": \"00\""))}} } }""");
        // With 31 files missing, a limit of 30 is exceeded but one of 31 is not.
        Assert.True(Files.getNonExistFileListCount(["Unheard"], null, false, 30));
        Assert.False(Files.getNonExistFileListCount(["Unheard"], null, false, 31));
    }

    /// <summary>
    /// A megabyte is 1,000,000 bytes here. A single byte still shows as 0.1, so that only nothing
    /// at all reads 0.0, and 1.25 becomes 1.2.
    /// </summary>
    [Theory]
    [InlineData(0, "0.0")]
    [InlineData(1, "0.1")]
    [InlineData(1_250_000, "1.2")]
    [InlineData(1_234_500_000, "1,234.5")]
    public void Sizes_are_megabytes(long bytes, string text) => Assert.Equal(text, daFile.GetFileSizeStringFromBToMB(bytes));

    /// <summary>
    /// Voice inside a longer folder name does not make a bundle sound, while a folder below Motion
    /// still counts as motion.
    /// </summary>
    [Theory]
    [InlineData("Bundle/Weapon_Voice", BundleAssetKind.Object)]
    [InlineData("Bundle/BGM", BundleAssetKind.Sound)]
    [InlineData("Bundle/Motion/l", BundleAssetKind.Motion)]
    [InlineData("Bundle/Banner", BundleAssetKind.Picture)]
    public void Folders_tell_what_a_bundle_holds(string path, BundleAssetKind kind) => Assert.Equal(kind, daFile.getTypeByPath(path));
}
