namespace Veylorn;

/// <summary>A grid of filter buttons, one for each entry of a table, on a backing that fits them.</summary>
public sealed class FilterButtonList : Component
{
    const int BackMargins = 40, ButtonGap = 6;

    [Ui] Grid _grid;
    [Ui(Optional = true)] Sprite? _backPanel;

    readonly OrderedDictionary<int, FilterSelItem> _itemDictionary = [];

    public Grid Grid => _grid;

    /// <param name="toggle">At most one button is on.</param>
    /// <param name="resizeByGrid">The buttons fill the grid's cells.</param>
    public void Initialize(IEnumerable<KeyValuePair<int, string>>? table, bool toggle = false, bool resizeByGrid = false,
        bool isItemTexture = false, string template = FilterSelItem.TemplatePath)
    {
        foreach (var old in _grid.Object.Children.ToArray())
            old.DestroyNow();
        _itemDictionary.Clear();
        foreach (var (index, text) in table ?? [])
        {
            var item = Resources.Instantiate<FilterSelItem>(template, _grid.Object)!;
            item.Object.Name = $"FilterItem_{_itemDictionary.Count + 1:D3}";
            item.InitializeItem(index, isSelected: false, text, resizeByGrid ? _grid.CellWidth - ButtonGap : 0, isItemTexture);
            if (toggle)
                AddToggleItem(index, item);
            else
                _itemDictionary.Add(index, item);
        }
        Object.Active = _itemDictionary.Count > 0;
        AdjustGirdTopOffset(0, 0);
    }

    /// <summary>Lets a button that stands elsewhere take part in the choice of one.</summary>
    public void AddToggleItem(int index, FilterSelItem item)
    {
        _itemDictionary.Add(index, item);
        item.SetParentObj(Object, nameof(SelectedButton), toggle: true);
    }

    /// <summary>Makes room above and below the buttons.</summary>
    public void AdjustGirdTopOffset(int offsetTop, int offsetBottom)
    {
        _grid.Object.LocalY -= offsetTop;
        _grid.Reposition();
        _backPanel?.Height = (int)Bounds.Of(_grid.Object, inactive: true).Size.Y + BackMargins + offsetTop + offsetBottom;
    }

    public void SetButtonEnable(int index) => GetItem(index)?.SetSelectState(true);

    /// <summary>Exactly these are on; null changes nothing.</summary>
    public void SetButtonEnable(List<int>? indices)
    {
        if (indices is not null)
            foreach (var (index, item) in _itemDictionary)
                item.SetSelectState(indices.Contains(index));
    }

    public void SetResetAll() => SetButtonEnable([]);
    public FilterSelItem? GetItem(int index) => _itemDictionary.GetValueOrDefault(index);
    public List<int> GetIndexList() => [.. _itemDictionary.Keys];
    public List<int> GetSelectedIndexList() => [.. _itemDictionary.Where(entry => entry.Value.IsFilterSelected()).Select(entry => entry.Key)];
    public List<string> GetSelectedItemTxtList() => GetSelectedIndexList().ConvertAll(index => _itemDictionary[index].GetFilterTxt());

    public void SelectedButton(int index)
    {
        foreach (var (other, item) in _itemDictionary)
            if (other != index)
                item.SetSelectState(false);
    }
}
