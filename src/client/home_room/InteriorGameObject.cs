namespace Veylorn;

/// <summary>A piece that stands in the room.</summary>
[Unbuilt("the piece itself")]
public sealed class InteriorGameObject : Component
{
    public HeadquartersInteriorInfo? interiorInfo { get; private set; }
}
