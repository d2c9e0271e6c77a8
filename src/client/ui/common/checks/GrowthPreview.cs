namespace Veylorn;

/// <summary>Where a card will stand after gaining experience. The server has the last word.</summary>
public static class GrowthPreview
{
    /// <returns>The level, and how full its gauge will be.</returns>
    public static (int Level, float Rate) After(CardInfo card, int addExp, int limitBreaks = 0)
    {
        if (card.cacheCharaParameter is not { } chara)
            return (card.lv, card.lv < card.maxlv_now ? 0 : 1);
        var thresholds = ExpTableList._table[chara.exp_type]._next;
        var total = card.exp + addExp;
        var level = card.lv;
        while (level <= thresholds.Length && thresholds[level - 1] < total)
            level++;
        if (level >= card.GetUpdateMaxLv(limitBreaks))
            return (level, 1);
        if (level > thresholds.Length)
            return (level, 0);
        var start = level > 1 ? thresholds[level - 2] : 0;
        return (level, (float)(total - start) / (thresholds[level - 1] - start));
    }
}
