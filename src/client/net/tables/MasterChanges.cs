namespace Veylorn;

/// <summary>What new game tables ask the client to fetch of the player's progress.</summary>
public sealed class MasterChanges
{
    public bool Quests, Missions;
}
