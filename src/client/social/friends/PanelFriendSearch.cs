/*
 * Runs the search for a new friend. The input is reduced to digits and kept in _lastInput,
 * OnClickSearchButton sends it, and a player who is found is shown in the single row _targetItem.
 * That row calls back to Accept, which asks and then sends the offer, and to Reject, which only
 * hides the row.
 */
using System.Globalization;

namespace Veylorn;

/// <summary>Shows the player's own id, finds another player by theirs, and offers friendship.</summary>
public sealed class PanelFriendSearch : FriendPage
{
    const string Title = "朋友申請";

    [Ui] Label _myIDText;
    [Ui] InputField _inputID;
    [Ui] Button _searchButton;
    [Ui] FriendListItem _targetItem;
    FriendInfo? _foundFriendInfo;
    string _lastInput = "";

    public override SeqFriend.PageType Type => SeqFriend.PageType.Search;

    static string OwnId => $"{DataManager.user.player!.open_id}";

    public override void BringIn(FriendSwitchHonorInfo.SwitchMode mode)
    {
        base.BringIn(mode);
        // An id that fits an int is grouped, 1234567 as 1,234,567; another is shown as it is.
        _myIDText.Text = int.TryParse(OwnId, CultureInfo.InvariantCulture, out var id) ? id.ToString("#,0", CultureInfo.InvariantCulture) : OwnId;
        _targetItem.Object.Active = false;
        ClearInput();
    }

    public override void Reject(FriendInfo friend) => _targetItem.Object.Active = false;

    public override void Accept(FriendInfo friend)
    {
        if (IsFriendListFull)
        {
            Tell(Title, "您的朋友數目已達上限\n故無法申請。");
            return;
        }
        PanelCommonDialog.Confirm(Dialogs, "好友申請", StringUtil.RemoveBBCodeTag(friend.name) + "送出申請。\n沒有問題嗎？", yes =>
        {
            // The row goes on either answer; after a no the typed id stays in the field.
            _targetItem.Object.Active = false;
            if (yes)
                this.Request(answer => DataManager.accessor.friendCommand(answer, FRIEND_OPERATION.OFFER, friend.uid), result =>
                    Tell("申請朋友", result == DP_RESULT.OK ? "向這位玩家發送朋友申請" : SeqFriend.GetFriendErrMsg(result, "申請"), ClearInput));
        }, "要", "不要");
    }

    /// <summary>
    /// Keeps only ASCII digits: "12a 34" becomes "1234".
    /// </summary>
    void OnSubmit() => SetInput(string.Concat(_inputID.Value.Where(char.IsAsciiDigit)));
    void OnCancel() => SetInput(_lastInput);
    void OnChange() => _searchButton.IsEnabled = _inputID.Value.Any(char.IsAsciiDigit);
    void ClearInput() => SetInput("");

    void SetInput(string text)
    {
        // Field and _lastInput are set together, so that OnCancel can restore the last accepted
        // text.
        _inputID.Value = _lastInput = text;
        OnChange();
    }

    void OnClickSearchButton()
    {
        Sfx.Play("SE_TOUCH");
        // Brings _lastInput up to date before it is compared and sent; text typed without a submit
        // would be missed otherwise.
        OnSubmit();
        if (_lastInput == OwnId)
        {
            Tell(Title, "無法搜尋自己。", ClearInput);
            return;
        }
        this.Request(answer => DataManager.accessor.searchFriend((result, player) =>
        {
            // Stored before answer passes the result on, because the handler below reads the
            // field.
            _foundFriendInfo = player;
            answer(result);
        }, _lastInput), result =>
        {
            if (result != DP_RESULT.OK)
            {
                Tell(Title, SeqFriend.GetFriendErrMsg(result, "申請"));
                return;
            }
            _targetItem.Object.Active = true;
            _targetItem.SetInfo(this, _foundFriendInfo!);
        });
    }

    void OnClickCopyID()
    {
        Sfx.Play("SE_TOUCH");
        NativePlugin.SetClipBoard(OwnId);
        PanelCommonDialog.Ask(Dialogs, "已複製ID。", closeAnywhere: true);
    }
}
