using System.Security.Cryptography;
using System.Text;

namespace Veylorn;

/// <summary>Remembers when the player started an advertisement, so that a watched one still counts after an interruption.</summary>
public static class AdRewardUtil
{
    /// <summary>Seconds after which an advertisement counts as watched.</summary>
    public const int _AdRewardWaitTime = 40;

    // The device's identifier logs the player in, so the settings may only show its hash.
    public static string GetKey() => "AdT" + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(DataManager.UUID ?? "")));

    /// <summary>Server time of the start; -1 for none.</summary>
    public static int GetAdTime() => GetAdTime(GetKey());
    public static int GetAdTime(string key) => LocalSettings.GetInt(key, -1);

    /// <summary>An earlier start that is not yet used up stays.</summary>
    public static void SetAdTime()
    {
        if (GetAdTime() < 0)
            LocalSettings.Set(GetKey(), DataManager.getServerTime());
    }

    public static void ClearAdTime() => LocalSettings.Set(GetKey(), -1);
    public static void DeleteAdTime() => LocalSettings.Delete(GetKey());

    /// <summary>The reward can be claimed without another advertisement.</summary>
    public static bool IsAdRewardSkip(int resetTime) =>
        GetAdTime() is > 0 and var started && !IsAdRewardResetTime(resetTime) && DataManager.getServerTime() >= started + _AdRewardWaitTime;

    /// <summary>The advertisement was started before a reset that has passed.</summary>
    public static bool IsAdRewardResetTime(int resetTime) =>
        GetAdTime() is >= 1 and var started && started < resetTime && DataManager.getServerTime() >= resetTime;
}
