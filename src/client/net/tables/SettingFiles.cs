using System.Diagnostics;

namespace Veylorn;

/// <summary>
/// Makes the game ready after a login: loads all game tables and what stands beside them, a few at a time. The title calls
/// <see cref="Update2"/> once a frame until it answers <see cref="State2.Done"/>. A failure stops everything, tells the player
/// once, and begins anew.
/// </summary>
public sealed class SettingFiles
{
    public enum State2 { ExecWork, WaitFileDownload, RetryWait, ShowError, Done }

    const int MasterParallelReadMax = 3;

    /// <summary>Tables that lie on the device are ready at once. This much of a frame goes to them; the rest keeps the bar moving.</summary>
    static readonly TimeSpan FrameShare = TimeSpan.FromMilliseconds(15);

    /// <summary>How many loads there are in all.</summary>
    public static readonly int stepMax = MasterTable.All.Length;

    sealed class Work(MasterTable table)
    {
        public readonly MasterTable Table = table;
        public Routine? Loading;
        public Task? Worker;
        public DP_RESULT Result;
        public bool IsStarted;
        // Set last, and from a worker.
        public volatile bool IsFinished;

        public bool IsRunning => IsStarted && !IsFinished;

        public void Start()
        {
            IsStarted = true;
            Loading = Table.Load(DataManager.accessor)(Started, Finish);
        }

        void Started(DP_RESULT result, Task? worker)
        {
            Worker = worker;
            // The list of files is not fetched twice within a minute; the one at hand is good then.
            if (result == DP_RESULT.ERR_API_NOT_MODIFIED && Table.Name == "files")
                Finish(DP_RESULT.OK);
            else if (result != DP_RESULT.OK && worker is null)
                Finish(result);
        }

        void Finish(DP_RESULT result)
        {
            if (IsFinished)
                return;
            Result = MasterTable.Spare.Contains(Table.Name) ? DP_RESULT.OK : result;
            IsFinished = true;
        }

        /// <summary>A load that broke off on the way will never report.</summary>
        public void Check()
        {
            if (IsRunning && Loading is { HasFailed: true })
                Finish(DP_RESULT.ERR_UNKNOWN);
        }
    }

    readonly bool _isNewGame;
    Work[] _works = [];
    State2 _state;

    /// <param name="isNewGame">The end then waits for the files that are still on their way.</param>
    public SettingFiles(bool isNewGame)
    {
        _isNewGame = isNewGame;
        Init();
    }

    public int FinishWorkNum => _works.Count(work => work.IsFinished);

    void Init()
    {
        _works = Array.ConvertAll(MasterTable.All, table => new Work(table));
        _state = State2.ExecWork;
    }

    public State2 Update2()
    {
        switch (_state)
        {
            case State2.ExecWork:
                Load();
                break;

            case State2.WaitFileDownload when !AssetBundleManager.Get().isLoadRequestFile():
                Finish();
                break;

            case State2.RetryWait when _works.All(work => work.Worker is not { IsCompleted: false }):
                _state = State2.ShowError;
                ShowError(FirstFailure()!.Value);
                break;
        }
        return _state;
    }

    void Load()
    {
        StartDue();
        foreach (var work in _works)
            work.Check();
        if (FirstFailure() is not null)
        {
            foreach (var work in _works)
                work.Loading?.Stop();
            _state = State2.RetryWait;
        }
        else if (_works.All(work => work.IsFinished))
        {
            _state = State2.WaitFileDownload;
            if (!_isNewGame)
                Finish();
        }
    }

    void StartDue()
    {
        var begin = Stopwatch.GetTimestamp();
        foreach (var work in _works)
        {
            if (_works.Count(other => other.IsRunning) >= MasterParallelReadMax || !Workers.AreHeld && Stopwatch.GetElapsedTime(begin) > FrameShare)
                return;
            if (!work.IsStarted && work.Table.After.All(name => _works.Any(other => other.Table.Name == name && other.IsFinished)))
                work.Start();
        }
    }

    /// <summary>In the order of the loads, not of time, so that the player is told the same each time.</summary>
    DP_RESULT? FirstFailure()
    {
        foreach (var work in _works.TakeWhile(work => work.IsFinished))
            if (work.Result != DP_RESULT.OK)
                return work.Result;
        return null;
    }

    void Finish()
    {
        _state = State2.Done;
        DataManager.skill.initSkillParameter();
        AppInit.CleanupMemory();
    }

    void ShowError(DP_RESULT result)
    {
        WebClient.isServerError(result);
        switch (result)
        {
            // Only a new login helps; the same loads would fail for ever.
            case DP_RESULT.ERR_API_INVALID_SESSION:
                throw new ReturnToTitleException();

            case DP_RESULT.ERR_API_MAINTENANCE or DP_RESULT.ERR_API_APPLICATION_CLOSE:
                SequenceManager.SetErrorWindow(
                    _ => Restart(), AppInit.serverErrorMsg, "重試", "", AppInit.serverErrorTitle, AppInit.serverErrorWeb, AppInit.serverErrorWebUrl);
                break;

            case DP_RESULT.ERR_API_INVALID_VERSION:
                SequenceManager.SetErrorWindow(_ =>
                {
                    NativePlugin.OpenPage(AppInit.StoreURL);
                    // There is no way on with this version: the window comes again.
                    _state = State2.RetryWait;
                }, AppInit.serverErrorMsg, "往" + AppInit.StoreName);
                break;

            default:
                SequenceManager.SetErrorWindow(_ => Restart(), "【資料取得錯誤】\n無法進行資料更新。\n請過一會兒後再重新嘗試", "重試");
                break;
        }
    }

    void Restart()
    {
        // The server's words were about this failure, not the next.
        AppInit.ClearServerError();
        Init();
    }

    /// <summary>The last load: asks for music, effects and the texts of the loading screen, and waits for none of them.</summary>
    internal static Routine RequestResources(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled)
    {
        SoundManager.GetBgmPlayer().loadBGMTable();
        SoundManager.GetSePlayer().loadSEData();
        foreach (var text in new[] { "tips", "story" })
            AssetBundleManager.Get().LoadRequest(typeof(string), "Bundle/Tips", text);
        started(DP_RESULT.OK, null);
        filled?.Invoke(DP_RESULT.OK);
        return DataManager.accessor.StartRoutine(Array.Empty<object>().GetEnumerator());
    }
}
