namespace Veylorn.Engine;

/// <summary>
/// A window that takes a moment to open. A finger that comes down on it meanwhile was meant for what lay there before, as the
/// second click of a double click is, and reaches nothing in it.
/// </summary>
public interface IOpening
{
    bool IsOpening { get; }
}
