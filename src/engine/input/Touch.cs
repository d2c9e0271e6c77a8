using System.Numerics;

namespace Veylorn.Engine;

/// <summary>Brings each finger to the collider under it, and to the list or the handle that moves with it.</summary>
static class Touch
{
    /// <summary>A finger that moved less, in UI units, still taps.</summary>
    public const float Slop = 12;

    static (Collider Hit, Vector2 At, int Frame)? _clicked;
    static DoubleClick _click;

    /// <summary>
    /// The first half of a double click has taken away what it met, as a window's ✕ takes the window, or brought something over it,
    /// as a question brings its shade. The second half isn't meant for what is there now. A window that has opened there knows by
    /// itself when it may be touched.
    /// </summary>
    public static bool IsUnmeant(Collider hit, Vector2 at) =>
        _clicked is (var first, var place, var frame) && _click.IsSecond && (first.IsGone || hit.LiveSince >= frame)
        && Vector2.Distance(at, place) * Input.UnitsPerPixel <= Slop && hit.Object.GetAbove<IOpening>() is null;

    public static void Reset() => _clicked = null;

    public static void Begin(Finger finger)
    {
        var hit = Ui.HitTest(finger.Position, out var point);
        if (hit?.Object.GetAbove<ITurning>() is { IsUnseen: true } turning)
        {
            turning.TurnBack();
            hit = Ui.HitTest(finger.Position, out point);
        }
        finger.Hit = UiCamera.LastHit = hit;
        UiCamera.LastPoint = point;
        if (finger.Hit is { } met && (!met.IsReady || IsUnmeant(met, finger.Position)))
            finger.Hit = null;
        if (finger.IsTwin)
        {
            if (finger.Hit is not null)
                finger.Hit.Presses++;
            return;
        }
        InputField.Touch(finger.Hit?.Object.GetAbove<InputField>(), point);
        if (finger.Hit is null)
            return;
        World.Guard(finger.Hit, static c => ((Collider)c).Press(true));
        finger.Follower = Follower(finger.Hit);
        Hold(finger.Follower, true);
    }

    public static void Move(Finger finger)
    {
        var units = Input.UnitsPerPixel;
        var delta = finger.Delta * units;
        if (!finger.Dragging)
        {
            delta = (finger.Position - finger.Start) * units;
            finger.Dragging = delta.Length() > Slop;
            if (!finger.Dragging)
                return;
        }
        if (finger.IsTwin || finger.Hit is not { } hit)
            return;
        hit.Drag(delta);
        // With a second finger down it is a pinch or a turn.
        if (Input.Fingers.Count > 1)
            finger.Taken = true;
        else if (finger.Follower is Component { IsLive: true })
            finger.Taken |= finger.Follower.Drag(delta);
    }

    /// <summary>A finger that stays where it came down becomes a long press, where somebody waits for one.</summary>
    public static void Rest(Finger finger)
    {
        if (finger is not { IsDown: true, IsTwin: false, Dragging: false, Taken: false, Hit: { IsLive: true, TakesHold: true } hit } || finger.Held < Collider.HoldSeconds)
            return;
        finger.Taken = true;
        World.Guard(hit, static c => ((Collider)c).Hold());
    }

    static void Hold(IDraggable? follower, bool down)
    {
        if (follower is Component component)
            World.Guard(component, down ? static c => ((IDraggable)c).Hold(true) : static c => ((IDraggable)c).Hold(false));
    }

    static IDraggable? Follower(Collider hit)
    {
        for (var at = hit.Object; at is not null; at = at.Parent)
            foreach (var component in at.Components)
                if (component is IDraggable follower && component.IsLive)
                    return follower;
        return null;
    }

    public static void End(Finger finger)
    {
        // The row that the finger lies on may be gone by now; the list still has to be let go.
        Hold(finger.Follower, false);
        if (finger.Hit is not { } hit || !hit)
            return;
        if (finger.IsTwin)
        {
            hit.Presses--;
            return;
        }
        World.Guard(hit, static c => ((Collider)c).Press(false));
        if (finger.Phase != FingerPhase.Ended || finger.Taken || !hit.IsLive || Ui.HitTest(finger.Position) != hit)
            return;
        _clicked = (hit, finger.Position, Time.Frame);
        _click.Begin();
        World.Guard(hit, static c => ((Collider)c).Click());
    }
}
