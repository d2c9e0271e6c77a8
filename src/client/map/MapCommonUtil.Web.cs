namespace Veylorn;

public static partial class MapCommonUtil
{
    /// <summary>Opens a web page over a screen. When the player closes it, the page is destroyed, and the callback runs if the owner still exists.</summary>
    public static PanelWebDialog? CreateWeb(SceneObject owner, string title, string webUrl, Action? callback, bool alwaysHideGoBackButton)
    {
        var page = PanelWebDialog.Create("Panel_Web");
        if (!page)
            return null;
        page.SetWebViewDialog(_ =>
        {
            page.Dismiss(destroy: true);
            if (!owner.IsDestroyedWithAssert())
                callback?.Invoke();
        }, title, webUrl, owner, alwaysHideGoBackButton);
        return page;
    }
}
