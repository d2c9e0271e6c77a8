namespace Veylorn.Engine;

/// <summary>
/// A finger that comes down on what is still opening was meant for what lay there before, as the second click of a double click is,
/// and reaches nothing. What grows out of nothing is opening, and what a tween with <see cref="Tween.Opens"/> brings in. A window that
/// knows better says so here: because a touch beside it counts, too, or because it answers at once.
/// </summary>
public interface IOpening
{
    bool IsOpening { get; }
}
