/*
 * Puts three login bonus panels on show, all fed from one made-up bonus record. An exhibit creates
 * its panel under the given root and passes it to ShowBonus with a lambda that initializes it.
 * ShowBonus replaces DataManager.session.login_bonus, then initializes the panel and brings it in,
 * so the last exhibit shown decides what the session holds.
 */
namespace Veylorn.Desktop;

static partial class Gallery
{
    static readonly Exhibit[] Bonuses =
    [
        new("login-stamps", root => ShowBonus(PanelLoginBonus.Create(root)!, static panel => panel.Initialize())) { Moments = [150] },
        new("login-festival", root => ShowBonus(PanelEventLoginBonus.Create(root)!, static panel => panel.Initialize())) { Moments = [150] },
        new("login-welcome", root => ShowBonus(PanelReturnLoginBonus.Create(root)!, static panel => panel.Initialize())) { Moments = [150] },
    ];

    static void ShowBonus<T>(T panel, Action<T> initialize) where T : LoginBonusPanel
    {
        var now = DataManager.getServerTime();
        ItemDetail[] gifts = [Got(TreasureKind.stone, 0, 5), Got(TreasureKind.item, (int)ItemCode.GOLD, 3000)];
        // Five days of one gift, picked by day % 2: days 0, 2 and 4 give stones, days 1 and 3 give
        // gold.
        ItemDetail[][] week = [.. Enumerable.Range(0, 5).Select(day => new[] { gifts[day % 2] })];
        DataManager.session.login_bonus = new()
        {
            bonus_idx = 2, total_bonus_cnt = 13, week_end_time = now, this_week = week, next_week = week,
            event_bonus = new() { start_time = now, end_time = now, text = "提燈祭開始了！", chara_file = "cha_2d_whole_01003", crnt_bonus = gifts, next_bonus = gifts },
            return_bonus = new() { index = 1, total_day = 7, end_time = now, text = "你回來了！", crnt_bonus = gifts, next_bonus = gifts },
        };
        // Initialize takes no data, so the session record has to be in place before this call.
        initialize(panel);
        panel.BringIn(null);
    }
}
