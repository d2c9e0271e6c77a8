namespace Veylorn;

/// <summary>Which skill a character teaches at which number of limit breaks.</summary>
public sealed class daLimitBreakDenju
{
    const string LvMax = "Lv.MAX";

    readonly MasterList<LimitBreakDenjuInfo> _rows = new(row => row.CharaId);

    public LimitBreakDenjuInfo[]? denju_limit_break_info => _rows.Rows;

    public void clear() => _rows.Clear();

    /// <summary>A character's first row counts.</summary>
    public void FromJSONDictionary(Dictionary<string, object?> dic) =>
        _rows.Publish(Json.ReadRows<LimitBreakDenjuInfo>(dic, "denju_limit_break_info")?.DistinctBy(row => row.CharaId).ToArray());

    public LimitBreakDenjuInfo? GetLimitBreakDenjuInfo(int charaId) => _rows.Find(charaId);

    /// <summary>Characters without skills by limit break teach the same one always.</summary>
    public BattleDenju? GetDenju(int charaId, int limitBreak) =>
        GetLimitBreakDenjuInfo(charaId)?.GetLimitBreakDenju(limitBreak) ?? DataManager.denju.GetInfo(charaId);

    public static bool IsLvMax(string text) => text == LvMax;

    /// <summary>A level label as the screens show it, the highest one in yellow.</summary>
    public static string GetLvTextForLabel(string lv)
    {
        if (lv == "")
            return "";
        var text = "Lv." + lv;
        return IsLvMax(text) ? $"[c][FFED00]{text}[/c][-]" : text;
    }
}
