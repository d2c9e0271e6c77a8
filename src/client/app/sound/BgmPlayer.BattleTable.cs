/*
 * Loads the battle music table in the background and hands its rows to DataManager, with one
 * request under way at a time.
 */
namespace Veylorn;

public sealed partial class BgmPlayer
{
    public bool isBGMTableLoading { get; private set; }

    /// <summary>Fetches the table of the battle music for the data hub.</summary>
    public void loadBGMTable()
    {
        if (isBGMTableLoading)
            return;
        isBGMTableLoading = true;
        AssetBundleManager.Get().LoadRequest(typeof(string), Folder, "BGMTable", AssetBundleManager.ePriority.Normal, (_, table) =>
        {
            // Cleared before parsing, so a table that can't be read doesn't block a later request.
            // Without rows, DataManager isn't called.
            isBGMTableLoading = false;
            var rows = (Json.Deserialize((string)table.assetObject) as Dictionary<string, object?>)?.GetValueOrDefault("table");
            if (Json.ToRecords<sBattleBGM>(rows) is { Length: > 0 } music)
                DataManager.setBattleBGMTable(music);
            AssetBundleManager.Get().ReleaseObject(table);
        }, isStatic: true);
    }
}
