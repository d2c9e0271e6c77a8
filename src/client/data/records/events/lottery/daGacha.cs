namespace Veylorn;

/// <summary>The lotteries, the player's free rolls, and what the last draw said.</summary>
public sealed class daGacha
{
    // Everybody has passed this quest, the first of the main story.
    const int FirstQuest = 210101;

    public GachaInfo? gacha_info { get; private set; }
    /// <summary>Shown when drawn cards go to the present box.</summary>
    public string? present_text;

    public GachaRecommend gachaRecommend { get; } = new();
    public GachaRollInfo? gachaRollInfo { get; set; }

    public void FromJSONDictionary(Dictionary<string, object?> dic)
    {
        if (Json.ReadRow<GachaInfo>(dic, "gacha_info") is not { } info)
            return;
        // A gap in the list would stop everybody who looks for a lottery.
        info.v3_rare_gacha = info.v3_rare_gacha?.OfType<RareGachaInfo>().ToArray();
        gacha_info = info;
    }

    public void ClearMaster() => gacha_info = null;

    public RareGachaInfo? find(int id) => gacha_info?.v3_rare_gacha?.FirstOrDefault(rare => rare.gacha_id == id);

    /// <summary>Whether the player has passed a quest that unlocks the lottery.</summary>
    public bool isOpen(int gacha_id) =>
        gacha_info?.v3_rare_gacha?.Any(rare => rare.gacha_id == gacha_id && IsUnlocked(rare)) ?? false;

    /// <summary>Whether a place of the map offers its lottery.</summary>
    public bool isOpen(daPlaceInfo? place)
    {
        if (place is null)
            return false;
        return DataManager.map.IsVer3Area(place.areaId) ? isOpen(place.gacha) : place.enable && place.gacha > 0;
    }

    public void ClearGachaRecommend() => gachaRecommend.Clear();

    public bool IsRecommend(int charaId) => gachaRecommend.IsRecommend(charaId);

    static bool IsUnlocked(RareGachaInfo rare)
    {
        if (rare is { gacha_id: > 0, quest_id: FirstQuest })
            return true;
        var quests = DataManager.quest;
        if (quests.getDigestProgress(rare.quest_id) is not { } quest)
            return false;
        if (quest.IsV3MainQuest())
            return quests.IsFinishedV3MainQuest(rare.quest_id);
        if (quest.type != QuestType.Main)
            return false;
        return quests.nextMainQuest is not { } next || quests.isCleared(rare.quest_id)
            || DataManager.episode.getEpisodeDesc(rare.quest_id) is { } unlocking
                && DataManager.episode.getEpisodeDesc(next.quest_id) is { } reached && unlocking.IsBefore(reached);
    }
}
