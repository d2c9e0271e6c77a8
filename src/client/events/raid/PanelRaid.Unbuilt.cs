/*
 * Holds a boss, a quest and a selected flag for callers to set; its actions only log, and no
 * window is reported.
 */
namespace Veylorn;

/// <summary>The list of raid bosses.</summary>
[Unbuilt("the list")]
public sealed partial class PanelRaid : Component
{
    public RaidInfo? selectedRaid;
    public QuestDigest? selectedQuest;
    public bool isSelected;

    public bool IsDispWindow => false;

    public void BackRaid() => Log.Unbuilt();
    public void ButtonExit() => Log.Unbuilt();
    public void ClearSelected() => Log.Unbuilt();
}
