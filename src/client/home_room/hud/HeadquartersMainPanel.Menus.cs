using System.Numerics;

namespace Veylorn;

// The two menus that pop out of their buttons, and the guard that keeps taps on buttons from the room behind them.
public sealed partial class HeadquartersMainPanel
{
    const int MenuMargin = 20;

    [Ui] Tween _twCamButton, _twMenuButton;
    [Ui] Sprite _menuBaseSprite;
    [Ui] SceneObject _menuButtonExclamationMark, _moveRoomButtonExclamationMark;

    SceneObject? _buttonGuard;
    bool _isOpenCamButton, _isOpenMenuButton;

    /// <summary>At once, and without a sound.</summary>
    public void CloseCameraButton()
    {
        OpenCameraButton(false);
        _twCamButton.Rest(atEnd: false);
    }

    /// <inheritdoc cref="CloseCameraButton"/>
    public void CloseMenuButton()
    {
        OpenMenuButton(false);
        _twMenuButton.Rest(atEnd: false);
    }

    public void CloseCameraMenu()
    {
        if (_isOpenCamButton)
            OnTouchCamera();
    }

    public void CloseMenu()
    {
        if (_isOpenMenuButton)
            OnTouchMenu();
    }

    /// <summary>A box around the room's camera. While it is there, it is the first thing that any ray into the room meets.</summary>
    void CreateButtonGuard()
    {
        var camera = Manager.GetCamera3D()!;
        _buttonGuard = new("ButtonGuard", camera.Object) { Layer = Layers.Of("Player"), Active = false };
        _buttonGuard.Add<BoxCollider>().Size = new(camera.Near * 8);
    }

    void DestroyButtonGuard()
    {
        _buttonGuard?.Destroy();
        _buttonGuard = null;
    }

    void UpdateButtonGuard(int finger, Vector2 at) => _buttonGuard?.Active = Manager.IsTouchOnInterface;

    /// <summary>The finger lies on one of the two menus, or on its button.</summary>
    bool IsTouchButtonGuardCamera() => UiCamera.LastHit?.Object is { } hit && (hit.IsBelow(_nullCameramenu) || hit.IsBelow(_nullMenu));

    void CloseOnOutsideTap(int finger, Vector2 at)
    {
        if (IsTouchButtonGuardCamera())
            return;
        CloseCameraMenu();
        CloseMenu();
    }

    void OnTouchCamera()
    {
        Sfx.Play("SE_TOUCH");
        OpenCameraButton(!_isOpenCamButton);
        OpenMenuButton(_isOpenMenuButton && !_isOpenCamButton);
    }

    void OnTouchMenu()
    {
        Sfx.Play("SE_TOUCH");
        OnTouchMenuNoSE();
    }

    void OnTouchMenuNoSE()
    {
        OpenMenuButton(!_isOpenMenuButton);
        OpenCameraButton(_isOpenCamButton && !_isOpenMenuButton);
    }

    void OpenCameraButton(bool isOpen) => _twCamButton.Play((_isOpenCamButton = isOpen) ? TweenDirection.Forward : TweenDirection.Reverse);

    void OpenMenuButton(bool isOpen)
    {
        _twMenuButton.Play((_isOpenMenuButton = isOpen) ? TweenDirection.Forward : TweenDirection.Reverse);
        updateMenuExclamationMarkBadge();
    }

    void updateMenuExclamationMarkBadge()
    {
        _moveRoomButtonExclamationMark.Active = HeadquartersManager.CanOpenCustomRoom();
        _menuButtonExclamationMark.Active = _moveRoomButtonExclamationMark.Active && !_isOpenMenuButton;
    }
}
