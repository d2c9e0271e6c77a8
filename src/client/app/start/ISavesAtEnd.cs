namespace Veylorn;

/// <summary>Edits that reach the server only when their screen is left. Closing the window is one more way to leave it.</summary>
public interface ISavesAtEnd
{
    /// <param name="done">Called when nothing is left to wait for, saved or refused.</param>
    void SaveAtEnd(Action done);
}
