using System.Numerics;

namespace Veylorn;

/// <summary>Turns a sideways drag into one step, also when it begins on a button.</summary>
public sealed class BoardFlick : Component
{
    const float Distance = 10;

    /// <summary>Drags that begin nearer to the screen's foot are left to the buttons there.</summary>
    float _footHeight;

    Vector2? _flickStartPos;

    /// <summary>1 for the next, which a drag to the left brings in; -1 for the one before.</summary>
    public Action<int>? Flicked { get; set; }

    static float PixelSize => UiRoot.Current?.PixelSize ?? 1;

    protected override void OnEnable() => Gestures.Listen(this, dragBegin: OnDragBegin, dragMove: OnDragMove);

    void OnDragBegin(int finger, Vector2 at, Vector2 start) =>
        _flickStartPos = UiCamera.LastHit?.Object.IsBelow(Object) == true && start.Y * PixelSize >= _footHeight ? start : null;

    void OnDragMove(int finger, Vector2 at, Vector2 delta)
    {
        if (_flickStartPos is not { } start || Math.Abs(at.X - start.X) * PixelSize <= Distance)
            return;
        _flickStartPos = null;
        Flicked?.Invoke(at.X < start.X ? 1 : -1);
    }
}
