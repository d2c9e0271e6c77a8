/*
 * Shows one player on a friend page and sends button taps back to that page. SetInfo must come
 * first: it sets the page and the player that the click handlers use, and it can be called again
 * to put another player in the same row. The page's type decides which buttons and plates appear,
 * while the page's own methods decide what a tap does.
 */
using static Veylorn.SeqFriend;

namespace Veylorn;

/// <summary>A player's row on a page of the friend scene, with the buttons of that page.</summary>
public sealed class FriendListItem : Component
{
    [Ui] UserListItemRoot _itemRoot;
    FriendPage _page = null!;
    FriendInfo _myInfo = null!;

    public void SetInfo(FriendPage page, FriendInfo friend, PartyManager.SortType sort = PartyManager.SortType.Lv)
    {
        // The row root is set up on the first call only; later calls just replace the data. The
        // options passed here, such as the leader tap, therefore stay those of the first page.
        if (_page is null)
        {
            _itemRoot.Initialize(Object, leaderTapEnable: page.Type != PageType.SearchTeacher, UserListItemRoot.Type.FriendList, page.HonorInfoMode);
            _itemRoot.PlayCommentsSwitchAnimation();
        }
        (_page, _myInfo) = (page, friend);
        _itemRoot.SetLeaderInfo(friend, friend.card?.IsEventAbility(0, default, isSpGuest: false) ?? false);
        _itemRoot.SetFavoriteChara(friend.favorite);
        _itemRoot.SetFriendName(friend.name);
        _itemRoot.SetCommentsInfo(friend);
        _itemRoot.SetRankParameters(friend.lv);
        SetParamStatus(sort);
        ShowButtons(page.Type);
        var marksMentoring = page.Type is PageType.Notice or PageType.Search;
        _itemRoot.SetRelationPlate(isSpGuest: false, marksMentoring && friend.isTeacher, marksMentoring && friend.isStudent,
            page.Type == PageType.SearchTeacher && friend.isFriend, isOwnHelper: false);
        ShowLock();
    }

    public void SetFriendHonorInfoMode(FriendSwitchHonorInfo.SwitchMode mode) => _itemRoot.UpdateHonorInfoMode(mode);

    /// <summary>The leader shows the value by which the list is ordered.</summary>
    void SetParamStatus(PartyManager.SortType sort) => _itemRoot.UpdateLeaderParameter(sort switch
    {
        PartyManager.SortType.HP => FriendLeaderIcon.ParamType.Hp,
        PartyManager.SortType.ATK => FriendLeaderIcon.ParamType.Attack,
        _ => FriendLeaderIcon.ParamType.Lv,
    });

    /// <summary>
    /// An empty text hides its button: Manage has only the right one, and SearchTeacher has
    /// neither, but shows the teacher button.
    /// </summary>
    void ShowButtons(PageType type)
    {
        var (left, right) = type switch
        {
            PageType.Manage => ("", "刪除"),
            PageType.Notice => ("批准", "拒絕"),
            PageType.Search => ("申請", "返回"),
            _ => ("", ""),
        };
        _itemRoot.SetLeftButtonText(left);
        _itemRoot.ShowLeftButton(left != "");
        _itemRoot.SetRightButtonText(right);
        _itemRoot.ShowRightButton(right != "");
        _itemRoot.ShowTeacherButton(type == PageType.SearchTeacher);
        _itemRoot.ShowStarButton(type == PageType.Manage);
    }

    void ShowLock()
    {
        _itemRoot.SetStarButtonStatus(_myInfo.locked);
        // On the Manage page a locked friend can't be deleted, so the button is off until the lock
        // is lifted; on other pages the lock doesn't affect it.
        _itemRoot.SetRightButtonEnable(!_myInfo.locked || _page.Type != PageType.Manage);
    }

    void OnClickButton_Accept_ItemRoot() => Tell(_page.Accept);
    void OnClickButton_Remove_ItemRoot() => Tell(_page.Reject);
    void OnClickButton_Teacher_ItemRoot() => Tell(_page.Select);
    void OnClickButton_CharaIcon_ItemRoot() => Tell(_page.ShowCharaInfo);

    void OnClickButton_Lock_ItemRoot()
    {
        Sfx.Play(_myInfo.locked ? "SE_CANCEL" : "SE_TOUCH");
        // The page writes the new state into the friend, and ShowLock then reads it; the other
        // order would show the old mark.
        _page.SetLocked(_myInfo, !_myInfo.locked);
        ShowLock();
    }

    void Tell(Action<FriendInfo> handler)
    {
        Sfx.Play("SE_TOUCH");
        handler(_myInfo);
    }
}
