namespace Veylorn;

/// <summary>One answer of the server: its result, its nodes for the stores, and the keys that only its operation knows.</summary>
public sealed class Answer(Dictionary<string, object?>? data)
{
    /// <summary>What the caller will hear. An operation may change it, for instance when something it needs is missing.</summary>
    public DP_RESULT Result { get; set; } = DataAccessor.getAPIResult(data);

    public bool IsOk => Result == DP_RESULT.OK;

    public Dictionary<string, object?>? Data => data;

    /// <summary>The kinds of the nodes that went into the stores; none before that, and for an answer without any.</summary>
    public List<RES_TYPE>? Nodes { get; private set; }

    public object? this[string key] => data?.GetValueOrDefault(key);
    public bool Has(string key) => data?.ContainsKey(key) == true;

    // What the answer lacks, or tells in another form, is 0, "" or false.
    public int Number(string key) => Json.ToConvertInt32(this[key]);
    public string Text(string key) => Json.ToConvertString(this[key]);
    public bool Flag(string key) => FlagOf(this[key]);

    /// <summary>Flags also come as texts.</summary>
    public static bool FlagOf(object? value) => value is string text ? bool.TryParse(text, out var flag) && flag : Json.ToConvertBool(value);

    /// <summary>The object under that key.</summary>
    public Dictionary<string, object?>? Part(string key) => this[key] as Dictionary<string, object?>;

    /// <summary>A new record from that key; none when the answer lacks it or it can't be read.</summary>
    public T? Read<T>(string key) where T : class, new()
    {
        var record = new T();
        return Json.TryFill(record, this[key]) ? record : null;
    }

    /// <summary>A scene with all its parts; they are lists of lists, which only the row reader takes.</summary>
    public daDrama? ReadDrama() => Has("drama") ? Json.ReadRow<daDrama>(data, "drama") : null;

    /// <summary>Puts the answer's own keys into the fields of the same names. A damaged answer changes none of them.</summary>
    public void Fill(object record) => Json.TryFill(record, data);

    /// <summary>Writes the nodes into the stores.</summary>
    public void Dispatch() => Nodes = DataAccessor.dispatchServerData(data);

    /// <summary>The same when several nodes may bring cards that the player is to see in one presentation.</summary>
    public void DispatchAsOnePresentation()
    {
        RewardManager.CreateNewCardList();
        DataAccessor.MergeNewCards(Dispatch);
    }

    /// <summary>The same when somebody else presents the new cards: they are parked in the client's state until then.</summary>
    public void DispatchAndParkCards()
    {
        DataManager.clientData.ClearRewardCardData();
        RewardManager._isInvalid = true;
        try
        {
            Dispatch();
        }
        finally
        {
            RewardManager._isInvalid = false;
        }
    }
}
