namespace Veylorn;

/// <summary>Steps that all maps share.</summary>
public static partial class MapCommonUtil
{
    [Unbuilt("the way to the fourth map")]
    public static void JumpToV4Map(int areaId, int townId, int goToTown, QuestDigest? targetQuest, TransitionType type) => Log.Unbuilt();
}
