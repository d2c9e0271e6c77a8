/*
 * Checks the animated boxes in which rewards appear: ItemTreasureBox for one reward and
 * PanelMultiTreasure for several. Open builds a single box, starts its animation and runs two
 * frames, so that its clip is playing before a test looks at it. Playing returns that clip; its
 * name tells which box is shown and its Time how far it has come. The tests of many rewards fill
 * the shared reward list first, because the panel reads it in Initialize.
 */
using static Veylorn.TreasureKind;

namespace Veylorn.Tests;

public sealed class TreasureBoxTests : RewardTest
{
    ItemTreasureBox Open(ItemDetail item, bool isUzu = false)
    {
        var box = Make<ItemTreasureBox>("Common/Panel_TreasureBox");
        box.Initialize(item, setBG: true, isUzu, rank: 0, isArcanaNameIndention: true);
        box.StartAnimation(0);
        Stage.Run(2);
        return box;
    }

    /// <summary>
    /// Single throws if no clip or more than one is playing, so each use also checks that
    /// animations do not overlap.
    /// </summary>
    static ClipState Playing(ItemTreasureBox box) => box.Object.GetBelow<ClipPlayer>()!.States.Single(clip => clip.IsPlaying);

    /// <summary>
    /// The counter word depends on the id: 個, 枚 or pts. A single stone or a single item 1 shows no
    /// number, but a single item 34 does. Item 10 and tower_point show the bare number, without
    /// unit or comma.
    /// </summary>
    [Theory]
    [InlineData(item, 34, 1, "獲得1個")]
    [InlineData(item, 1, 1, null)]
    [InlineData(item, 7, 3, "獲得3枚")]
    [InlineData(item, 1002, 2, "獲得2枚")]
    [InlineData(item, 17, 5, "獲得5pts")]
    [InlineData(stone, 0, 1, null)]
    [InlineData(stone, 0, 10, "獲得10個")]
    [InlineData(item, 10, 12500, "12500")]
    [InlineData(tower_point, 0, 30, "30")]
    public void Count_suits_the_kind(TreasureKind kind, int id, int count, string? text)
    {
        Open(Item(kind, id, count));
        string[] labels = ["_itemNum", "_getNum"];
        // At most one of the two labels may be seen. With none the result is null, with both the
        // call fails.
        Assert.Equal(text, labels.Where(Stage.Sees).Select(Stage.TextOf).SingleOrDefault());
    }

    /// <summary>
    /// None and Max have no box of their own. Both fall back to the normal one, and the rank stored
    /// in the item is corrected along with it. The isUzu flag only changes the front of the clip
    /// name.
    /// </summary>
    [Theory]
    [InlineData(TreasureType.None, false, "TreasurBox00", TreasureType.Normal)]
    [InlineData(TreasureType.Gold, false, "TreasurBox02", TreasureType.Gold)]
    [InlineData(TreasureType.Max, true, "Uzu_TreasurBox00", TreasureType.Normal)]
    public void Each_rank_has_its_box(TreasureType rank, bool isUzu, string clip, TreasureType then)
    {
        var box = Open(Item(stone, 0, 5, rank), isUzu);
        Assert.Equal((clip, then), (Playing(box).Name, box.GetTreasureItem()!.treasure));
        Stage.WaitUntil(box.IsAnimationEnd);
    }

    [Fact]
    public void Tap_shortens_the_wait_once()
    {
        var clip = Playing(Open(Item(stone, 0)));
        Stage.TapAt(new(5, 5));
        // This tap came too early to count, so the clip simply runs on from its start.
        Assert.InRange(clip.Time, 0, 0.3f);

        // Past half a second a tap jumps forward to about 2.183 seconds.
        Stage.WaitUntil(() => clip.Time > 0.5f).TapAt(new(5, 5));
        Assert.InRange(clip.Time, 2.183f, 2.3f);
        // Turning the clip back by hand makes a second jump visible. The next tap must leave it
        // near 1, as the one shortcut has been used.
        clip.Time = 1;
        Stage.TapAt(new(5, 5));
        Assert.InRange(clip.Time, 1, 1.2f);
    }

    [Fact]
    public void Box_can_come_and_open_in_steps()
    {
        var box = Open(Item(stone, 0));
        var chest = box.Object.GetBelow<TreasureChest>()!;
        box.StartAnimation(0, "TreasurBox02_In");
        Stage.Run().WaitUntil(box.IsAnimationEnd);
        // Clip numbers start at 0 and kinds at 1, so TreasurBox02 means kind 3. Coming in leaves
        // the chest closed; only the second clip opens it.
        Assert.Equal((3, false), (chest.kind, chest.isOpen));

        box.StartAnimation(0, "TreasurBox02_Open");
        Stage.Run(8);
        Assert.Equal((3, true), (chest.kind, chest.isOpen));
        box.SkipAnimation();
        Stage.Run(2);
        Assert.True(box.IsAnimationEnd());
    }

    [Fact]
    public void Long_names_of_cards_break_after_six_letters()
    {
        DataManager.chara.FromJSONDictionary(Table("""{"chararein":[{"id":9,"cid":9,"name":"閃耀星光的導師"}]}"""));
        Open(Item(chara_rf, 9, 3));
        // The name appears only later in the animation, so the two frames run by Open are not
        // enough.
        Stage.WaitUntil(() => Stage.Sees("_arcanaNameTexts"));
        // The name has seven letters, so the break leaves the last one alone on the second line.
        Assert.Equal(("閃耀星光的導\n師", "×3"), (Stage.TextOf("_arcanaNameTexts"), Stage.TextOf("_arcanaItemNum")));
    }

    /// <summary>
    /// Rewards of one rank share a box, and 0 counts as 1, so four rewards need only three boxes in
    /// the last but one row. Rank 5 gets no box and goes straight into the list. Two boxes stand
    /// 210 from the middle, three stand 240 apart with rank 3 in the centre.
    /// </summary>
    [Theory]
    [InlineData("1 3 5", "-210:1 210:3")]
    [InlineData("1 2 3 0", "-240:1 0:3 240:2")]
    [InlineData("5", "")]
    public void All_rewards_come_out_of_their_boxes_and_into_the_list(string ranks, string boxes)
    {
        DataManager.reward._itemDetailList = [.. ranks.Split(' ').Select(rank => Item(stone, 0, 1, (TreasureType)int.Parse(rank)))];
        var panel = Make<PanelMultiTreasure>("Common/Panel_MultiTreasure");
        panel.Initialize(isSpecial: false);
        Stage.Run(35);
        // The last two digits of the clip name count from 0, so adding 1 gives the rank back.
        Assert.Equal(boxes, string.Join(" ", panel.Object.GetAllBelow<PanelMultiTreasureBox>()
            .Select(box => $"{box.Object.LocalX}:{int.Parse(box.Object.GetBelow<ClipPlayer>()!.States.Single(clip => clip.IsPlaying).Name[^2..]) + 1}")));

        Stage.WaitUntil(panel.IsAnimationEnd, seconds: 12);
        var list = panel.Object.GetBelow<PanelTreasureItemList>()!;
        // Only cells at full width are counted, so a cell that exists but is still scaled down
        // does not pass for a delivered reward.
        Assert.Equal(DataManager.reward._itemDetailList.Count, list.Object.GetAllBelow<TreasureItemListItem>().Count(cell => cell.Object.LocalScale.X == 1));
    }

    [Fact]
    public void Special_rewards_wait_for_the_fade()
    {
        // The card needs a picture, which keeps the panel from being ready at first. The special
        // stone is held back: one cell is there before FinishFade, two after it.
        DataManager.reward._itemDetailList = [Item(card, 5), new() { type = stone, special = true }];
        var panel = Make<PanelMultiTreasure>("Common/Panel_MultiTreasure");
        panel.Initialize(isSpecial: true);
        Stage.Run(2);
        Assert.False(panel.IsTextureReady());
        WaitForPictures();
        Assert.True(panel.IsTextureReady());
        Assert.Single(panel.Object.GetAllBelow<TreasureItemListItem>());

        panel.FinishFade();
        Stage.WaitUntil(panel.IsAnimationEnd);
        Assert.Equal(2, panel.Object.GetAllBelow<TreasureItemListItem>().Count);
    }
}
