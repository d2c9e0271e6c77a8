namespace Veylorn;

/// <summary>The room that the player furnishes.</summary>
[Unbuilt("the room")]
public sealed class InteriorManager : Component
{
    /// <summary>Missing while no room is open.</summary>
    public static InteriorManager? Instance { get; private set; }

    /// <summary>What lies on the floor and on the middle wall.</summary>
    public InteriorGameObject? roomInteriorFloor { get; private set; }
    public InteriorGameObject? roomInteriorWallC { get; private set; }

    /// <summary>How many of a piece stand in all rooms together, and in one.</summary>
    public int GetInteriorSetNum(InteriorDefine.SetType setType, int groupId, int variationId) => 0;
    public int GetInteriorSetNumByRoom(InteriorDefine.SetType setType, int groupId, int variationId, int room) => -1;
    public string GetRoomName(int room) => "";

    /// <summary>Counts who needs an asset; without anybody it is released.</summary>
    public void AddInteriorCacheData(AssetBundleManager.AssetInfo asset) => Log.Unbuilt();
    public void ReleaseInteriorCacheData(AssetBundleManager.AssetInfo asset) => Log.Unbuilt();
}
