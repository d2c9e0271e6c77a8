namespace Veylorn;

/// <summary>The row of the fourth story's areas; it scrolls when there are more than fit.</summary>
public sealed class PanelV4MainStoryList : Component
{
    const int CardsInView = 3;

    [Ui] Grid _gridList;
    [Ui] ScrollView _scrollPanel;
    [Ui] ClipPlayer _animIn;

    readonly List<SelectMainStoryItemV4> _mainSelectItems = [];

    /// <param name="clearedArea">The area whose end is about to be celebrated.</param>
    public void CreateMainStoryList(int? clearedArea)
    {
        var areas = DataManager.quest.GetActiveV4AreaList();
        if (DataManager.v4QuestRoute.IsV4MainPrologueCleared() && DataManager.config.IsShowV4MainComingSoon())
            areas.Add(SelectMainStoryItemV4.ComingSoonAreaId);
        foreach (var area in areas)
        {
            var card = Resources.Instantiate<SelectMainStoryItemV4>(V4MainStorySelectManager.Folder + "SelectMainItemV4", _gridList.Object)!;
            card.Object.Name = $"SelectMainItemV4_{area:D4}";
            card.Initialize(area, isCelebrated: area == clearedArea);
            _mainSelectItems.Add(card);
        }
        _gridList.Reposition();
        if (_scrollPanel.Enabled = areas.Count > CardsInView)
        {
            var first = clearedArea ?? (DataManager.v4EventBadge.GetFirstViewAreaId() is > 0 and var badge ? badge : LocalSettings.GetInt(PanelV4Map.PlayerPrefsV4LastAreaID));
            _scrollPanel.SetPosition(new(Math.Max(areas.IndexOf(first), 0) / (areas.Count - 1f), 0));
        }
        if (clearedArea is null)
            _animIn.Play();
    }

    public void ShowClearIcon(int areaId) => _mainSelectItems.Find(card => card.AreaId == areaId)?.ShowComplete();
}
