namespace Veylorn.Engine;

/// <summary>
/// A finger that comes down on what is still opening, perhaps by itself, was meant for what lay there before, and reaches nothing.
/// The same holds for what is already closing: it has its answer, and a second one would close it twice.
/// What grows out of nothing opens and closes so, and what a tween with <see cref="Tween.Opens"/> moves. A window that
/// knows better says so here: because a touch beside it counts, too, or because it answers at once.
/// </summary>
public interface IOpening
{
    bool IsOnItsWay { get; }
}
