/*
 * Moves one orb down its window and swaps it for the next each time it leaves at the bottom. The
 * owner calls Initialize, then ReqRotate, sets Target and asks for a stop with ReqStop. The drum
 * then turns until the Target is shown, lets it fall to the middle and pops it in Decide.
 * ForceStop skips the wait and lands at once.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>One drum of the wave bonus: an orb that runs down through its window and comes back as the next.</summary>
public sealed class SlotDrumItem : Component
{
    /// <param name="_flag">The orb's elements; 0 is the miss.</param>
    public record struct DrumElement(int _flag, bool _isBoost);

    public enum eDrumState : byte { Stop, Rotate, StopTo, Decide }

    const float NORMAL_SPEED = 450, DIFF_Y = 30, SLOW_SPEED_RATE = 2 / 3f, DecideSeconds = 0.2f;

    [Ui] ManaIcon _ManaIcon;

    List<DrumElement> _flagList = [];
    DrumElement _value;
    eDrumState _state;
    int _valueIndex;
    float _counter, _slotSpeed = NORMAL_SPEED;
    bool _ReqStop, _StopFast;
    SceneObject? _objPanelWaveBonusEffectPrefab;

    /// <summary>
    /// Compared whole, boost included. For a stop that is not fast it must be in the list, or the
    /// drum keeps turning.
    /// </summary>
    public DrumElement Target { get; set; }

    public int GetValue() => _value._flag;
    public bool GetBoost() => _value._isBoost;
    /// <summary>
    /// A fast stop counts as done from the moment the orb lands, so the next drum need not wait for
    /// the pop.
    /// </summary>
    public bool IsStop() => _state == eDrumState.Stop || _state == eDrumState.Decide && _StopFast;
    /// <summary>
    /// Relative to NORMAL_SPEED, not to the current speed, so 1 restores the normal pace.
    /// </summary>
    public void setSpeedRate(float rate) => _slotSpeed = rate * NORMAL_SPEED;
    public void ReqRotate() => _state = eDrumState.Rotate;

    /// <param name="fast">The target comes next, wherever it is in the list.</param>
    public void ReqStop(bool fast) => (_ReqStop, _StopFast) = (true, fast);

    /// <param name="effect">Marks a hit.</param>
    public void setPanelWaveBonusEffectPrefab(SceneObject? effect) => _objPanelWaveBonusEffectPrefab = effect;

    public void Initialize(List<DrumElement> list, int index)
    {
        (_flagList, _valueIndex, _state) = (list, index, eDrumState.Stop);
        Show(list[index]);
        Object.LocalY = Rng.Range(-DIFF_Y, DIFF_Y);
    }

    /// <summary>Stops on what it shows, but never takes a drawn hit away.</summary>
    public void ForceStop()
    {
        if (_state is not (eDrumState.Rotate or eDrumState.StopTo))
            return;
        if (_value._flag == 0 && Target._flag != 0)
            NextValue();
        Decide();
        // Set last, because NextValue would otherwise show Target instead of the next in the list.
        _StopFast = true;
    }

    protected override void OnFrame()
    {
        switch (_state)
        {
            case eDrumState.Rotate:
                Object.LocalY -= _slotSpeed * Time.Delta;
                if (Object.LocalY > -DIFF_Y)
                    break;
                NextValue();
                // The orb re-enters at DIFF_Y however far it overshot: from -37 the sum is 23, and
                // Max raises it to 30. It thus crosses the middle, where StopTo lands it.
                Object.LocalY = Math.Max(DIFF_Y, Object.LocalY + 2 * DIFF_Y);
                if (_ReqStop && _value == Target)
                    _state = eDrumState.StopTo;
                break;
            case eDrumState.StopTo:
                Object.LocalY -= _slotSpeed * Time.Delta * (_StopFast ? 1 : SLOW_SPEED_RATE);
                if (Object.LocalY <= 0)
                    Decide();
                break;
            case eDrumState.Decide:
                _counter = Math.Max(0, _counter - Time.Delta);
                // Half a sine wave over 0.2 seconds: a hit swells to twice its size, a miss to 1.3
                // times. The counter is held at 0 or above, so the last frame leaves the scale at
                // 1.
                Object.LocalScale = new(1 + (_value._flag != 0 ? 1 : 0.3f) * MathF.Sin(_counter / DecideSeconds * MathF.PI));
                if (_counter <= 0)
                    _state = eDrumState.Stop;
                break;
        }
    }

    /// <summary>
    /// The index moves only when the list is used; a fast stop leaves it where it was.
    /// </summary>
    void NextValue() => Show(_StopFast ? Target : _flagList[_valueIndex = (_valueIndex + 1) % _flagList.Count]);

    void Show(DrumElement element)
    {
        _value = element;
        _ManaIcon.Initialize(element._flag, false, element._isBoost);
    }

    void Decide()
    {
        (Object.LocalPosition, _counter, _state) = (Vector3.Zero, DecideSeconds, eDrumState.Decide);
        Hud.Jolt();
        Sfx.Play(_value._flag != 0 ? "SE_SLOT_HIT" : "SE_SLOT_NONE");
        if (_value._flag == 0 || _objPanelWaveBonusEffectPrefab?.Clone(Object) is not { } effect)
            return;
        effect.SetLayer(Object.Layer);
        Hud.LeaveBehind(effect, InterfaceManager.Get()?._UIRoot);
    }
}
