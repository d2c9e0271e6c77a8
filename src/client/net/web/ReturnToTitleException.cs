namespace Veylorn;

/// <summary>
/// The session is over. Thrown in a routine, it ends all that waits for the answer; the application hears of it by the
/// line in the log and leads the player back to the title.
/// </summary>
public sealed class ReturnToTitleException() : Exception("ReturnToTitle");
