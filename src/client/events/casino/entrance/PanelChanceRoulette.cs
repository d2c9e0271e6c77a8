using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>The points for the mini roulette in eight segments. At the entrance it is the button that spins it; in a game it only fills.</summary>
public sealed class PanelChanceRoulette : Component
{
    public enum CreateType { Button, Icon }

    const int _gageNum = 8, PresentsNeeded = 10;
    const float _gaugeAnimTime = 1;

    [Ui] Sprite[] _gaugeFill;
    [Ui] Tween[] _gaugeFillAnimation;
    [Ui] ClipPlayer _rouletteIconAnimaton;
    [Ui] ParticleSystem _growUpEffect;
    [Ui] Collider _button;

    readonly ScreenDialog _commonDialog;
    PanelMiniRouletteCheckWindow? _rouletteCheckWindow;
    SceneObject? _parent;
    string _callbackFunction = "";
    float _currentRate, _lastRate;
    int _lastRoulettePoint;
    bool _decide;

    public PanelChanceRoulette() => _commonDialog = new(this);

    static daCasino Store => DataManager.casino;

    public static PanelChanceRoulette Create(SceneObject holder) => Resources.Instantiate<PanelChanceRoulette>("2D/Prefab/CasinoResult/Roulette_Gauge", holder)!;

    /// <summary>It is full, and has been seen to be.</summary>
    public bool IsMiniRouletteGaugeMax() => _currentRate >= _gageNum && Store.IsGageMax();

    public bool IsRoulettePointChange() => Store.roulette_point != _lastRoulettePoint;
    public void SetButtonActive(bool active) => _button.Enabled = active;
    public void ClearMiniRouletteWindow() => _rouletteCheckWindow?.SetButtonEnabled(true);

    public void Initialize(SceneObject parent, CreateType type)
    {
        (_parent, _lastRoulettePoint) = (parent, Store.roulette_point);
        Show(Store.GetRouletteGageNum());
        SetButtonActive(type == CreateType.Button);
    }

    public void UpdateGauge() => UpdateGauge(_parent, "", isAnimation: true);

    /// <param name="function">What the parent hears when the new value is shown; empty for nothing.</param>
    public void UpdateGauge(SceneObject? parent, string function, bool isAnimation)
    {
        (_parent, _callbackFunction) = (parent, function);
        if (!IsRoulettePointChange())
        {
            AnimationEnd();
            return;
        }
        (_lastRoulettePoint, _lastRate) = (Store.roulette_point, _currentRate);
        StopAllRoutines();
        Sfx.Play(isAnimation ? "SE_HOUSHU_OPEN_01" : "SE_FIX");
        if (isAnimation)
            StartRoutine(AnimationLoop(Store.GetRouletteGageNum()));
        else
            Arrive(Store.GetRouletteGageNum());
    }

    protected override void OnFrame()
    {
        if (IsMiniRouletteGaugeMax() && !_rouletteIconAnimaton.IsPlaying())
            _rouletteIconAnimaton.Play("Roulette_Gauge_full_eff_loop");
    }

    IEnumerator AnimationLoop(float rate)
    {
        _growUpEffect.Object.Active = true;
        _growUpEffect.Play();
        for (var time = 0f; time < _gaugeAnimTime; time += Time.Delta)
        {
            Show(float.Lerp(_lastRate, rate, time / _gaugeAnimTime));
            yield return null;
        }
        Arrive(rate);
    }

    void Arrive(float rate)
    {
        Show(rate);
        if ((int)rate > (int)_lastRate)
        {
            _gaugeFillAnimation[(int)rate - 1].Restart();
            if (Store.IsGageMax())
                _rouletteIconAnimaton.Play("Roulette_Gauge_full_eff_in");
        }
        AnimationEnd();
    }

    void AnimationEnd()
    {
        if (_callbackFunction != "")
            _parent?.Send(_callbackFunction);
    }

    void Show(float rate)
    {
        _currentRate = rate;
        for (var i = 0; i < _gageNum; i++)
            _gaugeFill[i].FillAmount = Math.Clamp(rate - i, 0, 1);
    }

    void GoRoulette()
    {
        if (_decide)
            return;
        _decide = true;
        Sfx.Play("SE_FIX");
        if (Store.IsGageMax())
        {
            _commonDialog.Confirm("迷你轉盤", "迷你轉盤的點數集滿了。\n請問要啟動迷你轉盤嗎？", "確定", "取消", OnOfferAnswered);
            return;
        }
        _rouletteCheckWindow = Resources.Instantiate<PanelMiniRouletteCheckWindow>(
            "2D/Prefab/CasinoResult/Panel_MiniRouletteCheckWindow", World.Find("Null_CommonWindow") ?? Object);
        _rouletteCheckWindow?.Initialize(Object);
    }

    void OnOfferAnswered(bool yes)
    {
        if (yes && DataManager.user.player?.IsAvailablePresentBox(PresentsNeeded) == false)
            _commonDialog.Ask($"{Red("禮物箱滿了！")}\n\n啟動迷你轉盤獲得禮物時\n較舊的道具有可能會被刪除。\n\n請問要在尚未整理禮物箱的情況下\n啟動迷你轉盤嗎？", "確定", "取消", Decide);
        else
            Decide(yes);
    }

    void Decide(bool spins)
    {
        _decide = spins && Store.IsGageMax();
        if (_decide)
            ExecMiniRoulette();
    }

    void ExecMiniRoulette() => this.Request(DataManager.accessor.startCasinoRoulette, result =>
    {
        if (result != DP_RESULT.OK || Store.casino_data.lot_data is not { } drawn)
        {
            _commonDialog.Tell("有新的遊戲資訊可以更新\n為了進行遊戲更新，將終止遊戲\n\n請於標題畫面中，再次進入遊戲內",
                () => SequenceManager.ChangeSequence("TitleTop"), PanelCommonDialog.CautionTitlePrefab, "SE_FIX");
            return;
        }
        (SeqCasino.CurrentQuest, SeqCasino.HitRewardIdx, SeqCasino.RouletteType, SeqCasino.ValueUpRate) = (null, drawn.idx, RouletteType.ROULETTE_TYPE_MINI, 0);
        SeqCasino.ValueUpList = SeqCasino.RoulettePayOut = SeqCasino.TableRate = SeqCasino.LimitedNum = new int[CasinoResult.PocketNum];
        SeqCasino.Enter("Roulette", CasinoType.Normal);
    });

    void OnTapCheckOK() => _decide = false;
    void OnTapMiniRouletteReward() => _parent?.Send("OnTapMiniRouletteReward");
}
