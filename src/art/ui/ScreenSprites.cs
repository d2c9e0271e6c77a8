/*
 * Maps the sprite names of single screens to drawing rules, from exact names down to broad
 * wildcards. Small factories (Plate, Row, Strip, Tab, Digits) fix the size and border that a
 * family shares, while Word, Caption and Thing come from SpriteRule through the static using.
 * Colours handed to a factory are worked out once, when the table is built; whatever depends on
 * the number or text in a name is worked out inside the delegate, at each drawing. A new rule
 * therefore needs both the right factory and the right position in the table.
 */
using SkiaSharp;
using static Veylorn.Art.SpriteRule;

namespace Veylorn.Art;

/// <summary>Plates, tabs, words and digits of the game's many screens. The last forms serve whole families.</summary>
static class ScreenSprites
{
    /// <summary>
    /// These must stay above Rules. Static fields are initialised in the order of the text, and the
    /// table passes these colours by value to Row and Tab while it is being built. Declared below
    /// it, they would still be the default, fully transparent colour at that moment.
    /// </summary>
    static readonly SKColor Cream = Palette.Hex(0xFFFAEC), Grey = Palette.Hex(0x8B90A3), Orange = Palette.Hex(0xEF9A32);

    /// <summary>
    /// The single border number is 0 here, and Sides gives the margins instead: 40 at the left and
    /// right, 14 above and below. Of the 160 by 48 picture that leaves a middle of 80 by 20.
    /// </summary>
    static SpriteRule Plate(string form, SKColor color) => new(form, 160, 48, 0, (i, n) => Frames.Plate(i, color)) { Sides = new(40, 14, 40, 14) };

    /// <summary>
    /// Both colours are settled when the table is built, so this fits only rows whose look does not
    /// hang on the number. Hea_Deco_## chooses by number and therefore writes out its own rule.
    /// </summary>
    static SpriteRule Row(string form, SKColor color, SKColor edge) => new(form, 48, 48, 16, (i, n) => Frames.Row(i, color, edge));

    /// <summary>
    /// For strips of this one size and border; those with another size or an opacity of their own,
    /// such as Prt_Window_##, are written out in the table.
    /// </summary>
    static SpriteRule Strip(string form, SKColor color) => new(form, 40, 26, 10, (i, n) => Frames.Strip(i, color));

    /// <summary>
    /// The test gets the number from the name and decides both the colour and the open shape, so
    /// the two cannot disagree. The given colour shows only on open tabs; closed ones are slate in
    /// every family. With n &lt; 10, number 3 is drawn open and number 13 closed, while Prt_Tab_##
    /// names its closed ones singly: 5, 10 and 12.
    /// </summary>
    static SpriteRule Tab(string form, Func<int, bool> isOpen, SKColor color) =>
        new(form, 64, 52, 0, (i, n) => Frames.Tab(i, isOpen(n.Number) ? color : Palette.Hex(0x5C6E9E), isOpen(n.Number))) { Sides = new(18, 10, 18, 18) };

    /// <summary>
    /// Only the last decimal digit is drawn, so a name numbered 7 shows 7, and one numbered 12
    /// shows 2. A sign that is no digit needs a rule of its own further up, as the minus of
    /// prt_gui_gradenumber_00 has.
    /// </summary>
    static SpriteRule Digits(string form, SKColor line) => new(form, 32, 44, 0, (i, n) => Letters.Digit(i, (n.Number % 10).ToString(), Letters.Gold, line));

    /// <summary>
    /// Lowering the text first lets Red and red meet the same arm, whatever the culture of the
    /// machine; a new arm must therefore be written in small letters. A word that is not listed
    /// gives white instead of failing.
    /// </summary>
    static SKColor Named(string color) => color.ToLowerInvariant() switch
    {
        "red" => Palette.Red, "yellow" => Palette.Gold, "purple" => Palette.Violet, "green" => Palette.Leaf, "blue" => Palette.Blue, _ => Palette.White,
    };

    /// <summary>
    /// The first fit wins, so an entry placed too low is never reached. prt_gui_plate_07 becomes a
    /// strip by its own family, though *_plate*## near the end would fit it too and draw a plate;
    /// raid_gui_icon_box_01 likewise gets its red coin before *_icon*## can turn it into goods.
    /// That last form picks its goods by a seed from the whole name, not by the number alone. The
    /// spread entry yields ten captions, five for each of the two prefixes. Put new exact names
    /// above their family, and new families above the wildcards.
    /// </summary>
    public static readonly SpriteRule[] Rules =
    [
        Word("com_gui_LoadText00", "連線中…", 200, 40, Palette.Night),
        Word("com_gui_LoadText02", "下載中…", 200, 40, Palette.Night),
        Caption("com_gui_Caption_Caution", "注意", 240, 56, Palette.Red.Shaded(0.15f)),
        Word("com_gui_Tbox_Text01", "金幣", 96, 36, Palette.Bark),
        Word("com_gui_Tbox_Text02", "聖靈幣", 110, 36, Palette.Plum),
        Word("com_gui_Tbox_Text03", "魔神幣", 110, 36, Palette.Red.Shaded(0.4f)),
        Word("com_gui_Tbox_Text##", "賭場金幣", 110, 36, Palette.Moss),
        new("com_gui_IconFrame01", 64, 64, 16, (i, n) => Frames.Ring(i, Palette.Gold)),
        new("com_gui_IconFrame##", 64, 64, 16, (i, n) => Frames.Ring(i, Palette.Leaf)),
        .. new[] { "com_", "QI_" }.SelectMany(where => new[]
        {
            Caption(where + "Logo_Fuka*", "不可", 84, 34, Palette.Red.Shaded(0.15f)), Caption(where + "Logo_Gentei*", "限定", 84, 34, Palette.Deep),
            Caption(where + "Logo_IjyouGentei*", "以上", 84, 34, Palette.Moss), Caption(where + "Logo_IkaGentei*", "以下", 84, 34, Palette.Plum),
            Caption(where + "Logo_Shozoku*", "所屬", 84, 34, Palette.Teal.Shaded(0.2f)),
        }),

        Row("Main_Frame04_01", Cream, Palette.Sand),
        Row("Main_Frame04_02", Palette.Hex(0xE9F0FB), Palette.Steel),
        Row("Main_Frame04_04", Palette.Hex(0xD9DCE6), Grey),
        Row("Main_Frame04_05", Palette.Hex(0xFFF0B8), Orange),
        Row("Main_Frame04_08", Palette.Hex(0xF1F4FA), Palette.Silver),
        Row("Main_Frame04_09", Palette.Hex(0xFFF0C0), Palette.Gold),
        Row("Main_Frame04_##", Cream, Palette.Blue),
        Row("Shop_Frame04_##", Palette.Hex(0xFFF0C0), Palette.Gold),
        Row("raid_gui_Frame04_##", Palette.Hex(0xFFEDE2), Palette.Red),
        Row("main_gui_raid_list_##", Palette.Hex(0xFFEDE2), Palette.Red),
        Row("Exp_textbase_00", Cream, Palette.Sand),
        Row("Exp_textbase_##", Palette.Hex(0xFFF0B8), Orange),
        new("Main_Gauge01_Bar01", 48, 16, 7, (i, n) => Bars.Level(i, Palette.Gold)),
        new("Main_Gauge01_Bar##", 48, 16, 7, (i, n) => Bars.Level(i, Palette.Leaf)),
        new("Mission_Gauge02_01", 48, 16, 7, (i, n) => Bars.Level(i, Palette.Leaf)),
        new("Mission_Gauge02_##", 48, 16, 7, (i, n) => Bars.Level(i, Palette.Gold)),
        new("main_gui_HelperJobPlate_*", 96, 40, 0, (i, n) => Fade(i, Named(n.Text))),
        new("Main_HelperJobPlate_*", 96, 40, 0, (i, n) => Fade(i, Palette.White)),

        // Faint on its plate: a compass rose.
        new("Tow_name_mark", 64, 64, 0, (i, n) =>
        {
            // The ring has a radius of 23 around the centre of the 64 by 64 picture, so the small
            // star's points, reaching 20, end inside it.
            i.Line(Shapes.Oval(32, 32, 23), Palette.White, 2);
            // A turn of an eighth of a circle sets these four points on the diagonals, between
            // those of the large star.
            i.Fill(Shapes.Star(32, 32, 20, 6, 4, MathF.PI / 4), Palette.White.Clear(0.6f));
            // Drawn last, so that it covers the middle of the small star. Its points reach 31 of
            // the 32 available, crossing the ring and stopping just short of the picture's edge.
            i.Fill(Shapes.Star(32, 32, 31, 7, 4), Palette.White);
        }),
        Plate("Tow_name_base", Palette.Deep),
        Plate("Tow_name_base02", Palette.Red.Shaded(0.2f)),
        Plate("Tow_name_base03", Palette.Moss),
        Plate("Tow_name_base04", Palette.Plum),
        Plate("Tow_name_base##", Palette.White),
        Plate("main_gui_TextBox_05", Palette.Hex(0xC9741E)),
        Plate("main_gui_TextBox_##", Palette.Deep),
        Plate("Story_Plate_01", Palette.Hex(0x499BBF).Shaded(0.2f)),
        Plate("Story_Plate_02", Palette.Hex(0xB24445)),
        Plate("Story_Plate_03", Palette.Hex(0x8A5F2C)),
        Plate("Story_Plate_##", Palette.Moss),
        Plate("MopUp_gui_quest_base", Palette.Moss),
        Plate("touha_gui_quest_base", Palette.Plum),
        Plate("raid_gui_quest_base", Palette.Red.Shaded(0.2f)),
        new("*_gui_icon_box_##", 80, 80, 0, (i, n) => Buttons.Coin(i, n.Text switch { "MopUp" => Palette.Leaf, "touha" => Palette.Violet, "raid" => Palette.Red, _ => Palette.Blue })),
        new("prt_gui_plate_##", 72, 28, 11, (i, n) => Frames.Strip(i, Palette.OfKind(n.Number))),
        new("main_gui_box_04_*", 96, 32, 12, (i, n) => Frames.Strip(i, Named(n.Text), 0.92f)),
        new("main_gui_Box_##", 96, 96, 26, (i, n) => Frames.Ring(i, Palette.OfKind(n.Number))),
        new("main_gui_tag_##", 96, 36, 0, (i, n) => Frames.Plate(i, Palette.OfKind(n.Number).Shaded(0.25f))) { Sides = new(30, 10, 30, 10) },
        new("Tower_gui_OC_textbase_01", 96, 36, 14, (i, n) => Frames.Strip(i, Palette.Deep)),
        new("Tower_gui_OC_textbase_##", 96, 36, 14, (i, n) => Frames.Strip(i, Palette.Red.Shaded(0.3f))),
        Strip("Tower_gui_Deco_01", Palette.Blue),
        Strip("Tower_gui_Deco_##", Palette.Red),
        new("Tower_gui_Menu_text_##", 120, 36, 0, (i, n) =>
            i.Text(n.Number switch { 1 => "編隊", 2 => "獎勵", 3 => "玩法", _ => "紀錄" }, 60, 18, 25, Palette.White, Palette.Night, 2, story: false)),
        new("Story_Text_##", 100, 30, 0, (i, n) => Letters.Word(i, n.Number == 2 ? "連鎖故事" : "外傳", Letters.Gold, Palette.Night)),
        // Currents: a road would end in the sea.
        new("Story_root_BG", 60, 60, 0, (i, n) => i.Glow(30, 30, 30, Palette.White)),
        new("Story_Root_Road", 64, 48, 22, (i, n) => i.Soft(Shapes.Box(14, 14, 50, 34, 8), Palette.White, 6)),
        // Its clear rims keep a thin line smooth that runs aslant.
        new("Story_Route", 8, 8, 0, (i, n) => i.Box(0, 2, 8, 6, 0, Palette.White)),

        Tab("Mission_Tab##_##", n => n < 10, Palette.Blue),
        Tab("MopUp_Tab##_##", n => n < 10, Palette.Leaf),
        Tab("Btn_PhraseTab_##", n => n == 2, Palette.Blue),
        Tab("Prt_Tab_##", n => n is not 5 and not 10 and not 12, Orange),
        new("Prt_Window_01", 64, 64, 18, (i, n) => Frames.Strip(i, Palette.Hex(0x4B3A2E), 0.95f)),
        new("Prt_Window_07", 64, 64, 18, (i, n) => Frames.Strip(i, Palette.Hex(0x8A5A10), 0.95f)),
        new("Prt_Window_##", 64, 64, 18, (i, n) => Frames.Strip(i, Palette.Hex(0x1E5A7A), 0.95f)),
        new("MopUp_DialogPost##_##", 96, 96, 32, (i, n) => Frames.Window(i, Palette.Moss)),
        new("prt_gui_btn_03", 64, 44, 20, (i, n) => Buttons.Wide(i, Palette.Leaf)),
        new("prt_gui_btn_04", 64, 44, 20, (i, n) => Buttons.Wide(i, Palette.Red)),
        new("prt_gui_btn_##", 64, 44, 20, (i, n) => Buttons.Wide(i, Grey)),
        new("prt_Skill_text_##", 96, 30, 0, (i, n) => Letters.Word(i, "技能" + n.Number, Letters.Gold, Palette.Night)),
        new("prt_gui_text_##", 96, 30, 0, (i, n) => Letters.Word(i, n.Number switch { 46 => "傳授", 48 => "連鎖", 50 => "武器", 51 => "羈絆", 52 => "支援", 57 => "合體", _ => "共鳴" }, Letters.Gold, Palette.Night)),
        Word("main_gui_logo_selecet_no", "無法選擇", 120, 36, Palette.Red.Shaded(0.4f)),
        Word("main_gui_logo_selecet", "選擇中", 110, 36, Palette.Deep),
        Caption("Shop_Icon_Free", "免費", 72, 30, Palette.Moss),
        Caption("Shop_Icon_Freebie", "贈品", 72, 30, Palette.Rose.Shaded(0.2f)),
        Caption("Shop_Icon_Compensation", "付費", 72, 30, Palette.Deep),
        new("Hea_Deco_##", 64, 64, 18, (i, n) => Frames.Row(i, n.Number == 1 ? Palette.Hex(0xFFEFD2) : Palette.Hex(0xE3F2EC), n.Number == 1 ? Palette.Coral : Palette.Teal)),
        new("Main_MapArea_Logo02_##", 200, 64, 0, (i, n) => Letters.Word(i, n.Number switch { 1 => "戰鬥", 2 => "寶箱", _ => "故事" }, Letters.Gold, Palette.Deep)),
        new("banner_Common_Slice_##", 120, 44, 0, (i, n) => Frames.Plate(i, Palette.OfKind(n.Number).Shaded(0.3f))) { Sides = new(34, 12, 34, 12) },
        new("QI_GenteiBase##", 96, 96, 26, (i, n) => Frames.Row(i, Cream, Palette.Blue)),

        Digits("Main_Status01_RankNum##", Palette.Deep),
        Digits("Tower_gui_num_##", Palette.Plum),
        Digits("Sortie_gui_num_##", Palette.Red.Shaded(0.4f)),
        Digits("main_gui_TotalWar_num_#", Palette.Night),
        Digits("alche_gui_num_luminous##", Palette.Violet),
        new("prt_gui_gradenumber_00", 32, 44, 0, (i, n) => Letters.Digit(i, "-", Letters.Gold, Palette.Deep)),
        Digits("prt_gui_gradenumber_##", Palette.Deep),

        // Still unread.
        new("Scenario_drama_icon_base", 64, 64, 0, (i, n) => { using (i.Veiled(Palette.Night, 0.6f)) Icons.Thing(i, "speech", Grey); }),
        Thing("Scenario_drama_icon*", "speech", Palette.Blue, 64),
        Thing("Scroll_Up", "up", Palette.Gold, 40),
        new("Scroll_Down", 40, 40, 0, (i, n) => { using (i.At(40, 40, 1, 180)) Icons.Thing(i, "up", Palette.Gold); }),
        Thing("Scroll_R", "right", Palette.Gold, 40),

        // Families: a name that is new still gets what belongs there.
        Digits("*_num_#", Palette.Night),
        Digits("*_num#_#", Palette.Night),
        new("*gauge*", 48, 20, 9, (i, n) => Bars.Groove(i, Palette.Night)),
        Tab("*_tab*##", n => n < 10, Palette.Blue),
        new("*_button*##", 64, 56, 22, (i, n) => Buttons.Wide(i, Buttons.ColorOf(n.Number))),
        new("*_btn_##", 64, 56, 22, (i, n) => Buttons.Wide(i, Buttons.ColorOf(n.Number))),
        new("*_frame*##", 48, 48, 16, (i, n) => Frames.Row(i, Cream, Palette.Sand)),
        new("*_window*##", 96, 96, 32, (i, n) => Frames.Window(i, Palette.Deep)),
        new("*_plate*##", 120, 44, 0, (i, n) => Frames.Plate(i, Palette.OfKind(n.Number).Shaded(0.3f))) { Sides = new(34, 12, 34, 12) },
        new("*_base*##", 48, 36, 14, (i, n) => Frames.Strip(i, Palette.OfKind(n.Number).Shaded(0.3f))),
        new("*_icon*##", 64, 64, 0, (i, n) => Goods.ByCode(i, Chance.Seed(n.Name) % 1000)),
    ];

    /// <summary>A colour that fades out to the right, behind a name.</summary>
    static void Fade(Ink ink, SKColor color)
    {
        // The gradient spans exactly the width that is painted below: on a picture 96 wide, the
        // middle stop at 0.55 lies near x = 53, and the colour is gone at 96. The last stop keeps
        // the same red, green and blue and drops only the alpha, so the fade does not drift
        // towards another hue.
        using var shader = SKShader.CreateLinearGradient(new(0, 0), new(ink.Width, 0), [color, color.Clear(0.85f), color.WithAlpha(0)], [0, 0.55f, 1], SKShaderTileMode.Clamp);
        // Declared after the shader and thus disposed before it, since using declarations end in
        // reverse order.
        using var paint = new SKPaint { Shader = shader };
        // Goes straight to the canvas because the fill is a shader, where the Ink calls here take
        // a plain colour.
        ink.Canvas.DrawRect(0, 0, ink.Width, ink.Height, paint);
        // A light line along the top edge, drawn after the fill so that it lies over it. The
        // numbers are edges, not a size: on a width of 96 it runs from 0 to 76.8 and is 3 high,
        // and a radius of half that height rounds its ends.
        ink.Box(0, 0, ink.Width * 0.8f, 3, 1.5f, Palette.White.Clear(0.35f));
    }
}
