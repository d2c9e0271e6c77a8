namespace Veylorn;

/// <summary>
/// Keeps a window no higher than its list needs: where few rows would leave it empty, the frame closes up around them.
/// It stands on the node that holds the frame, as its first child, and the list, which may lie on a sheet; what lies
/// above and below the list moves along.
/// </summary>
public sealed class SnugWindow : Component
{
    /// <summary>What a list without rows keeps for the words that say so.</summary>
    const float LowestList = 90;

    readonly List<(SceneObject Part, float Y, int Side)> _parts = [];
    Widget _frame;
    Widget? _sheet;
    ScrollView _list;
    float _frameHeight, _sheetHeight, _listHeight, _saved;

    protected override void OnCreate()
    {
        _frame = Object.Children[0].Get<Widget>()!;
        _list = Object.Children.First(static child => child.Get<ScrollView>()).Get<ScrollView>()!;
    }

    protected override void OnLate()
    {
        if (!_list.Object.Active)
            return;
        // Whoever opens the window may have parted its room anew by now.
        if (_listHeight == 0)
            Measure();
        var margins = 2 * _list.Panel.ClipSoftness.Y;
        var saved = MathF.Floor(Math.Max(0, _listHeight - margins - Math.Max(LowestList, _list.ContentBounds.Size.Y)) / 2) * 2;
        if (saved == _saved)
            return;
        _saved = saved;
        _frame.SetSize(_frame.Width, (int)(_frameHeight - saved));
        _sheet?.SetSize(_sheet.Width, (int)(_sheetHeight - saved));
        foreach (var (part, y, side) in _parts)
            part.LocalY = y - side * saved / 2;
        _list.Panel.ClipSize = _list.Panel.ClipSize with { Y = _listHeight - saved };
        _list.ResetPosition();
    }

    void Measure()
    {
        (_frameHeight, _listHeight) = (_frame.Height, _list.Panel.Clip.Size.Y);
        var middle = _list.Object.LocalY + _list.Panel.Clip.Center.Y;
        foreach (var child in Object.Children.Skip(1))
            if (MathF.Abs(child.LocalY - middle) > _listHeight / 2)
                _parts.Add((child, child.LocalY, MathF.Sign(child.LocalY - middle)));
            else if (child.Active && child.Get<Sprite>() is { } sheet && sheet.Height >= _listHeight)
                (_sheet, _sheetHeight) = (sheet, sheet.Height);
    }
}
