/*
 * Shows one hero's row of a node and hands that row to a callback on touch; Initialize has to run
 * before any touch, because it supplies the callback.
 */
using static Veylorn.PanelChartMap;

namespace Veylorn;

/// <summary>One of the heroes of a node, to be chosen in its window.</summary>
public sealed class StoryChartHeroIcon : Component
{
    [Ui] Picture _face, _companion;
    [Ui] SceneObject _spriteDestiny, _nullSelected;
    [Ui] PanelStoryChartDifficulty m_panelStoryChartDifficulty;

    Action<QuestTreeData> _chosen;

    public QuestTreeData questTreeData { get; private set; }

    public void Initialize(QuestTreeData row, Action<QuestTreeData> chosen)
    {
        (questTreeData, _chosen, _spriteDestiny.Active) = (row, chosen, row.destiny == 1);
        _face.ShowCharaIcon(daQuest.GetHeroCharaID(row.hero_id));
        _companion.Object.Active = row.is_accompany_hero;
        // The companion's picture is the character of hero 0, whichever hero the row belongs to,
        // and it is loaded just for accompanied rows.
        if (row.is_accompany_hero)
            _companion.ShowCharaIcon(daQuest.GetHeroCharaID(0));
        m_panelStoryChartDifficulty.SetProgressInfo(ProgressIconType.Mini, GetProgressInfo(row));
    }

    public void SetSelected(bool on) => _nullSelected.Active = on;

    void OnTouch()
    {
        // Touching the icon already selected is silent, but the callback still runs.
        if (!_nullSelected.Active)
            Sfx.Play("SE_TOUCH");
        _chosen(questTreeData);
    }
}
