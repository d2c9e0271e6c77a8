namespace Veylorn;

/// <summary>The application itself: its version, and what the server said last.</summary>
[Unbuilt("the start of the game and the way back to the title")]
public sealed partial class AppInit : Component
{
    public static string userAgent = "Veylorn";
    public static string relVersion = "4.8.5";
    /// <summary>The version by which the server knows this client.</summary>
    public static string appVersion = "4.86";

    /// <summary>The server's words for the window that leads back to the title.</summary>
    public static string serverErrorMsg = "", serverErrorTitle = "", serverErrorWeb = "", serverErrorWebUrl = "";

    public static string StoreName = "商店";
    public static string StoreURL = "https://veylorn.example/download";

    /// <summary>The last exception and where it came from.</summary>
    public static string logMsg = "", stackMsg = "";

    /// <summary>The server knows a newer client. Stays set until this one ends.</summary>
    public static bool needSoftUpdate;

    [Unbuilt("the release of what nothing uses")]
    public static void CleanupMemory() => Log.Unbuilt();
}
