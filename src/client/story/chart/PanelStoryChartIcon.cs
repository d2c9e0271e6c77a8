/*
 * Draws one node of the chart from its rows, one hero to a row. Initialize sets what stays fixed
 * and ends in UpdateData, which rebuilds the hero icons, lines and next mark for a filter and can
 * be called again when it changes. For the walking scene HideHeroes takes heroes away and may make
 * the node look closed, and PlayFlash opens it again. A touch passes the rows to the owning map.
 */
using static Veylorn.StoryFrame;
using Filter = Veylorn.PanelHeroRefineWindow.CallBackType;

namespace Veylorn;

/// <summary>A node of the chart: its place, its marks, the heroes who stand there and the lines of those who have gone on.</summary>
public sealed partial class PanelStoryChartIcon : Component
{
    enum Boss { None, BigAndTown, SmallAndTown, BothAndTown, Big, Small, Both }

    const float LargeScale = 1.2f;
    const int HeroesInRow = 3;

    [Ui] SceneObject _nullIcon, _nullScale, _nullActive, _nullInactive, _bigEnemy, _smallEnemy;
    [Ui] Grid _gridCharaIcon;
    [Ui] StoryChartRewardIcon _storyChartRewardIcon;
    [Ui] StoryNextIcon _storyNextIcon;
    [Ui] PanelStoryChartDifficulty m_panelStoryChartDifficulty;

    readonly List<PanelV3CharaIcon> _charaIconList = [];
    PanelChartMap _owner;
    QuestTreeData[] _questTreeDataList;

    public StoryNextIcon NextMark => _storyNextIcon;

    /// <summary>
    /// Rows must not be empty: the first one gives the place, art, boss, size, pub and destiny for
    /// the whole node. Being open, treasure and progress are taken from the rows together.
    /// </summary>
    public void Initialize(PanelChartMap owner, QuestTreeData[] rows, Filter filter)
    {
        (_owner, _questTreeDataList) = (owner, rows);
        var (first, boss) = (rows[0], (Boss)rows[0].boss);
        Object.LocalPosition = PanelChartMap.PlaceOf(first);
        ShowOpen(rows.Any(row => row.IsActive()));
        // Values below Big, None among them, draw the place's own art; from Big on the enemies
        // stand there without it.
        if (boss < Boss.Big)
            MapIconItem.CreateLocalArt(first.icon, _nullIcon);
        _bigEnemy.Active = boss is Boss.BigAndTown or Boss.BothAndTown or Boss.Big or Boss.Both;
        _smallEnemy.Active = boss is Boss.SmallAndTown or Boss.BothAndTown or Boss.Small or Boss.Both;
        // The pub mark depends on the first row alone, while an unfinished row anywhere in the
        // node is enough for the treasure mark.
        _storyChartRewardIcon.Initialize(pub: first.pub != 0 && !first.IsAllFinished(), treasure: rows.Any(row => row.treasure != 0 && !row.IsAllFinished()), first.destiny != 0);
        m_panelStoryChartDifficulty.SetProgressInfo(PanelChartMap.ProgressIconType.Mini, PanelChartMap.GetProgressInfo(rows));
        if (first.size == 1)
            _nullScale.LocalScale = new(LargeScale, LargeScale, 1);
        UpdateData(filter);
    }

    void ShowOpen(bool isOpen) => (_nullActive.Active, _nullInactive.Active) = (isOpen, !isOpen);

    public void UpdateData(Filter filter)
    {
        // A null list counts as no heroes, and a hero listed twice gets one icon.
        var heroes = DataManager.questTree.GetLastHeroList(_questTreeDataList, filter)?.Distinct().ToArray() ?? [];
        // The old icons are destroyed at once, so that the grid below arranges only the new ones.
        _charaIconList.ForEach(icon => icon.Object.DestroyNow());
        _charaIconList.Clear();
        _charaIconList.AddRange(heroes.Select((hero, i) => CreateCharaIcon(_gridCharaIcon.Object, hero, i, isMarked: true)));
        _gridCharaIcon.Reposition();
        CreateLines(filter);
        // Takes the first row with quests that belongs to a hero standing here and passing the
        // filter. Rows whose quests include NextDelivery are passed over; with no row left the
        // mark is given null.
        _storyNextIcon.Initialize(heroes.Where(hero => PanelHeroRefineWindow.IsHeroConcerned(filter, hero))
            .SelectMany(hero => _questTreeDataList.Where(row => row.hero_id == hero))
            .FirstOrDefault(row => row.quest_ary is { Length: > 0 } quests && !quests.Contains(QuestTreeData.NextDelivery)));
    }

    static PanelV3CharaIcon CreateCharaIcon(SceneObject parent, int hero, int index, bool isMarked)
    {
        var icon = Resources.Instantiate<PanelV3CharaIcon>("2D/Prefab/Map/Ver3/Panel_V3CharaIcon", parent)!;
        icon.Object.Name = $"{index:D3}_V3CharaIcon";
        // The last argument is 3, 4, 5 for the first three icons and 0, 1, 2 for the next three:
        // it rises along a row and falls by three from row to row.
        icon.Initialize(null, hero, isMarked, HeroesInRow + index % HeroesInRow - HeroesInRow * (index / HeroesInRow));
        return icon;
    }

    /// <summary>Before the heroes have walked here. A node that only they open looks closed meanwhile.</summary>
    public void HideHeroes(List<int> heroes)
    {
        // The icons are hidden, not removed; UpdateData makes them anew.
        foreach (var icon in _charaIconList.Where(icon => heroes.Contains(icon.hero_id)))
            icon.Object.Active = false;
        _gridCharaIcon.Reposition();
        // Counts the heroes who can play here at all, not those passed in. With two or more the
        // node keeps its open look.
        if (_questTreeDataList.SelectMany(PlayingHeroes).Distinct().Count() <= 1)
            ShowOpen(false);
    }

    static List<int> PlayingHeroes(QuestTreeData row)
    {
        // Before the last chapter a gathering row counts all its active heroes, any other row its
        // own hero if active.
        if (row.story < daQuestTree.V3_LAST_STORY_NO)
            return row.is_gathering ? row.GetActiveHeroList() : row.IsActive() ? [row.hero_id] : [];
        // In the last chapter activity is not asked: heroes 0 and 1 need the last story to be
        // reached, the others need their own main story complete.
        var isOpen = row.hero_id <= 1 ? DataManager.questTree.IsReachedLastStory() : DataManager.quest.V3MainConstantData.IsMainStoryComplete(row.hero_id);
        return isOpen ? [row.hero_id] : [];
    }

    public void PlayFlash()
    {
        Sound("SE_CHART_OPEN");
        // Undoes the closed look that HideHeroes may have given; the hidden heroes are not brought
        // back here.
        ShowOpen(true);
        OneShotEffect.Play("StoryChart/StoryChartIconEff", Object);
    }

    public Wait PlayClear()
    {
        Sound("SE_CHART_CLEAR");
        var effect = OneShotEffect.Play("StoryChart/StoryChartIconClear", Object);
        // The wait ends when the effect object no longer exists, so the caller can go on after the
        // animation.
        return Wait.For(() => !effect);
    }

    void OnTouch()
    {
        Sound("SE_TOUCH");
        // Inactive rows are handed over too, and whether the node is open is not checked here.
        _owner.OnTouchIcon(_questTreeDataList);
    }
}
