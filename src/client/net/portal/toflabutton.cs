namespace Veylorn;

/// <summary>The mascot: a tap opens the publisher's news.</summary>
public sealed class toflabutton : Component
{
    void onEventButtonClicked()
    {
        if (DataManager.user.player is { } player)
            ShowWebDialog("", ExternSDKManager.GetHTMLUrl(DataManager.session.sid, $"{DataManager.session.uid}", player.name ?? "", $"{player.lv}"));
    }

    void ShowWebDialog(string header, string src) =>
        MapCommonUtil.CreateWeb(Object, header, DataAccessor.GetWebURLWithCheck(src), DataManager.session.setNewsShown, alwaysHideGoBackButton: false);
}
