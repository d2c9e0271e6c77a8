/*
 * Receives a biography's goods singly or all at once, explains unmet conditions and opens the
 * preview. Both ways of receiving go through Receive, which blocks touches and sets _isAction
 * until the reply arrives. The outcome is told by CreateCommonDialog, and closing that dialog
 * refreshes the goods and the versions.
 */
using static Veylorn.InteriorDefine;
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

// Fetching the goods, and what they ask for.
public sealed partial class BiographiesCharaInfo
{
    const string HoldsCard = "目前持有該角色的聖靈卡";

    PanelCommonDialog? _commonDialog;
    CharaGoodsPreviewWindow? _previewWindow;

    void UpdateCharaGoodsRewardInfo()
    {
        _charaVersion.UpdateAllVersionCharaGoodsInfo();
        _switchGoodsArea.SetData(_charaParam, _ownCharaPairList);
    }

    void CallbackReceiveGoods(CharaGoodsType kind)
    {
        // Without a chosen version, or while a fade or request is under way, the tap is ignored.
        if (_charaParam is not { } chara || _isAction)
            return;
        if (chara.IsGoodsOwned((int)kind))
        {
            DebugUtils.LogError($"すでに受け取り済み charaId:{chara.cid} index:{(int)kind}");
            return;
        }
        Sfx.Play("SE_TOUCH");
        var name = CharaGoodsTypeName[(int)kind];
        // The text for a receipt is passed as a function, so it is built after a successful reply.
        if (chara.IsGoodsConditionCleared((int)kind))
            Receive(chara.cid, all: false, $"{kind}", () => $"{red}{chara.title}　{chara.name}{end}\n{name}接收！");
        else
            CreateCommonDialog(ConditionOf(kind, chara.limit_break), name + "的開放條件");
    }

    void CallbackReceiveAllGoods()
    {
        if (_isAction)
            return;
        Sfx.Play("SE_FIX");
        var goods = DataManager.headquarters.userInterior;
        // Counted before the request; the text subtracts it from the count after the reply. With 3
        // before and 7 after, it reports 4. Both counts are for the source character, not for the
        // chosen version alone.
        var before = goods.GetCharaGoodsTotalNum(_srcCharaId);
        Receive(_srcCharaId, all: true, "none",
            () => $"{red}{_srcCharaParam?.name}{end}的角色商品\n{red}{FullWidth(goods.GetCharaGoodsTotalNum(_srcCharaId) - before)}{end}個接收！");
    }

    /// <summary>
    /// Figure1 asks for half the limit breaks, rounded down: 4 gives 2 and 5 also gives 2. With
    /// fewer than 2, half would be 0, so the text falls back to holding the card, as Figure2 does
    /// with none.
    /// </summary>
    static string ConditionOf(CharaGoodsType kind, int limitBreaks) => kind switch
    {
        CharaGoodsType.Tapestry => $"曾獲得該角色的聖靈卡，\n並且親愛度在{FullWidth(TapestryBelovedRequirement)}以上",
        CharaGoodsType.Figure1 when limitBreaks >= 2 => $"{FullWidth(limitBreaks / 2)}次為止界限突破的狀態、\n{HoldsCard}",
        CharaGoodsType.Figure2 when limitBreaks >= 1 => $"界限突破至上限為止的狀態、\n{HoldsCard}",
        CharaGoodsType.Portrait1 => "曾獲得該角色的聖靈卡、\n並且已完成列傳記述",
        _ => HoldsCard,
    };

    static string? FullWidth(int number) => $"{number}".ToZenkaku();

    void Receive(int charaId, bool all, string kind, Func<string> received)
    {
        _isAction = _touchBlock.Active = true;
        SequenceManager.ShowProgressIcon(true);
        DataManager.accessor.ExchangeGroupExpansionRewardItem(result =>
        {
            SequenceManager.ShowProgressIcon(false);
            if (!this)
                return;
            // The lock is released on success and failure alike, before the dialog opens.
            _isAction = _touchBlock.Active = false;
            CreateCommonDialog(result == DP_RESULT.OK ? received() : "領取失敗");
        }, charaId, all, kind);
    }

    void CreateCommonDialog(string text, string title = "")
    {
        // While a dialog is up, a new text is dropped, not queued.
        if (_commonDialog)
            return;
        var dialog = _commonDialog = PanelCommonDialog.CreateCommonDialog(_nullCommonDialog)!;
        // The callback uses the local variable, so it dismisses the very dialog that was set up
        // here.
        dialog.SetCommonDialog(_ =>
        {
            SoundManager.GetSePlayer().StopAll();
            Sfx.Play("SE_TOUCH");
            dialog.Dismiss(destroy: true);
            UpdateCharaGoodsRewardInfo();
        }, title == "" ? PanelCommonDialog.TitleType.None : PanelCommonDialog.TitleType.CommonBase, title, text, okButton: true, cancelButton: false, closeAnywhere: true);
    }

    void CallbackGoodsPreview()
    {
        Sfx.Play("SE_TOUCH");
        if (!_previewWindow)
            _previewWindow = CharaGoodsPreviewWindow.Create(_nullCommonDialog, _root3D!);
        // The window is kept between previews and is given the currently chosen version each time.
        _previewWindow?.BringIn(_charaId);
    }
}
