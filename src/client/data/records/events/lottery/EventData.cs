namespace Veylorn;

/// <summary>A lottery that runs for a time, its last second included and its first one not.</summary>
public sealed class EventData
{
    public int gacha_id, start, end;
    /// <summary>The name of the banner's icon.</summary>
    public string icon = "";
    /// <summary>Among running festivals the smallest number comes first.</summary>
    public int priority;

    FesType _type;

    public bool isOpen() => isOpen(DataManager.getServerTime());

    public bool isOpen(int nowTime) => start < nowTime && nowTime <= end;

    public void SetGachaType(FesType type) => _type = type;

    public FesType GetGachaType() => _type;
}

public enum FesType { None, FesTypeLegend, FesTypeEvent, FesTypeStory, FesTypeComeback }
