namespace Veylorn;

/// <summary>A heading with its filter buttons, and perhaps a switch that widens what they match.</summary>
public sealed class FilterGroupView : Component
{
    const int Width = 536, HeadRoom = 44, FootRoom = 8;

    [Ui] Label _title;
    [Ui] Sprite _back;
    [Ui] FilterButtonList _buttons;
    [Ui] FilterSelItem _switch;

    public FilterButtonList Buttons => _buttons;

    public bool IsSwitchedOn
    {
        get => _switch.IsFilterSelected();
        set => _switch.SetSelectState(value && _switch.Object.Active);
    }

    public void Initialize(string title, int columns)
    {
        (Object.Name, _title.Text) = (title, title);
        (_buttons.Grid.PerLine, _buttons.Grid.CellWidth) = (columns, (float)Width / columns);
        _buttons.Grid.Object.LocalX = (_buttons.Grid.CellWidth - Width) / 2;
    }

    public void ShowSwitch(string text)
    {
        _switch.Object.Active = true;
        _switch.SetFilterTxt(text);
    }

    /// <summary>Closes the ranks of its buttons; without any it is not shown.</summary>
    /// <returns>Its height.</returns>
    public int Arrange()
    {
        var grid = _buttons.Grid;
        var rows = (grid.Object.Children.Count(button => button.Active) + grid.PerLine - 1) / grid.PerLine;
        Object.Active = rows > 0;
        grid.Reposition();
        return _back.Height = HeadRoom + (int)(rows * grid.CellHeight) + FootRoom;
    }
}
