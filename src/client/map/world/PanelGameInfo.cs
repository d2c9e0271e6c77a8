/*
 * Copies the player's values from DataManager into labels and gauges. Name, AP and missions change
 * only when the owner calls their update methods, while OnFrame looks at the number of presents
 * each frame. The _disp fields remember what was last drawn, so unchanged values cost no redraw,
 * and NothingShown in them forces the next one.
 */
namespace Veylorn;

/// <summary>The plain status bar: name and rank, AP, the state of the missions and the waiting presents. Its owner says when they have changed.</summary>
public sealed class PanelGameInfo : Component
{
    const int NothingShown = int.MinValue, DefaultSecondsForAp = 480, ManyPresents = 100;
    const string _iconFlag = "mission_status_icon01a", _iconClown = "mission_status_icon02a", _iconStar = "mission_status_icon03";

    [Ui] SceneObject _nullItems, _btnMission, _missionIconEffect, _nullApTime, _presentNumIcon;
    /// <summary>It takes touches only while the whole bar is shown.</summary>
    [Ui] Collider _btnName;
    [Ui] Sprite _missionIcon, _lvGage, _apGage1, _apGage2;
    [Ui] Label _playerName, _playerLv, _apTime, _apVal, _presentNum;
    [Ui] Button _presentIcon;
    [Ui] ClipPlayer _presentAnim;

    int _dispPresentNum = NothingShown, _disp_apNow = NothingShown, _disp_apMax = NothingShown, _disp_toFill = NothingShown;

    static PlayerInfo? Player => DataManager.user.player;

    public SceneObject GetPresentIcon() => _presentIcon.Object;
    /// <summary>
    /// Forgetting the number makes the next frame draw the presents anew, animation included.
    /// </summary>
    public void SetActive(bool active) => (_nullItems.Active, _dispPresentNum) = (active, NothingShown);

    public void ShowInfoPanelOnly()
    {
        _nullItems.Active = true;
        _btnName.Enabled = _btnMission.Active = _presentIcon.Object.Active = _missionIconEffect.Active = false;
    }

    public void UpdatePlayerInfo()
    {
        if (Player is { } player)
            (_playerName.Text, _playerLv.Text, _lvGage.FillAmount) = (player.name ?? "", StringUtil.IntToString(player.lv), Filled(player.disp_exp, player.next_exp));
    }

    /// <param name="ap">Below 1, what the player has now.</param>
    public void UpdateMapDispStatus(int ap = 0)
    {
        if (Player is not { } player)
            return;
        var (now, max) = (ap >= 1 ? ap : player.staminaNow, player.staminaMax);
        // The second gauge shows AP above the maximum: 150 of 100 fills the first wholly and the
        // second by half. Below the maximum the difference is negative, and Filled makes it 0.
        if ((now, max) != (_disp_apNow, _disp_apMax))
        {
            (_disp_apNow, _disp_apMax, _apVal.Text) = (now, max, $"{now}/{max}");
            (_apGage1.FillAmount, _apGage2.FillAmount) = (Filled(now, max), Filled(now - max, max));
        }
        _nullApTime.Active = now < max;
        // The time is written only when staminaFillTime has changed, and is remembered in the same
        // step. At full AP it is hidden and left as it was.
        if (now < max && player.staminaFillTime != _disp_toFill)
            _apTime.Text = TimeToNextAp(_disp_toFill = player.staminaFillTime, DataManager.config.stamina_recover);
    }

    public static string TimeToNextAp(int secondsToFull, int secondsForAp)
    {
        var period = secondsForAp >= 1 ? secondsForAp : DefaultSecondsForAp;
        // What remains after whole periods is the wait for the next AP: 1000 seconds at 480 each
        // leave 40, shown as " 0:40". With 960 nothing remains, so a whole period is still ahead,
        // " 8:00".
        var next = secondsToFull % period is > 0 and var rest ? rest : period;
        return $"{next / 60,2}:{next % 60:D2}";
    }

    public void UpdateMissionStatus()
    {
        var missions = DataManager.missionlist;
        // Completing everything comes first, so the star wins over a cleared mission; the effect
        // goes only with _iconClown.
        var icon = missions.CompleteAllMission() ? _iconStar : missions.IsExistClearedMission() ? _iconClown : _iconFlag;
        (_missionIcon.SpriteName, _missionIconEffect.Active) = (icon, icon == _iconClown);
        _missionIcon.SetPixelSize();
    }

    public void UpdatePresentNum()
    {
        // Brings the icon back after ShowInfoPanelOnly once _btnName is enabled again. It can only
        // switch the icon on, never off.
        _presentIcon.Object.Active |= _btnName.Enabled;
        var count = Player?.presentCnt ?? 0;
        if (count == _dispPresentNum)
            return;
        (_dispPresentNum, _presentNumIcon.Active) = (count, count > 0);
        // Up to 99 presents the number has size 20, from 100 on size 15 to fit three digits. A
        // running animation isn't started over when the count changes.
        if (count > 0)
        {
            (_presentIcon.IsEnabled, _presentNum.Text, _presentNum.FontSize) = (true, StringUtil.IntToString(count), count < ManyPresents ? 20 : 15);
            if (!_presentAnim.IsPlaying())
                _presentAnim.Play();
            return;
        }
        _presentAnim.Stop();
        // Stopping alone could leave the icon in the middle of its movement; sampling at 0 puts it
        // back to the start of the clip.
        _presentAnim.Sample(_presentAnim.Default, 0);
    }

    public void SelectPresent()
    {
        Sfx.Play("SE_FIX");
        SeqPresent.ClearFilterList();
        SequenceManager.ChangeSequence("Present");
    }

    protected override void OnFrame() => UpdatePresentNum();

    /// <summary>
    /// A whole of 0 or less gives an empty gauge instead of a division by zero.
    /// </summary>
    static float Filled(long part, long whole) => whole > 0 ? Math.Clamp((float)part / whole, 0, 1) : 0;
}
