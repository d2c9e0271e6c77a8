namespace Veylorn;

/// <summary>
/// The process-wide hub of all game data: the stores, the client's own state, the server operations and the server's clock.
/// The stores live as long as the process; the server's answers refill them.
/// </summary>
public sealed partial class DataManager
{
    static DataManager _inst = new();

    readonly ClientData _clientData = new();
    DataAccessor _accessorInst = new();
    sBattleBGM[]? _BattleBGMTable;

    /// <summary>The hub has its place in the scene, and the device's identifier was asked for.</summary>
    public static bool isInitialize { get; private set; }

    public static ClientData clientData => _inst._clientData;
    public static DataAccessor accessor => _inst._accessorInst;
    public static sBattleBGM[]? battlebgmtable => _inst._BattleBGMTable;

    public static void CreateInstance()
    {
        if (isInitialize)
            return;
        isInitialize = true;
        InitUUID();
        _inst._accessorInst = new SceneObject("DataManager Accessor") { Survives = true }.Add<DataAccessor>();
    }

    /// <summary>A fresh hub with empty stores, for the next test.</summary>
    public static void Reset()
    {
        _inst = new();
        isInitialize = EnableUUID = false;
        UUID = null;
    }

    public static void setBattleBGMTable(sBattleBGM[]? table) => _inst._BattleBGMTable = table;

    public static sBattleBGM? getBttleBGMFromID(int bgmId) => Array.Find(battlebgmtable ?? Constants._battleBGMList, row => row._bgmID == bgmId);

    public static int GetLocalMasterVersion(string table) => LocalSettings.GetInt("MST" + table);
    public static void SetLocalMasterVersion(string table, int version) => LocalSettings.Set("MST" + table, version);
}
