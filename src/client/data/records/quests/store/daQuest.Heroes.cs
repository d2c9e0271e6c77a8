namespace Veylorn;

// The third part of the main story runs along six hero lines that meet in gathering quests.
public sealed partial class daQuest
{
    public enum HeroType { HOME_00, HOME_01, HOME_02, HOME_03, HOME_04, HOME_05, Max }

    sealed record Hero(int CharaId, int V2CharaId, string Name, string Story, int ReleaseQuest);

    static readonly Hero[] HeroTable =
    [
        //   character  second version  name       story         released by
        new(7206, 7206, "", "義勇軍篇", 336011),
        new(201, 204, "赫利歐斯", "赫利歐斯篇", 331011),
        new(2201, 2207, "愛麗婕", "愛麗婕篇", 332011),
        new(4201, 4206, "艾夏露", "艾夏露篇", 333011),
        new(5201, 5208, "瑟蕾斯蒂", "瑟蕾斯蒂篇", 334011),
        new(6201, 6209, "天津", "天津篇", 335011),
    ];

    /// <summary>Every hero type, the player's own line (0) first.</summary>
    public static readonly int[] HeroTypes = [0, 1, 2, 3, 4, 5];

    public static int GetHeroCharaID(int heroType) => HeroTable[heroType].CharaId;
    public static int GetHeroV2CharaID(int heroType) => HeroTable[heroType].V2CharaId;

    public static string GetHeroName(int heroType) =>
        heroType == 0 ? DataManager.user.player?.heroName ?? "" : HeroTable[heroType].Name;

    public static string GetHeroStory(int heroType, bool accompany_hero) =>
        (accompany_hero ? "主角・" : "") + HeroTable.ElementAtOrDefault(heroType)?.Story;

    public bool IsHeroRelease(int heroId) => HeroTable.ElementAtOrDefault(heroId) is { } hero && isActive(hero.ReleaseQuest);

    /// <summary>Whether the hero's line stands at this quest.</summary>
    public bool IsLastMainQuest(QuestDigest questDigest, int heroType)
    {
        if (questDigest.IsV3Finished())
            return false;
        return questDigest.is_gathering
            ? FindRoute(questDigest)?.IsClearMustReachQuest(heroType) ?? false
            : isActive(questDigest);
    }

    public QuestDigest? GetLastMainQuest(int heroType) =>
        V3Quests.FirstOrDefault(quest => (quest.hero == heroType || quest.is_gathering) && IsLastMainQuest(quest, heroType));

    public bool IsLastMainQuestGathering() =>
        HeroTypes.Select(GetLastMainQuest).FirstOrDefault(quest => quest is not null)?.is_gathering ?? false;

    public bool IsThereV3MainQuest() => HeroTypes.Any(hero => GetLastMainQuest(hero) is not null);
    public int[] GetHasLastMainQuestHeroList() => [.. HeroTypes.Where(hero => GetLastMainQuest(hero) is not null)];

    /// <summary>
    /// The first unfinished quest of the line, or its last one when the line is finished. While the next
    /// episode is not delivered yet, the last finished quest stands in for it.
    /// </summary>
    public QuestDigest? GetNewestV3MainQuest(int heroType)
    {
        QuestDigest? finished = null;
        foreach (var quest in V3Quests.Where(quest => quest.hero == heroType))
        {
            if (!quest.IsV3Finished())
            {
                var next = DataManager.questTree.masterData.GetNextDeliverData(heroType);
                return next is not null && (next.story, next.episode) == (quest.story, quest.episode) ? finished : quest;
            }
            finished = quest;
        }
        return finished;
    }

    public bool IsFinishedV3MainQuest(int questId) => findDigest(questId)?.IsV3Finished() ?? false;

    public QuestDigest[]? GetPickupQuestList(int charaId) =>
        V3Quests.Where(quest => quest.pickup_character == charaId).ToArray() is { Length: > 0 } quests ? quests : null;

    /// <summary>The heroes of a quest: its own first, the player's last.</summary>
    public static List<int> GetHeroList(bool isGathering, bool accompanyHero, int heroType)
    {
        if (isGathering)
            return GetAllHeroList(heroType);
        return accompanyHero && heroType != 0 ? [heroType, 0] : [heroType];
    }

    public static List<int> GetAllHeroList(int leader) => [.. new[] { leader, 1, 2, 3, 4, 5, 0 }.Distinct()];

    /// <summary>
    /// Adds the heroes of a gathering quest: all of them (and true) when it can be played, else those who already wait there.
    /// </summary>
    public static bool AddAllHero(List<int> heroList, QuestDigest questDigest)
    {
        if (FindRoute(questDigest) is not { } route)
            return false;
        if (route.IsPlayable())
        {
            heroList.AddRange(questDigest.GetHeroList());
            return true;
        }
        heroList.AddRange(HeroTypes.Where(hero => route.IsReachedBy(hero) && !heroList.Contains(hero)));
        return false;
    }

    public List<int> GetHeroList(int areaId) => [.. HeroTypes.Where(hero => GetLastMainQuest(hero)?.area_id == areaId)];

    /// <summary>The heroes whose own line, not another's gathering, goes on at the place.</summary>
    public List<int> GetHeroList(int areaId, int placeId) =>
    [
        .. HeroTypes.Where(hero => GetLastMainQuest(hero) is { } quest
            && quest.hero == hero && quest.area_id == areaId && quest.place_id == placeId),
    ];

    public List<int> GetHeroIconList(int areaId) => GetHeroIconList(areaId, -1);

    /// <summary>The heroes to show at a place, or in the whole area for place -1.</summary>
    public List<int> GetHeroIconList(int areaId, int placeId)
    {
        var heroes = new List<int>();
        var isHeroAlong = false;
        foreach (var hero in HeroTypes)
        {
            if (GetLastMainQuest(hero) is not { } quest || quest.area_id != areaId || placeId != -1 && quest.place_id != placeId)
                continue;
            isHeroAlong |= quest.accompany_hero;
            if (!quest.is_gathering)
                heroes.Add(hero);
            else if (AddAllHero(heroes, quest))
                return heroes;
        }
        heroes.Sort();
        if (isHeroAlong && !heroes.Contains(0) && heroes.IndexOf(1) is >= 0 and var first)
            heroes.Insert(first + 1, 0);
        return heroes;
    }

    static QuestRouteData? FindRoute(QuestDigest quest) => DataManager.questRoute.masterData.GetQuestRouteData(quest.quest_id);
}
