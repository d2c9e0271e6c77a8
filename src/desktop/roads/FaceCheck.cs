using System.Numerics;
using Veylorn.Art;
using Veylorn.Engine;

namespace Veylorn.Desktop;

/// <summary>Looks whether something hides what the screen is about: a face, a figure between chin and hip, a fighter, a place on a map, a part of a text.</summary>
public static class FaceCheck
{
    /// <summary>The share of each that may lie under something: a hair's tip, a sleeve, the foot of a hill.</summary>
    const float MostOfFace = 0.15f, MostOfTrunk = 0.12f, MostOfPlace = 0.3f, MostOfText = 0.15f;

    /// <summary>Fighters walk, and a badge stays for a second.</summary>
    const float MostInPassing = 0.35f;

    /// <summary>What is seen less clearly than this stands in the shade or behind a window, and is not what the screen is about.</summary>
    const float Bright = 0.7f;

    /// <summary>In units of the screen: marks belong on the edges of small portraits.</summary>
    const float SmallestFace = 50;

    const int PointsAcross = 9;

    const string NextSign = "Map_NextMark", Gauge = "btl_gui_HPguageBox", Badge = "Hud_Badge";

    static readonly Dictionary<string, IReadOnlyList<BodyPart>> Known = [];

    /// <summary>Some points of a widget, in the world, with the number of the quad that shows each.</summary>
    readonly record struct Sight(Widget Widget, string Name, float Most, List<(Vector2 Point, int Quad)> Points);

    /// <returns>One line for each fault.</returns>
    public static List<string> Run(ArtBook art)
    {
        var drawn = DrawnQuad.All();
        return
        [
            .. World.FindAll<Widget>().Where(IsMeant).SelectMany(widget => SightsOf(widget, drawn, art)).Select(sight => FaultOf(sight, drawn)).OfType<string>(),
            .. BadgesOnFaces(),
        ];
    }

    /// <summary>What pops up over one fighter lies among the gauges; but the face of another is seen.</summary>
    public static IEnumerable<string> BadgesOnFaces()
    {
        var badges = World.FindAll<Sprite>().FindAll(static sprite => sprite is { IsLive: true, SpriteName: Badge } && sprite.Object.GetAbove<StatusMessage>());
        foreach (var gauge in badges.Count > 0 ? World.FindAll<Sprite>().FindAll(static sprite => sprite.IsLive && IsGauge(sprite)) : [])
        {
            // At the screen's edge the gauge stays on it, and the fighter need not.
            var beside = gauge.Object.GetAbove<StatusGage>()?.ParentChara is { BodyTransform: { } body }
                ? CameraManager.Get()!.GetPositionWorldToGui(body.Position).X - gauge.Object.Position.X : 0;
            var face = PointsIn(gauge, new(0.35f, -5), new(0.65f, -2)).Select(point => point + new Vector2(beside, 0)).ToList();
            foreach (var badge in badges)
                if (face.Count(point => Covers(badge, point)) is var hidden && hidden > MostInPassing * face.Count)
                    yield return $"{badge.Object.GetAbove<StatusMessage>()!.Object} hides {hidden * 100 / face.Count} % of the face below {gauge.Object}";
        }
    }

    /// <summary>A map that can be dragged is seen in all its parts; but it comes to rest where the sign of the next quest is seen.</summary>
    static bool IsMeant(Widget widget) => widget is { IsLive: true, Panel: not null } && (widget is Label || Math.Max(widget.Color.R, Math.Max(widget.Color.G, widget.Color.B)) >= Bright)
        && (IsGauge(widget) || widget.Object.GetAbove<Unchecked>() is null) && (widget is Sprite { SpriteName: NextSign } || widget.Object.GetAbove<DragHandle>() is null);

    /// <summary>Gauges lie over one another as their fighters stand, but a fighter is seen.</summary>
    static bool IsGauge(Widget widget) => widget is Sprite sprite && sprite.SpriteName.StartsWith(Gauge, StringComparison.Ordinal);

    static IEnumerable<Sight> SightsOf(Widget widget, List<DrawnQuad> drawn, ArtBook art) => widget switch
    {
        Label { Text.Length: > 1 } label => [TextOf(label, drawn)],
        Sprite { SpriteName: NextSign } sign => [PlaceOf(sign, "sign", margin: 0, drawn)],
        Sprite gauge when IsGauge(gauge) => [FighterBelow(gauge, drawn)],
        Sprite sprite when sprite.SpriteName.StartsWith("map_icon_") => [PlaceOf(sprite, "place", margin: 0.25f, drawn)],
        Picture { Texture: not (null or RenderTexture) } picture => PeopleOn(picture, drawn, art),
        _ => [],
    };

    static Sight TextOf(Label label, List<DrawnQuad> drawn)
    {
        var (a, b) = (label.Object.FromLocal(new(label.Min, 0)).AsVector2(), label.Object.FromLocal(new(label.Max, 0)).AsVector2());
        var letters = drawn.Index().Where(quad => quad.Item.IsLetter && quad.Item.Panel == label.Panel && Vector2.Clamp(quad.Item.Middle, a, b) == quad.Item.Middle).ToList();
        return new(label, "text", MostOfText, [.. letters.Select(quad => (quad.Item.Middle, letters[0].Index))]);
    }

    /// <summary>The marks and names that stand around it belong to it.</summary>
    static Sight PlaceOf(Sprite sprite, string name, float margin, List<DrawnQuad> drawn)
    {
        var map = sprite.Panel!.Object.Parent!;
        var last = drawn.FindLastIndex(quad => quad.Panel.Object.IsBelow(map));
        return new(sprite, name, MostOfPlace, [.. PointsIn(sprite, new(margin), new(1 - margin)).Select(point => (point, last))]);
    }

    /// <summary>A fighter is drawn with the field, but the gauge hangs over the head.</summary>
    static Sight FighterBelow(Sprite gauge, List<DrawnQuad> drawn) =>
        new(gauge, "fighter", MostOfTrunk, [.. PointsIn(gauge, new(0.3f, -8), new(0.7f, -2)).Select(point => (point, drawn.FindLastIndex(quad => quad.Panel == gauge.Panel)))]);

    static IEnumerable<Sight> PeopleOn(Picture picture, List<DrawnQuad> drawn, ArtBook art)
    {
        var (texture, shown) = (picture.Texture!, picture.Uv);
        if (!Known.TryGetValue(texture.Name, out var parts))
            Known[texture.Name] = parts = art.PeopleOn(texture.Name);
        var unit = picture.Width / shown.Z / texture.Width * MathF.Abs(picture.Object.Scale.X / (picture.Object.GetAbove<UiRoot>()?.Object.Scale.X ?? 1));
        foreach (var (isFace, box) in parts)
            if (box.Width * unit >= SmallestFace)
                yield return new(picture, isFace ? "face" : "trunk", isFace ? MostOfFace : MostOfTrunk,
                    [.. PointsIn(picture, Share(box.Left, box.Bottom), Share(box.Right, box.Top)).Select(point => (point, drawn.FindLastIndex(quad => Shows(quad, point))))]);

        Vector2 Share(float x, float y) => (new Vector2(x / texture.Width, 1 - y / texture.Height) - new Vector2(shown.X, shown.Y)) / new Vector2(shown.Z, shown.W);
        bool Shows(in DrawnQuad quad, Vector2 point) => quad.Panel == picture.Panel && quad.Texture is { } own && (own == texture || own == texture.Living?.Lids) && quad.Covers(point);
    }

    /// <param name="from">In shares of the widget from its lower left, as <paramref name="to"/>.</param>
    static IEnumerable<Vector2> PointsIn(Widget widget, Vector2 from, Vector2 to)
    {
        for (var i = 0; i < PointsAcross * PointsAcross; i++)
            yield return widget.Object.FromLocal(new(widget.Min + widget.Size * (from + (to - from) * (new Vector2(i % PointsAcross + 0.5f, i / PointsAcross + 0.5f) / PointsAcross)), 0)).AsVector2();
    }

    static string? FaultOf(Sight sight, List<DrawnQuad> drawn)
    {
        var (hidden, seen, brightest, by) = (0, 0, 0f, default(Widget));
        var root = sight.Widget.Object.GetAbove<UiRoot>();
        foreach (var (point, quad) in sight.Points)
        {
            if (quad < 0 || !DrawnQuad.IsShownBy(sight.Widget.Panel!, point) || root && !IsOnScreen(root, point))
                continue;
            seen++;
            var (clear, cover, most) = (1f, quad, 0f);
            for (var i = quad + 1; i < drawn.Count; i++)
                // Text over text is looked at by the other check.
                if (!(sight.Widget is Label && drawn[i].IsLetter) && drawn[i].OpacityAt(point) is > 0 and var opacity)
                {
                    clear *= 1 - opacity;
                    if (opacity > most)
                        (cover, most) = (i, opacity);
                }
            brightest = Math.Max(brightest, clear);
            if (clear < 1 - Bright)
                (hidden, by) = (hidden + 1, by ?? WidgetAt(drawn[cover], point));
        }
        // What a place's quests hide stands on the same map, and a tap shuts them.
        if (seen * 2 < sight.Points.Count || brightest < Bright || hidden <= sight.Most * seen || sight.Name != "face" && by?.Object.GetAbove<Unchecked>() || by?.Object.GetAbove<PanelQuestDigest>())
            return null;
        var what = sight.Widget is Label label ? $"\"{label.Text}\"" : $"the {sight.Name} on {sight.Widget.Object} {(sight.Widget as Picture)?.Texture?.Name}";
        return $"{by?.Object} hides {hidden * 100 / seen} % of {what}";
    }

    static bool IsOnScreen(UiRoot root, Vector2 point) => Vector2.Abs(root.Object.ToLocal(new(point, 0)).AsVector2()) is var at && at.X <= root.Size.X / 2 && at.Y <= root.Size.Y / 2;

    static Widget? WidgetAt(DrawnQuad quad, Vector2 point) => quad.Panel.Object.GetAllBelow<Widget>(inactive: false)
        .Where(widget => widget.Panel == quad.Panel && (widget is Label ? quad.IsLetter : Texture(widget) == quad.Texture) && Covers(widget, point))
        .OrderBy(static widget => widget.Depth).LastOrDefault();

    static bool Covers(Widget widget, Vector2 point) => widget.Object.ToLocal(new(point, 0)).AsVector2() is var at && Vector2.Clamp(at, widget.Min, widget.Max) == at;

    static Texture? Texture(Widget widget) => widget is Picture picture ? picture.Texture : (widget as Sprite)?.Image?.Texture;
}
