/*
 * Polls the raid and player data on every frame and rewrites a label only when its number has
 * changed. OnFrame first asks IsDue: if the raid is over, CloseBanner hides the banner and, on the
 * home screen, tells the owner to remove it; otherwise it picks a look and refreshes the souls.
 * Initialize must come first, since it sets the owner to which taps are sent and clears the
 * remembered numbers.
 */
namespace Veylorn;

/// <summary>The raid's banner: the player's souls, the time to the next one, and the number of bosses. Its owner hears "SelectRaidBoss".</summary>
public sealed class RaidBossIcon : Component
{
    enum SwitchType { On, Off, CantTouch, PreOpen }

    const int _soulSize = 20;

    [Ui] SceneObject _nullBanner, _nullRaidInfo, _nullPreOpen, _raidEffect, _nullBossCounter;
    [Ui] Label _txtBossCount, _restTime;
    [Ui] Sprite _soulIcon, _face;
    [Ui] Button _buttonIcon;
    [Ui(Optional = true)] HomeBannerBase? _homeBannerBase;

    SceneObject? _parentObj;
    int _curSoulNum, _soulFillTime, _curBossNum;
    bool _isHome, _isInfoOpen;

    static bool HasBosses => DataManager.raid.listEnable || DataManager.raid.active;

    /// <summary>After the close it stays for as long as there is something to collect.</summary>
    public static bool IsDue => DataManager.gameinfo.raid is { } raid && (raid.isOpen() || raid.isPreOpen()) && (HasBosses || DataManager.getServerTime() < raid.close);

    public void Initialize(SceneObject parent, bool isHome)
    {
        // Set before SetButtonActive below, which compares the owner's name.
        _parentObj = parent;
        _isHome = isHome;
        // -1 stands for nothing shown yet, so that a real value of 0 still differs and is written
        // on the first frame.
        _curSoulNum = -1;
        _soulFillTime = -1;
        _curBossNum = -1;
        ShowButton(true);
        _homeBannerBase?.Initialize(HomeBannerBase.BannerType.Raid);
        SetButtonActive(true);
    }

    public void ShowButton(bool show) => Object.Active = show;

    /// <summary>On the raid's own screen it leads nowhere.</summary>
    public void SetButtonActive(bool active) => _buttonIcon.IsEnabled = active && _parentObj?.Name != PanelRaid.ObjectName;

    protected override void OnFrame()
    {
        if (!IsDue)
        {
            CloseBanner();
            return;
        }
        // Pre-open is tested first, so that bosses already listed don't light the banner before
        // the raid opens. IsDue has just proved that the raid isn't null.
        var look = DataManager.gameinfo.raid!.isPreOpen() ? SwitchType.PreOpen : HasBosses ? SwitchType.On : _buttonIcon.IsEnabled ? SwitchType.Off : SwitchType.CantTouch;
        (_nullBanner.Active, _nullPreOpen.Active, _nullRaidInfo.Active) = (true, look == SwitchType.PreOpen, look != SwitchType.PreOpen);
        SetInactiveMode(look != SwitchType.On);
        UpdateRaidSoulInfo();
    }

    /// <summary>
    /// The effect also needs an enabled button, so on the raid's own screen the face can be bright
    /// while the effect stays off.
    /// </summary>
    void SetInactiveMode(bool inactive) => (_raidEffect.Active, _face.Alpha) = (!inactive && _buttonIcon.IsEnabled, inactive ? 0.6f : 1);

    void UpdateRaidSoulInfo()
    {
        if (DataManager.user.player is not { } player)
            return;
        if ((HasBosses ? DataManager.raid.numBoss : 0) is var bosses && bosses != _curBossNum)
            (_curBossNum, _nullBossCounter.Active, _txtBossCount.Text) = (bosses, bosses > 0, $"{bosses}");
        // The icon's width stands for the number: 3 souls make it 60 wide, and none hides it.
        if (player.powerNow != _curSoulNum)
            (_curSoulNum, _soulIcon.Object.Active, _soulIcon.Width) = (player.powerNow, player.powerNow > 0, _soulSize * player.powerNow);
        if (player.powerFillTime == _soulFillTime)
            return;
        _soulFillTime = player.powerFillTime;
        // The fill time covers all missing souls, so the remainder gives the time to the next one.
        // Taking 1 off and adding it back keeps a full interval from reading as zero: with 300 for
        // each, 600 gives 300 (" 5:00") and 601 gives 1 (" 0:01").
        var next = DataManager.config.power_recover is > 0 and var each ? (_soulFillTime - 1) % each + 1 : _soulFillTime;
        _restTime.Text = _soulFillTime < 1 ? "--:--" : $"{next / 60,2}:{next % 60:D2}";
    }

    void CloseBanner()
    {
        // OnFrame comes here on each frame while the raid isn't due; this check lets the owner
        // hear of the removal once per closing.
        if (!_nullBanner.Active)
            return;
        _nullBanner.Active = false;
        if (_isHome)
            _parentObj?.Send("RemoveHomeEventBanner", Object);
    }

    void Select()
    {
        Sfx.Play("SE_FIX");
        PanelAreaMap._setRouteOpenEffect = false;
        _parentObj?.Send("SelectRaidBoss");
    }

    void Info()
    {
        if (_isInfoOpen)
            return;
        Sfx.Play("SE_TOUCH");
        // The flag holds what RaidWebInfo returns, and the callback clears it, so a second tap
        // can't open another page over the first.
        _isInfoOpen = NewRaidBossIcon.RaidWebInfo(Object, "web/raid", () => _isInfoOpen = false);
    }
}
