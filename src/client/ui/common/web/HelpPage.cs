namespace Veylorn;

/// <summary>A page of the server that explains a screen.</summary>
public static class HelpPage
{
    /// <summary>With the time in it, so that no stored copy is shown.</summary>
    public static string Address(string page) => DataAccessor.getWebURL2($"{page}?v={DataManager.getServerTimeMsec()}");

    /// <summary>What a help button does.</summary>
    public static PanelWebDialog? OpenHelp(this Component owner, string page, string title = "", Action? closed = null)
    {
        Sfx.Play("SE_TOUCH");
        return MapCommonUtil.CreateWeb(owner.Object, title, Address(page), closed, alwaysHideGoBackButton: false);
    }
}
