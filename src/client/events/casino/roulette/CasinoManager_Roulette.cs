/*
 * Init takes the drawn prize and the tables of the wheel, and starts Play, which runs one routine
 * for each step of RouletteSeq until kSeqEnd. The draw is fixed from the start: RouletteSpin gets
 * the hit index and only has to stop there. While the wheel waits, OnFlick or a time limit starts
 * it; Turn and SlowDown then move it frame by frame. A skip goes through the page fader:
 * OnClickSkip starts the fade, and endFade sets the flag that the spin reads. Callers follow
 * isLoadDone and isCasinoFinish.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>Stages a draw that the server has made and paid. The player's flick only chooses how fast the wheel begins.</summary>
public sealed partial class CasinoManager_Roulette : CasinoManager
{
    /// <summary>
    /// Play counts through these in order, so a new step must stand where it is to run and get its
    /// own case there.
    /// </summary>
    enum RouletteSeq { kSeqLoadWait, kSeqMiniRouletteEff, kSeqStartWait, kSeqRoulette, kSeqStopWait, kSeqRewardGet, kSeqEnd }

    const int _iconNum = 8;
    const float StartsByItself = 5, SkipArmedAfter = 0.5f, TitleSeconds = 2, RestSeconds = 2, SkipEndsBefore = 0.1f;

    /// <summary>
    /// They add up to 32, the whole wheel.
    /// </summary>
    static readonly int[] BuiltInSlots = [4, 3, 7, 5, 1, 5, 3, 4];

    /// <summary>The way in which each area around the wheel is stroked to turn it clockwise.</summary>
    static readonly Dictionary<string, Vector2> FlickSides = new()
    {
        ["SlideRight"] = -Vector2.UnitY, ["SlideLeft"] = Vector2.UnitY, ["SlideTop"] = Vector2.UnitX, ["SlideBottom"] = -Vector2.UnitX,
    };

    [Ui] Picture _dealerTexture, _background;
    [Ui] Label _dealerWords;
    [Ui] Button _buttonSkip;
    [Ui] Tween _pageFader, _pointerBounce;
    [Ui] SceneObject _nullCutIn, _nullEffect, _rotationArrow, _flickAreas, _startEffect, _boardEffect, _limitedGetEffect;

    readonly CasinoFlick _flick;
    CasinoDealer _dealer;
    RouletteSpin _spin;
    Texture? _guest;
    RouletteSeq _seq;
    CasinoType _casinoType;
    RouletteType _rouletteType;
    RewardData[] _rewards = [];
    /// <summary>
    /// Indexed by prize, like _rewards; Init brings them to _iconNum entries.
    /// </summary>
    int[] _tableRate = [], _payOutBefore = [], _valueUpList = [], _limitedNum = [];
    int _hitIdx, _valueUpRate;

    public CasinoManager_Roulette() => _flick = new(hit => FlickSides.ContainsKey(hit.Name), OnFlick);

    bool IsMini => _rouletteType == RouletteType.ROULETTE_TYPE_MINI;
    /// <summary>
    /// Needs a hit index within the tables, which Init checks before Play starts.
    /// </summary>
    bool IsSpecial => _rewards[_hitIdx].limited > 0 || _valueUpList[_hitIdx] == 1;

    public override bool isLoadDone() => _seq != RouletteSeq.kSeqLoadWait;
    public override bool isCasinoFinish() => _seq == RouletteSeq.kSeqEnd;

    public override void Init(
        QuestDigest? quest, CasinoType casinoType, RouletteType rouletteType, int hitIdx,
        int[]? payOut, int valueUpRate, int[]? valueUpList, int[]? tableRate, int[]? limitedNum)
    {
        (_casinoType, _rouletteType, _hitIdx, _valueUpRate) = (casinoType, rouletteType, hitIdx, valueUpRate);
        (_payOutBefore, _valueUpList, _limitedNum) = (Padded(payOut), Padded(valueUpList), Padded(limitedNum));
        // A missing or short table is filled up with zeros, so it is replaced as a whole by the
        // built-in one, as is a table with a prize that has no slot.
        _tableRate = Padded(tableRate) is var slots && !slots.Contains(0) ? slots : BuiltInSlots;
        _rewards = (IsMini ? DataManager.casino.casino_data.casino_roulette : quest?.casino_reward?.Of(rouletteType)) ?? [];
        CasinoRaceManager.s_bRPMaxDialogDisp = false;
        // Without a wheel to show, the prize is among the presents all the same.
        if (_rewards.Length < _iconNum || (uint)hitIdx >= _iconNum)
        {
            // With this state isLoadDone and isCasinoFinish are both true, and Play doesn't start.
            // The cast to uint above turns a negative index into a huge one, so a single test
            // covers both ends.
            _seq = RouletteSeq.kSeqEnd;
            return;
        }
        // The count already holds this draw, but the wheel must show the stock before it. With 5
        // of 5 paid out, it becomes 4, and the prize won is shown as 1/5 instead of sold out.
        _payOutBefore[hitIdx] = Math.Max(_payOutBefore[hitIdx] - 1, 0);
        (_dealer, _spin) = (new(casinoType, _nullCutIn), new(_tableRate, hitIdx));
        SoundManager.GetBgmPlayer().Play("BGM_ROULETTE");
        StartRoutine(Play());

        // Gives exactly _iconNum entries: null becomes zeros, a short list gets zeros at its end,
        // and a long one is cut. The result is a new array, so Init can change it without touching
        // the caller's.
        static int[] Padded(int[]? values) => [.. Enumerable.Range(0, _iconNum).Select((values ?? []).ElementAtOrDefault)];
    }

    protected override void OnEnable() => _flick.Listen(this);

    IEnumerator Play()
    {
        // The step moves on only when its routine has ended.
        for (; _seq != RouletteSeq.kSeqEnd; _seq++)
            yield return _seq switch
            {
                RouletteSeq.kSeqLoadWait => Load(),
                RouletteSeq.kSeqMiniRouletteEff => ShowEntrance(),
                RouletteSeq.kSeqStartWait => WaitForFlick(),
                RouletteSeq.kSeqRoulette => Turn(),
                RouletteSeq.kSeqStopWait => SlowDown(),
                _ => ShowReward(),
            };
    }

    /// <summary>
    /// Only the mini roulette loads a guest and shows the skip button.
    /// </summary>
    IEnumerator Load()
    {
        var guest = IsMini ? new AssetWait<Texture>(CasinoDealer.Figures, "cha_2d_whole_00108") : null;
        setReward();
        yield return _dealer.Load(_dealerTexture, _background);
        yield return guest;
        var (size, words) = _casinoType == CasinoType.Preson ? (780, "試試手氣吧！") : (640, "最豐盛的期待！");
        _dealerTexture.SetSize(size, size);
        (_dealerWords.Text, _buttonSkip.Object.Active, _guest) = (words, IsMini, guest?.Asset);
    }

    IEnumerator ShowEntrance()
    {
        yield return Wait.For(SequenceManager.IsTransitionStateNone);
        if (!IsMini)
            yield break;
        var entrance = Resources.Instantiate<CasinoMiniRouletteStart>("2D/Prefab/CasinoResult/Panel_Roulette_Chance_CutIn", _nullEffect)!;
        entrance.SetTexture(_guest);
        entrance.dispStart();
        yield return Wait.For(entrance.isInDealer);
        var title = Resources.Instantiate<CasinoMiniRouletteTitle>("2D/Prefab/CasinoResult/Panel_MiniRouletteTitle", _nullEffect)!;
        title.dispStart();
        yield return Wait.Seconds(TitleSeconds);
        entrance.hideStart();
        title.hideStart();
        // Both must have left the screen before their objects are destroyed.
        yield return Wait.For(() => entrance.isFinish() && title.isFinish());
        entrance.Object.Destroy();
        title.Object.Destroy();
    }

    IEnumerator WaitForFlick()
    {
        _rotationArrow.Active = _flickAreas.Active = true;
        for (var time = 0f; time <= StartsByItself && !_spin.IsStarted && !_spin.IsSkipped; time += Time.Delta)
        {
            // Kept off for the first half second, so that a tap meant for something before doesn't
            // skip.
            _buttonSkip.IsEnabled = time > SkipArmedAfter;
            yield return null;
        }
        // After a flick this changes nothing, because a started spin ignores another start. It is
        // needed when the time ran out or on a skip, since the spin doesn't advance unstarted.
        _spin.Start(RouletteSpin._firstSpeedMiddle);
        (_rotationArrow.Active, _flickAreas.Active, _buttonSkip.IsEnabled) = (false, false, true);
    }

    IEnumerator Turn()
    {
        _startEffect.Active = true;
        // A skip also ends this loop, as the spin then counts as slowing.
        while (!_spin.IsSlowing)
        {
            TurnWheel();
            yield return null;
        }
        _startEffect.Active = false;
    }

    IEnumerator SlowDown()
    {
        // About half of the special prizes get a cut-in.
        var cutsIn = IsSpecial && Rng.Range(0, 100) < 50;
        while (!_spin.IsStopped)
        {
            TurnWheel();
            // Can only hide the button, so it stays hidden outside the mini roulette. At the
            // middle speed the cut-in is due at a rate of 0.92, so the button goes once the rate
            // passes 0.82.
            _buttonSkip.Object.Active &= _spin.Suspense <= -SkipEndsBefore;
            if (cutsIn && !_spin.IsSkipped && _spin.Suspense > 0)
            {
                // Cleared first, so that the dealer cuts in once. The cut-in is a routine of its
                // own and the wheel turns on meanwhile.
                cutsIn = false;
                StartRoutine(_dealer.CutIn());
            }
            yield return null;
        }
        yield return Rest();
    }

    IEnumerator Rest()
    {
        // Uncovers the page again after a skip.
        _pageFader.PlayReverse();
        Sfx.Play("SE_ROULETTE_STOP");
        (_pointerBounce.Enabled, _buttonSkip.Object.Active, _boardEffect.Active) = (false, false, true);
        _rows[_hitIdx].ShowWon(true);
        _startEffect.Active = _limitedGetEffect.Active = IsSpecial;
        if (_startEffect.Active)
            _dealer.Congratulate();
        yield return Wait.Seconds(RestSeconds);
        _boardEffect.Active = false;
        _rows[_hitIdx].ShowWon(false);
    }

    IEnumerator ShowReward()
    {
        var (reward, effect) = (_rewards[_hitIdx], PanelGetItem.Create(_nullEffect, PanelGetItem.Type.Get1, isMultiple: false)!);
        // A prize of 100 with a rate of 3 shows 300.
        var count = reward.val * (_valueUpList[_hitIdx] == 1 ? _valueUpRate : 1);
        effect.InitEffect(new ItemDetail { type = reward.type, id = reward.id, val = count }, "獎勵已經送到禮物箱囉！");
        effect.SetEffect();
        // The panel may be gone before it reports its end; without the first test the wait would
        // ask a destroyed object.
        yield return Wait.For(() => !effect || effect.IsEffectEnd());
    }

    bool OnFlick(string side, Vector2 way)
    {
        // Only the part of the stroke along the side's direction counts. On "SlideRight", (3, -60)
        // gives 60 pixels and the highest speed; a stroke the other way gives -60 and the lowest,
        // still clockwise.
        var along = Vector2.Dot(way, FlickSides[side]);
        if (MathF.Abs(along) <= CasinoFlick.LeastPixels)
            return false;
        _spin.Start(RouletteSpin.SpeedOf((int)along));
        return true;
    }

    void OnClickSkip()
    {
        // The wheel isn't skipped yet; that is left to endFade.
        _pageFader.PlayForward();
        _buttonSkip.Object.Active = false;
        Sfx.Play("SE_FIX");
    }

    /// <summary>
    /// The fader also runs back in Rest, and that must not count as a skip.
    /// </summary>
    void endFade() => _spin.IsSkipped |= _pageFader.Direction == TweenDirection.Forward;
}
