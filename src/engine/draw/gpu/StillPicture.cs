using System.Numerics;
using Raylib_cs;

namespace Veylorn.Engine;

/// <summary>
/// Keeps what a camera saw of all that stands still, with its depths, until some of it or the camera moves. Without a graphics
/// card a copy takes a hundredth of the time in which a room is painted.
/// </summary>
sealed unsafe class StillPicture
{
    /// <summary>What rests for a moment only would have the picture taken anew each time. A script that checks it shows few frames.</summary>
    static int FramesOfRest => Camera.ChecksStills ? 1 : 10;

    const uint Read = 0x8CA8, Written = 0x8CA9;
    const int ColorsAndDepths = 0x4100, Nearest = 0x2600;

    readonly List<Renderer> _kept = [];
    (Matrix4x4 ToClip, Color Ground) _view, _keptView;
    RenderTexture? _picture;
    int _frame, _keptAt;
    bool _rests;

    /// <summary>How many things at the front of the list stand still.</summary>
    public int Count { get; private set; }

    public bool IsWorthPainting => Count > 0 && _rests && GpuCalls.CopyPart is not null && GpuCalls.Finish is not null;

    /// <summary>Brings what stands still to the front of the list, and compares it with what the picture shows.</summary>
    /// <param name="ground">What is seen where there is nothing.</param>
    public bool IsCurrent(List<(Renderer Renderer, int Queue, float Far, int Age)> seen, int frame, in Matrix4x4 toClip, Color ground, RenderTexture on)
    {
        var view = (toClip, ground);
        (_rests, _view, _frame) = (view == _view, view, frame);
        Arrange(seen, frame);
        if (Count == 0 || _kept.Count != Count || _keptView != view || !HasSizeOf(on))
            return false;
        for (var i = 0; i < Count; i++)
            if (!ReferenceEquals(seen[i].Renderer, _kept[i]) || _kept[i].SameSince(frame) > _keptAt)
                return false;
        return true;
    }

    /// <summary>The first <see cref="Count"/> things of the list are to be painted on what it answers.</summary>
    public RenderTexture Renew(List<(Renderer Renderer, int Queue, float Far, int Age)> seen, RenderTexture on)
    {
        if (!HasSizeOf(on))
        {
            Release();
            _picture = new(on.Width, on.Height) { IsScratch = true };
        }
        _kept.Clear();
        for (var i = 0; i < Count; i++)
            _kept.Add(seen[i].Renderer);
        (_keptView, _keptAt) = (_view, _frame);
        return _picture!;
    }

    public void Release()
    {
        _kept.Clear();
        _picture?.Release();
        _picture = null;
    }

    public void CopyTo(RenderTexture target)
    {
        // A new picture binds itself while it is made.
        var (from, to) = (GpuTarget.Of(_picture!).Id, GpuTarget.Of(target).Id);
        Rlgl.BindFramebuffer(Read, from);
        Rlgl.BindFramebuffer(Written, to);
        GpuCalls.CopyPart(0, 0, target.Width, target.Height, 0, 0, target.Width, target.Height, ColorsAndDepths, Nearest);
    }

    /// <summary>
    /// To be called once it is painted: a driver that paints with the processor's cores may copy before they are done, and lose all
    /// that stands still. Before each copy it would have all cores wait in every frame.
    /// </summary>
    public static void Finish() => GpuCalls.Finish();

    public static bool AreSame(RenderTexture one, RenderTexture other)
    {
        void* a = PixelsOf(one), b = PixelsOf(other);
        var size = one.Width * one.Height * 4;
        var areSame = new ReadOnlySpan<byte>(a, size).SequenceEqual(new(b, size));
        Raylib.MemFree(a);
        Raylib.MemFree(b);
        return areSame;

        static void* PixelsOf(RenderTexture picture) => Rlgl.ReadTexturePixels(GpuTarget.Of(picture).Color.Id, picture.Width, picture.Height, PixelFormat.UncompressedR8G8B8A8);
    }

    bool HasSizeOf(RenderTexture other) => (_picture?.Width, _picture?.Height) == (other.Width, other.Height);

    /// <summary>Solid things may come in any order. What lets something through stays between what is drawn before and after it.</summary>
    void Arrange(List<(Renderer Renderer, int Queue, float Far, int Age)> seen, int frame)
    {
        Count = 0;
        for (var i = 0; i < seen.Count && seen[i].Renderer.SortOrder <= 0; i++)
        {
            var thing = seen[i];
            var isStill = frame - thing.Renderer.SameSince(frame) >= FramesOfRest;
            if (!IsSolid(thing.Renderer) && (!isStill || i > Count))
                break;
            if (!isStill)
                continue;
            seen.RemoveAt(i);
            seen.Insert(Count++, thing);
        }
    }

    /// <summary>A body that fades keeps its shader and goes to a later queue.</summary>
    static bool IsSolid(Renderer renderer)
    {
        foreach (var material in renderer.Materials)
            if (material is not null && (material.Queue >= Material.FirstClearQueue || Shader.Find(material.Shader) is { Solid: false }))
                return false;
        return true;
    }
}
