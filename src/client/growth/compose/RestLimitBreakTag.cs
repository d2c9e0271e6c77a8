namespace Veylorn;

/// <summary>How many limit breaks a card has left.</summary>
public sealed class RestLimitBreakTag : Component
{
    [Ui] Label _restNumLabel;

    public void SetRestNum(int num, bool red) => _restNumLabel.Text = red ? $"{WkitFontColorTag.red}{num}{WkitFontColorTag.end}" : $"{num}";
}
