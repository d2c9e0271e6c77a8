/*
 * Answers the quest list's calls without a panel: no window counts as open, and the other calls go
 * to Log.Unbuilt.
 */
namespace Veylorn;

/// <summary>The town of the anomalies.</summary>
[Unbuilt("the panel")]
public sealed partial class PanelUniverseQuestArea : Component, IQuestListEffects
{
    public bool IsDispWindow() => false;
    public void Back() => Log.Unbuilt();
    public void SetScroll(QuestDigest quest) => Log.Unbuilt();
    public void SetArrowActive(QuestDigest quest, bool active) => Log.Unbuilt();
    public void PlayArrowEffect(QuestDigest quest) => Log.Unbuilt();
}
