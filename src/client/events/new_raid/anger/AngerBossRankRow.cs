namespace Veylorn;

/// <summary>The labels of a record with a rank.</summary>
public sealed class AngerBossRankRow : Component
{
    [Ui] Label _valueLabel, _subDamageLabel, _rewardRank, _bonusRate;
    [Ui] SceneObject _totalTag;

    public void SetValue(long value, int bonus) => (_valueLabel.Text, _bonusRate.Text) = ($"{value:#,0}", bonus > 0 ? $"+{bonus}％!" : "");
    public void SetRewardRank(int rank, bool isRankMax) => _rewardRank.Text = isRankMax ? "MAX" : $"{rank:#,0}";
    public void SetNext(AngerPointBonusBorder? next) => (_totalTag.Active, _subDamageLabel.Text) = (false, next is null ? "NEXT ---" : $"NEXT {next._border:#,0}");

    /// <summary>Of all players, in place of the next border.</summary>
    public void SetTotal(long total) => (_totalTag.Active, _subDamageLabel.Text) = (true, $"{total:#,0}");
}
