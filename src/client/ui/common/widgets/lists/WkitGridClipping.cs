namespace Veylorn;

/// <summary>A grid that keeps only the cells near the view active, and moves that window by one cell a frame at most.</summary>
public sealed class WkitGridClipping : Grid
{
    public Panel _targetPanel;

    public float _margin = 100;
    public int _dispNum = 10;

    List<SceneObject> _scrollList = [];
    int _currentIdx;
    bool _enableCheck, _started;

    /// <param name="isReposition">Also lays out and goes back to the beginning.</param>
    public void Initialize(bool isReposition)
    {
        _scrollList = [.. Object.Children.Order(Comparer<SceneObject>.Create(CompareByName))];
        foreach (var cell in _scrollList)
            cell.Active = true;
        if (isReposition)
        {
            Reposition();
            _targetPanel.Get<ScrollView>()?.ResetPosition();
            _currentIdx = 0;
        }
        (_enableCheck, _started) = (true, false);
    }

    public void Reset() => (_currentIdx, _enableCheck) = (0, false);

    protected override void OnFrame()
    {
        if (!_enableCheck)
            return;
        if (!_started)
        {
            // The first and the last cell always stay: they tell the scroll view how long the list is.
            for (var i = 1; i < _scrollList.Count - 1; i++)
                _scrollList[i].Active = i >= _currentIdx && i <= _currentIdx + _dispNum;
            _started = true;
        }
        var end = _currentIdx + _dispNum;
        if (_currentIdx > 0 && IsWanted(_currentIdx - 1, _currentIdx))
        {
            _scrollList[--_currentIdx].Active = true;
            if (end < _scrollList.Count - 1)
                _scrollList[end].Active = false;
        }
        else if (end + 1 < _scrollList.Count && IsWanted(end + 1, end))
        {
            _scrollList[end + 1].Active = true;
            if (_currentIdx > 0)
                _scrollList[_currentIdx].Active = false;
            _currentIdx++;
        }
    }

    /// <summary>A neighbour of the window comes in when it is near the view, and also when a fast fling has left the whole window behind.</summary>
    bool IsWanted(int neighbour, int edge) =>
        CheckClipping(_scrollList[neighbour]) || Away(_scrollList[neighbour]) < Away(_scrollList[edge]);

    /// <summary>Whether a cell lies in the view or near it.</summary>
    public bool CheckClipping(SceneObject? cell)
    {
        if (cell)
            return Away(cell) <= 0;
        DebugUtils.LogError("WkitGridClipping::CheckClipping Error!!");
        return false;
    }

    /// <summary>How far a cell is from being near the view. The grid hangs directly under the panel.</summary>
    float Away(SceneObject cell)
    {
        var (center, size) = _targetPanel.Clip;
        var place = cell.LocalPosition + Object.LocalPosition;
        return Math.Max(MathF.Abs(place.X - center.X) - (size.X + CellWidth) / 2, MathF.Abs(place.Y - center.Y) - (size.Y + CellHeight) / 2) - _margin;
    }
}
