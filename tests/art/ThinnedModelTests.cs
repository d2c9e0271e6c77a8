/*
 * Draws each character of the world twice, with and without its spare corners, and compares the
 * small pictures from six sides. Seen is a plain software renderer that returns colours, and
 * Differ decides whether two of its pictures are too far apart. Each character gives a message or
 * null, and the test fails with the list of messages.
 */
using System.Numerics;
using SkiaSharp;
using Veylorn.Art;
using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>Models leave out the corners that nobody misses. Whether somebody does is seen by looking: at everybody, from all around.</summary>
public sealed class ThinnedModelTests
{
    const int Width = 72, Height = 108, Sides = 6;

    /// <summary>
    /// Steps to the eight neighbours of a pixel in a picture stored row by row; a whole row is
    /// Width.
    /// </summary>
    static readonly int[] Around = [-1, 1, -Width, Width, -Width - 1, -Width + 1, Width - 1, Width + 1];

    [Fact]
    public void Nobody_looks_worse_without_the_corners_that_were_left_out()
    {
        var world = new GameWorld(Path.Combine(AppContext.BaseDirectory, "world"));
        var art = new ArtBook(people: world.TraitsOf);

        var faults = world.Characters.Keys.AsParallel().Select(id =>
        {
            var (thinned, whole) = (Models.Body(art.Recipe(id)), Models.Body(art.Recipe(id), isThinned: false));
            // Both models are coloured from the whole one's picture, so a difference can only come
            // from their shapes and uvs.
            using var cloth = SKBitmap.Decode(whole.Picture);
            var colors = cloth.Pixels;
            // A place without a way that it faces is black.
            return !thinned.Normals.All(static normal => MathF.Abs(normal.Length() - 1) < 0.01f) ? $"{id} has a hole"
                : Enumerable.Range(0, Sides).Any(side => Differ(See(thinned, side), See(whole, side))) ? $"{id} has lost a corner that shows" : null;

            // Six sides, 60 degrees apart.
            SKColor[] See(Model model, int side) => Seen(model, colors, cloth.Width, side * MathF.Tau / Sides);
        });

        Assert.Empty(faults.OfType<string>());
    }

    /// <summary>Whether there is a place of two by two pixels whose colours are not even beside them in the other picture.</summary>
    static bool Differ(SKColor[] one, SKColor[] other)
    {
        var isOdd = new bool[one.Length];
        // Leaves out the first and last row and a pixel more, so that each step in Around stays
        // within the array.
        for (var i = Width + 1; i < one.Length - Width - 1; i++)
        {
            // A colour that has moved by one pixel is forgiven, as edges shift slightly when
            // corners go.
            isOdd[i] = !AreAlike(one[i], other[i]) && !Array.Exists(Around, way => AreAlike(one[i], other[i + way]));
            // This pixel is the lower right of the square; the other three have lower indices and
            // are already decided.
            if (isOdd[i] && isOdd[i - 1] && isOdd[i - Width] && isOdd[i - Width - 1])
                return true;
        }
        return false;

        // The differences of all four channels are added, so 30 in each of three makes 90 and is
        // no longer alike.
        static bool AreAlike(SKColor a, SKColor b) => Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue) + Math.Abs(a.Alpha - b.Alpha) < 90;
    }

    /// <summary>The nearest colour in each pixel; nothing where a surface is seen from its back, as in the game.</summary>
    static SKColor[] Seen(Model model, SKColor[] cloth, int clothWidth, float turn)
    {
        // The picture is two units high, so one unit takes 54 pixels.
        const float PixelsInOne = Height / 2f;
        var clothHeight = cloth.Length / clothWidth;
        var (picture, depths) = (new SKColor[Width * Height], new float[Width * Height]);
        // Puts the model's axis in the middle and its ground 4 pixels from row 0. Adding Height
        // keeps depths above 0, the value that an empty pixel starts with.
        var places = Array.ConvertAll(model.Positions, at => Vector3.Transform(at, Matrix4x4.CreateRotationY(turn)) * PixelsInOne + new Vector3(Width / 2f, 4, Height));
        for (var i = 0; i < model.Triangles.Length; i += 3)
        {
            var (a, b, c) = (model.Triangles[i], model.Triangles[i + 1], model.Triangles[i + 2]);
            var (from, ab, ac) = (places[a], places[b] - places[a], places[c] - places[a]);
            var area = ab.X * ac.Y - ab.Y * ac.X;
            // Negative when seen from the back, zero when seen edge-on. Leaving here also keeps
            // the divisions below from dividing by zero.
            if (area <= 0)
                continue;
            var (least, most) = (Vector3.Min(from, Vector3.Min(places[b], places[c])), Vector3.Max(from, Vector3.Max(places[b], places[c])));
            for (var y = Math.Max(0, (int)least.Y); y <= Math.Min(Height - 1, most.Y); y++)
                for (var x = Math.Max(0, (int)least.X); x <= Math.Min(Width - 1, most.X); x++)
                {
                    var (dx, dy) = (x + 0.5f - from.X, y + 0.5f - from.Y);
                    // The shares of corners b and c at the pixel's centre: at b itself they are 1
                    // and 0. The pixel is inside when neither is negative and their sum is at most
                    // 1.
                    var (toB, toC) = ((dx * ac.Y - dy * ac.X) / area, (ab.X * dy - ab.Y * dx) / area);
                    var depth = from.Z + toB * ab.Z + toC * ac.Z;
                    // Greater depth is nearer; at equal depth the earlier triangle stays.
                    if (toB < 0 || toC < 0 || toB + toC > 1 || depth <= depths[y * Width + x])
                        continue;
                    var uv = model.Uvs[a] + toB * (model.Uvs[b] - model.Uvs[a]) + toC * (model.Uvs[c] - model.Uvs[a]);
                    depths[y * Width + x] = depth;
                    // V counts from below and rows from above, hence 1 - uv.Y. Clamping keeps a uv
                    // of exactly 1 in the last row or column.
                    picture[y * Width + x] = cloth[Math.Clamp((int)((1 - uv.Y) * clothHeight), 0, clothHeight - 1) * clothWidth + Math.Clamp((int)(uv.X * clothWidth), 0, clothWidth - 1)];
                }
        }
        return picture;
    }
}
