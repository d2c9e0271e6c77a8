namespace Veylorn;

static class AskingExtensions
{
    /// <summary>Sends under the progress icon. A list that is still valid counts as fetched, and an answer that outlives the asker is dropped.</summary>
    public static void Request(this Component asker, Action<Action<DP_RESULT>> send, Action<DP_RESULT> then) => MapCommonUtil.Request(send, result =>
    {
        if (!asker.IsDestroyed)
            then(result == DP_RESULT.ERR_API_NOT_MODIFIED ? DP_RESULT.OK : result);
    });
}
