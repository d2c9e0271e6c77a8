namespace Veylorn;

/// <summary>The lottery draws for advertisements; their count lapses at the reset.</summary>
public sealed class daAdrewardGacha
{
    [JsonKey("max_count")] public int MaxCount { get; private set; }
    [JsonKey("count")] int _count;
    [JsonKey("next_reset_time")] public int NextResetTime { get; private set; }

    public int RemainingCount => MaxCount - _count;

    public void FromJSONDictionary(Dictionary<string, object?>? dic) => Json.ReadRow(this, dic);

    public void Clear() => _count = 0;

    public bool IsRollable(int time) => IsAnyOpen && (RemainingCount >= 1 || time >= NextResetTime);

    /// <summary>The badge calls for the first draw only.</summary>
    public bool IsShowBadge(int time) => IsAnyOpen && (_count <= 0 || time >= NextResetTime);

    static bool IsAnyOpen => DataManager.gacha.gacha_info?.IsAnyAdRewardOpen() ?? false;
}
