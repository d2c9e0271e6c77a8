/*
 * Assembles banners, dialogs and lists of the home screens directly on the root, without opening a
 * map. Where a piece reads shared data, as the banners do with DataManager.navigation, the exhibit
 * writes sample data there first. Repeated pieces are created in loops that derive their position
 * from the index, and the party panel is lifted out of its own scene.
 */
using Veylorn.Engine;

namespace Veylorn.Desktop;

// The pieces of the homes that no map shows yet.
static partial class Gallery
{
    static readonly Exhibit[] Homes =
    [
        new("home-banners", root =>
        {
            // Replaces the navigation data before the banners are initialized, with a bonus that
            // is switched on and ends later than the current server time.
            DataManager.navigation.data = new() { exp_bonus = new() { flg = 1, end = DataManager.getServerTime() + 90_000 } };
            foreach (var (i, template) in new[] { "Map/TopBannerItem", "Map/TopBannerExpUp" }.Index())
            {
                var banner = Make<TopBannerItem>(template, root);
                // Rows are 120 apart: these two sit at 220 and 100, and the chain banners below go
                // on at -20 and -140 in the same column.
                banner.Object.LocalPosition = new(-240, 220 - i * 120, 0);
                banner.Initialize(root, Resources.Load<Engine.Texture>("banner_guide"), new());
            }
            foreach (var (i, type) in new[] { BannerType.ChainQuestTab, BannerType.CollaboStory }.Index())
            {
                var story = Make<TopBannerChain>("Map/TopBannerChain", root);
                story.Object.LocalPosition = new(-240, -20 - i * 120, 0);
                story.Initialize(root, new() { type = type });
            }
            // Takes the first four values in numeric order and throws if there are fewer. The
            // value itself is the row, so 0 to 3 land at 220, 110, 0 and -110; other numbers would
            // leave gaps.
            foreach (var type in Enum.GetValues<HomeBannerBase.BannerType>()[..4])
            {
                var frame = Make<HomeBannerBase>("Map/Ver3/Home/HomeBannerBase", root);
                frame.Object.LocalPosition = new(200, 220 - (int)type * 110, 0);
                frame.Initialize(type);
            }
            var stage = Make<QuestStageInfo>("Map/Ver3/Town/QuestStageInfo", root);
            stage.Object.LocalPosition = new(130, -240, 0);
            stage.Initialize(120, "第3層", interval: 2);
            stage.SetColor(QuestStageInfo.ColorMode.Default);
        }),
        new("vortex-opens", root =>
        {
            var dialog = Make<PanelUzuOpenInfo>("Uzu/Panel_UzuOpenInfo", root);
            dialog.Initialize();
            dialog.BringIn(_ => dialog.Dismiss(true));
        }),
        Explanation("gate-opens", "Tutorial/Panel_Tut_DialogDuelGateRelease"),
        new("gate-party", root =>
        {
            // Only the panel: the scene has no camera, and counts on that of the one to which it is added.
            var scene = Scenes.Builder("DuelGatePartySelect")!;
            var panel = scene.GetBelow<PanelDuelGatePartySelect>()!.Object;
            panel.SetParent(root);
            // The panel takes the root's layer so that the camera that draws the root draws it
            // too.
            panel.SetLayer(root.Layer);
            // Only after the panel has been moved to root, or it would be destroyed with the
            // scene.
            scene.DestroyNow();
        }),
        new("gate-missions", root =>
        {
            for (var i = 0; i < 3; i++)
            {
                var cell = DuelGateMemoryPtMissionItem.Create(root)!;
                cell.Object.LocalY = 120 - i * 120;
                // The cell is declared inside the loop, so each callback selects its own cell and
                // not the last one made.
                cell.Initialize(_ => cell.SetSelect(true));
                cell.SetMission(i);
            }
        }),
        new("player-sheet", root => Make<PanelPlayerInfo>("Map/Panel_PlayerInfo", root).BringIn()),
        new("todays-missions", root =>
        {
            var (dialog, now) = (Make<PanelMissionInfo>("Map/Ver3/Mission/Panel_MissionInfo", root), DataManager.getServerTime());
            // Builds kinds 0 and 1 with targets 3 + 0 * 7 = 3 and 3 + 1 * 7 = 10, in the title and
            // in max_num alike. Both stand at 2, so neither is complete, and both are still open
            // because they end after now.
            dialog.Initialize([.. Enumerable.Range(0, 2).Select(kind => new RepeatMissionDigest
            {
                type = (daMission.RepeatMissionType)kind, title = $"贏得{3 + kind * 7}場戰鬥", cur_num = 2, max_num = 3 + kind * 7, start_time = now, end_time = now + 600,
            })]);
            dialog.BringIn(_ => { });
        }),
        new("total-favor", root =>
        {
            var dialog = Make<TotalFavorClearDialog>("Map/Ver3/TotalFavorClearDialog", root);
            dialog.SetText(12500);
            dialog.BringIn(null, null);
        }),
    ];
}
