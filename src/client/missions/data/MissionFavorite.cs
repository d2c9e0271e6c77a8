/*
 * Keeps the starred mission ids in memory and mirrors them as one comma-separated text in the
 * local settings. LoadPlayerPrefs fills the list from that text, and an add or removal that
 * changes the list writes the whole text again. DeleteUnManagedPrefsData compares the ids with the
 * event and honor lists, so those must be filled before it runs, or the stars go.
 */
using System.Globalization;

namespace Veylorn;

/// <summary>The missions that the player has starred. Every change is saved at once.</summary>
public sealed class MissionFavorite
{
    public const string FavoriteIdsPlayerPrefsName = "FavoriteMissionIdsPlayerPrefs";

    readonly List<int> _idList = [];

    public void LoadPlayerPrefs()
    {
        // Parts that do not parse and ids already held are skipped: "5,x,5" adds 5 once.
        foreach (var part in LocalSettings.GetText(FavoriteIdsPlayerPrefsName).Split(','))
            if (int.TryParse(part, CultureInfo.InvariantCulture, out var id) && !IsFavorite(id))
                _idList.Add(id);
    }

    public static void ClearPrefs() => LocalSettings.Delete(FavoriteIdsPlayerPrefsName);

    public bool IsFavorite(int missionId) => _idList.Contains(missionId);

    public void AddFavorite(int missionId)
    {
        if (IsFavorite(missionId))
            return;
        _idList.Add(missionId);
        SavePlayerPrefs();
    }

    public void RemoveFavorite(int missionId)
    {
        if (_idList.Remove(missionId))
            SavePlayerPrefs();
    }

    /// <summary>Missions that no list shows any more lose their star.</summary>
    public void DeleteUnManagedPrefsData()
    {
        if (_idList.Count == 0)
        {
            ClearPrefs();
            return;
        }
        var store = DataManager.missionlist;
        var listed = store.GetAllEventMissionList().Concat(store.GetHonorMissionList()).Select(mission => mission.id);
        // ToArray ends the query before RemoveFavorite changes _idList, which would otherwise
        // break the enumeration.
        foreach (var id in _idList.Except(listed).ToArray())
            RemoveFavorite(id);
    }

    void SavePlayerPrefs()
    {
        LocalSettings.Set(FavoriteIdsPlayerPrefsName, string.Join(',', _idList));
        LocalSettings.Save();
    }
}
