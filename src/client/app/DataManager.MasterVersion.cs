namespace Veylorn;

// The version of each game table on the device.
public sealed partial class DataManager
{
    /// <summary>False when the map on the device is older than the server's.</summary>
    public static bool MasterDataVersionValid =>
        gameinfo.version is { } server
        && GetLocalMasterVersion("worldinfo") == server.worldinfo
        && GetLocalMasterVersion("v4_questroute") == server.v4_questroute;
}
