namespace Veylorn;

public sealed partial class DataAccessor
{
    /// <summary>Notes that the player has seen something, here and on the server.</summary>
    [Unbuilt("the request")]
    public void updateUserFlag(Action<DP_RESULT> callback, int flag)
    {
        if (DataManager.user.player is { } player)
            player.clientFlag |= flag;
        callback(DP_RESULT.ERR_NETWORK_OFFLINE);
    }
}
