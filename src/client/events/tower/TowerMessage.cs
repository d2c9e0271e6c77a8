using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>What the player is told about the tower.</summary>
public static partial class TowerMessage
{
    const string Tower = "Veylorn之塔";

    public static void GetFirstStartNotify(out string title, out string message) => (title, message) = ($"「{Tower}」開放!!",
        $"「{Tower}」玩家Rank{red}{DataManager.tower.info?.tower_play_border_lv}{end}以上\n即可挑戰{red}難關{end}。\n\n"
        + $"擊破大量強敵，\n{red}開放只有這裡才能獲得的\"全新能力\"吧！{end}\n\n※{Tower}在主頁的「挑戰」中\n「{Tower}」可參加。\n");

    public static void GetRestartNotify(out string title, out string message) =>
        (title, message) = ($"「{Tower}」新賽季開始!!", "擊破大量強敵，\n達到更高層級，獲得豪華報酬為目標吧！\n");
}
