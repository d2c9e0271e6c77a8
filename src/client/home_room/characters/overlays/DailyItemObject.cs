/*
 * Shows the state of the day's coins in one of several panels and plays the taking of them.
 * SetDailyItem derives the state from the home's data, while RequestDispEnable sets a given one
 * and, for ReceiveGet, starts a routine that plays the panels in turn and then hides everything.
 * Both end in DispEnable, which switches panels, effect and sound together. The granting itself
 * isn't done here: a touch is passed on to InteriorManager.
 */
namespace Veylorn;

/// <summary>The balloon with the day's coins: how many wins they still need, or the offer to take them.</summary>
public sealed class DailyItemObject : Component
{
    public enum DailyItemType : byte { AllHide, Unachieved, Receive, ReceiveGet, Received }

    const int QuestsNeeded = 3;

    /// <summary>
    /// Optional parts may be null, so each use below has to allow for that.
    /// </summary>
    [Ui(Optional = true)] SceneObject? _unachieved, _receive, _receiveGet, _received, _miraBonus;
    [Ui(Optional = true)] Label? _unachievedItemLabel, _receiveItemLabel, _receiveGetItemLabel, _unachievedQuestLabel, _miraBonusItemLabel;
    [Ui(Optional = true)] ClipPlayer? _receiveGetAnimation, _miraBonusAnim, _dailyItemEffect;
    [Ui(Optional = true)] Picture? _miraBonusIcon;

    /// <summary>
    /// While it runs, RequestDispEnable drops other requests, so that they can't replace the panel
    /// being played.
    /// </summary>
    Routine? _reqGetRoutine;

    /// <summary>During this visit.</summary>
    public bool IsReceivedDailyItem { get; set; }

    /// <summary>Whether today's coins are still to be had.</summary>
    public static bool CheckDailyItemEntitlement_Already() => IsDue(DataManager.headquarters.home);

    /// <inheritdoc cref="CheckDailyItemEntitlement_Already"/>
    public bool checkDailyItemEntitlement_Already(HeadquartersHome home) => !IsReceivedDailyItem && IsDue(home);

    /// <summary>
    /// At exactly 3 wins the coins can be taken.
    /// </summary>
    public static bool CheckDailyItemEntitlement_Quest(HeadquartersHome home) => home.quest_clear_cnt >= QuestsNeeded;

    public void init() => DispEnable(DailyItemType.AllHide, mira: false);

    /// <param name="mira">Somebody, <paramref name="cid"/>, adds to the coins.</param>
    public void RequestDispEnable(DailyItemType type, bool mira = false, int cid = 0)
    {
        if (_reqGetRoutine is { IsDone: false })
            return;
        // A bonus from somebody takes the longer routine, which needs the cid for the face.
        if (type == DailyItemType.ReceiveGet)
            _reqGetRoutine = StartRoutine(mira ? DailyReceiveGetMiraRoutine(cid) : DailyReceiveGetNormalRoutine());
        else
            DispEnable(type, mira: false);
    }

    public void SetDailyItemNum(int num, bool isVip)
    {
        foreach (var label in new[] { _unachievedItemLabel, _receiveItemLabel, _receiveGetItemLabel })
            ShowCoins(label, num, isVip);
    }

    public void SetFinalItemNum(int num, bool isVip) => ShowCoins(_miraBonusItemLabel, num, isVip);
    public void SetDailyQuestNum(int num) => _unachievedQuestLabel?.Text = $"再通過關卡\n{num}次GET!!";

    /// <summary>Shows how it stands, all in one.</summary>
    public void SetDailyItem()
    {
        var (home, isVip) = (DataManager.headquarters.home, HeadquartersManager.Exists && HeadquartersManager.Instance!.IsVipTerm);
        // The wins decide between offer and countdown; the line below overrides both with Received
        // when today's coins are gone.
        var waiting = CheckDailyItemEntitlement_Quest(home) ? DailyItemType.Receive : DailyItemType.Unachieved;
        DispEnable(checkDailyItemEntitlement_Already(home) ? waiting : DailyItemType.Received, mira: false);
        // After 1 win this asks for 2 more. Unachieved is chosen below 3 wins, where at least 1
        // remains.
        SetDailyQuestNum(QuestsNeeded - home.quest_clear_cnt);
        // The VIP factor applies during the term only: 50 coins with a factor of 2 show as 100,
        // otherwise as 50.
        SetDailyItemNum(home.daily_coin_num * (isVip ? DataManager.config.vip_hq_dailycoin : 1), isVip);
    }

    protected override void OnDisable()
    {
        // A routine stopped halfway doesn't reach its own init, so the panels are hidden here.
        if (_reqGetRoutine is null)
            return;
        _reqGetRoutine.Stop();
        _reqGetRoutine = null;
        init();
    }

    /// <summary>
    /// Compares calendar days and not elapsed hours: coins taken at 23:50 are due again at 00:10.
    /// </summary>
    static bool IsDue(HeadquartersHome home) => DataManager.getDateTime(DataManager.getServerTime()).Date != DataManager.getDateTime(home.last_receive_time).Date;

    void OnTouchReceive()
    {
        // Touches count in the normal mode alone; without a manager the comparison is false.
        if (HeadquartersManager.Instance?.GetNowModeHeadquarters() == HeadquartersManager.ModeHeadquarters.Normal)
            InteriorManager.Instance?.OnTouchDailyItemReceive();
    }

    void DispEnable(DailyItemType type, bool mira)
    {
        // ReceiveGet has two panels, and mira picks between them; for the other types mira changes
        // nothing. AllHide matches no panel and so turns all of them off.
        var isTaking = type == DailyItemType.ReceiveGet;
        _unachieved?.Active = type == DailyItemType.Unachieved;
        _receive?.Active = type == DailyItemType.Receive;
        _received?.Active = type == DailyItemType.Received;
        _receiveGet?.Active = isTaking && !mira;
        _miraBonus?.Active = isTaking && mira;
        _dailyItemEffect?.Object.Active = isTaking || type == DailyItemType.Receive;
        // Restarted only when just made active, with the clip that suits taking or offering.
        if (_dailyItemEffect is { Object.Active: true } effect)
            effect.Restart(isTaking ? "DailyItem_Eff_02" : "DailyItem_Eff_01");
        if (isTaking)
            Sfx.Play("SE_COIN_GET");
    }

    IEnumerator DailyReceiveGetNormalRoutine()
    {
        yield return ShowTaking(mira: false);
        init();
    }

    IEnumerator DailyReceiveGetMiraRoutine(int cid)
    {
        var face = new AssetWait<Texture>("Trimmed_BustUp", CharaPicture.Face(cid));
        // The face must be there before the bonus is shown. Meanwhile the residents can't be
        // clicked, and the finally block releases them even if the wait throws.
        try
        {
            HoldRoom(true);
            yield return face;
        }
        finally
        {
            HoldRoom(false);
        }
        _miraBonusIcon?.Texture = face.Asset;
        // The plain taking plays to its end before the bonus, and each of the two sounds the
        // coins.
        yield return ShowTaking(mira: false);
        yield return ShowTaking(mira: true);
        init();
    }

    IEnumerator ShowTaking(bool mira)
    {
        DispEnable(DailyItemType.ReceiveGet, mira);
        // Waits one frame before the first question, so a clip started by activation has time to
        // begin. Without a player it ends after that frame.
        do
            yield return null;
        while ((mira ? _miraBonusAnim : _receiveGetAnimation)?.IsPlaying() == true);
    }

    static void HoldRoom(bool holds)
    {
        SequenceManager.ShowProgressIcon(holds);
        HeadquartersManager.Instance?.SetEnablePointerClickCharas(!holds);
    }

    static void ShowCoins(Label? label, int num, bool isVip)
    {
        if (!label)
            return;
        label.Text = $"×{num}";
        coinNumVipSetting(label, isVip);
    }

    static void coinNumVipSetting(Label label, bool isVip)
    {
        // Both cases set every colour, so a label once shown for VIP returns to the plain look.
        label.GradientOn = isVip;
        (label.GradientTop, label.GradientBottom, label.EffectColor) = (Color.Parse("FFD200"), Color.Parse("FF5B00"), Color.Parse(isVip ? "822803" : "2E3B5E"));
    }
}
