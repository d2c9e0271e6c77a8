namespace Veylorn;

public sealed partial class DataManager
{
    /// <summary>The identifier by which the server knows this device.</summary>
    public static string? UUID { get; private set; }

    /// <summary>False while an identifier is being asked for; the game starts only with one.</summary>
    public static bool EnableUUID { get; private set; }

    public static string? GetUUID() => UUID;
    public static bool IsEnableUUID() => EnableUUID;

    /// <summary>Asks for the device's identifier until there is one.</summary>
    public static void InitUUID()
    {
        EnableUUID = false;
        NativePlugin.GetUUID(forceNew: false, (ok, text) =>
        {
            if (ok)
                (UUID, EnableUUID) = (text, true);
            else
                SequenceManager.SetErrorWindow(_ => InitUUID(), text == "MAINTENANCE" ? "現在為遊戲維護時間" : "未能連線到網路。\n請於通訊良好的地方再次進行連線。", "重試");
        });
    }

    /// <summary>Asks for a new identifier: from then on this device is another player's.</summary>
    public static void IssueUUID()
    {
        EnableUUID = false;
        NativePlugin.GetUUID(forceNew: true, (ok, text) => (UUID, EnableUUID) = (text, ok));
    }
}
