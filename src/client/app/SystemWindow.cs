namespace Veylorn;

/// <summary>The modal window above all scenes. One is open at a time, later requests wait their turn.</summary>
public sealed partial class SystemWindow : Component
{
    public sealed record WindowElement(
        Action<bool>? callback, string message, string okButton, string cancelButton, string title, string web, string url);

    public static readonly Queue<WindowElement> _windowList = new();
    public static bool _onShow;

    public static bool isWindowExist() => _onShow || _windowList.Count > 0;

    [Unbuilt("the window; requests only queue")]
    public static void SetErrorWindow(
        Action<bool>? callback, string message, string okButton, string cancelButton, string title, string web, string url, bool isGCThrough)
    {
        Log.Unbuilt();
        _windowList.Enqueue(new(callback, message, okButton, cancelButton, title, web, url));
    }
}
