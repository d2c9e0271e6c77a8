/*
 * Pairs the names of battle and result sprites with a size and the code that paints them. Rules is
 * the table: an entry holds a name or a pattern, and its painter receives the ink and the parts
 * taken from the name, such as a number or a word, from which it picks colour, sign or text. Most
 * of the painting is left to Icons, Buttons, Bars, Frames and Letters; Skill and PartySkill
 * compose the two kinds of skill button here. Nothing is painted while the table is built, since
 * the painters are only stored in it.
 */
using SkiaSharp;
using static Veylorn.Art.SpriteRule;

namespace Veylorn.Art;

/// <summary>What is seen during a battle and in its results.</summary>
static class BattleSprites
{
    /// <summary>
    /// Takes the word that stands in the sprite's name. Lowering it first lets "Blue" and "blue"
    /// give the same colour, and a word that is not listed gets a dull grey blue instead of an
    /// error, so a misspelt name shows up only as a wrong colour.
    /// </summary>
    static SKColor Mana(string name) => name.ToLowerInvariant() switch
    {
        "blue" => Palette.Blue, "green" => Palette.Leaf, "purple" => Palette.Violet, "red" => Palette.Red, "yellow" => Palette.Gold, "scrap" => Palette.Steel,
        "tenma" => Palette.Hex(0xFFF3C4), "majin" => Palette.Hex(0x5A2B66), "universe" => Palette.Hex(0x3B3FA8), _ => Palette.Hex(0x707894),
    };

    /// <summary>Signs of good and bad effects by their number.</summary>
    static readonly (string Motif, SKColor Color)[] States =
    [
        ("question", Palette.Steel), ("star", Palette.Coral), ("back", Palette.Gold), ("swords", Palette.Red), ("shield", Palette.Leaf), ("anvil", Palette.Teal), ("orb", Palette.Sky),
        ("cross", Palette.Steel), ("flask", Palette.Violet), ("hourglass", Palette.Violet), ("skull", Palette.Violet), ("crystal", Palette.Sky), ("moon", Palette.Plum), ("shoe", Palette.Violet),
        ("heart", Palette.Rose), ("speech", Palette.Gold), ("skull", Palette.Rose), ("flame", Palette.Coral), ("gem", Palette.Violet),
    ];

    /// <summary>
    /// Where a name has a rule of its own, that rule stands above the wider pattern that would
    /// cover it too: "btl_gui_jem_universe" comes before "btl_gui_jem_*" and is painted strong,
    /// which the pattern would not do. Keep this order when adding entries. Numbers that choose
    /// from a list are wrapped with %, so a number beyond its end still finds an entry: States has
    /// 19, and status 20 gets entry 1, the star. Switches on a number have a default for the same
    /// reason.
    /// </summary>
    public static readonly SpriteRule[] Rules =
    [
        new("btl_gui_Jem_0#*", 28, 28, 0, (i, n) => Icons.Mana(i, new[] { Palette.White, Palette.Gold, Palette.Teal, Palette.Leaf, Palette.Rose }[n.Number % 5], n.Text == "a")),
        new("btl_gui_jem_*_##_A", 56, 56, 0, (i, n) => Icons.Mana(i, Mana(n.Text), isStrong: true)),
        new("btl_gui_jem_*_##", 48, 48, 0, (i, n) => Icons.Mana(i, Mana(n.Text), isStrong: false)),
        new("btl_gui_jem_universe", 48, 48, 0, (i, n) => Icons.Mana(i, Mana("universe"), isStrong: true)),
        new("btl_gui_jem_*", 48, 48, 0, (i, n) => Icons.Mana(i, Mana(n.Text), isStrong: false)),
        new("prt_gui_jem_*_##", 32, 32, 0, (i, n) => Icons.Mana(i, Mana(n.Text), isStrong: false)),

        // The button of a skill, by what kind of skill it is.
        new("btl_gui_hissatu_jem_##", 96, 96, 0, (i, n) => Skill(i, new[] { Palette.Steel, Palette.Blue, Palette.Coral, Palette.Teal, Palette.Leaf, Palette.Rose, Palette.Violet, Palette.Gold }[n.Number % 8], n.Number)),
        new("btl_gui_order_jem_##", 96, 96, 0, (i, n) => Skill(i, Palette.Gold, 9)),
        new("btl_gui_hissatu_change_01", 64, 40, 0, (i, n) => { using (i.Greyed()) Letters.Caption(i, "傳授", Palette.Teal); }),
        Caption("btl_gui_hissatu_change_##", "傳授", 64, 40, Palette.Teal),
        new("btl_gui_order_change_01", 64, 40, 0, (i, n) => { using (i.Greyed()) Letters.Caption(i, "合體", Palette.Coral); }),
        Caption("btl_gui_order_change_##", "合體", 64, 40, Palette.Coral),

        new("btl_gui_HPguageBox_01", 140, 30, 12, (i, n) => Bars.Groove(i, Palette.Deep)),
        new("btl_gui_HPguageBox_02", 140, 30, 12, (i, n) => Bars.Groove(i, Palette.Moss)),
        new("btl_gui_HPguageBox_##", 140, 30, 12, (i, n) => Bars.Groove(i, Palette.Red.Shaded(0.4f))),
        new("btl_gui_HPguageJem_##", 36, 36, 0, (i, n) => Buttons.Coin(i, n.Number == 1 ? Palette.Deep : Palette.Moss)),
        new("btl_gui_Status##", 48, 48, 0, (i, n) => Icons.Thing(i, States[n.Number % States.Length].Motif, States[n.Number % States.Length].Color)),
        Thing("btl_gui_StatusMark01", "flame", Palette.Coral, 40),
        Thing("btl_gui_StatusMark##", "crystal", Palette.Sky, 40),
        new("btl_gui_status_upBase_01", 80, 32, 12, (i, n) => Frames.Strip(i, Palette.Night, 0.85f)),
        new("btl_gui_status_upBase_##", 80, 32, 12, (i, n) => Frames.Strip(i, Palette.Red.Shaded(0.3f), 0.9f)),

        Thing("btl_gui_tresure_info_01", "chest", Palette.Copper, 64),
        Thing("btl_gui_tresure_info_02", "chest", Palette.Silver, 64),
        Thing("btl_gui_tresure_info_03", "chest", Palette.Gold, 64),
        new("btl_gui_tresure_info_04", 64, 64, 0, (ink, _) =>
        {
            // The chest goes first, because the question mark has to lie on top of it.
            Icons.Thing(ink, "chest", Palette.Violet);
            Letters.Word(ink, "?", Letters.Gold, Palette.Deep);
        }),
        Thing("btl_gui_tresure_info_##", "medal", Palette.Gold, 64),
        new("btl_gui_tresuer_info_##_open", 64, 64, 0, (i, n) => Icons.Thing(i, "chestOpen", n.First switch { 1 => Palette.Copper, 2 => Palette.Silver, _ => Palette.Gold })),
        Thing("btl_gui_TargetEvent_icon01", "skull", Palette.Red, 64),
        Thing("btl_gui_TargetEvent_icon##", "crown", Palette.Gold, 64),
        Thing("btl_gui_TargetEvent_cursor_0#", "right", Palette.Red, 40),

        new("btl_gui_VeySkill_off_##", 96, 96, 0, (i, n) => { using (i.Greyed()) PartySkill(i); }),
        new("btl_gui_VeySkill_##", 96, 96, 0, (i, n) => PartySkill(i)),
        new("btl_gui_buddy##", 40, 40, 0, (i, n) =>
        {
            // Two pairs: 1 and 2 are rose, 3 and 4 are leaf green.
            var color = n.Number <= 2 ? Palette.Rose : Palette.Leaf;
            // Within a pair the odd number is the lit heart and the even one the same heart
            // greyed, so 3 is a lit green one and 4 its grey twin. The greying lasts only as long
            // as its using.
            if (n.Number % 2 == 1)
                Icons.Coin(i, "heart", color, Palette.Gold);
            else
                using (i.Greyed())
                    Icons.Coin(i, "heart", color, Palette.Gold);
        }),
        new("btl_gui_cutin_charaplate_##", 320, 80, 0, (i, n) => Frames.Plate(i, n.Number switch { 2 => Palette.Deep, 3 => Palette.Moss, _ => Palette.Red.Shaded(0.2f) })),

        Word("btl_gui_Logo_1st_01", "1st", 96, 48, Palette.Deep),
        Word("btl_gui_Logo_2nd_01", "2nd", 96, 48, Palette.Moss),
        Word("btl_gui_Logo_3rd_01", "3rd", 96, 48, Palette.Plum),
        Word("btl_gui_Logo_MAX_01", "MAX", 110, 48, Palette.Red.Shaded(0.3f)),
        Word("btl_gui_Logo_AUTO_##*", "AUTO", 80, 30, Palette.Night),
        Word("btl_gui_logo_FF_01", "×1", 64, 30, Palette.Night),
        Word("btl_gui_logo_FF_##", "×2", 64, 30, Palette.Red.Shaded(0.4f)),
        Word("btl_gui_SPguest_logo_##", "特別幫手", 110, 30, Palette.Red.Shaded(0.4f)),
        new("btl_gui_guest_logo_##", 84, 30, 0, (i, n) => Letters.Word(i, n.Number switch { 2 => "好友", 3 => "師父", 4 => "弟子", 6 => "自己", _ => "幫手" }, Letters.Gold, Palette.Deep)),
        new("btl_gui_num1_#", 44, 56, 0, (i, n) => Letters.Digit(i, n.Number.ToString(), Letters.Gold, Palette.Red.Shaded(0.4f))),
        new("btl_gui_waveNum_#", 44, 56, 0, (i, n) => Letters.Digit(i, (n.Number % 10).ToString(), Letters.Gold, Palette.Night)),
        Thing("btl_gui_timer##", "clock", Palette.Gold, 40),
        new("main_gui_button_base_##", 72, 72, 0, (i, n) => Buttons.Coin(i, Palette.Steel)),
        new("main_gui_button_base_##a", 72, 72, 0, (i, n) => Buttons.Coin(i, Palette.Coral)),

        Word("CardMix_gui_LvMAX", "Lv MAX", 180, 56, Palette.Red.Shaded(0.4f)),
        Word("CardMix_gui_LvUP", "Lv UP", 160, 56, Palette.Deep),
        Word("Reward_gui_WeaponEvo_01", "武器進化", 300, 72, Palette.Deep),
        Word("Reward_gui_WeaponUp_01", "武器強化", 300, 72, Palette.Deep),
        Word("Reward_gui_WeaponSkinChange_01", "造型變更", 300, 72, Palette.Deep),
        Word("Reward_gui_Drama_Main", "主線故事", 240, 60, Palette.Deep),
        Word("Reward_gui_Drama_Camp", "連鎖故事", 240, 60, Palette.Moss),
        Word("Reward_gui_Drama_Special", "外傳故事", 240, 60, Palette.Plum),
        new("Reward_gui_dear_num_gold_#", 44, 56, 0, (i, n) => Letters.Digit(i, (n.Number % 10).ToString(), Letters.Gold, Palette.Red.Shaded(0.4f))),
        new("Reward_gui_dear_heart_##", 128, 128, 0, (i, n) => Icons.Thing(i, "heart", n.Number switch { 1 => Palette.Hex(0xFF9DB8), 2 => Palette.Rose, 3 => Palette.Red, _ => Palette.Gold })),
    ];

    /// <summary>
    /// The caller chooses the colour and this method the sign, and the two wrap at different
    /// lengths: there are 8 colours but 10 signs. Skill 9 therefore has colour 1, blue, and sign 9,
    /// the crown. The order buttons pass 9 outright to get the crown on gold whatever their number.
    /// A negative kind would fall outside the array.
    /// </summary>
    static void Skill(Ink ink, SKColor color, int kind)
    {
        Buttons.Coin(ink, color);
        // Position is meaning here: a new sign in the middle would shift those after it, and the
        // crown must stay at 9 for the order buttons.
        string[] signs = ["star", "swords", "star", "book", "people", "heart", "heart", "heart", "wing", "crown"];
        // The centre is raised by 2 because the coin's coloured face is centred that much above
        // the middle. The size follows the width: 96 gives a scale of about 0.56.
        Motifs.Draw(ink, signs[kind % signs.Length], Palette.Gold.Lit(0.35f), ink.Width / 2, ink.Height / 2 - 2, ink.Width * 0.0058f);
    }

    /// <summary>
    /// Its coordinates are fixed for the 96 by 96 that both of its rules ask for, so another size
    /// in Rules would need other numbers here. The rule for the "off" names calls it inside Greyed,
    /// which lets one drawing serve both states.
    /// </summary>
    static void PartySkill(Ink ink)
    {
        Buttons.Coin(ink, Palette.Plum);
        // The wings stand at x 40 and 56, and the last argument changes its sign with the side.
        // The using ends the placement after each wing, so that the next one and the crystal start
        // from the sprite's own coordinates.
        foreach (var side in new[] { -1f, 1f })
            using (ink.At(48 + side * 8, 46, 0.32f, 0, side * 0.32f))
                Motifs.Draw(ink, "wing", Palette.Hex(0xFFF8E6));
        // Comes last to cover the place where the wings meet.
        Motifs.Draw(ink, "crystal", Palette.Sky, 48, 46, 0.5f);
    }
}
