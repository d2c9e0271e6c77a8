/*
 * Holds what the pages of the friend scene share: showing and hiding, the honor display mode, the
 * character panel and the message dialogs. Initialize must run before a dialog is opened, since it
 * sets the parent that the dialogs use. Rows call Accept, Reject, Select and SetLocked, and a page
 * overrides those that its buttons need.
 */
namespace Veylorn;

/// <summary>One page of the friend scene. It hears the buttons of its rows.</summary>
public abstract class FriendPage : Component
{
    SceneObject _nullCommonDialog = null!;
    PanelCommonMenu? _commonMenu;
    CharaInfo? _charaInfo;

    public abstract SeqFriend.PageType Type { get; }

    /// <summary>Whether the player has its tab.</summary>
    public virtual bool IsOffered => true;

    public virtual string? HelpPage => null;

    public FriendSwitchHonorInfo.SwitchMode HonorInfoMode { get; private set; }

    protected SceneObject Dialogs => _nullCommonDialog;
    /// <summary>
    /// False while there is no player data.
    /// </summary>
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
        // Reaches only the rows that exist now, so a page that builds rows later must call this
        // again, as PanelFriendList does.
        foreach (var row in Object.GetAllBelow<FriendListItem>())
            row.SetFriendHonorInfoMode(mode);
    }

    public virtual void Accept(FriendInfo friend) { }
    public virtual void Reject(FriendInfo friend) { }
    public virtual void Select(FriendInfo friend) { }
    public virtual void SetLocked(FriendInfo friend, bool locked) => friend.locked = locked;

    public void ShowCharaInfo(FriendInfo friend)
    {
        // One panel at a time: further taps are ignored until OnClickExit clears the field.
        if (_charaInfo)
            return;
        _charaInfo = HelperCharaInfo.Create(Object, null, _commonMenu);
        _charaInfo.Show(friend);
    }

    void OnClickExit()
    {
        _charaInfo?.Remove();
        _charaInfo = null;
    }

    protected void Tell(string title, string message, Action? read = null) =>
        PanelCommonDialog.Ask(Dialogs, message, _ => read?.Invoke(), title: title, titleType: PanelCommonDialog.TitleType.CommonBase);

    /// <summary>
    /// A no is not reported, so callers can't act on a refusal.
    /// </summary>
    protected void Confirm(string title, string message, Action agreed, string sound = "SE_FIX") => PanelCommonDialog.Ask(Dialogs, message, yes =>
    {
        if (yes)
            agreed();
    }, "是", "不是", title, sound, titleType: PanelCommonDialog.TitleType.CommonBase);
}
