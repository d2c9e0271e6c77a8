/*
 * Puts one room's name, picture and state on show and hands its touches to the Panel_SelectRoom
 * above it, which also works out the room's number. The three SetButton methods go through Show,
 * so each call replaces the whole state that the one before had set.
 */
namespace Veylorn;

/// <summary>One room of the list.</summary>
public sealed class Panel_SelectRoomItem : Component
{
    [Ui] Label _roomName, _openInfoText;
    [Ui] Button _roomButton, _roomOpenButton;
    [Ui] SceneObject _openEffect, _lock;
    [Ui] Picture _roomTexture;

    public int GetRoomNo() => Object.GetAbove<Panel_SelectRoom>()!.NumberOf(this);
    public string GetRoomName() => _roomName.Text;
    public void SetRoomName(string name) => _roomName.Text = name;
    public Texture? GetRoomTexture() => _roomTexture.Texture;
    public void SetRoomTexture(string name) => _roomTexture.LoadTextureFromBundle(HeadquartersManager.RoomFolder, name);
    public void EnableOpenEffect(bool enable) => _openEffect.Active = enable;

    public void SetButton_OpenRoom() => Show(isOpen: true, canOpen: false, "");
    public void SetButton_CanOpenRoom() => Show(isOpen: false, canOpen: true, "");
    public void SetButton_NoOpenRoom(int count) => Show(isOpen: false, canOpen: false, $"義勇軍成員數\n{count}人以上開放");

    /// <summary>
    /// The room button and the lock are opposites. A room that can be opened is therefore still
    /// locked and shows its effect until SetButton_OpenRoom is called.
    /// </summary>
    void Show(bool isOpen, bool canOpen, string requirement)
    {
        (_roomButton.IsEnabled, _lock.Active, _roomOpenButton.Object.Active, _openInfoText.Text) = (isOpen, !isOpen, canOpen, requirement);
        EnableOpenEffect(canOpen);
    }

    void OnTouchRoom() => Object.GetAbove<Panel_SelectRoom>()?.OnTouchMoveRoomButton(this);
    void OnTouchOpen() => Object.GetAbove<Panel_SelectRoom>()?.OnTouchOpenRoom(this);
}
