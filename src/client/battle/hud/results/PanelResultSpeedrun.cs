namespace Veylorn;

/// <summary>A speedrun's time against the player's best and the border.</summary>
public sealed class PanelResultSpeedrun : TappedResult
{
    const float StepSeconds = 0.5f, PromptSeconds = 2;

    static readonly Color normalColor = new(0.59f, 0.47f, 0.27f), spColor = new(0.54f, 0, 0);

    [Ui] Label _questTitle, _playerName, _clearTime, _bestTitle, _bestTime, _borderTime;
    [Ui] Sprite _titleBase;
    [Ui] ClipPlayer _newRecord, _borderEffect;

    bool _awaitsRecord, _awaitsClear;

    /// <param name="playTime">In hundredths of a second, as the best time; that is 0 when there is none.</param>
    /// <param name="isCounted">A run that outlasts its week comes too late for a record, but not for the border's reward.</param>
    public void SetResult(QuestDigest? quest, int playTime, int bestTime, bool isCounted = true)
    {
        _bDone = quest is null;
        if (quest is null)
            return;
        var (border, isMonthly) = (quest.speedrun_info?.border_time ?? 0, quest.speedrun_info?.sp_flag == true);
        var time = Math.Clamp(playTime, 0, LongestTime);
        (_questTitle.Text, _playerName.Text) = (quest.name, DataManager.user.player?.name ?? "");
        (_clearTime.Text, _borderTime.Text, _bestTime.Text) = (Hud.Seconds(time), Hud.Seconds(border), bestTime == 0 ? "---:--" : Hud.Seconds(bestTime));
        (_bestTitle.Text, _titleBase.Color) = isMonthly ? ("今月最佳記錄", spColor) : ("本週最佳記錄", normalColor);
        var wasCleared = _borderEffect.Object.Active = bestTime > 0 && bestTime < border;
        (_awaitsRecord, _awaitsClear) = (isCounted && (bestTime == 0 || time < bestTime), !wasCleared && playTime < border);
    }

    protected override void OnFrame()
    {
        _sceneTimer += Time.Delta;
        if (_sceneTimer > PromptSeconds)
            SequenceManager.ShowTouchPlease(!_bDone);
        else if (_sceneTimer > StepSeconds)
            Celebrate();
    }

    /// <returns>Whether there was anything left to celebrate.</returns>
    bool Celebrate()
    {
        if (!_awaitsRecord && !_awaitsClear)
            return false;
        var (stamp, sound) = _awaitsRecord ? (_newRecord, "SE_NEW_RECORD") : (_borderEffect, "SE_MISSION_CLEAR_QX3");
        (_awaitsRecord, _awaitsClear, _sceneTimer) = (false, _awaitsRecord && _awaitsClear, 0);
        stamp.Object.Active = true;
        stamp.Play();
        Sfx.Play(sound);
        return true;
    }

    protected override void OnFingerTap() => _bDone = !Celebrate() && _sceneTimer > StepSeconds;
}
