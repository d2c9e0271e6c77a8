/*
 * Plays two parts. On a holder, the InitializeBreak methods call Shatter, which makes a child
 * object for each triangle and gives it a component of this same class. On a piece,
 * InitializeFlipVec fixes the path, the height and the spin, and OnFrame then moves it, forward
 * until it is destroyed or backward until it is in place. Calling InitializeFlip directly makes
 * the object itself the piece.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>Cuts an object's mesh into its triangles and flings them away; or flings its object as one piece.</summary>
public sealed class ShieldBreakCtrl : Component
{
    /// <summary>The bounds of a piece's spin, in degrees a second about each axis.</summary>
    static readonly (Vector3 Least, Vector3 Most)[] Spins =
        [(new(640, 24, 72), new(1440, 1600, 1600)), (new(800, 1544, 1432), new(880, 1600, 1440)), (new(800, 24, 1040), new(1520, 1600, 1200))];

    bool _isPiece, _bReverse;
    float _fShieldBreakDelayTime, _fShieldBreakPassTime, _fShieldBreakAllTime, _ShieldBreak_height;
    Vector3 _ShieldBreak_StartPos, _ShieldBreak_EndPos, _ShieldBreak_Rot;
    Quaternion _ShieldBreak_StartRot;

    /// <summary>All pieces fly so far along x.</summary>
    /// <param name="reverse">They come together instead.</param>
    /// <param name="seed">Their arcs: 0 of all sorts, 1 much alike, else none.</param>
    public void InitializeBreak(float fDir_Length, bool reverse, int seed) => Shatter(true, null, piece => piece.InitializeFlip(fDir_Length, reverse, seed, -1));

    /// <summary>They fly to both sides.</summary>
    public void InitializeBreakRand(float fDir_Length, bool reverse, int seed) =>
        Shatter(true, null, piece => piece.InitializeFlip((Draw(0, 1) < 0.5f ? 1 : -1) * Draw(0.8f, 1.2f) * fDir_Length, reverse, seed, -1));

    /// <summary>They fly away from a point, the far ones later.</summary>
    public void InitializeBreakPos(float fDir_Length, Vector3 pos, bool reverse, int seed, float maxlife, bool bAutoDel, Material? effect_mat) =>
        Shatter(bAutoDel, effect_mat, piece =>
        {
            // The point is measured in the holder's local axes, like the pieces' positions.
            var away = piece.Object.LocalPosition - pos;
            // A piece on the point itself gets a distance of 1, which avoids dividing by 0. The
            // delay grows with distance: at a length of 3, a piece 2 away waits 2 / 3 * 1.5 = 1
            // second.
            var distance = SkillScene.IsSet(away.Length()) ? away.Length() : 1;
            piece.InitializeFlipVec(away / distance * fDir_Length, reverse, seed, distance / fDir_Length * 1.5f, maxlife);
        });

    /// <summary>
    /// The seed also scales the way: with a length of 2, seed 0 gives 0.8 to 3 along x, seed 1
    /// gives 2, and others leave the piece turning on its spot.
    /// </summary>
    public void InitializeFlip(float fDir_Length, bool reverse, int seed, float maxlife) =>
        InitializeFlipVec(Vector3.UnitX * fDir_Length * seed switch { 0 => Draw(0.4f, 1.5f), 1 => 1, _ => 0 }, reverse, seed, 0, maxlife);

    /// <param name="maxlife">The longest that its flight may take; below 0 the usual.</param>
    public void InitializeFlipVec(Vector3 vec, bool reverse, int seed, float delay, float maxlife)
    {
        (_isPiece, _bReverse, _fShieldBreakDelayTime, _ShieldBreak_StartRot) = (true, reverse, delay, Object.LocalRotation);
        (_ShieldBreak_StartPos, _ShieldBreak_EndPos) = (Object.LocalPosition, Object.LocalPosition + vec with { Y = 0 });
        // The y of vec was dropped above, so the rise comes from this arc alone and a flight ends
        // at the height where it began.
        _ShieldBreak_height = seed switch { 0 => Draw(0.5f, 5.5f), 1 => Draw(2, 3.5f), _ => 0 };
        _fShieldBreakAllTime = Draw(1.5f, maxlife < 0 ? 2.5f : maxlife);
        var (least, most) = Spins[Arena.LookDraws.Next(Spins.Length)];
        _ShieldBreak_Rot = new(Draw(least.X, most.X), Draw(least.Y, most.Y), Draw(least.Z, most.Z));
        if (!reverse)
            return;
        // In reverse the clock runs down, and the delay shortens it: a flight of 2 seconds with a
        // delay of 0.5 starts at 1.5, three quarters of the way out. The floor of 0.2 leaves some
        // flight to be seen.
        _fShieldBreakPassTime = MathF.Max(_fShieldBreakAllTime - delay, 0.2f);
        Object.LocalPosition = _ShieldBreak_EndPos;
    }

    protected override void OnFrame()
    {
        // A holder has this component too, but must not move.
        if (!_isPiece)
            return;
        if (_bReverse)
            FlyBack();
        else if (_fShieldBreakDelayTime > 0)
            _fShieldBreakDelayTime -= Time.Delta;
        else if (PlaceAt(_fShieldBreakPassTime += Time.Delta) < 1)
            Object.LocalRotation *= Angles.ToRotation(_ShieldBreak_Rot * Time.Delta);
        else
            Object.Destroy();
    }

    /// <summary>Pieces are only seen: the battle's draws don't hang on how many there are.</summary>
    static float Draw(float from, float to) => float.Lerp(from, to, Arena.LookDraws.NextSingle());

    float PlaceAt(float time)
    {
        // At half the time the sine is 1 and the piece is at its full height; at both ends it is
        // 0.
        var share = Math.Clamp(time / _fShieldBreakAllTime, 0, 1);
        Object.LocalPosition = Vector3.Lerp(_ShieldBreak_StartPos, _ShieldBreak_EndPos, share) + Vector3.UnitY * MathF.Sin(share * MathF.PI) * _ShieldBreak_height;
        return share;
    }

    void FlyBack()
    {
        // The angles shrink with the share of the way left, so they reach 0 together with the
        // place: 100 degrees a second over 2 seconds gives 100 degrees at half way.
        Object.LocalAngles = _ShieldBreak_Rot * _fShieldBreakAllTime * PlaceAt(_fShieldBreakPassTime -= Time.Delta);
        // Clearing _isPiece lets the last part run once; a second run would turn the scale's y
        // over again.
        if (_fShieldBreakPassTime >= 0)
            return;
        (Object.LocalRotation, Object.LocalScale, _isPiece) = (_ShieldBreak_StartRot, Object.LocalScale * new Vector3(1, -1, 1), false);
    }

    void Shatter(bool autoDelete, Material? material, Action<ShieldBreakCtrl> fling)
    {
        // This comes before the mesh is looked for, so a holder without one is removed as well.
        if (autoDelete)
            Object.Destroy(Draw(2, 2.3f));
        if (Object.GetBelow<MeshRenderer>() is not { Mesh: { Parts: [var triangles, ..] } mesh } whole)
            return;
        // The corners are brought into the holder's space, because the pieces become its children.
        var toHolder = whole.Object.PlaceIn(Object) ?? Matrix4x4.Identity;
        // Only the mesh's first part is cut, and leftover indices are dropped: 8 of them give two
        // triangles.
        foreach (var corners in triangles.Chunk(3).Where(static corners => corners.Length == 3))
        {
            var points = Array.ConvertAll(corners, corner => Vector3.Transform(mesh.Positions[corner], toHolder));
            // With the middle as its origin, a piece spins about itself and not about the holder.
            var middle = (points[0] + points[1] + points[2]) / 3;
            var piece = new SceneObject("piece", Object) { LocalPosition = middle };
            var renderer = piece.Add<MeshRenderer>();
            renderer.Material = material ?? whole.Material;
            renderer.Mesh = new() { Positions = Array.ConvertAll(points, point => point - middle), Uvs = Pick(mesh.Uvs), Colors = Pick(mesh.Colors), Parts = [[0, 1, 2]] };
            renderer.Mesh.ComputeNormals();
            // The piece's position must be set by now, since the flight takes it as its start.
            fling(piece.Add<ShieldBreakCtrl>());

            // A mesh may have fewer of these values than positions; then the piece gets none
            // instead of reading past the end.
            T[] Pick<T>(T[] values) => values.Length >= mesh.Positions.Length ? Array.ConvertAll(corners, corner => values[corner]) : [];
        }
        // The renderer goes last, because the loop still reads its material.
        whole.DestroyNow();
    }
}
