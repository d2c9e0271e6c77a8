using System.Numerics;

namespace Veylorn.Engine;

/// <summary>Brings each finger to the collider under it, and to the list or the handle that moves with it.</summary>
static class Touch
{
    /// <summary>A finger that moved less, in UI units, still taps.</summary>
    public const float Slop = 12;

    static (Collider? Hit, Vector2 At)? _tapped;
    static DoubleClick _tap;

    /// <summary>
    /// Many people click twice on everything. The second half isn't meant for what the first has uncovered or brought, as a window's ✕
    /// uncovers the map; nor for the same button, where it might undo the first: that takes both for one, unless it is <see cref="Button.Quick"/>.
    /// Whatever else is tapped, as the ground of a story is to read on, takes every tap.
    /// </summary>
    /// <param name="hit">Null for what lies behind the whole interface.</param>
    public static bool IsUnmeant(Collider? hit, Vector2 at) => _tapped is (var first, var place) && _tap.IsSecond
        && (ReferenceEquals(hit, first) ? hit?.Get<Button>() is { Quick: false } : Vector2.Distance(at, place) * Input.UnitsPerPixel <= Slop);

    public static void Reset() => _tapped = null;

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
        // A button is still pressed a second time: its list may be dragged, and who acts on the press has a reason. Only the click falls away.
        finger.IsUnmeant = !ReferenceEquals(hit, _tapped?.Hit) && IsUnmeant(hit, finger.Position);
        if (finger.IsUnmeant || hit is { IsReady: false })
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
        var isTap = finger is { Phase: FingerPhase.Ended, IsTwin: false, Taken: false };
        if (finger.Hit is not { } hit || !hit)
        {
            // What lies behind the interface is tapped, too, and may bring something over itself.
            if (isTap && !finger.Dragging && !finger.IsUnmeant && Ui.HitTest(finger.Position) is null)
                Note(null, finger.Position);
            return;
        }
        if (finger.IsTwin)
        {
            hit.Presses--;
            return;
        }
        World.Guard(hit, static c => ((Collider)c).Press(false));
        if (!isTap || !hit.IsLive || Ui.HitTest(finger.Position) != hit || IsUnmeant(hit, finger.Position))
            return;
        // A veil that only blocks has changed nothing, so the next click is a first one.
        if (hit.HearsTaps || Gestures.HearTaps)
            Note(hit, finger.Position);
        World.Guard(hit, static c => ((Collider)c).Click());
    }

    static void Note(Collider? hit, Vector2 at)
    {
        _tapped = (hit, at);
        _tap.Begin();
    }
}
