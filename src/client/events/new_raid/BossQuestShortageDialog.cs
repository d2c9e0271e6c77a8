/*
 * Creates the bell shortage dialog from its prefab, or gives null without a parent. BringIn writes
 * a log entry and calls back at once, so the caller carries on without waiting.
 */
namespace Veylorn;

/// <summary>Tells where to find more bells.</summary>
[Unbuilt("the dialog")]
public sealed partial class BossQuestShortageDialog : Component
{
    public static BossQuestShortageDialog? Create(SceneObject? parent) =>
        parent ? Resources.Instantiate<BossQuestShortageDialog>("2D/Prefab/NetEvent/Raid/NewRaid/NewRaidShortageDialog", parent) : null;

    public void Initialize() { }

    public void BringIn(NewRaidEvent? raidEvent, Action? callback)
    {
        Log.Unbuilt();
        // Runs before BringIn returns, so the caller's state must be ready beforehand.
        callback?.Invoke();
    }

    public void Dismiss(bool destroy) => Object.Destroy();
}
