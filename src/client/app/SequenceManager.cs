namespace Veylorn;

/// <summary>Changes scenes, and shows what stands above them all.</summary>
public static partial class SequenceManager
{
    [Unbuilt("the tutorial's state")]
    public static bool IsTutorial() => false;

    [Unbuilt("scene changes")]
    public static void ChangeSequence(string seqName, TransitionType type) => Log.Unbuilt();

    [Unbuilt("the progress icon")]
    public static void ShowProgressIcon(bool show) => Log.Unbuilt();

    /// <summary>Asks above all scenes; the callback learns whether OK was chosen.</summary>
    public static void SetErrorWindow(Action<bool>? callback, string message, string okButton, string cancelButton = "", bool isGCThrough = false) =>
        SetErrorWindow(callback, message, okButton, cancelButton, "", "", "", isGCThrough);

    /// <summary>The same with a title and a button that opens a web page.</summary>
    public static void SetErrorWindow(
        Action<bool>? callback, string message, string okButton, string cancelButton, string title, string web, string url, bool isGCThrough = false) =>
        SystemWindow.SetErrorWindow(callback, message, okButton, cancelButton, title, web, url, isGCThrough);
}
