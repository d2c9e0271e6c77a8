using Veylorn.Engine;

namespace Veylorn.Desktop;

// A battle as a whole: from the party check, through its story and results, back to a map.
sealed partial class PlayerSteps
{
    const float LongestStory = 600;

    static bool IsOnMap =>
        Scenes.Current is "Map" or "V3Map" or "V4Map" or "EventArea" or "Uzu" or "Raid" or "NewRaid" or "TotalWar" or "DuelGate" or "UniverseQuestArea";

    /// <summary>A road whose party is too weak ends here, and says how far it came.</summary>
    void Battle()
    {
        stage.WaitUntil(() =>
        {
            if (IsFighting)
                return true;
            if (!TryDepart())
                Acknowledge(Acknowledgements);
            return false;
        }, LongestStory, "the battle");
        Fight(until: "");
        if (BattleManager.Get()!._kBattleResult is not eBattleResult.kWin and var result)
            throw new StageException($"{result} in wave {EnemyManager.Get()!.nNowWave + 1} of {EnemyManager.Get()!.GetMaxWave()}");
        PassResults();
        stage.WaitUntil(() =>
        {
            if (IsOnMap && SequenceManager.IsTransitionStateNone())
                return true;
            Acknowledge(Acknowledgements);
            return false;
        }, LongestStory, "the map");
    }
}
