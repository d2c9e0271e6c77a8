using SkiaSharp;

namespace Veylorn.Art;

// A boss is its kind grown dark and armed. Horns and mantle go by its number, so that neighbours in the tables never match.
sealed partial class Beast
{
    /// <summary>The right halves, from the top of the head: a bull's, a stag's, an iron crown, a ram's, blades and a comb.</summary>
    static readonly string[] Horns =
    [
        "M36,60 C110,70 176,30 168,-84 C140,-14 96,-4 30,6 Z",
        "M20,30 L44,-30 L26,-84 L58,-52 L76,-118 L88,-54 L146,-92 L104,-26 L152,-24 L84,4 L62,50 Z",
        "M-2,40 L-2,-116 L26,-34 L52,-92 L66,-20 L104,-62 L80,44 Z",
        "M30,16 C70,-70 184,-50 180,44 C176,104 110,112 96,70 C130,84 144,56 134,30 C120,0 84,14 66,56 Z",
        "M22,34 L50,-132 L84,-30 L78,50 Z M70,60 L150,-40 L104,84 Z",
        "M-2,30 L-2,-136 L20,-96 L34,10 L62,-60 L74,44 Z",
    ];

    /// <summary>The right halves, behind the shoulders: shards, flames, a cog and a torn cloak.</summary>
    static readonly string[] Mantles =
    [
        "M60,110 L132,-70 L160,40 L246,-14 L200,110 L268,124 L150,196 Z",
        "M50,220 C190,250 250,170 252,70 C232,100 214,100 206,92 C232,40 220,-20 190,-66 C184,-20 166,0 148,4 C152,-40 132,-90 100,-112 C104,-60 70,-30 40,-10 Z",
        "M0,-110 L60,-100 L86,-138 L130,-112 L118,-66 L156,-26 L204,-36 L224,12 L184,40 L188,96 L232,118 L216,166 L166,162 L110,230 L0,230 Z",
        "M40,30 L176,-46 L160,50 C214,120 240,220 246,318 L196,276 L172,326 L134,280 L98,326 L40,280 Z",
    ];

    SKColor Ember => Palette.Hex(0xFF4A3C).Turned(who.Id % 3 * 32 - 32);

    void Regalia()
    {
        var mantle = Ember.Turned(who.Id % 5 * -28).Shaded(0.15f);
        foreach (var side in Sides)
            using (ink.At(0, 0, 1, 0, side))
                Body(Mantles[who.Id % Mantles.Length], mantle, 6);
        foreach (var side in Sides)
            using (ink.At(0, Top, 1, 0, side))
                Body(Horns[who.Id % Horns.Length], Palette.Hex(who.Id % 2 == 0 ? 0xF2E4C4u : 0xE8B44Cu), 6);
    }

    void Glare(float apart, float y, float size)
    {
        foreach (var side in Sides)
            using (ink.At(side * apart, y, size / 20, 0, side * size / 20))
            {
                ink.Shape("M-22,4 L26,-20 C30,8 16,20 0,20 C-10,20 -18,14 -22,4 Z", (Ember, Ember.Lit(0.45f), Palette.Shine), Palette.Ink, 5);
                ink.Oval(3, 5, 3.5f, 11, Palette.Ink);
                ink.Line("M-26,0 L32,-28", Palette.Ink, 9);
            }
    }
}
