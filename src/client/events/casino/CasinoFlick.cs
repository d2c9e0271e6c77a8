using System.Numerics;

namespace Veylorn;

/// <summary>Tells once of each drag that begins on one of its colliders and goes far enough. It listens while its owner is enabled.</summary>
/// <param name="flicked">Gets the collider's name and the way in pixels, and answers whether that was the flick.</param>
sealed class CasinoFlick(Func<Collider, bool> begins, Func<string, Vector2, bool> flicked)
{
    public const float LeastPixels = 10;

    string? _area;
    Vector2 _start;

    public void Listen(Component owner) => Gestures.Listen(owner, dragBegin: OnFingerDragBegin, dragMove: OnFingerDragMove);

    void OnFingerDragBegin(int finger, Vector2 point, Vector2 start) => (_area, _start) = (UiCamera.LastHit is { } hit && begins(hit) ? hit.Name : null, start);

    void OnFingerDragMove(int finger, Vector2 point, Vector2 delta)
    {
        if (_area is not null && flicked(_area, point - _start))
            _area = null;
    }
}
