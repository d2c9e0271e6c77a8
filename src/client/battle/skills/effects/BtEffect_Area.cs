using System.Numerics;
using static Veylorn.SkillScene;

namespace Veylorn;

/// <summary>A rectangle on the field that acts at intervals: a frame of cloud with a crystal at each corner. It grows, lasts, shrinks and goes.</summary>
public abstract class BtEffect_Area : Component
{
    public enum EffectColor { Red, Blue, Green }

    const int Corners = 4;
    const float FrameWidth = 0.25f;

    /// <summary>Crystals float so far towards the camera, clear of the bodies.</summary>
    const float Nearer = 3;

    static readonly (string Cloud, string Crystal)[] Looks =
        [("cloud_red_01", "BtEffect_SP_Crystal_02"), ("cloud_blue_01", "BtEffect_SP_Crystal_01"), ("cloud_green_01", "BtEffect_SP_Crystal_03")];

    readonly List<SceneObject> _crTrasform = new(Corners);
    readonly List<CharaBehavior> _inside = [];
    Vector3[] _VtxArray = [];
    float _fMaxTime, _fPassTime, _fEffectGapTime, _fEffectGapPassTime, _normalAnimTime, _actionAnimTime;

    protected CharaBehavior _attacker;
    protected AreaCode _area;

    float ActionLength => MathF.Min(0.45f, 0.98f * _fEffectGapTime);

    /// <summary>Of the full size: it grows in its first second, and shrinks in the one after its life.</summary>
    internal static float SizeAt(float time, float life) => Math.Clamp(time < life ? time : 1 - (time - MathF.Max(0, life)), 0, 1);

    /// <summary>A flat mesh of rectangles, each from its least x and z to its greatest.</summary>
    internal static Mesh Strips(params ReadOnlySpan<(float X0, float Z0, float X1, float Z1)> strips)
    {
        List<Vector3> corners = [];
        foreach (var (x0, z0, x1, z1) in strips)
            corners.AddRange(new(x0, 0, z0), new(x0, 0, z1), new(x1, 0, z1), new(x1, 0, z0));
        var mesh = new Mesh("area") { Positions = [.. corners] };
        mesh.SetQuads([.. Enumerable.Range(0, corners.Count).Select(static i => (ushort)i)]);
        return mesh;
    }

    /// <param name="gap_time">Seconds between two calls of <see cref="OnExec"/>; none at 0 or less.</param>
    /// <param name="crystal">Names as rows give them: another crystal, and an effect in the middle.</param>
    protected void Begin(AreaCode area, float max_time, float gap_time, CharaBehavior attacker, EffectColor color, string crystal, string extra)
    {
        (_area, _fMaxTime, _fEffectGapTime, _attacker) = (area, max_time, gap_time, attacker);
        // Areas shall not dance in step.
        _normalAnimTime = float.Lerp(1.1f, 5.9f, Arena.LookDraws.NextSingle());
        Object.LocalScale = new(0, 1, 0);
        CreateLineVertex(Looks[(int)color].Cloud);
        foreach (var corner in _VtxArray)
            if (MakeEffect(Prefab + crystal.Or(Looks[(int)color].Crystal)).Hang(Object, corner + GroundManager._vOffsetChara + Vector3.UnitZ * 0.45f) is { } made)
            {
                (made.LocalAngles, made.LocalScale) = (new(45, 0, 0), new(0.65f));
                _crTrasform.Add(made);
            }
        MakeEffect(Effect(extra)).Hang(Object, default);
    }

    protected abstract void OnExec();

    /// <summary>In every frame of its life, for what goes by another clock than <see cref="OnExec"/>.</summary>
    protected abstract void PassTime(float seconds);

    /// <summary>Who of a side touches it. Its growing and shrinking make no difference.</summary>
    protected List<CharaBehavior> Inside(eCharaType side, float scale = 1)
    {
        BtlHitUtil.CheckHitList_Rect(Arena.Present(_inside, side), new(Object.Position.X, Object.Position.Z, _area.Width * scale, _area.Depth * scale), 0.5f);
        return _inside;
    }

    protected override void OnFrame()
    {
        if (!Arena.Lives(_attacker) || _fPassTime >= MathF.Max(0, _fMaxTime) + 1)
        {
            Object.Recycle();
            return;
        }
        if (Arena.IsDrama)
            return;
        var seconds = Time.Delta;
        (_fPassTime, _fEffectGapPassTime, _normalAnimTime) = (_fPassTime + seconds, _fEffectGapPassTime + seconds, _normalAnimTime + seconds);
        _actionAnimTime = MathF.Max(0, _actionAnimTime - seconds);
        if (_fPassTime < _fMaxTime)
        {
            if (_fEffectGapTime > 0 && _fEffectGapPassTime >= _fEffectGapTime)
            {
                (_fEffectGapPassTime, _actionAnimTime) = (0, ActionLength);
                OnExec();
            }
            PassTime(seconds);
        }
        var size = SizeAt(_fPassTime, _fMaxTime);
        Object.LocalScale = new(size, 1, size);
        MoveCrystals(seconds, size);
    }

    /// <summary>An enemy's is the mirror image, and its crystals go round the other way.</summary>
    void CreateLineVertex(string cloud)
    {
        var (x, z, flip) = (_area.Width / 2, _area.Depth / 2, _attacker.IsPlayer ? 1 : -1);
        _VtxArray = [new(-x, 0, -z), new(x * flip, 0, -z * flip), new(x, 0, z), new(-x * flip, 0, z * flip)];
        if (Get<MeshRenderer>() is not { } renderer)
            return;
        var mesh = Strips((-x, -z, x - FrameWidth, FrameWidth - z), (x - FrameWidth, -z, x, z - FrameWidth),
            (FrameWidth - x, z - FrameWidth, x, z), (-x, FrameWidth - z, FrameWidth - x, z));
        mesh.Uvs = [.. mesh.Positions.Select(at => new Vector2(at.X / MathF.Max(_area.Width, FrameWidth), flip * at.Z / MathF.Max(_area.Depth, FrameWidth)) + new Vector2(0.5f))];
        renderer.Mesh = mesh;
        if (Resources.Load<Texture>("Effect/Texture/" + cloud) is not { } picture)
            return;
        renderer.Material?.MainTexture = picture;
        renderer.Material?.Set("_Detail", picture);
    }

    /// <summary>They rest on the corners for a second, glide to the next in another, and dip to the middle at each action.</summary>
    void MoveCrystals(float seconds, float size)
    {
        var beat = (int)_normalAnimTime;
        var glides = beat % 2 == 1;
        var blend = glides ? (1 - MathF.Cos((_normalAnimTime - beat) * MathF.PI)) / 2 : 0;
        var dip = _actionAnimTime > 0 ? 1.2f * MathF.Sin((1 - _actionAnimTime / ActionLength) * MathF.PI) : 0;
        var spin = seconds * ((glides ? 200 : 400) + (_actionAnimTime > 0 ? 300 : 0));
        for (var i = 0; i < _crTrasform.Count; i++, spin = -spin)
        {
            var corner = beat / 2 + i;
            var place = Vector3.Lerp(RestPoint(_VtxArray[corner % Corners] * size), RestPoint(_VtxArray[(corner + 1) % Corners] * size), blend);
            _crTrasform[i].Position = Object.Position + Vector3.Lerp(place, RestPoint(default) + Vector3.UnitY * 0.5f, dip);
            _crTrasform[i].LocalRotation *= Angles.About(Vector3.UnitY, spin);
        }
    }

    Vector3 RestPoint(Vector3 corner) => corner + Nearer * Direction(CameraPosition - Object.Position - corner);
}
