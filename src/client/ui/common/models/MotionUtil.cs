using System.Numerics;

namespace Veylorn;

/// <summary>Holds a node in shape for a while, against the clips that move it.</summary>
public sealed class MotionUtil : Component
{
    public enum eUtilMode { None, ResetScale }

    eUtilMode _mode;
    float _counter;

    public void Initialize(eUtilMode mode, float seconds) => (_mode, _counter) = (mode, seconds);

    // Clips move their nodes in the frame callbacks.
    protected override void OnLate()
    {
        if (_counter <= 0)
            return;
        _counter -= Time.Delta;
        if (_mode == eUtilMode.ResetScale)
            Object.LocalScale = Vector3.One;
    }
}
