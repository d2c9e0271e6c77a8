/*
 * Judges the player's place in the story by whether single milestone quests are finished, and
 * picks digests from the loaded table to match. Third-part checks go through IsFinishedV3MainQuest
 * and fourth-part ones through IsClearedV4Main; the prologue check decides which areas
 * GetActiveV4AreaList offers.
 */
namespace Veylorn;

// How far the player is in the story's generations, and the quests of other worlds.
public sealed partial class daQuest
{
    const int FirstV3Quest = 331011, FirstV4Quest = 430001;

    public bool IsPlayVer3() => IsFinishedV3MainQuest(FirstV3Quest);
    public bool IsPlayVer4() => IsClearedV4Main(FirstV4Quest);
    public bool IsV4PrologueCleared() => IsV4MainStoryComplete(V4QuestRouteData.PrologueCorpseAreaID);

    /// <summary>
    /// An area whose last quest id is 0 or less counts as not complete.
    /// </summary>
    public bool IsV4MainStoryComplete(int areaId) =>
        V4MainConstantData.GetLastMainQuestId(areaId) is > 0 and var last && IsClearedV4Main(last);

    /// <summary>The fourth-part areas with something to play; until the prologue is over, only its own.</summary>
    public List<int> GetActiveV4AreaList()
    {
        // The prologue's own area is listed only while GetNextV4MainQuest still finds a quest
        // there.
        if (!IsV4PrologueCleared())
            return GetNextV4MainQuest(V4QuestRouteData.PrologueCorpseAreaID) is null
                ? [V4QuestRouteData.AldraAreaID]
                : [V4QuestRouteData.AldraAreaID, V4QuestRouteData.PrologueCorpseAreaID];
        // One playable or cleared quest is enough to list an area, so finished areas stay;
        // Distinct reduces several such quests to one entry.
        return
        [
            .. V4Quests.Where(quest => quest.area_id != V4QuestRouteData.PrologueCorpseAreaID
                    && (isPlayable(quest) || isCleared(quest.quest_id)))
                .Select(quest => quest.area_id).Distinct(),
        ];
    }

    public QuestDigest? GetFirstV4MainQuest(int areaId) => V4Quests.FirstOrDefault(quest => quest.area_id == areaId);

    public static bool IsHeadquarterOpen() => daHeadquarters.IsHeadquartersOpen();

    /// <summary>
    /// Ids missing from the table give null, which OfType drops; the result follows the order of
    /// the ids.
    /// </summary>
    public List<QuestDigest> GetUniverseQuestDigests(IEnumerable<int> questIds) =>
        [.. questIds.Select(findDigest).OfType<QuestDigest>().Where(quest => quest.type == QuestType.Universe)];

    public List<QuestDigest> GetXwrUniverseQuestDigests() => [.. Quests.Where(quest => quest.type == QuestType.XwrUniverse)];

    /// <summary>Whether the battle needs the large field.</summary>
    public static bool IsBigFieldBattle(QuestDigest? questDigest, int diffClass) =>
        SeqMap.isTotalWarTown || DataManager.clientData.IsTotalWarArea()
        || questDigest is not null && questDigest.IsBigField(questDigest.IsV3MainQuest() ? diffClass : questDigest.stepToPlay);
}
