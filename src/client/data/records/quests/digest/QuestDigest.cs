namespace Veylorn;

/// <summary>
/// One quest of the quest table. The quest store hands out copies into which it has merged the player's
/// progress: there <see cref="chapter_step"/>, the period and the marks of opened treasures are the player's own.
/// </summary>
public sealed partial class QuestDigest
{
    public enum SPPartyMemberType { Main01, Main02, Main03, Main04, Friend, Sub01, Sub02, Heroic }

    enum ClientQuestType { Default, NewRaidBoss }

    public string name = "";
    public QuestType type;
    public QuestKind kind;
    public QuestKindPrm kind_prm;
    /// <summary>Opening conditions; null when there are none.</summary>
    public QuestDigestFlag? flag;
    public QDAppendSkill? append_skill;
    public int quest_id;
    public int area_id;
    public int place_id;
    /// <summary>AP that an entry costs; bells for a new-raid boss.</summary>
    public int stamina;
    public int chapter_cnt;
    /// <summary>Below 0 the player has never entered the quest.</summary>
    public int chapter_step;
    public int step;
    public int difficulty;
    /// <summary>The places at both ends of a route; 0 for a quest at a place.</summary>
    public int from, to;
    /// <summary>The chapter number of each step, from 1.</summary>
    public int[]? chapter_list;
    public string[]? relation;
    public int[]? relation_id;
    public RewardBoxData? reward_data;
    public RewardBoxData?[]? reward_data_list;
    public ItemDetail? reward;
    /// <summary>Treasures that open one by one as the quest is repeated; with several difficulties the list of lists counts.</summary>
    public ItemDetail[]? eneset_treasure;
    public ItemDetail[]?[]? eneset_treasure_list;
    public TreasureList[]? route_treasure;
    public string icon = "";
    public bool is_infinite;
    public int wave_cnt;
    public FixedHelperData?[]? fixed_help;
    /// <summary>Special guests of each chapter.</summary>
    public FixedHelperData[]?[]? helpers;
    public bool disable_continue;
    public bool is_casino;
    public int casino_coin;
    public CasinoRewardData? casino_reward;
    public EntryLimited[]? entry_limited;
    public int[]? bg_list;
    /// <summary>For each step (each difficulty in third-part main quests): above 0 the field is large.</summary>
    public int[]? field_type;
    public int sort;
    public bool pickup;
    public bool v3;
    public int[]? stamina_list;
    public int[]? difficulty_list;
    public bool[]? playable_difficult;
    public QuestMissionData[]? mission_list;
    public QuestEnemyData?[]? enemy_info_list;
    public int hero;
    public int story, episode, chapter;
    public int pickup_character;
    public bool is_sp_party;
    public FixedHelperData[]?[]? sp_party;
    public int mop_up_point_id;
    public bool invalid_veypower;
    public int entry_limit_cnt;
    /// <summary>The quest is shown before it opens.</summary>
    public bool disp_flag;
    /// <summary>All heroes meet in this quest.</summary>
    public bool is_gathering;
    /// <summary>The player's own hero comes along.</summary>
    public bool accompany_hero;
    public int veyskill_border;
    public int beloved_up;
    public bool is_event;
    public bool is_disp_quest_name;
    public int qversion;

    /// <summary>Only in quests that the speedrun event makes.</summary>
    public daSpeedrun.SpeedrunInfo? speedrun_info { get; internal set; }

    ClientQuestType _clientQuestType;
    NewRaidBossQuestInfo? _newRaidQuestInfo;

    public QuestDigest() { }

    public QuestDigest(NewRaidBossQuestInfo? info)
    {
        if (info is null)
            return;
        _newRaidQuestInfo = info;
        _clientQuestType = ClientQuestType.NewRaidBoss;
        quest_id = info._bossQuestId;
        name = info._title;
        stamina = info._bellNum;
        difficulty = info._enemyLv;
        type = QuestType.Other;
        qversion = 4;
        reward = info._clearReward;
        if (reward is not null)
            reward_data = new RewardBoxData(reward.type, reward.id, reward.val);
        eneset_treasure = info._dropTreasures?.Select(static treasure => treasure ?? new()).ToArray();
        icon = !string.IsNullOrEmpty(info._questIcon) ? info._questIcon : DataManager.gameinfo.new_raid?.BossQuestIconPart ?? "";
    }

    public void InitializeData(Dictionary<string, object?> dic)
    {
        Json.ReadRow(this, dic);
        if (fixed_help?.All(helper => helper is null) ?? false)
            fixed_help = null;
        if (!is_sp_party || sp_party is [])
            sp_party = null;
    }

    /// <summary>A copy whose period and treasure marks may be written without touching the table.</summary>
    public QuestDigest DeepCopy()
    {
        var copy = (QuestDigest)MemberwiseClone();
        copy.flag = flag?.DeepCopy();
        copy.reward = reward?.DeepCopy();
        copy.eneset_treasure = CopyAll(eneset_treasure);
        copy.eneset_treasure_list = eneset_treasure_list is null ? null : Array.ConvertAll(eneset_treasure_list, CopyAll);
        copy.fixed_help = fixed_help is null ? null : Array.ConvertAll(fixed_help, helper => helper?.WithoutGear());
        copy.speedrun_info = null;
        return copy;

        static ItemDetail[]? CopyAll(ItemDetail[]? items) =>
            items is null ? null : Array.ConvertAll(items, item => item?.DeepCopy()!);
    }

    public int Bell => stamina;
    public int Hero => hero;
    public NewRaidBossQuestInfo? NewRaidQuestInfo => _newRaidQuestInfo;
    public bool isSpeedrunQuest => speedrun_info is not null;
    public bool isRouteQuest => from >= 1 || to > 0;
    public bool isNewQuest => chapter_step < 0;
    public int stepCurrent => Math.Max(chapter_step, 0);

    /// <summary>A finished quest's battle is that of its last step again.</summary>
    public int stepToPlay => Math.Clamp(stepCurrent, 0, Math.Max(stepMax - 1, 0));

    public int stepMax => chapter_cnt + (route_treasure?.Length ?? 0);

    /// <summary>The chapter list counts from 1, this from 0.</summary>
    public int currentChapterIdx =>
        stepCurrent < chapter_cnt && chapter_list?.Length > stepCurrent ? chapter_list[stepCurrent] - 1 : chapter_cnt - 1;

    public bool IsNewRaidBoss() => _clientQuestType == ClientQuestType.NewRaidBoss;
    public bool IsV3MainQuest() => v3 && type == QuestType.Main;
    public bool IsV4MainQuest() => qversion == 4 && type == QuestType.Main;
    public bool IsTouhaEventQuest() => is_event;
    public bool IsDispQuestsMustCleared() => is_disp_quest_name;
    public int GetFieldID() => bg_list?.ElementAtOrDefault(stepToPlay) ?? 0;
    public bool IsBigField(int step) => field_type?.ElementAtOrDefault(step) > 0;

    /// <summary>Heavier first, then what can be played, then the lower id.</summary>
    public static int CompareSort(QuestDigest a, QuestDigest b)
    {
        if (a.sort != b.sort)
            return b.sort.CompareTo(a.sort);
        var playable = DataManager.quest.isPlayable(b).CompareTo(DataManager.quest.isPlayable(a));
        return playable != 0 ? playable : a.quest_id.CompareTo(b.quest_id);
    }

    public static int CompareChapter(QuestDigest a, QuestDigest b) => b.chapter.CompareTo(a.chapter);

    public bool isTimeLimited => flag?.time is { IsUnlimited: false };
    public bool isTimeExecutable => !isTimeLimited || flag!.time!.Contains(DataManager.getServerTime());

    public bool isDispQuest
    {
        get
        {
            if (!disp_flag || !isTimeLimited)
                return false;
            var now = DataManager.getServerTime();
            return flag!.time!.disp_start <= now && flag.time.IsBeforeEnd(now);
        }
    }

    public bool IsQuestOpenedByTime(int time) => flag?.IsOpenedByTime(time) ?? false;
    public bool IsQuestOpenedByQuest() => flag?.IsOpenedByQuest() ?? false;
    public bool ShowTouhaEventIcon(long curPts) => is_event && isTimeExecutable && (flag?.IsOpendBySenkouPt(curPts) ?? true);
    public bool IsPlayableByVeyskill() => veyskill_border < 1 || DataManager.user.player?.veylorn_power >= veyskill_border;
}
