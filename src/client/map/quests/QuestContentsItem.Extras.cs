/*
 * Gathers a row's notes and its period and keeps them current. UpdateData calls UpdateExtras,
 * which rebuilds the notes and may disable the row; after that OnFrame runs UpdateStep to change
 * the note and UpdateTimes to follow the clock. UpdateTimes goes back to UpdateData when the quest
 * opens or its plays return. Playability, disable type and reset date are shared with the lock
 * code.
 */
using static Veylorn.QuestContentsOptionalInfo;
using ExtraInfo = Veylorn.QuestListItem.ExtraInfo;

namespace Veylorn;

// What a row says beside the quest itself: its notes, one after another, and its period.
public sealed partial class QuestContentsItem
{
    const float STEP_INTERVAL = 2;

    [Ui] QuestContentsCondition _condition;
    [Ui] QuestContentsOptionalInfo _optionalInfo;

    List<ExtraInfo> _extraInfoList = [];
    /// <summary>
    /// _shownTime is the last server second handled; UpdateExtras sets it to 0 so that the next
    /// frame refreshes the period at once.
    /// </summary>
    int _conditionStep, _shownTime;
    /// <summary>
    /// Seconds left for the current note; UpdateExtras sets it to -1, so the next frame shows a
    /// note without waiting.
    /// </summary>
    float _stepCounter;
    bool _isOpenedQuestByTime;

    public static List<ExtraInfo> CreateExtraInfoList(QuestDigest? quest, int difficultyKind)
    {
        if (quest is null)
            return [];
        List<ExtraInfo> notes = [];
        if (DataManager.gameinfo.new_raid is { } raid)
        {
            // Zero gives no note. A bonus of 3 is written with a plus, while -2 brings its own
            // minus sign.
            if (raid.GetBonusBellNum(quest.quest_id) is not 0 and var bells)
                notes.Add(new(bells >= 1 ? $"{raid.bellName} +{bells}{raid.bellUnit}！" : $"{raid.bellName} {bells}{raid.bellUnit}", raid._mainClose));
            // The pair of zeros must be tested first, or the case below would catch it. Without
            // raid info both values are null, which ends in no note.
            Note((quest.NewRaidQuestInfo?._normalAttackSoul, quest.NewRaidQuestInfo?._fullAttackSoul) switch
            {
                (0, 0) => "普通攻撃・全力攻撃的魂力無消耗！",
                (0, _) => "普通攻撃的魂力無消耗！",
                (_, 0) => "全力攻撃的魂力無消耗！",
                _ => null,
            });
        }
        if (DataManager.medalHunt.IsEventOpen() && DataManager.medalHunt.GetCurrentMaster() is { } hunt && hunt.GetQuestAddMedal(quest.quest_id) is not 0 and var medals)
            notes.Add(new(medals >= 1 ? $"獎牌 +{medals}枚！" : $"獎牌 {medals}枚", hunt.event_end));
        DataManager.various.GetQuestEventData(quest.quest_id)?.GetQuestEventParamTxt().ForEach(text => Note(text));
        Note(quest.GetFavorUpText());
        Note(quest.IsEnterableByBattleHome(difficultyKind) ? "！戰鬥所屬一致才可出擊！" : "！有出擊條件！", quest.IsLimitedQuest(difficultyKind));
        Note("！有隊伍強化！", quest.IsPowerUpQuest(difficultyKind));
        Note("！隊伍固定！", quest.CheckSpParty());
        Note("！幫助人固定！", quest.isExistFixedHelper);
        Note("！不可接關！", quest.disable_continue);
        Note("！不可使用Veylorn之力！", quest.invalid_veypower);
        // GetResetTime gives -1 when the plays do not come back before the quest ends, and then no
        // time is promised.
        if (GetResetTime(quest) is > 0 and var reset)
            Note(FormattableString.Invariant($"每天「{DataManager.getDateTime(reset):HH:mm}」時重置遊玩次數！"));
        return notes;

        void Note(string? text, bool holds = true)
        {
            // Null and empty texts are dropped here, so callers can pass on whatever they get.
            if (holds && !text.IsNullOrEmpty())
                notes.Add(new(text!));
        }
    }

    /// <returns>Whether anything hangs below the row.</returns>
    bool UpdateExtras(QuestDigest quest)
    {
        (_extraInfoList, _stepCounter, _shownTime) = (CreateExtraInfoList(quest, _difficultyKind), -1, 0);
        _condition.ClearText();
        _optionalInfo.ClearInfoText();

        // Without a time limit this is null, and each comparison with it below is false.
        var (now, time) = (DataManager.getServerTime(), quest.isTimeLimited ? quest.flag!.time : null);
        // A quest waits before its start, or when its name is already shown while the quests it
        // needs are unfinished.
        var isWaiting = now < time?.start || quest.is_disp_quest_name && !quest.IsQuestOpenedByQuest();
        var hasEnd = time is { end: >= 0 };
        // The record counts the first try as a continue.
        var continues = quest.is_infinite ? (DataManager.quest.findCurrent(quest.quest_id)?.continue_count ?? 0) - 1 : -1;
        // Waiting is tested before the end. Both cases clear _isPlayable, which hides the extras
        // further down.
        if (isWaiting)
            SetDisable(DisableType.WAIT_OPEN, quest);
        else if (hasEnd && time!.end < now)
            SetDisable(DisableType.NONE);

        var hasExtras = _isPlayable && (hasEnd || continues >= 0 || _extraInfoList.Count > 0);
        (_condition.Object.Active, _optionalInfo.Object.Active) = (hasExtras && _extraInfoList.Count > 0, hasExtras);
        // For an infinite quest a recorded count of 1 gives 0 and shows NoContinue, 3 gives 2 and
        // shows ContinueNum, and no record gives -1 and shows nothing.
        _optionalInfo.SetDisplayMode(!quest.is_infinite ? hasEnd ? DisplayMode.InfoText : DisplayMode.None
            : continues == 0 ? DisplayMode.NoContinue : continues > 0 ? DisplayMode.ContinueNum : DisplayMode.None);
        _optionalInfo.SetContinueNumText(StringUtil.IntToString(Math.Max(continues, 0)));
        // Red while there has been no continue, orange otherwise.
        _labelWave.Color = new(1, continues == 0 ? 0 : 150 / 255f, 0);
        return hasExtras;
    }

    void UpdateStep()
    {
        _stepCounter -= Time.Delta;
        if (_stepCounter >= 0 || _extraInfoList.Count == 0)
            return;
        // With 3 notes the step runs 1, 2, 0, 1. The remainder also brings an old step back into
        // range when an update leaves fewer notes.
        var note = _extraInfoList[_conditionStep = (_conditionStep + 1) % _extraInfoList.Count];
        // A note outside its time keeps its turn but shows as blank.
        _condition.SetText(note.IsPlayableTime(DataManager.getServerTime()) ? note._text : "");
        _stepCounter = STEP_INTERVAL;
    }

    void UpdateTimes(QuestDigest quest)
    {
        // Runs each frame, before the check that limits the rest to once per server second.
        UpdateResultFinish(DataManager.clientData.selectedQuestDigest);
        var now = DataManager.getServerTime();
        if (now == _shownTime)
            return;
        _shownTime = now;
        if (_optionalInfo.IsDisplayInfoText && quest.flag?.time is { } time && !time.IsEndless())
        {
            _optionalInfo.SetInfoText(time.end < now ? "受理截止" : DataManager.getDiffTime(time.end, isFuture: true, ato: true));
            if (time.end < now)
            {
                _nullNew.Active = false;
                SetDisable(DisableType.NONE);
            }
        }
        // Rebuilds only when the opening by time changes. The flag remembers it, so a quest that
        // still waits for other quests is not rebuilt every second.
        if (_disableType == DisableType.WAIT_OPEN && quest.IsQuestOpenedByTime(now) != _isOpenedQuestByTime)
        {
            _isOpenedQuestByTime = !_isOpenedQuestByTime;
            UpdateData(quest);
        }
        if (_resetDate > 0 && now >= _resetDate)
        {
            UpdateData(quest);
            // UpdateData sets the old reset time again from the record, so clearing it must come
            // afterwards, or the row would be rebuilt each second.
            _resetDate = 0;
        }
    }
}
