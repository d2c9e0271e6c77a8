/*
 * Composes a card of 640 by 960 from back to front: the background, the figure, what shines before
 * it, a dark foot and the metal rim. Draw first sorts the character into thing, creature or
 * person, and with the rarity this decides between Altar, Splendor and Scene, and the size and
 * pose of the figure. SettingOf picks place and hour, which Scene paints and which also tint a
 * person's light.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>A character's large card. Common ones stand in a place that suits them; the rarest in a light of their own.</summary>
static class Cards
{
    public static void Draw(Ink ink, CharacterRecipe who)
    {
        var isPerson = who.Creature == Creature.None && who.Thing is null;
        // Stays null for things, creatures and persons below rarity 4, and the choices below rely
        // on that.
        var splendor = isPerson && who.Rarity >= 4 ? new Splendor(who) : null;
        var (place, hour) = SettingOf(who);
        // The lambda holds the variable who itself, which is replaced further down, not a copy of
        // it.
        ink.Distant(far =>
        {
            // A person of rarity 4 still stands in a scene but gets the splendor in front and the
            // grand pose; only from 5 on does it fill the background too. Creatures have a scene
            // at any rarity.
            if (who.Thing is not null)
                Altar(far, Portraits.Light(who));
            else if (who.Rarity >= 5 && splendor is not null)
                splendor.Behind(far);
            else
                Scene(far, who, place, hour);
        });
        // Nobody stands in noon light at night.
        if (isPerson && who.Rarity < 5)
            who = who.Under(hour switch { Hour.Night => Palette.Hex(0xE6E6FF), Hour.Dusk => Palette.Hex(0xFFEADC), Hour.Dawn => Palette.Hex(0xFFF2E6), _ => Palette.White });
        if (who.Thing is not null)
            Portraits.Figure(ink, who, 320, 290, 1.6f);
        else if (!isPerson)
            Portraits.Figure(ink, who, 320, 360, 1.02f);
        else if (splendor is null)
            Portraits.Figure(ink, who, 320, 322, 1.46f);
        else
            Portraits.Figure(ink, who, 320, 330, 1.4f, Pose.GrandOf(who));
        splendor?.Before(ink);
        ink.Box(0, 800, 640, 960, 0, (Palette.Night.WithAlpha(0), Palette.Night.Clear(0.6f)));
        Rim(ink, who.Rarity, Portraits.Light(who));
    }

    /// <summary>Things float in a light over a stone.</summary>
    static void Altar(Ink ink, SKColor color)
    {
        ink.Box(0, 0, 640, 960, 0, (color.Shaded(0.7f), color.Shaded(0.2f), color.Shaded(0.6f)));
        Portraits.Rays(ink, 320, 434, 900, Palette.Shine.Clear(0.16f));
        ink.Glow(320, 434, 420, color.Lit(0.7f));
        ink.Fill("M150,0 L490,0 L430,800 L210,800 Z", (Palette.Shine.Clear(0.1f), Palette.Shine.Clear(0.4f)));
        // From the lowest and widest step upwards, so that each next one covers the middle of the
        // one below: the second box spans 836 to 892 and overlaps the first, which begins at 880.
        foreach (var (y, half) in new[] { (890f, 250f), (846f, 205f), (802f, 160f) })
        {
            ink.Box(320 - half, y - 10, 320 + half, y + 46, 10, (Palette.Silver, Palette.Steel.Shaded(0.3f)));
            ink.Oval(320, y - 8, half, half * 0.13f, (Palette.White, Palette.Silver));
        }
        ink.Line(Shapes.Oval(320, 794, 110, 14), color, 7);
    }

    static (Place Place, Hour Hour) SettingOf(CharacterRecipe who)
    {
        // Seeded from the number alone, so the setting does not depend on who was drawn before.
        // The place is picked before the hour; swapping the picks would change existing cards.
        var chance = new Random(Chance.Seed($"scene {who.Id}"));
        Place[] places = who.Creature != Creature.None ? [Place.Cave, Place.Volcano, Place.Ruins, Place.Forest] : who.Job switch
        {
            Job.Archer => [Place.Forest, Place.Ruins, Place.Desert, Place.Snow],
            Job.Wizard => [Place.Tower, Place.SkyIsles, Place.Cave, Place.Tower],
            Job.Healer => [Place.Village, Place.Castle, Place.Harbor, Place.SkyIsles],
            Job.Knight => [Place.Castle, Place.Ruins, Place.Snow, Place.Harbor],
            _ => [Place.Village, Place.Harbor, Place.Desert, Place.Volcano, Place.Castle],
        };
        // From rarity 4 on it is never plain day. Below that, Day fills two of four slots.
        return (chance.Pick<Place>(places), who.Rarity >= 4 ? chance.Pick(Hour.Dusk, Hour.Night, Hour.Dawn) : chance.Pick(Hour.Day, Hour.Dawn, Hour.Day, Hour.Dusk));
    }

    static void Scene(Ink ink, CharacterRecipe who, Place place, Hour hour)
    {
        new Scenery(ink, place, hour).Paint(0.62f);
        ink.Glow(320, 420, 420, Palette.Shine.Clear(0.4f));
        if (who.Rarity >= 4)
            Portraits.Rays(ink, 320, 400, 900, Palette.Shine.Clear(0.16f));
    }

    /// <summary>The card's edge: copper, silver or gold, with the job's stone at its head. The rarest have wings there.</summary>
    static void Rim(Ink ink, int rarity, SKColor stone)
    {
        var metal = rarity switch { <= 2 => Palette.Hex(0xC98A5E), 3 => Palette.Silver, _ => Palette.Gold };
        var box = Shapes.Box(11, 11, 629, 949, 26);
        ink.Line(Shapes.Box(3, 3, 637, 957), metal.Shaded(0.55f), 22);
        // This line is 19 wide and the next 14 on the same path, which leaves a dark edge of 2.5
        // on either side.
        ink.Line(box, metal.Shaded(0.5f), 19);
        ink.Line(box, metal, 14);
        ink.Line(Shapes.Box(9, 8, 631, 946, 27), metal.Lit(0.7f), 4.5f);
        if (rarity >= 5)
            ink.Line(Shapes.Box(23, 23, 617, 937, 18), stone.Lit(0.35f), 5);
        // The ornament is written for the upper left corner and turned by a quarter for each next
        // one, clockwise.
        foreach (var (x, y, turn) in new[] { (0f, 0f, 0f), (640f, 0f, 90f), (640f, 960f, 180f), (0f, 960f, 270f) })
            using (ink.At(x, y, rarity >= 5 ? 1.25f : 1, turn))
            {
                ink.Shape("M4,4 L92,4 C84,24 64,22 52,34 C64,40 56,56 42,50 C40,60 28,62 24,74 C16,84 8,88 4,96 Z", (metal.Lit(0.6f), metal, metal.Shaded(0.2f)), metal.Shaded(0.6f), 3);
                ink.Line("M14,70 C18,46 46,18 74,14", metal.Lit(0.9f), 3);
                if (rarity >= 5)
                    ink.Shape("M22,12 L32,22 L22,32 L12,22 Z", (Palette.White, stone.Lit(0.3f), stone), metal.Shaded(0.6f), 2.4f);
            }
        if (rarity >= 5)
            foreach (var side in new[] { -1f, 1f })
                for (var i = 2; i >= 0; i--)
                    using (ink.At(320 + side * 24, 18 + i * 6, 1, side * (i * 14 - 6), side))
                        ink.Shape("M0,4 C18,-12 62,-16 96,-6 C78,12 34,20 0,14 Z", (Palette.White, metal.Lit(0.4f), metal), metal.Shaded(0.6f), 3);
        // Centres the row: three stars stand at 266, 320 and 374. The 2f matters for even numbers,
        // as whole division would shift them by half a step, 27.
        for (var i = 0; i < rarity; i++)
            using (ink.At(320 + (i - (rarity - 1) / 2f) * 54, 916))
                ink.Shape(Shapes.Star(0, 0, 27, 13, 5), (Palette.Shine, Palette.Gold, Palette.Amber), Palette.Bark.Shaded(0.4f), 4);
        // Comes after the wings to cover their roots.
        ink.Shape("M320,0 L352,24 L320,62 L288,24 Z", (stone.Lit(0.7f), stone, stone.Shaded(0.3f)), metal.Shaded(0.6f), 5);
        ink.Line("M320,4 L347,24 L320,56 L293,24 Z", metal.Lit(0.3f), 4);
    }
}
