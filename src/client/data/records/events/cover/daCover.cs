namespace Veylorn;

/// <summary>The player's state in the cover event, a point race on an area of its own.</summary>
public sealed partial class daCover
{
    /// <summary>The event's own points; other ids are point kinds of its mop-up variant.</summary>
    public const int COVER_POINT_ID = 0;

    public int cover_id;
    public CoverCurPoint? point;
    public long next;
    public FeverInfo? fever;
    public RushInfo? rush;
    public CoverResult[]? result;
    public string? feverText;
    /// <summary>What the dialog of newly won rewards says; empty when there are none.</summary>
    public string? text;
    public CoverReward? next_reward;
    /// <summary>-1 as long as the state was not loaded.</summary>
    public long total_point;
    public int limited;

    bool _dispFeverMode, _dispRush;
    readonly List<CoverPointReward> _eventPtRewardList = [];

    public MasterCoverInfo? masterData { get; private set; }

    static int Now => DataManager.getServerTime();
    static CoverEvent? Event => DataManager.gameinfo.cover;

    public bool isOpen => Event?.isOpen() ?? false;
    public bool isPlayable => Event?.isPlayable() ?? false;
    public bool isMopUp => Event is { is_mop_up: true };

    /// <summary>The held state is the running mop-up event's own.</summary>
    public bool IsMopUp() => isMopUp && cover_id == Event!.cover_id;

    public void FromJSONDictionary(Dictionary<string, object?> dic) =>
        masterData = Json.ReadRows<CoverEventAbilityInfo>(dic, "cover_info") is { } rows ? new() { cover_info = rows } : masterData;

    public void ClearMaster() => masterData = null;

    public void ClearProgress()
    {
        point = null;
        fever = null;
        result = null;
        feverText = null;
        cover_id = limited = -1;
        total_point = -1;
        _dispFeverMode = _dispRush = false;
        ClearEventPtRewards();
    }

    /// <summary>Takes over an answer's state of the event. A reward message stays until it was shown or another one comes.</summary>
    public void Update(Dictionary<string, object?> data, bool isReplace)
    {
        if (!Json.Fits<daCover>(data))
            return;
        var message = text;
        limited = -1;
        Json.ToObject(this, data);
        AddEventPtRewards(Json.ToObjectArray2<CoverPointReward>(data.GetValueOrDefault("event_pt_reward_list")));
        if (isReplace && !data.ContainsKey("point"))
        {
            total_point = -1;
            point = null;
        }
        if (string.IsNullOrEmpty(text))
            text = message;
    }

    public bool hasResult => result is { Length: > 0 };
    public void GetResult(object? list) => result = Json.ToRecords<CoverResult>(list);

    public FeverType feverMode => fever is not null && Now < fever.validtime ? fever.type : FeverType.None;

    public string timeLeft
    {
        get
        {
            if (fever is null)
                return "";
            var seconds = Math.Max(0, fever.validtime - Now);
            return $"{seconds / 60,2}:{seconds % 60:D2}";
        }
    }

    public void setFeverMode(string msg) => (feverText, _dispFeverMode) = (msg, true);
    public void setRushMode() => _dispRush = true;

    // The marks fall by themselves once there is nothing left to show.
    public bool hasFeverEffect() => _dispFeverMode = _dispFeverMode && fever is not null && fever.validtime >= Now;
    public void clearFeverModeEffect() => _dispFeverMode = false;
    public bool hasRushEffect() => _dispRush = _dispRush && rush is { validcnt: not 0 };
    public void clearRushEffect() => _dispRush = false;

    public bool IsShowPointGetDialog() => !string.IsNullOrEmpty(text);
    public void ClearForShowPointGetDialog() => text = "";

    public void AddEventPtRewards(CoverPointReward?[]? rewards) => _eventPtRewardList.AddRange(rewards?.OfType<CoverPointReward>() ?? []);
    public void ClearEventPtRewards() => _eventPtRewardList.Clear();

    public ItemDetail[]? GetShowEventPtRewards() =>
        _eventPtRewardList.Count == 0 ? null : [.. _eventPtRewardList.Select(reward => reward.ToItemDetail())];
}
