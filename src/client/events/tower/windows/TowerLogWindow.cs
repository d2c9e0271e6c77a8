/*
 * Shows the ladder's record page, where back first goes through the page's own history.
 */
namespace Veylorn;

/// <summary>The player's record of the season.</summary>
public sealed class TowerLogWindow : TowerWebWindow
{
    protected override string Page => daTower.GetWebUrlRecord(_towerType);

    protected override void OnFrame()
    {
        base.OnFrame();
        // The request may stand for several frames; _isDecided lets Close act once.
        if (_webContent.GetWebViewer() is { _closeReq: true })
            Close();
    }

    protected override void Back()
    {
        if (_webContent.GetWebViewer() is not { _canGoBack: true } viewer)
        {
            Close();
            return;
        }
        Sfx.Play("SE_TOUCH");
        viewer.Back();
    }
}
