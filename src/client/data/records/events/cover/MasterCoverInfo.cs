namespace Veylorn;

/// <summary>The abilities, weapon rates and first quests of all cover events. Forms without an event's id ask for the open one.</summary>
public sealed class MasterCoverInfo
{
    public CoverEventAbilityInfo[]? cover_info;

    CoverEventAbilityInfo? Open =>
        DataManager.gameinfo.cover is { } cover && cover.isOpen() ? GetCoverEventAbilityInfo(cover.cover_id) : null;

    public CoverEventAbilityInfo? GetCoverEventAbilityInfo(int coverId) => cover_info?.FirstOrDefault(row => row.cover_id == coverId);

    public MetaQuestInfo[]? GetMetaQuestInfo(int coverId, int questId) => GetCoverEventAbilityInfo(coverId)?.GetMetaQuestInfo(questId);
    public MetaQuestInfo[]? GetMetaQuestInfo(int questId) => Open?.GetMetaQuestInfo(questId);

    public EventAbilityInfo? GetEventAbilityInfo(int coverId, int cid) => GetCoverEventAbilityInfo(coverId)?.GetEventAbilityInfo(cid);
    public EventAbilityInfo? GetEventAbilityInfo(int cid) => Open?.GetEventAbilityInfo(cid);

    public bool IsStartQuest(int questId) => Open?.IsStartQuest(questId) ?? false;
}

public sealed class CoverEventAbilityInfo
{
    public int cover_id;
    public MetaQuestInfo[]? meta_quest_list;
    public EventAbilityInfo[]? sp_cards;
    public int[]? start_quest;

    public MetaQuestInfo[]? GetMetaQuestInfo(int questId) =>
        meta_quest_list?.Where(quest => quest.quest_id == questId).ToArray() is { Length: > 0 } found ? found : null;

    public EventAbilityInfo? GetEventAbilityInfo(int cid) => sp_cards?.FirstOrDefault(card => card.cid == cid);

    public bool IsStartQuest(int questId) => start_quest?.Contains(questId) ?? false;
}

/// <summary>A quest on which a kind of weapon gets a rate.</summary>
public sealed class MetaQuestInfo
{
    public int quest_id;
    public int weapon_type;
    public float rate;
}

/// <summary>The skill that a character has in the event, and the point kind that it raises (-1 for none).</summary>
public sealed class EventAbilityInfo
{
    public int cid;
    public int skillid;
    public int pointid = -1;
}
