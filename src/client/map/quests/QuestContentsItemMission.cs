/*
 * Shows a quest's mission flag and plays its farewell once the mission is cleared. SetQuest starts
 * afresh and UpdateQuest reads the mission store; a clear found there stays latched in
 * _playMissionClearEffect until PlayClearEffect is called. OnFrame then waits for the flag's clip
 * to end, makes the store forget the mission and reloads the same quest.
 */
namespace Veylorn;

/// <summary>The flag on a quest's row that says an event's mission asks for it. When the mission is cleared, its light flies to the missions' button.</summary>
public sealed class QuestContentsItemMission : Component
{
    [Ui] SceneObject _nullMissionIcon, _nullMissionEff;
    [Ui] ClipPlayer _missionFlagAnim;
    [Ui] Label _txtMissionNo;
    [Ui] PositionTween _tweenMissionEff;

    Action<int>? _tapCallback;
    int _questId, _missionId = -1;
    bool _playMissionClearEffect, _playingAnim;

    public void Initialize(Action<int>? tapCallback) => _tapCallback = tapCallback;
    public void EnableMissionEffect(bool enable) => _nullMissionEff.Active = enable;

    public void SetQuest(int questId)
    {
        (_playMissionClearEffect, _playingAnim, _questId, _missionId) = (false, false, questId, -1);
        UpdateQuest(questId);
    }

    public void UpdateQuest(int questId)
    {
        // A clear that still waits for its effect must not be overwritten by a later refresh; only
        // SetQuest drops it.
        if (_playMissionClearEffect)
            return;
        var missions = DataManager.missionlist;
        _playMissionClearEffect = missions.IsMissionClear(questId);
        _missionId = missions.IsMissionExist(questId, _playMissionClearEffect ? daMission.MissionStatus.Cleared : daMission.MissionStatus.Challenge);
        _txtMissionNo.Text = (_missionId < 0 ? null : missions.GetDigestProgress(_missionId)?.sub_id) ?? "";
        _nullMissionIcon.Active = _txtMissionNo.Text.Length > 0;
        ResetEffects();
    }

    /// <summary>
    /// Answers whether the effect was started: false when no flag is on show or no clear is
    /// waiting.
    /// </summary>
    public bool PlayClearEffect()
    {
        if (!_nullMissionIcon.IsLive || !_playMissionClearEffect)
            return false;
        _missionFlagAnim.Play();
        EnableMissionEffect(true);
        // The target is given in the parent's space, so the button's world position is converted
        // first.
        _tweenMissionEff.To = _nullMissionEff.Parent!.ToLocal(PanelCommonAccessBar.GetMissionBtnWorldPos());
        _tweenMissionEff.Restart();
        return _playingAnim = true;
    }

    public void ResetEffects()
    {
        EnableMissionEffect(false);
        _missionFlagAnim.Stop();
        _missionFlagAnim.Sample(_missionFlagAnim.Default, 0);
    }

    protected override void OnFrame()
    {
        if (!_playingAnim || _missionFlagAnim.IsPlaying())
            return;
        // The store goes on calling the mission "just cleared" until the next battle.
        DataManager.missionlist.ClearLastChallengedMission();
        // UpdateQuest alone would return at once here, as the clear is still latched; SetQuest
        // resets it first.
        SetQuest(_questId);
    }

    void OnTapMission()
    {
        Sfx.Play("SE_TOUCH");
        _tapCallback?.Invoke(_missionId);
    }
}
