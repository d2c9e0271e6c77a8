namespace Veylorn;

/// <summary>What the pages of missions share.</summary>
[Unbuilt("the pages")]
public partial class PanelMissionBase : Component
{
    public static int _selectedQuestMission = -1;
}
