namespace Veylorn;

/// <summary>One page of the friend scene. It hears the buttons of its rows.</summary>
public abstract class FriendPage : Component
{
    SceneObject _nullCommonDialog = null!;
    PanelCommonMenu? _commonMenu;
    CharaInfo? _charaInfo;

    public abstract SeqFriend.PageType Type { get; }
    public FriendSwitchHonorInfo.SwitchMode HonorInfoMode { get; private set; }

    protected SceneObject Dialogs => _nullCommonDialog;
    protected static bool IsFriendListFull => DataManager.user.player is { } player && player.friendCnt == player.friendMax;

    public void Initialize(SceneObject dialogs, PanelCommonMenu? commonMenu) => (_nullCommonDialog, _commonMenu) = (dialogs, commonMenu);

    public virtual void BringIn(FriendSwitchHonorInfo.SwitchMode mode)
    {
        Object.Active = true;
        SetHonorInfoMode(mode);
    }

    public void Dismiss() => Object.Active = false;

    public void SetHonorInfoMode(FriendSwitchHonorInfo.SwitchMode mode)
    {
        HonorInfoMode = mode;
        foreach (var row in Object.GetAllBelow<FriendListItem>())
            row.SetFriendHonorInfoMode(mode);
    }

    public virtual void Accept(FriendInfo friend) { }
    public virtual void Reject(FriendInfo friend) { }
    public virtual void Select(FriendInfo friend) { }
    public virtual void SetLocked(FriendInfo friend, bool locked) => friend.locked = locked;

    public void ShowCharaInfo(FriendInfo friend)
    {
        if (_charaInfo)
            return;
        _charaInfo = HelperCharaInfo.Create(Object, null, _commonMenu);
        _charaInfo.Show(friend);
    }

    void OnClickExit()
    {
        _charaInfo?.Destroy();
        _charaInfo?.Remove();
        _charaInfo = null;
    }

    protected void Tell(string title, string message, Action? read = null) =>
        PanelCommonDialog.Ask(Dialogs, message, _ => read?.Invoke(), title: title, titleType: PanelCommonDialog.TitleType.CommonBase);

    protected void Confirm(string title, string message, Action agreed) => PanelCommonDialog.Confirm(Dialogs, title, message, yes =>
    {
        if (yes)
            agreed();
    }, "是", "不是");

    /// <summary>Sends under the progress icon. An answer that comes after the scene is dropped.</summary>
    protected void Request(Action<Action<DP_RESULT>> send, Action<DP_RESULT> then)
    {
        SequenceManager.ShowProgressIcon(true);
        send(result =>
        {
            SequenceManager.ShowProgressIcon(false);
            if (!IsDestroyed)
                then(result == DP_RESULT.ERR_API_NOT_MODIFIED ? DP_RESULT.OK : result);
        });
    }
}
