/*
 * Moves counter evenly between 0 and 1, taking _duration seconds each way. The member cells read
 * it in their own OnFrame, so their arrows rise and fall together.
 */
namespace Veylorn;

/// <summary>A value that runs from 0 to 1 and back, for marks that blink in step.</summary>
public sealed class SortieIconController : Component
{
    const float AtOnce = 1000;

    float _duration = 0.7f, _amountPerDelta = AtOnce;

    public float counter { get; private set; }

    public void SetDuration(float duration) => (_duration, counter) = (duration, 0);

    protected override void OnFrame()
    {
        // The speed is worked out anew each frame while its sign, the direction, is kept. A
        // duration of 0 uses AtOnce instead of dividing by zero.
        _amountPerDelta = MathF.CopySign(_duration > 0 ? 1 / _duration : AtOnce, _amountPerDelta);
        var next = counter + Time.RealDelta * _amountPerDelta;
        // An overshoot is reflected back: 1.2 becomes 1 - 1.2 + 1 = 0.8, and -0.3 becomes 0.3. The
        // direction then turns.
        counter = next > 1 ? MathF.Floor(next) - next + 1 : next < 0 ? -next - MathF.Floor(-next) : next;
        if (next is > 1 or < 0)
            _amountPerDelta = -_amountPerDelta;
    }
}
