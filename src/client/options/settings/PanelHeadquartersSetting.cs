/*
 * Each switch is bound to its key in reverse, so ON is read from 0 and stored as 0, and a tap is
 * saved at once.
 */
namespace Veylorn;

/// <summary>Which notices of the headquarters are shown.</summary>
public sealed partial class PanelHeadquartersSetting : Component
{
    [Ui] SettingSwitch _btnActionDialogInfo, _btnUniverseWarningDialogInfo;

    protected override void OnStart()
    {
        Bind(_btnActionDialogInfo, "NotInformHQActionMax");
        Bind(_btnUniverseWarningDialogInfo, "HeadquatersUniverseWarning");
    }

    /// <summary>These keys say "don't show".</summary>
    static void Bind(SettingSwitch pair, string key) => pair.Initialize(LocalSettings.GetInt(key) == 0, on =>
    {
        LocalSettings.Set(key, on ? 0 : 1);
        LocalSettings.Save();
    });
}
