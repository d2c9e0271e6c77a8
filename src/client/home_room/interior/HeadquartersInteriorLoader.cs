using static Veylorn.AssetBundleManager;

namespace Veylorn;

/// <summary>Brings furniture from its bundles. Where one is missing, a plain piece of its kind stands in.</summary>
public static class HeadquartersInteriorLoader
{
    public const string Folder = "Headquarters";

    /// <summary>The groups whose first variation stands in.</summary>
    public const int PlainPiece = 1021, PlainWall = 4001, PlainFloor = 5001, PlainRug = 6001;

    /// <param name="ids">Those of the bundle that has come: the plain ones when it stands in.</param>
    public delegate void Loaded((int Group, int Variation) ids, AssetInfo asset);

    static readonly string[] Sides = ["_L", "_R", "_C"];

    public static void HeadquartersWallFloorLoadRequest(
        int wallGroup, int wallVariation, int floorGroup, int floorVariation, Loaded? left, Loaded? right, Loaded? centre, Loaded? floor)
    {
        HeadquartersWallLoadRequest(wallGroup, wallVariation, left, right, centre);
        HeadquartersFloorLoadRequest(floorGroup, floorVariation, floor);
    }

    public static void HeadquartersWallLoadRequest(int group, int variation, Loaded? left, Loaded? right, Loaded? centre)
    {
        var ids = (group, variation);
        var missing = Sides.Select(side => NameOf(ids) + side).Where(static name => !Exists(name)).ToList();
        if (missing.Count > 0 || !IsKnown(group, variation))
        {
            DebugUtils.LogError("InteriorBundle Wall not found. " + string.Concat(missing.Select(static name => name + " ")));
            ids = (PlainWall, 1);
        }
        foreach (var (side, callback) in Sides.Zip([left, right, centre]))
            Request(NameOf(ids) + side, ids, callback);
    }

    /// <summary>A floor that is not in the table gets the plain bundle under its own ids.</summary>
    public static void HeadquartersFloorLoadRequest(int group, int variation, Loaded? callback)
    {
        var ids = (group, variation);
        Request(IsKnown(group, variation) ? GetInteriorFloorName(ref ids) : GetInteriorFloorBaseName(), ids, callback);
    }

    /// <summary>Never calls back for a rug that is not in the table.</summary>
    public static void HeadquartersRugLoadRequest(int group, int variation, Loaded? callback)
    {
        var ids = (group, variation);
        if (IsKnown(group, variation))
            Request(GetInteriorRugName(ref ids), ids, callback);
    }

    public static void HeadquartersInteriorLoadRequest(int group, int variation, Loaded? callback)
    {
        var ids = (group, variation);
        Request(GetInteriorName(ref ids), ids, callback);
    }

    /// <summary>The walls come before the floor.</summary>
    public static IEnumerator HeadquartersWallFloorLoad(
        int wallGroup, int wallVariation, int floorGroup, int floorVariation, Loaded? left, Loaded? right, Loaded? centre, Loaded? floor)
    {
        yield return HeadquartersWallLoad(wallGroup, wallVariation, left, right, centre);
        yield return HeadquartersFloorLoad(floorGroup, floorVariation, floor);
    }

    public static IEnumerator HeadquartersWallLoad(int group, int variation, Loaded? left, Loaded? right, Loaded? centre) =>
        Await(Sides.Length, counted => HeadquartersWallLoadRequest(group, variation, counted + left, counted + right, counted + centre));

    public static IEnumerator HeadquartersFloorLoad(int group, int variation, Loaded? callback) =>
        Await(1, counted => HeadquartersFloorLoadRequest(group, variation, counted + callback));

    /// <summary>Ends at once, without calling back, for a rug that is not in the table; so does the next for a piece.</summary>
    public static IEnumerator HeadquartersRugLoad(int group, int variation, Loaded? callback) =>
        Await(IsKnown(group, variation) ? 1 : 0, counted => HeadquartersRugLoadRequest(group, variation, counted + callback));

    public static IEnumerator HeadquartersInteriorLoad(int group, int variation, Loaded? callback) =>
        Await(IsKnown(group, variation) ? 1 : 0, counted => HeadquartersInteriorLoadRequest(group, variation, counted + callback));

    public static bool Exists(string name) => DataManager.file.isServerFileExists(Folder, name);

    static IEnumerator Await(int answers, Action<Loaded> request)
    {
        if (answers > 0)
            request((_, _) => answers--);
        while (answers > 0)
            yield return null;
    }

    static string GetInteriorName(ref (int, int) ids) => GetInteriorNameCommon(ref ids, "InteriorBundle not found.  ", PlainPiece);
    static string GetInteriorFloorBaseName() => NameOf((PlainFloor, 1));
    static string GetInteriorFloorName(ref (int, int) ids) => GetInteriorNameCommon(ref ids, "InteriorBundle Floor not found.  ", PlainFloor);
    static string GetInteriorRugName(ref (int, int) ids) => GetInteriorNameCommon(ref ids, "InteriorBundle Rug not found.  ", PlainRug);

    /// <summary>The ids become the plain ones when the server lacks their bundle.</summary>
    static string GetInteriorNameCommon(ref (int, int) ids, string errorMes, int baseGroupID)
    {
        if (!Exists(NameOf(ids)))
        {
            DebugUtils.LogError(errorMes + NameOf(ids));
            ids = (baseGroupID, 1);
        }
        return NameOf(ids);
    }

    static void Request(string name, (int, int) ids, Loaded? callback) =>
        Get().LoadRequest(typeof(SceneObject), $"Bundle/{Folder}", name, ePriority.Normal, (_, asset) => callback?.Invoke(ids, asset), ignoreErr: true);

    static string NameOf((int Group, int Variation) ids) => $"interior_{ids.Group:D4}_{ids.Variation:D2}";
    static bool IsKnown(int group, int variation) => DataManager.headquartersInterior.GetInterior(group, variation) is not null;
}
