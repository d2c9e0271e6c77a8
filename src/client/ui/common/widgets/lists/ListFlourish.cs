namespace Veylorn;

/// <summary>Adorns the ground below the scroll view beside it, as long as the list is short enough to leave the room.</summary>
public sealed class ListFlourish : Component
{
    [Ui] Sprite _ornament;

    ScrollView? _list;

    protected override void OnCreate() => _list = Object.Parent?.Children.Select(static child => child.Get<ScrollView>()).FirstOrDefault(static list => list);

    protected override void OnLate()
    {
        if (_list is null)
            return;
        var content = _list.ContentBounds;
        _ornament.Object.Active = content.IsEmpty || _list.Object.LocalY + content.Min.Y > Object.LocalY + _ornament.Height / 2f;
    }
}
