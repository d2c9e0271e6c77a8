using System.Numerics;

namespace Veylorn.Engine;

/// <summary>Scales its object.</summary>
public class ScaleTween : Tween
{
    public Vector3 From { get; set; } = Vector3.One;
    public Vector3 To { get; set; } = Vector3.One;

    /// <summary>What grows out of nothing opens, and closes on its way back.</summary>
    internal override bool MovesWindow => base.MovesWindow || IsOnItsWay && Loop == TweenLoop.Once && (From.X == 0 || From.Y == 0);

    public override void SetStartToCurrent() => From = Object.LocalScale;
    public override void SetEndToCurrent() => To = Object.LocalScale;
    protected override void Apply(float factor, bool isFinished) => Object.LocalScale = From + (To - From) * factor;
}
