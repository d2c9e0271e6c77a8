namespace Veylorn;

/// <summary>The mascot: a tap opens the publisher's news.</summary>
public sealed class toflabutton : Component
{
    void onEventButtonClicked()
    {
        if (DataManager.user.player is { } player)
            ShowWebDialog("", ExternSDKManager.GetHTMLUrl(DataManager.session.sid, $"{DataManager.session.uid}", player.name ?? "", $"{player.lv}"));
    }

    void ShowWebDialog(string header, string src)
    {
        if (Resources.Instantiate<PanelWebDialog>("2D/Prefab/Common/Panel_Web") is not { } dialog)
            return;
        dialog.Object.Name = "Panel_Web";
        dialog.SetWebViewDialog(_ => Close(dialog), header, DataAccessor.GetWebURLWithCheck(src), null, alwaysHideGoBackButton: false);
    }

    void Close(PanelWebDialog dialog)
    {
        if (IsDestroyed)
            return;
        dialog.Dismiss(destroy: true);
        DataManager.session.setNewsShown();
    }
}
