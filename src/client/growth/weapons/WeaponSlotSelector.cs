using System.Numerics;

namespace Veylorn;

/// <summary>Chooses one of a card's four weapon slots, by its arrows or by a flick.</summary>
public sealed class WeaponSlotSelector : Component
{
    const int Slots = (int)WeaponEquipIndex.Max;
    const float AnimTimeLength = 0.15f, SlideDistance = 150, FlickPixels = 10;

    [Ui] Button _wepSelectLeftButton, _wepSelectRightButton;
    [Ui] Label _selectedWepTitle;
    [Ui] SceneObject[] _numIcons;

    float? _flickStartX;
    float _animTime = AnimTimeLength;
    int _leaving, _direction;

    public int SelectWepIdx { get; private set; }

    /// <summary>Hears of the player's choice; without it the selector does nothing.</summary>
    public Action? Changed { get; set; }

    public void SetAllButtonEnable(bool enable) => _wepSelectLeftButton.IsEnabled = _wepSelectRightButton.IsEnabled = enable;

    /// <param name="direction">The side from which the slot's number slides in; 0 shows it at once.</param>
    public void SetSelectWeaponIdx(int index, int direction = 0)
    {
        (_leaving, SelectWepIdx, _direction) = (SelectWepIdx, Math.Clamp(index, 0, Slots - 1), direction);
        _selectedWepTitle.Text = CardCommon.GetWeaponEquipIndexName(SelectWepIdx);
        Slide(direction == 0 ? AnimTimeLength : 0);
    }

    protected override void OnEnable() => Gestures.Listen(this, dragBegin: OnDragBegin, dragMove: OnDragMove);

    protected override void OnFrame()
    {
        if (_animTime < AnimTimeLength)
            Slide(Math.Min(_animTime + Time.Delta, AnimTimeLength));
    }

    void Slide(float time)
    {
        var share = (_animTime = time) / AnimTimeLength;
        for (var i = 0; i < _numIcons.Length; i++)
        {
            _numIcons[i].Active = i == SelectWepIdx || i == _leaving && share < 1;
            _numIcons[i].LocalX = _direction * SlideDistance * (i == SelectWepIdx ? 1 - share : -share);
        }
    }

    void OnSelectWepLeft() => Step(-1);
    void OnSelectWepRight() => Step(1);

    void Step(int direction)
    {
        if (Changed is null || !_wepSelectLeftButton.IsEnabled)
            return;
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
        SetSelectWeaponIdx((SelectWepIdx + Slots + direction) % Slots, direction);
        Changed();
    }

    void OnDragBegin(int finger, Vector2 at, Vector2 start) => _flickStartX = UiCamera.LastHit is { } hit && hit.Object.IsBelow(Object) ? start.X : null;

    void OnDragMove(int finger, Vector2 at, Vector2 delta)
    {
        if (at.X - _flickStartX is not { } way || Math.Abs(way) <= FlickPixels)
            return;
        _flickStartX = null;
        Step(way < 0 ? 1 : -1);
    }
}
