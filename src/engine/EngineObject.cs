namespace Veylorn.Engine;

/// <summary>
/// What can be destroyed while others still hold it. A destroyed one equals null and is false in a test;
/// its members stay callable and do nothing, so <c>?.</c> is harmless too. Only <c>??=</c>, <c>??</c> and patterns take it for a living one.
/// </summary>
public abstract class EngineObject
{
    public bool IsDestroyed { get; private protected set; }

    /// <summary>How often it has gone back to its pool.</summary>
    internal int Generation;

    public static bool operator ==(EngineObject? a, EngineObject? b) =>
        ReferenceEquals(a, b) || (a is null || a.IsDestroyed) && (b is null || b.IsDestroyed);

    public static bool operator !=(EngineObject? a, EngineObject? b) => !(a == b);

    public static implicit operator bool([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] EngineObject? a) => a is not null && !a.IsDestroyed;

    public override bool Equals(object? other) => other is EngineObject o ? this == o : other is null && IsDestroyed;

    public override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);
}
