namespace Veylorn;

/// <summary>Fills stores away from the main thread.</summary>
static class MasterWorker
{
    /// <summary>The callback runs on the worker: 0, or -5 when the work failed.</summary>
    public static Task Run(Action work, Action<DP_RESULT>? done) => Workers.Run(() =>
    {
        var result = DP_RESULT.OK;
        try
        {
            work();
        }
        catch (Exception e)
        {
            DebugUtils.LogError($"Exception message:{e.Message}\n stack:{e.StackTrace}");
            result = DP_RESULT.ERR_DATA_MISMATCH;
        }
        done?.Invoke(result);
    });
}
