namespace Veylorn.Engine;

/// <summary>
/// A finger that comes down on what is still growing out of nothing was meant for what lay there before, as the second click of a
/// double click is, and reaches nothing. A window says here when it is open if it knows better: because it comes in another way,
/// or because a touch beside it counts, too.
/// </summary>
public interface IOpening
{
    bool IsOpening { get; }
}
