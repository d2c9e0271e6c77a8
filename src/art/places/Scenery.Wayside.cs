/*
 * Sets the props that flank the way in a landscape. Beside lists for each place what stands where,
 * as small delegates that carry their own colours and flags. Wayside turns the shares into pixels
 * and calls the delegates in two passes, distant things under a veil of sky colour and near ones
 * clear.
 */
using SkiaSharp;

namespace Veylorn.Art;

// What stands to the left and right of the way; the middle stays free.
sealed partial class Scenery
{
    delegate void Prop(Props props, float x, float y, float size);

    /// <summary>
    /// These fields must stay above Beside: static initializers run in the order of the text, so a
    /// delegate declared below the table would enter it as null.
    /// </summary>
    static readonly Prop House = static (p, x, y, size) => p.House(x, y, size);
    static readonly Prop Lamp = static (p, x, y, size) => p.Lamp(x, y, size);
    static readonly Prop Barrels = static (p, x, y, size) => p.Barrels(x, y, size);
    static readonly Prop Fountain = static (p, x, y, size) => p.Fountain(x, y, size);
    static readonly Prop Palm = static (p, x, y, size) => p.Palm(x, y, size);
    static readonly Prop Oak = static (p, x, y, size) => p.Tree(x, y, size, isPine: false);
    static readonly Prop Pine = static (p, x, y, size) => p.Tree(x, y, size, isPine: true);
    static readonly Prop Column = static (p, x, y, size) => p.Column(x, y, size, isBroken: false);
    static readonly Prop Stump = static (p, x, y, size) => p.Column(x, y, size, isBroken: true);
    static Prop Stall(SKColor cloth) => (p, x, y, size) => p.Stall(x, y, size, cloth);
    static Prop Rock(uint color) => (p, x, y, size) => p.Rock(x, y, size, Palette.Hex(color));

    /// <summary>In the order of drawing: how far to the right and how near a thing stands, both from 0 to 1.</summary>
    static readonly Dictionary<Place, (Prop Thing, float Right, float Near, float Size)[]> Beside = new()
    {
        [Place.Village] =
        [
            (Fountain, 0.5f, 0.42f, 0.95f), (House, 0.2f, 0.18f, 1.7f), (House, 0.82f, 0.16f, 1.75f), (Stall(Palette.Coral), 0.31f, 0.5f, 1.2f), (Stall(Palette.Teal), 0.72f, 0.55f, 1.25f),
            (House, 0.035f, 0.6f, 2.7f), (House, 0.97f, 0.56f, 2.8f), (Barrels, 0.155f, 0.72f, 1.2f), (Lamp, 0.24f, 0.85f, 1.7f), (Lamp, 0.8f, 0.9f, 1.75f),
        ],
        [Place.Castle] =
        [
            (Lamp, 0.36f, 0.1f, 0.85f), (Lamp, 0.64f, 0.1f, 0.85f), (Lamp, 0.29f, 0.4f, 1.15f), (Lamp, 0.72f, 0.4f, 1.15f), (Lamp, 0.18f, 0.9f, 1.65f), (Lamp, 0.84f, 0.9f, 1.65f),
            (House, 0.07f, 0.35f, 2.1f), (House, 0.945f, 0.32f, 2.2f),
        ],
        [Place.Harbor] =
            [(Stall(Palette.Blue), 0.2f, 0.62f, 1.5f), (Barrels, 0.33f, 0.5f, 1.2f), (House, 0.03f, 0.55f, 2.5f), (Barrels, 0.9f, 0.6f, 1.8f), (Lamp, 0.83f, 0.7f, 1.5f)],
        [Place.Snow] = [(House, 0.1f, 0.3f, 1.9f), (Pine, 0.02f, 0.6f, 3), (Pine, 0.98f, 0.5f, 3.2f), (Pine, 0.87f, 0.25f, 2.1f)],
        [Place.Forest] = [(Oak, 0.01f, 0.5f, 3.6f), (Oak, 0.99f, 0.45f, 3.4f), (Oak, 0.15f, 0.12f, 2.1f), (Oak, 0.86f, 0.12f, 2.2f), (Rock(0x9AA99C), 0.24f, 0.55f, 0.6f)],
        [Place.Desert] = [(Palm, 0.07f, 0.5f, 2.7f), (Palm, 0.93f, 0.4f, 2.4f), (Rock(0xD9A36B), 0.18f, 0.55f, 0.8f), (Rock(0xD9A36B), 0.84f, 0.75f, 1.1f)],
        [Place.Ruins] = [(Column, 0.05f, 0.55f, 2.9f), (Stump, 0.17f, 0.2f, 2), (Stump, 0.95f, 0.5f, 2.8f), (Column, 0.83f, 0.18f, 1.9f), (Rock(0xCFC8BC), 0.9f, 0.95f, 0.8f)],
        [Place.Volcano] =
        [
            (Rock(0x7A4C5C), 0.05f, 0.4f, 1.9f), (Rock(0x7A4C5C), 0.15f, 0.75f, 1.1f), (Rock(0x7A4C5C), 0.94f, 0.35f, 2.1f),
            (Rock(0x7A4C5C), 0.83f, 0.65f, 1.2f), (Rock(0x7A4C5C), 0.26f, 0.2f, 0.7f), (Rock(0x7A4C5C), 0.73f, 0.15f, 0.7f),
        ],
        [Place.Tower] = [(Column, 0.12f, 0.5f, 2.2f), (Column, 0.88f, 0.5f, 2.2f), (Stump, 0.3f, 0.15f, 1.3f), (Column, 0.7f, 0.15f, 1.3f)],
    };

    /// <summary>
    /// Here y is the ground line in pixels. Paint calls this once the ground is down, so that the
    /// props stand on it, and before the foreground.
    /// </summary>
    void Wayside(float y)
    {
        if (!Beside.TryGetValue(place, out var things))
            return;
        var unit = _h / 640 * 1.5f;
        // The two tests split the table at 0.3 without gap or overlap, so each thing is drawn
        // once. The village fountain is listed first, yet with 0.42 it is drawn after the houses
        // at 0.18 and 0.16.
        using (ink.Veiled(SkyOf(hour).Low, Haze / 2))
            Stand(static near => near < 0.3f);
        Stand(static near => near >= 0.3f);

        void Stand(Predicate<float> isThere)
        {
            // Near only moves a thing down, from 0.06 to 0.26 of the height below the ground line;
            // 0.9 gives 0.24. It does not enlarge it, so Size has to be chosen to match.
            foreach (var (thing, right, near, size) in things)
                if (isThere(near))
                    thing(_props, _w * right, y + _h * (0.06f + near * 0.2f), unit * size);
        }
    }
}
