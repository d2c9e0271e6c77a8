namespace Veylorn;

/// <summary>One of the player's figures against a raging boss, with the rank and the bonus that it has reached.</summary>
public abstract class AngerBossRankRecord : Component
{
    [Ui] protected AngerBossRankRow _row;

    AngerPointBonusBorder? _nowBorder, _nextBorder;
    int _rank;

    public int NowBonusRate => _nowBorder?._bonus ?? 0;

    /// <summary>It begins with a border of 0.</summary>
    protected abstract List<AngerPointBonusBorder> TableOf(NewRaidEvent raidEvent);
    protected abstract long ValueOf(RaidAttacker? score);

    public void SetInformation(RaidAttacker? score)
    {
        SetScore(score);
        _row.SetNext(_nextBorder);
    }

    public void SetLastResult(RaidAttacker? score, RaidAttacker totalScore)
    {
        SetScore(score);
        _row.SetTotal(ValueOf(totalScore));
    }

    void SetScore(RaidAttacker? score)
    {
        LoadTable(DataManager.gameinfo.new_raid, ValueOf(score));
        _row.SetValue(ValueOf(score), NowBonusRate);
        _row.SetRewardRank(_rank, isRankMax: _nextBorder is null);
    }

    void LoadTable(NewRaidEvent? raidEvent, long value)
    {
        var table = raidEvent is null ? [] : TableOf(raidEvent);
        _rank = Math.Max(table.TakeWhile(row => row._border <= value).Count() - 1, 0);
        (_nowBorder, _nextBorder) = (table.ElementAtOrDefault(_rank), table.ElementAtOrDefault(_rank + 1));
    }
}
