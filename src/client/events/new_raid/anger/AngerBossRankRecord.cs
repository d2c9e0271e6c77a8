namespace Veylorn;

/// <summary>The player's damage or combo, with the rank and the bonus that it has reached.</summary>
public sealed class AngerBossRankRecord : Component
{
    [Ui] Label _valueLabel, _subLabel, _rewardRank, _bonusRate;
    [Ui] SceneObject _totalTag;

    public int NowBonusRate { get; private set; }

    /// <param name="table">It begins with a border of 0.</param>
    /// <param name="total">Of all players, in place of the next border.</param>
    public void Set(List<AngerPointBonusBorder> table, long value, long? total)
    {
        var rank = Math.Max(table.TakeWhile(row => row._border <= value).Count() - 1, 0);
        var next = table.ElementAtOrDefault(rank + 1);
        (NowBonusRate, _valueLabel.Text, _rewardRank.Text, _totalTag.Active) = (table[rank]._bonus, $"{value:#,0}", next is null ? "MAX" : $"{rank:#,0}", total is not null);
        _subLabel.Text = total is not null ? $"{total:#,0}" : next is null ? "NEXT ---" : $"NEXT {next._border:#,0}";
        _bonusRate.Text = NowBonusRate > 0 ? $"+{NowBonusRate}％!" : "";
    }
}
