/*
 * A tap goes through Open, which has Show hide the page before, then builds the wanted page on
 * first use and keeps it for later taps. Show keeps the current panel, the row of buttons and the
 * scene's back button in step. Initialize must come first, since Show needs the scene.
 */
namespace Veylorn;

/// <summary>Leads to the four pages of settings. Each saves when it is hidden.</summary>
public sealed class PanelSettingOption : Component
{
    /// <summary>
    /// Top is -1 so that the pages count from 0 and index _settingPanels directly; Max, here 4, is
    /// the array's length.
    /// </summary>
    enum Panel { Top = -1, StandardSetting, PushSetting, BattleSetting, HeadquartersSetting, Max }

    [Ui] SceneObject _buttons;

    readonly SceneObject?[] _settingPanels = new SceneObject?[(int)Panel.Max];
    Panel _curPanel = Panel.Top;
    SeqOption _scene;

    public void Initialize(SeqOption scene)
    {
        _scene = scene;
        OnTap_Back();
    }

    public void OnTap_Back() => Show(Panel.Top);

    void OnTap_StandardSetting() => Open(Panel.StandardSetting, "2D/Prefab/Option/Ver3/PanelStandardSetting");
    void OnTap_PushSetting() => Open(Panel.PushSetting, "2D/Prefab/Option/Ver3/PanelPushSetting");
    void OnTap_BattleSetting() => Open(Panel.BattleSetting, "2D/Prefab/Option/Ver3/PanelBattleSetting");
    void OnTapHeadquartersSetting() => Open(Panel.HeadquartersSetting, "2D/Prefab/Option/Ver3/PanelHeadquartersSetting");

    void Open(Panel panel, string template)
    {
        Sfx.Play("SE_TOUCH");
        Show(panel);
        (_settingPanels[(int)panel] ??= Templates.Create(template, Object)!).Active = true;
    }

    void Show(Panel panel)
    {
        // Top has no slot, and index -1 would throw.
        if (_curPanel != Panel.Top)
            _settingPanels[(int)_curPanel]!.Active = false;
        _curPanel = panel;
        _buttons.Active = panel == Panel.Top;
        _scene.HideBackButton(panel == Panel.Top);
        _scene.EnableBackButton(panel != Panel.Top);
    }
}
