/*
 * Draws a sample of friends, lets the player change it, and sends the call to those on show. The
 * two buttons are locked while a list is being fetched, and _isCalling locks closing and further
 * calls once a request is out. The window answers Request after a successful call, Hold when the
 * player puts it off, and Close when it is closed or the call fails.
 */
namespace Veylorn;

/// <summary>Offers to call friends to the player's own raging boss, for a gift of souls.</summary>
public sealed class NewRaidRescueRequestDialog : NewRaidDialog<NewRaidRescueRequestDialog.Result>
{
    public enum Result { Close, Request, Hold }

    const float ChangeWait = 0.25f;

    [Ui] ScrollView _scrollView;
    [Ui] Grid _listGrid;
    [Ui] RescueRequestBonus _bonus;
    [Ui] Button _changeButton, _requestButton;

    readonly List<RescueUserInformation> _userList = [];
    NewRaidQuestInfo _questInfo;
    FriendInfo[] _friends = [];
    bool _isCalling;

    /// <summary>
    /// Read afresh each time, so the same property gives the count before the request and the one
    /// after it.
    /// </summary>
    static int Souls => DataManager.newRaid._userData?.soul ?? 0;

    public static NewRaidRescueRequestDialog? Create(SceneObject? parent) =>
        Create<NewRaidRescueRequestDialog>(PanelNewRaid.Folder + "NewRaidRescueRequestDialog", parent);

    public void BringIn(NewRaidQuestInfo questInfo, Action<Result> callback)
    {
        _questInfo = questInfo;
        _bonus.SetPresentSoul(DataManager.config.new_raid_recover_soul_by_call);
        Open(callback);
        StartRoutine(RequestAndCreateRescueTargetList(isFirst: true));
    }

    protected override void Close()
    {
        // Closing during a call would answer before its result is known.
        if (!_isCalling)
            Answer(Result.Close, "SE_CANCEL");
    }

    IEnumerator RequestAndCreateRescueTargetList(bool isFirst)
    {
        _changeButton.IsEnabled = _requestButton.IsEnabled = false;
        MapCommonUtil.Request(answer => DataManager.accessor.getFriendList(answer, infinite: false), _ =>
        {
            // The friend list may arrive after the window is gone, hence the check.
            if (this)
                CreateTargetList(PanelRaid.SamplingFriends(DataManager.config.new_raid_request_rescue_max, isFirst, PanelRaid.RecentLoginSeconds));
        });
        // The change button returns after this pause, whether or not the list has arrived. The
        // request button waits for a list with at least one friend.
        yield return Wait.Seconds(ChangeWait);
        _changeButton.IsEnabled = true;
    }

    void CreateTargetList(FriendInfo[] friends)
    {
        // The field and the rows are set together, so the call goes to exactly the friends on
        // screen.
        _userList.Refill(_friends = friends, PanelNewRaid.Folder + "RescueUserInformation", _listGrid.Object, (row, friend) => row.SetFriend(friend));
        _listGrid.Reposition();
        _scrollView.ResetPosition();
        _requestButton.IsEnabled = friends.Length > 0;
    }

    void OnTapChangeList()
    {
        Sfx.Play("SE_TOUCH");
        StartRoutine(RequestAndCreateRescueTargetList(isFirst: false));
    }

    void OnTapHold() => Answer(Result.Hold);

    void OnTapRequest()
    {
        // A second tap must not send the call twice.
        if (IsAnswered || _isCalling)
            return;
        Sfx.Play("SE_TOUCH");
        (_isCalling, var before) = (true, Souls);
        // The souls were read just before this, since the dialog below needs the old count beside
        // the new one.
        MapCommonUtil.Request(answer => DataManager.accessor.CallNewRaidRescue(answer, _questInfo.boss_id, _friends.Select(friend => friend.uid)), result =>
        {
            if (this.IsDestroyedWithAssert())
                return;
            // The follow-up dialog hangs on the parent, not on this window, and this one answers
            // only once that dialog is closed. _isCalling stays set until then, so the back key
            // cannot answer first.
            if (result == DP_RESULT.OK)
                NewRaidRequestedRescueDialog.Create(Object.Parent)!.BringIn(before, Souls, () => Answer(Result.Request, sound: null));
            else
                SequenceManager.SetErrorWindow(_ => Answer(Result.Close, sound: null), result switch
                {
                    DP_RESULT.ERR_NEWRAID_ALREADY_RESCUE_REQUESTED => "已送出救援請求",
                    DP_RESULT.ERR_NEWRAID_NON_EXIST_BOSS => "因總攻擊已經結束，無法委託",
                    _ => $"由於發生錯誤\n救援請求失敗\n(Err: {(int)result})",
                }, "OK");
        });
    }
}
