namespace Veylorn;

// What the stores forget on the way into the game, and what they compare around a battle's result.
public sealed partial class DataManager
{
    /// <summary>Before a login: drops what the answers of the last one left behind. The game tables stay.</summary>
    public static void ClearAll()
    {
        teacher.ClearAll();
        _inst._headquarters = new();
        _inst._shop = new();
        Uzu.uzuUser = null;
        (speedrun.playData, speedrun.periodRankInfo) = (null, null);
        rune.compose.Clear();
        unionPassive.Released.Clear();
        headQuartersPrefab.clear();
        headquartersInterior.clear();
        headquartersInteriorShop.clear();
        navigation.Clear();
    }

    /// <summary>After the game tables have come: drops the player's progress, which the server then sends whole.</summary>
    public static void ClearProgress()
    {
        user.ClearProgress();
        map.ClearProgress();
        battle.ClearProgress();
        quest.ClearProgress();
        raid.ClearProgress();
        cover.ClearProgress();
        conquest.ClearProgress();
        missionlist.ClearProgress();
        tower.ClearProgress();
        secretQuest.ClearProgress();
        totalFavor.ClearProgress();
        newRaid.ClearProgress();
        adreward.AllClear();
        gameinfo.banner = null;
    }

    /// <summary>Before a battle's result goes into the stores: they keep what they compare afterwards.</summary>
    public static void OnPreDispatchServerData_BattleResult()
    {
        medalHunt.OnPreDispatchServerData();
        totalFavor.OnPreDispatchServerData();
        headquarters.universeQuest.OnPreDispatchServerData();
        newRaid.OnPreDispatchServerData();
    }

    public static void OnPostDispatchServerData_BattleResult()
    {
        medalHunt.OnPostDispatchServerData();
        totalFavor.OnPostDispatchServerData();
        headquarters.universeQuest.OnPostDispatchServerData();
        newRaid.OnPostDispatchServerData();
    }

    /// <summary>The texts that the loading screen shows.</summary>
    public static void loadTipsData(string? json)
    {
        if (json is null)
            return;
        tips.Clear();
        tips.FromObject((Json.Deserialize(json) as Dictionary<string, object?>)?.GetValueOrDefault("tips"));
    }

    public static void loadStoryData(string? json)
    {
        if (json is null)
            return;
        story.clear();
        if (Json.Deserialize(json) is Dictionary<string, object?> data)
            story.ToObject(data);
    }
}
