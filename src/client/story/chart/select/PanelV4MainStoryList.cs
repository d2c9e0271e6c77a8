/*
 * Builds the cards of the fourth story's areas and decides where the row first stands. Create
 * picks the template by list type, and CreateMainStoryList must follow it, once for each panel,
 * because the cards are added to a list that is not emptied. ShowClearIcon later finds a card by
 * its area, in the row or beside it, and has it stamped.
 */
using static Veylorn.V4QuestRouteData;

namespace Veylorn;

/// <summary>The row of the fourth story's areas; it scrolls when there are more than fit.</summary>
public sealed class PanelV4MainStoryList : Component
{
    /// <summary>The last of them keeps the last area in sight, beside the row.</summary>
    public enum ListType { Prologue, AllList, FixLastWorld }

    /// <summary>
    /// Indexed by ListType, so both must keep the same order.
    /// </summary>
    static readonly string[] Templates = ["Panel_SelectWorld", "Panel_SelectWorld", "Panel_SelectWorldWithFixArea"];

    [Ui] Grid _gridList;
    [Ui] ScrollView _scrollPanel;
    [Ui] ClipPlayer _animIn;
    [Ui(Optional = true)] SceneObject? _nullFix;

    readonly List<SelectMainStoryItemV4> _mainSelectItems = [];
    SelectMainStoryItemV4? _fixedSelectItem;
    ListType _listType;

    public static PanelV4MainStoryList Create(SceneObject parent, ListType listType)
    {
        var list = Resources.Instantiate<PanelV4MainStoryList>(V4MainStorySelectManager.Folder + Templates[(int)listType], parent)!;
        list._listType = listType;
        return list;
    }

    /// <param name="clearedArea">The area whose end is about to be celebrated.</param>
    public void CreateMainStoryList(int? clearedArea)
    {
        var areas = DataManager.quest.GetActiveV4AreaList();
        if (_listType != ListType.Prologue && DataManager.config.IsShowV4MainComingSoon())
            areas.Add(SelectMainStoryItemV4.ComingSoonAreaId);
        if (_listType == ListType.FixLastWorld)
        {
            // Taken out of the row so that the last area cannot appear twice; if it is not there,
            // Remove does nothing.
            areas.Remove(V4LastAreaID);
            _fixedSelectItem = CreateCard(V4LastAreaID, _nullFix!);
        }
        _mainSelectItems.AddRange(areas.Select(area => CreateCard(area, _gridList.Object)));
        _gridList.Reposition();
        // Five cards 300 wide need 1500 and scroll in a view of 1280; four need 1200 and stay
        // still.
        _scrollPanel.Enabled = areas.Count * _gridList.CellWidth > _scrollPanel.Panel.Clip.Size.X;
        if (_scrollPanel.Enabled)
            SetFirstViewArea(clearedArea);
        if (clearedArea is null)
            _animIn.Play();

        SelectMainStoryItemV4 CreateCard(int area, SceneObject parent)
        {
            var card = Resources.Instantiate<SelectMainStoryItemV4>(V4MainStorySelectManager.Folder + "SelectMainItemV4", parent)!;
            card.Object.Name = $"SelectMainItemV4_{area:D4}";
            card.Initialize(area, isCelebrated: area == clearedArea);
            return card;
        }
    }

    /// <summary>
    /// The celebrated area goes first, then the badge's if its id is above 0, then the one saved in
    /// the settings.
    /// </summary>
    void SetFirstViewArea(int? clearedArea) =>
        FocusOnArea(clearedArea ?? (DataManager.v4EventBadge.GetFirstViewAreaId() is > 0 and var badge ? badge : LocalSettings.GetInt(PanelV4Map.PlayerPrefsV4LastAreaID)));

    /// <summary>
    /// Turns the card's index into a share of the way: the third of five gives 2 / 4 = 0.5. An area
    /// without a card gives -1, which is raised to 0, the start.
    /// </summary>
    void FocusOnArea(int areaId) =>
        _scrollPanel.SetPosition(new(Math.Max(_mainSelectItems.FindIndex(card => card.AreaId == areaId), 0) / (_mainSelectItems.Count - 1f), 0));

    public void ShowClearIcon(int areaId) => _mainSelectItems.Append(_fixedSelectItem).FirstOrDefault(card => card?.AreaId == areaId)?.ShowComplete();
}
