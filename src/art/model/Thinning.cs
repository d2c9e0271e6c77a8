using System.Numerics;
using System.Runtime.CompilerServices;

namespace Veylorn.Art;

/// <summary>
/// Leaves out the stitches that a stuffed piece can do without: where it is flat or straight it needs few, where it is round many.
/// One after the other is pulled into a neighbour, those first that change the piece least.
/// </summary>
sealed class Thinning
{
    /// <summary>A joint that bends counts like a fold so high, or a straight arm would keep no corner at its elbow.</summary>
    const float Joint = 20;

    /// <summary>The front, the back, and how the bones' shares change from place to place.</summary>
    readonly Vector3[][] _sheets;

    /// <summary>For each sheet and stitch the planes that it lies on: multiplied by a place from both sides, the sum of its squared distances from them.</summary>
    readonly Matrix4x4[][] _planes;

    /// <summary>The triangles at each stitch. One that was left out has none.</summary>
    readonly List<int[]>[] _faces;

    readonly PriorityQueue<(int From, int To), float> _next = new();
    readonly List<int> _neighbours = [];
    readonly float _slack;

    Thinning(List<Stitch> stitches, List<int[]> faces, float slack)
    {
        _slack = slack;
        // Squares of large numbers would leave no room for small ones.
        var middle = stitches[stitches.Count / 2].Front;
        _sheets =
        [
            [.. stitches.Select(s => s.Front - middle)],
            [.. stitches.Select(s => s.Back - middle)],
            [.. stitches.Select(s => (s.Front - middle) with { Z = Joint * float.Lerp((int)s.Bones.B, (int)s.Bones.A, s.Bones.First) })],
        ];
        _planes = [.. _sheets.Select(static sheet => new Matrix4x4[sheet.Length])];
        _faces = [.. stitches.Select(static _ => new List<int[]>(8))];
        foreach (var face in faces)
            foreach (var corner in face)
                _faces[corner].Add(face);
        foreach (var face in faces)
        {
            AddPlanes(face);
            AddRims(face);
        }
    }

    /// <summary>The triangles that remain, between those stitches that are still needed.</summary>
    /// <param name="slack">How far a side may move, in units of the drawing.</param>
    public static List<int[]> Of(List<Stitch> stitches, List<int[]> faces, float slack)
    {
        var thinning = new Thinning(stitches, faces, slack);
        for (var i = 0; i < stitches.Count; i++)
            thinning.Offer(i, isBothWays: false);
        thinning.Run();
        return [.. faces.Where(face => thinning._faces[face[0]].Contains(face))];
    }

    void Run()
    {
        while (_next.TryDequeue(out var edge, out var cost))
        {
            var (from, to) = edge;
            if (FacesBetween(from, to) == 0)
                continue;
            // Its neighbours may have gone since it was offered.
            if (Cost(from, to) is var now && now > cost)
                Offer(from, to, now);
            else if (IsFree(from, to))
                Pull(from, to);
        }
    }

    void Pull(int from, int to)
    {
        foreach (var face in _faces[from])
            if (Has(face, to))
            {
                foreach (var corner in face)
                    if (corner != from)
                        _faces[corner].Remove(face);
            }
            else
            {
                face[Array.IndexOf(face, from)] = to;
                _faces[to].Add(face);
            }
        _faces[from].Clear();
        for (var sheet = 0; sheet < _sheets.Length; sheet++)
            _planes[sheet][to] += _planes[sheet][from];
        Offer(to, isBothWays: true);
    }

    /// <summary>Whether the piece keeps its form: nothing folds over, no hole closes, and its rim only moves along itself.</summary>
    bool IsFree(int from, int to)
    {
        foreach (var face in _faces[from])
            if (!Has(face, to) && !StaysOpen(face, from, to))
                return false;
        FindNeighbours(from);
        var (between, shared, rims) = (FacesBetween(from, to), 0, 0);
        foreach (var neighbour in _neighbours)
        {
            shared += neighbour != to && FacesBetween(neighbour, to) > 0 ? 1 : 0;
            rims += FacesBetween(from, neighbour) == 1 ? 1 : 0;
        }
        return shared == between && (rims == 0 || rims == 2 && between == 1);
    }

    bool StaysOpen(int[] face, int from, int to)
    {
        const float Thinnest = 0.03f;
        Vector3 a = At(0), ab = At(1) - a, ac = At(2) - a;
        return ab.X * ac.Y - ab.Y * ac.X > Thinnest * Math.Max(ab.LengthSquared(), ac.LengthSquared());

        Vector3 At(int corner) => _sheets[0][face[corner] == from ? to : face[corner]] with { Z = 0 };
    }

    void Offer(int stitch, bool isBothWays)
    {
        FindNeighbours(stitch);
        foreach (var neighbour in _neighbours)
        {
            Offer(stitch, neighbour, Cost(stitch, neighbour));
            if (isBothWays)
                Offer(neighbour, stitch, Cost(neighbour, stitch));
        }
    }

    void FindNeighbours(int stitch)
    {
        _neighbours.Clear();
        foreach (var face in _faces[stitch])
            foreach (var corner in face)
                if (corner != stitch && !_neighbours.Contains(corner))
                    _neighbours.Add(corner);
    }

    void Offer(int from, int to, float cost)
    {
        if (cost < _slack * _slack)
            _next.Enqueue((from, to), cost);
    }

    /// <summary>How far a stitch would lie from where the other one's planes are: the mean of the squares, for all sheets together.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    float Cost(int from, int to)
    {
        var cost = 0f;
        for (var sheet = 0; sheet < _sheets.Length; sheet++)
        {
            var (place, planes) = (new Vector4(_sheets[sheet][to], 1), _planes[sheet][from]);
            // Each plane has added 1 to this sum.
            var count = planes.M11 + planes.M22 + planes.M33;
            if (count > 0)
                cost += Vector4.Dot(place, Vector4.Transform(place, planes)) / count;
        }
        return cost;
    }

    void AddPlanes(int[] face)
    {
        for (var sheet = 0; sheet < _sheets.Length; sheet++)
        {
            var at = _sheets[sheet];
            var normal = Vector3.Cross(at[face[1]] - at[face[0]], at[face[2]] - at[face[0]]);
            if (normal != default)
                AddPlane(sheet, Vector3.Normalize(normal), face);
        }
    }

    /// <summary>Upright planes along the outline keep it where it is.</summary>
    void AddRims(int[] face)
    {
        for (var i = 0; i < 3; i++)
        {
            var (a, b) = (face[i], face[(i + 1) % 3]);
            var way = _sheets[0][b] - _sheets[0][a];
            if (FacesBetween(a, b) == 1 && (way.X, way.Y) != (0, 0))
                AddPlane(0, Vector3.Normalize(new(way.Y, -way.X, 0)), a, b);
        }
    }

    void AddPlane(int sheet, Vector3 normal, params ReadOnlySpan<int> corners)
    {
        var plane = new Vector4(normal, -Vector3.Dot(normal, _sheets[sheet][corners[0]]));
        var squares = Matrix4x4.Create(plane * plane.X, plane * plane.Y, plane * plane.Z, plane * plane.W);
        foreach (var corner in corners)
            _planes[sheet][corner] += squares;
    }

    int FacesBetween(int a, int b)
    {
        var count = 0;
        foreach (var face in _faces[a])
            count += Has(face, b) ? 1 : 0;
        return count;
    }

    static bool Has(int[] face, int corner) => face[0] == corner || face[1] == corner || face[2] == corner;
}
