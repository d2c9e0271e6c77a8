namespace Veylorn;

// The way of an answer's body into the stores. Main thread only.
public sealed partial class DataAccessor
{
    /// <summary>The cards that the last node with new cards has brought.</summary>
    public static CardInfo[]? _addCardArray { get; internal set; }

    /// <summary>While set, new cards join the open list of new cards, so that the player sees all of an answer together.</summary>
    public static bool _presentCardMergeMode { get; private set; }

    internal static void MergeNewCards(Action dispatch)
    {
        _presentCardMergeMode = true;
        try
        {
            dispatch();
        }
        finally
        {
            _presentCardMergeMode = false;
        }
    }

    /// <summary>Writes an answer's nodes into the stores, one by one; a bad one changes nothing and the next goes on. None without a body.</summary>
    /// <returns>For each node its kind, or why it could not be used.</returns>
    public static List<RES_TYPE>? dispatchServerData(Dictionary<string, object?>? answer)
    {
        if (answer is null || !answer.TryGetValue("body", out var body))
            return null;
        var kinds = new List<RES_TYPE>();
        DataManager.map._needPostUpdatePlaceFlag = false;
        Walk(body, kinds);
        if (DataManager.map._needPostUpdatePlaceFlag)
            DataManager.map.PostUpdatePlaceFlag();
        DataManager.map._needPostUpdatePlaceFlag = false;
        return kinds;
    }

    static void Walk(object? body, List<RES_TYPE> kinds)
    {
        switch (body)
        {
            case List<object?> parts:
                foreach (var part in parts)
                    Walk(part, kinds);
                break;
            case Dictionary<string, object?> node:
                kinds.Add(processServerData(node));
                break;
            default:
                DebugUtils.LogError("[DispatchServerData] Data Empty!!");
                break;
        }
    }

    public static RES_TYPE processServerData(Dictionary<string, object?> node)
    {
        if (WholeNumber(node.GetValueOrDefault("type")) is not { } type)
            return RES_TYPE.TYPE_ERROR;
        if (WholeNumber(node.GetValueOrDefault("proc")) is not { } proc)
            return RES_TYPE.PROC_ERROR;
        if (!node.TryGetValue("data", out var data))
            return RES_TYPE.DATA_ERROR;
        try
        {
            return ServerNodes.Write((RES_TYPE)type, (RES_PROC)proc, data) ? (RES_TYPE)type : RES_TYPE.DATA_ERROR;
        }
        catch (Exception e)
        {
            Log.Exception(e);
            return RES_TYPE.DATA_ERROR;
        }
    }
}
