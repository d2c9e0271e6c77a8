using System.Numerics;

namespace Veylorn;

/// <summary>A town or another place of an area, and the quests that wait there.</summary>
public sealed class daPlaceInfo
{
    public int areaId;
    public int placeId;
    public string name;
    public bool enable;
    public int icon, icon_atlas;
    public float x, y;
    /// <summary>The lottery offered here; 0 or less for none.</summary>
    public int gacha;
    public int bg;
    public int battleBg;
    public bool ver3_flag;
    public daPlaceReward? place_reward;

    readonly List<int> _current = [];

    public Vector3 getPos() => new(x, y, 1);
    public daPlaceBGInfo? getBGInfo() => DataManager.map.getBgInfo(bg);

    /// <summary>The name for vertical lettering, in which the long-vowel bar stands upright.</summary>
    public string GetVerticalName() => name.Replace('ー', '｜');

    public bool IsEventArea() => daAreaInfo.IsEventAreaId(areaId);
    public bool IsEventTown() => placeId == 1;

    public bool IsGachaOpen() =>
        gacha >= 1 && (DataManager.map.IsVer4Area(areaId) ? enable : DataManager.gacha.isOpen(gacha));

    public void addQuest(int questID) => _current.Add(questID);
    public void clearQuestCurrent() => _current.Clear();

    /// <summary>What the place offers besides the main quests of the third part.</summary>
    public List<int> GetQuestIDList()
    {
        var quests = _current.Where(id => DataManager.quest.getDigestProgress(id) is { } quest
            && (quest.isTimeExecutable || quest.isDispQuest)).ToList();
        foreach (var id in DataManager.quest.getMeetQuestList(areaId, placeId) ?? [])
            if (!quests.Contains(id) && !IsAlreadyMet(id))
                quests.Add(id);
        return quests;
    }

    /// <summary>Copies of all quests here with the player's progress; null when there are none.</summary>
    public QuestDigest[]? getQuests()
    {
        var quests = GetQuestIDList().Concat(MainQuests().Select(quest => quest.quest_id))
            .Select(id => DataManager.quest.getDigestProgress(id)).OfType<QuestDigest>().ToArray();
        return quests.Length > 0 ? quests : null;
    }

    public int GetActiveQuestNum() => GetQuestIDList().Count + ActiveMainQuests().Count();

    public int events => getQuests()?.Count(quest => quest.GetHeaderType() == QuestDigest.HeaderType.Event) ?? 0;

    public int notifications =>
        _current.Count(id => DataManager.quest.getType(id) is QuestType.Chara or QuestType.Campaign or QuestType.Side)
        + ActiveMainQuests().Count(quest => !quest.IsV3Finished());

    public bool secrets => getQuests()?.Any(quest =>
        quest.GetHeaderType() == QuestDigest.HeaderType.Secret && DataManager.secretQuest.IsEnableQuest(quest.quest_id)) ?? false;

    IEnumerable<QuestDigest> MainQuests() => DataManager.quest.GetV3MainQuestList(areaId, placeId);

    IEnumerable<QuestDigest> ActiveMainQuests() => MainQuests().Where(quest => DataManager.quest.isActive(quest.quest_id));

    static bool IsAlreadyMet(int questId) =>
        DataManager.episode.getEpisodeDesc(questId) is { } episode && DataManager.user.player?.IsOwnedCard(episode.id) == true;
}
