using System.Numerics;
using Raylib_cs;

namespace Veylorn.Engine;

/// <summary>
/// Keeps what a camera saw of all that stands still, with its depths, until some of it or the camera moves. Without a graphics
/// card a copy takes a hundredth of the time in which a room is painted.
/// </summary>
sealed unsafe class StillPicture
{
    /// <summary>What rests for a moment only would have the picture taken anew each time.</summary>
    const int FramesOfRest = 10;

    const uint Read = 0x8CA8, Written = 0x8CA9;
    const int ColorsAndDepths = 0x4100, Nearest = 0x2600;

    readonly List<Renderer> _kept = [];
    RenderTexture? _picture;
    (Matrix4x4 ToClip, Color Ground) _view, _keptView;
    int _frame, _keptAt;
    bool _rests;

    /// <summary>How many things at the front of the list stand still.</summary>
    public int Count { get; private set; }

    public bool IsWorthKeeping => Count > 0 && _rests;

    /// <summary>Brings what stands still to the front of the list, and draws it from memory if it is all there.</summary>
    /// <param name="ground">What is seen where there is nothing.</param>
    public bool TryShow(List<(Renderer Renderer, int Queue, float Far, int Age)> seen, int frame, in Matrix4x4 toClip, Color ground, RenderTexture on)
    {
        if (GpuCalls.CopyPart is null || GpuCalls.Finish is null)
            return false;
        var view = (toClip, ground);
        (_rests, _view, _frame) = (view == _view, view, frame);
        Arrange(seen, frame);
        if (Count == 0 || _kept.Count != Count || _keptView != view || (_picture?.Width, _picture?.Height) != (on.Width, on.Height))
            return false;
        for (var i = 0; i < Count; i++)
            if (!ReferenceEquals(seen[i].Renderer, _kept[i]) || _kept[i].SameSince(frame) > _keptAt)
                return false;
        Copy(_picture!, on);
        return true;
    }

    /// <summary>To be called when the first <see cref="Count"/> things of the list are drawn, and nothing else.</summary>
    public void Keep(List<(Renderer Renderer, int Queue, float Far, int Age)> seen, RenderTexture on)
    {
        if ((_picture?.Width, _picture?.Height) != (on.Width, on.Height))
        {
            Release();
            _picture = new(on.Width, on.Height) { IsScratch = true };
        }
        _kept.Clear();
        for (var i = 0; i < Count; i++)
            _kept.Add(seen[i].Renderer);
        (_keptView, _keptAt) = (_view, _frame);
        Copy(on, _picture!);
    }

    public void Release()
    {
        _kept.Clear();
        _picture?.Release();
        _picture = null;
    }

    /// <summary>Solid things may come in any order. What lets something through stays between what is drawn before and after it.</summary>
    internal void Arrange(List<(Renderer Renderer, int Queue, float Far, int Age)> seen, int frame)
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

    static void Copy(RenderTexture from, RenderTexture to)
    {
        // A new picture binds itself while it is made.
        var (source, target) = (GpuTarget.Of(from).Id, GpuTarget.Of(to).Id);
        Rlgl.BindFramebuffer(Read, source);
        Rlgl.BindFramebuffer(Written, target);
        // A driver that paints with the processor's cores may copy before they are done, and lose all that stands still.
        GpuCalls.Finish();
        GpuCalls.CopyPart(0, 0, from.Width, from.Height, 0, 0, to.Width, to.Height, ColorsAndDepths, Nearest);
    }
}
