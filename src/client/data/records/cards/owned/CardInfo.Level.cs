namespace Veylorn;

// Levels, their cap, and how the growth screens write both. Only characters have levels.
public sealed partial class CardInfo
{
    const string Green = "[c][14F05A]";
    const string Red = "[c][FF0000]";
    const string NoLevel = "--";

    static readonly Dictionary<(int Level, string Color), string> LevelTexts = [];

    /// <summary>The level cap as it is.</summary>
    public int maxlv_now => CharaOrLog is { } chara ? chara.maxlv + LevelsPerLimitBreak * limit_break : 0;

    /// <summary>The level cap once every limit break is done.</summary>
    public int maxlv_limit => CharaOrLog?.maxlv_limit ?? 0;

    charaParameter? CharaOrLog
    {
        get
        {
            // Lists ask for every cell, so the text is made only when it's needed.
            if (cacheCharaParameter is null)
                DebugUtils.AssertionFailed("キャラマスターが取得出来ません cid:" + ID);
            return cacheCharaParameter;
        }
    }

    public bool IsNowLvMax() => lv >= maxlv_now;
    public bool IsAbleLimitBreak() => cacheCharaParameter is { limit_break: not 0 } chara && limit_break < chara.limit_break;

    /// <summary>The level after a growth action that isn't done yet.</summary>
    public int GetUpdateLv(int lvUpNum, int limitBreakNum) =>
        type == CardType.Chara ? Math.Min(lv + lvUpNum, GetUpdateMaxLv(limitBreakNum)) : 0;

    public int GetUpdateMaxLv(int limitBreakNum) =>
        type == CardType.Chara ? maxlv_now + LevelsPerLimitBreak * limitBreakNum : 0;

    public string LevelText => type == CardType.Chara ? $"{lv}" : NoLevel;
    public string MaxLevelText(bool isColored) => GrowthMaxLvText(isColored, 0);
    public string PerMaxLevelText(bool isColored) => "/" + MaxLevelText(isColored);
    public string LevelPerMaxText(bool isColored) => LevelText + PerMaxLevelText(isColored);

    public string GrowthLvText(bool isColor, int lvUpNum, int limitBreakNum) =>
        Text(GetUpdateLv(lvUpNum, limitBreakNum), isColor && lvUpNum > 0 ? Red : "");

    public string GrowthMaxLvText(bool isColor, int limitBreakNum) =>
        Text(GetUpdateMaxLv(limitBreakNum), isColor ? ColorOfCap(limitBreakNum) : "");

    public string GrowthLevelPerMaxText(bool isColor, int lvUpNum, int limitBreakNum) =>
        GrowthLvText(isColor, lvUpNum, limitBreakNum) + "/" + GrowthMaxLvText(isColor, limitBreakNum);

    public void GetLevelGrowthLevel(bool isColor, int lvUpNum, int limitBreakNum, out string levelTxt, out string maxlvTxt) =>
        (levelTxt, maxlvTxt) = (GrowthLvText(isColor, lvUpNum, limitBreakNum), GrowthMaxLvText(isColor, limitBreakNum));

    string ColorOfCap(int limitBreakNum)
    {
        if (cacheCharaParameter is not { limit_break: >= 0 } chara)
            return "";
        if (limitBreakNum > 0 || limit_break >= chara.limit_break)
            return Red;
        return limit_break > 0 ? Green : "";
    }

    string Text(int level, string color)
    {
        if (type != CardType.Chara)
            return NoLevel;
        // Card cells ask while they scroll.
        if (!LevelTexts.TryGetValue((level, color), out var text))
            LevelTexts[(level, color)] = text = color == "" ? $"{level}" : $"{color}{level}[/c][-]";
        return text;
    }
}
