namespace Veylorn.Engine;

/// <summary>
/// Shows one thing after another by itself. A finger that comes down just after such a change was meant for what lay there before,
/// so that comes back for it.
/// </summary>
public interface ITurning
{
    /// <summary>It has just changed by itself, and nobody can have seen that yet.</summary>
    bool IsUnseen { get; }

    void TurnBack();
}
