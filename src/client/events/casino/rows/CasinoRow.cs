/*
 * Draws a casino row and passes its clicks to the parent. Fill sets the plain row and clears what
 * an earlier record left; FillQuest calls it first and then adds level, times, icon and mission.
 * OnFrame waits for the icon's texture and swaps stage and difficulty in turn. A cleared mission
 * has a cycle of its own: SetMissionIcon marks it, SetMissionClearEffect lets the flag fly, and
 * EffectTweenEnd looks for the next one.
 */
namespace Veylorn;

/// <summary>What the rows of both casinos share: an icon, the times that win a wheel, and the flag of a mission.</summary>
public sealed class CasinoRow : Component
{
    const float stageDipsCount = 3;
    /// <summary>
    /// In hundredths, so 999.99 seconds; longer times are shown as that. 1205 reads "12.05sec".
    /// </summary>
    const int LongestTime = 99999;

    [Ui] Label _questName, _questLv, _questStage, _timeBest, _timeGold, _timeSilver, _txtMissionNo;
    [Ui] Picture _iconTex;
    [Ui] SceneObject _nullQuest, _nullLimitedIcon, _nullBigField, _missionIcon, _missionIconEffect;
    [Ui] Tween _tweenStage, _tweenDifficulty;
    [Ui] PositionTween _missionEffectTween;

    SceneObject? _parentObj;
    QuestDigest? _questDigest;
    MapTextureManager _texManager;
    LimitedQuestIcon? _limitedQuestIcon;
    string _iconTexName = "";
    /// <summary>
    /// Below 0 means that there is no mission.
    /// </summary>
    int _missionId = -1;
    float _fDispCounter;
    bool _setIcon, _playMissionClearEffect, _showsStage;

    /// <param name="time">Hundredths of a second; 0 for no record.</param>
    public static string BestTimeText(int time) => time < 1 ? "--.--" : time > LongestTime ? "999.99sec" : $"{time / 100}.{time % 100:D2}sec";

    public QuestDigest? GetQuestDigest() => _questDigest;
    public int GetMissionId() => _missionId;

    public void SetMissionIcon()
    {
        // While a cleared flag is still to fly off, it must not be replaced by the next mission's.
        if (_playMissionClearEffect || _questDigest is not { quest_id: var questId })
            return;
        var missions = DataManager.missionlist;
        var isJustCleared = missions.IsMissionClear(questId);
        // A mission just cleared goes before one that is still open, so that its flag can be shown
        // once more.
        _missionId = missions.IsMissionExist(questId, isJustCleared ? daMission.MissionStatus.Cleared : daMission.MissionStatus.Challenge);
        var mission = _missionId < 0 ? null : missions.GetDigestProgress(_missionId);
        (_missionIcon.Active, _txtMissionNo.Text) = (mission is not null, mission?.sub_id ?? "");
        // Without an entry for the mission there is no flag to fly, and the mark would block later
        // calls for nothing.
        _playMissionClearEffect = isJustCleared && mission is not null;
        ResetMissionFlgAnimation();
    }

    /// <summary>The mission that has led the player here shines.</summary>
    public void ResetMissionFlgAnimation() => _missionIconEffect.Active = _missionId >= 0 && _missionId == PanelMissionBase._selectedQuestMission;

    /// <returns>Whether the flag of a mission flies off.</returns>
    public bool SetMissionClearEffect()
    {
        if (!_playMissionClearEffect)
            return false;
        _missionIconEffect.Active = true;
        // The target lies in the town's panel, so its place is converted to the icon's own space.
        // Without a town, the tween keeps the target it has.
        if (_parentObj?.Get<PanelTown>() is { } town)
            _missionEffectTween.To = _missionIcon.ToLocal(town.GetEffectTargetTrans().Position);
        _missionEffectTween.Restart();
        return true;
    }

    public void Fill(MapTextureManager texManager, SceneObject parent, string name, string? iconName = null)
    {
        _texManager = texManager;
        _parentObj = parent;
        _questName.Text = name;
        _questStage.Text = "";
        // A row without a quest must not keep an earlier digest, or SetMissionIcon would show that
        // quest's mission.
        _questDigest = null;
        (_iconTexName, _setIcon) = (iconName ?? texManager.GetIconTexName(MapTextureManager._iconIdCasino, 0), true);
        (_iconTex.Texture, _iconTex.Enabled, _missionId) = (texManager.GetDummyIconTex(), true, -1);
        // The clear mark must fall here, because SetMissionIcon returns at once while it is set.
        _nullQuest.Active = _missionIcon.Active = _playMissionClearEffect = false;
        // Rows can be filled again, and the old icon would stay on top of the new picture.
        _limitedQuestIcon?.Object.DestroyNow();
    }

    public void FillQuest(MapTextureManager texManager, SceneObject parent, CasinoData data, int difficultyKind)
    {
        var quest = DataManager.quest.getDigestProgress(data.quest_id);
        // Must come before the lines below, since Fill empties the digest and the stage that they
        // set. The quest may be null, and the row then shows only what the CasinoData holds.
        Fill(texManager, parent, data.quest_name, quest?.OwnIconName());
        (_questDigest, _nullQuest.Active, _questLv.Text, _questStage.Text) = (quest, true, $"{data.quest_lv}", data.quest_stage);
        (_timeGold.Text, _timeSilver.Text) = (quest?.casino_reward?.GoldRange ?? "", quest?.casino_reward?.SilverRange ?? "");
        (_timeBest.Text, _nullBigField.Active) = (BestTimeText(data.best_time), quest?.IsBigField(quest.stepCurrent) == true);
        // The limited icon takes the picture's place only if the quest has no icon of its own.
        if (quest?.GetLimitBattleData(difficultyKind) is { Length: > 0 } && quest.OwnIconName() is null)
            (_limitedQuestIcon, _iconTex.Enabled) = (LimitedQuestIcon.Create(_nullLimitedIcon, Object, quest, difficultyKind), false);
        // Last, because it looks up the mission by the digest set above.
        SetMissionIcon();
    }

    protected override void OnFrame()
    {
        // The dummy picture stays until the texture is there; after that it isn't asked for again.
        if (_setIcon && _texManager.GetIconTexture(_iconTexName) is { } icon)
            (_iconTex.Texture, _setIcon) = (icon, false);
        // With no stage text there is nothing to swap with the difficulty.
        if (_questStage.Text.Length == 0)
            return;
        _fDispCounter += Time.Delta;
        // The two texts change places after three seconds.
        if (_fDispCounter < stageDipsCount)
            return;
        (_fDispCounter, _showsStage) = (0, !_showsStage);
        // One text has folded up before the other unfolds in its place.
        (_tweenStage.Delay, _tweenDifficulty.Delay) = _showsStage ? (_tweenDifficulty.Duration, 0f) : (0f, _tweenStage.Duration);
        _tweenStage.Play(_showsStage ? TweenDirection.Forward : TweenDirection.Reverse);
        _tweenDifficulty.Play(_tweenStage.Direction);
    }

    public void Choose(string message, object? record)
    {
        Sfx.Play("SE_TOUCH");
        // Set before the message, so that the receiver already finds the icon. It is the dummy if
        // the texture hasn't come yet.
        MapTextureManager.SetSelectedQuestIcon(_iconTex.Texture);
        _parentObj?.Send(message, record);
    }

    void SelectMissionIcon()
    {
        // The flag about to fly off belongs to a mission already cleared, so a tap on it is
        // ignored.
        if (_playMissionClearEffect)
            return;
        Sfx.Play("SE_TOUCH");
        _parentObj?.Send("ShowMissionInfo", _missionId);
    }

    void EffectTweenEnd()
    {
        _missionEffectTween.ResetToStart();
        // Cleared before SetMissionIcon, which would otherwise return without looking for the next
        // mission.
        _playMissionClearEffect = false;
        SetMissionIcon();
    }
}
