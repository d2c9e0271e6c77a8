namespace Veylorn;

/// <summary>A unit that a search has found, and how far away the edge of its body is. They sort nearest first.</summary>
public readonly record struct NearEnemy(CharaBehavior Chara, float Distance) : IComparable<NearEnemy>
{
    public int CompareTo(NearEnemy other) => Distance.CompareTo(other.Distance);
}
