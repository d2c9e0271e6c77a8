namespace Veylorn.Tests;

/// <summary>The game with pages that the test writes.</summary>
public abstract class PageTest : ServerTest
{
    protected PageTest(params string[] emptyScenes) : base(emptyScenes) => Answers["/web/info"] = "<p>消息</p>";

    /// <summary>Opens a page over the whole screen and waits until it is there.</summary>
    protected WebViewer Open(string path, SceneObject? owner = null)
    {
        var viewer = WebViewer.CreateWebViewInstance(new(0, 0, Screen.Width, Screen.Height), DataAccessor.getWebURL(path), owner)!.Get<WebViewer>()!;
        Stage.WaitUntil(() => viewer._finishLoad, Patience);
        return viewer;
    }
}
