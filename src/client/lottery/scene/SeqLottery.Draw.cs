/*
 * Takes a request raised by the page, asks the player about it, sends it and acts on the result.
 * CheckWebRequest picks the dialog, with a detour through CheckAdvert for videos, and
 * CallRollGacha then refuses, opens the coin shop, warns of a full present box or goes on to
 * ExecWebRequest. Won cards lead through Execute to the Reward scene; the other outcomes go back
 * through Resume, ResumeOn or Restart. Answers can arrive after the scene has been destroyed,
 * hence the tests of `this`.
 */
using static Veylorn.LotteryRequest;

namespace Veylorn;

// From a page's wish to the server's answer.
public sealed partial class SeqLottery
{
    const string NoAdvert = "廣告影片的準備尚未完成。\n請稍待片刻再重新嘗試。";

    [Ui] FadeObject _fader;
    [Ui] CardResourceManager _resourceManager;

    void CheckWebRequest(LotteryRequest request)
    {
        // Cover below leaves the accepting states, so a second command from the page is dropped
        // while the first is still being answered.
        if (!IsAcceptWebViewCallback)
            return;
        Sfx.Play(SE_TOUCH);
        Cover(SeqState.GachaCheck);
        _panelTutorial?.HidePointer();
        var mayCancel = !SequenceManager.IsTutorial();
        if (request.Kind != WebRequestType.Gacha)
            PanelCommonDialog.Ask(_panelLottery, request.Text, Answer, "是", mayCancel ? "不是" : "", okSound: SE_FIX);
        else if (request.ItemId >= 0 && mayCancel)
        {
            var dialog = CreateGachaDialog();
            // The taverns of the older worlds show a weekly change of line-up here instead of the
            // request's own start and end.
            if (request.IsStone && Is12BarGacha)
                dialog.SetASCT("目前陣容的提供，\n至毎週星期三10:59的陣容變更時刻為止");
            else if (request.IsStone)
                dialog.SetASCT(request.Start, request.End, null);
            dialog.BringIn(request.Total, request.CountText, request.Text, request.ItemType, request.ItemId, Answer);
        }
        else if (request.IsAdvert)
            CheckAdvert(request);
        else
            PanelCommonDialog.Confirm(_panelLottery, "確認轉蛋", request.Text, Answer, "抽轉蛋！", mayCancel ? "取消" : "");

        void Answer(bool yes) => CallRollGacha(yes, request);
    }

    GachaCheckDialog CreateGachaDialog() => GachaCheckDialog.Create(_panelLottery, _resourceManager)!;

    /// <summary>After a video that broke down, the next draw needs none.</summary>
    void CheckAdvert(LotteryRequest request)
    {
        var adverts = DataManager.adreward.Gacha;
        // Once the reset time has passed, the stored count belongs to the previous period. With
        // MaxCount 3 and RemainingCount 0 the dialog then shows 3.
        var remaining = adverts.NextResetTime < DataManager.getServerTime() ? adverts.MaxCount : adverts.RemainingCount;
        if (AdRewardUtil.IsAdRewardSkip(adverts.NextResetTime))
        {
            var skip = CreateGachaDialog();
            // The query carries s=1 for a draw without a video and s=0 after a watched one, which
            // keeps the two apart in the request.
            skip.BringInAdRewardSkGacha(request.CountText, request.Text, remaining, yes => RollForAdvert(yes, request.With("s=1")));
            skip.SetButtonText("抽轉蛋！", "放棄");
            return;
        }
        if (AdRewardUtil.IsAdRewardResetTime(adverts.NextResetTime))
            AdRewardUtil.ClearAdTime();
        if (!VeylornAdMovie.IsAdReady())
        {
            TellOfAdvert(NoAdvert);
            return;
        }
        var dialog = CreateGachaDialog();
        dialog.SetAdRewardText("廣告影片轉蛋相關情報");
        dialog.BringInAdRewardGacha(request.CountText, request.Text, remaining, yes =>
        {
            // Each way out has to reach Resume, directly or through TellOfAdvert. Otherwise the
            // state stays at GachaCheck and the page's commands are refused.
            if (!yes)
                Resume();
            else if (!VeylornAdMovie.PlayMovie(Watched))
                TellOfAdvert(NoAdvert);
        });
        dialog.SetButtonText("收看影片\n抽轉蛋！", "放棄");

        void Watched(bool toTheEnd)
        {
            // Starts loading the next video whatever became of this one, so that another try can
            // find one ready.
            VeylornAdMovie.AdLoadStart();
            if (toTheEnd)
                RollForAdvert(true, request.With("s=0"));
            else
                TellOfAdvert("由於影片未正常播放完畢，\n無法獲得報酬。");
        }
    }

    void RollForAdvert(bool yes, LotteryRequest request)
    {
        // A refusal leaves the advert time as it is, so the same offer can still be made on the
        // next try.
        if (yes)
            AdRewardUtil.ClearAdTime();
        CallRollGacha(yes, request);
    }

    void TellOfAdvert(string message) => SequenceManager.SetErrorWindow(_ =>
    {
        Sfx.Play(SE_TOUCH);
        if (this)
            Resume();
    }, message, "OK");

    void CallRollGacha(bool yes, LotteryRequest request)
    {
        // The dialogs call back later, when the scene may already be gone.
        if (!this)
            return;
        if (!yes)
            Resume();
        else if (request.Kind == WebRequestType.Purchase)
            OpenCoinShop();
        else if (request.BringsCards && PresentCommonUtil.IsCloseToBoxSizeLimit(PresentCommonUtil.CheckBoxSizeType.Before_Gacha))
            PresentCommonUtil.ShowBoxOverflowWarning(Warned, PresentCommonUtil.CheckBoxSizeType.Before_Gacha, _panelLottery, overWebWindow: false);
        else
            ExecWebRequest(request);

        void Warned(bool anyway)
        {
            if (anyway)
                ExecWebRequest(request);
            else
                Resume();
        }
    }

    void ExecWebRequest(LotteryRequest request)
    {
        // Both resets come before the call, because the callback judges the result by the number
        // of cards in the list. Leftovers would pass for a new win.
        RewardManager._isInvalid = false;
        RewardManager.ClearNewCardList();
        SequenceManager.ShowProgressIcon(true);
        DataManager.accessor.execGacha(result =>
        {
            // The icon belongs to the sequence manager and not to this scene, so it is taken down
            // before the test of `this`.
            SequenceManager.ShowProgressIcon(false);
            if (!this)
                return;
            if (result != DP_RESULT.OK)
                ShowError(result);
            else if (RewardManager.GetCardListNum() > 0)
                StartRoutine(Execute(isGacha: request.Kind == WebRequestType.Gacha));
            else
                ShowNoCards(request);
        }, request.Query, request.PathName);
    }

    void ShowNoCards(LotteryRequest request)
    {
        // Left in the queue, the empty batch would be the next one shown.
        RewardManager.ClearNewCardList();
        if (request.Kind == WebRequestType.Gacha)
        {
            DebugUtils.LogError("ガチャを引いたのにカードがなにも得られてません。");
            Resume();
            return;
        }
        // An exchange returns to the page it was made on, which need not be the one that the
        // current choice stands for.
        var page = ShownPage;
        PanelCommonDialog.Ask(_panelLottery, "已交換道具", _ => ResumeOn(page));
    }

    void ShowError(DP_RESULT result)
    {
        // The tutorial has no page to return to, so an error there ends in the title screen.
        if (SequenceManager.IsTutorial())
            throw new ReturnToTitleException();
        // A finished lottery gets its own message and, like a lack of gold, a restart of the whole
        // scene. For other errors it is enough to open the present choice again.
        var isOver = result is DP_RESULT.ERR_GACHA_FINISHED or DP_RESULT.ERR_RAID_EVENT_FINISHED;
        SequenceManager.SetErrorWindow(_ =>
        {
            if (!this)
                return;
            if (isOver || result == DP_RESULT.ERR_CARD_NOT_ENOUGH_GOLD)
                Restart();
            else
                Resume();
        }, isOver ? "此轉蛋結束。\n重新讀取。" : $"[c][D61900]通訊失敗[/c][-]\n請按下重新整理按鈕\n更新畫面\n(Err:{(int)result})", "OK");
    }

    IEnumerator Execute(bool isGacha)
    {
        (_currentState, SeqReward.IsLottery) = (SeqState.Effect, isGacha);
        _fader.FadeStart(isEndDestroy: false, 0.3f, Color.Clear, Color.Black);
        yield return Wait.For(_fader.isDone);
        // The page is hidden after the fade has finished, so it stays in view while the screen
        // darkens.
        DisplayWebView(false);
        if (SequenceManager.IsTutorial())
            TutorialManager.NextChapter();
        SoundManager.GetBgmPlayer().FadeOut(0.5f);
        SequenceManager.ChangeSequence("Reward", TransitionType.Fade);
        _currentState = SeqState.End;
    }
}
