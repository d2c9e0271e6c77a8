namespace Veylorn;

/// <summary>Leads to the four pages of settings. Each saves when it is hidden.</summary>
public sealed class PanelSettingOption : Component
{
    [Ui] SceneObject _buttons;

    readonly Dictionary<string, SceneObject> _settingPanels = [];
    SeqOption _scene;

    public void Initialize(SeqOption scene)
    {
        _scene = scene;
        OnTap_Back();
    }

    public void OnTap_Back()
    {
        foreach (var panel in _settingPanels.Values)
            panel.Active = false;
        ShowButtons(true);
    }

    void OnTap_StandardSetting() => Open("2D/Prefab/Option/Ver3/PanelStandardSetting");
    void OnTap_PushSetting() => Open("2D/Prefab/Option/Ver3/PanelPushSetting");
    void OnTap_BattleSetting() => Open("2D/Prefab/Option/Ver3/PanelBattleSetting");
    void OnTapHeadquartersSetting() => Open("2D/Prefab/Option/Ver3/PanelHeadquartersSetting");

    void Open(string template)
    {
        ShowButtons(false);
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
        if (!_settingPanels.TryGetValue(template, out var panel))
            _settingPanels[template] = panel = Templates.Create(template, Object)!;
        panel.Active = true;
    }

    void ShowButtons(bool show)
    {
        _buttons.Active = show;
        _scene.HideBackButton(show);
        _scene.EnableBackButton(!show);
    }
}
