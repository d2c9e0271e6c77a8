/*
 * Runs the high and low game as a loop of steps. Play runs the routine that belongs to _seq and,
 * when it returns, looks at _seq again, so each step names its successor. A round goes from Deal
 * and the open card through Bet, the hidden card and the decision to the question whether to go
 * on; a loss or a paid prize leads to the offer of another run. Requests go through Send, which
 * moves _seq on success and ends the game on failure. Scene code polls isLoadDone and
 * isCasinoFinish.
 */
using static Veylorn.CasinoUtil;
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>High and low: is the hidden card's attack above the open one's? Each right guess climbs a ladder of prizes.</summary>
public sealed partial class CasinoManager_HighAndLow : CasinoManager
{
    enum HighAndLowSeq { Load, ShowTips, StartWait, HighAndLow, OpenWait, Result, ResultWait, Retry, EntryWait, GetReward, ResultGoal, End }
    /// <summary>
    /// Low and High go to the server as 0 and 1; Max means that no bet has been made.
    /// </summary>
    enum BetType { Low, High, Max }

    const string FirstIn = "HighAndLowFirstIn";
    const float MusicLow = 0.3f, MusicFade = 0.2f;

    readonly ScreenDialog _commonDialog;
    CasinoHighAndLowData _deck;
    CasinoType _casinoType;
    CasinoDealer _dealer;
    HighAndLowSeq _seq;
    BetType _bet = BetType.Max;
    int[] _rate = [];
    int _turn, _lastPrize;
    bool _isWon, _isLoaded, _isEnd, _isInfoOpen, _isHintUsed, _isGaugeTold, _answer;

    public CasinoManager_HighAndLow() => _commonDialog = new(this);

    static daCasinoHighAndLow Store => DataManager.casino._CasinoHighAndLowData;
    /// <summary>
    /// _turn is one past the last rung when all are won: 5 of 5.
    /// </summary>
    bool IsAtTop => _turn >= _rate.Length;
    bool CanPay => Coins >= _deck.entry_fee;
    string OfferOfAnother => "もう一度挑戦しますか？\n\n" + Red($"必要カジノコイン {_deck.entry_fee}枚");

    public override bool isLoadDone() => _isLoaded;
    public override bool isCasinoFinish() => _isEnd;

    /// <summary>
    /// Of the arguments just casinoType is used. The deck and its prizes come from Store, which
    /// must hold a current deck by now.
    /// </summary>
    public override void Init(
        QuestDigest? quest, CasinoType casinoType, RouletteType rouletteType, int hitIdx,
        int[]? payOut, int valueUpRate, int[]? valueUpList, int[]? tableRate, int[]? limitedNum)
    {
        (_casinoType, _dealer, _deck) = (casinoType, new(casinoType, _nullCutIn), Store.GetCurrentData()!);
        (_rate, _isGaugeTold) = (_deck.rate ?? [], DataManager.casino.IsGageMax());
        SoundManager.GetBgmPlayer().Play("BGM_ROULETTE");
        // Bets, hint and help stay off until the first card is open; the exit button is not among
        // them.
        SetButtonState(false);
        StartRoutine(Play());
    }

    protected override void OnFrame()
    {
        // The back button opens the rules instead of leaving, and does so just while a bet is
        // awaited.
        if (_seq == HighAndLowSeq.HighAndLow && SequenceManager.PollBackButton(this))
            OnClickInfo();
    }

    IEnumerator Play()
    {
        // A step that returns with _seq unchanged is run again, which AskToGoOn relies on.
        while (_seq != HighAndLowSeq.End)
            yield return _seq switch
            {
                HighAndLowSeq.Load => Load(),
                HighAndLowSeq.ShowTips => ShowTips(),
                HighAndLowSeq.StartWait => OpenOwnCard(),
                HighAndLowSeq.HighAndLow => Bet(),
                HighAndLowSeq.OpenWait => OpenHiddenCard(),
                HighAndLowSeq.Result => ShowDecision(),
                HighAndLowSeq.ResultWait => AskAfterBet(),
                HighAndLowSeq.Retry => OfferAnotherRun(),
                HighAndLowSeq.EntryWait => Deal(),
                HighAndLowSeq.GetReward => GetReward(),
                _ => ShowTopPrize(),
            };
        _isEnd = true;
    }

    IEnumerator Load()
    {
        yield return _dealer.Load(_dealerTexture, _background);
        // The table must be laid before _isLoaded is set, because the screen may be shown from
        // then on. The wait at the end keeps the first step from playing behind the fade.
        LayTable();
        _seq = LocalSettings.GetInt(FirstIn) == 0 ? HighAndLowSeq.ShowTips : HighAndLowSeq.StartWait;
        _isLoaded = true;
        yield return Wait.For(SequenceManager.IsTransitionStateNone);
    }

    IEnumerator ShowTips()
    {
        yield return Ask("HighかLowを選択しよう！",
            "裏向きのアルカナの【Attack】が\n表向きのアルカナの【Attack】よりも\n高いか低いかを当てましょう！\n\n※詳しくはルール説明をご覧ください。", "OK", okSound: "SE_TOUCH");
        LocalSettings.Set(FirstIn, 1);
        _seq = HighAndLowSeq.StartWait;
    }

    IEnumerator Bet()
    {
        yield return Wait.For(() => _bet != BetType.Max);
        yield return Send(done => DataManager.accessor.startCasinoHighAndLow(done, _deck.deck_id, _turn, (int)_bet), HighAndLowSeq.OpenWait);
        // A win needs both a result other than "lose" and a next stage above 0. Winning the first
        // guess takes _turn from 0 to 1. After a failed request _seq is End and nothing is read.
        if (_seq == HighAndLowSeq.OpenWait && Store.game_result is { } judged)
            (_isWon, _turn) = (judged is { result: not "lose", next_stage: > 0 }, judged.next_stage);
    }

    IEnumerator AskAfterBet()
    {
        // The top has no further rung to offer, so the prize is fetched without a question;
        // GetReward updates the gauge in that case.
        if (_isWon && IsAtTop)
        {
            _seq = HighAndLowSeq.GetReward;
            yield break;
        }
        yield return UpdateGauge();
        if (_isWon)
            yield return AskToGoOn();
        else
        {
            yield return CanPay ? Ask("残念！！", OfferOfAnother, "再挑戦", "終了")
                : Ask("残念！！", "挑戦に必要なカジノコインが足りないため\nゲームを終了します。\n\nまたの挑戦をお待ちしています！", "OK");
            // The short message has an OK button too, so a yes counts just when the fee can be
            // paid.
            _seq = _answer && CanPay ? HighAndLowSeq.EntryWait : HighAndLowSeq.End;
        }
    }

    IEnumerator AskToGoOn()
    {
        var bonus = _turn != _bonusStage ? ""
            : $"\n\n{WkitFontColorTag.blue}次のチャレンジアップに勝利すると\nミニルーレット用のポイントが多く獲得できます。{WkitFontColorTag.end}";
        yield return Ask("チャレンジアップ", $"成功すると{Red($"{_rate[_turn]}枚")}にアップします。\n続けますか？{bonus}", "はい", "いいえ");
        if (_answer)
        {
            _seq = HighAndLowSeq.EntryWait;
            yield break;
        }
        // Having won two rungs, _turn is 2: going on plays for _rate[2], and stopping pays
        // _rate[1]. A win leaves _turn at 1 or more, so the index holds.
        yield return Ask("", "High&Lowを終了します。\nよろしいですか？\n" + Red($"※もらえるカジノコインは{_rate[_turn - 1]}枚です。"), "はい", "いいえ", "SE_TOUCH");
        // A second no leaves _seq alone, so the loop comes back and asks the first question again.
        if (_answer)
            _seq = HighAndLowSeq.GetReward;
    }

    IEnumerator GetReward()
    {
        // Settled before the request, because _turn goes back to 0 once the prize is paid and
        // IsAtTop would then be false. That 0 also makes the next Deal a new run.
        var next = IsAtTop ? HighAndLowSeq.ResultGoal : HighAndLowSeq.Retry;
        yield return Send(done => DataManager.accessor.endCasinoHighAndLow(done, _deck.deck_id, _turn - 1), next);
        if (_seq != next)
            yield break;
        // The top prize has a panel of its own.
        (_lastPrize, _turn, _coinLabel.Text) = (IsAtTop ? 0 : _rate[_turn - 1], 0, CoinText(Coins));
        yield return UpdateGauge();
    }

    IEnumerator ShowTopPrize()
    {
        var (music, panel) = (SoundManager.GetBgmPlayer(), Resources.Instantiate<PanelCoinGet>("2D/Prefab/CasinoResult/Panel_CoinGet", _commonDialog.Holder)!);
        bool? goesOn = null;
        _dealer.Congratulate();
        music.FadeOut(MusicFade, MusicLow);
        Sfx.Play("JINGLE_HL_COIN_GET_MAX");
        panel.Initialize(_rate[^1], okButton: true, cancelButton: false);
        panel.SetOKButtonLabel("OK");
        panel.BringIn(yes => goesOn = yes);
        // The panel answers through its callback; null means that it has not done so yet.
        yield return Wait.For(() => goesOn is not null);
        music.FadeIn(MusicFade);
        // At the coin limit no further run is offered.
        _seq = goesOn == true && !HasTooManyCoins ? HighAndLowSeq.Retry : HighAndLowSeq.End;
    }

    IEnumerator OfferAnotherRun()
    {
        // _lastPrize is 0 after the top prize, so the amount is not told twice.
        var (prize, mayPlay) = (_lastPrize > 0 ? Red($"{_lastPrize}枚") + "を獲得しました！\n\n" : "", CanPay && !HasTooManyCoins);
        if (_lastPrize > 0)
            Sfx.Play("SE_COIN_GET");
        yield return mayPlay ? Ask("", prize + OfferOfAnother, "再挑戦", "終了", cancelSound: "SE_TOUCH") : Ask("", prize + "またのお越しをお待ちしています！", "OK");
        _seq = _answer && mayPlay ? HighAndLowSeq.EntryWait : HighAndLowSeq.End;
    }

    IEnumerator Deal()
    {
        // The ladder moves while the request is under way, and just within a run, as a new one
        // starts at the bottom.
        var scroll = _turn > 0 ? StartRoutine(ScrollLadder()) : null;
        yield return Send(done => DataManager.accessor.entryCasinoHighAndLow(done, _deck.deck_id, _turn), HighAndLowSeq.StartWait);
        // The cards turn once both the answer and the slide are there, since HighAndLowInit also
        // sets the ladder's height.
        yield return scroll;
        if (_seq == HighAndLowSeq.StartWait)
            yield return TurnCardsBack();
    }

    IEnumerator UpdateGauge()
    {
        _rouletteGauge.UpdateGauge();
        // The full gauge is told once; one that was already full at Init counts as told.
        if (_isGaugeTold || !DataManager.casino.IsGageMax())
            yield break;
        _isGaugeTold = true;
        yield return Ask(GaugeFullTitle, GaugeFullText, "OK");
    }

    /// <summary>Leaves the player's word in <see cref="_answer"/>.</summary>
    Wait Ask(string title, string text, string ok, string? cancel = null, string okSound = "SE_FIX", string cancelSound = "SE_CANCEL")
    {
        _commonDialog.Confirm(title, text, ok, cancel, yes => _answer = yes, okSound, cancelSound);
        return Wait.For(() => !_commonDialog.IsOpen);
    }

    /// <summary>Goes on to a step when the server agrees, and else back to the entrance.</summary>
    IEnumerator Send(Action<Action<DP_RESULT>> send, HighAndLowSeq next)
    {
        // Waiting for _seq to leave this step covers both outcomes, so next must differ from the
        // current step. On failure that happens after the player has read the message.
        var step = _seq;
        this.Request(send, result =>
        {
            if (result == DP_RESULT.OK)
                _seq = next;
            else
                ShowError(this, IsGameClosed(result) ? "現在未開催のゲームです。\nカジノエントランスへ戻ります。" : "エラーが発生しました。\nカジノエントランスへ戻ります。", () =>
                {
                    // A closed game or a failed bet ends the stored run too; other failures leave
                    // it in the store.
                    if (IsGameClosed(result) || step == HighAndLowSeq.HighAndLow)
                        Store.SetEndHighAndLowData(_deck.deck_id);
                    _seq = HighAndLowSeq.End;
                });
        });
        yield return Wait.For(() => _seq != step);
    }

    void OnClickBet(SceneObject button)
    {
        // Keeps a press from betting while the rules are open.
        if (_isInfoOpen)
            return;
        Sfx.Play("SE_FIX_SPECIAL");
        // Setting _bet is what wakes the waiting Bet routine; switching the buttons off then
        // prevents a second choice.
        _bet = button.Name == "Button_High" ? BetType.High : BetType.Low;
        SetButtonState(false);
    }

    void OnClickExit()
    {
        if (_isEnd)
            return;
        Sfx.Play("SE_CANCEL");
        SetButtonState(false);
        _buttonExit.IsEnabled = false;
        // This stops Play as well, which can then no longer set _isEnd, so it is set here.
        StopAllRoutines();
        _isEnd = true;
    }

    void OnClickSecret()
    {
        Sfx.Play("SE_FIX");
        (_isHintUsed, _buttonSecret.IsEnabled) = (true, false);
        _closeCard.SecretAnimation();
    }

    void OnClickInfo()
    {
        // The flag allows one page at a time and is cleared when the page closes.
        if (!_isInfoOpen)
            _isInfoOpen = this.OpenHelp(HighAndLowRules, closed: () => _isInfoOpen = false);
    }
}
