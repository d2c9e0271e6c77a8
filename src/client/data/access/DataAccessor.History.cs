namespace Veylorn;

public sealed partial class DataAccessor
{
    /// <summary>Tells the server of a played quest; it answers with the new list.</summary>
    [Unbuilt("the request")]
    public void UpdatePlayedQuest(Action<DP_RESULT> callback, int questId) => Log.Unbuilt();
}
