namespace Veylorn;

/// <summary>A move that one unit knows. The pattern is shared by all; the count of uses is the unit's own.</summary>
public sealed class BossPatternCtrl(BattleBossPattern pattern)
{
    public BattleBossPattern _pattern = pattern;
    public int _useNum;

    /// <summary>Leaves out the ids that name no pattern.</summary>
    public static List<BossPatternCtrl> ListOf(ReadOnlySpan<int> ids)
    {
        var list = new List<BossPatternCtrl>();
        foreach (var id in ids)
        {
            if (id == 0 || DataManager.bossparameter.getBossPattern(id) is not { } pattern)
                continue;
            pattern.makeListBattleBossSkill();
            list.Add(new(pattern));
        }
        return list;
    }
}
