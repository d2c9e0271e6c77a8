/*
 * Initialize makes a button for each row of Links, and a tap leads to Open, which shows the page
 * in the browser or inside the game as the row says.
 */
namespace Veylorn;

/// <summary>The list of notices and policies.</summary>
public sealed class PanelWebLinks : Component
{
    /// <summary>
    /// The addresses are functions, so that a tap works them out anew and the server time in them
    /// is that of the tap, not of the class's loading.
    /// </summary>
    static readonly (string Caption, Func<string> Url, bool InBrowser)[] Links =
    [
        ("公告情報", () => DataAccessor.getWebURL("web/info"), false),
        ("使用規範", () => $"{ServiceSettings.TermsUrl}?v={DataManager.getServerTime()}", false),
        ("隱私條款", () => $"{ServiceSettings.PrivacyUrl}?v={DataManager.getServerTime()}", false),
        ("與特定商取引法\n及資金決済法相關的顯示", () => daShop.PaymentRuleUrl, true),
        ("與外部資料傳輸相關的顯示", () => ServiceSettings.ThirdPartyConnectionUrl, true),
        ("製作名單", () => DataAccessor.getWebURL("web/support/credit"), false),
        ("版權宣告", () => DataAccessor.getWebURL("web/support/license"), false),
    ];

    [Ui] ScrollView _scrollView;
    [Ui] Grid _buttonGrid;

    public void Initialize()
    {
        // Rows that already have a button are skipped, so a second call adds none. Index comes
        // before Skip and keeps the table's numbers: with two buttons there, the next is
        // "02_GeneralInfoButton".
        foreach (var (index, link) in Links.Index().Skip(_buttonGrid.Object.Children.Count))
        {
            var button = Resources.Instantiate<Button>("2D/Prefab/Option/Ver3/GeneralInfoButton", _buttonGrid.Object)!;
            (button.Object.Name, button.Object.GetBelow<Label>()!.Text) = ($"{index:D2}_GeneralInfoButton", link.Caption);
            button.Clicks = [() => Open(link.Caption, link.Url(), link.InBrowser)];
        }
        _buttonGrid.Reposition();
        _scrollView.StopSpring();
        _scrollView.ResetPosition();
    }

    static void Open(string title, string url, bool inBrowser)
    {
        Sfx.Play("SE_TOUCH");
        if (inBrowser)
            NativePlugin.OpenPage(url);
        else
            PanelOption.ShowWeb(title, url);
    }
}
