/*
 * Turns a table of subjects into picture rules that paint help pages of 960 by 540. Rules wraps
 * each row of Subjects in a callback that hands the row and a page number to Draw. Draw paints
 * from back to front: scenery, speaker, three steps, title. The row's position and the page
 * together pick the layout, which is Cards, Trail or Rows. Those three share Board and Number, and
 * their fixed coordinates end the boards and captions above the lowest fifth, which begins at 432.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>Pages that explain a part of the game: a guide, a title, and three steps with their words.</summary>
static class Guides
{
    /// <summary>What a guide is about. Pages with higher numbers show later steps: "motif:word", three for each page, from the start again after the last.</summary>
    sealed record Subject(string Form, string Title, Place Place, string Steps);

    /// <summary>
    /// Draw cuts Steps at the spaces and each step at its colon, so neither a motif nor its words
    /// can hold one of these. Keep the number of steps a multiple of three: pages skip whole
    /// threes, and a remainder would leave one page short. A row's position also picks layout and
    /// speaker, so a row put in the middle changes the look of all that follow it.
    /// </summary>
    static readonly Subject[] Subjects =
    [
        new("tut_pic_three_01", "歡迎", Place.Village, "map:踏上旅程 people:結識夥伴 swords:挑戰任務"),
        new("tut_pic_three_02", "戰鬥", Place.Ruins, "crystal:收集法珠 star:使出必殺 trophy:獲得勝利"),
        new("tut_pic_three_03", "隊伍", Place.Castle, "people:選擇成員 shield:調整順序 heart:邀請幫手"),
        new("tut_pic_three_04", "地圖", Place.Harbor, "map:選擇地區 house:前往城鎮 flag:接下任務"),
        new("tut_pic_three_05", "地圖", Place.Forest, "book:閱讀故事 chest:打開寶箱 star:前往下一章"),
        new("tut_pic_three_06", "界限突破", Place.Tower, "card:相同的聖靈 plus:合在一起 up:等級上限提高"),
        new("tut_pic_three_07", "界限突破", Place.Tower, "knot3:使用繩結 star:累積次數 crown:發揮全力"),
        new("tut_pic_three_08", "強化", Place.Study, "card:選擇角色 book:交給素材 up:等級提升"),
        new("tut_pic_three_09", "強化", Place.Study, "coins:支付金幣 gem:相同職業 star:經驗更多"),
        new("tut_pic_three_1#", "武器", Place.Forge, "anvil:鍛造武器 swords:選擇素材 up:武器進化 rune:裝上刻印 flame:提高品質 trophy:傳說武器"),
        new("tut_pic_Kizuna##", "羈絆", Place.Village, "people:一起戰鬥 heart:加深羈絆 shield:得到力量 card:點選＋欄位 flag:選相同職業 star:發動羈絆能力"),
        new("tut_pic_Denju03", "傳授", Place.Ruins, "swords:進入戰鬥 crystal:收集法珠 flame:使出傳授技"),
        new("tut_pic_Denju##", "傳授", Place.SkyIsles, "book:選擇師父 star:傳授能力 people:並肩作戰 swords:進入戰鬥 crystal:收集法珠 flame:使出傳授技"),
        new("tut_pic_Uzu##", "深淵之渦", Place.Cave, "whirl:進入渦中 skull:擊倒渦之主 gift:領取獎勵 map:打開挑戰 whirl:選擇深淵 people:編成隊伍 swords:連續戰鬥 key:深入下一層 chest:帶回寶物"),
        new("tut_pic_tower*", "高塔", Place.Tower, "tower:逐層攀登 swords:擊敗守衛 trophy:刷新紀錄"),
        new("tut_pic_MiraEpisode##", "米菈・報告", Place.Forest, "moon:陪她調查 book:寫成報告 star:得到裝飾幣"),
        new("Tutorial_Biographies_*##", "列傳之間", Place.Hall, "people:選擇夥伴 book:用墨水記述 up:能力提升 scroll:六種不同力量 flask:任務收集墨水 card:同名卡都變強 "
            + "star:寫滿六色 trophy:完成列傳 gift:領取報酬 picture:領取商品 house:帶回本部 lamp:擺進房間"),
        new("Tutorial_NewRaid_*##", "脅敵襲來", Place.Ruins, "map:活動任務 swords:贏得戰鬥 bell:得到喚名鈴 clock:每天一次 flame:領取魂力 gift:果實也能回復 bell:搖響喚名鈴 skull:打倒脅敵 medal:累積擊破pt "
            + "horn:全軍總攻擊 people:呼喚同伴 swords:合力攻擊 hourglass:時間結束 trophy:確認戰績 chest:打開寶箱"),
        new("Tutorial_Headquarters_*##", "本部", Place.Hall, "house:回到本部 people:夥伴來訪 speech:聽他們聊天 speech:愛心出現 people:輕點夥伴 heart:親愛度上升 "
            + "question:看看心願 gift:送出禮物 star:BOOM更開心 heart:累積親愛度 up:達到目標 gem:領取報酬 glass:切換視角 shoe:跟隨夥伴 picture:靜靜觀賞 "
            + "heart:收集光芒 sun:窺視萬象鏡 swords:解決異變 flag:通過關卡 coins:領取裝飾幣 bag:購買家具 chair:選擇家具 lamp:調整位置 check:完成佈置 "
            + "plant:收集家具 bell:提升Rank chest:更多商品 people:夥伴變多 key:開放房間 bed:安排住客"),
        new("Tutorial_Sortie_*##", "絆之大出擊", Place.Castle, "people:湊齊15人 flag:全員出擊 sun:每天三次 card:培養角色 heart:加深親愛 book:完成角色任務 "
            + "map:確認本週主題 up:對象獲得加成 swords:連鎖追加傷害 skull:累積總傷害 medal:取得評價 chest:領取寶箱"),
        new("Tutorial_*##", "冒險入門", Place.Village, "map:踏上旅程 swords:擊退敵人 chest:取得寶物 ticket:前往酒館 card:抽出聖靈 people:編成隊伍 "
            + "book:交給素材 anvil:鍛造武器 up:變得更強 crystal:收集法珠 star:使出必殺 trophy:獲得勝利 flag:完成任務 letter:打開禮物箱 gift:領取獎勵"),
        new("main_tut_pic_##", "漫長的旅程", Place.SkyIsles, "book:翻開故事 map:踏上旅程 people:結識夥伴"),
        new("Teacher_MenuBar03*", "義勇軍記", Place.Castle, "book:翻開軍記 gem:注入墨水 star:覺醒能力"),
        new("Teacher_RoyalPlan##", "特別方案", Place.Castle, "crown:加入方案 gift:每日領取 gem:超值優惠"),
        new("Teacher_Skin##", "武器造型", Place.Forge, "swords:選擇武器 picture:更換造型 star:能力不變"),
        new("EXPup_Info03*", "加成期間結束", Place.Harbor, "hourglass:期間結束 people:夥伴變強了 map:繼續旅程"),
        new("EXPup_Info##*", "經驗值提升", Place.Forest, "hourglass:限定時間 swords:挑戰任務 up:經驗值增加"),
        new("MedalHuntShop_HowTo", "獎牌交換", Place.Harbor, "medal:收集獎牌 bag:前往商店 gift:交換道具"),
        new("Shop_Pic_*", "會員特典", Place.Castle, "crown:成為會員 gift:每日特典 gem:超值優惠"),
        new("OwnHelper_##", "自己的幫手", Place.Castle, "people:設定幫手 shield:借出力量 heart:收到感謝"),
        new("Home_Tutorial_*##", "本部", Place.Hall, "house:回到本部 bed:擺放家具 people:邀請夥伴"),
    ];

    /// <summary>
    /// Has to stay below Subjects: static fields are set in the order of the text, and this one
    /// reads that table at once. Speakers and Layouts are read by Draw alone, when a picture is
    /// painted.
    /// </summary>
    public static readonly PictureRule[] Rules = [.. Subjects.Select(subject => new PictureRule(subject.Form, 960, 540, (i, n, book) => Draw(i, subject, n.Number, book)) { IsOpaque = true })];

    /// <summary>The companions take turns to explain.</summary>
    static readonly int[] Speakers = [1003, 1001, 1004, 1002, 1005];

    /// <summary>Pages that follow each other are laid out differently, so that one sees that the page has turned. Some windows lay a text over the lowest fifth.</summary>
    static readonly (Action<Ink, Step[]> Steps, float TitleX, float SpeakerX)[] Layouts = [(Cards, 595, 154), (Trail, 330, 815), (Rows, 620, 170)];

    /// <summary>
    /// The colour comes from the step's place on its page, not from its motif, so one motif can
    /// have different colours on different pages.
    /// </summary>
    readonly record struct Step(string Motif, string Words, SKColor Color);

    static void Draw(Ink ink, Subject subject, int page, ArtBook book)
    {
        ink.Distant(far => new Scenery(far, subject.Place, Hour.Day).Paint());
        // The white wash comes before the speaker and the steps, so that it pales the scenery and
        // not them.
        ink.Box(0, 0, ink.Width, ink.Height, 0, Palette.White.Clear(0.18f));

        // Page 0 and page 1 both show the first steps. The position is found by comparing records
        // by value, so two equal rows would both get that of the first.
        var (steps, index, turned) = (subject.Steps.Split(' '), Array.IndexOf(Subjects, subject), Math.Max(0, page - 1));
        // The tenth row has index 9: its page 1 gets layout 9 % 3 = 0, Cards, and speaker 9 % 5 =
        // 4. Page 2 moves both on by one, to Trail and speaker 0.
        var layout = Layouts[(index + turned) % Layouts.Length];
        // The figure is turned only where it stands in the right half, as at 815 beside Trail.
        Portraits.Figure(ink, book.Recipe(Speakers[(index + turned) % Speakers.Length]), layout.SpeakerX, 236, 0.86f, Pose.Pointing, isFacing: layout.SpeakerX > ink.Width / 2);
        // With six steps, page 2 skips 3 and shows the last three, page 3 skips 6 % 6 = 0 and
        // begins again. The colours are numbers 1, 3 and 5 on a page, whatever the steps are.
        layout.Steps(ink, [.. steps.Skip(turned * 3 % steps.Length).Take(3).Select(step => step.Split(':')).Select((step, i) => new Step(step[0], step[1], Buttons.ColorOf(i * 2 + 1)))]);
        using (ink.At(layout.TitleX - 250, 36))
        using (var plate = new Ink(ink.Canvas, 500, 84, 1))
        {
            // The plate has an Ink of its own, 500 by 84, on the same canvas. So the shift set
            // just before still holds, and TitleX is the middle of the plate.
            Frames.Plate(plate, Palette.Deep);
            plate.Text(subject.Title, 250, 40, 42, Letters.Gold, Palette.Night, 3, 400);
        }
    }

    static void Cards(Ink ink, Step[] steps)
    {
        foreach (var (i, step) in steps.Index())
        {
            // The middles lie at 403, 595 and 787. Cards are 168 wide, which leaves gaps of 24,
            // and the arrow at x - 96 sits in the middle of a gap.
            var x = 403 + i * 192;
            Board(ink, Shapes.Box(x - 84, 156, x + 84, 414, 18));
            ink.Dot(x, 262, 66, Palette.Paper.Lit(0.3f));
            Motifs.Draw(ink, step.Motif, step.Color, x, 262, 1.06f);
            Caption(ink, step.Words, x, 374, 74);
            Number(ink, i, x - 68, 164);
            if (i > 0)
                Motifs.Draw(ink, "right", Palette.Gold, x - 96, 288, 0.34f);
        }
    }

    static void Trail(Ink ink, Step[] steps)
    {
        // The curve passes through the middles of the three boards, (130, 300), (350, 216) and
        // (570, 300), which are worked out again below. Change both together. The boards are
        // painted after it and hide it where they lie.
        const string Way = "M130,300 C230,300 250,216 350,216 C450,216 470,300 570,300";
        ink.Line(Way, Palette.Amber, 30);
        ink.Line(Way, Palette.Shine, 22);
        foreach (var (i, step) in steps.Index())
        {
            var (x, y) = (130 + i * 220, i == 1 ? 216 : 300);
            Board(ink, Shapes.Oval(x, y, 84));
            Motifs.Draw(ink, step.Motif, step.Color, x, y - 4, 1.12f);
            Caption(ink, step.Words, x, y + 96, 92);
            Number(ink, i, x - 62, y - 62);
        }
    }

    static void Rows(Ink ink, Step[] steps)
    {
        foreach (var (i, step) in steps.Index())
        {
            // Each row is 86 high and begins 100 below the last, so 14 stay free between them. The
            // third ends at 376 + 43 = 419.
            var (x, y) = (370 + i * 36, 176 + i * 100);
            Board(ink, Shapes.Box(x, y - 43, x + 450, y + 43, 18));
            Motifs.Draw(ink, step.Motif, step.Color, x + 82, y, 0.76f);
            ink.Text(step.Words, x + 286, y, 42, Palette.Deep, room: 280);
            Number(ink, i, x, y);
        }
    }

    static void Board(Ink ink, SKPath shape)
    {
        // The same shape is first painted 8 lower as a soft shadow. The canvas is shifted for
        // that, not the path, so the board itself follows in its right place.
        using (ink.At(0, 8))
            ink.Soft(shape, Palette.Night.Clear(0.45f), 8);
        ink.Shape(shape, (Palette.White, Palette.Parchment), Palette.Amber, 4);
    }

    /// <summary>
    /// The size of the letters follows the width: a half of 74 gives about 25, one of 92 about 31.
    /// The words get 5 less than the box on either side.
    /// </summary>
    static void Caption(Ink ink, string words, float x, float y, float half)
    {
        ink.Box(x - half, y - 24, x + half, y + 24, 10, (Palette.Deep.Lit(0.1f), Palette.Deep));
        ink.Text(words, x, y, half / 3, Palette.White, room: half * 2 - 10);
    }

    /// <summary>
    /// The index counts from 0, the number shown from 1. It starts again at 1 on each page.
    /// </summary>
    static void Number(Ink ink, int index, float x, float y)
    {
        ink.Shape(Shapes.Oval(x, y, 22), (Palette.Shine, Palette.Gold), Palette.Bark, 3);
        ink.Text($"{index + 1}", x, y, 27, Palette.Bark, story: false);
    }
}
