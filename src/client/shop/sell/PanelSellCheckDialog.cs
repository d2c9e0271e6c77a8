/*
 * Takes a sale through a chain of states: OK in the list leads to the warnings, then to the server
 * call, then to the dialog of gains, and at last to the owner's OK callback. A refused warning or
 * a failed sale ends in the cancel callback instead. CreateDialog has to run first, as it sets the
 * callbacks and fills the list that all later steps read.
 */
using static Veylorn.PanelArcanaBox;

namespace Veylorn;

/// <summary>Lists what is about to be sold, warns of rare cards, sells, and shows what that has brought.</summary>
public sealed class PanelSellCheckDialog : Component
{
    /// <summary>The list's buttons count only in the first, so nothing is sold twice, or sold and called off.</summary>
    enum STATE { NORMAL, RARITY_CHECK, SELL, SHOW_GET_RING, OK, CANCEL }

    const int RarityWorthAWarning = 3;

    [Ui] PanelArcanaCheckDialog _checkDialog;

    Action<PanelSellCheckDialog> _callbackOk, _callbackCancel, _callbackRemove;
    STATE _state;

    /// <summary>Its own copy of the selection, out of which the player can take things.</summary>
    public List<SelectedArcana> SelectArcanaList => _checkDialog.selectArcanaList;

    /// <summary>
    /// Only cards of the Chara type are compared, because the favourite is matched against the
    /// card's ID.
    /// </summary>
    bool HasFavorite => SelectArcanaList.Exists(static entry => entry.arcana.cardInfo is { type: CardType.Chara } card && card.ID == DataManager.user.player!.favorite);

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
        // The owner takes over the shortened list first; the totals here are then worked out anew
        // from the same list.
        _callbackRemove(this);
        SetSellRingGold();
    }

    void OnOK_CheckDialog()
    {
        if (_state == STATE.NORMAL)
            OnStart_RARITY_CHECK();
    }

    void OnCancel_CheckDialog()
    {
        if (_state == STATE.NORMAL)
            OnStart_CANCEL();
    }

    void OnStart_RARITY_CHECK()
    {
        // Leaves NORMAL before the question appears, so further taps on the list's buttons are
        // ignored.
        _state = STATE.RARITY_CHECK;
        // The highest rarity decides and is named in the warning: 2, 4 and 3 warn of 4, while 1
        // and 2 give no rarity warning.
        var rarity = SelectArcanaList.Max(entry => entry.arcana.rarity);
        // The two warnings are independent and can both appear, each on its own line.
        var warnings = (rarity < RarityWorthAWarning ? "" : Warning($"包含{rarity}★以上的聖靈")) + (HasFavorite ? Warning("包含最愛角色的聖靈") : "");
        if (warnings == "")
        {
            OnStart_SELL();
            return;
        }
        PanelCommonDialog.Ask(Object, $"{warnings} 確定要賣掉嗎？",
            yes => (yes ? OnStart_SELL : (Action)OnStart_CANCEL)(), "是", "否", okSound: "SE_TOUCH", isCaution: true);
    }

    static string Warning(string text) => $"{WkitFontColorTag.pureRed}{text}{WkitFontColorTag.end}\n";

    void OnStart_CANCEL()
    {
        _state = STATE.CANCEL;
        _callbackCancel(this);
        // Only the list is dismissed here; this object goes when OnClose_CheckDialog is called.
        _checkDialog.Dismiss();
    }

    void OnClose_CheckDialog() => Object.Destroy();

    void OnStart_SELL()
    {
        _state = STATE.SELL;
        SequenceManager.ShowProgressIcon(true);
        ExecSell();
    }

    void ExecSell() => DataManager.accessor.sellCard(result =>
    {
        SequenceManager.ShowProgressIcon(false);
        // The answer can arrive after this object is destroyed. The progress icon is shared, so it
        // is hidden before this check.
        if (!this)
            return;
        // Results below OK abandon the screen for the title. Those above OK only cancel the sale
        // and show their number.
        if (result < DP_RESULT.OK)
            throw new ReturnToTitleException();
        if (result == DP_RESULT.OK)
        {
            OnStart_SHOW_GET_RING();
            return;
        }
        // Ends like a cancel, so the owner returns to its Top state with the selection kept.
        OnStart_CANCEL();
        SequenceManager.SetErrorWindow(null, $"【錯誤】\n無法出售！\n(Err:{(int)result})", "OK");
    }, SelectArcanaList);

    void OnStart_SHOW_GET_RING()
    {
        _state = STATE.SHOW_GET_RING;
        // The gains shown are calculated from the list sold, not read from the server's answer.
        var (gold, ring, superRing, bookmark) = PanelSell.CalcSellGoldRing(SelectArcanaList);
        _checkDialog.Object.Active = false;
        Resources.Instantiate<PanelGetRingDialog>("2D/Prefab/Common/Panel_GetRingDialog", Object)!.CreateDialog(_ => OnStart_OK(), gold, ring, superRing, bookmark);
    }

    void OnStart_OK()
    {
        _state = STATE.OK;
        _callbackOk(this);
        Object.Destroy();
    }
}
