namespace Veylorn;

/// <summary>An entry of the footer's small menu, with a balloon of its own.</summary>
public sealed class FooterSubMenuItem : SceneSwitchButton
{
    [Ui] MenuEventPop _eventPop;

    public void SetEventPopActive(bool active, string text = "") => _eventPop.Show(active, text);
}
