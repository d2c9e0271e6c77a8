/*
 * Builds the high and low table and plays what happens on it. LayTable runs once, after the dealer
 * has loaded, and HighAndLowInit sets out each new deal from Store.entry. The routines here are
 * steps of the game's loop or parts of them: OpenOwnCard, OpenHiddenCard and ShowDecision set _seq
 * when done, which picks the next step. They share _turn, the index in _rate of the rung played
 * for, with the rest of the class.
 */
using static Veylorn.CasinoUtil;

namespace Veylorn;

// What lies on the table: the two cards, the deck's row beneath them, and the ladder at their side.
public sealed partial class CasinoManager_HighAndLow
{
    const int RewardCellSize = 75, MaxCards = 27, FramesBeforeFlip = 10;
    const float RewardChangeSpeed = 0.45f;
    const string UnknownAttack = "?????";

    [Ui] Picture _dealerTexture, _background;
    [Ui] Label _coinLabel, _turnLabel, _dealerWords, _prizeLabel, _openAttack, _closeAttack;
    [Ui] Tween _openAttackTween, _closeAttackTween, _prizeTween;
    [Ui] Button _buttonHigh, _buttonLow, _buttonSecret, _buttonInfo, _buttonExit;
    [Ui] SceneObject _nullCutIn, _leftCardBase, _rightCardBase, _nullGauge, _arrow, _bonusMarker;
    [Ui] ClipPlayer _decisionHigh, _decisionLow, _winEffect;
    [Ui] Grid _rewardGrid, _underGrid;
    [Ui] RoulettePointUpIcon _pointUpIcon;

    readonly List<HighAndLowRewardItem> _rungs = [];
    readonly List<CasinoCard> _underCards = [];
    CasinoCard _openCard, _closeCard;
    /// <summary>
    /// The card in the row that stands for the open one; it is kept so that TurnCardsBack can close
    /// it.
    /// </summary>
    CasinoCard? _markedCard;
    PanelChanceRoulette _rouletteGauge;
    int _bonusStage = -1, _ownAttack;

    /// <summary>Where the ladder stands to have the rung that is played for in its frame.</summary>
    float LadderHeight => (_rate.Length - _turn - 1) * RewardCellSize - 10;

    void LayTable()
    {
        (_openCard, _closeCard) = (CasinoCard.Create(_leftCardBase), CasinoCard.Create(_rightCardBase));
        // Names count down while the index goes up: of 5 rungs, the first is called 05 and the
        // last 01.
        for (var rung = 0; rung < _rate.Length; rung++)
        {
            _rungs.Add(Resources.Instantiate<HighAndLowRewardItem>("2D/Prefab/CasinoRoulette/Null_HighAndLow_RewardLabel", _rewardGrid.Object)!);
            _rungs[rung].Object.Name = $"HighAndLow_RewardLabel_{_rate.Length - rung:D2}";
        }
        // A deck without cards gives an empty row, and cards past the 27th are not shown.
        foreach (var (index, cid) in (_deck.cards ?? []).Take(MaxCards).Index())
        {
            _underCards.Add(CasinoCard.Create(_underGrid.Object));
            _underCards[index].Object.Name = $"UnderCards__{index:D3}";
            _underCards[index].InitCard(cid, CasinoCard.CasinoCardType.HighAndLow_Under);
        }
        // Centres a short row: 21 cards move right by (27 - 21) / 2 = 3 cells.
        _underGrid.Object.LocalX = (MaxCards - _underCards.Count) * _underGrid.CellWidth / 2;
        _rewardGrid.Reposition();
        _underGrid.Reposition();
        _rouletteGauge = PanelChanceRoulette.Create(_nullGauge);
        _rouletteGauge.Initialize(Object, PanelChanceRoulette.CreateType.Icon);
        _dealerWords.Text = _casinoType == CasinoType.Preson ? "賭るか反るか！" : "最高のドキドキをっ！";
        // HighAndLowInit fills the rungs just at stage 0, so a run taken up at a later stage needs
        // them filled here.
        ShowPrizes(Store.entry!.bonus_stage);
        HighAndLowInit(Store.entry!);
    }

    void HighAndLowInit(CasinoHighAndLowEntry entry)
    {
        (_turn, _bet, _ownAttack, _coinLabel.Text) = (entry.stage, BetType.Max, entry.own_card!.atk, CoinText(Coins));
        // Stage 0 is a new run: the hint comes back and the bonus may lie on another rung. Later
        // stages keep both.
        if (_turn == 0)
        {
            _isHintUsed = false;
            ShowPrizes(entry.bonus_stage);
        }
        _openCard.InitCard(entry.own_card.cid, CasinoCard.CasinoCardType.HighAndLow_Open);
        // Before the bet just the hidden card's rarity is known; the card itself comes with the
        // result.
        _closeCard.SetInitCardBack(entry.next_rarity, CasinoCard.CasinoCardType.HighAndLow_Close);
        _openAttack.Text = _closeAttack.Text = UnknownAttack;
        ShowRung();
    }

    void ShowPrizes(int bonusStage)
    {
        _bonusStage = bonusStage;
        foreach (var (index, rung) in _rungs.Index())
            rung.Initialize(_rate[index], index == bonusStage);
    }

    /// <summary>
    /// _turn must lie below _rate.Length here. It counts from 0, so the label adds 1. With 5 rungs
    /// the ladder stands at 4 * 75 - 10 = 290 for the first and at 215 for the second.
    /// </summary>
    void ShowRung() => (_turnLabel.Text, _prizeLabel.Text, _rewardGrid.Object.LocalY, _bonusMarker.Active) =
        ($"{_turn + 1}", $"{_rate[_turn]}枚", LadderHeight, _turn == _bonusStage);

    void SetButtonState(bool on)
    {
        _buttonHigh.IsEnabled = _buttonLow.IsEnabled = _buttonInfo.IsEnabled = on;
        // A used hint stays off while the other buttons come back.
        _buttonSecret.IsEnabled = on && !_isHintUsed;
    }

    IEnumerator OpenOwnCard()
    {
        for (var frame = 0; frame < FramesBeforeFlip; frame++)
            yield return null;
        yield return Reveal(_openCard, _ownAttack, _openAttack, _openAttackTween);
        SetButtonState(true);
        // Falls back to the row's first card when the open one is not in it; an empty row gives
        // null and no arrow.
        _markedCard = _underCards.Find(card => card.GetCardNumber() == _openCard.GetCardNumber()) ?? _underCards.FirstOrDefault();
        if (_markedCard is { } marked)
        {
            (_arrow.Active, _arrow.LocalX) = (true, _arrow.Parent!.ToLocal(marked.Object.Position).X);
            marked.OpenAnimation();
        }
        // Bets count from here on, as the loop now goes to Bet.
        _seq = HighAndLowSeq.HighAndLow;
    }

    IEnumerator OpenHiddenCard()
    {
        var card = Store.game_result!.next_card!;
        // Gives the card its face before it turns, since the deal supplied a back alone.
        _closeCard.InitCard(card.cid, CasinoCard.CasinoCardType.HighAndLow_Close);
        // Bet has already stored the outcome, so the dealer can cut in before the card that wins
        // the top prize is seen.
        if (_isWon && IsAtTop)
            yield return _dealer.CutIn();
        yield return Reveal(_closeCard, card.atk, _closeAttack, _closeAttackTween);
        _seq = HighAndLowSeq.Result;
    }

    static IEnumerator Reveal(CasinoCard card, int attack, Label label, Tween pop)
    {
        card.OpenAnimation();
        // The number appears once the face is fully open, so it cannot run ahead of the card.
        yield return Wait.For(card.IsCardOpen);
        label.Text = $"{attack}";
        pop.PlayForward();
    }

    IEnumerator ShowDecision()
    {
        // Compares the cards and not the player's bet, with a tie shown as high: 500 against 500
        // plays the high clip. Whether the player won is the server's word in _isWon.
        yield return ShowOnce(Store.game_result!.next_card!.atk >= _ownAttack ? _decisionHigh : _decisionLow);
        if (_isWon)
        {
            SoundManager.GetBgmPlayer().FadeOut(MusicFade, MusicLow);
            Sfx.Play("SE_HL_WIN");
            yield return ShowOnce(_winEffect);
            SoundManager.GetBgmPlayer().FadeIn(MusicFade);
        }
        _seq = HighAndLowSeq.ResultWait;
    }

    static IEnumerator ShowOnce(ClipPlayer effect)
    {
        // Nothing here calls Play, so the clip has to start by itself when its object becomes
        // active.
        effect.Object.Active = true;
        yield return Wait.For(() => !effect.IsPlaying());
        effect.Object.Active = false;
    }

    IEnumerator TurnCardsBack()
    {
        _openCard.CloseAnimation();
        _closeCard.CloseAnimation();
        _markedCard?.CloseAnimation();
        // Both cards must show their backs before the new deal is put on them, or the change would
        // be seen.
        yield return Wait.For(() => !_openCard.IsCardOpen() && !_closeCard.IsCardOpen());
        _arrow.Active = false;
        HighAndLowInit(Store.entry!);
    }

    IEnumerator ScrollLadder()
    {
        Sfx.Play("SE_HL_COIN_UP");
        for (var time = 0f; time < RewardChangeSpeed; time += Time.Delta)
        {
            // _turn is already the new rung, so the slide starts one cell off, where the old one
            // stood: for the second of 5 rungs, from 215 + 75 = 290 down to 215.
            _rewardGrid.Object.LocalY = LadderHeight + RewardCellSize * (1 - time / RewardChangeSpeed);
            yield return null;
        }
        // Sets the exact height, which the last frame of the slide may miss.
        ShowRung();
        _prizeTween.PlayForward();
        if (_bonusMarker.Active)
            _pointUpIcon.PlayTween(forward: true);
    }

    void FinishOpenCardAttackAnimation() => ShrinkBack(_openAttackTween);
    void FinishCloseCardAttackAnimation() => ShrinkBack(_closeAttackTween);
    void FinishRewardNumberAnimation() => ShrinkBack(_prizeTween);

    static void ShrinkBack(Tween pop)
    {
        // The finish handler runs after the way back as well; without this test the label would
        // pulse without end.
        if (pop.Direction == TweenDirection.Forward)
            pop.PlayReverse();
    }
}
