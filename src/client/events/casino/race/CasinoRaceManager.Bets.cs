namespace Veylorn;

// The odds board. Bets cost nothing until the start sends them.
public sealed partial class CasinoRaceManager
{
    const float BackLock = 0.5f, PaddockLock = 0.35f;

    /// <summary>The table brings none, and the server accepts that.</summary>
    const string _raceTableHash = "";

    [Ui] SceneObject[] _raceBetMark;

    long _startCoin;

    /// <summary>Seconds for which all input, the paddock's switch and the back key are still locked.</summary>
    float _fIgnoreInput, _paddockButtonTimer, _fBackCounter;
    bool _bRaceStartButton;

    /// <summary>The coins that are not bet yet.</summary>
    public long dispCoinNum => _startCoin - BetSum;
    public bool isIgnoreInput => _raceSeq != eRaceSeq.OddsUpdate || _bRaceStartButton || _fIgnoreInput > 0;

    long BetSum => _racerCharaArray.Sum(racer => (long)racer.betNum);

    public void OnBetButton(OddsPanel panel, int lane)
    {
        Sfx.Play("SE_TOUCH");
        _raceInterfaceCtrl.OpenBetDialog(panel, _racerCharaArray[lane], _raceData.bet_min, _raceData.bet_max);
    }

    public void releaseBetButton()
    {
        _raceInterfaceCtrl.HasBasicControls = true;
        _fBackCounter = BackLock;
    }

    public void OnPlus(int lane) => ChangeBet(lane, Math.Min(_raceData.bet_min, _raceData.bet_max - _racerCharaArray[lane].betNum));
    public void OnMinus(int lane) => ChangeBet(lane, -Math.Min(_raceData.bet_min, _racerCharaArray[lane].betNum));

    void OddsInitReady()
    {
        _raceInterfaceCtrl.initOddsScreen(_racerCharaArray, _racerImageArray, mayBet: _startCoin >= _raceData.bet_min);
        _raceInterfaceCtrl.setRaceTitle(_raceData.race_name, DataManager.battleinfo.get(_raceData.place_type_id)?.bg_name ?? "");
        _raceInterfaceCtrl.HideTips();
        SoundManager.GetSePlayer().ClearExSEPoolObj();
        (_bRaceStartButton, _bBGMUpdate, _fIgnoreInput, _raceSeq) = (false, true, FirstInputDelay, eRaceSeq.OddsUpdate);
        ShowPortraits(true);
        checkBetButton();
        _raceInterfaceCtrl.FirstCasinoRace();
    }

    IEnumerator TakeBets()
    {
        while (!_bRaceStartButton)
        {
            _raceInterfaceCtrl.RPMaxDialog();
            yield return null;
        }
        _raceSeq = eRaceSeq.Loading;
        _raceInterfaceCtrl.dispOddsScene(false);
        ShowPortraits(false);
        var bets = _racerCharaArray.Where(racer => racer.betNum != 0).Select(racer => $$"""{"lane_num":{{racer._laneNum + 1}},"bet_num":{{racer.betNum}}}""");
        var info = $$"""{"race_bets":[{{string.Join(',', bets)}}],"race_table_hash":"{{_raceTableHash}}"}""";
        yield return Request(done => DataManager.accessor.entryCasinoRacer(done, _raceData.race_id, info), "race_entry_result", _raceResult = new());
    }

    void ChangeBet(int lane, int step)
    {
        Sfx.Play("SE_TOUCH");
        if (step <= dispCoinNum)
            _racerCharaArray[lane].betNum += step;
        checkBetButton();
    }

    void checkBetButton()
    {
        foreach (var (racer, mark) in _racerCharaArray.Zip(_raceBetMark))
        {
            mark.Active = racer.betNum > 0;
            _raceInterfaceCtrl.PanelOf(racer._laneNum).setBet(racer.betNum);
        }
        _raceInterfaceCtrl.EnableButtons(reset: BetSum > 0, start: BetSum >= _raceData.bet_min);
        _raceInterfaceCtrl.setCoinNum(dispCoinNum);
    }

    /// <summary>The window may change its shape while the player bets.</summary>
    void PlaceMarks()
    {
        foreach (var (racer, mark) in _racerCharaArray.Zip(_raceBetMark))
            mark.Position = OnScreen(GroundManager.GetPos(0, Lanes - 1 - racer._laneNum) with { X = BetMarkX });
    }

    void OnBetRest()
    {
        if (isIgnoreInput)
            return;
        _racerCharaArray.ForEach(racer => racer.betNum = 0);
        checkBetButton();
        Sfx.Play("SE_CANCEL");
    }

    void OnRaceStart()
    {
        if (isIgnoreInput)
            return;
        _bRaceStartButton = true;
        Sfx.Play("SE_FIX");
    }

    void OnPaddock()
    {
        if (isIgnoreInput || _paddockButtonTimer > 0)
            return;
        _paddockButtonTimer = PaddockLock;
        ShowPortraits(_raceInterfaceCtrl.toggleOddsBoard());
    }

    void OnBack()
    {
        if (isIgnoreInput)
            return;
        Sfx.Play("SE_CANCEL");
        EndGame();
    }
}
