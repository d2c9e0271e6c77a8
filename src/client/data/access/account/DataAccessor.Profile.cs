/*
 * Posts the player's names, comment, favourite character and honor, each as one request through
 * Send, whose DispatchMode.Always puts the answer's nodes into the stores even when the result is
 * an error.
 */
namespace Veylorn;

// What other players see of the player.
public sealed partial class DataAccessor
{
    public void playerRename(Action<DP_RESULT> callback, string? userName, string? heroName) =>
        Send($"/user/rename{userName:name}{heroName:hero}", callback, mode: DispatchMode.Always);

    public void updateComment(Action<DP_RESULT> callback, string? comment) =>
        Send($"/user/recomment{comment:comment}", callback, mode: DispatchMode.Always);

    public void updateFavoriteChara(Action<DP_RESULT> callback, int charaid) =>
        Send($"/user/set_favorite_chara?cid={charaid}", callback, mode: DispatchMode.Always);

    public void UpdateHonor(Action<DP_RESULT> callback, PlayerHonorData? honorData)
    {
        // The honor data brings its own parameter text, so the question mark is added only with
        // it; null data or an empty text leaves the bare path.
        ApiPath path = $"/user/set_honor";
        if (honorData?.GetURLParameterString() is { Length: > 0 } parts)
            path.AppendLiteral("?" + parts);
        Send(path, callback, mode: DispatchMode.Always);
    }
}
