using Veylorn.Engine;

namespace Veylorn.Desktop;

// The step at a journey's end: what was tapped is what begins.
sealed partial class PlayerSteps
{
    /// <summary>Departs, and wants to be in exactly this battle for exactly these AP.</summary>
    /// <param name="battle">As the server has begun it: "Uzu 101 for 0 AP".</param>
    void Enter(string battle)
    {
        var before = DataManager.user.player!.staminaNow;
        SetOut();
        var begun = $"{DataManager.battle.lastMode} {DataManager.battle.id} for {before - DataManager.user.player!.staminaNow} AP";
        if (begun != battle)
            throw new StageException($"This has begun: {begun}");
    }

    /// <summary>Until the quest's story or battle begins.</summary>
    void SetOut() => stage.WaitUntil(() => !TryDepart() && Scenes.Current is "Event" or "Battle" or "Battle6" && SequenceManager.IsTransitionStateNone(), what: "the quest's beginning");
}
