using System.Numerics;
using System.Runtime.InteropServices;

namespace Veylorn.Engine;

/// <summary>
/// Draws the widgets below it, down to the next panel. Its depth decides what lies above what across panels, for
/// the eye and for the finger. What did not change is not put together again.
/// </summary>
public class Panel : Component
{
    List<Widget> _widgets = [], _drawn = [];
    List<UiBatch> _batches = [];
    int _used, _entered, _seenPlace = -1;
    bool _stale = true, _depthsStale = true;
    Vector2 _clipOffset;
    Widget? _above;
    Panel? _outer;

    public int Depth { get; set; }

    /// <summary>Stands above <see cref="Depth"/>: everything of a higher order lies over everything of a lower one.</summary>
    public int SortOrder { get; set; }

    /// <summary>Passes on to everything in it.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Hides what lies outside <see cref="Clip"/>, for the eye and for the finger.</summary>
    public bool Clips { get; set; }

    public Vector2 ClipCenter { get; set; }
    public Vector2 ClipSize { get; set; }

    /// <summary>The clip covers this widget, wherever it goes and however large it gets.</summary>
    public Widget? ClipTarget { get; set; }

    /// <summary>How far inside its edges the clip begins to fade.</summary>
    public Vector2 ClipSoftness { get; set; }

    /// <summary>A scroll view moves the panel one way and this the other, so that the window stands still.</summary>
    public Vector2 ClipOffset
    {
        get => _clipOffset;
        set
        {
            if (_clipOffset == value)
                return;
            _clipOffset = value;
            ClipMoved?.Invoke(this);
        }
    }

    /// <summary>The one listener that hears of each new <see cref="ClipOffset"/>.</summary>
    public Action<Panel>? ClipMoved { get; set; }

    /// <summary>The shown part in the panel's own space.</summary>
    public (Vector2 Center, Vector2 Size) Clip
    {
        get
        {
            if (ClipTarget is { } target && target)
                Cover(target);
            return (ClipCenter + _clipOffset, ClipSize);
        }
    }

    void Cover(Widget target)
    {
        target.UpdateAnchors();
        if (target.Object.PlaceIn(Object) is not { } place)
            return;
        var (a, b) = (Vector3.Transform(new(target.Min, 0), place), Vector3.Transform(new(target.Max, 0), place));
        ClipCenter = new Vector2(a.X + b.X, a.Y + b.Y) / 2 - _clipOffset;
        ClipSize = new(MathF.Abs(b.X - a.X), MathF.Abs(b.Y - a.Y));
    }

    /// <summary>The shown part's corners in the world: bottom left, top left, top right, bottom right. Without a clip the whole screen's.</summary>
    public Vector3[] WorldCorners
    {
        get
        {
            if (!Clips && Object.GetAbove<UiRoot>() is { } root)
            {
                var size = root.Size / 2;
                return Corners(-size, size, root.Object);
            }
            var (center, half) = (Clip.Center, Clip.Size / 2);
            return Corners(center - half, center + half, Object);
            static Vector3[] Corners(Vector2 min, Vector2 max, SceneObject node) =>
                [node.FromLocal(new(min, 0)), node.FromLocal(new(min.X, max.Y, 0)), node.FromLocal(new(max, 0)), node.FromLocal(new(max.X, min.Y, 0))];
        }
    }

    /// <summary>Moves a child so that it fills the clip, or lies inside it when it is smaller.</summary>
    public void ConstrainToBounds(SceneObject target)
    {
        if (Bounds.Of(target, Object) is not { IsEmpty: false } bounds || Overhang(bounds) is var offset && offset == Vector2.Zero)
            return;
        target.Get<SpringPanel>()?.Stop();
        target.LocalPosition += new Vector3(offset, 0);
    }

    /// <summary>How far the content must move to fill the clip, or to lie at its upper left when it is smaller.</summary>
    public Vector2 Overhang(in Bounds content)
    {
        var (center, half) = (Clip.Center, Clip.Size / 2 - ClipSoftness);
        return new(Shift(content.Min.X, content.Max.X, center.X - half.X, center.X + half.X, toEnd: false),
            Shift(content.Min.Y, content.Max.Y, center.Y - half.Y, center.Y + half.Y, toEnd: true));

        static float Shift(float min, float max, float from, float to, bool toEnd)
        {
            var fits = max - min <= to - from;
            var (low, high) = (from - min, to - max);
            if (fits)
                return toEnd ? high : low;
            return low < 0 ? low : high > 0 ? high : 0;
        }
    }

    /// <summary>What is to be drawn, in order, in the panel's own space.</summary>
    public ReadOnlySpan<UiBatch> Batches => CollectionsMarshal.AsSpan(_batches)[.._used];

    /// <summary>The shown part in the world: left, bottom, right, top, with the clips around it; null when nothing clips.</summary>
    public Vector4? WorldClip { get; private set; }

    /// <summary>The softness of the clip's edges in the world.</summary>
    public Vector2 WorldSoftness { get; private set; }

    internal float FinalAlpha { get; private set; }

    /// <summary>How many times larger than the interface's own units its widgets are shown.</summary>
    internal float Zoom { get; private set; } = 1;

    internal int Order;

    internal override Component Copy()
    {
        var copy = (Panel)base.Copy();
        copy._widgets = [];
        copy._drawn = [];
        copy._batches = [];
        copy._used = 0;
        copy._stale = true;
        return copy;
    }

    internal void Enter(Panel? outer, Widget? above, int order)
    {
        (_outer, _above, Order) = (outer, above, order);
        _entered = 0;
    }

    /// <summary>Takes the widgets in the tree's order, and notices whether it is another list than before.</summary>
    internal void Enter(Widget widget, Widget? above)
    {
        widget.Enter(above, _entered);
        if (_entered == _widgets.Count)
            _widgets.Add(widget);
        else if (ReferenceEquals(_widgets[_entered], widget))
        {
            _entered++;
            return;
        }
        else
            _widgets[_entered] = widget;
        _entered++;
        widget.MoveIn();
        _stale = _depthsStale = true;
    }

    internal void EndEntering()
    {
        if (_entered == _widgets.Count)
            return;
        _widgets.RemoveRange(_entered, _widgets.Count - _entered);
        _stale = _depthsStale = true;
    }

    /// <summary>Which of two panels lies above the other; null lies lowest.</summary>
    public static int Compare(Panel? a, Panel? b)
    {
        if (a is null || b is null)
            return (a is null ? 0 : 1) - (b is null ? 0 : 1);
        return a.SortOrder != b.SortOrder ? a.SortOrder.CompareTo(b.SortOrder)
            : a.Depth != b.Depth ? a.Depth.CompareTo(b.Depth)
            : a.Order.CompareTo(b.Order);
    }

    internal void DepthsChanged() => _depthsStale = true;

    internal bool ClipsOut(Vector3 point) => WorldClip is { } c && (point.X < c.X || point.X > c.Z || point.Y < c.Y || point.Y > c.W);

    internal void Place()
    {
        FinalAlpha = Alpha * (_above?.FinalAlpha ?? _outer?.FinalAlpha ?? 1);
        (WorldClip, WorldSoftness) = (_outer?.WorldClip, _outer?.WorldSoftness ?? default);
        if (!Clips)
            return;
        var (center, half) = (Clip.Center, Clip.Size / 2);
        var (a, b) = (Object.FromLocal(new(center - half, 0)), Object.FromLocal(new(center + half, 0)));
        var own = new Vector4(Math.Min(a.X, b.X), Math.Min(a.Y, b.Y), Math.Max(a.X, b.X), Math.Max(a.Y, b.Y));
        if (WorldClip is { } outer)
            own = new(Math.Max(own.X, outer.X), Math.Max(own.Y, outer.Y), Math.Min(own.Z, outer.Z), Math.Min(own.W, outer.W));
        WorldClip = own;
        var scale = Object.Scale;
        WorldSoftness = ClipSoftness * new Vector2(MathF.Abs(scale.X), MathF.Abs(scale.Y));
    }

    internal void Refresh()
    {
        Place();
        if (!Matrix4x4.Invert(Object.ToWorld, out var toPanel))
        {
            // Scaled to nothing, as at the start of many a window's opening.
            _used = 0;
            _stale = true;
            return;
        }
        var moved = _seenPlace != Object.PlaceVersion;
        _seenPlace = Object.PlaceVersion;
        if (moved)
            Zoom = Object.GetAbove<UiRoot>() is { } root ? Object.Scale.Y / root.Object.Scale.Y : 1;
        var changed = _stale;
        for (var i = 0; i < _widgets.Count; i++)
            changed |= _widgets[i].Refresh(this, moved, toPanel);
        if (!changed)
            return;
        if (_depthsStale)
        {
            _drawn.Clear();
            _drawn.AddRange(_widgets);
            _drawn.Sort(static (a, b) => a.Depth != b.Depth ? a.Depth.CompareTo(b.Depth) : a.Order.CompareTo(b.Order));
        }
        _stale = _depthsStale = false;
        foreach (var batch in _batches)
            batch.Count = 0;
        _used = 0;
        foreach (var widget in _drawn)
            widget.Draw(this);
        foreach (var batch in Batches)
            batch.Version++;
    }

    internal UiBatch BatchFor(Texture? texture, Material? material, int room)
    {
        if (_used == 0 || _batches[_used - 1] is var last && (last.Texture != texture || last.Material != material))
        {
            if (_used == _batches.Count)
                _batches.Add(new());
            _used++;
            (_batches[_used - 1].Texture, _batches[_used - 1].Material) = (texture, material);
        }
        var batch = _batches[_used - 1];
        if (batch.Count + room > batch.Vertices.Length)
            Array.Resize(ref batch.Vertices, Math.Max(batch.Count + room, batch.Vertices.Length * 2));
        return batch;
    }
}
