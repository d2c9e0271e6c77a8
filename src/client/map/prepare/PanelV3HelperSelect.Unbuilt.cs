/*
 * Answers each Initialize at once with Decide, whatever it is given: the helper is cleared and the
 * selection goes straight to its decided state.
 */
namespace Veylorn;

/// <summary>The screen around the helper selection. Until it is built the party goes alone, at once.</summary>
[Unbuilt("the screen")]
public sealed partial class PanelV3HelperSelect : Component
{
    public PanelHelperSelect? HelperSelect => Get<PanelHelperSelect>();

    public void Initialize(PanelV3Map? owner, QuestDigest quest, int difficulty, SceneObject? root3D) => Decide();
    public void Initialize(PanelV3Map? owner, RaidInfo raid, int difficulty) => Decide();
    public void Initialize(PanelV3Map? owner, TotalWarTargetInfo target, int difficulty, SceneObject? root3D) => Decide();
    public void Initialize(PanelV3Map? owner, UzuSelectedInfo uzu, int difficulty, SceneObject? root3D) => Decide();

    void Decide()
    {
        DataManager.battle.selectedHelper = null;
        // Set after the helper is cleared, so whoever sees this state finds none; without a
        // PanelHelperSelect it is skipped.
        HelperSelect?._state = PanelHelperSelect.eHelperSelectState.Decide;
    }
}
