namespace Veylorn;

/// <summary>Marks the model of the main room.</summary>
public sealed class RoomExInfo : Component
{
    public bool _isMainRoom;
}
