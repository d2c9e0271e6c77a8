/*
 * Stages the map's windows, bars, quest rows and effects with made-up data. An exhibit's function
 * first writes what its control will show into the shared DataManager, or builds it as plain
 * objects, then makes the control under the given root and brings it in. DataManager is shared by
 * the exhibits and nothing here puts old values back, so an exhibit should set the values it
 * depends on itself. Moments is given where the picture changes with time.
 */
using Veylorn.Engine;

namespace Veylorn.Desktop;

static partial class Gallery
{
    static readonly Exhibit[] Maps =
    [
        new("items-got", root =>
        {
            var effect = PanelGetItem.Create(root, PanelGetItem.Type.Get2, isMultiple: true)!;
            // The id doubles as val, so the four items carry 10, 1, 7 and 13 and can be told
            // apart; the stone entry makes five in the list.
            effect.InitEffect([.. new[] { 10, 1, 7, 13 }.Select(id => new ItemDetail { type = TreasureKind.item, id = id, val = id }), new() { type = TreasureKind.stone, val = 5 }], "獲得任務報酬！");
            effect.SetEffect();
        }) { Moments = [50] },
        new("chapter-item", root =>
        {
            var window = PanelStoryRewardWindow.Create(root, offersWays: false);
            window.OnSelectReward(_ => { });
            // The effect comes from the reward window, not from PanelGetItem, so the window has to
            // be created first and stays behind it.
            var effect = window.CreateItemGetEffect();
            effect.InitEffect(new ItemDetail { type = TreasureKind.stone, val = 1 }, "章節通關報酬");
            effect.SetEffect();
        }) { Moments = [70] },
        new("fever", root => Make<PanelFeverEffect>("NetEvent/Touha/Ver3/Panel_Travel_Fever", root).Initialize(FeverType.GreatFever, "", null)) { Moments = [30] },
        new("ap-boost", root =>
        {
            (DataManager.config.vip_carried_ap_boost, DataManager.config.vip_max_ap_boost, DataManager.user.player!.staminaMax, ApBoostDialog.ApBoostRate) = (300, 300, 60, 3);
            // The service row goes in before the dialog is created, together with the limits, the
            // rate and a staminaMax of 60; the 24 handed to SetData lies below that.
            DataManager.navigation.Update(SampleWorld.Read("""{"vip_service":{"vip_ap_boost":{"start_time":1,"expiration_time":2000000000,"remain":420}}}"""));
            ApBoostDialog.CreateDialog(root)!.SetData(new() { stamina = 24 });
        }),
        new("exp-up", root =>
        {
            ListPictures();
            // The end is counted from the server's present time, so the bonus is still running
            // whenever the exhibit is opened; a fixed date would pass one day.
            DataManager.navigation.data = new() { exp_bonus = new() { flg = 1, rank_exp = 2, chara_exp = 2, end = DataManager.getServerTime() + 300_000 } };
            ExpUpIcon.Create(root, root)!.Object.LocalPosition = new(-420, 270, 0);
            ExpUpWindow.Create(root, root, isFinish: false);
        }),
        new("go-to-place", root => Make<PanelGoToPlace>("Map/Ver3/Portal/Panel_GoToPlace", root).SetCommonDrumDialog(_ => { }, (int)PanelGoToPlace.GoToType.Daily)),
        new("footer-menu", root =>
        {
            var menu = Make<PanelMainMenu>("Map/Panel_MainMenu", root);
            menu.BringIn();
            menu.SetMenuContentsAllEnable(PanelMainMenu.MainMenuType.Party, true);
            var party = menu.GetMenuBtnObj(PanelMainMenu.MainMenuType.Party).Get<FooterMenuItem>()!;
            party.SetEventPopActive(true, "活動中");
            // The last entry of the submenu gets its own badge. Both badges are set before
            // OpenSubMenu, so the menu opens with them in place.
            party.GetSubMenu()!.Items[^1].SetEventPopActive(true, "大成功UP");
            party.OpenSubMenu();
        }),
        new("status-bar", root =>
        {
            // The player is shared, so these fields are filled once, before the loop, and both
            // bars read the same one.
            var player = DataManager.user.player!;
            player.name = "艾倫";
            player.lv = 42;
            player.disp_exp = 300;
            player.next_exp = 1000;
            player.staminaMax = 100;
            player.presentCnt = 150;
            // The upper bar gets 150, above the staminaMax of 100, and the lower one 40, below it.
            // Only the lower, with y under 0, is cut down to its info panel.
            foreach (var (y, ap) in new[] { (60, 150), (-60, 40) })
            {
                var bar = Make<PanelGameInfo>("Map/Panel_GameInfo", root);
                bar.Object.LocalY = y;
                bar.UpdatePlayerInfo();
                bar.UpdateMissionStatus();
                bar.UpdateMapDispStatus(ap);
                if (y < 0)
                    bar.ShowInfoPanelOnly();
            }
        }),
        new("event-titles", root =>
        {
            foreach (var kind in Enum.GetValues<SeqEventArea.EventAreaType>())
            {
                var town = Make<PanelEventTown>("Map/Ver3/EventArea/Panel_EventTown", root);
                town.CreatePlace(new() { name = "祭典廣場" }, null, kind);
                // The panels lie on top of one another at the same spot, so only the name plates
                // are moved apart: kind 0 goes to x 62, kind 1 to 154, kind 2 to 246.
                town.Object.Find("_nameBase")!.LocalX = 62 + 92 * (int)kind;
            }
        }),
        new("world-book", root =>
        {
            ListPictures();
            // World 1 has the one area and a text, world 2 has neither, so the book shows a full
            // entry beside a bare one.
            DataManager.map.createAreaInfo(SampleWorld.Read("""
                {"world":[{"id":1,"name":"聽潮大陸","text":"霧會帶走名字的大陸。"},{"id":2,"name":"遠方"}],"place":[],"route":[],"place_bg":[],"chara_place":[],
                 "area":[{"areaId":1,"worldId":1,"name":"平原","tex":"","rank":0,"open":0}]}
                """));
            // Works only after createAreaInfo, since area 1 comes from the table just read. The
            // row has open 0, and it is enabled here by hand.
            DataManager.map.getAreaInfo(1)!.enable = true;
            var book = Make<PanelWorldList>("Map/Panel_WorldList", root);
            book.Initialize(1, 1);
            book.BringIn(1);
        }),
        new("quest-rows", root =>
        {
            // Times are counted from now so the states hold on whatever day this runs: the first
            // quest ends at now + 9000, the third starts only at now + 90,000.
            var (pictures, now) = (root.Add<MapTextureManager>(), DataManager.getServerTime());
            QuestDigest[] quests =
            [
                new() { name = "只有今天的大掃除", type = QuestType.Other, pickup = true, disable_continue = true, field_type = [1], flag = new() { time = new() { start = 1, end = now + 9000 } } },
                new() { name = "沒有盡頭的樓梯", type = QuestType.Free, is_infinite = true, wave_cnt = 30 },
                new() { name = "明天請早", type = QuestType.Side, flag = new() { time = new() { start = now + 90_000, end = -1 } } },
                new() { name = "還不認識的人", type = QuestType.Chara },
            ];
            // ToList matters: a lazy query would make new rows each time it was walked, and
            // RequestIcons must get the very rows filled below.
            var rows = quests.Select(_ => Make<QuestListItem>("Map/QuestListItem", root)).ToList();
            foreach (var (i, quest) in quests.Index())
            {
                // Fields shared by the four quests are derived from the index. For i=0 the id is 1
                // and chapter_step -1; for i=3 they are 4 and 2, out of a chapter_cnt of 3.
                quest.quest_id = i + 1;
                quest.stamina = 12;
                quest.difficulty = 25;
                quest.chapter_cnt = 3;
                quest.chapter_step = i - 1;
                // The Chara quest goes without a reward, to show that row too; the others get item
                // 1, 2 or 3.
                quest.reward_data = quest.type == QuestType.Chara ? null : new(TreasureKind.item, i + 1, 1);
                // Four rows centred on 0: y is 237, 79, -79 and -237.
                rows[i].Object.LocalY = 237 - i * 158;
                rows[i].InitQuestItem(pictures, root, quest, 0);
            }
            // Icons are asked for in one call, after the loop has given every row its quest.
            QuestListItem.RequestIcons(pictures, rows);
        }),
        new("quest-rules", root =>
        {
            DataManager.home.FromJSONDictionary(SampleWorld.Table("homelist"));
            // GetValues sorts by value, so SkipLast leaves out the highest one. A new value added
            // at the end would bring the present last one into view.
            foreach (var (i, category) in Enum.GetValues<LimitBattleType>().SkipLast(1).Index())
            {
                var badge = Make<LimitedQuestIcon>("Common/Null_LimitedQuestIcon", root);
                var jobs = category == LimitBattleType.job ? new[] { 1, 3, 4 } : [2];
                // Five to a line, using whole-number division: i=7 gives x (2 - 2) * 150 = 0 and y
                // 80 - 160 = -80.
                badge.Object.LocalPosition = new((i % 5 - 2) * 150, 80 - i / 5 * 160, 0);
                badge.Initialize(root, 1, LimitedQuestIcon.BaseType.Default, "");
                // One set of parameters serves every category; only the job list differs, with
                // three jobs for the job rule and one otherwise.
                badge.SetRule(0, new() { category = category, param = new() { border = 60, rarity = 4, enable_jobs = jobs, home = [1] } });
            }
        }),
        new("town-ring", root => Make<PanelTownSelect>("Map/Ver3/Town/Panel_TownSelect", root)
            .Initialize(root, [.. new[] { "提燈祭", "夜市開張", "試膽大會" }.Select(title => new EventAreaInfo { title = title })], 0)),
    ];
}
