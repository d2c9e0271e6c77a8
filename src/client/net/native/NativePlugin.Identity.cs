namespace Veylorn;

public static partial class NativePlugin
{
    // The player's account hangs on this text: whoever has it can log in.
    const string IdentityKey = "UUID";

    /// <summary>The identifier by which the server knows this device. The first one is issued when it is first asked for.</summary>
    public static void GetUUID(bool forceNew, Action<bool, string> callback)
    {
        if (forceNew || LocalSettings.GetText(IdentityKey) == "")
        {
            LocalSettings.Set(IdentityKey, Guid.NewGuid().ToString().ToUpperInvariant());
            LocalSettings.Save();
        }
        callback(true, LocalSettings.GetText(IdentityKey));
    }
}
