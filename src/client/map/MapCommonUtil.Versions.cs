namespace Veylorn;

public static partial class MapCommonUtil
{
    /// <summary>1 once the player has seen the fourth part's home.</summary>
    public const string JumpedV4HomeKey = "JumpedV4Home";

    /// <summary>The player hasn't found the newest map yet.</summary>
    public static bool ShowJumpToV4ButtonEffect() =>
        LocalSettings.GetInt(JumpedV4HomeKey) == 0 && !DataManager.quest.IsClearedV4Main(V4QuestRouteData.PrologueAldraQuestList[0]);
}
