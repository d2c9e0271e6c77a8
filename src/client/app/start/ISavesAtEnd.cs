namespace Veylorn;

/// <summary>Edits that reach the server only when their screen is left. Closing the window is one more way to leave it.</summary>
public interface ISavesAtEnd
{
    /// <summary>Sends them. The game ends only after the answer.</summary>
    void SaveAtEnd();
}
