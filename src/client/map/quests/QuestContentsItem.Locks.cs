/*
 * Decides whether a row can be played and which lock, mark or cover it shows. UpdateData first
 * declares the row playable; then UpdateExtras, UpdateLocks and UpdateRemainingPlays may each call
 * SetDisable, and the last to do so determines the cover's text. Touches are checked against the
 * resulting _isPlayable. The reset times are worked out from the player's record of the quest and
 * are also used for the notes.
 */
namespace Veylorn;

// Why a quest can't be played now, and how far the player has come with it.
public sealed partial class QuestContentsItem
{
    static readonly Color UsedUpOutline = new(203 / 255f, 0, 0), WaitingOutline = new(0, 60 / 255f, 203 / 255f);

    [Ui] SceneObject _nullNew, _nullClear, _nullComplete, _nullStoryLock, _storyDigestBtn, _nullVeyskillLock, _nullDisable, _nullEntryLimitCount;
    [Ui] Sprite _spriteStoryLock;
    [Ui] Label _labelStoryLock, _labelVeyskillLock, _labelDisableText, _labelEntryLimitCount;

    DisableType _disableType;
    bool _isPlayable;
    int _resetDate;

    /// <summary>When the day's plays come back; -1 if they never do.</summary>
    public static int GetResetTime(QuestDigest? quest) =>
        quest is null || DataManager.quest.findCurrent(quest.quest_id) is not { reset_time: > 0 } current
        || quest is { isTimeLimited: true, flag.time.end: > 0 and var end } && GetNextResetTime(current) >= end ? -1 : current.reset_time;

    /// <summary>
    /// Steps on in whole days from the recorded reset. With a reset at 1000 and the time at 5000,
    /// 4000 / 86400 is 0, so the next is 1000 + 86400 = 87400. A reset still ahead is returned as
    /// it is, and one reached exactly now counts as past.
    /// </summary>
    public static int GetNextResetTime(QuestCurrent? current)
    {
        const int day = 24 * 3600;
        if (current is null)
            return 0;
        var past = DataManager.getServerTime() - current.reset_time;
        return current.reset_time + (past < 0 ? 0 : (past / day + 1) * day);
    }

    public void SetDisableText(string text) => _labelDisableText.Text = text;
    public void SetDisableColor(Color col) => _labelDisableText.EffectColor = col;

    /// <summary>
    /// Even NONE covers the row and blocks it, only without a text. Nothing here makes it playable
    /// again; that takes a new UpdateData.
    /// </summary>
    public void SetDisable(DisableType type, QuestDigest? quest = null)
    {
        (_nullDisable.Active, _isPlayable, _disableType) = (true, false, type);
        // Used-up plays get the red outline; the other types share the blue one.
        SetDisableColor(type == DisableType.LIMITED_NUM ? UsedUpOutline : WaitingOutline);
        SetDisableText(type switch
        {
            DisableType.LIMITED_NUM => "可以挑戰的次數\n已全部使用完畢",
            DisableType.WAIT_OPEN when quest?.flag is { } flag => OpeningConditions(flag),
            DisableType.HERO_SYSTEM_STORY => "歸還篇通關開放",
            _ => "",
        });
    }

    /// <summary>The quest just played keeps its colours until its rewards have been shown.</summary>
    public void UpdateResultFinish(QuestDigest? quest)
    {
        // Hides only the cover. _isPlayable stays false, so the quest still can't be started
        // meanwhile.
        if (_disableType != DisableType.NONE && quest?.quest_id == QuestId)
            _nullDisable.Active = DataManager.clientData.finishQuestResult;
    }

    static string OpeningConditions(QuestDigestFlag flag)
    {
        var quests = DataManager.quest;
        // The start is listed only while it lies ahead.
        var text = flag.time is null || flag.IsOpenedByTime(DataManager.getServerTime()) ? ""
            : FormattableString.Invariant($"\n・{DataManager.getDateTime(flag.time.start):M月d日 HH:mm}");
        // Needed quests that are finished or not found are left out, so the list names just what
        // remains.
        foreach (var needed in flag.quest ?? [])
            if (quests.findDigest(needed.qid) is { } before && !quests.IsFinishedQuest(before))
                text += $"\n・「{before.name}」通關";
        // Each condition begins with a line break, so the heading can go in front; with no
        // condition left the heading goes too.
        return text.Length > 0 ? "開放條件" + text : "";
    }

    void UpdateLocks(QuestDigest quest, bool hasExtras)
    {
        var isOpen = DataManager.quest.isPlayable(quest);
        var isStory = quest.IsV3MainQuest() || quest.IsV4MainQuest();
        // A closed row keeps its colour when pressed, so it does not seem to respond.
        _button.PressedColor = isOpen ? new(0.8f, 0.8f, 0.8f) : _button.NormalColor;
        // Complete, clear and new are tested in this order, each ruling out those after it, so at
        // most one mark shows.
        _nullComplete.Active = isOpen && quest.v3 && quest.IsMissionComplete(_difficultyKind);
        _nullClear.Active = isOpen && quest.v3 && !_nullComplete.Active && quest.IsV3Finished(_difficultyKind);
        _nullNew.Active = isOpen && !_nullComplete.Active && !_nullClear.Active && (quest.v3 ? quest.IsV3New(_difficultyKind) : quest.isNewQuest);
        // Uses _isPlayable as UpdateExtras left it. For a closed quest the cover goes off here,
        // and the branches below bring it back where it is wanted.
        _nullDisable.Active = isOpen && !_isPlayable;
        _nullStoryLock.Active = !isOpen && isStory;
        _nullVeyskillLock.Active = !isOpen && !isStory && !quest.IsPlayableByVeyskill();
        if (isOpen)
            return;
        if (isStory)
        {
            (_labelStoryLock.Text, _storyDigestBtn.Active, _spriteStoryLock.Height) = (quest.GetStoryLockText(false), quest.IsV3MainQuest(), hasExtras ? 175 : 142);
            if (quest.IsV4MainQuest())
                _labelStoryLock.FontSize = 30;
        }
        else if (_nullVeyskillLock.Active)
            _labelVeyskillLock.Text = quest.GetVeyskillLockText();
        else if (_disableType == DisableType.WAIT_OPEN)
            _nullDisable.Active = true;
        else
        {
            // Reached when no story, Veyskill or waiting reason explains the lock; the title is
            // hidden as well.
            SetDisable(DisableType.NONE);
            _labelTitle.Text = "？？？（等待邂逅）";
        }
    }

    void UpdateRemainingPlays(QuestDigest quest)
    {
        // A limit below 1 means unlimited plays, and no count is shown.
        _nullEntryLimitCount.Active = quest.entry_limit_cnt >= 1;
        if (!_nullEntryLimitCount.Active)
            return;
        var current = DataManager.quest.findCurrent(quest.quest_id);
        // A count whose time has run out is taken as 0, except a weekly one, which holds
        // regardless. With a limit of 3 and 2 plays, 1 remains, or 3 once the count has expired.
        var used = current is not null && (current.is_weekly || DataManager.getServerTime() < current.entry_cnt_valid_time) ? current.entry_cnt : 0;
        var remaining = Math.Max(quest.entry_limit_cnt - used, 0);
        (_resetDate, _labelEntryLimitCount.Text) = (current?.reset_time ?? 0, $"{remaining}回");
        // This runs after UpdateLocks, so the text about used-up plays replaces an earlier one.
        if (remaining == 0)
            SetDisable(DisableType.LIMITED_NUM);
    }
}
