/*
 * Names the model for a room by its number. Only the main room looks in the table, where the first
 * row whose span holds the present second wins; the other rooms, and a main room without such a
 * row, get a fixed name.
 */
namespace Veylorn;

/// <summary>Which model the main room wears in which season.</summary>
public sealed partial class daHeadQuartersTemplate
{
    public headQuartersTemplateData[]? headQuartersTemplateDataList { get; private set; }

    /// <summary>
    /// When the read gives null, the rows already held stay.
    /// </summary>
    public void FromJSONDictionary(Dictionary<string, object?> dic) =>
        headQuartersTemplateDataList = Json.ReadRows<headQuartersTemplateData>(dic, "head_quarters_prefab") ?? headQuartersTemplateDataList;

    public static string GetDefaultHeadQuartersTemplateName(int roomNo) => roomNo switch
    {
        HeadquartersHome.MainRoomNo => "HQ_Room_MainRoom_b",
        3 => "HQ_Room_CustomizeRoom_b",
        4 => "HQ_Room_CustomizeRoom_c",
        _ => "HQ_Room_CustomizeRoom_a",
    };

    public string GetHeadQuartersTemplateName(int roomNo)
    {
        var now = DataManager.getUnixTime();
        var seasons = roomNo == HeadquartersHome.MainRoomNo ? headQuartersTemplateDataList : null;
        // With rows 100 to 200 and 200 to 300, second 200 takes the earlier row.
        return Array.Find(seasons ?? [], row => row.start <= now && now <= row.end)?.prefab ?? GetDefaultHeadQuartersTemplateName(roomNo);
    }

    public void clear() => headQuartersTemplateDataList = null;
}

public sealed class headQuartersTemplateData
{
    public string prefab = "";
    /// <summary>Unix seconds, both included.</summary>
    public int start, end;
}
