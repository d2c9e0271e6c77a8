/*
 * Shows the name and the small icon of the event's bell in a window that is only read.
 */
namespace Veylorn;

/// <summary>Tells where to find more bells.</summary>
public sealed class BossQuestShortageDialog : NewRaidNotice
{
    [Ui] Picture _bellIcon;
    [Ui] Label _bellName;

    public static BossQuestShortageDialog? Create(SceneObject? parent) => Create<BossQuestShortageDialog>(PanelNewRaid.Folder + "NewRaidShortageDialog", parent);

    public void BringIn(NewRaidEvent? raidEvent, Action? callback)
    {
        Open(callback);
        // Without an event the window still opens, with a blank name.
        _bellName.Text = raidEvent?._bellName ?? "";
        _bellIcon.LoadTextureFromBundle("NewRaid", raidEvent?.GetBellIconTextureName(small: true) ?? "", Object);
    }
}
