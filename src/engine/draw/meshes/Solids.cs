using System.Globalization;
using System.Numerics;

namespace Veylorn.Engine;

/// <summary>
/// Makes one mesh of simple solids, parted by semicolons: "box 1 2 1 @ 0 0.5 0 #8B5A2B". Each is a form with its sizes, and then any of
/// <c>@ x y z</c> its place, <c>^ x y z</c> its turn, <c>% x y z</c> its scale, <c>#RRGGBB,RRGGBB</c> colours that its copies take in turn (else the last
/// ones), <c>* n x y z</c> n copies in steps, <c>o n</c> and <c>oz n</c> n copies around the y or the z axis, <c>mx</c> and <c>mz</c> a mirrored copy.
/// </summary>
public static class Solids
{
    /// <summary>A surface has no more corners than its triangles can name.</summary>
    const int MostCorners = ushort.MaxValue;

    /// <summary>A rough mesh lacks the solids that lie within a ball of this radius.</summary>
    const float Speck = 0.07f;

    /// <param name="isRough">With a third of the triangles: sharp edges, fewer sides and no specks.</param>
    /// <exception cref="FormatException">For a word that is not known, or too few numbers after it.</exception>
    public static Mesh Read(string text, bool isRough = false)
    {
        var positions = new List<Vector3>();
        var normals = new List<Vector3>();
        var uvs = new List<Vector2>();
        var tints = new List<Color>();
        var triangles = new List<ushort>();
        Color[] colors = [Color.White];
        foreach (var line in text.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var (form, copies) = ReadSolid(line, isRough, ref colors);
            if (isRough && copies.Count > 0 && form.Corners.TrueForAll(corner => Vector3.TransformNormal(corner.Place, copies[0]).Length() < Speck))
                continue;
            if (positions.Count + copies.Count * form.Corners.Count > MostCorners)
                throw new FormatException($"\"{line}\" makes the surface too large");
            foreach (var (i, place) in copies.Index())
            {
                Matrix4x4.Invert(place, out var back);
                var (first, isMirrored) = (positions.Count, place.GetDeterminant() < 0);
                foreach (var corner in form.Corners)
                {
                    var color = colors[i % colors.Length];
                    positions.Add(Vector3.Transform(corner.Place, place));
                    normals.Add(Vector3.Normalize(Vector3.TransformNormal(corner.Normal, Matrix4x4.Transpose(back))));
                    uvs.Add(corner.Uv);
                    tints.Add(color.WithAlpha(color.A * corner.Opacity));
                }
                foreach (var (a, b, c) in form.Triangles)
                    triangles.AddRange((ushort)(first + a), (ushort)(first + (isMirrored ? c : b)), (ushort)(first + (isMirrored ? b : c)));
            }
        }
        return new("Solids") { Positions = [.. positions], Normals = [.. normals], Uvs = [.. uvs], Colors = [.. tints], Parts = [[.. triangles]] };
    }

    static (SolidForm Form, List<Matrix4x4> Copies) ReadSolid(string line, bool isRough, ref Color[] colors)
    {
        var words = new Queue<string>(line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries));
        var form = SolidForm.Of(words.Dequeue(), Numbers(), isRough) ?? throw new FormatException($"\"{line}\" begins with no form and its sizes");
        var (scale, turn, place) = (Vector3.One, Vector3.Zero, Vector3.Zero);
        List<Matrix4x4> copies = [Matrix4x4.Identity];
        while (words.TryDequeue(out var word))
            switch (word, Numbers())
            {
                case ("@", [var x, var y, var z]): place = new(x, y, z); break;
                case ("^", [var x, var y, var z]): turn = new(x, y, z); break;
                case ("%", [var x, var y, var z]): scale = new(x, y, z); break;
                case ("*", [var n, var x, var y, var z]): Repeat(n, i => Matrix4x4.CreateTranslation(i * new Vector3(x, y, z))); break;
                case ("o", [var n]): Repeat(n, i => Matrix4x4.CreateRotationY(MathF.Tau * i / n)); break;
                case ("oz", [var n]): Repeat(n, i => Matrix4x4.CreateRotationZ(MathF.Tau * i / n)); break;
                case ("mx", []): Repeat(2, i => Matrix4x4.CreateScale(1 - 2 * i, 1, 1)); break;
                case ("mz", []): Repeat(2, i => Matrix4x4.CreateScale(1, 1, 1 - 2 * i)); break;
                case (['#', .. var list], []): colors = Array.ConvertAll(list.Split(','), static color => Color.Parse(color)); break;
                default: throw new FormatException($"\"{word}\" in \"{line}\" is not known, or has other numbers");
            }
        var own = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(Angles.ToRotation(turn)) * Matrix4x4.CreateTranslation(place);
        return (form, copies.ConvertAll(copy => own * copy));

        float[] Numbers()
        {
            var numbers = new List<float>();
            for (; words.TryPeek(out var next) && float.TryParse(next, CultureInfo.InvariantCulture, out var number); words.Dequeue())
                numbers.Add(number);
            return [.. numbers];
        }

        void Repeat(float times, Func<int, Matrix4x4> step) => copies = times * copies.Count <= MostCorners
            ? [.. from i in Enumerable.Range(0, (int)times) from copy in copies select copy * step(i)]
            : throw new FormatException($"\"{line}\" has too many copies");
    }
}
