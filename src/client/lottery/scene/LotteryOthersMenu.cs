/*
 * Lists the lotteries of the second menu page and turns each into an icon in one grid. The order
 * in Lotteries is the display order, and the index in each object's name carries it along.
 */
using static Veylorn.LotteryEventItem;

namespace Veylorn;

/// <summary>The lotteries that are neither a tavern's nor a festival's.</summary>
public sealed class LotteryOthersMenu : Component
{
    /// <summary>The row's room; a crowd of icons shrinks to fit it.</summary>
    const float Width = 715;

    [Ui] Grid _grid;

    public List<LotteryEventItem> CreateMenuIcons(Action<LotteryEventData> select)
    {
        var icons = Lotteries().Select((lottery, index) => Create(_grid.Object, $"{index:D2}_{lottery._type}", lottery, select)).ToList();
        _grid.Reposition();
        // Two entries are unconditional, so the divisor's count is at least 2. With cells 100
        // wide, 5 icons keep scale 1, while 10 need 1000 and shrink to 0.715.
        Object.LocalScale = new(Math.Min(1, Width / (icons.Count * _grid.CellWidth)));
        return icons;
    }

    static IEnumerable<LotteryEventData> Lotteries()
    {
        var fes = DataManager.gacha.gacha_info?.fes;
        // Both raid kinds share this single entry, so their icons appear and vanish together.
        EventData[] raid = DataManager.gameinfo.raid is { } open && open.isOpen() ? [new() { start = open.event_start, end = open.event_end }] : [];
        return
        [
            new(IconType.Arcana, null), new(IconType.Challenge, null),
            .. PanelLotteryMenu.Open(IconType.Ring, fes?.ring).Take(1), .. PanelLotteryMenu.Open(IconType.Jewel, fes?.additional).Take(1),
            .. PanelLotteryMenu.Open(IconType.Raid, raid), .. PanelLotteryMenu.Open(IconType.RaidEx, raid),
            .. PanelLotteryMenu.Open(IconType.AdReward, fes?.adreward), .. PanelLotteryMenu.Open(IconType.Free, fes?.free),
            .. PanelLotteryMenu.Open(IconType.Campaign, fes?.ticket),
        ];
    }
}
