/*
 * Checks the details shown around a quest: reward boxes, entry and build-up texts, random drop
 * boxes, and the routes that carry quests on the map. Tables are loaded into the shared
 * DataManager before the objects that look things up there are asked. The rule texts need no
 * table, because Rules turns one JSON rule straight into the array that daQuest describes. The
 * route tests cover both choosing a quest with its steps and computing the direction between two
 * places.
 */
namespace Veylorn.Tests;

public class QuestDetailTests : QuestTest
{
    [Theory]
    [InlineData(TreasureKind.card, 1, TreasureBoxType.card, TreasureType.Silver, "main_gui_icon_arcana_M_02", "btl_gui_tresuer_info_02_open")]
    [InlineData(TreasureKind.card, 2, TreasureBoxType.card, TreasureType.Normal, "btl_gui_tresure_info_01", "btl_gui_tresuer_info_01_open")]
    [InlineData(TreasureKind.gold, 0, TreasureBoxType.item, TreasureType.Gold, "btl_gui_tresure_info_03", "btl_gui_tresuer_info_03_open")]
    [InlineData(TreasureKind.stone, 0, TreasureBoxType.stone, TreasureType.Gold, "main_gui_icon_stone_M_01", "btl_gui_tresuer_info_03_open")]
    public void A_reward_box_shows_its_worth(TreasureKind kind, int id, TreasureBoxType type, TreasureType grade, string closed, string open)
    {
        // Card 1 alone is in the table, so its rarity 3 earns a silver box, while the unknown card
        // 2 falls back to the normal one. The amount of 5,000,000,000 exceeds an int and is capped
        // at int.MaxValue.
        DataManager.chara.FromJSONDictionary(Table("""{"charainfo":[{"cid":1,"rarity":3}]}"""));
        var box = new RewardBoxData(kind, id, 5_000_000_000);
        Assert.Equal((type, grade, int.MaxValue), (box.type, box.box, box.val));
        Assert.Equal((closed, open), (box.GetSpriteName(true), box.GetSpriteName(false)));
    }

    /// <summary>
    /// A job list lacking one job is told as that job's exclusion, while a shorter list such as
    /// [0,1] is told as the jobs admitted. No text comes from category 6, which is a build-up, nor
    /// from a job rule without param.
    /// </summary>
    [Theory]
    [InlineData("""{"category":0,"param":{"border":90}}""", "隊伍COST上限90")]
    [InlineData("""{"category":1,"param":{"enable_jobs":[0,1,2,3]}}""", "騎士使用不可")]
    [InlineData("""{"category":1,"param":{"enable_jobs":[0,1]}}""", "戰士・弓手限定")]
    [InlineData("""{"category":2,"param":{"rarity":5,"compare":1}}""", "稀有度SSR以下限定")]
    [InlineData("""{"category":3,"param":{"border":20,"compare":2}}""", "角色COST下限20")]
    [InlineData("""{"category":4,"param":{"home":[99],"is_ref_battle_home":true}}""", "所屬限定\n※戰鬥所屬一致才可出擊")]
    [InlineData("""{"category":5}""", "「新世代」限定")]
    [InlineData("""{"category":6,"param":{"enable_jobs":[0,1,2,3]}}""", null)]
    [InlineData("""{"category":1}""", null)]
    public void Entry_rules_are_told(string rule, string? expected) =>
        Assert.Equal(expected, daQuest.GetQuestLimitStringList(Rules(rule)).SingleOrDefault());

    /// <summary>
    /// A factor of 1 changes nothing and is left out: hp_up 1 is missing from the first text, and a
    /// rule with nothing but atk_up 1 gives no text.
    /// </summary>
    [Theory]
    [InlineData("""{"category":6,"param":{"enable_jobs":[0,1,2,3],"state":{"atk_up":1.5,"hp_up":1}}}""", "騎士以外 ATK1.5倍強化")]
    [InlineData("""{"category":8,"param":{"state":{"atk_up":1.2,"hp_up":2}}}""", "「新世代」 ATK1.2倍強化・HP2倍強化")]
    [InlineData("""{"category":8,"param":{"state":{"atk_up":1}}}""", null)]
    public void Build_ups_are_told(string rule, string? expected) =>
        Assert.Equal(expected, daQuest.GetQuestBuildupStringList(Rules(rule)).SingleOrDefault());

    static LimitBattleData[]? Rules(string rule) => Json.ReadRows<LimitBattleData>(Table($$"""{"rules":[{{rule}}]}"""), "rules");

    [Fact]
    public void Boxes_in_boxes_are_opened_once()
    {
        // An item of type 10 names another box by its id, and boxes 1 and 2 name each other, so
        // opening them must stop at a box already opened. Id 1 also occurs twice: GetRandomDropBox
        // takes the first row, whereas GetRandomDropBoxItemList joins both into 10 and 11.
        DataManager.randomDropBox.FromJSONDictionary(Table("""
            {"random_drop_box":[{"_id":1,"item_list":[{"type":4,"id":10},{"type":10,"id":2}]},
             {"_id":2,"item_list":[{"type":4,"id":20},{"type":4,"id":21,"is_rare":true},{"type":10,"id":1}]},{"_id":3},{"_id":1,"item_list":[{"type":4,"id":11}]}]}
            """));
        var boxes = DataManager.randomDropBox;
        Assert.Equal([10], boxes.GetRandomDropBox(1)!.GetItemList(false)!.Select(item => item.id));
        // With true, box 2 is opened as well and its rare item 21 moves to the front. With false,
        // the nested box is passed over and only 10 remains.
        Assert.Equal([21, 10, 20], boxes.GetRandomDropBox(1)!.GetItemList(true)!.Select(item => item.id));
        Assert.Equal([10, 11], boxes.GetRandomDropBoxItemList(1, false)!.Select(item => item.id));
        Assert.Null(boxes.GetRandomDropBox(3)!.GetItemList(true));
    }

    [Fact]
    public void A_route_takes_the_lower_quest_of_a_type_and_the_latest_type()
    {
        Load((QuestType.Main, """{"quest_id":1},{"quest_id":2}"""),
            (QuestType.Side, """{"quest_id":5,"chapter_list":[5,0,7],"route_treasure":[{"pre":1}]}"""));
        var route = new daRouteInfo();
        // Within the main type the lower id stays whatever the order of calls, so 1 replaces 2 and
        // the second 2 is ignored. The side quest set later then replaces it despite its higher
        // id.
        route.setQuest(2);
        route.setQuest(1);
        route.setQuest(2);
        Assert.Equal((1, false), (route.getQuest()!.quest_id, route.notifications));
        route.setQuest(5);
        // Three chapter entries and one treasure make four steps. The 0 in chapter_list is a
        // battle, and pre 1 puts the treasure right after entry 1, before the last chapter.
        Assert.Equal((5, true, 4), (route.getQuest()!.quest_id, route.notifications, route.steps));
        Assert.Equal([RouteStepType.Chapter, RouteStepType.Battle, RouteStepType.Treasure, RouteStepType.Chapter],
            Enumerable.Range(0, 4).Select(route.getStepType));
        route.clearQuestCurrent();
        Assert.Equal((false, 0, null), (route.events, route.steps, route.getQuest()));
    }

    [Theory]
    [InlineData(0, 5, 90)]
    [InlineData(0, -5, -90)]
    [InlineData(-5, 5, 135)]
    [InlineData(-5, -5, 225)]
    [InlineData(5, 5, 45)]
    public void A_route_has_a_direction(int dx, int dy, float expected)
    {
        // Place 1 lies at 7,7 and place 2 at the given offset from it. The angle is not normalized
        // to one turn from zero: straight along negative y gives -90, yet -5,-5 gives 225.
        DataManager.map.createAreaInfo(Table($$"""
            {"area":[{"areaId":1}],"place":[{"areaId":1,"placeId":1,"x":7,"y":7},{"areaId":1,"placeId":2,"x":{{7 + dx}},"y":{{7 + dy}}}],
             "route":[{"areaId":1,"from":1,"to":2}],"v4_route":[],"place_bg":[],"world":[],"chara_place":[]}
            """));
        DataManager.map.getAreaInfo(1)!.routes[0].getPathInfo(out _, out _, out _, out var rotation);
        Assert.Equal(expected, rotation, 0.001f);
    }
}
