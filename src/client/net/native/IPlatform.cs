namespace Veylorn;

/// <summary>What the game asks of the machine that it runs on.</summary>
public interface IPlatform
{
    bool IsOnline { get; }

    /// <summary>The screen neither dims nor locks until the next call.</summary>
    void KeepAwake(bool awake);

    /// <returns>False when there is no browser.</returns>
    Task<bool> OpenInBrowser(Uri page);

    /// <summary>Tells the player something later, when the game is not in sight. A notice of the same number takes its place.</summary>
    void Notify(int id, string title, string text, TimeSpan delay);

    void CancelNotice(int id);

    /// <summary>For a store that counts how far its installs get. A desktop has nobody to tell.</summary>
    void ReportMilestone(string name, params ReadOnlySpan<(string Key, string Value)> details) { }
}
