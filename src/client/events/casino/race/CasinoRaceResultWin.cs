/*
 * Shows the winner and counts the won coins over into the player's total. The state only moves
 * forward, from Waiting through Counting to Done, and skipResult makes each move, whether the
 * timer in OnFrame or a caller asks for it.
 */
namespace Veylorn;

/// <summary>Names the winner, and lets the coins won flow into the player's.</summary>
public sealed class CasinoRaceResultWin : Component
{
    enum State { Waiting, Counting, Done }

    const string CountSound = "SE_MONEY_COUNT";
    const float WaitSeconds = 3;

    [Ui] Label _racerNameLabel, _getCoinLabel, _coinLabel, _rateLabel, _rateLabelTitle, _commentLabel;

    State _state;
    long _getCoin_start, _totalCoin_end;
    float _timeCounter, _timeMax;
    bool _bPlaySE;

    public bool isFinish() => _state == State.Done;
    public bool isGetCoin() => !isFinish();

    /// <summary>
    /// The total already includes the win. Counting takes half a second per full 300 coins, held
    /// between 0.5 and 7 seconds: 1000 coins give 3 steps, or 1.5 seconds, and the limit is reached
    /// at 4200.
    /// </summary>
    public void startResult(string name, int won, long total, int odds, string comment)
    {
        (_getCoin_start, _totalCoin_end, _timeMax) = (Math.Max(won, 0), total, Math.Clamp(won / 300 * 0.5f, 0.5f, 7));
        (_racerNameLabel.Text, _rateLabel.Text, _commentLabel.Text) = ($"第1名　{name}", OddsPanel.OddsText(odds), comment);
        ShowCount(0);
    }

    /// <summary>
    /// One call ends the wait, the next ends the count. The last ShowCount is needed because a skip
    /// can come in the middle of counting.
    /// </summary>
    public void skipResult()
    {
        if (isFinish())
            return;
        (_state, _timeCounter) = (_state + 1, 0);
        SetSound(_state == State.Counting && _getCoin_start > 0);
        if (isFinish())
            ShowCount(1);
    }

    protected override void OnFrame()
    {
        _timeCounter += Time.Delta;
        // Without a win the wait ends on the first frame, and the count runs its shortest time in
        // silence.
        if (_state == State.Waiting ? _timeCounter > WaitSeconds || _getCoin_start < 1 : _timeCounter >= _timeMax)
            skipResult();
        else if (_state == State.Counting)
            ShowCount(_timeCounter / _timeMax);
    }

    protected override void OnDestroy() => SetSound(false);

    void ShowCount(float share)
    {
        // With 300 won, a total of 1300 and a share of 0.5, 150 are left and the labels read ＋150
        // and 1,150.
        var left = (long)(_getCoin_start * (1 - share));
        (_getCoinLabel.Text, _coinLabel.Text) = ($"＋{left:#,0}", $"{Math.Max(_totalCoin_end - left, 0):#,0}");
    }

    /// <summary>
    /// Stops the sound only if this window started it. OnDestroy comes through here as well, so the
    /// loop can't outlast the window.
    /// </summary>
    void SetSound(bool plays)
    {
        if (plays)
            SoundManager.GetSePlayer().PlaySE(CountSound, loop: true);
        else if (_bPlaySE)
            SoundManager.GetSePlayerNoMake()?.Stop(CountSound);
        _bPlaySE = plays;
    }

    void OnTapRate()
    {
        // Takes the rate's old state, so it must come before the next line, which gives the rate
        // the opposite.
        _commentLabel.Object.Active = _rateLabel.Object.Active;
        _rateLabel.Object.Active = _rateLabelTitle.Object.Active = !_commentLabel.Object.Active;
    }

    void OnTapScreen() => CasinoRaceManager.Get()?.OnRsultTap();
}
