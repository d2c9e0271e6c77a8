namespace Veylorn.Server;

/// <summary>A quest that few see the end of is remembered by the wave that was reached, and by how few continues a win took.</summary>
static class EndlessQuests
{
    /// <summary>A boosted party sets no record; the game says so before it lets one in.</summary>
    public static void Record(Call call, Battle battle, QuestRow quest, QuestProgress progress, bool isWon)
    {
        if (!quest.is_infinite || battle.isBoosted)
            return;
        progress.wave = Math.Max(progress.wave, isWon ? quest.wave_cnt : Math.Clamp(call.Int("wc"), 0, quest.wave_cnt - 1));
        // The lists count from 1: that was a win without any.
        var tries = battle.continues + 1;
        if (isWon && (progress.continue_count == 0 || tries < progress.continue_count))
            progress.continue_count = tries;
    }
}
