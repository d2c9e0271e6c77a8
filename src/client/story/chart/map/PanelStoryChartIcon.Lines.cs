/*
 * Draws a line for each hero from this node to the one where that hero goes on, and lets heroes
 * walk along it. UpdateData calls CreateLines, which replaces all lines on the basis of the
 * finished quests. PlayDrawLine restarts the chosen lines and ties a party of walkers to each, and
 * OnLate then keeps every party at the tip of its line. The chart uses NextRows too, to find the
 * nodes that a quest leads to.
 */
using static Veylorn.StoryFrame;
using Filter = Veylorn.PanelHeroRefineWindow.CallBackType;

namespace Veylorn;

// The lines that lead from a finished node to the next, and the heroes who walk along them.
public sealed partial class PanelStoryChartIcon
{
    [Ui] SceneObject _nullStoryChartLineItem, _walkers;

    readonly List<StoryChartLineItem> _lineList = [];
    readonly List<(StoryChartLineItem Line, SceneObject Walkers)> _moveCharaDataList = [];

    public bool IsPlayDrawLine => _lineList.Exists(static line => line.IsPlayDrawLine);

    /// <summary>Where each hero who took part in the quest goes on.</summary>
    public static IEnumerable<(int Hero, QuestTreeData Row)> NextRows(QuestDigest quest) =>
        from hero in quest.is_gathering ? daQuest.HeroTypes : [quest.hero]
        let row = DataManager.questTree.masterData.GetData(hero, DataManager.questRoute.masterData.GetNextQuestID(hero, quest.quest_id))
        where row is { story: <= daQuestTree.V3_LAST_STORY_NO }
        /// <summary>
        /// Heroes without a next row, or whose next row lies past the last chapter, have dropped
        /// out by now.
        /// </summary>
        select (hero, row);

    void CreateLines(Filter filter)
    {
        _lineList.ForEach(line => line.Object.Destroy());
        _lineList.Clear();
        var ways = from row in _questTreeDataList
                   from quest in (row.quest_ary ?? []).Select(DataManager.quest.findDigest)
                   where quest?.IsV3Finished() == true
                   from next in NextRows(quest)
                   where PanelHeroRefineWindow.IsHeroConcerned(filter, next.Hero) && next.Row.story >= row.story && next.Row.cell != row.cell
                   from hero in daQuest.GetHeroList(row.is_gathering && next.Row.is_gathering, next.Row.is_accompany_hero, next.Hero)
                   select (hero, row, next.Row);
        // A hero gets one line, even if several finished quests offer a way; the first in the
        // order of the rows wins.
        foreach (var (hero, row, next) in ways.DistinctBy(way => way.hero))
        {
            var line = Create<StoryChartLineItem>("StoryChartLineItem", _nullStoryChartLineItem);
            line.Initialize(hero, row, next);
            _lineList.Add(line);
        }
    }

    public void SetLineActive(List<int> heroes, bool show)
    {
        foreach (var line in _lineList.Where(line => heroes.Contains(line.hero_id)))
            line.Object.Active = show;
    }

    public void PlayDrawLine(List<int> heroes)
    {
        Sfx.Play("SE_CHART_LINE");
        // Keeps a hero from walking twice. If the first line takes heroes 1 and 2 and the second
        // would take 2 and 3, the second party is only 3.
        var walking = new List<int>();
        // A line between two gatherings plays whichever heroes are asked for.
        foreach (var line in _lineList.Where(line => heroes.Contains(line.hero_id) || line.JoinsGatherings))
        {
            line.AnimateLine();
            // Nobody goes where the story doesn't go on yet.
            if (!line.nextQuestTreeData.IsActive())
                continue;
            var party = daQuest.GetHeroList(line.JoinsGatherings, line.nextQuestTreeData.is_accompany_hero, line.hero_id).Except(walking).ToList();
            walking.AddRange(party);
            var walkers = _walkers.Clone(Object);
            var grid = walkers.GetBelow<Grid>()!;
            foreach (var (i, hero) in party.Index())
                CreateCharaIcon(grid.Object, hero, i, isMarked: false);
            // Only now are all the icons of the party in the grid.
            grid.Reposition();
            _owner.Billboard(walkers);
            _moveCharaDataList.Add((line, walkers));
        }
    }

    protected override void OnLate()
    {
        // The X scale is the negated direction: 1 while the tip runs to the left, otherwise -1,
        // which mirrors the party.
        foreach (var (line, walkers) in _moveCharaDataList)
            (walkers.LocalPosition, walkers.LocalScale) = (line.GetLinePos(), new(-line.GetLineDirection(), 1, 1));
    }
}
