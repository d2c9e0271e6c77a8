namespace Veylorn;

/// <summary>The one web page inside the game.</summary>
[Unbuilt("the page")]
public sealed partial class WebViewer
{
    /// <summary>The object that shows the page, if there is one.</summary>
    /// <param name="parent">Becomes the page's owner when given.</param>
    public static SceneObject? FindWebViewInstance(SceneObject? parent, bool visibleOnly) => null;
}
