using System.Numerics;

namespace Veylorn.Engine;

/// <summary>Shows something to the cameras that see its object's layer.</summary>
public abstract class Renderer : Component
{
    internal static readonly List<Renderer> All = [];

    /// <summary>One for each part of the mesh; an empty slot shows nothing. Copies of the object have materials of their own.</summary>
    public Material?[] Materials { get; set; } = [];

    public Material? Material
    {
        get => Materials.Length > 0 ? Materials[0] : null;
        set => Materials = [value];
    }

    /// <summary>Drawn over the interface that the same camera shows when above 0; higher ones over lower ones.</summary>
    public int SortOrder { get; set; }

    /// <summary>Is drawn right after this panel of the interface, and so under all later ones; the order then doesn't count.</summary>
    public Panel? After { get; set; }

    /// <summary>The box around it in the world, at rest.</summary>
    public abstract Bounds Bounds { get; }

    int? _look;
    int _sameSince;

    /// <summary>Another number when it looks otherwise; null for what moves all the time, or shows what does.</summary>
    private protected virtual int? Look => null;

    /// <summary>Since which frame it has looked the same, as far as anybody has asked.</summary>
    internal int SameSince(int frame)
    {
        var look = Look;
        if (look is null || look != _look)
            (_look, _sameSince) = (look, frame);
        return _sameSince;
    }

    protected internal override void OnEnable() => All.Add(this);
    protected internal override void OnDisable() => All.Remove(this);

    /// <summary>What to draw now and where it stands; null for nothing.</summary>
    internal abstract Mesh? Shape(Camera camera, out Matrix4x4 toWorld);

    internal override Component Copy()
    {
        var copy = (Renderer)base.Copy();
        copy.Materials = [.. Materials.Select(static m => m?.Copy())];
        return copy;
    }

    private protected static Bounds Place(Bounds box, in Matrix4x4 toWorld)
    {
        var placed = Bounds.Empty;
        for (var i = 0; i < 8 && !box.IsEmpty; i++)
            placed = placed.With(Vector3.Transform(
                new((i & 1) == 0 ? box.Min.X : box.Max.X, (i & 2) == 0 ? box.Min.Y : box.Max.Y, (i & 4) == 0 ? box.Min.Z : box.Max.Z), toWorld));
        return placed;
    }
}
