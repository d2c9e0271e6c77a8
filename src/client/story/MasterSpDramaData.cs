using System.Globalization;

namespace Veylorn;

/// <summary>Which special dramas are due for an occasion, and which of them were read on this device.</summary>
public sealed partial class MasterSpDramaData
{
    public const string _playerPrefs = "MasterSpDramaData";

    public SpDramaData[]? sp_drama_list { get; init; }

    IEnumerable<SpDramaData> Of(SpDramaData.Trigger trigger) => (sp_drama_list ?? []).Where(row => row.trigger == trigger);

    /// <summary>Those that are due and unread; the openings are due each time.</summary>
    public List<SpDramaData> GetSpDramaDataList(SpDramaData.Trigger trigger)
    {
        var read = LoadIDList();
        return [.. Of(trigger).Where(row => row.enable && (row.IsOpening || !read.Contains(row.drama_id)))];
    }

    public List<SpDramaData> GetForceSpDramaDataList(SpDramaData.Trigger trigger) => [.. Of(trigger).Where(row => row.enable)];

    public SpDramaData? GetSpDramaData(int dramaId) => sp_drama_list?.FirstOrDefault(row => row.drama_id == dramaId);

    public bool IsRead(SpDramaData.Trigger trigger) => Of(trigger).Select(row => row.drama_id).Intersect(LoadIDList()).Any();

    public void AddReadIDList(int dramaId) => SaveIDList([.. LoadIDList(), dramaId]);

    public static List<int> LoadIDList()
    {
        var ids = new List<int>();
        // Each id follows a comma, so whatever stands before the first is none.
        foreach (var piece in LocalSettings.GetText(_playerPrefs).Split(',').Skip(1))
            if (int.TryParse(piece, CultureInfo.InvariantCulture, out var id))
                ids.Add(id);
        return ids;
    }

    public static void SaveIDList(IEnumerable<int>? ids)
    {
        LocalSettings.Set(_playerPrefs, string.Concat((ids ?? []).Select(id => FormattableString.Invariant($",{id}"))));
        LocalSettings.Save();
    }
}
