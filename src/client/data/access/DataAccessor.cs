using System.Globalization;

namespace Veylorn;

/// <summary>
/// Every call to the game's server, one operation each, in files by subject. An operation says what goes over the wire and
/// what it does with the keys that are its own; <see cref="Send"/> does the rest:
/// <code>
/// public void GetStoryBuff(Action&lt;DP_RESULT> callback, int quest_id) => Send($"/buff/reward?quest_id={quest_id}", callback);
///
/// public void OpenCustomRoom(Action&lt;DP_RESULT> callback, int roomNo) =>
///     Send($"/interior/open_room", callback, form: new() { { "rid", roomNo } });
///
/// public void GetHeadquartersUserData(Action&lt;DP_RESULT> callback) =>
///     Send($"/head_quarter/get_home", callback, _ => DataManager.headquarters.UpdateRequest = false);
/// </code>
/// A callback that takes more than the result gets it from the reader:
/// <code>
/// FriendInfo? friend = null;
/// Send($"/friend/search?oid={id}", result => callback(result, friend), answer => friend = answer.Read&lt;FriendInfo>("friend"));
/// </code>
/// A reader may change <see cref="Answer.Result"/>. What a store still holds fresh is not asked for:
/// call back with <see cref="DP_RESULT.ERR_API_NOT_MODIFIED"/> and return. What every operation sends stands in its tests' table.
/// </summary>
public sealed partial class DataAccessor : Component
{
    static DataAccessor? _inst;
    static ServerProvider? _provider;

    readonly List<Routine> _calls = [];

    public static ServerProvider? provider => _provider ? _provider : null;

    /// <summary>An answer is awaited.</summary>
    public bool IsCalling => _calls.Exists(static call => !call.IsDone);

    protected override void OnCreate()
    {
        if (_inst is { IsDestroyed: false })
        {
            DebugUtils.AssertionFailed("DataAccessor が多重起動されています");
            return;
        }
        _inst = this;
        _provider = Add<ServerProvider>();
    }

    static void CheckInstance()
    {
        DebugUtils.AssertObject(_inst, "inst = NULL");
        DebugUtils.AssertObject(_provider, "prov = NULL");
    }

    /// <summary>
    /// Posts a request. When the answer is there, its nodes go into the stores, the reader takes the answer's own keys,
    /// and the callback hears the result, exactly once and whatever the answer held.
    /// </summary>
    /// <param name="checkTables">False lets a battle go on without waiting for new game tables.</param>
    void Send(ApiPath path, Action<DP_RESULT>? callback, Action<Answer>? read = null, WebForm? form = null,
        int retry = ErrorRetry.Infinite, DispatchMode mode = DispatchMode.WhenOk, bool checkTables = true)
    {
        CheckInstance();
        Start(checkTables
            ? _provider!.callAPI(path.ToString(), Finish, form, retry, null)
            : _provider!.callAPI_NoMasterCheck(path.ToString(), Finish, form, retry, null));

        void Finish(Dictionary<string, object?>? data) => Take(data, callback, read, mode);
    }

    /// <summary>For updates whose failure the player need not know of: one try, no window.</summary>
    void Tell(ApiPath path, Action<DP_RESULT>? callback, Action<Answer>? read = null, DispatchMode mode = DispatchMode.Always)
    {
        CheckInstance();
        Start(_provider!.callAPI_ErrorIgnore(path.ToString(), data => Take(data, callback, read, mode)));
    }

    void Start(IEnumerator call)
    {
        _calls.RemoveAll(static earlier => earlier.IsDone);
        _calls.Add(StartRoutine(call));
    }

    /// <summary>The end of every operation, also of those that the provider answers in its own way.</summary>
    void Take(Dictionary<string, object?>? data, Action<DP_RESULT>? callback, Action<Answer>? read, DispatchMode mode)
    {
        var answer = new Answer(data);
        try
        {
            if (mode == DispatchMode.Always || mode == DispatchMode.WhenOk && answer.IsOk)
                answer.Dispatch();
            if (mode != DispatchMode.WhenOk || answer.IsOk)
                read?.Invoke(answer);
        }
        catch (Exception e)
        {
            // The screen that waits must hear of it.
            Log.Exception(e);
            answer.Result = DP_RESULT.ERR_DATA_MISMATCH;
        }
        callback?.Invoke(answer.Result);
    }

    public static DP_RESULT getAPIResult(Dictionary<string, object?>? answer) =>
        (DP_RESULT)(WholeNumber(answer?.GetValueOrDefault("res")) ?? (int)DP_RESULT.ERR_UNKNOWN);

    /// <summary>A number or a text of digits; none for everything else, which must not be taken for 0.</summary>
    static int? WholeNumber(object? value) => value switch
    {
        int number => number,
        string text when int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) => number,
        _ => null,
    };

    /// <summary>Logs in. The errors that end a game session either do so, or come back as results.</summary>
    public void startLogin(Action<DP_RESULT> callback, bool processError)
    {
        CheckInstance();
        StartRoutine(_provider!.login(answer => callback(_provider.checkLogin(answer)), processError));
    }
}
