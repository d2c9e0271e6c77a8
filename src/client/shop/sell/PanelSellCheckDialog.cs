using static Veylorn.PanelArcanaBox;

namespace Veylorn;

/// <summary>Lists what is about to be sold, warns of rare cards, sells, and shows what that has brought.</summary>
public sealed class PanelSellCheckDialog : Component
{
    const int RarityWorthAWarning = 3;

    [Ui] PanelArcanaCheckDialog _checkDialog;

    Action<PanelSellCheckDialog> _callbackOk, _callbackCancel, _callbackRemove;

    /// <summary>Its own copy of the selection, out of which the player can take things.</summary>
    public List<SelectedArcana> SelectArcanaList => _checkDialog.selectArcanaList;

    public void CreateDialog(CardResourceManager texManager, List<SelectedArcana> selection,
        Action<PanelSellCheckDialog> callbackOk, Action<PanelSellCheckDialog> callbackCancel, Action<PanelSellCheckDialog> callbackRemove)
    {
        (_callbackOk, _callbackCancel, _callbackRemove) = (callbackOk, callbackCancel, callbackRemove);
        _checkDialog.CreateScrollDialog(Object, texManager, selection);
        SetSellRingGold();
    }

    void SetSellRingGold()
    {
        var (gold, ring, superRing, bookmark) = PanelSell.CalcSellGoldRing(SelectArcanaList);
        _checkDialog.SetSellMoneyRing(gold, ring, superRing, bookmark);
    }

    void OnRemoveItem_CheckDialog()
    {
        _callbackRemove(this);
        SetSellRingGold();
    }

    void OnOK_CheckDialog()
    {
        var rarity = SelectArcanaList.Max(entry => entry.arcana.rarity);
        if (rarity < RarityWorthAWarning)
        {
            ExecSell();
            return;
        }
        PanelCommonDialog.Ask(Object, $"{WkitFontColorTag.pureRed}包含{rarity}★以上的聖靈{WkitFontColorTag.end}\n 確定要賣掉嗎？",
            yes => (yes ? ExecSell : (Action)OnCancel_CheckDialog)(), "是", "否", cancelSound: "SE_CANCEL", isCaution: true);
    }

    void OnCancel_CheckDialog()
    {
        _callbackCancel(this);
        _checkDialog.Dismiss();
    }

    void OnClose_CheckDialog() => Object.Destroy();

    void ExecSell()
    {
        SequenceManager.ShowProgressIcon(true);
        DataManager.accessor.sellCard(result =>
        {
            SequenceManager.ShowProgressIcon(false);
            if (!this)
                return;
            if (result < DP_RESULT.OK)
                throw new ReturnToTitleException();
            if (result == DP_RESULT.OK)
            {
                ShowGains();
                return;
            }
            OnCancel_CheckDialog();
            SequenceManager.SetErrorWindow(null, $"【錯誤】\n無法出售！\n(Err:{(int)result})", "OK");
        }, SelectArcanaList);
    }

    void ShowGains()
    {
        var (gold, ring, superRing, bookmark) = PanelSell.CalcSellGoldRing(SelectArcanaList);
        _checkDialog.Object.Active = false;
        Resources.Instantiate<PanelGetRingDialog>("2D/Prefab/Common/Panel_GetRingDialog", Object)!.CreateDialog(_ =>
        {
            _callbackOk(this);
            Object.Destroy();
        }, gold, ring, superRing, bookmark);
    }
}
