/*
 * Shows and hides the panels over the course at the race manager's call, and reports back through
 * flags such as isDialog and isResultFinish, which the manager can poll. The board, its buttons
 * and the bet window are switched together by ShowBoard, so that they agree. Overlays for loading,
 * title and start are created when needed and removed in OnFrame once they have played out; the
 * result stays until destroyResult is called.
 */
using static Veylorn.CasinoUtil;

namespace Veylorn;

/// <summary>All that lies over the course: the odds board, the titles, the result and the notes. It decides nothing.</summary>
public sealed class RaceInterfaceCtrl : Component
{
    const string casinoRaceFirstInString = "CasinoRaceDialogFirstIn";
    const float EffectSeconds = 5;

    [Ui] SceneObject _rootPanel, _oddsRoot, _oddsBoard, _oddsBasic, _buttonPaddock, _buttonOdds, _marks;
    [Ui] SceneObject _nullRouletteGauge, _RaceTitleRoot, _DummyBG, _screenTouch;
    [Ui] Label _RaceTitleText, _RaceTypeText, _CoinText;
    [Ui] OddsPanel[] _RacerArray;
    [Ui] Button _buttonStart, _buttonReset;
    [Ui] BetDialog _betDialog;

    readonly ScreenDialog _note;
    BattleLoading? _battleLoading;
    CasinoRaceResultWin? _resultWin;
    CasinoRaceStart? _raceTitle;
    ClipPlayer? _raceGo;
    PanelChanceRoulette? _rouletteGauge;

    public RaceInterfaceCtrl() => _note = new(this);

    public bool isInfoPage { get; private set; }
    /// <summary>
    /// The help page counts as a dialog too, so the manager's back button rests while it is open.
    /// </summary>
    public bool isDialog => isInfoPage || _note.IsOpen;
    public bool HasBasicControls { get => _oddsBasic.Active; set => _oddsBasic.Active = value; }

    public OddsPanel PanelOf(int lane) => _RacerArray[lane];
    public void setCoinNum(long coins) => _CoinText.Text = CoinText(coins);
    public void setRaceTitle(string title, string terrain) => (_RaceTitleText.Text, _RaceTypeText.Text) = (title, "地形:" + terrain);
    public void EnableButtons(bool reset, bool start) => (_buttonReset.IsEnabled, _buttonStart.IsEnabled) = (reset, start);
    public void dispScreenTouch(bool show) => _screenTouch.Active = show;
    public void RouletteGaugeUpdate() => _rouletteGauge?.UpdateGauge();

    public void initOddsScreen(IEnumerable<RaceCharacter> racers, RaceCharacterImage[] portraits, bool mayBet)
    {
        _oddsRoot.Active = _RaceTitleRoot.Active = true;
        dispOddsScene(true);
        // Pairs by position and stops at the shortest list, so the runners must come in lane
        // order; a panel without a runner keeps its old content.
        foreach (var (racer, panel, portrait) in racers.Zip(_RacerArray, portraits))
            panel.Show(racer, portrait._tex, mayBet);
        // The gauge is made on the first call only; later races use the same one.
        if (_rouletteGauge)
            return;
        _rouletteGauge = PanelChanceRoulette.Create(_nullRouletteGauge);
        _rouletteGauge.Initialize(Object, PanelChanceRoulette.CreateType.Icon);
    }

    public void dispOddsScene(bool show)
    {
        HasBasicControls = show;
        ShowBoard(show);
    }

    /// <returns>Whether the board is shown now.</returns>
    public bool toggleOddsBoard()
    {
        // The sound is chosen by the state before the switch: closing the board plays SE_TOUCH,
        // opening it SE_CANCEL.
        Sfx.Play(_oddsBoard.Active ? "SE_TOUCH" : "SE_CANCEL");
        ShowBoard(!_oddsBoard.Active);
        return _oddsBoard.Active;
    }

    public void OpenBetDialog(OddsPanel panel, RaceCharacter racer, int betMin, int betMax)
    {
        // With the basic controls hidden, the manager's back button does not leave the race during
        // a bet. dispOddsScene(true) brings them back.
        HasBasicControls = false;
        _betDialog.dispInitialize(panel, racer, betMin, betMax);
    }

    public void ShowTips(string tip)
    {
        // Removes the last round's screen, should it still be there, before a new one takes its
        // place.
        _battleLoading?.Object.Destroy();
        _battleLoading = BattleLoading.Create(_rootPanel);
        _battleLoading?.Show(showTips: true, tip);
        _DummyBG.Active = false;
    }

    /// <summary>
    /// Only starts the hiding; OnFrame destroys the screen when it is finished.
    /// </summary>
    public void HideTips() => _battleLoading?.HideStart();

    /// <summary>
    /// Copies the text from the small title and hides that, so setRaceTitle has to come before.
    /// destroyRaceTitle shows the small one again.
    /// </summary>
    public void showRaceTitle()
    {
        _raceTitle = Create<CasinoRaceStart>("Panel_CasinoRaceTitle");
        (_raceTitle._raceName.Text, _RaceTitleRoot.Active) = (_RaceTitleText.Text, false);
        _raceTitle.dispStart();
    }

    public void hideRaceTitle() => _raceTitle?.hideStart();
    public void showRaceGo() => _raceGo = Create<ClipPlayer>("Panel_CasinoRaceGo");
    /// <summary>
    /// Removes itself after EffectSeconds, so no reference is kept.
    /// </summary>
    public void showResultEffect1() => Create<Panel>("GUI_Effect_01_Race").Object.Destroy(EffectSeconds);
    public void showResultEffect2() => Create<Panel>("GUI_Effect_02_Race").Object.Destroy(EffectSeconds);

    /// <summary>
    /// The coin display behind the window jumps to the total at once, while the window itself
    /// counts up to it.
    /// </summary>
    public void showResult(string name, int won, long total, int odds, string comment)
    {
        _resultWin = Create<CasinoRaceResultWin>("Panel_CasinoRaceResult_Win");
        _resultWin.startResult(name, won, total, odds, comment);
        setCoinNum(total);
    }

    public bool isResultGetCoin() => _resultWin?.isGetCoin() == true;
    /// <summary>
    /// Without a result window this is true and isResultGetCoin is false, so a wait for the end
    /// can't hang.
    /// </summary>
    public bool isResultFinish() => _resultWin?.isFinish() != false;
    public void skipResult() => _resultWin?.skipResult();

    public void destroyResult()
    {
        _resultWin?.Object.Destroy();
        (_resultWin, _screenTouch.Active) = (null, false);
    }

    public void FirstCasinoRace()
    {
        // An open dialog only puts the note off: nothing is stored yet, so a later call can still
        // show it.
        if (isDialog || LocalSettings.GetInt(casinoRaceFirstInString) != 0)
            return;
        LocalSettings.Set(casinoRaceFirstInString, 1);
        _note.Confirm("1着のキャラクターを予想しよう！",
            "この画面では出走キャラクターの強さ、\n調子を確認することができます。\n『BET』ボタンをタップして、\n出走キャラクターにカジノコインを賭けてみましょう！", "OK");
    }

    public void CoinLimitDialog() =>
        _note.Confirm("所持上限を超えました", "カジノコインが所持上限を超えてしまったため\nドールレースを終了します。\nたまったカジノコインを景品と交換しよう！\n", "OK");

    /// <returns>Whether it opened.</returns>
    public bool RPMaxDialog()
    {
        // Opens once for a full gauge. The flag is static and so holds across races and visits,
        // until it is cleared.
        if (isDialog || CasinoRaceManager.s_bRPMaxDialogDisp || !DataManager.casino.IsGageMax())
            return false;
        _note.Confirm(GaugeFullTitle, GaugeFullText, "OK");
        return CasinoRaceManager.s_bRPMaxDialogDisp = true;
    }

    protected override void OnFrame()
    {
        if (_battleLoading && _battleLoading.IsFinish())
            _battleLoading.Object.Destroy();
        if (_raceGo && !_raceGo.IsPlaying())
            _raceGo.Object.Destroy();
        // The title leaves only after hideRaceTitle has been called and its motion is over;
        // without a title the check is false.
        if (isRaceTitleFinish())
            destroyRaceTitle();
    }

    bool isRaceTitleFinish() => _raceTitle?.isFinish() == true;

    void destroyRaceTitle()
    {
        _raceTitle?.Object.Destroy();
        (_raceTitle, _RaceTitleRoot.Active) = (null, true);
    }

    /// <summary>The course's marks would stick out from under the board.</summary>
    void ShowBoard(bool show) =>
        (_oddsBoard.Active, _marks.Active, _buttonPaddock.Active, _buttonOdds.Active, _betDialog.Object.Active) = (show, !show, show, !show, false);

    T Create<T>(string name) where T : Component => Resources.Instantiate<T>("2D/Prefab/CasinoRace/" + name, _rootPanel)!;

    void OnClickInfo()
    {
        // OpenHelp's result says whether the page is open, and the closed callback clears the flag
        // again. If it were not cleared, isDialog would stay true and block the notes and the back
        // button.
        if (!isDialog && CasinoRaceManager.Get() is { isIgnoreInput: false })
            isInfoPage = this.OpenHelp(RaceRules, closed: () => isInfoPage = false);
    }
}
