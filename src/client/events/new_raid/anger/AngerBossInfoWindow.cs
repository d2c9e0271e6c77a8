/*
 * Shows the report on a running fight and turns the player's decision into a bool: true to attack,
 * false when the window is closed, by the back key too. The button type only picks which of two
 * button sets is visible, and None shows neither.
 */
namespace Veylorn;

/// <summary>All about a raging boss. It answers whether the player wants to attack.</summary>
public sealed class AngerBossInfoWindow : NewRaidDialog<bool>
{
    public enum ButtonType { None, QuestSelect, HelperSelect }

    [Ui] Label _title;
    [Ui] AngerBossReport _report;
    [Ui] SceneObject _nullButtonSelectable, _nullButtonOkOnly;

    public static AngerBossInfoWindow? Create(SceneObject? parent) => Create<AngerBossInfoWindow>(PanelNewRaid.Folder + "NewRaidAngerBossInfoWindow", parent);

    public void BringIn(CardResourceManager resourceManager, NewRaidQuestInfo raidInfo, ButtonType buttonType, Action<bool>? callback)
    {
        // The base class dismisses this window before it passes the answer on.
        Open(callback);
        (_title.Text, _nullButtonSelectable.Active, _nullButtonOkOnly.Active) = (raidInfo.QuestTitle, buttonType == ButtonType.QuestSelect, buttonType == ButtonType.HelperSelect);
        _report.SetInfo(raidInfo, resourceManager);
    }

    protected override void Close() => Answer(false, "SE_CANCEL");
    void OnTapBegin() => Answer(true);
}
