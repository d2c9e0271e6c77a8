/*
 * Lists the friendship offers made to the player and answers them. Accept goes through
 * friendCommand for one player, while a single refusal and the refusal of all share Refuse, which
 * takes the user ids. After a success the answered offers leave both the shown list and the user
 * data, without a new fetch.
 */
using static Veylorn.DataManager;
using static Veylorn.FriendSortSwitchState;

namespace Veylorn;

/// <summary>The offers of friendship that wait for the player's answer.</summary>
public sealed class PanelFriendNotice : PanelFriendList
{
    const string Title = "登錄朋友";

    [Ui] SceneObject _btnRejectAll;

    public override SeqFriend.PageType Type => SeqFriend.PageType.Notice;

    public override void Accept(FriendInfo friend)
    {
        // Checked before asking, so a full friend list costs no request.
        if (IsFriendListFull)
        {
            Tell(Title, "無法再登錄朋友。");
            return;
        }
        Confirm(Title, "批准這位玩家的申請。\n真的要嗎？", () => this.Request(answer => accessor.friendCommand(answer, FRIEND_OPERATION.ACCEPT, friend.uid), result =>
        {
            if (result == DP_RESULT.OK)
                RemoveOffer(friend);
            else
                Tell(Title, SeqFriend.GetFriendErrMsg(result, "批准"));
        }));
    }

    public override void Reject(FriendInfo friend) => Refuse("拒絕這位玩家的申請。\n真的要嗎？", [friend.uid], () => RemoveOffer(friend));

    protected override void Fetch(Action<FriendInfo[]?> answer) => this.Request(accessor.getFriendOfferedList, result =>
    {
        // Counts the main offer list whichever leader is chosen, and before the result is looked
        // at; null counts as 0.
        user.Offereds = user.offeredList?.Length ?? 0;
        // The ?? belongs to the switch alone, so a failure stays null, while a success with a null
        // list becomes an empty one.
        answer(result != DP_RESULT.OK ? null : Selection.Leader switch
        {
            LeaderType.Uzu => user.offeredUzuList,
            LeaderType.Tower => user.offeredTowerList,
            _ => user.offeredList,
        } ?? []);
    });

    protected override void UpdateList(bool keepPosition)
    {
        base.UpdateList(keepPosition);
        _btnRejectAll.Active = _friendList.Count >= 2;
    }

    void OnClickRejectAll()
    {
        Sfx.Play("SE_TOUCH");
        // The ids are copied when the question opens, so the request names the offers as they
        // stood then.
        Refuse("拒絕所有的申請。\n真的要嗎？", [.. _friendList.Select(static one => one.uid)], () =>
        {
            user.ClearOfferedList();
            _friendList.Clear();
            UpdateList(keepPosition: false);
        });
    }

    void Refuse(string question, int[] uids, Action refused) => Confirm(Title, question, () => this.Request(answer => accessor.friendRemoveOffer(answer, uids), result =>
    {
        if (result == DP_RESULT.OK)
            refused();
        else
            SequenceManager.SetErrorWindow(null, SeqFriend.GetFriendErrMsg(result, "批准拒絕"), "OK");
    }), sound: "SE_TOUCH");

    void RemoveOffer(FriendInfo friend)
    {
        RemoveItem(friend);
        user.RemoveOfferedList(friend.uid);
    }
}
