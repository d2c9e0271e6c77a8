/*
 * Shows a long text under a title and destroys itself on closing, and also builds the legal notice
 * for such a window. A tap outside and the back key both end in Close. The GetAsctText overloads
 * feed each other: the one with times words the period and hands it to the one that holds the
 * template.
 */
namespace Veylorn;

/// <summary>A long text to scroll through. It closes by itself.</summary>
public sealed class BigTextDialog : DialogBase
{
    [Ui] Label _title, _text;
    [Ui] Panel _panelRoot, _panelText;

    Action? _closeCallback;

    public static BigTextDialog? Create(SceneObject? parent) => Create<BigTextDialog>("2D/Prefab/Common/Ver3/BigTextDialog", parent);

    public void Initialize() => Initialize(null);

    /// <summary>
    /// The text panel stays 5 above the root, so a base of 100 puts it at 105.
    /// </summary>
    public void SetDepth(int baseDepth) => (_panelRoot.Depth, _panelText.Depth) = (baseDepth, baseDepth + 5);

    public void BringIn(string title, string text, Action? closeCallback)
    {
        BringIn();
        SetTitle(title);
        SetText(text);
        _closeCallback = closeCallback;
    }

    public void SetTitle(string title) => _title.Text = title;
    public void SetText(string text) => _text.Text = text;
    public void OnTapOutside() => Close();

    protected override void Close()
    {
        // A tap during the opening or closing tween is dropped, so that one closing does not call
        // back twice.
        if (_isPlayingTween)
            return;
        Sfx.Play("SE_CANCEL");
        // Called while the dialog still exists, before its dismissal starts.
        _closeCallback?.Invoke();
        Dismiss(destroy: true);
    }

    protected override bool TakesBackKey => true;
    protected override void OnBackKey() => Close();

    public static string GetAsctTitle() => "依相關規定辦法";

    public static string GetAsctText() => GetAsctText(0, 0, null);

    /// <summary>The legal notice for paid goods that are sold from one server time to another; an end below 1 is not settled yet.</summary>
    public static string GetAsctText(int start, int end, string? addRangeText)
    {
        // With an end but a start below 1 only the end is named; with both, the whole span.
        var range = end < 1 ? "期間未決。" : start < 1 ? $"{Date(end)}為止" : $"{Date(start)} 開始 {Date(end)}為止";
        return GetAsctText(string.IsNullOrEmpty(addRangeText) ? range : $"{range}\n{addRangeText}");

        static string Date(int time) => DataManager.getTimeString(time, showSecond: false);
    }

    /// <summary>
    /// The indentation of the closing quotes is cut from the template's lines, while rangeText goes
    /// in as it is.
    /// </summary>
    public static string GetAsctText(string rangeText) => $"""
        ■支付代價之時期及辦法：
        按下支付按鍵後，將會以「無償分→有償分」的順序自動消費玩家所持有的精靈石。

        ■商品・服務的引渡時期：
        支付完成後立即提供。

        ■若申請有著確切期間，其主旨及相關内容：
        {rangeText}

        ■關於申請的撤回及解除：
        本服務於性質上，於支付後無法進行取消。
        """;
}
