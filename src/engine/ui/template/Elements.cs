/*
 * Translates the vocabulary of templates into names of component classes and their members, as
 * plain text and without touching a component. The table gives each element its classes in order
 * of search, so the order is part of the meaning. Spell turns one attribute into one or more pairs
 * of member name and value; the compiler then looks each name up with MemberPath, ignoring case,
 * and only there is the value read as a type.
 */
namespace Veylorn.Engine;

/// <summary>The elements of a template: which components each one stands for, and its short ways to say something.</summary>
static class Elements
{
    /// <param name="Parts">Component classes; an attribute goes to the first that has a member of its name.</param>
    /// <param name="Touch">It takes touches without being told where.</param>
    public sealed record Element(string[] Parts, bool Touch = false);

    /// <summary>
    /// When two classes of an element share a member name, the earlier one gets the attribute: on a
    /// "scroll" that is the ScrollView, not the Panel.
    /// </summary>
    public static readonly Dictionary<string, Element> All = new()
    {
        ["node"] = new([]),
        ["use"] = new([]),
        ["panel"] = new(["Panel"]),
        ["widget"] = new(["Widget"]),
        ["sprite"] = new(["Sprite"]),
        ["texture"] = new(["Picture"]),
        ["label"] = new(["Label"]),
        ["button"] = new(["Sprite", "Button"], Touch: true),
        ["toggle"] = new(["Sprite", "Toggle"], Touch: true),
        ["strip"] = new(["SpriteStrip"]),
        ["input"] = new(["Sprite", "InputField"], Touch: true),
        ["grid"] = new(["Grid"]),
        ["table"] = new(["Table"]),
        ["scroll"] = new(["ScrollView", "Panel"]),
        ["bar"] = new(["Sprite", "ScrollBar"], Touch: true),
        ["slider"] = new(["Sprite", "Slider"], Touch: true),
        ["drag"] = new(["DragHandle"]),
        ["clips"] = new(["ClipPlayer"]),
        ["camera"] = new(["Camera"]),
        ["line"] = new(["LineRenderer"]),
        ["particles"] = new(["ParticleSystem"]),
        ["root"] = new(["UiRoot"]),
    };

    /// <summary>Attributes that say more than one thing, or something under a shorter name.</summary>
    public static IEnumerable<(string Name, string Value)> Spell(string element, string name, string value)
    {
        // An element counts only where its case names it: "sprite" becomes SpriteName anywhere,
        // but "picture" becomes Texture on a texture alone.
        switch (element, name)
        {
            case (_, "sprite"): return [("SpriteName", value)];
            case (_, "font"): return [("FontSize", value)];
            case (_, "lines"): return [("MaxLines", value)];
            case (_, "order"): return [("SortOrder", value)];
            case (_, "soft"): return [("ClipSoftness", value)];
            case ("texture", "picture"): return [("Texture", value)];
            case (_, "move"): return [("Movement", value)];
            case ("clips", "auto"): return [("PlayAutomatically", value)];
            case ("grid", "line"): return [("PerLine", value)];
            case ("grid", "fill"): return [("Arrangement", value)];
            case ("input", "limit"): return [("CharacterLimit", value)];
            case ("camera", "height"): return [("Orthographic", "1"), ("OrthographicSize", value)];
            case ("grid", "cell"):
                var cell = value.Split(' ');
                // A single number makes a square cell, because cell[0] and cell[^1] are then the
                // same piece: "80" gives 80 by 80, "80 60" gives 80 by 60.
                return [("CellWidth", cell[0]), ("CellHeight", cell[^1])];
            case ("label", "outline"):
                var outline = value.Split(' ');
                return [("EffectColor", outline[0]), ("EffectWidth", outline.Length > 1 ? outline[1] : "2")];
            // Only a value of exactly two pieces matches; any other count falls to the default
            // case and keeps the name "gradient".
            case ("label", "gradient") when value.Split(' ') is [var top, var bottom]:
                return [("GradientTop", top), ("GradientBottom", bottom), ("GradientOn", "1")];
            case ("panel" or "scroll", "clip"):
                var parts = value.Split(' ');
                // One word names another node to clip to, while numbers describe the area itself.
                if (parts.Length == 1)
                    return [("ClipTarget", value), ("Clips", "1")];
                // Four numbers are size, then centre: "300 200 0 -10" gives ClipSize "300 200" and
                // ClipCenter "0 -10".
                return parts.Length == 4
                    ? [("Clips", "1"), ("ClipSize", $"{parts[0]} {parts[1]}"), ("ClipCenter", $"{parts[2]} {parts[3]}")]
                    : [("Clips", "1"), ("ClipSize", value)];
            default: return [(name, value)];
        }
    }
}
