namespace Veylorn;

/// <summary>The rows on the book's right page. They are kept and filled anew from list to list.</summary>
public sealed class StoryMenuList : Component
{
    const float Middle = 14, MiddleBesideIcons = -16;

    [Ui] ScrollView _panelMenuList;
    [Ui] Grid _grid;
    [Ui] ScrollBar _scrollBar;
    [Ui] SceneObject _empty;

    readonly List<StoryMenuItem> _menuItems = [];
    readonly List<Label> _labelItems = [];
    int _count, _labelCount;
    bool _hideScrollBar;

    public IEnumerable<StoryMenuItem> Items => _menuItems.Take(_count);
    public float ScrollValue => _scrollBar.Value;

    public StoryMenuItem? this[int index] => index >= 0 && index < _count ? _menuItems[index] : null;

    /// <summary>Begins a list; <see cref="Add"/> brings its rows and <see cref="Finish"/> shows them.</summary>
    public void Begin() => _count = _labelCount = 0;

    /// <summary>A heading above the rows that follow.</summary>
    public void AddLabel(string text)
    {
        if (_labelCount == _labelItems.Count)
            _labelItems.Add(Resources.Instantiate<Label>("2D/Prefab/Option/Ver3/StoryMenuLabel", _grid.Object)!);
        var label = _labelItems[_labelCount++];
        // The grid sorts by name.
        (label.Object.Name, label.Object.Active, label.Text) = (_count == 0 ? "Label" : $"MainMenuItem_{_count - 1:D3}_Label", true, text);
    }

    /// <remarks>A page keeps to one kind of row.</remarks>
    public T Add<T>(PanelScenarioBase page, bool isSelectableItem = false) where T : StoryMenuItem
    {
        if (_count == _menuItems.Count)
        {
            var template = typeof(T) == typeof(CampMenuItem) ? "2D/Prefab/Option/Ver3/CampainMenuItem" : "2D/Prefab/Option/Ver3/MainMenuItem";
            _menuItems.Add(Resources.Instantiate<T>(template, _grid.Object)!);
        }
        var item = (T)_menuItems[_count];
        (item.Object.Name, item.Object.Active) = ($"MainMenuItem_{_count++:D3}", true);
        item.InitMenuItem(page, isSelectableItem);
        item.SetActiveBase(false);
        return item;
    }

    public void Finish(float scrollValue = 0)
    {
        foreach (var spare in _menuItems.Skip(_count).Concat<Component>(_labelItems.Skip(_labelCount)))
            spare.Object.Active = false;
        _grid.Object.LocalX = Items.Any(static item => item.HasDramaIcon) ? MiddleBesideIcons : Middle;
        _grid.Reposition();
        _empty.Active = _count == 0;
        ScrollTo(scrollValue);
        _scrollBar.Object.Parent!.Active = !_hideScrollBar && _panelMenuList.ShouldMoveVertically;
    }

    public void ScrollTo(float value)
    {
        _panelMenuList.StopSpring();
        _panelMenuList.InvalidateBounds();
        _panelMenuList.SetPosition(new(0, _panelMenuList.ShouldMoveVertically ? value : 0));
    }

    /// <summary>Brings a row near the top, where the one after it is seen too.</summary>
    public void SetFocus(int index)
    {
        if (index <= 2 || !_panelMenuList.ShouldMoveVertically)
            return;
        _panelMenuList.MoveRelative(new(0, _grid.CellHeight * (index - 1) - 10, 0));
        _panelMenuList.RestrictWithinBounds(instant: true);
    }

    /// <summary>For good: the book only shows something, and nobody scrolls.</summary>
    public void HideScrollBar() => (_hideScrollBar, _scrollBar.Object.Parent!.Active) = (true, false);
}
