/*
 * Groups the quest tree's rows into nodes by cell and area and shows them on a layer that scrolls.
 * Initialize must run first: it sizes the slots, sets the drag range, builds the lasting roads and
 * signs, and moves to the quest in focus. After that OnLate compares the layer's Y with _shownY,
 * and Follow makes or ends icons and row roads as they cross the edges of their bands. A drag or a
 * tween therefore needs only to move the layer, while UpdatePos calls Follow at once.
 */
using System.Numerics;
using static Veylorn.StoryFrame;
using Filter = Veylorn.PanelHeroRefineWindow.CallBackType;

namespace Veylorn;

/// <summary>Lays the third story out as a chart that scrolls upwards. Of a long story only the nodes near the view exist.</summary>
public sealed partial class PanelChartMap : Component
{
    public const int Pitch = 200, ChapterGap = 100;

    /// <summary>
    /// The icons' band is 9 * 200 = 1800 high, the roads' 7 * 200 = 1400. A chart with no more
    /// pieces than the NUM constants skips the band test and keeps them all.
    /// </summary>
    const int ITEM_COLS = daQuestTree.COLS_NUM, ITEM_ROWS = 9, ITEM_NUM = ITEM_COLS * ITEM_ROWS, LINE_ITEM_ROWS = 7, LINE_ITEM_NUM = LINE_ITEM_ROWS;

    /// <summary>Counted from the scrolled layer's origin: where the node in focus lies, and the tops of the bands in which nodes and roads exist.</summary>
    const float FocusY = -300, MAX_Y = 1000, LINE_MAX_Y = 600;

    [Ui] SceneObject _nullParentObj, _nullDragObj, _grid, _gridLineBase, _gridRegion;
    [Ui] DragHandle _dragObject;
    [Ui] PositionTween _slide;

    PanelStoryChart _panelStoryChart;
    /// <summary>
    /// One entry for each node, ordered by cell and then area. _itemList runs parallel to it, with
    /// null for a node that has no icon now.
    /// </summary>
    QuestTreeData[][] _activeList = [];
    PanelStoryChartIcon?[] _itemList = [];
    /// <summary>
    /// Indexed by cell. Cells count from 1, so slot 0 stays empty.
    /// </summary>
    PanelChartLineBase?[] _lineBaseList = [];
    Filter _filter = Filter.All;
    float _shownY = float.NaN;

    public bool isTween { get; private set; }

    static MasterQuestTreeData Tree => DataManager.questTree.masterData;

    /// <summary>
    /// Cell 5 of story 2 lies at 200 * 4 + 100 * 1 = 900. A missing row counts as the bottom of the
    /// chart.
    /// </summary>
    public static float GetPosY(QuestTreeData? row) => row is null ? 0 : Pitch * (row.cell - 1) + ChapterGap * (row.story - 1);
    public static Vector3 PlaceOf(QuestTreeData row) => new(Pitch * row.area_id, GetPosY(row), 0);

    public void SetPanelActive(bool show) => _nullParentObj.Active = show;
    public void ResetPress() => _dragObject.Stop();

    public void Initialize(PanelStoryChart screen)
    {
        _panelStoryChart = screen;
        InitializeCamera();
        _activeList =
        [
            .. Tree.quest_tree.GroupBy(row => (row.cell, row.area_id)).OrderBy(node => node.Key).Select(node => node.ToArray())
                .Where(node => node[0].story <= daQuestTree.V3_LAST_STORY_NO),
        ];
        _itemList = new PanelStoryChartIcon?[_activeList.Length];
        _lineBaseList = new PanelChartLineBase?[Tree.GetCellMax()];
        var top = GetPosY(Tree.GetCellMaxData());
        // The layer sinks as the view climbs: at FocusY the lowest row is in focus, at FocusY -
        // top the highest. A top of 3000 lets it move between -300 and -3300.
        _dragObject.Area = new(0, FocusY - top, 0, FocusY);
        for (var column = 0; column < ITEM_COLS; column++)
        {
            Put<PanelChartLineBase>("Panel_ChartLineBase", _gridLineBase, new(Pitch * column, -ChapterGap, 0)).InitializeVertical((int)top + (int)MAX_Y);
            Put<Sprite>("Panel_StoryChartIconRegion", _gridRegion, new(Pitch * column, 0, 0)).SpriteName = $"Story_Icon03_{column + 1:D2}";
        }
        // The nodes are in order of cell, so the one kept for each story is its lowest, and the
        // sign stands where the chapter begins.
        foreach (var first in _activeList.Select(node => node[0]).DistinctBy(row => row.story))
        {
            var number = Put<Panel>("Panel_StoryNumber", _gridLineBase, new(-115, GetPosY(first), 0)).Object;
            number.GetBelow<Label>()!.Text = $"第{first.story}章";
            Billboard(number);
            if (first.story > 1)
                Put<Sprite>("Panel_StoryBorder", _gridLineBase, new(2 * Pitch, GetPosY(first) - ChapterGap, 0));
        }
        var focus = FocusQuest();
        // What lies beyond the last chapter is not on the chart.
        var row = focus is null ? null : Tree.GetData(focus.hero, focus.quest_id);
        // A null row makes the comparison false, and GetPosY then answers 0, so without a focus
        // the chart opens at the bottom.
        UpdatePos(row?.story > daQuestTree.V3_LAST_STORY_NO ? 0 : GetPosY(row));
    }

    static T Put<T>(string template, SceneObject parent, Vector3 at) where T : Component
    {
        var made = Create<T>(template, parent);
        made.Object.LocalPosition = at;
        return made;
    }

    /// <summary>
    /// With the flag set the saved quest id decides alone, even if it has no digest. Otherwise the
    /// last played hero's main quest comes first, then that of the first hero who has one, then the
    /// digest in the highest cell.
    /// </summary>
    QuestDigest? FocusQuest()
    {
        var quests = DataManager.quest;
        if (DataManager.clientData.questUpdateStoryChart)
            return quests.findDigest(LocalSettings.GetInt("LastMainQuest"));
        return quests.GetLastMainQuest(daQuest.GetLastPlayedHeroType(daQuest.HeroTypes))
            ?? daQuest.HeroTypes.Select(quests.GetLastMainQuest).FirstOrDefault(quest => quest is not null)
            ?? _activeList.SelectMany(node => node).Where(row => row.GetQuestDigest() is not null).MaxBy(row => row.cell)?.GetQuestDigest();
    }

    /// <summary>
    /// Follow runs here and not in the next OnLate, so the icons around the new place exist when
    /// the call returns. A y of 900 puts the layer at -1200.
    /// </summary>
    void UpdatePos(float y)
    {
        _dragObject.Stop();
        _nullDragObj.LocalY = FocusY - y;
        Follow();
    }

    /// <summary>
    /// A story that is not on the chart leads to the bottom.
    /// </summary>
    public void SelectStory(int story) => UpdatePos(GetPosY(Array.Find(_activeList, node => node[0].story == story)?[0]));

    /// <summary>
    /// The target is held at the drag area's lower limit, so Initialize must have set the area.
    /// isTween stays true until OnFinishedTween.
    /// </summary>
    public void PlayTweenPos(QuestTreeData row)
    {
        (_slide.From, _slide.To, isTween) = (_nullDragObj.LocalPosition, new(0, Math.Max(FocusY - GetPosY(row), _dragObject.Area!.Value.Y), 0), true);
        _slide.ResetToStart();
        _slide.PlayForward();
    }

    void OnFinishedTween() => isTween = false;

    protected override void OnLate()
    {
        if (_activeList.Length == 0)
            return;
        FitCamera();
        if (_nullDragObj.LocalY != _shownY)
            Follow();
    }

    void Follow()
    {
        // Set first, because MoveGround and IsEnableArea both reckon with it.
        _shownY = _nullDragObj.LocalY;
        MoveGround();
        for (var i = 0; i < _itemList.Length; i++)
        {
            var row = _activeList[i][0];
            // Keep answers an icon only when it has just made it, so Initialize runs once for each
            // icon. The stored filter gives a newcomer the same choice of heroes as the others.
            if (Keep(ref _itemList[i], _itemList.Length <= ITEM_NUM || IsEnableArea(row, MAX_Y, ITEM_ROWS) ? row : null, "Panel_StoryChartIcon", _grid, i) is { } icon)
                icon.Initialize(this, _activeList[i], _filter);
            // The label takes the story of a node within 100 units of the focus; if several match,
            // the last one stands. With _shownY at -1200, a node at 900 gives 900 - 1200 + 300 = 0
            // and matches.
            if (Math.Abs(GetPosY(row) + _shownY - FocusY) <= ChapterGap)
                _panelStoryChart.SetStoryLabel(row.story);
        }
        // The loop ends before the highest cell, which has no row above it to be joined with.
        for (var cell = 1; cell < _lineBaseList.Length; cell++)
        {
            var row = Tree.GetTreeData(cell);
            var isNear = _lineBaseList.Length <= LINE_ITEM_NUM || IsEnableArea(row, LINE_MAX_Y, LINE_ITEM_ROWS);
            if (Keep(ref _lineBaseList[cell], isNear ? row : null, "Panel_ChartLineBase", _gridLineBase, cell - 1) is { } line)
                line.Initialize(Tree.GetAreaList(cell), Tree.GetNextAreaList(cell));
        }
    }

    /// <summary>
    /// With _shownY at -1200 and the icons' band, rows from 400 to 2200 are in: a row at 900 lies
    /// 1300 below the top, which is within 1800.
    /// </summary>
    bool IsEnableArea(QuestTreeData? row, float top, int rows) => top - GetPosY(row) - _shownY is >= 0 and var below && below <= Pitch * rows;

    /// <summary>Makes or ends a row's piece as it enters or leaves the band. Answers the one that it has just made.</summary>
    /// <param name="row">None while it is out of the band.</param>
    T? Keep<T>(ref T? piece, QuestTreeData? row, string template, SceneObject parent, int index) where T : Component
    {
        var isWanted = row is not null;
        // When the wish and the present state agree there is nothing to do. Past this line a piece
        // is either made or ended, so an existing one is never built twice.
        if (isWanted == piece is not null)
            return null;
        piece?.Object.Destroy();
        piece = isWanted ? Put<T>(template, parent, new(0, GetPosY(row), 0)) : null;
        piece?.Object.Name = $"{index:D3}_{typeof(T).Name}";
        return piece;
    }

    public void OnTouchIcon(QuestTreeData[] node) => _panelStoryChart.ShowStoryChartDetailWindow(node);

    public void RefineHeroType(Filter filter)
    {
        // Kept for the icons that Follow makes later; those that exist are updated below.
        _filter = filter;
        foreach (var icon in _itemList)
            icon?.UpdateData(filter);
    }
}
