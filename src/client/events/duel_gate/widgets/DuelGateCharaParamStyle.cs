namespace Veylorn;

/// <summary>The line with a member's style. Styles have no table yet, so it shows a stand-in.</summary>
public sealed class DuelGateCharaParamStyle : Component
{
    [Ui] Label _styleLabel;

    Action? _tapCallback;

    public static string? GetJobIconSpriteName(JOB_TYPE jobType) => PanelPartyMenu._jobIconTableNormal.ElementAtOrDefault((int)jobType);

    public void Initialize(Action? tapCallback) => _tapCallback = tapCallback;
    public void SetStyle() => _styleLabel.Text = $"{WkitFontColorTag.magenta}【スタイル名】{WkitFontColorTag.end}";

    void OnTap() => _tapCallback?.Invoke();
}
