/*
 * Carries out two kinds of exchange that a web page asks for, each as a chain of callbacks:
 * question, server request, result, page. CheckWebRequest leads through Ask and Exchange to
 * ShowExchangePage, which opens the shop's page again; CallExchangeGacha leads through
 * AskForCharacter and ExchangeForCharacter to a reload of the present page. A full or nearly full
 * present box adds one more question to either. The page's query string travels through the whole
 * chain, as it is both the request and the source of the texts.
 */
using static Veylorn.PanelCommonDialog;
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

// Exchanges that a page offers: the player is asked, the server told, and then the page comes back.
public sealed partial class PanelWebDialog
{
    /// <summary>The exchange page for each shop; the first one for all others.</summary>
    static readonly Dictionary<string, string> ExchangePages = new()
    {
        ["2"] = "web/casino/shop", ["4"] = "web/exchange/shop2", ["5"] = "web/exchange/shop3",
    };

    ArcanaItemAccessor? _itemAccessor;
    PanelCommonDialog? _commonDialog, _exchangeSSRDialog;

    /// <summary>
    /// OnFrame ignores the back button while this is true, so that it can't close the page under an
    /// open question.
    /// </summary>
    public bool IsShowAnyDialogs => _commonDialog || _exchangeSSRDialog;

    /// <summary>A page's command "Exchange".</summary>
    /// <param name="paramData">What the server is to be told, and what the player is asked.</param>
    void CheckWebRequest(string[] paramData)
    {
        var query = paramData[0];
        Ask(paramData[1], TitleType.CommonBase, "確定交換", yes =>
        {
            // A missing player compares as not true and therefore gets the second question, as a
            // full box does.
            if (yes && DataManager.user.player?.IsAvailablePresentBox(PlayerInfo.ShopNeedPresentBoxSpaceNum) == true)
                Exchange(query);
            else if (yes)
                AskWithFullBox(query);
        });
    }

    void AskWithFullBox(string query) =>
        Ask($"{red}禮物箱已經滿囉！{end}\n\n獲得{KindOf(query)}的話\n舊的道具就有可能會消失。\n\n確定要不整理禮物箱\n就獲得卡片嗎？", TitleType.None, "", yes =>
        {
            if (yes)
                Exchange(query);
        });

    void Exchange(string query)
    {
        RewardManager.ClearNewCardList();
        SequenceManager.ShowProgressIcon(true);
        DataManager.accessor.ExecExchange(result =>
        {
            // The icon goes before the check below, since the answer may come after this window is
            // destroyed and the icon would otherwise stay on.
            SequenceManager.ShowProgressIcon(false);
            if (this.IsDestroyedWithAssert())
                return;
            // Success and failure both return to the exchange page once the player has confirmed
            // the message; only a failure in the tutorial goes to the title instead.
            if (result == DP_RESULT.OK)
                Tell(KindOf(query) + "已經送到禮物箱囉。", "SE_FIX", () => ShowExchangePage(query));
            else if (SequenceManager.IsTutorial())
                throw new ReturnToTitleException();
            else
                ShowError($"{red2}連線失敗{end}\n請稍候再試\n(Err:{(int)result})", () => ShowExchangePage(query));
        }, query);
    }

    /// <summary>
    /// Everything but "item", a missing type included, is called a card.
    /// </summary>
    static string KindOf(string query) => new PageQuery(query).Text("type") == "item" ? "道具" : "卡片";

    /// <summary>Opens the exchange page anew, where it was.</summary>
    void ShowExchangePage(string param)
    {
        var query = new PageQuery(param);
        // For "shop_id=4&page=2" this gives web/exchange/shop2 and "?page=2"; a shop_id of 3 has
        // no entry and gives shop1.
        var (path, page) = (ExchangePages.GetValueOrDefault(query.Text("shop_id"), "web/exchange/shop1"), query.Text("page"));
        HidePageButtons();
        // Removes the old page before Open creates its successor, which would otherwise overwrite
        // the only reference to it.
        Dismiss(false);
        Open("交換所", DataAccessor.getWebURL(path) + (page == "" ? "" : "?page=" + Uri.EscapeDataString(page)), _alwaysHideGoBackButton);
        // Has to follow Open, which creates the viewer and sets IsTitled to false because a title
        // is given here.
        _webViewer?.IsTitled = true;
    }

    /// <summary>A page's command "ExchangeGacha": a character for the bonus of many lotteries.</summary>
    void CallExchangeGacha(string param)
    {
        Sfx.Play("SE_TOUCH");
        var query = new PageQuery(param);
        var cid = query.Int("cid", 0);
        if (DataManager.chara.get(cid) is not { } chara)
            return;
        var name = chara.GetFullName(isFriend: false, " ");
        // With enough room the question comes at once. Otherwise the warning comes first, and a
        // repeated command is ignored while it is open.
        if (!PresentCommonUtil.IsCloseToBoxSizeLimit(PresentCommonUtil.CheckBoxSizeType.before_ExchangeSSR))
            AskForCharacter(query, cid, name);
        else if (!_commonDialog)
            _commonDialog = PresentCommonUtil.ShowBoxOverflowWarning(yes =>
            {
                if (this.IsDestroyedWithAssert())
                    return;
                _commonDialog = null;
                if (yes)
                    AskForCharacter(query, cid, name);
            }, PresentCommonUtil.CheckBoxSizeType.before_ExchangeSSR, _nullCommonDialog, overWebWindow: true);
    }

    void AskForCharacter(PageQuery query, int cid, string name)
    {
        if (!_exchangeSSRDialog)
            _exchangeSSRDialog = CreateCommonDialogForWeb(_nullCommonDialog);
        if (!_exchangeSSRDialog)
            return;
        // The item list is built at the first question and kept for later ones.
        if (_itemAccessor is null)
        {
            _itemAccessor = new();
            _itemAccessor.CreateAllItemList();
        }
        var stock = ExchangeItemInfo.GetUserStockNumText(_itemAccessor, TreasureKind.card, cid);
        // One exchange costs one bonus: with num=3 the text shows 3⇒2.
        var bonus = query.Number("num");
        _exchangeSSRDialog.SetCommonDialog(yes =>
        {
            _exchangeSSRDialog?.Dismiss(true);
            // Cleared with each answer, so that the back button works again and the next command
            // creates a new dialog.
            _exchangeSSRDialog = null;
            Sfx.Play(yes ? "SE_TOUCH" : "SE_CANCEL");
            if (yes)
                ExchangeForCharacter(string.Join('&', query.Pieces), name);
        }, TitleType.CommonBase, "交換確認",
            $"使用SSR交換Bonus\n交換{red}{name}{end}嗎？\n{(stock == "" ? "" : stock + "\n")}\n（交換Bonus：{bonus}⇒{bonus - 1})", okButton: true, cancelButton: true);
        _exchangeSSRDialog.SetOKButtonTxt("確定");
        _exchangeSSRDialog.SetCancelButtonTxt("取消");
    }

    void ExchangeForCharacter(string query, string name)
    {
        SequenceManager.ShowProgressIcon(true);
        DataManager.accessor.ExecExchangeSSR(result =>
        {
            SequenceManager.ShowProgressIcon(false);
            if (this.IsDestroyedWithAssert())
                return;
            // Success reloads the page in place, unlike Exchange, which opens it anew.
            if (result == DP_RESULT.OK)
                Tell($"交換了{red}{name}{end}！\n※角色卡片將會送到禮物箱內。", "SE_TOUCH", () => _webViewer?.Reload());
            else
                ShowExchangeError((int)result);
        }, query);
    }

    void ShowExchangeError(int result)
    {
        // Finished and 607 share the text about the ended lottery. Too little gold shows the
        // general text with its code, but leaves for the Lottery sequence like those two; after
        // other errors the page stays.
        const int finished = (int)DP_RESULT.ERR_GACHA_FINISHED, noMoney = (int)DP_RESULT.ERR_CARD_NOT_ENOUGH_GOLD, changed = 607;
        var text = result is finished or changed ? "本轉蛋已經結束。\n再次進行讀取。"
            : $"{red2}通訊失敗{end}\n請點擊再次讀取按鈕\n進行畫面更新\n(Err:{result})";
        ShowError(text, () =>
        {
            if (result is finished or noMoney or changed)
                SequenceManager.ChangeSequence("Lottery", TransitionType.FadeWait);
        });
    }

    void ShowError(string text, Action then) => SequenceManager.SetErrorWindow(_ =>
    {
        // The error window belongs to SequenceManager and can be answered after this dialog is
        // gone, in which case the follow-up is dropped.
        if (!this.IsDestroyedWithAssert())
            then();
    }, text, "OK");

    /// <summary>
    /// A yes-or-no question; the sound comes before the answer is handled, as that may already open
    /// the next dialog.
    /// </summary>
    void Ask(string text, TitleType titleType, string title, Action<bool> answer)
    {
        var dialog = Show(text, titleType, title, cancelButton: true, yes =>
        {
            Sfx.Play(yes ? "SE_FIX" : "SE_CANCEL");
            answer(yes);
        });
        dialog?.SetOKButtonTxt("是");
        dialog?.SetCancelButtonTxt("否");
    }

    /// <summary>
    /// A message with an OK button only, so its answer is not looked at and the next step follows
    /// in any case.
    /// </summary>
    void Tell(string text, string sound, Action then) => Show(text, TitleType.None, "", cancelButton: false, _ =>
    {
        Sfx.Play(sound);
        then();
    });

    /// <summary>One question at a time. It closes with its answer, which may bring the next.</summary>
    PanelCommonDialog? Show(string text, TitleType titleType, string title, bool cancelButton, Action<bool> answer)
    {
        _commonDialog = CreateCommonDialogForWeb(_nullCommonDialog);
        _commonDialog?.SetCommonDialog(yes =>
        {
            _commonDialog?.Dismiss(true);
            // Cleared before the answer is passed on: AskWithFullBox, for one, stores its new
            // dialog in this field during that call, and clearing it later would lose that one.
            _commonDialog = null;
            answer(yes);
        }, titleType, title, text.Replace("\\n", "\n"), okButton: true, cancelButton);
        return _commonDialog;
    }
}
