using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>
/// Makes a model of drawn pieces: each is cut out twice, sewn along its edge and stuffed. So a model wears what its pictures
/// show, whatever the painters think of next.
/// </summary>
/// <param name="window">What can be drawn on, in units of the drawing.</param>
/// <param name="place">From the drawing (right, down, towards the viewer) to the model's space.</param>
sealed class Sewing(SKRectI window, Func<Vector3, Vector3> place)
{
    const int Gap = 1, Margin = 6, PictureWidth = 1024;

    /// <summary>So far from the edge, a side has its own colours.</summary>
    const float Blending = 18;

    /// <summary>One for all pieces: fresh memory costs more than wiping it.</summary>
    readonly SKBitmap _cloth = new(new SKImageInfo(window.Width, window.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
    readonly List<(SKBitmap Picture, SKPointI Corner)> _patches = [];
    readonly List<Vector3> _positions = [], _normals = [];
    readonly List<Vector2> _uvs = [];
    readonly List<(ushort, ushort, float)> _bones = [];
    readonly List<ushort> _triangles = [];
    SKPointI _free = new(Gap, Gap);
    int _rowHeight;
    /// <summary>The model's space is the drawing's mirror image.</summary>
    readonly bool _isMirrored = Vector3.Dot(Vector3.Cross(place(Vector3.UnitX) - place(default), place(Vector3.UnitY) - place(default)), place(Vector3.UnitZ) - place(default)) < 0;

    public bool IsThinned { get; init; } = true;

    public void Add(Piece piece)
    {
        Draw(piece.Front, _cloth.Info.Rect);
        var area = BoundsOf(_cloth);
        if (area.IsEmpty)
            return;
        var front = Cut(area);
        using var shape = new Silhouette(front, piece.Seam);
        shape.Spread(front);
        var frontCorner = Lay(front);
        var backCorner = frontCorner;
        if (piece.Back is not null)
        {
            Draw(piece.Back, area);
            var back = Cut(area);
            shape.Spread(back);
            shape.Blend(front, back, Blending);
            backCorner = Lay(back);
        }
        Stuff(piece, shape, area, frontCorner, backCorner);
    }

    /// <summary>Curved tips as of standing hair, each pointing up from the origin of its place. All wear the same cloth.</summary>
    public void AddTips(Action<Ink> cloth, Bone bone, Matrix4x4[] places)
    {
        const int Sides = 5, Rings = 3;
        const float Radius = 38, Length = 80, Bend = 18;
        var area = new SKRectI(-30 - window.Left, -110 - window.Top, 30 - window.Left, 10 - window.Top);
        Draw(cloth, area);
        var corner = Lay(Cut(area));
        foreach (var where in places)
        {
            var first = _positions.Count;
            for (var i = 0; i <= Sides * Rings; i++)
            {
                var (rise, (sin, cos)) = (i / Sides / (float)Rings, MathF.SinCos(i % Sides * MathF.Tau / Sides));
                var radius = Radius * (1 - rise * (0.5f + rise / 2));
                _positions.Add(place(Vector3.Transform(new(sin * radius + Bend * rise * rise, -Length * rise, cos * radius), where)));
                _normals.Add(Vector3.Normalize(place(Vector3.TransformNormal(new(sin, -0.4f, cos), where)) - place(default)));
                _uvs.Add(new(corner.X + 30 + sin * 24, corner.Y + 110 - rise * 90));
                _bones.Add(((ushort)bone, (ushort)bone, 1));
            }
            for (var i = 0; i < Sides * Rings; i++)
            {
                var (next, above, beside) = (i - i % Sides + (i + 1) % Sides, Math.Min(i + Sides, Sides * Rings), Math.Min(i - i % Sides + (i + 1) % Sides + Sides, Sides * Rings));
                Triangle(first + i, first + above, first + next);
                if (above != beside)
                    Triangle(first + next, first + above, first + beside);
            }
        }

        void Triangle(int a, int b, int c) => _triangles.AddRange(_isMirrored ? [(ushort)a, (ushort)c, (ushort)b] : [(ushort)a, (ushort)b, (ushort)c]);
    }

    public Model Finish(ModelNode[] nodes, int surface)
    {
        _cloth.Dispose();
        var height = _free.Y + _rowHeight + Gap;
        using var picture = new SKBitmap(new SKImageInfo(PictureWidth, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(picture))
        {
            canvas.Clear(Palette.Ink);
            foreach (var (patch, corner) in _patches)
            {
                patch.SetImmutable();
                canvas.DrawBitmap(patch, corner.X, corner.Y);
                patch.Dispose();
            }
        }
        using var pixels = picture.PeekPixels();
        using var file = pixels.Encode(new SKJpegEncoderOptions(92, SKJpegEncoderDownsample.Downsample420, SKJpegEncoderAlphaOption.Ignore));
        var uvs = _uvs.Select(uv => new Vector2(uv.X / PictureWidth, 1 - uv.Y / height));
        return new(nodes, surface, [.. _positions], [.. _normals], [.. uvs], [.. _triangles], surface == 0 ? [] : [.. _bones], file!.ToArray());
    }

    /// <param name="area">What will be cut out. A layer costs as much as there is room for it.</param>
    void Draw(Action<Ink> paint, SKRectI area)
    {
        using var canvas = new SKCanvas(_cloth);
        canvas.ClipRect(area);
        canvas.Clear();
        canvas.Translate(-window.Left, -window.Top);
        using var ink = new Ink(canvas, window.Width, window.Height, 1);
        paint(ink);
    }

    static SKRectI BoundsOf(SKBitmap drawing)
    {
        const byte Faintest = Silhouette.Opaque + 1;
        var pixels = drawing.GetPixelSpan();
        var (width, height) = (drawing.Width, drawing.Height);
        var (left, top, right, bottom) = (width, height, 0, 0);
        for (var y = 0; y < height; y++)
        {
            // No colour is brighter than its pixel is opaque, so all four bytes may be asked alike.
            var row = pixels.Slice(y * width * 4, width * 4);
            if (row.IndexOfAnyInRange(Faintest, byte.MaxValue) is var first and >= 0)
                (left, top, right, bottom) = (Math.Min(left, first / 4), Math.Min(top, y), Math.Max(right, row.LastIndexOfAnyInRange(Faintest, byte.MaxValue) / 4 + 1), y + 1);
        }
        // The colours run over the margin, so that no small copy of the picture mixes neighbours.
        return right <= left ? default : new(left - Margin, top - Margin, right + Margin, bottom + Margin);
    }

    SKBitmap Cut(SKRectI area)
    {
        var cut = new SKBitmap(_cloth.Info.WithSize(area.Size));
        cut.Erase(SKColors.Empty);
        // Drawing it would copy the whole cloth first.
        using var pixels = _cloth.PeekPixels();
        pixels.ReadPixels(cut.Info, cut.GetPixels(), cut.RowBytes, area.Left, area.Top);
        return cut;
    }

    /// <summary>Finds room for a patch in the model's picture.</summary>
    SKPointI Lay(SKBitmap patch)
    {
        if (_free.X + patch.Width + Gap > PictureWidth)
            (_free, _rowHeight) = (new(Gap, _free.Y + _rowHeight + Gap), 0);
        var corner = _free;
        _patches.Add((patch, corner));
        _free.X += patch.Width + Gap;
        _rowHeight = Math.Max(_rowHeight, patch.Height);
        return corner;
    }

    void Stuff(Piece piece, Silhouette shape, SKRectI area, SKPointI frontCorner, SKPointI backCorner)
    {
        var grain = piece.Grain;
        int columns = area.Width / grain + 3, rows = area.Height / grain + 3;
        // One line of corners lies outside on every side.
        var (left, top) = ((area.Width - (columns - 1) * grain) / 2, (area.Height - (rows - 1) * grain) / 2);
        var isInside = new bool[columns, rows];
        for (var row = 0; row < rows; row++)
            for (var column = 0; column < columns; column++)
                isInside[column, row] = shape.Covers(left + column * grain, top + row * grain);
        var heights = Heights(isInside, grain);
        var numbers = new int[columns, rows];
        List<Stitch> stitches = [];
        List<int[]> faces = [];
        for (var row = 0; row + 1 < rows; row++)
            for (var column = 0; column + 1 < columns; column++)
            {
                if (!isInside[column, row] && !isInside[column + 1, row] && !isInside[column, row + 1] && !isInside[column + 1, row + 1])
                    continue;
                var (a, b, c, d) = (Number(column, row), Number(column + 1, row), Number(column + 1, row + 1), Number(column, row + 1));
                // The shorter diagonal keeps edges smooth.
                var turned = Vector3.DistanceSquared(stitches[a].Front, stitches[c].Front) > Vector3.DistanceSquared(stitches[b].Front, stitches[d].Front);
                AddFace(turned ? [a, b, d] : [a, b, c]);
                AddFace(turned ? [b, c, d] : [a, c, d]);
            }
        // Too small for a single corner.
        if (faces.Count == 0)
            return;
        var normals = Normals(stitches, faces);
        if (IsThinned)
            faces = Thinning.Of(stitches, faces, piece.Slack);
        foreach (var where in piece.Places)
            Sew(where);

        void AddFace(int[] face)
        {
            // A flat one that lies outside the drawing bridges the gap between two locks.
            var (a, b, c) = (stitches[face[0]], stitches[face[1]], stitches[face[2]]);
            if (!IsFlat(a) || !IsFlat(b) || !IsFlat(c) || shape.Covers((int)(a.At.X + b.At.X + c.At.X) / 3, (int)(a.At.Y + b.At.Y + c.At.Y) / 3))
                faces.Add(face);

            static bool IsFlat(Stitch stitch) => Math.Abs(stitch.Front.Z - stitch.Back.Z) < 2;
        }

        int Number(int column, int row)
        {
            if (numbers[column, row] == 0)
            {
                stitches.Add(StitchAt(column, row));
                numbers[column, row] = stitches.Count;
            }
            return numbers[column, row] - 1;
        }

        Stitch StitchAt(int column, int row)
        {
            var (x, y) = (left + column * grain, top + row * grain);
            var at = isInside[column, row] ? new SKPoint(x, y) : shape.Edge(x, y);
            var drawn = new SKPoint(at.X + area.Left + window.Left, at.Y + area.Top + window.Top);
            var (front, back) = piece.Depth(drawn, heights[column, row]);
            return new(at, new(drawn.X, drawn.Y, front), new(drawn.X, drawn.Y, back), piece.Bones(drawn));
        }

        void Sew(Matrix4x4 where)
        {
            var corners = new int[stitches.Count];
            foreach (var face in faces)
                Face([Corner(face[0]), Corner(face[1]), Corner(face[2])]);

            int Corner(int number)
            {
                if (corners[number] == 0)
                {
                    var ((at, front, back, (boneA, boneB, share)), (frontNormal, backNormal)) = (stitches[number], normals[number]);
                    foreach (var (point, normal, patch) in new[] { (front, frontNormal, frontCorner), (back, backNormal, backCorner) })
                    {
                        _positions.Add(place(Vector3.Transform(point, where)));
                        _normals.Add(Vector3.Normalize(place(Vector3.TransformNormal(normal, where)) - place(default)));
                        _uvs.Add(new(at.X + patch.X, at.Y + patch.Y));
                        _bones.Add(((ushort)boneA, (ushort)boneB, share));
                    }
                    corners[number] = _positions.Count - 1;
                }
                return corners[number] - 1;
            }
        }
    }

    /// <summary>Both sides of the same triangles; the back's corners follow the front's.</summary>
    void Face(ReadOnlySpan<int> corners)
    {
        var (asDrawn, turned) = _isMirrored ? (1, 0) : (0, 1);
        foreach (var corner in corners)
            _triangles.Add((ushort)(corner + asDrawn));
        for (var i = corners.Length - 1; i >= 0; i--)
            _triangles.Add((ushort)(corners[i] + turned));
    }

    /// <summary>How high each place stands when the piece is stuffed: half a ball over a disc, half a roll over a strip.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static float[,] Heights(bool[,] isInside, int grain)
    {
        var (columns, rows) = (isInside.GetLength(0), isInside.GetLength(1));
        var squares = new float[columns, rows];
        for (var round = 0; round < 160; round++)
            for (var row = 1; row + 1 < rows; row++)
                for (var column = 1; column + 1 < columns; column++)
                    if (isInside[column, row])
                    {
                        var even = (squares[column - 1, row] + squares[column + 1, row] + squares[column, row - 1] + squares[column, row + 1]) / 4 + grain * grain;
                        squares[column, row] += 1.8f * (even - squares[column, row]);
                    }
        for (var row = 0; row < rows; row++)
            for (var column = 0; column < columns; column++)
                squares[column, row] = MathF.Sqrt(MathF.Max(0, squares[column, row]));
        return squares;
    }

    /// <summary>Front and back share their normals where they are sewn together.</summary>
    static (Vector3 Front, Vector3 Back)[] Normals(List<Stitch> stitches, List<int[]> faces)
    {
        var normals = new (Vector3 Front, Vector3 Back)[stitches.Count];
        foreach (var face in faces)
        {
            var (a, b, c) = (stitches[face[0]], stitches[face[1]], stitches[face[2]]);
            var (front, back) = (Vector3.Cross(b.Front - a.Front, c.Front - a.Front), Vector3.Cross(c.Back - a.Back, b.Back - a.Back));
            foreach (var corner in face)
                normals[corner] = (normals[corner].Front + front, normals[corner].Back + back);
        }
        for (var i = 0; i < normals.Length; i++)
        {
            var (front, back) = normals[i];
            if (stitches[i].Front == stitches[i].Back)
                front = back = front + back;
            normals[i] = (Way(front, Vector3.UnitZ), Way(back, -Vector3.UnitZ));
        }
        return normals;

        // Where both sides lie on each other, next to nothing is left of their sum, and has no length once it is placed.
        static Vector3 Way(Vector3 sum, Vector3 otherwise) => sum.LengthSquared() > 0.01f ? Vector3.Normalize(sum) : otherwise;
    }
}
