namespace Veylorn;

/// <summary>A reward for completed biographies.</summary>
[Unbuilt("the row")]
public sealed partial class PanelBiographiesRewardItem
{
    /// <summary>How many rewards wait for the player.</summary>
    public static int GetTotalGroupExpansionItemNum()
    {
        var (store, reached) = (DataManager.totalGroupExpansion, DataManager.user.player?.GetGroupExpansionLvAllMaxNum() ?? 0);
        var count = 0;
        foreach (var mission in store.GetTotalGroupExpansionMissionSpan())
            if (mission.border <= reached && !store.IsGetBonus(mission.id))
                count++;
        return count;
    }
}
