namespace Veylorn;

// What the quest screens remember on the device.
public sealed partial class daQuest
{
    const string DifficultyKey = "MainQuestDifficulty", TabKey = "ActiveQuestTab", FilterKey = "MainQuestFilter";

    // Read once, so the first caller's default holds for all.
    int? _mainQuestDifficulty, _activeQuestTab;

    public static int GetMainQuestDifficultyPrefs(int def = 0) => DataManager.quest._mainQuestDifficulty ??= LocalSettings.GetInt(DifficultyKey, def);
    public static void SetMainQuestDifficultyPrefs(int val) => Remember(DifficultyKey, ref DataManager.quest._mainQuestDifficulty, val);
    public static int GetActiveQuestTabPrefs(int def) => DataManager.quest._activeQuestTab ??= LocalSettings.GetInt(TabKey, def);
    public static void SetActiveQuestTabPrefs(int val) => Remember(TabKey, ref DataManager.quest._activeQuestTab, val);

    /// <summary>Filters the quest list to the one hero whose story goes on at the place, at a difficulty that can be played.</summary>
    public static void SetAutoQuestFileterPlayerPrefs(int areaId, int placeId)
    {
        var quests = DataManager.quest;
        if (quests.GetHeroList(areaId, placeId) is [var hero])
        {
            LocalSettings.Set(FilterKey, hero);
            if (quests.GetLastMainQuest(hero) is { } quest
                && !(quest.playable_difficult?.ElementAtOrDefault(GetMainQuestDifficultyPrefs(0)) ?? false))
                SetMainQuestDifficultyPrefs(quest.GetEnableDifficulty());
        }
        else
            LocalSettings.Set(FilterKey, (int)HeroType.Max);
        LocalSettings.Save();
    }

    public static void SaveLastV3MainQuestTime(int heroType) => LocalSettings.Set(LastTimeKey(heroType), DataManager.getServerTime());
    public static int LoadLastV3MainQuestTime(int heroType) => LocalSettings.GetInt(LastTimeKey(heroType));

    public static void ClearLastV3MainQuestTime()
    {
        foreach (var hero in HeroTypes)
            LocalSettings.Delete(LastTimeKey(hero));
    }

    /// <summary>The hero type played last, the earlier one in the list when equal; 6 for none.</summary>
    public static int GetLastPlayedHeroType(IReadOnlyCollection<int>? list) =>
        list is { Count: > 0 } ? list.MaxBy(LoadLastV3MainQuestTime) : (int)HeroType.Max;

    static void Remember(string key, ref int? cache, int val)
    {
        if (cache == val)
            return;
        LocalSettings.Set(key, val);
        LocalSettings.Save();
        cache = val;
    }

    static string LastTimeKey(int heroType) => $"LastV3MainQuestTime_{heroType:D2}";
}
