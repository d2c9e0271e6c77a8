namespace Veylorn;

/// <summary>A window of filter groups, one below the other. It is as high as they need, and scrolls when that is too much.</summary>
public sealed class FilterGroupStack : Component
{
    const int DefBaseWindowHeight = 496, Margins = 50, Gap = 8;

    [Ui] Sprite _baseWindow;
    [Ui] ScrollView _scrollView;
    [Ui] SceneObject _scrollBar;

    readonly List<FilterGroupView> _groups = [];

    /// <param name="single">At most one of its buttons is on.</param>
    /// <param name="showsItems">The values are items, and the buttons show them.</param>
    public FilterGroupView Add(string title, IEnumerable<KeyValuePair<int, string>> buttons, int columns, bool single = false, bool showsItems = false)
    {
        var group = Resources.Instantiate<FilterGroupView>("2D/Prefab/Party/Ver3/FilterGroup", _scrollView.Object)!;
        group.Initialize(title, columns);
        group.Buttons.Initialize(buttons, single, resizeByGrid: true, showsItems,
            showsItems ? "2D/Prefab/Party/Ver3/PresentItemFilterSelectItem" : FilterSelItem.TemplatePath);
        _groups.Add(group);
        return group;
    }

    /// <summary>Buttons whose values count up.</summary>
    public FilterGroupView Add(string title, int firstValue, IEnumerable<string> texts, int columns, bool single = false) =>
        Add(title, texts.Select((text, i) => KeyValuePair.Create(firstValue + i, text)), columns, single);

    public void ClearAll()
    {
        foreach (var group in _groups)
        {
            group.Buttons.SetResetAll();
            group.IsSwitchedOn = false;
        }
    }

    public void AdjustWindowSize()
    {
        var bottom = 0;
        foreach (var group in _groups)
        {
            group.Object.LocalY = -bottom;
            if (group.Arrange() is var height && group.Object.Active)
                bottom += height + Gap;
        }
        _baseWindow.Height = Math.Min(DefBaseWindowHeight, bottom + Margins);
        _scrollBar.Active = bottom + Margins > DefBaseWindowHeight;
        _scrollView.ResetPosition();
    }
}
