/*
 * Sets a row of difficulty sprites from the progress values and closes the gaps left by hidden
 * ones.
 */
using static Veylorn.PanelChartMap;

namespace Veylorn;

/// <summary>One mark for each difficulty that a node offers.</summary>
public sealed class PanelStoryChartDifficulty : Component
{
    [Ui] Grid _grid;
    [Ui] Sprite[] _iconSprites;

    public void SetProgressInfo(ProgressIconType iconType, QuestProgress[] values)
    {
        foreach (var (i, sprite) in _iconSprites.Index())
        {
            // Values are matched by position, so there must be at least as many as sprites. None
            // hides the mark.
            sprite.Object.Active = values[i] != QuestProgress.None;
            // The second sprite in the dialog with progress value 2 becomes
            // Story_Difficulty02b_02; on the chart the letter is a.
            if (sprite.Object.Active)
                sprite.SpriteName = $"Story_Difficulty0{i + 1}{(iconType == ProgressIconType.Dialog ? 'b' : 'a')}_0{(int)values[i]}";
        }
        _grid.Reposition();
    }
}
