/*
 * Records how far the player has come in one quest, with one status per difficulty and some values
 * for the quest as a whole. Lookups by difficulty go through GetStatus, which gives null for an
 * unknown difficulty or a missing status, and the checks built on it then answer false or turn to
 * the quest-wide treasure list. Time limits are compared with the server clock at each call.
 */
namespace Veylorn;

/// <summary>The player's progress in one quest, as the server reports it.</summary>
public sealed class QuestCurrent
{
    enum ClientQuestType { Default, NewRaidBoss, Max }

    public int id;
    public QuestType type;
    /// <summary>Chapters done.</summary>
    public int stepNow;
    /// <summary>Route treasures passed; they count as steps, too.</summary>
    public int treasure;
    public bool isNew;
    public int[]? treasure_idx;
    /// <summary>The player's own period; it holds when <see cref="start"/> or <see cref="end"/> is above 0.</summary>
    public int start, end, disp_start;
    public int time_record;
    public CasinoPayOut? casino_pay_out;
    public int continue_count;
    public int wave;
    public int disable_chat_start, disable_chat_end;
    public bool pickup_reward;
    public QuestStatus? easy, normal, hard;
    public int entry_cnt;
    /// <summary>When the entry count and the opened treasures lapse; 0 or below never.</summary>
    public int entry_cnt_valid_time;
    public int reset_time;
    public bool is_weekly;

    readonly ClientQuestType _clientQuestType;

    public QuestCurrent() { }

    /// <summary>
    /// Wraps raid boss progress in the form used for quests. A null boss leaves the default type,
    /// so IsNewRaidBoss is then false. The treasure list is cloned, so changes to it do not reach
    /// the boss record.
    /// </summary>
    public QuestCurrent(BossQuestCurrent? boss)
    {
        if (boss is null)
            return;
        _clientQuestType = ClientQuestType.NewRaidBoss;
        id = boss.single_boss_id;
        type = QuestType.None;
        treasure_idx = (int[]?)boss.treasure_idx?.Clone();
    }

    public int current_chapter => Math.Max(stepNow, 0);

    /// <summary>
    /// With both times at 0 the chat stays enabled, as the end lies in the past.
    /// </summary>
    public bool is_disable_chat
    {
        get
        {
            var now = DataManager.getServerTime();
            return disable_chat_start <= now && now < disable_chat_end;
        }
    }

    /// <summary>By difficulty: easy, normal, hard.</summary>
    public QuestStatus?[] status => [easy, normal, hard];

    public QuestStatus? GetStatus(int difficulty) => difficulty switch { 0 => easy, 1 => normal, 2 => hard, _ => null };

    public bool IsNewRaidBoss() => _clientQuestType == ClientQuestType.NewRaidBoss;
    public bool IsFinished() => IsFinished(0) || IsFinished(1) || IsFinished(2);
    public bool IsFinished(int difficulty) => GetStatus(difficulty) is { finished: true };

    public bool IsTreasureStatus(int difficulty) => OpenedTreasures(difficulty) is not null;

    /// <summary>
    /// With a valid time of 500 a treasure counts as opened at 499, but no longer at 500.
    /// </summary>
    public bool IsTreasureOpened(int difficulty, int index) =>
        (entry_cnt_valid_time <= 0 || DataManager.getServerTime() < entry_cnt_valid_time)
        && IsTreasureOpened(OpenedTreasures(difficulty), index);

    public static bool IsTreasureOpened(int[]? treasureIdx, int index) => treasureIdx is not null && treasureIdx.Contains(index);

    public QuestCurrent DeepCopy()
    {
        var copy = (QuestCurrent)MemberwiseClone();
        copy.treasure_idx = (int[]?)treasure_idx?.Clone();
        copy.casino_pay_out = casino_pay_out?.DeepCopy();
        (copy.easy, copy.normal, copy.hard) = (easy?.DeepCopy(), normal?.DeepCopy(), hard?.DeepCopy());
        return copy;
    }

    /// <summary>
    /// The list of the difficulty wins even when it is empty; only a null one falls back to the
    /// quest-wide list.
    /// </summary>
    int[]? OpenedTreasures(int difficulty) => GetStatus(difficulty)?.treasure_idx ?? treasure_idx;
}
