using System.Numerics;

namespace Veylorn;

/// <summary>Moves and turns its object steadily, after a while and for a while.</summary>
public sealed class SimpleXform : Component
{
    /// <summary>Seconds; a <see cref="sec"/> of 0 has no end.</summary>
    public float wait, sec;
    /// <summary>Units and degrees a second.</summary>
    public Vector3 offset, rotate;

    float timeSam;

    protected override void OnFrame()
    {
        if (wait < timeSam && (sec <= 0 || timeSam < wait + sec))
        {
            Object.LocalPosition += offset * Time.Delta;
            Object.LocalRotation *= Angles.ToRotation(rotate * Time.Delta);
        }
        timeSam += Time.Delta;
    }
}
