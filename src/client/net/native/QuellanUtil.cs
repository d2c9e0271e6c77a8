namespace Veylorn;

/// <summary>The numbers by which the server tells kinds of devices apart.</summary>
public static class QuellanUtil
{
    public const int PlatformID = 2;

    /// <summary>Only some old telephones have a number of their own.</summary>
    public const int DeviceID = 0;
}
