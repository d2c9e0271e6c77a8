namespace Veylorn.Engine;

/// <summary>
/// Marks a member that others already call and nobody has built yet. It answers neutrally and says so
/// once in the log. <c>git grep '\[Unbuilt('</c> lists what is owed.
/// </summary>
[AttributeUsage(AttributeTargets.All)]
public sealed class UnbuiltAttribute(string missing) : Attribute
{
    public string Missing { get; } = missing;
}
