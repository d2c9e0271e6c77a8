/*
 * Carries out the player's decisions about a slot: start a search, abort it, or end it at once
 * with a stone. Each one first asks in a window, then sets _decided and sends a request. While
 * _decided is set, the countdown in OnFrame cannot close the panel and further taps are turned
 * away. Success leaves the flag set until the panel closes; a refusal clears it through Refused.
 */
using static Veylorn.daSearchMaterial;
using static Veylorn.SearchUtil;
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

// Starting a search, calling it off, and ending it for a stone.
public sealed partial class PanelSearchDetail
{
    SearchCheckWindow? _checkWindow;
    PanelCommonDialog? _question;
    PanelCoinShop? _panelCoinShop;

    /// <summary>The window stays meanwhile, also when the search's time runs out.</summary>
    bool _decided;

    /// <summary>
    /// Opens nothing while a check window exists or a decision is under way, so a double tap cannot
    /// stack two windows or send two requests.
    /// </summary>
    void CreateSearchCheckWindow(SearchCheckWindow.WindowType type, IntervalIdType interval, Action agreed)
    {
        if (!_checkWindow && !_decided)
            _checkWindow = SearchCheckWindow.Open(Dialogs, type, new() { explorer_id = _explorerId, location = _areaID, interval = (int)interval, pickup = IsPickUp }, _model, agreed);
    }

    /// <summary>
    /// _decided is cleared only when the player closes the message, so the panel stays put behind
    /// it even if the search's time has run out.
    /// </summary>
    void Refused(string text, Action? then = null) => ShowError(text, () =>
    {
        _decided = false;
        then?.Invoke();
    });

    void CallSelectSearchInterval(IntervalIdType interval) => CreateSearchCheckWindow(SearchCheckWindow.WindowType.SearchStart, interval, () =>
    {
        _decided = true;
        this.Depart(new() { explorer_id = _explorerId, location = _areaID, card_idx = _memdata!.idx, pickup = IsPickUp }, interval, result =>
        {
            // On success the start effect plays first, and the panel leaves for the search home
            // when it has finished. Codes 2311 and 2313 also lead home after their message; the
            // other refusals let the player choose again here.
            if (result == DP_RESULT.OK)
                Resources.Instantiate<PanelSearchStartEffect>(SearchUtil.Templates + "Search_StartInfo", Dialogs)!.Initialize(ToSearchHome);
            else
                Refused((int)result switch
                {
                    2304 => "該探索欄位已經有探索的角色。\n請再選擇一次。",
                    2309 => "該探索區域還沒有開啟。\n請再選擇一次。",
                    2311 => "區域情報已經更新。\n請再選擇一次。",
                    2313 => "活動還沒有開始。\n請再選擇一次。",
                    _ => " 連線錯誤，無法出發探索。\n請再次重新選擇。",
                }, (int)result is 2311 or 2313 ? ToSearchHome : null);
        });
    });

    void OnTapAbort()
    {
        Sfx.Play("SE_FIX");
        CreateSearchCheckWindow(SearchCheckWindow.WindowType.SearchCancel, IntervalIdType.None, AbortSearch);
    }

    void AbortSearch()
    {
        _decided = true;
        this.Ask(answer => DataManager.accessor.searchCancel(answer, _explorerId), result =>
        {
            if (result == DP_RESULT.OK)
                PanelCommonDialog.Ask(Dialogs, "探索中止。", _ => ToSearchHome(), okSound: "SE_FIX");
            else
                Refused((int)result == 2307 ? "由於探索已經結束，\n無法執行探索中止。"
                    : $"[c][D61900]網路連線錯誤[/c][-]\n連線失敗。\n請重新再選擇一次。\n(Err:{(int)result})");
        });
    }

    /// <summary>
    /// Three outcomes: with a stone, offer to use it; without one but with purchases enabled, offer
    /// the shop; otherwise only say that stones are lacking.
    /// </summary>
    void OnTapNowFinish()
    {
        if (_decided)
            return;
        Sfx.Play("SE_FIX");
        if (Player.soulStone > 0)
            useStone();
        else if (DataManager.gameinfo.settings?.purchase == true)
            Offer(Red("精靈石不夠！") + "\n\n為了縮短探索時間\n需要購買精靈石嗎？", "購買", OpenCoinShop);
        else
            _question = PanelCommonDialog.Ask(Dialogs, Red("精靈石不夠！") + "\n\n", okSound: "SE_CANCEL");
    }

    /// <summary>
    /// The dialog is kept in _question so that OnFrame can dismiss it when the time runs out; any
    /// answer drops the reference first.
    /// </summary>
    PanelCommonDialog Offer(string text, string ok, Action agreed) => _question = PanelCommonDialog.Ask(Dialogs, text, yes =>
    {
        _question = null;
        if (yes)
            agreed();
    }, ok, "取消");

    void OpenCoinShop()
    {
        // Holds the panel open while the shop is shown, because the search may end meanwhile.
        // OnCoinShopClose lifts this again.
        _decided = true;
        if (!_panelCoinShop)
            _panelCoinShop = Resources.Instantiate<PanelCoinShop>("2D/Prefab/Shop/Null_CoinShop", Dialogs)!;
        _panelCoinShop.setCloseCallback(Object, nameof(OnCoinShopClose));
        _panelCoinShop.BringIn(UtilLoginBonus.VipBonusType.NONE);
    }

    void OnCoinShopClose()
    {
        _decided = false;
        _panelCoinShop!.Dismiss(destroy: true);
        _panelCoinShop = null;
        // Goes straight on to the stone offer if the player now has one.
        if (Player.soulStone > 0)
            useStone();
    }

    void useStone() => PanelSearchMaterial.CheckPresentBox(Dialogs, () =>
    {
        // The present box check answers later, so the panel may be gone or the search over by
        // then; a stone would have nothing left to shorten.
        if (IsDestroyed || Remaining(_search!) == 0)
            return;
        Offer($"[c][00CD00]精靈石[/c][-]使用1個的話\n可以一口氣將剩餘時間歸零喔！\n\n剩餘{Clock(_shownSeconds)}\n（現在持有數{Player.soulStone}個）", "使用", FinishNow)
            .SetASCTButtonDefaultCallback();
    });

    void FinishNow()
    {
        _decided = true;
        this.Ask(answer => DataManager.accessor.searchUseStone(answer, _explorerId), result =>
        {
            // _decided stays set on success, so OnFrame does not send the panel home and the
            // result is collected instead.
            if (result != DP_RESULT.OK)
                Refused((int)result switch
                {
                    2307 => "因為探索已經結束，\n所以精靈石不能使用。",
                    1404 => "精靈石不夠。\n請再選擇一次。",
                    _ => $"[c][D61900]網路連線錯誤[/c][-]\n連線失敗。\n請再選擇一次。\n(Err:{(int)result})",
                });
            else if (Leave())
                _collect();
        });
    }
}
