/*
 * Shows the general message and confirmation dialogs with sample texts of different lengths,
 * titles and buttons. The message exhibits share the Message helper, which creates a
 * PanelCommonDialog and gives the exhibit a ready close callback; the others create their own
 * dialog type and bring it in directly. Apart from the static imports from PanelCommonDialog,
 * which supply the title types, title prefabs and CreateCommonDialog, the exhibits depend only on
 * the two text constants here.
 */
using static Veylorn.PanelCommonDialog;

namespace Veylorn.Desktop;

static partial class Gallery
{
    /// <summary>
    /// Carries inline colour markup around the price and a forced line break, so the exhibits that
    /// use it exercise both in the label.
    /// </summary>
    const string Question = "要花費[c][CD143C]3個精靈石[/c][-]，\n讓行動力完全恢復嗎？";
    /// <summary>
    /// Has no line break of its own, so its wrapping is left to the label. It is doubled for the
    /// long and rich dialogs, and repeated six times with blank lines between for the scrolling
    /// one.
    /// </summary>
    const string Long = "星之森林的深處，有一座被遺忘的古老圖書館。傳說每一本書裡都住著一位精靈，只要翻開書頁，牠們就會醒來，把故事說給旅人聽。";

    static readonly Exhibit[] Dialogs =
    [
        Message("message-plain", (d, close) => d.SetCommonDialog(close, TitleType.None, "", "已儲存。", true, false, closeAnywhere: true)),
        Message("message-title", (d, close) => d.SetCommonDialog(close, TitleType.TextOnly, "恢復行動力", Question, true, true)),
        Message("message-plate", (d, close) => d.SetCommonDialog(close, TitleType.CommonBase, "好友申請", Question, true, true)),
        Message("message-caution", (d, close) => d.SetCommonDialog(close, TitleType.Prefab, CautionTitlePrefab, Question, true, true)),
        Message("message-long", (d, close) => d.SetCommonDialog(close, TitleType.TextOnly, "古老圖書館", Long + Long, true, false, TextAlignment.Left)),
        Message("message-scroll", (d, close) => d.SetCommonDialogWithScrollText(close, TitleType.TextOnly, "更新內容", string.Join("\n\n", Enumerable.Repeat(Long, 6)), 760, 540, true, false)),
        Message("message-banner", (d, close) => d.SetCommonDialogWithBanner(close, TitleType.Prefab, LogInBonusTitlePrefab, "每天登入都能獲得獎勵！",
            new("Bundle/Banner", "banner_LoginBonus01", new(540, 128), BannerPosition.Bottom, "再連續登入3天"), true, false)),
        new("first-time", root => FirstDesc.ShowFirstDesc(null, eFirstDescID.LIMIT_BREAK, root, resetPosition: false)),
        new("confirmation", root =>
        {
            var dialog = ConfirmationDialog.Create(root, null)!;
            // The callback ignores both of its arguments, so whichever answer is given the dialog
            // is dismissed and no furniture is touched.
            dialog.BringIn("設置房間", "要收起所有的家具嗎？", (_, _) => dialog.Dismiss(true), true, true, true, true);
            dialog.SetNoticeText("※收起的家具會回到倉庫。", true);
            // Comes last, because the message and the notice both have to be in place before the
            // window is adjusted to them.
            dialog.WindowAdjust();
        }),
        new("confirmation-short", root =>
        {
            var dialog = ConfirmationDialog.Create(root, null)!;
            dialog.BringIn("新功能", "本部的房間變大了！", (_, _) => dialog.Dismiss(true), true, false, true, false);
            dialog.WindowAdjust();
        }),
        new("big-text", root =>
        {
            var dialog = BigTextDialog.Create(root)!;
            dialog.BringIn(BigTextDialog.GetAsctTitle(), BigTextDialog.GetAsctText(), null);
        }),
        new("variable", root =>
        {
            var dialog = Make<CommonVariableDialog>("Common/Ver3/CommonVariableDialog", root);
            dialog.BringIn("通過第三章後開放。", null, null, isDestroy: true);
        }),
        new("rename", root =>
        {
            var dialog = CommonRenameDialog.Create(root)!;
            // Both callbacks only dismiss the dialog, and the argument of the first is dropped, so
            // this exhibit stores no new name.
            dialog.BringIn("星光騎士團", "隊伍名稱", 10, _ => dialog.Dismiss(true), () => dialog.Dismiss(true));
        }),
        new("caution", root =>
        {
            var dialog = Make<CautionDialog>("Common/Ver3/CautionDialog", root);
            // The lambda can use dialog because creation and BringIn are separate steps; chaining
            // them would leave nothing to dismiss.
            dialog.BringIn(() => dialog.Dismiss(true), null, "聊天室的使用", "使用前請先閱讀使用規範。\n違反規範時，可能會停止帳號的使用。");
        }),
        new("storage-full", root =>
        {
            var panel = Make<PanelCardNumOver>("Common/Panel_CardNumOver", root);
            panel.Initialize();
            panel.BringIn(_ => panel.Dismiss(), null);
        }),
        new("rich", root =>
        {
            var dialog = Make<PanelCommonRichDialog>("Common/Panel_CommonRichDialog", root);
            dialog.CreateDialog(_ => dialog.Dismiss(), "新的旅程", Long + Long);
        }),
    ];

    /// <summary>
    /// The close callback captures the dialog created here, so an exhibit can pass it straight to
    /// SetCommonDialog without holding a reference. It ignores its bool, which means that either
    /// answer closes the dialog.
    /// </summary>
    static Exhibit Message(string name, Action<PanelCommonDialog, Action<bool>> set) => new(name, root =>
    {
        var dialog = CreateCommonDialog(root)!;
        set(dialog, _ => dialog.Dismiss(true));
    });
}
