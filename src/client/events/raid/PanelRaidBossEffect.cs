/*
 * Plays the announcement of a found boss as a small state machine. Initialize fills in the boss
 * and holds the first frame, StartEffect begins In, and OnFrame moves on to Loop when the clip
 * stops. There a tap either jumps to the raid or calls FinishEffect, which goes to Out, by way of
 * Info if the raid system was not yet explained. When the closing clip ends, _sequenceObj receives
 * _funcName.
 */
namespace Veylorn;

/// <summary>Announces a boss that the player has found, and offers the way to it.</summary>
public sealed class PanelRaidBossEffect : Component, IWindow
{
    enum AnimState { Wait, In, Loop, Info, Out, Max }

    [Ui] Picture _bossIcon;
    [Ui] Label _bossInfo;
    [Ui] Collider _fadeBG;
    [Ui] ClipPlayer _animation;

    SceneObject? _sequenceObj;
    string _funcName = "";
    bool _isRaidArea;
    AnimState _animState;

    string Entrance => _isRaidArea ? "Raid_02" : "Raid_04";

    /// <summary>
    /// Wait counts as open too, so the answer is true from creation, before StartEffect, until the
    /// closing clip has ended.
    /// </summary>
    public bool IsOpen() => _animState != AnimState.Max;

    /// <param name="funcName">What <paramref name="seqObj"/> hears at the end, unless the player leaves for the boss.</param>
    public void Initialize(int bossID, int bossLV, SceneObject seqObj, string funcName, bool isRaidArea)
    {
        (_sequenceObj, _funcName, _isRaidArea, _fadeBG.Enabled) = (seqObj, funcName, isRaidArea, false);
        _animation.Sample(Entrance, 0);
        var boss = DataManager.chara.get(bossID);
        DebugUtils.AssertIsNotNull(boss, "レイドボスの情報がCharaInfoにありません");
        _bossInfo.Text = $"{boss?.name}\nLv.{bossLV}";
        _bossIcon.ShowCharaIcon(bossID);
    }

    public void StartEffect()
    {
        (_fadeBG.Enabled, _animState) = (true, AnimState.In);
        _animation.Play(Entrance);
    }

    public void FinishEffect()
    {
        // Calls during the entrance, the explanation or the exit are dropped here.
        if (_animState != AnimState.Loop)
            return;
        SequenceManager.ShowTouchPlease(false);
        if (DataManager.user.player?.CheckClientFlag((int)USER_FLAGS.READ_RAID_SYSTEM) == true)
            Leave();
        else
            SetFirstRaidBossInfo();
    }

    protected override void OnFrame()
    {
        switch (_animState)
        {
            case AnimState.In when !_animation.IsPlaying():
                _animState = AnimState.Loop;
                SequenceManager.ShowTouchPlease(_isRaidArea);
                break;
            case AnimState.Loop when SequenceManager.PollBackButton(this):
                OnTapCancel();
                break;
            case AnimState.Out when !_animation.IsPlaying():
                (_animState, Object.Active) = (AnimState.Max, false);
                _sequenceObj?.Send(_funcName);
                break;
        }
    }

    void SetFirstRaidBossInfo()
    {
        // OnFrame has no case for Info, so nothing moves until the explanation calls Leave.
        _animState = AnimState.Info;
        FirstDesc.ShowFirstDesc(Leave, eFirstDescID.RAID_SYSTEM, Object.Parent!, resetPosition: false);
    }

    void Leave()
    {
        _animState = AnimState.Out;
        _animation.Play(_isRaidArea ? "Raid_03" : "Raid_05");
    }

    void OnTapChallenge()
    {
        if (_animState != AnimState.Loop)
            return;
        Sfx.Play("SE_FIX");
        SoundManager.GetBgmPlayer().FadeIn(0.2f);
        DataManager.raid.clearNewOwnedBossEffect();
        // Wait has no case in OnFrame, so the closing clip and the message are skipped, and a
        // second tap is ignored.
        _animState = AnimState.Wait;
        MapCommonUtil.JumpToRaid();
    }

    void OnTapCancel()
    {
        if (_animState == AnimState.Loop)
            Sfx.Play("SE_CANCEL");
        FinishEffect();
    }
}
