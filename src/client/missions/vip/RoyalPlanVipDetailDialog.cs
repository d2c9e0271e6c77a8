/*
 * Fills a dialog about one benefit, fits its frame to the texts and opens it. Both BringIn
 * overloads write the term first and then meet in Show, which needs every text in its label before
 * AdjustBaseSize measures them. Ok, also reached by the back key, hands control to the callback
 * once. The detail button opens a web panel, and while that is there the dialog does not take the
 * back key.
 */
namespace Veylorn;

/// <summary>Explains one benefit of the VIP pass, and leads to its help page. Its owner closes it when it has answered.</summary>
public sealed class RoyalPlanVipDetailDialog : DialogBase
{
    const int EmptyHeight = 275, Gap = 14, AroundTexts = 200;

    [Ui] Label _title, _joinStateText, _contentsText, _termText, _detailViewButtonText;
    [Ui] Widget _base;

    Action? _decideCallback;
    string _detailUrl = "", _detailChapter = "";
    PanelWebDialog? _panelWeb;

    public static RoyalPlanVipDetailDialog? Create(SceneObject? parent) =>
        Create<RoyalPlanVipDetailDialog>("2D/Prefab/Common/Ver3/RoyalPlanVipDetailDialog", parent);

    /// <summary>With the term in which the benefit holds.</summary>
    public void BringIn(
        string title, string royalPlanVipJoin, string message, int nowTime, int start, int end, string buttonLabel, string url, string chapter, Action? decideCallback)
    {
        SetTerm(nowTime, start, end);
        Show(title, royalPlanVipJoin, message, buttonLabel, url, chapter, decideCallback);
    }

    public void BringIn(
        string title, string royalPlanVipJoin, string message, string customTermText, string buttonLabel, string url, string chapter, Action? decideCallback)
    {
        // Unlike the computed term, this text is not coloured here, so the caller adds its own
        // tags.
        _termText.Text = customTermText;
        Show(title, royalPlanVipJoin, message, buttonLabel, url, chapter, decideCallback);
    }

    /// <summary>
    /// The end itself lies outside the term, so the time shown is end - 1: an end right at midnight
    /// gives the last moment of the day before.
    /// </summary>
    void SetTerm(int nowTime, int start, int end) =>
        _termText.Text = Red(nowTime < start || nowTime >= end ? "※從購買隔天起生效" : $"※{DataManager.getTimeString(end - 1, false)} 為止有效");

    void Show(string title, string royalPlanVipJoin, string message, string buttonLabel, string url, string chapter, Action? decideCallback)
    {
        (_decideCallback, _detailUrl, _detailChapter) = (decideCallback, url, chapter);
        (_title.Text, _detailViewButtonText.Text) = (title, buttonLabel);
        (_joinStateText.Text, _contentsText.Text) = (Red(royalPlanVipJoin), message);
        AdjustBaseSize();
        BringIn();
    }

    protected override void Ok()
    {
        if (_decideCallback is not { } decide)
            return;
        // Cleared before the call, so that a second press or the back key does not decide again.
        _decideCallback = null;
        Sfx.Play("SE_TOUCH");
        decide();
    }

    protected override bool TakesBackKey => IsOpen() && !_panelWeb;
    protected override void OnBackKey() => Ok();

    /// <summary>
    /// An empty text must stay without tags, as AdjustBaseSize leaves out only labels whose text is
    /// empty.
    /// </summary>
    static string Red(string text) => text == "" ? "" : WkitFontColorTag.red + text + WkitFontColorTag.end;

    void AdjustBaseSize()
    {
        // Texts 40 and 20 high need 54 + 34 = 88, so the frame becomes 288 and the labels go to 44
        // and 44 - 54 = -10. A single text of 40 needs 54 + 200 = 254 and gets the least, 275.
        var texts = Array.FindAll([_contentsText, _termText, _joinStateText], static label => label.Text != "");
        var height = texts.Sum(static label => label.Height + Gap);
        _base.Height = Math.Max(EmptyHeight, height + AroundTexts);
        var y = height / 2f;
        foreach (var label in texts)
        {
            label.Object.LocalY = y;
            y -= label.Height + Gap;
        }
    }

    void OnTapDetailButton()
    {
        if (_panelWeb || _detailUrl == "")
            return;
        Sfx.Play("SE_TOUCH");
        var address = DataAccessor.getWebURL2($"{_detailUrl}?v={DataManager.getServerTime()}#{_detailChapter}");
        _panelWeb = MapCommonUtil.CreateWeb(Object, "", address, () => _panelWeb = null, alwaysHideGoBackButton: false);
    }
}
