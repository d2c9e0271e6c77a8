using static Veylorn.DataManager;

namespace Veylorn;

// The characters of other players that can be borrowed for a battle. A held list serves as long as it leaves a choice.
public sealed partial class DataAccessor
{
    public void getHelperList(Action<DP_RESULT> callback) =>
        GetHelpers(callback, $"/user/help", RES_TYPE.HELP_LIST, battle.helperMaster, battle.helperValidTime, battle.updateHelperList, () => battle.helper = null);

    public void getUzuHelperList(Action<DP_RESULT> callback) =>
        GetHelpers(callback, $"/user/uzu_help", RES_TYPE.UZU_HELPER_LIST, battle.uzuHelperMaster, battle.uzuHelperValidTime, battle.updateUzuHelperList, () => battle.uzuHelperList = null);

    public void getTowerHelperList(Action<DP_RESULT> callback) =>
        GetHelpers(callback, $"/user/tower_help", RES_TYPE.TOWER_HELPER_LIST, battle.towerHelperMaster, battle.towerHelperValidTime, battle.updateTowerHelperList, () => battle.towerHelperList = null);

    void GetHelpers(Action<DP_RESULT> callback, ApiPath path, RES_TYPE node, FriendInfo[]? offered, int validTime, Func<FriendInfo[]> choose, Action showNone)
    {
        if (offered is not null && getServerTime() <= validTime && choose().Length > daBattle.HelperMinimum)
        {
            callback(DP_RESULT.ERR_API_NOT_MODIFIED);
            return;
        }
        Send(path, callback, answer =>
        {
            if (Expect(answer, node, path))
                choose();
            else
                showNone();
        }, retry: ErrorRetry.Normal);
    }

    /// <summary>A list that did not come, or not in a usable form, makes the answer a failure.</summary>
    static bool Expect(Answer answer, RES_TYPE node, ApiPath path)
    {
        if (answer.Nodes?.Contains(node) == true)
            return true;
        DebugUtils.LogError($"*** API error. -2 {path}");
        answer.Result = DP_RESULT.ERR_NOT_FOUND;
        return false;
    }
}
