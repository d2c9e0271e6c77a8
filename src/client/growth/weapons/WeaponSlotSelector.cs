/*
 * Turns arrow presses and horizontal flicks into a slot index that wraps around, and slides the
 * numbers to match. Both inputs end in Step, which sets the slot through SetSelectWeaponIdx and
 * then calls Changed; a caller that sets the slot itself is not called back. A directed change
 * starts the slide at time zero, and OnFrame carries it on until Slide finds it complete.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>Chooses one of a card's four weapon slots, by its arrows or by a flick.</summary>
public sealed class WeaponSlotSelector : Component
{
    /// <summary>Which arrow brings the slot; its number slides in from that side.</summary>
    public enum MoveType { Left = -1, None, Right }

    const int Slots = (int)WeaponEquipIndex.Max;
    const float AnimTimeLength = 0.15f, SlideDistance = 150, FlickPixels = 10;

    [Ui] Button _wepSelectLeftButton, _wepSelectRightButton;
    [Ui] Label _selectedWepTitle;
    [Ui] SceneObject[] _numIcons;

    float? _flickStartX;
    float _animTime;
    bool _isPlayingAnim;
    int _leaving;
    MoveType _direction;

    public int SelectWepIdx { get; private set; }

    /// <summary>Hears of the player's choice; without it the selector does nothing.</summary>
    public Action? Changed { get; set; }

    public void SetAllButtonEnable(bool enable) => _wepSelectLeftButton.IsEnabled = _wepSelectRightButton.IsEnabled = enable;

    /// <summary>
    /// An index out of range is clamped here, not wrapped. Without a direction the slide starts at
    /// its end, so the number stands in place at once.
    /// </summary>
    public void SetSelectWeaponIdx(int index, MoveType direction = MoveType.None)
    {
        (_leaving, SelectWepIdx, _direction) = (SelectWepIdx, Math.Clamp(index, 0, Slots - 1), direction);
        _selectedWepTitle.Text = CardCommon.GetWeaponEquipIndexName(SelectWepIdx);
        Slide(direction == MoveType.None ? AnimTimeLength : 0);
    }

    protected override void OnEnable() => Gestures.Listen(this, dragBegin: OnDragBegin, dragMove: OnDragMove);

    protected override void OnFrame()
    {
        if (_isPlayingAnim)
            Slide(Math.Min(_animTime + Time.Delta, AnimTimeLength));
    }

    void Slide(float time)
    {
        var share = (_animTime = time) / AnimTimeLength;
        _isPlayingAnim = share < 1;
        for (var i = 0; i < _numIcons.Length; i++)
        {
            _numIcons[i].Active = i == SelectWepIdx || i == _leaving && _isPlayingAnim;
            // Halfway through a move to the right, the new number stands at 75 and the leaving one
            // at -75; at the end they reach 0 and -150.
            _numIcons[i].LocalX = (int)_direction * SlideDistance * (i == SelectWepIdx ? 1 - share : -share);
        }
    }

    void OnSelectWepLeft() => Step(MoveType.Left);
    void OnSelectWepRight() => Step(MoveType.Right);

    void Step(MoveType direction)
    {
        // The left arrow's state answers for both, as SetAllButtonEnable sets them together; it
        // blocks flicks too.
        if (Changed is null || !_wepSelectLeftButton.IsEnabled)
            return;
        Sfx.Play("SE_TOUCH");
        // Adding Slots keeps the remainder from going negative: with four slots, left from 0 gives
        // (0 + 4 - 1) % 4 = 3.
        SetSelectWeaponIdx((SelectWepIdx + Slots + (int)direction) % Slots, direction);
        Changed();
    }

    /// <summary>
    /// A drag that begins outside this object leaves null, which makes OnDragMove ignore all its
    /// moves.
    /// </summary>
    void OnDragBegin(int finger, Vector2 at, Vector2 start) => _flickStartX = UiCamera.LastHit is { } hit && hit.Object.IsBelow(Object) ? start.X : null;

    void OnDragMove(int finger, Vector2 at, Vector2 delta)
    {
        if (at.X - _flickStartX is not { } way || Math.Abs(way) <= FlickPixels)
            return;
        // Forgetting the start limits one drag to one step, however far it goes on.
        _flickStartX = null;
        Step(way < 0 ? MoveType.Right : MoveType.Left);
    }
}
