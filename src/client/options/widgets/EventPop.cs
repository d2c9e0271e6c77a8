namespace Veylorn;

/// <summary>A badge that tells of a campaign and how long it lasts.</summary>
public sealed class EventPop : Component
{
    [Ui] Label _mainLabel, _dateLabel;

    public void SetMessage(string text) => _mainLabel.Text = text;
    public void SetDate(string text) => (_dateLabel.Text, _mainLabel.Object.LocalY) = (text, text == "" ? 0 : 10);
}
