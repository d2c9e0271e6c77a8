using System.IO.Enumeration;
using System.Numerics;

namespace Veylorn.Engine;

/// <summary>
/// Finds what a script names: an object's name or a label's text, with "*" for anything. "Panel > 決定" looks only inside
/// the first, and "Cell* #2" takes the second as one reads the screen.
/// </summary>
static class StageSearch
{
    /// <summary>Several windows may have a button of one name; only one of them is within reach.</summary>
    public static List<SceneObject> FindAll(string wanted)
    {
        List<SceneObject> found = [World.Top];
        foreach (var part in wanted.Split(" > "))
        {
            var (name, number) = part.Split(" #") is [var before, var digits] && int.TryParse(digits, out var n) ? (before, n) : (part, 0);
            var inside = new List<SceneObject>();
            found.ForEach(at => Look(at, name, inside));
            found = number == 0 ? inside : [.. inside.OrderBy(PlaceOf).Skip(number - 1).Take(1)];
        }
        return found;
    }

    /// <summary>Whether all of them are there, and one reads them in this order.</summary>
    public static bool AreInOrder(string[] wanted)
    {
        List<(float, float)> places = [.. wanted.SelectMany(static name => FindAll(name).Select(PlaceOf).Order().Take(1))];
        return places.Count == wanted.Length && places.SequenceEqual(places.Distinct().Order());
    }

    /// <summary>Line by line, each from the left.</summary>
    static (float, float) PlaceOf(SceneObject at) => (-MathF.Round(at.Position.Y, 2), at.Position.X);

    public static bool Says(Label label, string text) => Fits(label.Text, text) || label.Text.AsSpan().ContainsAny('[', '\n') && Fits(string.Concat(label.Lines), text);

    /// <summary>Whether a label of the object says so or, where it has none, its pictures. The name of a drawn digit ends in that digit.</summary>
    public static bool Shows(SceneObject at, string text) =>
        at.GetAllBelow<Label>(inactive: false) is { Count: > 0 } labels ? labels.Exists(label => Says(label, text)) : DigitsOf(at) == text;

    static string DigitsOf(SceneObject at) => string.Concat(at.GetAllBelow<Sprite>(inactive: false)
        .OrderBy(static digit => digit.Object.Position.X).Select(static digit => digit.SpriteName.LastOrDefault()).Where(char.IsAsciiDigit));

    static bool Fits(string text, string wanted) => text == wanted || wanted.Contains('*') && FileSystemName.MatchesSimpleExpression(wanted, text, ignoreCase: false);

    static void Look(SceneObject at, string name, List<SceneObject> found)
    {
        if (Fits(at.Name, name) || at.Get<Label>() is { IsLive: true, FinalAlpha: > 0 } label && Says(label, name))
            found.Add(at);
        foreach (var child in at.Children)
            if (child.IsLive)
                Look(child, name, found);
    }

    /// <summary>A point of the screen where a finger meets the object and nothing else.</summary>
    /// <param name="anyPart">Something inside it will do, as a row does to drag its list.</param>
    public static Vector2? PointOf(SceneObject wanted, bool anyPart, out string hindrance)
    {
        // A label is touched through the button around it.
        var collider = wanted.GetBelow<Collider>(inactive: false) ?? wanted.GetAbove<Collider>();
        hindrance = "it has no collider";
        if (collider is null)
            return wanted.GetBelow<BoxCollider>(inactive: false) is { } solid ? PointOf(solid, ref hindrance) : null;
        hindrance = "no camera lets it be touched";
        foreach (var camera in World.FindAll<UiCamera>())
            if (camera.Camera.Sees(collider.Object.Layer))
            {
                var point = camera.Camera.WorldToScreen(collider.Object.FromLocal(collider.Middle)).AsVector2();
                var hit = HitAt(point);
                if (hit is { IsReady: false })
                {
                    hindrance = "its window is still opening, or already closing";
                    continue;
                }
                if (hit is not null && Touch.IsUnmeant(hit, point))
                {
                    hindrance = "a tap so soon after the last one there is the second half of a double click";
                    continue;
                }
                if (hit?.Object.GetAbove<ITurning>() is { IsUnseen: true })
                {
                    hindrance = "it has only just come by itself";
                    continue;
                }
                // The words on a list's cell lie beside its button, not in it. The list's middle may be a gap between two cells.
                var words = camera.Camera.WorldToScreen(wanted.Position).AsVector2();
                if (collider.CoversPanel && wanted.Get<Label>() && HitAt(words) is { } cell && cell != collider && cell.Object.IsBelow(collider.Object))
                    return words;
                if (hit == collider || anyPart && hit is not null && hit.Object.IsBelow(wanted))
                    return point;
                hindrance = hit is null ? "it lies outside the screen or its panel; scroll to it first" : $"{hit.Object} lies over it";
            }
        return null;

        static Collider? HitAt(Vector2 point) => point == Vector2.Clamp(point, Vector2.Zero, Screen.Size) ? Ui.HitTest(point) : null;
    }

    /// <summary>The middle of the top of a thing in three dimensions, or of its front if that is larger.</summary>
    static Vector2? PointOf(BoxCollider solid, ref string hindrance)
    {
        if (World.FindAll<Camera>().Find(camera => camera.Target is null && camera.Sees(solid.Object.Layer)) is not { } camera)
            return null;
        var face = solid.Size.Z >= solid.Size.Y ? Vector3.UnitY : Vector3.UnitZ;
        var point = camera.WorldToScreen(solid.Object.FromLocal(solid.Center + solid.Size * face * 0.45f)).AsVector2();
        hindrance = "it lies outside the screen, or under the interface";
        return point == Vector2.Clamp(point, Vector2.Zero, Screen.Size) && Ui.HitTest(point) is null && !Touch.IsUnmeant(null, point) ? point : null;
    }
}
