/*
 * Runs the video offer from its row in the window to the message that grants the AP. OfferMovie
 * refreshes the row whenever the selection is shown, and a tap leads to ShowMovieAd, which closes
 * the selection and asks. A yes goes on to ClaimOwed or Watch, a no returns to the selection. Both
 * successful paths end in RecoverAP, which leaves the refill to the owner.
 */
namespace Veylorn;

// AP for watching a video.
public sealed partial class PanelRecoverSelect
{
    const string MovieNotReady = "廣告影片的準備尚未完成。\n請稍待片刻再重新嘗試。";

    /// <summary>
    /// Set while the question is open, so that IsDispWindow counts it.
    /// </summary>
    GachaCheckDialog? _gachaCheckDialog;

    static daAdrewardRecoverAP Views => DataManager.adreward.RecoverAP;

    /// <summary>The count is whole again after the reset, also before the server has said so.</summary>
    static int RemainingViews => Views.NextResetTime < DataManager.getServerTime() ? Views.MaxCount : Views.RemainingCount;

    /// <summary>
    /// FitWindow reads this too, to make room for the row.
    /// </summary>
    bool OffersMovie => _useType is ItemUseType.Normal or ItemUseType.Sortie && Views.MaxCount > 0;

    void OfferMovie()
    {
        _movieAdRecover.Initialize(ShowMovieAd);
        _movieAdRecover.SetActive(OffersMovie);
        _movieAdRecover.SetParam(RemainingViews, Views.MaxCount);
    }

    void ShowMovieAd()
    {
        if (!TakesTaps)
            return;
        // The selection stays open here and loading is started, so the player can tap again later.
        if (!VeylornAdMovie.IsAdReady())
        {
            SequenceManager.SetErrorWindow(_ => Sfx.Play("SE_TOUCH"), MovieNotReady, "OK");
            VeylornAdMovie.AdLoadStart();
            return;
        }
        Leave(isOk: true);
        // Read before ClearAdTime may run, so the kind of question follows the state before it.
        var isOwed = AdRewardUtil.IsAdRewardSkip(Views.NextResetTime);
        if (AdRewardUtil.IsAdRewardResetTime(Views.NextResetTime))
            AdRewardUtil.ClearAdTime();

        var dialog = _gachaCheckDialog = GachaCheckDialog.Create(Object.Parent, null)!;
        var (gain, change) = ($"{Views.RecoverAP}", "\nＡＰ：" + ApChange(Views.RecoverAP, "將會消失。"));
        dialog.EnableTitle(false);
        if (isOwed)
            dialog.BringInAdRewardSkAP(gain, change, RemainingViews, yes => Answer(yes, ClaimOwed));
        else
        {
            dialog.SetAdRewardText("廣告影片相關情報");
            dialog.BringInAdRewardAP(gain, change, RemainingViews, yes => Answer(yes, Watch));
        }
        dialog.SetButtonText(isOwed ? "回復AP！" : "收看影片\n回復AP！", "放棄");

        void Answer(bool yes, Action goOn)
        {
            Sfx.Play(yes ? "SE_FIX" : "SE_CANCEL");
            // Cleared before Answered, which may bring the selection back at once.
            _gachaCheckDialog = null;
            Answered(yes, goOn);
            VeylornAdMovie.AdLoadStart();
        }
    }

    /// <summary>The game was ended during a video.</summary>
    void ClaimOwed()
    {
        // Asked again because the state may have changed while the question stood open.
        if (!AdRewardUtil.IsAdRewardSkip(Views.NextResetTime))
        {
            DebugUtils.LogError("error AdSkipAP");
            SequenceManager.ReturnToTitle();
            return;
        }
        AdRewardUtil.ClearAdTime();
        RecoverAP(RecoverApItem.Use_AdRewardS);
    }

    void Watch()
    {
        if (!VeylornAdMovie.PlayMovie(Watched))
            SequenceManager.SetErrorWindow(_ => ReturnToSelect(), MovieNotReady, "OK");

        void Watched(bool toItsEnd)
        {
            VeylornAdMovie.AdLoadStart();
            // The panel can be gone by the time the video ends; then there is neither message nor
            // window.
            if (IsDestroyed)
                return;
            if (toItsEnd)
                RecoverAP(RecoverApItem.Use_AdReward);
            else
                SequenceManager.SetErrorWindow(_ => ReturnToSelect(), "由於影片未正常播放完畢，\n無法獲得報酬。", "OK");
        }
    }
}
