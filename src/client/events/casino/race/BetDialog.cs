namespace Veylorn;

/// <summary>Raises and lowers the bet on one runner, ever faster while a button is held.</summary>
public sealed class BetDialog : Component, IWindow
{
    /// <summary>So many steps, so many seconds apart; the last stage has no end.</summary>
    sealed record cKeyRepeat(float _gap, int _count);

    static readonly cKeyRepeat[] _repeatDataArray = [new(0.4f, 2), new(0.15f, 5), new(0.04f, 10), new(0.02f, 20)];

    [Ui] Button _Plus, _Minus;
    [Ui] Label _betNum, _allCoin;
    [Ui] OddsPanel _localOdds;

    CasinoRaceManager _casinoManager;
    RaceCharacter _racer;
    Button? _held;
    int _betMin, _betMax, _repeatIndex, _nRepeatInputCount;
    float _fRepeatTimeCount;

    public bool IsOpen() => Object.Active;

    public void dispInitialize(OddsPanel panel, RaceCharacter racer, int betMin, int betMax)
    {
        Object.Active = true;
        _casinoManager = CasinoRaceManager.Get()!;
        (_racer, _betMin, _betMax) = (racer, betMin, betMax);
        _localOdds.Show(racer, panel.Portrait, mayBet: null);
        setCoinNum(racer.betNum, _casinoManager.dispCoinNum);
    }

    protected override void OnFrame()
    {
        if (_held)
        {
            _fRepeatTimeCount += Time.Delta;
            if (_fRepeatTimeCount >= _repeatDataArray[_repeatIndex]._gap)
                Step();
        }
        if (SequenceManager.PollBackButton(this))
            OnTapExec();
    }

    void OnPlusPress() => Hold(_Plus);
    void OnMinusPress() => Hold(_Minus);
    void OnPlusRelease() => _held = null;
    void OnMinusRelease() => _held = null;

    void Hold(Button button)
    {
        if (!button.IsEnabled)
            return;
        (_held, _repeatIndex, _nRepeatInputCount) = (button, 0, 0);
        Step();
    }

    void Step()
    {
        _fRepeatTimeCount = 0;
        _nRepeatInputCount++;
        if (_nRepeatInputCount >= _repeatDataArray[_repeatIndex]._count && _repeatIndex < _repeatDataArray.Length - 1)
            (_repeatIndex, _nRepeatInputCount) = (_repeatIndex + 1, 0);
        if (_held == _Plus)
            _casinoManager.OnPlus(_racer._laneNum);
        else
            _casinoManager.OnMinus(_racer._laneNum);
        setCoinNum(_racer.betNum, _casinoManager.dispCoinNum);
        if (!_held!.IsEnabled)
            _held = null;
    }

    void setCoinNum(int bet, long coins)
    {
        (_betNum.Text, _allCoin.Text) = ($"{OddsPanel.BetText(bet)}/{_betMax}", CasinoUtil.CoinText(coins));
        _localOdds.setBet(bet);
        checkButonEnable(bet, coins);
    }

    void checkButonEnable(int bet, long coins) => (_Plus.IsEnabled, _Minus.IsEnabled) = (bet < _betMax && coins >= _betMin, bet > 0);

    void OnTapExec()
    {
        (_held, Object.Active) = (null, false);
        _casinoManager.releaseBetButton();
        Sfx.Play("SE_FIX");
    }
}
