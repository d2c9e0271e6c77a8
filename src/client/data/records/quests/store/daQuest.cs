namespace Veylorn;

/// <summary>The quests: the table, the player's progress in each, and the state of the one being played.</summary>
public sealed partial class daQuest
{
    public const int HERO_SYSTEM_STORY = 6;

    public const string SecretQuestName = "隱藏任務";
    public const string GrandSagaName = "決戰篇章";
    public const string UniverseQuestName = "異變任務";
    public const string MiraEpisodeName = "米菈・報告";

    readonly MasterList<QuestDigest> _quests = new(quest => quest.quest_id);
    readonly MasterList<QuestDigest> _v3Quests = new(quest => quest.quest_id);
    readonly MasterList<QuestDigest> _v4Quests = new(quest => quest.quest_id);

    /// <summary>By area and place, the quests in which the player first meets a character.</summary>
    volatile Dictionary<(int Area, int Place), List<int>> _meetQuests = [];
    HeroSystemQuestInfo[]? _heroSystemQuestList;

    public V3MainQuestConstants V3MainConstantData { get; } = new();
    public V4MainQuestConstants V4MainConstantData { get; } = new();

    /// <summary>Finishing this quest ends the story of the heroes' return.</summary>
    public int v3_episode6_id { get; set; }
    public int hero_system_open_quest { get; set; }
    public int hero_episode_start_quest { get; set; }

    IEnumerable<QuestDigest> Quests => _quests.Rows ?? [];
    IEnumerable<QuestDigest> V3Quests => _v3Quests.Rows ?? [];
    IEnumerable<QuestDigest> V4Quests => _v4Quests.Rows ?? [];

    public void clear()
    {
        _quests.Clear();
        _v3Quests.Clear();
        _v4Quests.Clear();
        _meetQuests = [];
        V3MainConstantData.Clear();
        V4MainConstantData.Clear();
    }

    /// <summary>Takes the quest table: one list for each type. Of two quests with one id the first counts.</summary>
    public void createQuestDigest(List<object?> questAllList)
    {
        var quests = new Dictionary<int, QuestDigest>(18000);
        for (var type = 0; type < questAllList.Count; type++)
        {
            foreach (var row in questAllList[type] as List<object?> ?? [])
            {
                var quest = new QuestDigest();
                if (row is Dictionary<string, object?> dic)
                    quest.InitializeData(dic);
                quest.type = (QuestType)type;
                quests.TryAdd(quest.quest_id, quest);
                if ((quest.chapter_list?.Length ?? 0) + (quest.route_treasure?.Length ?? 0) == 0)
                    DebugUtils.LogError($"クエスト上にエネセットor宝が何もない模様!! QuestID:{quest.quest_id}");
            }
        }
        _quests.Publish([.. quests.Values]);
        _v3Quests.Publish([.. Quests.Where(quest => quest.IsV3MainQuest())]);
        _v4Quests.Publish([.. Quests.Where(quest => !quest.IsV3MainQuest() && quest.IsV4MainQuest())]);
    }

    public void CreateHeroSystemQuestList(List<object?>? questList) =>
        _heroSystemQuestList = questList is null or [] ? null : Json.ToRecords<HeroSystemQuestInfo>(questList);

    /// <summary>Joins the quests with the characters and episodes, once all three tables are there.</summary>
    public void QuestDataFinalize()
    {
        var meetQuests = new Dictionary<(int, int), List<int>>();
        foreach (var chara in DataManager.chara.CreateAllCharaList().Where(chara => chara.disp_quest))
        {
            if (DataManager.episode.getCharaEpisode(chara.cid) is not [var first, ..])
                continue;
            var meeting = $"CID:{chara.cid}({chara.name})の「いつか出会う」";
            if (first is null)
                DebugUtils.LogError($"出会いキャラ設定なのにエピソードが設定されていません {meeting}");
            else if (first.quest is [var questId, ..])
            {
                if (findDigest(questId) is not { } quest)
                    DebugUtils.AssertionFailed($"クエストダイジェスト情報取得失敗 id:{questId} {meeting}");
                else if (meetQuests.TryGetValue((quest.area_id, quest.place_id), out var atPlace))
                    atPlace.Add(questId);
                else
                    meetQuests[(quest.area_id, quest.place_id)] = [questId];
            }
        }
        _meetQuests = meetQuests;
    }

    /// <summary>May be called from any thread.</summary>
    public QuestDigest? findDigest(int questId) => _quests.Find(questId);

    public bool isQuestExist(int questId) => findDigest(questId) is not null;
    public QuestType getType(int questId) => findDigest(questId)?.type ?? QuestType.None;

    public QuestDigest[] GetV3MainQuestList(int areaId, int townId) =>
        [.. V3Quests.Where(quest => quest.area_id == areaId && quest.place_id == townId).OrderBy(quest => quest.sort)];

    /// <summary>The quests that teach the character a skill, in the order of the skills.</summary>
    public QuestDigest[] findAppendSkill(int charaId) =>
        [.. Quests.Where(quest => quest.append_skill?.cid == charaId).OrderBy(quest => quest.append_skill!.idx)];

    public List<int>? getMeetQuestList(int areaId, int placeId) => _meetQuests.GetValueOrDefault((areaId, placeId));

    public List<HeroSystemQuestInfo>? GetHeroSystemQuestList() => _heroSystemQuestList?.ToList();

    public HeroSystemQuestInfo? GetHeroSystemQuestInfo(int questId) =>
        _heroSystemQuestList?.FirstOrDefault(info => info.quest_id == questId);

    /// <summary>The win counts, whatever is left to be found in the quest.</summary>
    public List<HeroSystemQuestInfo>? GetClearedHeroSystemQuests() =>
        _heroSystemQuestList?.Where(info => IsFinishedQuest(info.quest_id) || IsFinishedQuest(findDigest(info.quest_id))).ToList();

    public bool IsHeroSystemOpen() => findDigest(hero_system_open_quest)?.IsV3Finished() ?? false;
    public bool IsHeroSystemClosed() => isActive(hero_episode_start_quest) || IsFinishedQuest(hero_episode_start_quest);
    public bool IsClearedHeroReturnStory() => IsFinishedQuest(v3_episode6_id);
}
