/*
 * Fills the window for an ended event with the player's time, place and reward message, and
 * animates the place.
 */
namespace Veylorn;

/// <summary>The player's place in a speedrun event that has ended.</summary>
public sealed class SpeedrunHomeMonthly : SpeedrunHomeWindow
{
    const int LastPlace = 9999999;

    [Ui] Label _messageLabel, _timeLabel;
    [Ui] CommonRankAnimation _rank;

    float _effectTime = 2;

    /// <summary>
    /// best_time is divided by 100 and written with a point in any locale: 12345 becomes "123.45"
    /// and 12300 becomes "123".
    /// </summary>
    public void Initialize(SceneObject owner, SpeedrunHonor record, bool charaExit)
    {
        Initialize(owner, charaExit);
        (_termLabel.Text, _timeLabel.Text) = (record.title + "結果", FormattableString.Invariant($"{record.best_time / 100.0}"));
        // A text sent with the record wins; otherwise after_reward chooses between a reward still
        // to come and one already delivered.
        _messageLabel.Text = !record.present_text.IsNullOrEmpty() ? record.present_text : record.after_reward ? "報酬後續將會送至\n禮物盒。" : "報酬已被送至\n禮物盒。";
        _rank.Initialize(record.rank, LastPlace, _effectTime);
    }

    protected override IEnumerator ShowResult()
    {
        _rank.PlayStart();
        yield return Wait.For(_rank.IsFinished);
        yield return Wait.Seconds(0.2f);
    }
}
