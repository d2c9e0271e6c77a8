/*
 * Keeps current what stands around a quest on its row. InitQuestItem calls SetAvailability,
 * InitExtraTexts and SetMissionIcon once per fill; after that UpdateTimes runs from OnFrame, and
 * OnTweenFinishExtraText turns the notes. SetAvailability and UpdateTimes share _disableType and
 * the tag at the right, which decide whether a waiting quest may open and a running one may close.
 * A cleared mission raises _playMissionClearEffect, which freezes the mission icon until
 * PlayMissionClearEffect has flown the flag and EffectTweenEnd lowers it again.
 */
namespace Veylorn;

// What a row says beside the quest itself: its period, its bonuses and conditions, and the mission that asks for it.
public sealed partial class QuestListItem
{
    /// <summary>A note on a quest's row.</summary>
    /// <param name="_endTime">0 for one without an end.</param>
    public sealed record ExtraInfo(string _text, int _endTime = 0)
    {
        /// <summary>
        /// The end itself is excluded: with an end of 100 the note shows at 99 and no more at 100.
        /// </summary>
        public bool IsPlayableTime(int now) => _endTime == 0 || now < _endTime;
    }

    const float NoteSeconds = 1.5f;

    [Ui] QuestListItemExtraRight _extraRight;
    [Ui] SceneObject _nullExtraInfoL, _nullMissionIcon;
    [Ui] Tween _tweenExtraTxt;
    [Ui] PositionTween _tweenMissionEff;
    [Ui] ClipPlayer _missionFlagAnim;
    [Ui] Label _extraInfoTxt, _txtMissionNo;

    List<ExtraInfo> _extraInfoList = [];
    /// <summary>
    /// A negative _missionId stands for no mission; _shownTime is the server time that UpdateTimes
    /// handled last.
    /// </summary>
    int _curInfoIdx, _missionId = -1, _shownTime;
    bool _playMissionClearEffect;

    public int GetMissionId() => _missionId;

    /// <summary>
    /// The lasting notes keep the order of the array, without the empty ones. The medal note alone
    /// has an end, and it goes in front of them.
    /// </summary>
    public static List<ExtraInfo> NotesOf(QuestDigest quest)
    {
        var hunt = DataManager.medalHunt.GetCurrentMaster();
        var medals = hunt?.IsEventOpen() == true ? hunt.GetQuestAddMedal(quest.quest_id) : 0;
        string?[] lasting =
        [
            .. DataManager.various.GetQuestEventData(quest.quest_id)?.GetQuestEventParamTxt() ?? [],
            quest.GetFavorUpText(),
            quest.isExistFixedHelper ? "！幫手固定！" : null,
            quest.CheckSpParty() ? "！固定隊伍！" : null,
            quest.disable_continue ? "！不可接關！" : null,
            quest.invalid_veypower ? "！不可使用Veylorn之力！" : null,
        ];
        List<ExtraInfo> notes = [.. lasting.Where(text => !text.IsNullOrEmpty()).Select(text => new ExtraInfo(text!))];
        // A loss brings its own minus, so just a gain gets a plus: 3 gives "+3", -2 gives "-2".
        // Medals other than 0 imply a hunt, hence hunt!.
        if (medals != 0)
            notes.Insert(0, new(medals >= 1 ? $"硬幣 +{medals}枚！" : $"硬幣 {medals}枚", hunt!.event_end));
        return notes;
    }

    /// <summary>
    /// Needs _cleared from InitSlots. With start 100 and end 200 the row waits at 99, counts down
    /// from 100 to 200 and is closed at 201; an end of 0 sets no limit. Resetting _shownTime lets
    /// UpdateTimes write the text at once.
    /// </summary>
    void SetAvailability()
    {
        var (flag, now) = (_questDigest.flag, DataManager.getServerTime());
        _shownTime = 0;
        if (_questDigest.is_infinite || !_questDigest.isTimeLimited)
        {
            if (flag?.IsOpendBySenkouPt(DataManager.cover.point?.point0 ?? 0) == false)
                SetDisable(DisableType.SENKOU_PT);
        }
        else if (now < flag!.time!.start)
            SetDisable(DisableType.OPEN_TIME);
        else if (flag.time.end >= now)
            _extraRight.SetShowType(QuestListItemExtraRight.Type.TimeLimit, 0);
        else if (flag.time.end > 0)
        {
            // NONE closes the row without a text, and UpdateTimes reopens OPEN_TIME alone.
            SetDisable(DisableType.NONE);
            // One that was completed in its last second keeps its colours for the effect.
            _baseSprite.Color = _cleared ? Color.White : Grey;
        }
        UpdateTimes();
    }

    void UpdateTimes()
    {
        var now = DataManager.getServerTime();
        // Called every frame, but the texts are rebuilt just when the server time has changed.
        if (_questDigest.flag?.time is not { } time || now == _shownTime)
            return;
        _shownTime = now;
        // A row that was filled before the start opens here without a refill.
        if (_disableType == DisableType.OPEN_TIME && time.start < now)
        {
            (_nullDisable.Active, _isPlayable, _disableType) = (false, true, DisableType.NONE);
            if (time.end > 0)
                _extraRight.SetShowType(QuestListItemExtraRight.Type.TimeLimit, 0);
        }
        // A row that had already ended when it was filled has no tag, so the colour chosen in
        // SetAvailability survives.
        if (!_extraRight.IsTimeLimitActive())
            return;
        _extraRight.SetTimeLimitText(time.end < now ? "受理結束" : DataManager.getDiffTime(time.end, isFuture: true, ato: true));
        if (time.end >= now)
            return;
        SetDisable(DisableType.NONE);
        _baseSprite.Color = Grey;
    }

    void InitExtraTexts()
    {
        (_extraInfoList, _curInfoIdx) = (NotesOf(_questDigest), 0);
        (_nullExtraInfoL.Active, _extraInfoTxt.Text) = (_extraInfoList.Count > 0, _extraInfoList.FirstOrDefault()?._text ?? "");
        _tweenExtraTxt.Delay = NoteSeconds;
        _tweenExtraTxt.Restart();
        // A single note has nothing to turn to, and with none the modulo in OnTweenFinishExtraText
        // would divide by zero.
        _tweenExtraTxt.Enabled = _extraInfoList.Count > 1;
    }

    /// <summary>A note folds away, and the next one unfolds.</summary>
    void OnTweenFinishExtraText()
    {
        // Forward has just folded the text away, so it is swapped unseen and unfolds without
        // delay; after Reverse it stays for NoteSeconds. With three notes the index runs 0, 1, 2,
        // 0. A note past its end keeps its turn but shows blank.
        var isFolded = _tweenExtraTxt.Direction == TweenDirection.Forward;
        if (isFolded)
        {
            var note = _extraInfoList[_curInfoIdx = (_curInfoIdx + 1) % _extraInfoList.Count];
            _extraInfoTxt.Text = note.IsPlayableTime(DataManager.getServerTime()) ? note._text : "";
        }
        _tweenExtraTxt.Delay = isFolded ? 0 : NoteSeconds;
        _tweenExtraTxt.Play(isFolded ? TweenDirection.Reverse : TweenDirection.Forward);
    }

    public void SetMissionIcon()
    {
        if (_playMissionClearEffect)
            return;
        var (missions, questId) = (DataManager.missionlist, _questDigest.quest_id);
        var isJustCleared = missions.IsMissionClear(questId);
        _missionId = missions.IsMissionExist(questId, isJustCleared ? daMission.MissionStatus.Cleared : daMission.MissionStatus.Challenge);
        var mission = _missionId < 0 ? null : missions.FindDigest(_missionId);
        // This can take the new badge away, but can't bring back one that SetDisable has hidden.
        _newIcon.Object.Active &= mission is null;
        (_nullMissionIcon.Active, _txtMissionNo.Text) = (mission is { sub_id.Length: > 0 }, mission?.sub_id ?? "");
        _playMissionClearEffect = isJustCleared && _nullMissionIcon.Active;
    }

    /// <returns>Whether a mission's flag will fly; after the reveal, if one is due.</returns>
    public bool SetMissionClearEffect()
    {
        // Both checks are needed: before PlayStepEffect the effects are merely listed, and once
        // they play the list is empty while the state is still set. UpdateSlots then starts the
        // flag when the reveal ends.
        if (_playMissionClearEffect && !IsEffectPlaying() && _objClearEffectList.Count == 0)
            PlayMissionClearEffect();
        return _playMissionClearEffect;
    }

    void PlayMissionClearEffect()
    {
        _missionFlagAnim.Play();
        // The target is a world position, so it is converted to the space of the tweened object's
        // parent.
        _tweenMissionEff.To = _tweenMissionEff.Object.Parent!.ToLocal(PanelCommonAccessBar.GetMissionBtnWorldPos());
        _tweenMissionEff.Restart();
    }

    void EffectTweenEnd()
    {
        _tweenMissionEff.ResetToStart();
        // Lowered first, or SetMissionIcon would return at once and leave the old icon.
        _playMissionClearEffect = false;
        SetMissionIcon();
    }

    void SelectMissionIcon()
    {
        if (_playMissionClearEffect)
            return;
        Sfx.Play("SE_TOUCH");
        _parent?.Send("ShowMissionInfo", _missionId);
    }
}
