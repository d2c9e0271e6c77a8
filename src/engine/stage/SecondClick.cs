using System.Numerics;

namespace Veylorn.Engine;

/// <summary>
/// Looks, after each tap, at what the second click of a double click would do. It may do the same again, or use what simply stands
/// there by then. It may use nothing that is still moving in, since nobody has read that.
/// </summary>
sealed class SecondClick
{
    /// <summary>A second click comes within a quarter of a second.</summary>
    const int Frames = 8;

    Vector2 _at;
    Collider? _first;
    int _until = -1;

    public void Expect(Vector2 at, Collider? first) => (_at, _first, _until) = (at, first, Time.Frame + Frames);

    /// <returns>What is wrong; null when nothing is.</returns>
    public string? Look()
    {
        if (Time.Frame > _until || Ui.HitTest(_at) is not { IsReady: true, TakesClicks: true } hit || hit == _first || hit.Object.GetAbove<IOpening>() is not null || Touch.IsUnmeant(hit, _at))
            return null;
        for (var at = hit.Object.Parent; at is not null; at = at.Parent)
            foreach (var component in at.Components)
                if (component is Tween { IsPlayingForward: true, Loop: TweenLoop.Once } and (ScaleTween or PositionTween))
                    return $"A double click on {_first?.Object.ToString() ?? "this place"} uses {hit.Object}, which is still moving in, unread. Give the tween of {at} opens=\"1\".";
        return null;
    }
}
