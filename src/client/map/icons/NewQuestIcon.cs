/*
 * Compares when quests began with the time of the player's last visit to their area. SaveVisit
 * stores that time under a key per area, and IsNew reads it back through the same KeyOf. The
 * component shows the result as it was at Initialize, so a later visit doesn't change a mark
 * already on the screen.
 */
namespace Veylorn;

/// <summary>Says that quests have begun at a place since the player last opened its area.</summary>
public sealed class NewQuestIcon : Component
{
    public const string PlayerPrefNameNewEventQuest = "PlayerPrefsNewQuestIcon", PlyaerPrefNameNewOpenSeaQuest = "PlayerPrefsNewOpenSeqQuest";

    /// <summary>From the area of collaborations on.</summary>
    static readonly string[] EventAreas = ["Collabo", "Legend1", "Legend2", "Daily", "Challenge", "Past", "GrandSaga", "MiraEpisode", "Anniversary"];

    [Ui] SceneObject _nullNew;

    public static bool IsWeeklyQuest(int quest_id) => quest_id is >= 290018 and <= 290038;

    /// <summary>The player has seen what the area offers now.</summary>
    public static void SaveVisit(int areaId)
    {
        // Areas without a key record no visit.
        if (KeyOf(areaId) is not { } key)
            return;
        LocalSettings.Set(key, DataManager.getServerTime());
        LocalSettings.Save();
    }

    public static bool IsNew(daPlaceInfo? placeInfo)
    {
        if (placeInfo?.getQuests() is not { } quests)
            return false;
        // An area without a key is measured against the open sea's visit.
        var (seen, now) = (LocalSettings.GetInt(KeyOf(placeInfo.areaId) ?? PlyaerPrefNameNewOpenSeaQuest), DataManager.getServerTime());
        // The start must lie strictly between the visit and now: seen at 100 and now 200, a quest
        // from 150 counts, but one from 100 or 250 doesn't.
        return quests.Any(quest => !IsWeeklyQuest(quest.quest_id) && quest is { type: not QuestType.Chara, flag.time.start: var start } && seen < start && start < now);
    }

    public void Initialize(SceneObject owner, daPlaceInfo? placeInfo) => _nullNew.Active = IsNew(placeInfo);
    public bool IsNew() => _nullNew.Active;

    /// <summary>
    /// Areas past the collaborations are found by their distance from that id: two further on is
    /// Legend2, giving PlayerPrefsNewLegend2Quest. A distance outside the list gives null.
    /// </summary>
    static string? KeyOf(int areaId) => areaId switch
    {
        PanelV3Map.EVENT_AREA_ID => PlayerPrefNameNewEventQuest,
        PanelV3Map.OPEN_SEA_AREA_ID => PlyaerPrefNameNewOpenSeaQuest,
        _ => EventAreas.ElementAtOrDefault(areaId - PanelV3Map.COLLABO_AREA_ID) is { } kind ? $"PlayerPrefsNew{kind}Quest" : null,
    };
}
