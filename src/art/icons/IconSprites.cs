/*
 * Lists the rules for icons by name, beginning with those of Goods, and holds the helpers that
 * paint the less plain ones. Thing and Coin make entries with a fixed motif and colour; entries
 * written with new have an action that may read numbers from the name and hand them to Icons,
 * Buttons or the methods below. Narrow names such as Main_Icon12_Time02 stand above the broad
 * forms that cover them too, such as Main_Icon12_Time##, and a new entry should keep to that
 * order. Emblem and MapPlace draw around a point of their own, which ink.At moves and scales into
 * the picture.
 */
using SkiaSharp;
using static Veylorn.Art.SpriteRule;

namespace Veylorn.Art;

/// <summary>Icons by name: goods, menus, jobs, weapons, marks.</summary>
static class IconSprites
{
    /// <summary>
    /// Icons.Job counts from 0, so forms whose numbers begin at 1 take one off: Main_Icon_Type_S_01
    /// and main_gui_JobIcon00 are the same job. Where a number picks from Palette.Jobs it is
    /// clamped to 0 to 5, so numbers past the sixth keep the sixth colour. The three party icons
    /// come from one list, each as 01 in its own colour, 02 in gold and any other number greyed.
    /// Actions run when a picture is painted, not when this list is built.
    /// </summary>
    public static readonly SpriteRule[] Rules =
    [
        .. Goods.Rules,
        Thing("Main_Icon01_Stone01_02", "gem", Palette.Sky, 48),
        Thing("Main_Icon01_Stone01_03", "gem", Palette.Sky, 48),
        Thing("Main_Icon01_Stone01_##", "gem", Palette.Sky),
        Thing("Main_Icon01_CTicket##_##", "ticket", Palette.Teal),
        new("Main_Icon01_Arcana##_02", 48, 48, 0, (i, n) => Icons.Thing(i, "card", Metal(n.First))),
        new("Main_Icon01_Arcana##_##", 96, 96, 0, (i, n) => Icons.Thing(i, "card", Metal(n.First))),
        new("main_gui_icon_arcana_M_##", 96, 96, 0, (i, n) => Icons.Thing(i, "card", Metal(n.Number))),
        new("Main_Icon02_Sale##_##", 72, 32, 0, (i, n) => Letters.Caption(i, n.First == 3 ? "新手" : "特價", Palette.Red)),
        Thing("main_gui_icon_coin_##", "coins", Palette.Gold),
        Thing("main_gui_icon_stone_M_##", "gem", Palette.Sky),
        Thing("Main_Icon03_Skill##_##", "star", Palette.Gold),

        // The menu at the foot of the screen.
        .. new (int Number, string Motif, SKColor Color)[]
        {
            (1, "people", Palette.Blue), (2, "swords", Palette.Red), (3, "glass", Palette.Gold), (4, "card", Palette.Violet), (5, "letter", Palette.Rose), (6, "bag", Palette.Leaf),
            (7, "gear", Palette.Steel), (8, "flag", Palette.Red), (9, "book", Palette.Teal), (10, "bell", Palette.Gold), (11, "shield", Palette.Blue), (12, "up", Palette.Coral), (13, "star", Palette.Gold),
            (14, "card", Palette.Blue), (15, "coins", Palette.Gold), (16, "flask", Palette.Teal), (17, "anvil", Palette.Coral), (18, "book", Palette.Violet), (19, "picture", Palette.Rose),
            (20, "gem", Palette.Sky), (21, "bookmark", Palette.Rose), (22, "scroll", Palette.Leaf),
        }.Select(m => Thing($"Main_Icon11_{m.Number:D2}", m.Motif, m.Color, 80)),
        // Round buttons in the corners of maps and lists, and the light behind one that wants a look.
        new("Com_Glow01", 96, 96, 0, (i, n) => i.Soft(Shapes.Oval(48, 48, 30), Palette.White, 8)),
        Coin("Main_Icon12_Time02", "hourglass", Palette.Violet, Palette.Gold, 72),
        Coin("Main_Icon12_Time##", "hourglass", Palette.Violet, Palette.Sky, 72),
        Coin("Main_Icon12_Mission01", "medal", Palette.Leaf, Palette.Silver, 72),
        Coin("Main_Icon12_Mission02", "medal", Palette.Leaf, Palette.Gold, 72),
        Coin("Main_Icon12_Mission##", "medal", Palette.Leaf, Palette.Sky, 72),
        Coin("Com_Icon02_Menu01", "book", Palette.Blue, Palette.Coral, 72),
        Coin("Com_Icon02_Menu02", "cross", Palette.Blue, Palette.White, 72),
        Coin("Com_Icon02_News01", "horn", Palette.Teal, Palette.Gold, 72),
        Coin("Com_Icon02_Present01", "gift", Palette.Rose, Palette.Gold, 72),
        Coin("Com_Icon02_Story01", "book", Palette.Violet, Palette.Teal, 72),
        Coin("Com_Icon02_Route01", "map", Palette.Leaf, Palette.Red, 72),
        Coin("Com_Icon01_Home01", "house", Palette.Blue, Palette.Coral, 64),
        Coin("Com_Icon01_Map01", "map", Palette.Leaf, Palette.Red, 64),
        Coin("Com_Icon01_Quest01", "flag", Palette.Coral, Palette.Blue, 64),
        Coin("Com_Icon01_Back01", "back", Palette.Blue, Palette.White, 64),
        Thing("Com_Icon_None##", "question", Palette.Steel, 80),
        Thing("Com_Key_01", "lock", Palette.Gold, 40),
        Thing("Com_Key_02", "lock", Palette.Steel, 40),
        Thing("prt_gui_key_01", "lock", Palette.Gold, 32),
        Thing("prt_gui_key_##", "lock", Palette.Steel, 32),
        Thing("Friend_Icon01_Lock01", "heart", Palette.Rose, 40),
        Thing("Friend_Icon01_Lock##", "heart", Palette.Steel, 40),

        // Jobs: their numbers begin at 0 or at 1.
        new("main_gui_JobIcon##", 48, 48, 0, (i, n) => Icons.Job(i, n.Number)),
        new("com_JobIconBig_0#", 64, 64, 0, (i, n) => Icons.Job(i, n.Number)),
        new("Main_Icon21_Type##_01", 64, 64, 0, (i, n) => Icons.Job(i, n.First - 1)),
        new("Main_Icon21_TypeAll_01", 64, 64, 0, (i, n) => Icons.Job(i, 5)),
        new("Main_Icon_Type_S_##", 32, 32, 0, (i, n) => Icons.Job(i, n.Number - 1)),
        new("Main_Icon_Type_whiteS_##", 32, 32, 0, (i, n) =>
        {
            // The sign has to be drawn while the cut-out is open, hence the using around it. The 1
            // in a name is job 0, as in the form above.
            using (i.CutOut(Palette.White))
                Icons.JobSign(i, n.Number - 1, 0.94f);
        }),
        new("Prt_Icon_Legend_##", 40, 40, 0, (i, n) => Icons.Coin(i, "book", Palette.Jobs[Math.Clamp(n.Number - 1, 0, 5)], Palette.Gold)),
        new("Prt_Icon_Nxtg_##", 40, 40, 0, (i, n) => Icons.Coin(i, "wing", Palette.Jobs[Math.Clamp(n.Number - 1, 0, 5)], Palette.White)),
        Coin("Prt_Icon_Denju*", "book", Palette.Teal, Palette.Gold, 40),
        Coin("Prt_Icon_Kizuna*", "heart", Palette.Leaf, Palette.Rose, 40),
        Coin("Prt_Denju_Icon01", "book", Palette.Steel, Palette.Silver, 40),
        Coin("Prt_Denju_Icon##", "book", Palette.Teal, Palette.Gold, 40),
        Coin("prt_Batch_Nxt", "wing", Palette.Violet, Palette.White, 32),
        Coin("prt_Batch_*", "book", Palette.Teal, Palette.Gold, 32),
        new("com_WeaponIconSmall_##", 40, 40, 0, (i, n) => Weapon(i, n.Number)),
        new("prt_gui_WeaponIconSmall_##", 40, 40, 0, (i, n) => Weapon(i, n.Number)),
        new("*WeaponIconLarge_##", 96, 96, 0, (i, n) => Weapon(i, n.Number)),
        Thing("prt_gui_heart_01", "heart", Palette.Hex(0xFF9DB8), 40),
        new("prt_gui_heart_##", 40, 40, 0, (i, n) => Icons.Thing(i, "heart", n.Number switch { <= 2 => Palette.Hex(0xFF9DB8), <= 4 => Palette.Red, _ => Palette.Gold })),
        new("prt_gui_star_0#", 88, 22, 0, (i, n) => Stars(i, n.Number)),
        new("com_Logo_rareLevel_0#", 120, 28, 0, (i, n) => Stars(i, n.Number)),
        Thing("prt_gui_HeroicSelectItem_##", "hourglass", Palette.Coral, 40),
        .. new[] { ("main", "castle", Palette.Blue), ("tower", "tower", Palette.Violet), ("uzu", "whirl", Palette.Teal) }.SelectMany(party => new SpriteRule[]
        {
            Coin($"prt_{party.Item1}icon_01", party.Item2, party.Item3, party.Item3.Lit(0.4f), 56),
            Coin($"prt_{party.Item1}icon_02", party.Item2, Palette.Gold, party.Item3, 56),
            new($"prt_{party.Item1}icon_##", 56, 56, 0, (i, n) => { using (i.Greyed()) Icons.Coin(i, party.Item2, party.Item3, party.Item3); }),
        }),

        Thing("Main_Icon01_Ticket##*", "ticket", Palette.Blue),
        Thing("mission_status_icon01*", "flag", Palette.Red, 40),
        Thing("mission_status_icon02*", "balloon", Palette.Violet, 40),
        Thing("mission_status_icon##*", "star", Palette.Gold, 40),
        Thing("field_star_on", "star", Palette.Gold, 40),
        Thing("field_star_off", "star", Palette.Steel, 40),
        Thing("Mission_Icon01_01", "crown", Palette.Gold, 48),
        Thing("Mission_Icon01_02", "flag", Palette.Red, 48),
        Thing("Mission_Icon01_##", "sun", Palette.Coral, 48),
        Thing("Lot_Icon04_01", "card", Palette.Violet, 80),
        Thing("Lot_Icon04_02", "flag", Palette.Coral, 80),
        Thing("Lot_Icon05_01", "ring", Palette.Gold, 80),
        Thing("Lot_Icon06_01", "skull", Palette.Red, 80),
        Thing("Lot_Icon06_02", "flame", Palette.Violet, 80),
        Thing("Lot_Icon07_01", "gift", Palette.Rose, 80),
        Thing("Lot_Icon08_01", "gem", Palette.Rose, 80),
        Thing("Lot_Icon09_01", "house", Palette.Leaf, 80),
        Thing("Lot_Icon01_02", "fish", Palette.Sky, 80),
        Thing("Lot_Icon03_02", "fish", Palette.Sky, 80),
        Thing("Lot_Icon10_02", "tower", Palette.Teal, 80),
        Thing("Lot_Icon11_01", "picture", Palette.Teal, 80),
        new("Lot_Icon##_##", 80, 80, 0, (i, n) => Icons.Thing(i, "castle", Palette.OfKind(n.Number))),
        new("GachaTown_###", 64, 64, 0, (i, n) => Emblem(i, n.Number)),
        new("Shop_Icon_StoneCard##", 96, 96, 0, (i, n) => Icons.Thing(i, inner =>
        {
            // Both motifs are drawn within one call of Icons.Thing, which so handles them as a
            // single icon. The card comes first, up and to the right, and the gem then lies over
            // its lower left.
            Motifs.Draw(inner, "card", Palette.Violet, 64, 40, 0.78f, 10);
            Motifs.Draw(inner, "gem", Palette.Sky, 40, 62, 0.74f);
        })),
        Thing("icon_button_EventShip", "map", Palette.Red, 64),
        Thing("icon_button_HowTo", "question", Palette.Blue, 64),
        Thing("MopUp_Item##_##", "medal", Palette.Coral, 96),
        new("Hea_BtnIcon_##", 56, 56, 0, (i, n) => Icons.Thing(i, Furniture.TabMotif(n.Number), Furniture.ColorOf(n.Number))),
        Thing("Sortie_BonusArrow_01", "up", Palette.Leaf, 28),
        Thing("Sortie_BonusArrow_##", "up", Palette.Rose, 28),
        Thing("Sortie_Icon_01", "crown", Palette.Gold, 40),
        Thing("Sortie_Icon_##", "crown", Palette.Silver, 40),
        new("Story_Icon03_##", 64, 64, 0, (i, n) => Emblem(i, n.Number)),
        new("Story_Difficulty0#*_0#", 28, 28, 0, (i, n) => Icons.Thing(i, "star", n.Number switch { 1 => Palette.Steel, 2 => Palette.Silver, _ => Palette.Hex(0xFFC53D).Turned(n.First * -16 + 16) })),
        Thing("main_gui_box_fill_##", "star", Palette.Gold, 24),
        Thing("main_gui_box_empty_##", "star", Palette.Steel, 24),
        Thing("main_gui_Uzu_RateUp*", "up", Palette.Teal, 40),
        Thing("main_gui_Trade_MedalUp*", "medal", Palette.Gold, 40),
        new("main_gui_Uzu_Soul#", 80, 80, 0, (i, n) => { i.Glow(40, 40, 40, Palette.Teal); Icons.Thing(i, "flame", n.Number == 6 ? Palette.Gold : Palette.Sky); }),
        Coin("main_gui_Uzu_TMCho", "skull", Palette.Gold, Palette.Red, 72),
        Coin("main_gui_Uzu_TMM", "skull", Palette.Violet, Palette.Red, 72),
        Coin("main_gui_Uzu_TUMCho", "whirl", Palette.Gold, Palette.Teal, 72),
        Coin("main_gui_Uzu_*", "whirl", Palette.Teal, Palette.Sky, 72),
        Thing("New_Raid_Icon_Point_##", "skull", Palette.Red, 40),
        Thing("Tow_allow01", "right", Palette.Gold, 28),
        Thing("Tow_allow##", "right", Palette.Steel, 28),
        new("map_icon_##", 120, 120, 0, (i, n) => MapPlace(i, n.Number)),
        new("Main_MapArea_MapIcon##", 48, 48, 0, (i, n) => Icons.Thing(i, n.Number switch { 1 => "swords", 2 => "chest", _ => "book" }, n.Number == 3 ? Palette.Blue : Palette.Gold)),
        new("Main_MapArea_MapButtonBase##", 72, 72, 0, (i, n) => Buttons.Coin(i, n.Number switch { 1 => Palette.Red, 2 => Palette.Gold, _ => Palette.Blue })),
        new("Prt_PartyAbility_Base##", 48, 48, 0, (i, n) => Buttons.Coin(i, Buttons.ColorOf(n.Number))),
        Thing("Prt_PartyAbility_All_*", "star", Palette.Gold, 48),
        new("Prt_PartyAbility_*_##", 48, 48, 0, (i, n) => Icons.Thing(i, n.Text == "Next" ? "wing" : "shield", Buttons.ColorOf(n.Number + 1))),
        Coin("Ability_Icon_01", "star", Palette.Blue, Palette.Gold, 56),
        new("Ability_Icon_##", 56, 56, 0, (i, n) => { using (i.Greyed()) Icons.Coin(i, "star", Palette.Blue, Palette.Gold); }),
    ];

    /// <summary>
    /// Grades other than 1 and 2 are gold, 0 included. The arcana forms share this, so a grade has
    /// one metal in the small icon, the large one and the menu.
    /// </summary>
    static SKColor Metal(int grade) => grade switch { 1 => Palette.Copper, 2 => Palette.Silver.Shaded(0.12f), _ => Palette.Gold };

    /// <summary>
    /// The number in the name is that of an icon, and Icons.ArmOfIcon turns it into the arm to
    /// draw. The weapon must be drawn on inner, not on ink, for the white outline to follow its
    /// shape.
    /// </summary>
    static void Weapon(Ink ink, int icon) =>
        ink.Outlined(Palette.White, 1.2f, 1, inner => Icons.Weapon(inner, Icons.ArmOfIcon(icon), Palette.Blue, 0.92f));

    /// <summary>
    /// Paints a centred row of stars, each set 0.8 of a star from the last so that they overlap a
    /// little. A count of 0 paints nothing.
    /// </summary>
    static void Stars(Ink ink, int count)
    {
        // A row is one whole star wide plus 0.8 for each further one, which makes count * 0.8 +
        // 0.2. The tighter side decides: in 88 by 22, three stars could be 33.8 wide and are held
        // to 22 by the height, while five are held to about 20.9 by the width.
        var size = Math.Min(ink.Height, ink.Width / (count * 0.8f + 0.2f));
        // Offsets lie evenly about the middle: -1, 0 and 1 for three stars, -0.5 and 0.5 for two.
        // The 2f matters, since whole-number division would push an even row off centre.
        for (var i = 0; i < count; i++)
            Motifs.Draw(ink, "star", Palette.Gold, ink.Width / 2 + (i - (count - 1) / 2f) * size * 0.8f, ink.Height / 2, size / 108);
    }

    /// <summary>The arms of a home or town.</summary>
    public static void Emblem(Ink ink, int home)
    {
        // The place in this list is what the reckoning at the end picks, so a sign moved or added
        // changes the arms of existing homes.
        string[] signs = ["star", "castle", "leaf", "moon", "sun", "flame", "crown", "fish", "crystal", "horse", "tower", "wing"];
        // Taken before Abs below, so OfKind gets the number with its sign.
        var color = Palette.OfKind(home);
        // The shapes below are drawn about 0,0 in a square of 100, and this fits them to the
        // shorter side: 0.64 for a 64 pixel icon. The variable is named _ but is a real one, which
        // keeps the shift in force until the method ends.
        using var _ = ink.At(ink.Width / 2, ink.Height / 2, Math.Min(ink.Width, ink.Height) / 100f);
        ink.Shape("M0,-46 C16,-38 30,-38 42,-40 C46,0 32,32 0,47 C-32,32 -46,0 -42,-40 C-30,-38 -16,-38 0,-46 Z", (Palette.Shine, Palette.Gold, Palette.Amber), Palette.Ink, 3);
        // A smaller shield over the gold one leaves the gold as a rim, so the two paths must keep
        // their order.
        ink.Shape("M0,-37 C14,-30 24,-30 34,-32 C36,2 24,26 0,38 C-24,26 -36,2 -34,-32 C-24,-30 -14,-30 0,-37 Z", (color.Lit(0.3f), color, color.Shaded(0.2f)), color.Shaded(0.6f), 2);
        // From the twelfth on, each colour comes back with another sign.
        home = Math.Abs(home);
        // Each further dozen moves the sign on by 5: home 0 has the star, 12 the flame, 24 the
        // tower. As 5 and 12 share no factor, a dozen meets the same signs in the same places
        // again after 144 homes.
        Motifs.Draw(ink, signs[(home + home / signs.Length * 5) % signs.Length], Palette.Gold.Lit(0.3f), 0, -1, 0.46f);
    }

    /// <summary>It brings its own water, since places stand on land.</summary>
    static void Harbour(Ink ink, Props props)
    {
        // Water goes down first, reaching from y -25 to 13, so that the house and the ship painted
        // after it stand on it.
        ink.Shape(Shapes.Oval(4, -6, 52, 19), (Palette.Hex(0x4FA6DA), Palette.Hex(0x8AD4EC)), Palette.Hex(0xFFF3CF), 3.5f);
        props.House(-30, -12, 0.64f);
        props.Ship(14, -6, 0.64f);
        // Ripples come last, to run across the front of the hull.
        ink.Line("M-18,2 L6,2 M-2,6 L24,6", Palette.White.Clear(0.8f), 2);
    }

    /// <summary>
    /// Paints one place of the map on a 120 by 120 icon: a shadow on the ground, then the buildings
    /// or plants that the number calls for, from back to front.
    /// </summary>
    static void MapPlace(Ink ink, int kind)
    {
        // The props hold the same ink, so the shift made on the next line applies to what they
        // draw as well.
        var props = new Props(ink, Hour.Day);
        // Puts 0,0 on the ground near the foot of the picture. Things stand at about y 0 and rise
        // into negative y, so the numbers in the cases are places on the ground.
        using var _ = ink.At(60, 104, 0.92f);
        // The shadow must come before the switch, to lie under whatever stands on it.
        ink.Soft(Shapes.Oval(0, 0, 46, 9), Palette.Night.Clear(0.4f), 5);
        // The last digit picks the place, so 11 looks like 1 and 27 like 7. 17 is taken out
        // beforehand, or it would become the harbour of 7. Numbers that end in 0 have no case of
        // their own and fall to the volcano.
        switch (kind == 17 ? kind : kind % 10)
        {
            case 17: props.Lighthouse(0, -4, 0.66f); break;
            // The second house stands lower and is larger, so it reads as the nearer one and has
            // to be painted after the first.
            case 1: props.House(-16, -8, 0.9f); props.House(18, 0, 1.05f); break;
            case 2: props.Castle(0, 0, 0.5f); break;
            // The third tree fills the gap between the other two and stands lowest, so it comes
            // last and overlaps both.
            case 3: props.Tree(-24, -4, 0.8f, false); props.Tree(14, 0, 0.94f, false); props.Tree(0, 2, 0.8f, true); break;
            case 4: props.GreatTower(0, 0, 0.3f); break;
            case 5: props.Column(-20, -2, 0.8f, false); props.Column(4, 0, 0.9f, true); props.Column(26, -2, 0.8f, false); break;
            case 6: props.Crystal(0, 0, 66, Palette.Violet); break;
            // The harbour paints its own water over the shadow, as the one place here with a
            // method to itself.
            case 7: Harbour(ink, props); break;
            case 8: props.BellTower(-12, -4, 0.55f); props.House(20, 2, 0.8f); break;
            case 9: props.Pyramid(-8, 0, 46); props.Palm(26, 2, 0.56f); break;
            default: props.Volcano(0, 0, 46); break;
        }
    }
}
