/*
 * Handles the menu's taps and carries a request from the button to the board. Decide takes the
 * _isDecide lock, Accept asks the server unless a request is already pending, and Accepted goes on
 * to the board, the title or an error window. The lock opens again when the ring dialog is refused
 * or a dialog is dropped.
 */
using static Veylorn.DP_RESULT;
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

// The menu's buttons.
public sealed partial class PanelTotalWarMenu
{
    PanelCommonDialog? _panelCommon;
    PanelWebDialog? _webDialog;

    /// <summary>A request is being accepted.</summary>
    bool _isDecide;

    static long Rings => DataManager.user.player!.GetItemNum((int)ItemCode.RING);

    /// <summary>
    /// Also true once the event has closed, when no dialog of this menu is up.
    /// </summary>
    public bool IsOpenDialogs() => _webDialog || _panelCommon || _close;

    public void OnTapHome()
    {
        Sfx.Play("SE_FIX");
        _homeButton.IsEnabled = false;
        PanelV3Map.GoHome(TransitionType.FadeWait);
    }

    void OnTapInfo()
    {
        if (!_webDialog && !_isDecide)
            _webDialog = this.OpenHelp("totalwar", "【總力戰活動情報！】", DataManager.session.setNewsShown);
    }

    void OnTapNext()
    {
        if (Decide())
            Accept(isRing: false);
    }

    void OnTapRing()
    {
        if (Decide())
            _panelCommon = PanelCommonDialog.Confirm(_nullCommonDialog, "",
                $"消費{War.token_cnt_per_request}個幸運戒指\n可以追加接受委託。\n\n（現在的戒指持有數量：{Rings}個）\n{red}※戒指會在戰鬥開始時消耗{end}", agreed =>
                {
                    (_panelCommon, _isDecide) = (null, agreed);
                    // A refusal has just released the lock through agreed; consent keeps it held
                    // while the request runs.
                    if (agreed)
                        Accept(isRing: true);
                }, "OK", "取消");
    }

    bool Decide()
    {
        if (_isDecide)
            return false;
        Sfx.Play("SE_TOUCH");
        // The lock takes the result of the card check, so a failed check leaves the buttons
        // usable.
        return _isDecide = _parent.CheckCardNum();
    }

    void Accept(bool isRing)
    {
        // Rings are counted after consent: with 2 in hand and a price of 3, nothing is sent and
        // the notice releases the lock.
        if (isRing && Rings < War.token_cnt_per_request)
            _panelCommon = PanelCommonDialog.Ask(_nullCommonDialog, "因為幸運戒指不夠\n無法接受委託。", _ => (_panelCommon, _isDecide) = (null, false));
        else if (Own.pending)
            Accepted(OK);
        else
            MapCommonUtil.Request(answer => DataManager.accessor.totalWarAccept(answer, isRing), Accepted);
    }

    void Accepted(DP_RESULT result)
    {
        // The answer can arrive after the menu has been destroyed.
        if (this.IsDestroyedWithAssert())
            return;
        // OK alone is not enough: without targets it falls through to the last message, which
        // reports ERR_DATA_MISMATCH in its place.
        if (result == OK && DataManager.totalwar.targetdata?.targetInfo is not null)
            _parent.ChangeSequence(PanelTotalWar.SequenceType.TargetSelect, 0);
        else if (result is >= ERR_TOTALWAR_REQUEST_EXIST and <= ERR_TOTALWAR_STATE_NOT_EXIST)
            SequenceManager.ReturnToTitle();
        else
            Fail(result switch
            {
                ERR_TOTALWAR_STATE_CLOSE or ERR_TOTALWAR_STATE_EXPIRED => "因為委託的有效時間已過，\n無法接受委託。",
                ERR_TOTALWAR_CLOSE_TIME => "因為現在的時間段委託不會發生，\n所以無法接受委託。",
                _ => $"{red2}網路連線錯誤{end}\n遊玩任務失敗。\n請再選擇一次。\n(Err:{(int)(result == OK ? ERR_DATA_MISMATCH : result)})",
            });
    }

    void DropDialog()
    {
        // Without a dialog the lock stays as it is, so a request under way is not opened to a
        // second tap.
        if (!_panelCommon)
            return;
        _panelCommon.Dismiss(true);
        (_panelCommon, _isDecide) = (null, false);
    }

    static void Fail(string message) => SequenceManager.SetErrorWindow(_ => PanelTotalWar.ExitToMap(toArea: true), message, "OK");
}
