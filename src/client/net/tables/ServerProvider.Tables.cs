using System.Text;

namespace Veylorn;

// The game tables: from this device while the server's version is the same, else from the server.
public sealed partial class ServerProvider
{
    /// <summary>Most tables are read or kept in less. Waiting for them there and then saves the login a frame for each.</summary>
    const int FewMilliseconds = 4;

    // Characters and episodes go into the quests, so a change in them makes the quests anew.
    static readonly string[] QuestTables = ["charainfo", "episodeinfo", "v3_episodeinfo", "v4_episodeinfo"];
    static readonly string[] MissionTables = ["missionlist", "repeatmissionlist"];
    // Only a login loads these: the map can't change under the player, the settings have no version to compare, and what the
    // server lacks would look new at each check.
    static readonly string[] LoginTables = ["worldinfo", "v4_questroute", "const", .. MasterTable.Spare];

    bool _isChecking;
    // Stay until the player's progress in the new tables has come.
    bool _needQuestUpdate, _needMissionUpdate;

    /// <summary>Hands over a table, or {"res": code}, or none when it can't be used.</summary>
    /// <param name="serverVerTime">The server's version of the table; 0 fetches it in any case.</param>
    /// <param name="func">Changes the table before it is kept, on a worker.</param>
    public IEnumerator masterDataGet(Action<Dictionary<string, object?>?> resultCB, string dataName, int serverVerTime, Action<Dictionary<string, object?>>? func)
    {
        var path = MasterCache.PathOf(dataName);
        if (serverVerTime != 0 && File.Exists(path))
        {
            var reading = Workers.Run(() => MasterCache.Read(path, serverVerTime));
            if (!reading.Wait(FewMilliseconds))
                yield return reading;
            if (reading.Result is { } kept)
            {
                DataManager.SetLocalMasterVersion(dataName, serverVerTime);
                resultCB(kept);
                yield break;
            }
        }

        using var www = WebClient.Post(ServerHost, "/data/" + dataName, null, MasterTable.Spare.Contains(dataName) ? ErrorRetry.Never : ErrorRetry.Infinite);
        yield return www.WaitAPIResponse(processException: false);
        var table = www.jsonData;
        // An answer that tells of a failure is no table, and must not come back from the device later.
        if (DataAccessor.getAPIResult(table) == DP_RESULT.OK)
        {
            var keeping = Workers.Run(() => Keep(path, serverVerTime, www, func));
            if (!keeping.Wait(FewMilliseconds))
                yield return keeping;
            if (keeping.Result)
                DataManager.SetLocalMasterVersion(dataName, serverVerTime);
            else
                table = null;
        }
        resultCB(table);
    }

    /// <summary>Drops a table that turned out to be no good, so that the next load fetches it.</summary>
    public static void ForgetMasterData(string dataName)
    {
        MasterCache.Delete(MasterCache.PathOf(dataName));
        DataManager.SetLocalMasterVersion(dataName, 0);
    }

    /// <summary>The next start fetches all tables anew. One of them may have broken a screen, and would break it again.</summary>
    public static void ForgetTables()
    {
        foreach (var table in MasterTable.All)
            MasterCache.Delete(MasterCache.PathOf(table.Name));
    }

    static bool Keep(string path, int version, WebClient www, Action<Dictionary<string, object?>>? edit)
    {
        try
        {
            edit?.Invoke(www.jsonData!);
            MasterCache.Write(path, version, edit is null ? www.content : Encoding.UTF8.GetBytes(Json.Serialize(www.jsonData)));
            return true;
        }
        catch (Exception e)
        {
            DebugUtils.LogError($"Exception message:{e.Message}\n stack:{e.StackTrace}");
            return false;
        }
    }

    void TakeVersions(Dictionary<string, object?> versions)
    {
        var version = new VersionInfo();
        Json.ReadRow(version, versions);
        DataManager.gameinfo.version = version;
        if (version.servertime != 0)
            DataManager.setServerTime(version.servertime);
    }

    /// <summary>Loads the tables that an answer declares out of date, one after another.</summary>
    /// <param name="withProgress">Fetches the player's progress in them, too.</param>
    public IEnumerator CheckMaster(Dictionary<string, object?>? data, bool withProgress)
    {
        if (data?.GetValueOrDefault("mVer") is not Dictionary<string, object?> versions)
            yield break;
        // At once: after the wait for another answer's tables the server's clock would be wrong.
        TakeVersions(versions);
        // Two answers at once would fill the same store from two workers.
        while (_isChecking)
            yield return null;
        _isChecking = true;
        try
        {
            var old = MasterTable.All.Where(table => !LoginTables.Contains(table.Name) && IsOld(table.Name, versions)).ToList();
            var hasNewParts = false;
            foreach (var table in old.Where(table => QuestTables.Contains(table.Name)))
                yield return Reload(table, () => hasNewParts = true);
            if (hasNewParts || old.Any(table => table.Name == "questdigest"))
                foreach (var step in MasterTable.All.Where(table => table.Name is "questdigest" or "questfinalize"))
                    yield return Reload(step, () => _needQuestUpdate = true);
            foreach (var table in old.Where(table => table.Name != "questdigest" && !QuestTables.Contains(table.Name)))
                yield return Reload(table, () => AfterReload(table.Name));
            // Within the turn: whoever waits for it must not hear of quests without progress.
            if (withProgress && (_needQuestUpdate || _needMissionUpdate))
                yield return UpdateProgress();
        }
        finally
        {
            _isChecking = false;
        }
    }

    // What is no table has a version neither here nor there.
    static bool IsOld(string table, Dictionary<string, object?> versions) =>
        DataManager.GetLocalMasterVersion(table) != Json.ToConvertInt32(versions.GetValueOrDefault(table));

    static IEnumerator Reload(MasterTable table, Action filled)
    {
        var isAnswered = false;
        Task? worker = null;
        var loading = table.Load(DataManager.accessor)((_, fill) => (isAnswered, worker) = (true, fill), null);
        while (!isAnswered && !loading.IsDone)
            yield return null;
        // The session ended on the way: whoever waits here hears no more, either.
        if (loading.HasFailed)
            yield return loading;
        // A table that didn't come keeps its old version here, so the next answer tries again.
        if (worker is null)
            yield break;
        yield return worker;
        filled();
    }

    void AfterReload(string table)
    {
        _needMissionUpdate |= MissionTables.Contains(table);
        if (table == "skilllist")
            DataManager.skill.initSkillParameter();
        else if (table == "sympathy_skilllist")
            DataManager.sympathyAbility.initSympathyAbility();
    }
}
