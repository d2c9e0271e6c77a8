/*
 * Turns group and variation numbers into asset names and loads them one after another as
 * coroutines. Furniture and rugs go through LoadPiece, which first asks the interior table; walls
 * and floor are checked in HeadquartersWallFloorLoad. NameOrPlain or the wall check swaps in a
 * plain name when the server has no such file, and Load waits for the asset and passes it to the
 * callback.
 */
namespace Veylorn;

/// <summary>Brings furniture from its bundles. Where one is missing, a plain piece of its kind stands in.</summary>
public static partial class HeadquartersInteriorLoader
{
    const string Folder = "Headquarters";

    /// <summary>Calls back once; not at all for a piece that is not in the table.</summary>
    public static IEnumerator HeadquartersInteriorLoad(int groupID, int variationID, Action<AssetBundleManager.AssetInfo>? callback) =>
        LoadPiece(groupID, variationID, 1021, "InteriorBundle not found.  ", callback);

    public static IEnumerator HeadquartersRugLoad(int groupID, int variationID, Action<AssetBundleManager.AssetInfo>? callback) =>
        LoadPiece(groupID, variationID, 6001, "InteriorBundle Rug not found.  ", callback);

    /// <summary>The walls come before the floor.</summary>
    public static IEnumerator HeadquartersWallFloorLoad(int wallGroup, int wallVariation, int floorGroup, int floorVariation,
        Action<AssetBundleManager.AssetInfo>? left, Action<AssetBundleManager.AssetInfo>? right, Action<AssetBundleManager.AssetInfo>? centre, Action<AssetBundleManager.AssetInfo>? floor)
    {
        var wall = NameOf(wallGroup, wallVariation);
        string[] missing = [.. new[] { $"{wall}_L", $"{wall}_R", $"{wall}_C" }.Where(name => !Exists(name))];
        // A wall is three assets that must match, so one missing side, or a wall absent from the
        // table, replaces all three. In the latter case the logged list of names can be empty.
        if (missing.Length > 0 || DataManager.headquartersInterior.GetInterior(wallGroup, wallVariation) is null)
        {
            DebugUtils.LogError("InteriorBundle Wall not found. " + string.Concat(missing.Select(name => name + " ")));
            wall = NameOf(4001, 1);
        }
        // Each load is awaited before the next begins, so the callbacks come in the order left,
        // right, centre, floor.
        yield return Load($"{wall}_L", left);
        yield return Load($"{wall}_R", right);
        yield return Load($"{wall}_C", centre);
        // For the floor only the file is checked, not the table.
        yield return Load(NameOrPlain(floorGroup, floorVariation, 5001, "InteriorBundle Floor not found.  "), floor);
    }

    static IEnumerator LoadPiece(int group, int variation, int plainGroup, string error, Action<AssetBundleManager.AssetInfo>? callback)
    {
        // A piece absent from the table ends the routine without a callback, so a caller must not
        // wait for one.
        if (DataManager.headquartersInterior.GetInterior(group, variation) is not null)
            yield return Load(NameOrPlain(group, variation, plainGroup, error), callback);
    }

    static IEnumerator Load(string name, Action<AssetBundleManager.AssetInfo>? callback)
    {
        var isOver = false;
        // The request answers through a callback, while a coroutine can only wait by yielding; the
        // flag joins the two, and the loop looks at it once a frame.
        AssetBundleManager.Get().LoadRequest(typeof(SceneObject), $"Bundle/{Folder}", name, AssetBundleManager.ePriority.Normal, (_, asset) =>
        {
            isOver = true;
            callback?.Invoke(asset);
        });
        while (!isOver)
            yield return null;
    }

    static string NameOrPlain(int group, int variation, int plainGroup, string error)
    {
        var name = NameOf(group, variation);
        if (Exists(name))
            return name;
        DebugUtils.LogError(error + name);
        // The plain piece is variation 1 of its group.
        return NameOf(plainGroup, 1);
    }

    /// <summary>
    /// Group 1021 with variation 1 gives interior_1021_01.
    /// </summary>
    static string NameOf(int group, int variation) => $"interior_{group:D4}_{variation:D2}";
    static bool Exists(string name) => DataManager.file.isServerFileExists(Folder, name);
}
