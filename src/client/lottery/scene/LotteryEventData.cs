namespace Veylorn;

/// <summary>A lottery of the menu. Those for coins never close, and have no entry.</summary>
public sealed record LotteryEventData(LotteryEventItem.IconType _type, EventData? _data);
