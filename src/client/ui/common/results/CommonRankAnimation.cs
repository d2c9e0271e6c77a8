/*
 * Counts a label down from rankMax to rank over a set time, with a looping sound. The owner calls
 * Initialize, which leaves the label hidden, then PlayStart, and polls IsFinished; Skip cuts the
 * count short. Count moves the state on, and OnDisable reads it to know whether the sound still
 * has to be stopped.
 */
namespace Veylorn;

/// <summary>A number that runs down to the player's rank.</summary>
public sealed class CommonRankAnimation : Component
{
    enum State { None, Initialized, Playing, Finished }

    const string CountSound = "SE_POINT_COUNT";

    [Ui] Label _rankLabel;
    Curve m_countCurve = Curve.Out;

    State _state;
    int _rank, _rankMax;
    float _time;
    bool _isSkip;

    /// <param name="rankMax">Where the count begins.</param>
    public void Initialize(int rank, int rankMax, float time)
    {
        (_rank, _rankMax, _time, _state) = (rank, rankMax, time, State.Initialized);
        Show(rankMax);
        _rankLabel.Object.Active = false;
    }

    public void PlayStart()
    {
        _rankLabel.Object.Active = true;
        _state = State.Playing;
        StartRoutine(Count());
    }

    public void Skip() => _isSkip = true;
    public bool IsFinished() => _state == State.Finished;

    // The count ends with its object; the sound would go on for ever.
    protected override void OnDisable()
    {
        if (_state == State.Playing)
            SoundManager.GetSePlayer().Stop(CountSound);
    }

    IEnumerator Count()
    {
        _isSkip = false;
        SoundManager.GetSePlayer().PlaySE(CountSound, 1, loop: true);
        for (var timer = 0f; timer < _time && !_isSkip;)
        {
            timer += Time.Delta;
            // The curve gives the share of the way covered: from 100 to rank 10, a value of 0.5
            // shows 55.
            Show(_rankMax + (_rank - _rankMax) * (double)m_countCurve.At(Math.Min(1, timer / _time)));
            yield return null;
        }
        // A skip leaves the loop midway, so the rank itself is shown here.
        Show(_rank);
        SoundManager.GetSePlayer().Stop(CountSound);
        _state = State.Finished;
    }

    void Show(double rank) => _rankLabel.Text = $"{Math.Floor(rank):#,0}";
}
