using Veylorn.Engine;

namespace Veylorn.Desktop;

// The one step that no finger could do: it spares roads about the map their stories, battles and results.
sealed partial class PlayerSteps
{
    void SkipBattle(BattleResult outcome)
    {
        SetOut();
        DP_RESULT? result = null;
        DataManager.accessor.battleResult((answer, _) => result = answer, outcome, "3.50", true, true, "", 3000, "", "", null, "", "");
        stage.WaitUntil(() => result == DP_RESULT.OK, what: "the win");
        SequenceManager.ChangeSequence("Map");
        stage.WaitUntil(() => IsOnMap, what: "the map");
        // A battle that is left while it loads has no chance to put its icon away.
        SequenceManager.ShowProgressIcon(false);
    }
}
