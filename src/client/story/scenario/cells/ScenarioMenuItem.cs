namespace Veylorn;

/// <summary>One kind of story in the table of contents.</summary>
public sealed class ScenarioMenuItem : Component
{
    [Ui] Label _title;
    [Ui] Sprite _menuFrame;
    [Ui] Button _button;

    Action<PanelScenarioTop.MenuType>? _tapCallback;

    public PanelScenarioTop.MenuType Type { get; private set; }
    public bool IsMenuActive { get; private set; }

    public void Initialize(PanelScenarioTop.MenuType type, string caption, Action<PanelScenarioTop.MenuType> tapCallback) =>
        (Type, _title.Text, _tapCallback) = (type, caption, tapCallback);

    public void SetMenuActive(bool active)
    {
        IsMenuActive = active;
        _menuFrame.SpriteName = _button.NormalSprite = active ? "Scenario_bt_story_menu" : "Scenario_bt_story_menu_unselectable";
        _title.Alpha = active ? 1 : 0.55f;
    }

    void OnTapMenu() => _tapCallback?.Invoke(Type);
}
