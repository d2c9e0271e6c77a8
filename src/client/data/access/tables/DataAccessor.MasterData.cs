/*
 * Loads the constants, the shipped rows, the file lists and two update times, and joins the quests
 * once their tables are in. The MasterLoad delegates share one pattern: started hears the result
 * code and gets the background task, if there is one, and filled hears how that work ended. Both
 * ways of fetching the file list use CheckFileList for its form and StoreFileList to take it over.
 * The store objects in DataManager receive the data.
 */
namespace Veylorn;

// What a login loads beside the game tables.
public sealed partial class DataAccessor
{
    /// <summary>
    /// A field initializer can't use the instance being built, so each delegate looks up
    /// DataManager.accessor when it is called.
    /// </summary>
    public readonly MasterLoad
        getMasterData = (started, filled) => DataManager.accessor.StartRoutine(ReadArchive(started, filled)),
        getMasterQuestDataFinalize = (started, filled) => DataManager.accessor.StartRoutine(FinishQuests(started, filled)),
        getConstConfig = (started, filled) => DataManager.accessor.StartRoutine(provider!.masterDataGet(table =>
        {
            var result = getAPIResult(table);
            if (result == DP_RESULT.OK)
                dispatchServerData(table);
            // After a failure started gets no task and filled is not called, so a caller must not
            // wait for it.
            started(result, result == DP_RESULT.OK ? MasterWorker.Run(() =>
            {
                // Both calls write to the same config from the same table; FromJSONDictionary
                // comes second and has the last word.
                Json.ToObject(DataManager.config, table);
                DataManager.config.FromJSONDictionary(table!);
            }, filled) : null);
        }, "const", 0, null)),
        getMasterFileList2 = (started, filled) => DataManager.accessor.StartRoutine(provider!.getDeliverList((list, hash) =>
        {
            var result = CheckFileList(list);
            started(result, result == DP_RESULT.OK ? MasterWorker.Run(() =>
            {
                // The work given to Run returns nothing, so a refusal can reach filled only as an
                // exception.
                if (StoreFileList(list!, hash) != DP_RESULT.OK)
                    throw new InvalidDataException("The list of downloadable files can't be used.");
            }, filled) : null);
        }, ErrorRetry.Infinite));

    /// <summary>The rows that ship with the game. Both callbacks come on the main thread, with the same code.</summary>
    static IEnumerator ReadArchive(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled)
    {
        // Cleared here, before the worker starts, so that the clearing can't run into the filling
        // below.
        DataManager.chara.clearAB();
        DataManager.skill.clearAB();
        DataManager.bossparameter.clearAB();
        DataManager.superterAbility.clearAB();

        // The worker's last callback may replace this code; it is read only after the worker has
        // completed.
        var result = DP_RESULT.OK;
        var worker = MasterWorker.Run(() =>
        {
            // If Read gives null, the four stores get no rows and the work ends without an
            // exception. A missing file is different: ReadAllBytes throws.
            if (VeylornArchiveData.Read(File.ReadAllBytes(Path.Combine(Templates.Folder, "veylorn.dat"))) is not { } archive)
                return;
            DataManager.chara.FromScriptableObject(archive);
            DataManager.skill.FromScriptableObject(archive);
            DataManager.bossparameter.FromScriptableObject(archive);
            DataManager.superterAbility.FromScriptableObject(archive);
        }, code => result = code);
        // Looks once per frame, so the game goes on while the file is read.
        while (!worker.IsCompleted)
            yield return null;
        // The work is already over, so there is no task to hand out, and filled follows at once.
        started(result, null);
        filled?.Invoke(result);
    }

    /// <summary>Joins the quests with characters and episodes; all their tables must be there.</summary>
    static IEnumerator FinishQuests(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled)
    {
        // Nothing is fetched here, so the start counts as OK; a failure in the joining shows only
        // in filled.
        started(DP_RESULT.OK, MasterWorker.Run(() =>
        {
            // Must come before the merge, which reads the quests that this call completes.
            DataManager.quest.QuestDataFinalize();
            DataManager.episode.mergeQuestInfo(DataManager.quest);
        }, filled));
        // Makes the method an iterator, as StartRoutine needs an IEnumerator; there is nothing to
        // wait for.
        yield break;
    }

    /// <summary>The quests with all lines of their dramas, for development.</summary>
    public void getDebugQuestMaster(Action<DP_RESULT, QuestMaster[]?> callback) =>
        StartRoutine(provider!.masterDataGet(table =>
        {
            // Catches a null table as well as a missing or malformed list, so the rows below are
            // there to be read.
            if (table?.GetValueOrDefault("questinfo") is not List<object?> rows)
            {
                DebugUtils.LogError("クエスト情報が異常です");
                callback(DP_RESULT.ERR_DATA_MISMATCH, null);
                return;
            }
            var quests = Json.ReadRows<QuestMaster>(table, "questinfo")!;
            // Pairs each quest with its raw row by position, so both lists must keep the same
            // order. A quest without a drama is passed over.
            foreach (var (quest, row) in quests.Zip(rows))
                quest.drama?.dramadata = ReadChapters(quest.drama.chapter_list, row);
            callback(DP_RESULT.OK, quests);
        }, "questinfo", 0, null));

    /// <summary>The lines of each chapter; none for one without.</summary>
    static string?[]?[] ReadChapters(string[]? names, object? row)
    {
        // Child gives null for a missing key or a parent that is not an object, so a broken row
        // yields chapters without lines and no exception.
        var chapters = Child(Child(row, "drama"), "chapter_data_list");
        // The result follows the order and length of names: for ["a", "b"] with data only for "a",
        // it has two entries, and the second is null.
        return [.. (names ?? []).Select(name => Json.ToObjectArray2<string>(Child(chapters, name)))];

        static object? Child(object? of, string key) => (of as Dictionary<string, object?>)?.GetValueOrDefault(key);
    }

    /// <summary>Fetches the list of files that the server offers, unless it was fetched within the last minute.</summary>
    public Routine getMasterFileList(Action<DP_RESULT> callback, int retryMode) =>
        StartRoutine(provider!.getDeliverList((list, hash) =>
        {
            var result = CheckFileList(list);
            callback(result == DP_RESULT.OK ? StoreFileList(list!, hash) : result);
        }, retryMode));

    /// <summary>
    /// Gives the answer's own error if it has one, and ERR_DATA_MISMATCH for a good answer without
    /// "files". StoreFileList may only be called after an OK from here.
    /// </summary>
    static DP_RESULT CheckFileList(Dictionary<string, object?>? list)
    {
        var result = getAPIResult(list);
        if (result != DP_RESULT.OK || list!.ContainsKey("files"))
            return result;
        DebugUtils.LogError("ファイルリストの構造が異常です。");
        return DP_RESULT.ERR_DATA_MISMATCH;
    }

    /// <summary>
    /// Hands the list and its hash to DataManager.file and returns that verdict. The time noted is
    /// the server's, not the device's; without a known version none is noted.
    /// </summary>
    static DP_RESULT StoreFileList(Dictionary<string, object?> list, string hash)
    {
        var result = DataManager.file.processServerBundleFileList(list, hash);
        // Only a list that was taken counts as fresh.
        if (result == DP_RESULT.OK)
            DataManager.gameinfo.version?.bundleinfo = DataManager.getServerTime();
        return result;
    }

    /// <summary>The files that the tutorial needs, as "folder/name".</summary>
    public void getTutorialBundleFiles(Action<DP_RESULT, List<string>> callback) =>
        StartRoutine(provider!.getTutorialFiles(list =>
        {
            // Stays empty, never null, when the list is refused. A folder "voice" with the name
            // "a.bin" gives "voice/a.bin", and only paths that BundleFolder.IsInside accepts are
            // added.
            var files = new List<string>();
            var result = CheckFileList(list);
            if (result == DP_RESULT.OK)
                foreach (var (folder, names) in list!["files"] as Dictionary<string, object?> ?? [])
                    files.AddRange((names as List<object?> ?? []).Select(name => $"{folder}/{Json.ToConvertString(name)}").Where(BundleFolder.IsInside));
            callback(result, files);
        }));

    /// <summary>When the pages kept by the web viewer were last renewed. A failure keeps the known time.</summary>
    public void GetWebViewCacheClearTime(Action<DP_RESULT> callback) =>
        StartRoutine(provider!.RequestWebViewCacheTime(page =>
        {
            // A missing page or field gives null here, so the old time is written back; the
            // callback hears OK either way.
            DataManager.session.LatestWebViewCacheTime = WholeNumber(page?.GetValueOrDefault("unixtime")) ?? DataManager.session.LatestWebViewCacheTime;
            callback(DP_RESULT.OK);
        }));

    /// <summary>When the terms of use last changed. A failure keeps the known time.</summary>
    public void GetRegulationsUpdateTime(Action<DP_RESULT> callback) =>
        StartRoutine(provider!.RequestRegulationUpdateTime(page =>
        {
            // Works like the cache time above: without a readable number the old value stays, and
            // the caller is not told of it.
            DataManager.session.LatestRegulationUpdateTime = WholeNumber(page?.GetValueOrDefault("unixtime")) ?? DataManager.session.LatestRegulationUpdateTime;
            callback(DP_RESULT.OK);
        }));
}
