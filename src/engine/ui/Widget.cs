using System.Numerics;

namespace Veylorn.Engine;

/// <summary>
/// A rectangle of the interface. By itself it is invisible and only takes up room. Its alpha passes on to the
/// widgets below it, its colour does not.
/// </summary>
public class Widget : Component
{
    Color _color = Color.White;
    int _width = 100, _height = 100;
    Pivot _pivot = Pivot.Center;

    int _version, _drawnVersion = -1, _seenPlace = -1, _seenDepth;
    bool _wasShown, _isTying;
    float _drawnAlpha;
    Widget? _above;
    UiMesh? _mesh;
    Matrix3x2 _place;

    public Color Color
    {
        get => _color;
        set { if (_color != value) { _color = value; MarkChanged(); } }
    }

    public float Alpha
    {
        get => _color.A;
        set => Color = _color with { A = value };
    }

    public int Width
    {
        get { Settle(); return _width; }
        set => SetSize(value, _height);
    }

    public virtual int Height
    {
        get { Settle(); return _height; }
        set => SetSize(_width, value);
    }

    public Vector2 Size => new(Width, Height);

    /// <summary>The size as it stands, whatever the content wants.</summary>
    protected (int X, int Y) BoxSize => (_width, _height);

    /// <summary>Higher ones are drawn over lower ones of the same panel, and get the touch first.</summary>
    public int Depth { get; set; }

    public Pivot Pivot
    {
        get => _pivot;
        set { if (_pivot != value) { _pivot = value; MarkChanged(); FitCollider(); } }
    }

    /// <summary>The collider on the same object always covers this widget.</summary>
    public bool AutoResizeCollider { get; set; }

    public Anchors? Anchors { get; set; }
    public Widget? AnchorTarget { get; set; }

    /// <summary>The lower left corner in the widget's own space.</summary>
    public Vector2 Min => -Size * _pivot.Share();
    /// <summary>The upper right corner in the widget's own space.</summary>
    public Vector2 Max => Size * (Vector2.One - _pivot.Share());

    /// <summary>The panel that draws this.</summary>
    public Panel? Panel => Object.GetAbove<Panel>();

    /// <summary>Draws it anew with its present values. Setting any of them does so by itself.</summary>
    public void MarkChanged() => _version++;

    public void SetColorNoAlpha(Color color) => Color = color with { A = _color.A };

    public virtual void SetSize(int width, int height) => Resize(width, height);

    /// <summary>Takes the size of its picture in pixels.</summary>
    public void SetPixelSize()
    {
        if (PictureSize is { X: > 0, Y: > 0 } size)
            SetSize((int)size.X, (int)size.Y);
    }

    /// <summary>Moves the tied edges now, not just when it is drawn next.</summary>
    public void UpdateAnchors()
    {
        if (Anchors is null || _isTying)
            return;
        _isTying = true;
        // It may itself be tied to something that has moved. Two that are tied to each other end here.
        AnchorTarget?.UpdateAnchors();
        Anchors.Apply(this);
        _isTying = false;
    }

    /// <summary>The picture's own size in pixels; zero without one.</summary>
    protected virtual Vector2 PictureSize => default;

    /// <summary>Adds what is to be seen, in the widget's own space.</summary>
    protected virtual void Fill(UiMesh mesh) { }

    /// <summary>Hears how many times larger than its own size it is now shown.</summary>
    protected virtual void Magnify(float zoom) { }

    /// <summary>Asked in each frame, so that what moves by itself can mark itself changed.</summary>
    protected virtual void Stir() { }

    /// <summary>Brings a size that follows the content up to date before somebody reads it.</summary>
    protected virtual void Settle() { }

    protected void Resize(int width, int height)
    {
        (width, height) = (Math.Max(0, width), Math.Max(0, height));
        if (_width == width && _height == height)
            return;
        (_width, _height) = (width, height);
        MarkChanged();
        FitCollider();
    }

    internal override Component Copy()
    {
        var copy = (Widget)base.Copy();
        (copy._mesh, copy._drawnVersion, copy._wasShown) = (null, -1, false);
        return copy;
    }

    void FitCollider()
    {
        if (AutoResizeCollider && Object.Get<Collider>() is { } collider)
            collider.Cover(this);
    }

    /// <summary>This widget's alpha with that of everything above it.</summary>
    internal float FinalAlpha { get; private set; }

    internal int Order;

    internal void Enter(Widget? above, int order) => (_above, Order) = (above, order);

    /// <summary>It may have come from another panel, with other places.</summary>
    internal void MoveIn() => _seenPlace = -1;

    /// <summary>Whether the panel must put its quads together again.</summary>
    internal bool Refresh(Panel panel, bool panelMoved, in Matrix4x4 toPanel)
    {
        if (!IsLive)
        {
            // Its alpha counts for the children even so: only the widget's own picture is off.
            FinalAlpha = _color.A * (_above?.FinalAlpha ?? panel.FinalAlpha);
            return _wasShown != (_wasShown = false);
        }
        UpdateAnchors();
        Settle();
        Stir();
        var changed = !_wasShown;
        _wasShown = true;
        FinalAlpha = _color.A * (_above?.FinalAlpha ?? panel.FinalAlpha);
        if (FinalAlpha != _drawnAlpha)
        {
            _drawnAlpha = FinalAlpha;
            changed = true;
        }
        if (_seenDepth != Depth)
        {
            _seenDepth = Depth;
            panel.DepthsChanged();
            changed = true;
        }
        if (panelMoved || _seenPlace != Object.PlaceVersion)
        {
            _seenPlace = Object.PlaceVersion;
            var m = Object.ToWorld * toPanel;
            var place = new Matrix3x2(m.M11, m.M12, m.M21, m.M22, m.M41, m.M42);
            if (!Near(place, _place))
            {
                _place = place;
                changed = true;
            }
            Magnify(panel.Zoom * new Vector2(place.M21, place.M22).Length());
        }
        if (_drawnVersion != _version)
        {
            _drawnVersion = _version;
            _mesh ??= new();
            _mesh.Clear();
            Fill(_mesh);
            changed = true;
        }
        return changed;
    }

    // Going to the world and back costs the last digits; a thousandth of a unit is no movement.
    static bool Near(in Matrix3x2 a, in Matrix3x2 b) =>
        MathF.Abs(a.M31 - b.M31) < 0.001f && MathF.Abs(a.M32 - b.M32) < 0.001f &&
        MathF.Abs(a.M11 - b.M11) < 0.00001f && MathF.Abs(a.M12 - b.M12) < 0.00001f &&
        MathF.Abs(a.M21 - b.M21) < 0.00001f && MathF.Abs(a.M22 - b.M22) < 0.00001f;

    internal void Draw(Panel panel)
    {
        if (!_wasShown || _mesh is null || _mesh.Count == 0 || FinalAlpha <= 0)
            return;
        var alpha = (uint)(Math.Clamp(FinalAlpha, 0, 1) * 256);
        var from = 0;
        foreach (var run in _mesh.Runs)
        {
            var batch = panel.BatchFor(run.Texture, run.Material, run.End - from);
            var target = batch.Vertices.AsSpan(batch.Count, run.End - from);
            var source = _mesh.Vertices.AsSpan(from, run.End - from);
            for (var i = 0; i < source.Length; i++)
            {
                ref readonly var v = ref source[i];
                target[i] = new(Vector2.Transform(v.Position, _place), v.Uv, v.Rgba & 0xFFFFFF | (v.Rgba >> 24) * alpha >> 8 << 24);
            }
            batch.Count += source.Length;
            from = run.End;
        }
    }
}
