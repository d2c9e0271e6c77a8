namespace Veylorn;

/// <summary>The pieces of a group, in a scroll view. Its rows differ in height, which those of a <see cref="UIEndlessGrid"/> can't.</summary>
public sealed class InteriorLineup : Component
{
    const int Gap = 6;

    /// <summary>Tells the view how long the whole list is.</summary>
    [Ui] Widget _extent;

    readonly List<InteriorButton> _lineupButtonList = [];

    /// <summary>The upper edge of every row, with or without a button.</summary>
    readonly List<float> _lineupButtonPosYList = [];

    ScrollView _lineupScrollView;
    InteriorEntry[] _entries = [];
    Action<InteriorButton, int> _fill;
    int _firstRow;

    /// <param name="keepPosition">Stays where the player has scrolled to, as far as the new list reaches.</param>
    public void Show(InteriorEntry[] entries, Action<InteriorButton, int> fill, bool keepPosition)
    {
        _lineupScrollView = Object.GetAbove<ScrollView>()!;
        (_entries, _fill, _lineupScrollView.Panel.ClipMoved) = (entries, fill, UpdateLineupScrollViewItem);
        var displayMaxNum = (int)MathF.Ceiling(_lineupScrollView.Panel.Clip.Size.Y / (InteriorButton.NormalHeight + Gap));
        while (_lineupButtonList.Count < Math.Min(entries.Length, displayMaxNum + 1))
            _lineupButtonList.Add(Resources.Instantiate<InteriorButton>("2D/Prefab/Headquarters/Interior/Btn_InteriorGoods", Object)!);
        Refresh();
        if (keepPosition)
            _lineupScrollView.RestrictWithinBounds(instant: true);
        else
            _lineupScrollView.ResetPosition();
    }

    /// <summary>An offer that has ended meanwhile gives up its extra height.</summary>
    public void Refresh()
    {
        var y = 0;
        _lineupButtonPosYList.Clear();
        foreach (var entry in _entries)
        {
            _lineupButtonPosYList.Add(y);
            y -= InteriorButton.HeightOf(entry) + Gap;
        }
        _extent.Height = -y;
        ShowRows(ButtonDispStartIndex());
        _lineupScrollView.InvalidateBounds();
    }

    void UpdateLineupScrollViewItem(Panel panel)
    {
        if (ButtonDispStartIndex() is var first && first != _firstRow)
            ShowRows(first);
    }

    int ButtonDispStartIndex()
    {
        var (center, size) = _lineupScrollView.Panel.Clip;
        var (viewTop, first) = (center.Y + size.Y / 2 - Object.LocalY, 0);
        while (first < _entries.Length - _lineupButtonList.Count && _lineupButtonPosYList[first + 1] >= viewTop)
            first++;
        return first;
    }

    /// <summary>A row keeps its button for as long as it is in view, so none changes under the finger.</summary>
    void ShowRows(int first)
    {
        _firstRow = first;
        for (var row = first; row < first + _lineupButtonList.Count; row++)
        {
            var button = _lineupButtonList[row % _lineupButtonList.Count];
            button.Object.Active = row < _entries.Length;
            if (!button.Object.Active)
                continue;
            _fill(button, row);
            button.Object.LocalY = _lineupButtonPosYList[row] - (InteriorButton.HeightOf(_entries[row]) + Gap) / 2f;
        }
    }
}
