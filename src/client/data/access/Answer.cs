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

    /// <summary>A new record from that key; none when the answer lacks it or it can't be read.</summary>
    public T? Read<T>(string key) where T : class, new()
    {
        var record = new T();
        return Json.TryFill(record, this[key]) ? record : null;
    }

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
}
