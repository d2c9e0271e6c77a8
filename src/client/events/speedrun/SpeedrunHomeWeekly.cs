/*
 * Fills the window with a week's title and grade, and hooks the grade's effects into the base's
 * sequence through ShowResult and StopEffects.
 */
namespace Veylorn;

/// <summary>The grade of the speedrun's last week.</summary>
public sealed class SpeedrunHomeWeekly : SpeedrunHomeWindow
{
    [Ui] SpeedrunHomeResultEvaluation _evaluation;

    public void Initialize(SceneObject owner, SpeedrunPeriodLogin record, bool charaExit)
    {
        Initialize(owner, charaExit);
        _termLabel.Text = record.title;
        _evaluation.Initialize((SpeedrunEvaluation)record.rank, record.high_order);
    }

    protected override IEnumerator ShowResult()
    {
        // PlayStart doesn't wait, so the message begins after 0.5 seconds, before the percentage's
        // 0.8 are over.
        _evaluation.PlayStart();
        yield return Wait.Seconds(0.5f);
    }

    protected override void StopEffects() => _evaluation.PlayStop();
}
