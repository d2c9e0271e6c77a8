/*
 * Answers the quest list's calls without a town: no window is ever reported open, and the other
 * calls only log, changing no state.
 */
namespace Veylorn;

/// <summary>The town of an event area.</summary>
[Unbuilt("the panel")]
public sealed partial class PanelEventArea : Component, IQuestListEffects
{
    public bool IsDispWindow() => false;
    public void OnClickBack() => Log.Unbuilt();
    public void SetScroll(QuestDigest quest) => Log.Unbuilt();
    public void SetArrowActive(QuestDigest quest, bool active) => Log.Unbuilt();
    public void PlayArrowEffect(QuestDigest quest) => Log.Unbuilt();
}
