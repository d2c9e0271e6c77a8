using System.Numerics;

namespace Veylorn.Engine;

/// <summary>
/// Moves everything below it behind the clip of the panel on the same object. The object itself moves and the clip
/// moves back, so that nothing has to be drawn anew.
/// </summary>
public class ScrollView : Component, IDraggable
{
    /// <summary>Units a second; it slows down and ends after a quarter of them.</summary>
    const float NotchSpeed = 480;

    Bounds _bounds;
    Vector2 _speed, _length;
    Panel? _panel;
    int _fingers;
    bool _boundsKnown, _settingBars;

    public ScrollMovement Movement { get; set; } = ScrollMovement.Vertical;

    /// <summary>How much it follows along each axis when the movement is <see cref="ScrollMovement.Custom"/>.</summary>
    public Vector2 CustomFactor { get; set; } = Vector2.UnitY;

    public DragEffect DragEffect { get; set; } = DragEffect.MomentumAndSpring;

    /// <summary>Content never stays away from the edges. Off for a picker that brings any row to its middle.</summary>
    public bool RestrictWithinPanel { get; set; } = true;

    /// <summary>Content that is shorter than the view lies in its middle, not at its beginning.</summary>
    public bool Centers { get; set; }

    public ScrollBar? HorizontalBar { get; set; }
    public ScrollBar? VerticalBar { get; set; }

    /// <summary>The list moves with a finger.</summary>
    public bool IsDragging { get; private set; }

    /// <summary>A finger lies on it, moving or not.</summary>
    public bool IsPressed => _fingers > 0;

    public Panel Panel => _panel ??= Object.GetOrAdd<Panel>();

    /// <summary>The box around the content, in the view's own space; kept until something asks for a new look.</summary>
    public Bounds ContentBounds
    {
        get
        {
            if (!_boundsKnown)
            {
                _boundsKnown = true;
                _bounds = Bounds.Of(Object);
            }
            return _bounds;
        }
    }

    public bool CanMoveHorizontally => Factor.X != 0;
    public bool CanMoveVertically => Factor.Y != 0;

    public bool ShouldMoveHorizontally => !RestrictWithinPanel || ContentBounds.Size.X > View.X + 0.5f;
    public bool ShouldMoveVertically => !RestrictWithinPanel || ContentBounds.Size.Y > View.Y + 0.5f;

    /// <summary>How far it is scrolled, as <see cref="SetPosition"/> takes it.</summary>
    public Vector2 Position
    {
        get
        {
            var (bounds, center, half) = (ContentBounds, Panel.Clip.Center, View / 2);
            if (bounds.IsEmpty)
                return Vector2.Zero;
            var passed = new Vector2(center.X - half.X - bounds.Min.X, bounds.Max.Y - center.Y - half.Y);
            var hidden = Vector2.Max(Vector2.One, new Vector2(bounds.Size.X, bounds.Size.Y) - View);
            return Vector2.Clamp(passed / hidden, Vector2.Zero, Vector2.One);
        }
    }

    Vector2 MovableAxes => new(CanMoveHorizontally ? 1 : 0, CanMoveVertically ? 1 : 0);
    Vector2 View => Panel.Clip.Size - 2 * Panel.ClipSoftness;

    Vector2 Factor => Movement switch
    {
        ScrollMovement.Horizontal => Vector2.UnitX,
        ScrollMovement.Vertical => Vector2.UnitY,
        ScrollMovement.Free => Vector2.One,
        _ => CustomFactor,
    };

    /// <summary>Measures the content anew before its size is used next.</summary>
    public void InvalidateBounds() => _boundsKnown = false;

    /// <summary>Back to the beginning, at once.</summary>
    public void ResetPosition() => SetPosition(Vector2.Zero);

    /// <summary>Shows the part that begins so far into the content: 0 for the left or top, 1 for the right or bottom.</summary>
    public void SetPosition(Vector2 share)
    {
        StopSpring();
        InvalidateBounds();
        var bounds = ContentBounds;
        if (bounds.IsEmpty || !Panel.Clips)
        {
            UpdateScrollBars();
            return;
        }
        var (center, half) = (Panel.Clip.Center, View / 2);
        var hidden = new Vector2(bounds.Size.X, bounds.Size.Y) - View;
        hidden = Vector2.Max(Vector2.Zero, hidden) * share + Slack(bounds);
        var offset = new Vector2(center.X - half.X - bounds.Min.X - hidden.X, center.Y + half.Y - bounds.Max.Y + hidden.Y);
        Shift(offset * MovableAxes);
        UpdateScrollBars();
    }

    /// <summary>How far short content lies off the beginning, which is none of it unless it is centred.</summary>
    Vector2 Slack(in Bounds content) =>
        Centers ? Vector2.Min(Vector2.Zero, new Vector2(content.Size.X, content.Size.Y) - View) / 2 : Vector2.Zero;

    /// <summary>How far the content has to move to keep to the view's edges, or to its middle.</summary>
    Vector2 Overhang => Panel.Overhang(ContentBounds) + Slack(ContentBounds) * new Vector2(-1, 1);

    /// <summary>Ends any movement of its own.</summary>
    public void StopSpring()
    {
        _speed = Vector2.Zero;
        Get<SpringPanel>()?.Stop();
    }

    /// <summary>Moves the content by an offset in UI units.</summary>
    public void MoveRelative(Vector3 offset)
    {
        Shift(new(offset.X, offset.Y));
        UpdateScrollBars();
    }

    /// <summary>The mouse wheel turned over it, or an arrow was pressed; the list glides on, 120 units for each notch.</summary>
    /// <returns>Whether there is anything to move.</returns>
    public bool Roll(float notches)
    {
        InvalidateBounds();
        var way = CanMoveVertically && ShouldMoveVertically ? -Vector2.UnitY
            : CanMoveHorizontally && ShouldMoveHorizontally ? Vector2.UnitX : Vector2.Zero;
        _speed += way * notches * NotchSpeed;
        return way != Vector2.Zero;
    }

    void Shift(Vector2 offset)
    {
        if (offset == Vector2.Zero)
            return;
        Object.LocalPosition += new Vector3(offset, 0);
        Panel.ClipOffset -= offset;
    }

    /// <summary>Pulls the content back to the edges.</summary>
    /// <returns>Whether it had to move.</returns>
    public bool RestrictWithinBounds(bool instant)
    {
        if (!Panel.Clips || ContentBounds.IsEmpty)
            return false;
        var offset = Overhang * MovableAxes;
        if (offset.Length() < 0.1f)
            return false;
        if (instant)
            MoveRelative(new(offset, 0));
        else
            SpringPanel.Begin(Object, Object.LocalPosition + new Vector3(offset, 0));
        return true;
    }

    /// <summary>Takes a new look at the content after it changed; during a drag it also pulls it back to the edges.</summary>
    public void UpdateBound()
    {
        if (!IsLive)
            return;
        InvalidateBounds();
        if (RestrictWithinPanel && IsDragging)
            RestrictWithinBounds(instant: DragEffect == DragEffect.None);
    }

    /// <summary>Whether content lies beyond the upper or right end (true), or the lower or left one.</summary>
    public bool IsScroll(bool towardsEnd)
    {
        var (bounds, center, half) = (ContentBounds, Panel.Clip.Center, View / 2);
        if (bounds.Size.X > 0 && HorizontalBar)
            return (towardsEnd ? bounds.Max.X - (center.X + half.X) : center.X - half.X - bounds.Min.X) > 1;
        if (bounds.Size.Y > 0 && VerticalBar)
            return (towardsEnd ? bounds.Max.Y - (center.Y + half.Y) : center.Y - half.Y - bounds.Min.Y) > 1;
        return false;
    }

    /// <summary>Brings the bars in line with the content.</summary>
    void UpdateScrollBars()
    {
        if (!HorizontalBar && !VerticalBar)
            return;
        var (bounds, center, half) = (ContentBounds, Panel.Clip.Center, View / 2);
        if (HorizontalBar)
            SetBar(HorizontalBar, center.X - half.X - bounds.Min.X, bounds.Max.X - center.X - half.X, bounds.Size.X, half.X * 2, inverted: false);
        if (VerticalBar)
            SetBar(VerticalBar, center.Y - half.Y - bounds.Min.Y, bounds.Max.Y - center.Y - half.Y, bounds.Size.Y, half.Y * 2, inverted: true);
    }

    /// <summary>Sets a bar from how much is hidden on both sides of the view.</summary>
    void SetBar(ScrollBar bar, float before, float after, float content, float view, bool inverted)
    {
        _settingBars = true;
        // Pulled over an edge, the thumb gets smaller.
        var over = Math.Max(0, -before) + Math.Max(0, -after);
        (before, after) = (Math.Max(0, before), Math.Max(0, after));
        var hidden = before + after;
        bar.IsNeeded = content > view + 0.5f;
        bar.BarSize = content <= view ? 1 : Math.Max(0, view - over) / content;
        bar.Value = hidden <= 0 ? 0 : (inverted ? after : before) / hidden;
        _settingBars = false;
    }

    void FollowBar(float value)
    {
        if (!_settingBars)
            SetPosition(new(HorizontalBar ? HorizontalBar.Value : 0, VerticalBar ? VerticalBar.Value : 0));
    }

    protected internal override void OnCreate()
    {
        // The gaps between the rows move the list, too.
        if (!Get<Collider>())
            Object.Add<Collider>().CoversPanel = true;
    }

    protected internal override void OnStart()
    {
        foreach (var (bar, vertical) in new[] { (HorizontalBar, false), (VerticalBar, true) })
            if (bar)
            {
                bar.Vertical = vertical;
                bar.Changed -= FollowBar;
                bar.Changed += FollowBar;
            }
        InvalidateBounds();
        UpdateScrollBars();
    }

    protected internal override void OnEnable() => InvalidateBounds();

    protected internal override void OnDisable()
    {
        _fingers = 0;
        IsDragging = false;
        _speed = Vector2.Zero;
    }

    void IDraggable.Hold(bool down)
    {
        _fingers = Math.Max(0, _fingers + (down ? 1 : -1));
        if (down)
        {
            StopSpring();
            InvalidateBounds();
            return;
        }
        if (_fingers > 0 || !IsDragging)
            return;
        IsDragging = false;
        if (DragEffect == DragEffect.None)
            _speed = Vector2.Zero;
        if (RestrictWithinPanel && RestrictWithinBounds(instant: DragEffect == DragEffect.None))
            _speed = Vector2.Zero;
    }

    bool IDraggable.Drag(Vector2 delta)
    {
        delta *= Factor * new Vector2(ShouldMoveHorizontally ? 1 : 0, ShouldMoveVertically ? 1 : 0);
        if (delta == Vector2.Zero)
            return IsDragging;
        IsDragging = true;
        var over = RestrictWithinPanel ? Overhang : Vector2.Zero;
        if (DragEffect == DragEffect.None)
        {
            MoveRelative(new(delta, 0));
            if (RestrictWithinPanel)
                RestrictWithinBounds(instant: true);
            return true;
        }
        // Over the edge it follows half as far.
        if (over.X * delta.X < 0)
            delta.X /= 2;
        if (over.Y * delta.Y < 0)
            delta.Y /= 2;
        MoveRelative(new(delta, 0));
        if (Time.RealDelta > 0)
            _speed = Vector2.Lerp(_speed, delta / Time.RealDelta, 0.67f);
        return true;
    }

    /// <summary>When rows went away, those that are left come into view.</summary>
    void StayOnContent()
    {
        if (IsPressed || _speed != Vector2.Zero || Get<SpringPanel>() is { Enabled: true } || ContentBounds.IsEmpty)
            return;
        var length = new Vector2(ContentBounds.Size.X, ContentBounds.Size.Y);
        var isShorter = length.X < _length.X - 0.5f || length.Y < _length.Y - 0.5f;
        _length = length;
        if (isShorter && RestrictWithinPanel)
            RestrictWithinBounds(instant: true);
    }

    protected internal override void OnLate()
    {
        if (!_boundsKnown)
            UpdateScrollBars();
        StayOnContent();
        if (IsPressed)
        {
            // A finger that rests takes the speed out before it lets go.
            _speed *= 0.7f;
            return;
        }
        if (_speed == Vector2.Zero)
            return;
        MoveRelative(new(_speed * Time.RealDelta, 0));
        _speed *= MathF.Exp(-4 * Time.RealDelta);
        var stop = _speed.Length() < 10;
        if (RestrictWithinPanel && RestrictWithinBounds(instant: false) || stop)
            _speed = Vector2.Zero;
    }
}

public enum ScrollMovement { Horizontal, Vertical, Free, Custom }

/// <summary>What a list does when the finger leaves it.</summary>
public enum DragEffect { None, MomentumAndSpring }
