/*
 * Moves the object's local position along the line through From and To; a factor of 1.1 lands a
 * tenth of the way past To.
 */
using System.Numerics;

namespace Veylorn.Engine;

/// <summary>Moves its object.</summary>
public class PositionTween : Tween
{
    public Vector3 From { get; set; }
    public Vector3 To { get; set; }

    public override void SetStartToCurrent() => From = Object.LocalPosition;
    public override void SetEndToCurrent() => To = Object.LocalPosition;
    protected override void Apply(float factor, bool isFinished) => Object.LocalPosition = From + (To - From) * factor;
}
