/*
 * Shows the chance of a special anomaly next to the figures behind it: the number of owned cards
 * and the multiplier from the home data. Initialize blanks the labels, and SetParameters reads
 * everything again on each call.
 */
namespace Veylorn;

/// <summary>How likely the next win is to bring a special anomaly, and why.</summary>
public sealed class XwrUniverseRate : Component
{
    /// <summary>A full red would sink into the dark board.</summary>
    static readonly Color Certain = Color.Parse("FF7373");

    [Ui] Label _rateLabel, _ratePercentLabel, _memberNumLabel, _chanceRateLabel;
    [Ui] SceneObject _nullChanceRate;

    static HeadquartersHome Home => DataManager.headquarters.home;

    public void Initialize() => _rateLabel.Text = _memberNumLabel.Text = "";

    public void SetParameters()
    {
        SetMemberNum();
        SetRate();
        SetChance();
    }

    void SetMemberNum() => _memberNumLabel.Text = StringUtil.IntToString(UtilityCharacter.GetOwneCardNum());

    /// <summary>
    /// A rate of 12.5 reads "12.50"; from 100 upwards the number and its percent sign both change
    /// colour.
    /// </summary>
    void SetRate()
    {
        var rate = Home.GetXwrUniverseOccurRatio();
        _rateLabel.Text = FormattableString.Invariant($"{rate:F2}");
        _rateLabel.Color = _ratePercentLabel.Color = rate >= UniverseQuestData.XwrUniverseOccurRateMax ? Certain : Color.White;
    }

    /// <summary>
    /// A ratio of 1 or less changes nothing, so its badge is hidden.
    /// </summary>
    void SetChance()
    {
        var ratio = Home.GetXwrUniverseStopperRatio();
        (_nullChanceRate.Active, _chanceRateLabel.Text) = (ratio > 1, ratio > 1 ? $"現在{ratio}倍!" : "");
    }
}
