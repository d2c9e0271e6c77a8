/*
 * Shows one node from all the tree rows that share its cell and area. Initialize sets what depends
 * on the rows alone and ends with UpdateData, which a change of filter calls again to rebuild the
 * heroes, their lines and the next mark together. The progress effect works on top of that: it
 * hides and shows heroes, closes the node and opens it again with a flash. A rebuild makes new
 * hero icons, so what was hidden before is not carried over.
 */
using Filter = Veylorn.PanelHeroRefineWindow.CallBackType;

namespace Veylorn;

/// <summary>A node of the chart: its place, its marks, the heroes who stand there and the lines of those who have gone on.</summary>
public sealed partial class PanelStoryChartIcon : Component
{
    public enum EffectType { Clear, Flash, Num }

    const float LargeScale = 1.2f;
    const int HeroesInRow = 3;

    [Ui] SceneObject _nullBillboard, _nullIcon, _nullScale, _nullActive, _nullInactive;
    [Ui] StoryChartEnemyIcon _storyChartEnemyIcon;
    [Ui] Grid _gridCharaIcon;
    [Ui] Sprite _sandbank;
    [Ui] StoryChartRewardIcon _storyChartRewardIcon;
    [Ui] StoryNextIcon _storyNextIcon;
    [Ui] PanelStoryChartDifficulty m_panelStoryChartDifficulty;

    readonly List<PanelV3CharaIcon> _charaIconList = [];
    /// <summary>
    /// One slot for each kind before Num, which serves as the count and must not be played.
    /// </summary>
    readonly OneShotEffect?[] _nullEffect = new OneShotEffect?[(int)EffectType.Num];
    PanelChartMap _owner;
    QuestTreeData[] _questTreeDataList;

    public QuestTreeData[] questTreeDataList => _questTreeDataList;
    public bool HasOpened => _questTreeDataList.Any(row => row.IsActive());
    public bool IsPlayingAnimation => _storyNextIcon.IsPlayingAnimation;

    public void SetNextInactive() => _storyNextIcon.SetAllInactive();
    public void PlayNextAnimation() => _storyNextIcon.PlayAnimation();
    public bool IsPlayEffect(EffectType kind) => _nullEffect[(int)kind];

    /// <summary>A gathering's quest is every hero's.</summary>
    public bool IsContain(int quest, int hero) =>
        _questTreeDataList.Any(row => row.quest_ary?.Contains(quest) == true && (row.hero_id == hero || row.is_gathering && quest >= 0));

    public void Initialize(PanelChartMap owner, QuestTreeData[] rows, Filter filter)
    {
        (_owner, _questTreeDataList) = (owner, rows);
        // The first row speaks for the whole node in place, art, boss and size; treasure and
        // progress are taken from all rows.
        var (first, boss) = (rows[0], (StoryChartEnemyIcon.Type)rows[0].boss);
        Object.LocalPosition = PanelChartMap.PlaceOf(first);
        owner.Billboard(_nullBillboard);
        ShowOpen(HasOpened);
        // None and the three AndTown types lie below Big, so these get the place's art, while Big,
        // Small and Both show the boss without it. The test depends on the order of that enum.
        if (boss < StoryChartEnemyIcon.Type.Big)
            MapIconItem.CreateLocalArt(first.icon, _nullIcon);
        _storyChartEnemyIcon.Initialize(boss);
        // The treasure stays as long as one row that has any is unfinished, whereas the tavern
        // depends on the first row alone.
        var hasTreasure = rows.Any(row => row.treasure != 0 && !row.IsAllFinished());
        _storyChartRewardIcon.Initialize(pub: first.pub != 0 && !first.IsAllFinished(), hasTreasure, destiny: first.destiny != 0);
        m_panelStoryChartDifficulty.SetProgressInfo(PanelChartMap.ProgressIconType.Mini, PanelChartMap.GetProgressInfo(rows));
        if (first.size == 1)
            _nullScale.LocalScale = new(LargeScale, LargeScale, 1);
        UpdateData(filter);
    }

    void ShowOpen(bool isOpen) => (_nullActive.Active, _nullInactive.Active) = (isOpen, !isOpen);

    public void UpdateData(Filter filter)
    {
        // No answer counts as no heroes, and a hero who is listed twice gets one icon.
        var heroes = DataManager.questTree.GetLastHeroList(_questTreeDataList, filter)?.Distinct().ToArray() ?? [];
        // The old icons have to be gone before PlaceHeroes lays out the same grid.
        _charaIconList.ForEach(icon => icon.Object.DestroyNow());
        _charaIconList.Clear();
        _charaIconList.AddRange(heroes.Select((hero, i) => CreateCharaIcon(_gridCharaIcon.Object, hero, i, isMarked: true)));
        PlaceHeroes();
        CreateLines(filter);
        // The mark takes the first row, in the order of the heroes, whose hero passes the filter
        // and whose quests exist without NextDelivery among them. If there is none, the null hides
        // both marks.
        _storyNextIcon.Initialize(heroes.Where(hero => PanelHeroRefineWindow.IsHeroConcerned(filter, hero))
            .SelectMany(hero => _questTreeDataList.Where(row => row.hero_id == hero))
            .FirstOrDefault(row => row.quest_ary is { Length: > 0 } quests && !quests.Contains(QuestTreeData.NextDelivery)));
    }

    /// <summary>They stand beside the place, on ground as large as they need.</summary>
    void PlaceHeroes()
    {
        _gridCharaIcon.Reposition();
        // Hidden heroes take no ground. Two heroes need a width of 46 + 2 * 38 = 122 and a height
        // of 64; five need 160, as the width stops growing at three, and 108 for the second row.
        var shown = _charaIconList.Count(static icon => icon.Object.Active);
        _sandbank.Object.Active = shown > 0;
        (_sandbank.Width, _sandbank.Height) = (46 + 38 * Math.Min(shown, HeroesInRow), shown > HeroesInRow ? 108 : 64);
    }

    static PanelV3CharaIcon CreateCharaIcon(SceneObject parent, int hero, int index, bool isMarked)
    {
        var icon = Resources.Instantiate<PanelV3CharaIcon>("2D/Prefab/Map/Ver3/Panel_V3CharaIcon", parent)!;
        icon.Object.Name = $"{index:D3}_V3CharaIcon";
        // The last argument rises along a row and falls by three from row to row: indices 0 to 2
        // give 3, 4, 5, and indices 3 to 5 give 0, 1, 2.
        icon.Initialize(null, hero, isMarked, HeroesInRow + index % HeroesInRow - HeroesInRow * (index / HeroesInRow));
        return icon;
    }

    /// <summary>Heroes are hidden until they have walked here. A node that only they open looks closed until its flash.</summary>
    public void SetCharaIconActive(List<int> heroes, bool show)
    {
        foreach (var icon in _charaIconList.Where(icon => heroes.Contains(icon.hero_id)))
            icon.Object.Active = show;
        // Comes after the switch, since the ground is measured by the heroes now visible.
        PlaceHeroes();
        // Where two or more heroes can play, the node stays open even with nobody in sight.
        if (GetPlayableHeroNum(_questTreeDataList) <= 1 && !_charaIconList.Exists(static icon => icon.Object.Active))
            ShowOpen(false);
    }

    static int GetPlayableHeroNum(QuestTreeData[] rows) => rows.SelectMany(PlayingHeroes).Distinct().Count();

    /// <summary>
    /// The last chapter is tested first, so there even a gathering counts for its own hero alone,
    /// and the row's IsActive is not asked.
    /// </summary>
    static List<int> PlayingHeroes(QuestTreeData row) =>
        row.story >= daQuestTree.V3_LAST_STORY_NO ? IsLastStoryOpen(row) ? [row.hero_id] : []
        : row.is_gathering ? row.GetActiveHeroList()
        : row.IsActive() ? [row.hero_id] : [];

    /// <summary>
    /// Ids up to 1 go by the tree's own answer; any other hero must have completed the main story.
    /// </summary>
    static bool IsLastStoryOpen(QuestTreeData row) =>
        row.hero_id <= 1 ? DataManager.questTree.IsReachedLastStory() : DataManager.quest.V3MainConstantData.IsMainStoryComplete(row.hero_id);

    public void PlayEffect(EffectType kind)
    {
        // An effect of the same kind that still runs is left alone, without a second sound.
        if (IsPlayEffect(kind))
            return;
        var isFlash = kind == EffectType.Flash;
        Sfx.Play(isFlash ? "SE_CHART_OPEN" : "SE_CHART_CLEAR");
        // The node opens before the flash starts, which ends the closed look that
        // SetCharaIconActive may have given it.
        if (isFlash)
            ShowOpen(true);
        _nullEffect[(int)kind] = OneShotEffect.Play(isFlash ? "StoryChart/StoryChartIconEff" : "StoryChart/StoryChartIconClear", _nullBillboard);
    }

    void OnTouch()
    {
        Sfx.Play("SE_TOUCH");
        _owner.OnTouchIcon(_questTreeDataList);
    }
}
