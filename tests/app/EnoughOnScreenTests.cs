/*
 * Tests the borders of rules that decide whether a screen lets the player go on. Borders maps a
 * name to a function that sets up the sample world, takes away `lack` from what is needed, and
 * returns whether the way is open. Rows pairs each name with 0 and 1, and the one theory expects
 * true for 0 and false for 1. A rule that is off by one in either direction therefore fails one of
 * its two rows.
 */
using Veylorn.Desktop;
using static Veylorn.CardSelectState;
using static Veylorn.PartyManager;

namespace Veylorn.Tests;

/// <summary>A screen offers what the player has just enough for, as the server would give it, and not what lacks the last bit.</summary>
public sealed class EnoughOnScreenTests : SampleWorldTest
{
    /// <summary>
    /// -1 sets every bit, so no screen finds one of these flags missing and stops for a reason
    /// other than the border under test.
    /// </summary>
    public EnoughOnScreenTests() => Player.clientFlag = -1;

    /// <summary>
    /// Read anew at each use, and filled by the base constructor, which runs before this class's
    /// own constructor body.
    /// </summary>
    static PlayerInfo Player => DataManager.user.player!;

    /// <summary>
    /// One border stops the clock, which is static and would stay stopped for later tests.
    /// </summary>
    public override void Dispose()
    {
        base.Dispose();
        DataManager.Clock = TimeProvider.System;
    }

    /// <summary>Each puts the player where he just meets a rule, or lacks one step, and answers whether the screen lets him go on.</summary>
    static readonly Dictionary<string, Func<Stage, int, bool>> Borders = new()
    {
        ["stones for an offer"] = static (stage, lack) =>
        {
            Player.soulStone = 6 - lack;
            OpenDrum(stage, new() { title = "野餐籃", price = 6, end = -1 });
            // The same caption is tapped twice, with 60 frames between for what the first tap
            // opens; with 5 stones against a price of 6 the word at the end must not appear.
            return stage.Tap("1個購買").Run(60).Tap("1個購買").Run(30).Sees("購入");
        },
        ["the stock of an offer"] = static (stage, lack) =>
        {
            // Of 5 allowed, 2 are bought and 3 are left, so three can be offered; with 3 bought
            // only 2 are left and that button must be missing.
            OpenDrum(stage, new() { title = "野餐籃", price = 2, end = -1, limit = 5, bought = 2 + lack });
            return stage.Sees("3個購買");
        },
        ["coins for furniture"] = static (stage, lack) =>
        {
            // 300 has to match the price of 白樺 in the sample furniture, or the row with 299 would
            // prove nothing.
            Player.item = [new((int)ItemCode.INTERIOR_COIN, 300 - lack)];
            SampleFurniture.Open(stage.Root, HeadquartersManager.ModeHeadquarters.Shop);
            return stage.Run(20).Tap("白樺").Tap("購買").Run(20).Sees("室內裝飾品購買確認");
        },
        ["bookmarks for a character"] = static (stage, lack) =>
        {
            Player.item = [new((int)ItemCode.DESTINY_BOOKMARK, 20 - lack)];
            var cell = Resources.Instantiate<DestinyShopListItem>("2D/Prefab/DestinyShop/DestinyShopListItem", stage.Root)!;
            cell.Initialize(stage.Root, cell.Object.Add<CardResourceManager>(), new() { id = 1001, price = 20 });
            // A visible mask means the cell is barred, hence the negation.
            return !stage.Sees("_mask");
        },
        ["materials for an expansion"] = static (_, lack) =>
        {
            // The ability made below asks for 3 of this item, so the player holds 3 or 2.
            Player.item = [new((int)ItemCode.GOLD, 3 - lack)];
            DataManager.chara.get(1001)!.expansion =
                [new() { id = 1, skill_type = (int)ExpansionSkillType.GetArcana, lv_list = [new() { cid = 1002, items = [new() { item_id = (int)ItemCode.GOLD, val = 3 }] }] }];
            return DispExpansionAbility.CreateCharaAllAbilityList(1001)[0].IsReleasable;
        },
        ["company for a room"] = static (stage, lack) =>
        {
            // Only room 2 is within reach at 40; the 99 keeps rooms 3 and 4 closed, so the text
            // found below can't come from them.
            DataManager.config.FromJSONDictionary(SampleWorld.Read("""{"hq_req_room":{"2":40,"3":99,"4":99}}"""));
            Player.ownedCard = [.. Enumerable.Range(1, 40 - lack)];
            HeadquartersManager.Create<HeadquartersMainPanel>("Panel_Room_UI", stage.Root).Object.Send("ShowRoomList");
            return stage.Run(30).Sees("Room2 > 開放");
        },
        ["a piece to place"] = static (stage, lack) =>
        {
            var window = SampleFurniture.Open(stage.Root, HeadquartersManager.ModeHeadquarters.Shop);
            // The count is changed after the window opened in the shop and before the possession
            // list is brought in, so the list is built from the new count.
            DataManager.headquarters.userInterior.GetHeadquarterInteriorInfo(11)!.val = 1 - lack;
            window.BringIn(HeadquartersManager.ModeHeadquarters.PossessionList, doTweenAnimation: false);
            stage.Run(20);
            return stage.Root.GetBelow<PanelInteriorPossessionList>()!.Object.Find("_submitButton")!.Get<Button>()!.IsEnabled;
        },
        ["the cost of a member"] = static (_, lack) =>
        {
            var (model, card) = Company();
            // The party costs 10 already, so a maximum of 10 plus the card's cost fits exactly,
            // and one less doesn't.
            return new CardSelectRules(model, 0, TotalCost: 10, MaxCost: 10 + card.cacheCharaParameter!.cost - lack)
                .ForParty(model.GetMemberDataFromIndex(card.idx, 0)!, new(null, CharacterType.Party)).State == SelectState.None;
        },
        ["the cost of a supporter"] = static (_, lack) =>
        {
            var (model, card) = Company();
            // Must follow Company, which sets costMax to 99; here it becomes the present total
            // plus the supporter's cost, less the lack.
            Player.costMax = model.GetTotalPartyCost(0) + card.cacheCharaParameter!.sup_cost - lack;
            return new SupporterRules(model, 0, model.GetMemberDataFromIndex(1, 0)!).GetSelectState(card).State == SelectState.None;
        },
        ["a place for each card in the box"] = static (stage, lack) =>
        {
            // A box exactly full still passes; the check fails once there is one card more than
            // places.
            Player.cardMax = Player.card!.Length - lack;
            var check = stage.Root.Add<CommonStatusCheck>();
            check.NullCommonDialog = stage.Root;
            return check.CheckCardNum();
        },
        ["the rank for the vortexes"] = static (_, lack) =>
        {
            Player.lv = 50 - lack;
            return daUzu.IsUzuOpen();
        },
        ["a level left to gain"] = static (_, lack) =>
        {
            var card = Player.card![0];
            // With lack 0 the card is one level below its present maximum, with lack 1 it stands
            // on it.
            card.lv = card.maxlv_now - 1 + lack;
            return !card.IsNowLvMax();
        },
        ["a limit left to break"] = static (_, lack) =>
        {
            // A card that can break at least once is needed, or the count set below would start at
            // -1.
            var card = Player.card!.First(static card => card.cacheCharaParameter!.limit_break > 0);
            card.limit_break = card.cacheCharaParameter!.limit_break - 1 + lack;
            return card.IsAbleLimitBreak();
        },
        ["the last second for a mission's reward"] = static (_, lack) =>
        {
            const int End = 1_800_000_000;
            // One second before End the reward still counts; at End itself it is already too late.
            DataManager.Clock = new StoppedClock(End - 1 + lack);
            var missions = DataManager.missionlist;
            missions.CreateRepeatMissionList(Json.Deserialize("""[{"id":1,"type":0}]"""));
            missions.UpdateRepeatDailyCurrent([Json.Deserialize($$"""[{"mission_id":1,"status":{{(int)daMission.MissionStatus.Cleared}},"limit_time":{{End}}}]""")], null);
            missions.IsRepMissionUpdated = true;
            missions.UpdateRepeatMission();
            return missions.GetClearedRepMissionNum() == 1;
        },
    };

    /// <summary>
    /// Names go into the rows and the function is looked up in the test, so a new entry in Borders
    /// gets both of its rows without further work.
    /// </summary>
    public static MatrixTheoryData<string, int> Rows => new([.. Borders.Keys], [0, 1]);

    [Theory]
    [MemberData(nameof(Rows))]
    public void The_last_step_counts(string border, int lack) => Assert.Equal(lack == 0, Borders[border](Stage, lack));

    /// <summary>
    /// Sends the message of a chosen offer straight to the shop, then runs 30 frames so that what
    /// opens is there to be read and tapped.
    /// </summary>
    static void OpenDrum(Stage stage, ShopItemDesc offer)
    {
        var shop = Resources.Instantiate<PanelItemShop>("2D/Prefab/Shop/Ver3/Panel_ItemShop", stage.Root)!;
        shop.Initialize(stage.Root);
        shop.Object.Send("OnSelectItem", offer);
        stage.Run(30);
    }

    /// <summary>A party of one, and somebody else who costs something in every place.</summary>
    static (PartyManager Model, CardInfo Card) Company()
    {
        (Player.forms[0].mainForm[0], Player.costMax) = (1, 99);
        LoadAllSortFilterData();
        // The party's only member is idx 1, so a higher idx gives somebody else, and costs above
        // zero make sure that adding him changes the total.
        return (new(), Player.card!.First(static card => card is { idx: > 1, lv: >= 40, cacheCharaParameter: { cost: > 0, sup_cost: > 0 } }));
    }
}
