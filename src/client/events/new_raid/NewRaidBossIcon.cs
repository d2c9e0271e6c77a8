/*
 * Shows the new raid's period, souls and bells, and opens its info pages. Initialize fills the
 * labels and resets the count-up effect; OnFrame then follows the souls and the server's time,
 * sets the effect up on its first run and advances it until it ends. PointAdd is static, so
 * SetNowMedalNum can leave it the number of bells before a battle without having a banner.
 * OnDisable settles a count that is cut short.
 */
using static Veylorn.daGameInfo;

namespace Veylorn;

/// <summary>The new raid's banner: its period, the player's souls, and the bells, which are counted up after a battle.</summary>
public sealed class NewRaidBossIcon : Component
{
    const int MaxDigits = 10;
    const string Times = "×";

    public static readonly PointAddEffect<NewRaidBossIcon> PointAdd = new();

    [Ui] Label _title, _soulLabel, _bellLabel, _prologueLabel, _addLabel, _addUnit;
    [Ui] Picture _bellTexture;
    [Ui] SceneObject _badge, _nullSoul, _nullItem, _nullAfter, _nullAddEffect;
    [Ui(Optional = true)] HomeBannerBase? _homeBannerBase;

    Action? _selectCallback;
    /// <summary>
    /// Starts at -1, which differs from 0 souls too, so the first SetSoul writes the label in any
    /// case.
    /// </summary>
    int _shownSoul = -1, _shownTime;
    bool _isNewRaidArea, _isWebOpen, _isEffectStarted, _isEffectRunning;

    /// <summary>
    /// Missing user data counts as 0 bells.
    /// </summary>
    static int Bells => DataManager.newRaid._userData?.call_bell ?? 0;

    /// <returns>Whether the page has opened.</returns>
    public static bool RaidWebInfo(SceneObject owner, string path, Action closed) =>
        MapCommonUtil.CreateWeb(owner, "", DataAccessor.getWebURL(path), closed, alwaysHideGoBackButton: false);

    /// <summary>The bells before a battle, from which the next banner counts up.</summary>
    public static void SetNowMedalNum(int bells) => PointAdd._preBattleMedal = bells;
    public static void ResetAddMedalNum() => SetNowMedalNum(-1);

    /// <summary>
    /// Follows only the web page opened through ShowInfo, not the count-up or the callback of
    /// Select.
    /// </summary>
    public bool IsOpenAnyDialog() => _isWebOpen;
    public void ShowInfoRewards() => ShowInfo("web/new_raid/reward#anchor");

    public void Initialize(SceneObject parent, Action? selectCallback, bool isHome, bool isNewRaidArea)
    {
        var (game, store) = (DataManager.gameinfo, DataManager.newRaid);
        (_selectCallback, _isNewRaidArea, _title.Text, _addUnit.Text) = (selectCallback, isNewRaidArea, game.GetNewRaidTitle(), game.new_raid?._bellUnit ?? "");
        // The effect is shared and may still hold the state of an earlier banner; this one sets it
        // up on its first frame.
        PointAdd.reset();
        // Only a banner outside the raid's own area points to an enterable factor.
        _badge.Active = !isNewRaidArea && store.IsExistEnterableFactor();
        SetBellNum(Bells);
        _bellTexture.LoadTextureFromBundle("NewRaid", game.new_raid?.GetBellIconTextureName(small: true) ?? "", Object);
        _homeBannerBase?.Initialize(HomeBannerBase.BannerType.NewRaid);
        SetNowSoul();
        ShowPeriod();
    }

    public void SetBellNum(int bells) => _bellLabel.Text = Times + PointAddEffect<NewRaidBossIcon>.GetItemCountText(bells, MaxDigits);
    public void SetNowSoul() => SetSoul(DataManager.newRaid._userData?.soul ?? 0);

    public void SetSoul(int soul)
    {
        // OnFrame calls this again and again, so the label is written only for a new number. The
        // assignment within the text also remembers it: 12 gives ×12.
        if (soul != _shownSoul)
            _soulLabel.Text = Times + (_shownSoul = soul);
    }

    protected override void OnFrame()
    {
        SetNowSoul();
        // Renews the countdown once per change of the server's time.
        if (_shownTime != DataManager.getServerTime())
            ShowPeriod();
        // Both flags are set in one step, so init runs once even if it finds nothing to count.
        if (!_isEffectStarted)
            (_isEffectStarted, _isEffectRunning) = (true, PointAdd.init(this, _addLabel, _bellLabel, Times, Bells, MaxDigits));
        // Holds the count back until the transition is over. The souls and the period above are
        // kept current meanwhile.
        if (!_isEffectRunning || !SequenceManager.IsTransitionStateNone())
            return;
        // The first false from update hides the added bells and ends the calls.
        _nullAddEffect.Active = _isEffectRunning = PointAdd.update(this, _bellLabel, Times);
    }

    protected override void OnDisable()
    {
        if (!_isEffectRunning)
            return;
        // An interrupted count would leave a number in between on the label, so the true one is
        // written.
        SetBellNum(Bells);
        PointAdd.StopSE();
        PointAdd.reset();
        // Drops the number from before the battle, so the same gain is not left behind for the
        // next banner.
        ResetAddMedalNum();
        _isEffectRunning = _nullAddEffect.Active = false;
    }

    void ShowPeriod()
    {
        // Noted before the early return, so that a period of None does not make OnFrame ask again
        // until the time changes.
        _shownTime = DataManager.getServerTime();
        var period = DataManager.gameinfo.GetNewRaidPeriod(_shownTime);
        // None leaves the display as it stands. Otherwise souls belong to the main event alone,
        // and the bells show in every period but EventAfter: a prologue has bells and no souls.
        if (period == NewRaidPeriod.None)
            return;
        (_nullSoul.Active, _nullItem.Active, _nullAfter.Active) = (period == NewRaidPeriod.MainEvent, period != NewRaidPeriod.EventAfter, period == NewRaidPeriod.EventAfter);
        // Only the prologue has a text. In the raid's area it says that the prologue is on;
        // elsewhere it counts down to the main event, so a start of 5000 at a time of 1400 passes
        // on 3600.
        _prologueLabel.Text = period != NewRaidPeriod.Prologue ? "" : _isNewRaidArea ? "序章\n舉辦中"
            : "距離本篇開始\n還有" + DataManager.GetTimeText3(DataManager.gameinfo.GetNewRaidMainEventStartTime() - _shownTime, sec: true, ato: false);
    }

    /// <summary>
    /// While a page is open the right side is not evaluated, so no second one opens. The flag takes
    /// the result of the opening, so a page that failed to open does not block the next try.
    /// </summary>
    void ShowInfo(string path) => _isWebOpen = _isWebOpen || RaidWebInfo(Object, path, () => _isWebOpen = false);

    void Select()
    {
        // Without a callback the banner stays silent, too.
        if (_selectCallback is null)
            return;
        Sfx.Play("SE_FIX");
        _selectCallback();
    }

    void Info()
    {
        // Asked before ShowInfo, which sets the flag itself; a tap over an open page makes no
        // sound.
        if (!_isWebOpen)
            Sfx.Play("SE_TOUCH");
        ShowInfo("web/new_raid");
    }
}
