/*
 * Shows the player's name, rank, AP and cleared missions, and hosts the access bar and the small
 * balloons that explain rank and AP. UpdateData fills everything in at once; after that OnFrame
 * keeps the AP current, unless DecleaseAP has started a countdown, which then owns the gauge until
 * its callback has run. The touch block is shared by that countdown and the balloons. Wishes that
 * concern the whole overlay are sent to the owner by method name.
 */
using System.Globalization;

namespace Veylorn;

/// <summary>The status bar at the top of the maps: name, rank and AP, and beside them the access bar.</summary>
public sealed class PanelV3GameInfo : Component
{
    public const string TemplatePath = "2D/Prefab/Map/Ver3/Panel_V3GameInfo";
    const float GaugeActionTime = 0.5f;
    const int ShortestBar = 26, BarRange = 86, MostMissions = 99;

    [Ui] Label _labelName, _labelAP, _labelAPTime;
    [Ui] Sprite[] _spriteRankNum;
    [Ui] Sprite _spriteRank, _spriteAP1, _spriteAP2;
    [Ui] SceneObject _nullAPTime, _nullTouchBlock, _commentMark;
    [Ui] PanelNumCrc _badge;
    [Ui] SceneObject _nullAccessBar;

    PanelCommonAccessBar? _panelCommonAccessBar;
    SceneObject? _owner;
    InfoBalloonLabel? _balloon;
    Action<bool>? _callback;
    /// <summary>
    /// The shown values start at -1, so the first update differs from a real 0 and writes the
    /// labels. _reqBalloonLabel counts the frames until the balloon goes, with 0 for no request.
    /// </summary>
    int _dispAPNow = -1, _dispAPMax = -1, _dispAPTime = -1, _decStartAp, _decAp, _reqBalloonLabel;
    float _counter;
    bool _wasBlocked;

    public SeqMap? seqMap { set => _panelCommonAccessBar?.seqMap = value; }
    public bool IsDispWindow => _panelCommonAccessBar is { IsProtectedBackKey: true } || _balloon;

    /// <summary>
    /// Null until the data is initialized, so readers have to cope with a missing player.
    /// </summary>
    static PlayerInfo? Player => DataManager.isInitialize ? DataManager.user.player : null;

    public void Initialize(SceneObject owner, EventBannerManager? eventBannerManager)
    {
        _owner = owner;
        // The access bar is initialized only when it is made: a later call with another
        // eventBannerManager doesn't reach it.
        if (!_panelCommonAccessBar)
            (_panelCommonAccessBar = Resources.Instantiate<PanelCommonAccessBar>("2D/Prefab/Common/Ver3/Panel_CommonAccessBar", _nullAccessBar))?.Initialize(Object, eventBannerManager);
        UpdateData();
    }

    public PanelCommonMenu? GetCommonMenu() => _panelCommonAccessBar?.GetCommonMenu();
    public PanelCommonAccessBar? GetCommonAccessBar() => _panelCommonAccessBar;
    public void CloseWindowCommonAccessBar() => _panelCommonAccessBar?.CloseAllWindow();
    public void CloseCommonMenu() => _panelCommonAccessBar?.CloseCommonMenu();
    public void CloseAllWindow() => _owner?.Send(nameof(CloseAllWindow));
    public void ShowMissionWindow(PanelMissionWindow.MissionGroup missionGroup, int missionId) => _panelCommonAccessBar?.ShowMissionWindow(missionGroup, missionId);
    public void ShowMissionWindow(daMission.EventMissionId tabId) => _panelCommonAccessBar?.ShowMissionWindow(tabId);

    public void UpdateData()
    {
        if (Player is not { } player)
            return;
        _labelName.Text = player.name ?? "";
        var rest = player.lv;
        // Digits run from the lowest up: rank 105 gives 5, 0, 1. A digit is shown while something
        // is left of the number, which hides leading zeros but keeps the one in the middle.
        foreach (var digit in _spriteRankNum)
        {
            (digit.Object.Active, digit.SpriteName) = (rest > 0, $"Main_Status01_RankNum{rest % 10:D2}");
            rest /= 10;
        }
        // The number of visible digits may have changed, so the grid has to close up.
        _spriteRankNum[0].Object.GetAbove<Grid>()?.Reposition();
        _spriteRank.Width = WidthOf(player.next_exp > 0 ? (float)player.disp_exp / player.next_exp : 0);
        UpdateAP(player, player.staminaNow);
        SetFavorMissionClearNum();
    }

    public void SetFavorMissionClearNum()
    {
        var cleared = DataManager.totalFavor.GetClearedMissionNum();
        (_badge.Object.Active, _commentMark.Active) = (cleared > 0, cleared <= 0);
        _badge.Initialize(cleared, MostMissions);
    }

    /// <summary>Lets the gauge sink to what the entry has left.</summary>
    public void DecleaseAP(Action<bool> callback)
    {
        (_callback, _nullTouchBlock.Active, _counter) = (callback, true, 0);
        (_decStartAp, _decAp) = (_dispAPNow, _dispAPNow - Player?.staminaNow ?? 0);
    }

    protected override void OnFrame()
    {
        if (Player is not { } player)
            return;
        if (_callback is { } callback)
        {
            _counter += Time.Delta;
            // Falls from the number shown at the start to what the player has now. From 50 to 30,
            // _decAp is 20: after 0.25 s the gauge shows 40, and from 0.5 s on it stays at 30.
            UpdateAP(player, _decStartAp - (int)(Math.Min(_counter / GaugeActionTime, 1) * _decAp));
            if (_counter < GaugeActionTime)
                return;
            // Cleared before the call, so that a callback which starts another countdown doesn't
            // have it wiped. The touch block stays until UpdateBalloon runs in the next frame.
            _callback = null;
            callback(true);
            return;
        }
        // The entry's answer has already taken the AP; until the scene lets the gauge sink, it shows them.
        if (!SequenceManager.GetBlockFlag() && !_wasBlocked)
            UpdateAP(player, player.staminaNow);
        // Remembering the last frame holds the old number for one frame after the block lifts, so
        // a DecleaseAP called then still starts from it.
        _wasBlocked = SequenceManager.GetBlockFlag();
        UpdateBalloon();
    }

    /// <summary>It goes two frames after the touch or the key, so that nobody else takes those for their own.</summary>
    void UpdateBalloon()
    {
        // A request of 2 becomes 1 in the next frame and 0 in the one after, which destroys the
        // balloon. The back button is polled only while no request is running.
        if (_reqBalloonLabel > 0 && --_reqBalloonLabel == 0)
            _balloon?.Object.DestroyNow();
        else if (_reqBalloonLabel == 0 && _balloon && SequenceManager.PollBackButton())
            CloseBalloon();
        _nullTouchBlock.Active = _balloon;
    }

    void CloseBalloon() => _reqBalloonLabel = 2;

    void UpdateAP(PlayerInfo player, int apNow)
    {
        var max = player.staminaMax;
        if ((apNow, max) != (_dispAPNow, _dispAPMax))
        {
            (_dispAPNow, _dispAPMax, _labelAP.Text) = (apNow, max, $"{apNow}/{max}");
            // Above the maximum the second bar takes the surplus: 150 of 100 fills the first to
            // 112 and gives the second a share of 0.5, a width of 69. A maximum of 0 counts as
            // empty.
            var share = max > 0 ? (float)apNow / max : 0;
            (_spriteAP1.Object.Active, _spriteAP1.Width) = (share > 0, WidthOf(share));
            (_spriteAP2.Object.Active, _spriteAP2.Width) = (share > 1, WidthOf(share - 1));
        }
        var interval = DataManager.config.stamina_recover;
        _nullAPTime.Active = apNow < max && interval > 0;
        // The text is rebuilt only when the fill time changes; the assignment below remembers it.
        if (!_nullAPTime.Active || player.staminaFillTime == _dispAPTime)
            return;
        _labelAPTime.Text = PanelGameInfo.TimeToNextAp(_dispAPTime = player.staminaFillTime, interval);
    }

    /// <summary>
    /// Even an empty share keeps the shortest width: 0 gives 26 and 1 gives 112.
    /// </summary>
    static int WidthOf(float share) => ShortestBar + (int)(BarRange * Math.Clamp(share, 0, 1));

    /// <summary>
    /// A missing player makes the difference null, which fails the pattern like a negative number
    /// does, so both show dashes.
    /// </summary>
    void OnTouchRank(SceneObject trans) =>
        OpenBalloon("Info_UntilRankUp", trans)?.SetText(Player?.next_exp - Player?.disp_exp is >= 0 and var left ? left.ToString("#,0", CultureInfo.InvariantCulture) : "---");

    /// <summary>
    /// The time left is worked out anew whenever the action runs: 3725 seconds read 01:02:05, and
    /// zero or less shows dashes.
    /// </summary>
    void OnTouchAP(SceneObject trans) => OpenBalloon("Info_UntilApFull", trans)?.SetAction(() =>
        _balloon?.SetText(Player?.stmRefillTime - DataManager.getServerTime() is > 0 and var left ? $"{left / 3600:D2}:{left / 60 % 60:D2}:{left % 60:D2}" : "--:--:--"));

    InfoBalloonLabel? OpenBalloon(string template, SceneObject under)
    {
        // The old balloon goes first, and its countdown is reset below; a close still pending
        // would otherwise take the new balloon.
        _balloon?.Object.Destroy();
        (_reqBalloonLabel, _nullTouchBlock.Active) = (0, true);
        return _balloon = Resources.Instantiate<InfoBalloonLabel>("2D/Prefab/Map/Ver3/" + template, under);
    }

    void OnTouchQuickInfoButton()
    {
        Sfx.Play("SE_TOUCH");
        _owner?.Send("ShowQuickInfo", 0);
    }

    void SelectRaidBoss() => _owner?.Send(nameof(SelectRaidBoss), required: true);
    void ShowFirstVer3WithBannerInfo(BannerInfo info) => _owner?.Send(nameof(ShowFirstVer3WithBannerInfo), info);

    void SendCommonAccessBarActive(bool active)
    {
        if (active)
            CloseAllWindow();
    }
}
