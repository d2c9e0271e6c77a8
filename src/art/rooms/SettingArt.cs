/*
 * Draws the round knob and the lit track of a settings switch as two sprites, each a shaded shape
 * in a dark outline.
 */
namespace Veylorn.Art;

/// <summary>The controls on the pages of settings.</summary>
sealed class SettingArt : ArtRoom
{
    public override SpriteRule[] Sprites =>
    [
        new("Option_Knob", 34, 34, 0, (i, n) => i.Shape(Shapes.Oval(17, 17, 14), (Palette.White, Palette.Shine, Palette.Gold), Palette.Bark, 2.5f)),
        new("Option_Switch_On", 64, 46, 16, (i, n) => i.Shape(Shapes.Box(2, 2, 62, 44, 12), (Palette.Leaf.Lit(0.25f), Palette.Leaf), Palette.Leaf.Shaded(0.5f), 2.5f)),
    ];
}
