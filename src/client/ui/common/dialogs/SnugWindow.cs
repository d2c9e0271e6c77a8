namespace Veylorn;

/// <summary>
/// Keeps a window no higher than its list needs: where few rows would leave it empty, the frame closes up around them.
/// It stands on the node that holds the frame, as its first child, and the list; what lies above and below the list
/// moves along.
/// </summary>
public sealed class SnugWindow : Component
{
    /// <summary>What a list without rows keeps for the words that say so.</summary>
    const float LowestList = 90;

    readonly List<(SceneObject Part, float Y, int Side)> _parts = [];
    Widget _frame;
    ScrollView _list;
    float _frameHeight, _listHeight, _saved;

    protected override void OnCreate()
    {
        var children = Object.Children;
        _frame = children[0].Get<Widget>()!;
        _list = children.First(static child => child.Get<ScrollView>()).Get<ScrollView>()!;
        (_frameHeight, _listHeight) = (_frame.Height, _list.Panel.Clip.Size.Y);
        var middle = _list.Object.LocalY + _list.Panel.Clip.Center.Y;
        foreach (var child in children.Skip(1).Where(child => MathF.Abs(child.LocalY - middle) > _listHeight / 2))
            _parts.Add((child, child.LocalY, MathF.Sign(child.LocalY - middle)));
    }

    protected override void OnLate()
    {
        var margins = 2 * _list.Panel.ClipSoftness.Y;
        var saved = MathF.Floor(Math.Max(0, _listHeight - margins - Math.Max(LowestList, _list.ContentBounds.Size.Y)) / 2) * 2;
        if (saved == _saved)
            return;
        _saved = saved;
        _frame.SetSize(_frame.Width, (int)(_frameHeight - saved));
        foreach (var (part, y, side) in _parts)
            part.LocalY = y - side * saved / 2;
        _list.Panel.ClipSize = _list.Panel.ClipSize with { Y = _listHeight - saved };
        _list.ResetPosition();
    }
}
