/*
 * Builds the list of special dramas from the "sp_drama_list" rows of a dictionary; masterData is
 * null until FromJSONDictionary and again after ClearMaster.
 */
namespace Veylorn;

/// <summary>The dramas of special occasions.</summary>
public sealed partial class daSpDrama
{
    public MasterSpDramaData? masterData { get; private set; }

    public void FromJSONDictionary(Dictionary<string, object?> dic) =>
        masterData = new() { sp_drama_list = Json.ReadRows<SpDramaData>(dic, "sp_drama_list") };

    public void ClearMaster() => masterData = null;
}
