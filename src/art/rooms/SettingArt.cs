using SkiaSharp;

namespace Veylorn.Art;

/// <summary>The controls on the pages of settings.</summary>
sealed class SettingArt : ArtRoom
{
    public override SpriteRule[] Sprites =>
    [
        new("Option_Knob", 34, 34, 0, (i, n) => i.Shape(Shapes.Oval(17, 17, 14), (Palette.White, Palette.Shine, Palette.Gold), Palette.Bark, 2.5f)),
        new("Scenario_bt_switch_base", 64, 46, 16, (i, n) => Switch(i, Palette.Sand.Shaded(0.25f))),
        new("Scenario_bt_switch_on", 64, 46, 16, (i, n) => Switch(i, Palette.Leaf)),
    ];

    static void Switch(Ink ink, SKColor color) => ink.Shape(Shapes.Box(2, 2, 62, 44, 12), (color.Lit(0.25f), color), color.Shaded(0.5f), 2.5f);
}
