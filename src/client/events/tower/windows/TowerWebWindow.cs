/*
 * Holds a web page chosen by the derived class through Page. Initialize stores the season and
 * ladder, and the page is loaded once the opening tween has ended, so Initialize has to come
 * before that.
 */
namespace Veylorn;

/// <summary>A window around a page of the server about the season.</summary>
public abstract class TowerWebWindow : TowerWindow
{
    [Ui] protected TowerWebView _webContent;
    [Ui] protected Widget _pageArea;

    protected daTower.TowerType _towerType;
    int _towerId;

    protected abstract string Page { get; }

    public virtual void Initialize(int towerId, daTower.TowerType towerType)
    {
        (_towerId, _towerType) = (towerId, towerType);
        this.SetTypeColors(towerType);
    }

    protected override void TweenFinishOpen()
    {
        _webContent.Initialize(Object, _pageArea, null);
        ShowPage();
    }

    /// <summary>
    /// The server time in milliseconds makes the address differ from one showing to the next, so an
    /// earlier cached copy doesn't match it.
    /// </summary>
    protected void ShowPage() => _webContent.BringIn(DataAccessor.getWebURL($"{Page}?twid={_towerId}&v={DataManager.getServerTimeMsec()}"));

    protected override void Leave()
    {
        // Hides the page before the window begins to leave.
        _webContent.SetWebViewVisible(false);
        base.Leave();
    }
}

/// <summary>The page within such a window.</summary>
public sealed class TowerWebView : CommonWebArea
{
    public override void BringIn(string url, bool forceReload)
    {
        base.BringIn(url, forceReload);
        SetWebViewVisible(true);
    }
}
