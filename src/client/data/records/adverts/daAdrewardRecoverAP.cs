/*
 * Sets the day's used recoveries, read from the server's row, against a maximum taken from the
 * configuration.
 */
namespace Veylorn;

/// <summary>The AP recoveries for advertisements.</summary>
public sealed class daAdrewardRecoverAP
{
    [JsonKey("daily_cnt")] int _dailyCnt;
    [JsonKey("reset_time")] public int NextResetTime { get; private set; }

    public int MaxCount => DataManager.config.adreawrd_recover_ap_daily_max;
    public int RecoverAP => DataManager.config.adreawrd_recover_ap_value;
    public int RemainingCount => MaxCount - _dailyCnt;

    public void FromJSONDictionary(Dictionary<string, object?>? dic) => Json.ReadRow(this, dic);

    /// <summary>
    /// With the count at 0, RemainingCount equals MaxCount until the next row is read.
    /// </summary>
    public void Clear() => _dailyCnt = NextResetTime = 0;
}
