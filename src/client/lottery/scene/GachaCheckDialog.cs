/*
 * Asks the player to confirm a draw paid with items or stones, or a draw or AP paid by watching an
 * advert. The caller creates it, sets the title, terms and button texts, and then calls one of the
 * BringIn methods; these build the message and meet in Show, which stores the callback. Ok and
 * Cancel both end in Decide, which closes the dialog and passes on the answer. The terms open in a
 * second dialog on top, and the back key is left to that one meanwhile.
 */
using System.Globalization;

namespace Veylorn;

/// <summary>Asks whether a draw is worth its price, or a draw or some AP an advert's video. It answers once, and goes by itself.</summary>
public sealed class GachaCheckDialog : DialogBase
{
    const int MessageTop = 171, MessageRoom = 170;
    const string Lime = "[c][32CD32]", Green = "[c][00CD00]", Red = "[c][CD143C]", End = "[/c][-]";
    const string Skipping = "由於前次廣告影片未能正常播放完畢，\n" + Red + "本次將跳過影片播放，" + End;

    [Ui] Panel _panel;
    [Ui] Label _message, _message2, _useItemNumLabel, _okText, _cancelText, _astcButtonText, _titleText;
    [Ui] SceneObject _useItemTable, _asctViewButton, _nullTitle;
    [Ui] CommonItemIcon _itemIcon;

    CardResourceManager? _resourceManager;
    Action<bool>? _decideCallback;
    bool _isASCT;
    string _asctTitle = "", _asctText = "";
    BigTextDialog? _asctDialog;

    public static GachaCheckDialog? Create(SceneObject? parent, CardResourceManager? resourceManager)
    {
        var dialog = Create<GachaCheckDialog>("2D/Prefab/Lottery/GachaCheckDialog", parent);
        dialog?._resourceManager = resourceManager;
        return dialog;
    }

    /// <summary>Shows the button that opens the terms.</summary>
    public void EnableASCT(bool enable) => _isASCT = enable;

    /// <summary>
    /// Stores the terms but switches their button off, so EnableASCT(true) must come after this.
    /// Show copies the flag to the button, so both must be called before the dialog is brought in.
    /// </summary>
    public void SetASCT(string rangeText) => (_isASCT, _asctTitle, _asctText) = (false, BigTextDialog.GetAsctTitle(), BigTextDialog.GetAsctText(rangeText));

    public void SetASCT(int start, int end, string? addRangeText) =>
        (_isASCT, _asctTitle, _asctText) = (false, BigTextDialog.GetAsctTitle(), BigTextDialog.GetAsctText(start, end, addRangeText));

    /// <summary>
    /// Unlike the SetASCT methods, this one shows the button straight away and also names it.
    /// </summary>
    public void SetASCTText(string title, string text, string buttonText) => (_isASCT, _asctTitle, _asctText, _astcButtonText.Text) = (true, title, text, buttonText);

    /// <summary>
    /// One text serves as the heading of the notice and as the button's label. If the notice can't
    /// be loaded, its body is empty.
    /// </summary>
    public void SetAdRewardText(string adRewardText) => SetASCTText(adRewardText, Resources.LoadText("Data/AdRewardNotice") ?? "", adRewardText);

    public void SetTitle(string text) => _titleText.Text = text;
    public void EnableTitle(bool enable) => _nullTitle.Active = enable;

    /// <summary>A note below the message, which makes room for it.</summary>
    public void SetText2(string text)
    {
        (_message2.Text, _message.Height) = (text, MessageRoom - (text == "" ? 0 : _message2.Height));
        // Keeps the upper edge at 171 whatever the height. Without a note the height is 170 and
        // the centre 86; a note 50 high leaves 120 and moves the centre up to 111.
        _message.Object.LocalY = MessageTop - _message.Height / 2f;
    }

    public void SetButtonText(string okText, string cancelText) => (_okText.Text, _cancelText.Text) = (okText, cancelText);

    /// <summary>
    /// Shows the price, then the item's icon and what the player would have left. The player must
    /// be loaded.
    /// </summary>
    public void BringIn(int totalValue, string countText, string addText, TreasureKind itemType, int itemId, Action<bool>? decideCallback)
    {
        var (name, unit) = (DataManager.item.GetName(itemType, itemId), DataManager.item.GetUnit(itemType, itemId));
        Show($"使用{name}{Lime}{totalValue}{unit}{End}，抽取{Lime}{countText}次{End}轉蛋。", addText, showsItem: true, decideCallback);
        _itemIcon.Initialize(itemType, itemId, _resourceManager, _resourceManager?.GetDummyIconTex(), CommonItemIcon.Size.Size_S,
            forceAssignIconName: false, small: true, originalResize: false);
        var player = DataManager.user.player!;
        // Kinds other than items and stones have no count here; -1 makes both sides of the line
        // below read "-".
        var owned = itemType switch { TreasureKind.item => player.GetItemNum(itemId), TreasureKind.stone => player.soulStone, _ => -1 };
        // With 1200 owned and a price of 300 this reads "1,200 ⇒ 900"; with 100 owned it reads
        // "100 ⇒ -", as negative amounts aren't written out.
        _useItemNumLabel.Text = $"{Count(owned)} ⇒ {Count(owned - totalValue)}";

        static string Count(long count) => count < 0 ? "-" : count.ToString("#,0", CultureInfo.InvariantCulture);
    }

    public void BringInAdRewardGacha(string countText, string addText, int remainingtimes, Action<bool>? decideCallback) =>
        ShowAdvert($"收看廣告影片，抽取{countText}次轉蛋。\n", addText, remainingtimes, decideCallback);

    public void BringInAdRewardAP(string countText, string addText, int remainingtimes, Action<bool>? decideCallback) =>
        ShowAdvert($"{Green}收看廣告影片{End}，{Red}將可{countText}回復{End}ＡＰ。\n", addText, remainingtimes, decideCallback);

    /// <summary>
    /// For a player whose last video didn't play to its end: the message says that the video is
    /// skipped this time.
    /// </summary>
    public void BringInAdRewardSkGacha(string countText, string addText, int remainingtimes, Action<bool>? decideCallback) =>
        ShowAdvert($"{Skipping}抽取1次轉蛋。\n\n", addText, remainingtimes, decideCallback);

    public void BringInAdRewardSkAP(string countText, string addText, int remainingtimes, Action<bool>? decideCallback) =>
        ShowAdvert($"{Skipping}回復{countText}ＡＰ。\n\n", addText, remainingtimes, decideCallback);

    /// <summary>
    /// The four advert offers differ only in their first part; the uses left today are added here,
    /// and the item row is hidden because nothing is paid.
    /// </summary>
    void ShowAdvert(string offer, string addText, int remaining, Action<bool>? decide) => Show($"{offer}本日的可利用次數:還有{remaining}次", addText, showsItem: false, decide);

    void Show(string message, string addText, bool showsItem, Action<bool>? decide)
    {
        BringIn();
        // The additional text gets its own line, and an empty one leaves no blank line behind.
        _message.Text = addText.Length > 0 ? $"{message}\n{addText}" : message;
        (_decideCallback, _useItemTable.Active, _asctViewButton.Active) = (decide, showsItem, _isASCT);
    }

    protected override void Ok() => Decide(true);
    protected override void Cancel() => Decide(false);

    void Decide(bool yes)
    {
        (var decide, _decideCallback) = (_decideCallback, null);
        // The callback was taken out above, so a second press during the dismissal finds null and
        // can't answer again.
        if (decide is null)
            return;
        Sfx.Play(yes ? "SE_FIX" : "SE_CANCEL");
        // Dismissed before the callback runs, so whatever the answer opens doesn't compete with
        // this dialog.
        Dismiss(destroy: true);
        decide(yes);
    }

    public void OnTapASCTButton()
    {
        // Repeated taps don't stack the terms; the reference is emptied when they close, and the
        // button works again.
        if (_asctDialog)
            return;
        Sfx.Play("SE_TOUCH");
        _asctDialog = BigTextDialog.Create(Object)!;
        _asctDialog.Initialize();
        // Placed relative to this dialog's own depth, so the terms lie above it wherever it was
        // opened.
        _asctDialog.SetDepth(_panel.Depth + 10);
        _asctDialog.BringIn(_asctTitle, _asctText, () => _asctDialog = null);
    }

    protected override bool TakesBackKey => !_asctDialog;
}
