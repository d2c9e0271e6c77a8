/*
 * Describes one step of a reward ladder, filled from keyed JSON: the reward itself and the border
 * at which it is due. Name, item detail and sort order are all derived from these four fields.
 */
using System.Globalization;

namespace Veylorn;

/// <summary>A reward for reaching a number of points or of damage.</summary>
public sealed class NewRaidRewardBorder
{
    [JsonKey("type")] public TreasureKind _type;
    [JsonKey("id")] public int _id;
    [JsonKey("val")] public long _val;
    [JsonKey("border")] public long _border;

    public string? RewardName => DataManager.item.GetName(_type, _id);

    public static NewRaidRewardBorder CreateEmpty() => new() { _type = TreasureKind.item };

    public bool IsEmpty() => _id == 0 && _val == 0;

    public ItemDetail? CreateItemDetail() =>
        IsEmpty() ? null : new ItemDetail { treasure = TreasureType.Normal, type = _type, id = _id, val = _val };

    public string GetRewardNameWithNum() =>
        RewardName is { } name ? string.Create(CultureInfo.InvariantCulture, $"{name} × {_val:#,0}") : "-";

    /// <summary>
    /// Steps sort by ascending border, and a null step sorts before all others because a null long?
    /// compares as smallest.
    /// </summary>
    public static int CompareBorder(NewRaidRewardBorder? a, NewRaidRewardBorder? b) =>
        Comparer<long?>.Default.Compare(a?._border, b?._border);
}
