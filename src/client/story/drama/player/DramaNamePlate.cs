/*
 * Sets the speaker's name and the look of the plate behind it. SetPlate cuts the style keyword
 * from the text, passes the style to SetPlateColor and writes what is left, with the hero's mark
 * replaced by the player's name. One index links Type, TypeKeywords and Styles, so the three must
 * keep the same order.
 */
namespace Veylorn;

/// <summary>Who speaks. "[base0]" to "[base6]" before the name choose the plate's style.</summary>
public sealed class DramaNamePlate : Component
{
    public enum Type { Base00, Base01, Base02, Base03, Base04, Base05, Base06, Max }

    sealed record Style(string Plate, Color Name, float Outline = 0, bool Shadow = false);

    const string OrangePlateSpriteName = "main_gui_TextBox_05", BluePlateSpriteName = "main_gui_TextBox_10";
    static readonly Color Cyan = Color.Parse("44F9F1");
    static readonly string[] TypeKeywords = ["[base0]", "[base1]", "[base2]", "[base3]", "[base4]", "[base5]", "[base6]"];

    static readonly Style[] Styles =
    [
        new(OrangePlateSpriteName, Color.Black),
        new(BluePlateSpriteName, Color.White),
        new(OrangePlateSpriteName, Cyan, Outline: 2),
        new(OrangePlateSpriteName, Cyan, Outline: 1),
        new(OrangePlateSpriteName, Color.White, Outline: 1),
        new(OrangePlateSpriteName, Color.White, Shadow: true),
        new(OrangePlateSpriteName, Cyan, Shadow: true),
    ];

    [Ui] Sprite _plate;
    [Ui] Label _label;

    public static Type GetTypeAndRemovedKeyword(string text, out string fixedText)
    {
        // For "[base3]A" the index is 3: the text becomes "A", and Styles[3] gives cyan letters
        // with an outline of 1.
        var index = Array.FindIndex(TypeKeywords, keyword => text.StartsWith(keyword, StringComparison.Ordinal));
        fixedText = index < 0 ? text : text.Replace(TypeKeywords[index], "");
        // Without a keyword the index is -1, which becomes Base00.
        return (Type)Math.Max(index, 0);
    }

    public void SetPlate(string text)
    {
        SetPlateColor(GetTypeAndRemovedKeyword(text, out var name));
        _label.Text = name.Replace(DramaText.HeroMark, DramaText.HeroName("玩家名稱"));
    }

    public void SetPlateColor(Type type)
    {
        // Type.Max is 7, one past the last style, so it falls back to the first.
        var style = Styles.ElementAtOrDefault((int)type) ?? Styles[0];
        _plate.SpriteName = style.Plate;
        (_label.Color, _label.EffectColor, _label.EffectWidth, _label.Shadow) = (style.Name, Color.Black, style.Outline, style.Shadow);
    }
}
