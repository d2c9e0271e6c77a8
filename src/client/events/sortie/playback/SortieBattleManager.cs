/*
 * Plays back a sortie whose result has already been drawn. Initialize builds the interface, the
 * cut-ins and the field and must run before BattleCoroutine, which starts a state machine and
 * waits until it is through: opening words, one Clash for each entry of the cut-in order, closing
 * words, end. In a Clash the crowds charge, the hit shakes the field and throws enemies, and the
 * crowds fall back. A skip sets _clickSkipBtn, which the battle loop and the distance updates read
 * as they go.
 */
using System.Numerics;
using ORVO;
using Context = ORVO.FSM<Veylorn.SortieBattleManager>.Context;

namespace Veylorn;

/// <summary>Shows a sortie whose outcome is known: two crowds clash once for each link of the chain.</summary>
public sealed partial class SortieBattleManager : Component
{
    /// <summary>One clash. Times are seconds from its beginning, distances those of the crowds from the front line.</summary>
    sealed record ClashData(float _attackSeDelay, float _cutinDelay, float _attackTakeSec, float _attackDistance, float _fallOffTakeSec, float _fallOffDistance);

    const string Folder = "2D/Prefab/Sortie/", Din = "SE_GUNZEI";
    /// <summary>
    /// Beat is also the length of _clashInfo, which is indexed by the step modulo Beat; change them
    /// together.
    /// </summary>
    const int Beat = 5, LongestLowChain = 20, LongestNormalChain = 25;
    /// <summary>
    /// Strides that the crowds stand back before their entrance, seconds they take to close in, and
    /// seconds by which a picture follows its sound.
    /// </summary>
    const float EntranceDistance = 0.4f, EntranceSeconds = 0.5f, PictureLag = 0.08f;

    static readonly Curve _attackCurve = Curve.In, _fallOffCurve = Curve.Parse("0:1 1:0");
    static readonly ClashData _initClashInfo = new(0.45f, 0.2f, 0.5f, 1.6f, 0.35f, 2.2f), _lastClashInfo = new(0.85f, 0, 0.9f, 1.4f, 0.9f, 2.2f);

    /// <summary>By the step's number modulo 5. The last one draws back for the special step that follows.</summary>
    static readonly ClashData[] _clashInfo =
    [
        new(0.7f, 0, 0.75f, 1.5f, 0.5f, 2.3f),
        new(0.25f, 0, 0.3f, 1.65f, 0.3f, 2.1f),
        new(0.2f, 0, 0.25f, 1.65f, 0.3f, 2.1f),
        new(0.2f, 0, 0.25f, 1.65f, 0.3f, 2.1f),
        new(0.2f, 0, 0.25f, 1.65f, 0.45f, 2.4f),
    ];

    float _initProgress, _initDistance, _firstClashProgress, _forceUpdateFinishProgressValue, _battleStartSeDelaySec, _battleFinishSeDelaySec;
    bool _forceUpdateFinishProgress;
    /// <summary>Of a normal step, and of the first after a special one.</summary>
    Vector2 _attackAddProgress;
    /// <summary>Of a normal step and of a special one.</summary>
    Vector2 _vibrationSecList, _vibrationAmplitudeList, _chainSeDelaySecList;

    SortieCharaInfo[] _attendList = [];
    int[] _cutinOrderList = [];
    SeqSortie.IsSpChain IsSpChain = null!;
    SortieBattleUI _battleUI = null!;
    SortieBattleCutIn _cutIn = null!;
    SortieBattleNaviCutIn _naviCharaCutin = null!;
    FSM<SortieBattleManager>? _fsm;
    bool _isFinishBattle, _clickSkipBtn;

    int LastStep => _cutinOrderList.Length;

    public void Initialize(CharaTexManager texManager, int enemyCid, SortieCharaInfo[] attendList, int[] cutinOrderList, int naviCharaCid,
        SeqSortie.IsSpChain isSpChain, SceneObject nullBattleUI, SceneObject nullCutin, SceneObject nullTxtDamage, int bgId, int enemyNum)
    {
        (_attendList, _cutinOrderList, IsSpChain, _nullTxtDamage) = (attendList, cutinOrderList, isSpChain, nullTxtDamage);
        _battleUI = Resources.Instantiate<SortieBattleUI>(Folder + "SortieBattleUI", nullBattleUI)!;
        _battleUI.Initialize(OnClickSkipButton);
        _cutIn = Resources.Instantiate<SortieBattleCutIn>(Folder + "SortieBattleCutIn", nullCutin)!;
        _cutIn.Initialize(texManager, LastStep, isSpChain);
        _naviCharaCutin = Resources.Instantiate<SortieBattleNaviCutIn>(Folder + "SortieCharMessageCutIn", nullCutin)!;
        _naviCharaCutin.Initialize(texManager.GetBodyTexture(naviCharaCid));
        CreateField(texManager, enemyCid, bgId, enemyNum);
        // Goal and drawn value start equal, so the field opens in place without a glide.
        _trueProgress = _showProgress = _initProgress;
        // Zero seconds put the crowds in place at once; StateStartCutIn later brings them 0.4
        // strides nearer. The roots it moves exist only after CreateField.
        StartRoutine(DistanceUpdateCoroutine(_initDistance + EntranceDistance, 0, isLastFallOff: false));
    }

    public IEnumerator BattleCoroutine()
    {
        _isFinishBattle = false;
        (_fsm = new(this)).Run(StateStartCutIn);
        yield return Wait.For(() => _isFinishBattle);
    }

    public void OnClickSkipButton()
    {
        // The clash under way still runs to its end; then the loop goes straight to the last step,
        // and no more faces are announced.
        _clickSkipBtn = true;
        _cutIn.ForceStop();
        _naviCharaCutin.ForceStop();
        StartRoutine(_battleUI.CountUpCoroutine(LastStep));
    }

    // They hang under the scene's anchors, where the next play would find them.
    protected override void OnDestroy()
    {
        // The parts are null when the component goes before Initialize has run.
        foreach (var part in (Component?[])[_battleUI, _cutIn, _naviCharaCutin, .. _poolTxtDamageList])
            part?.Object.Destroy();
        // Ends the looping sound too when the scene closes in mid-battle, before StateBattleTest
        // can stop it.
        SoundManager.GetSePlayerNoMake()?.Stop(Din);
    }

    IEnumerator StateStartCutIn(Context context)
    {
        _battleUI.SkipButtonEnable(true);
        StartRoutine(DistanceUpdateCoroutine(_initDistance, EntranceSeconds, isLastFallOff: false));
        StartRoutine(PlaySeCoroutine("SE_BATTLE_START_02", _battleStartSeDelaySec));
        yield return _naviCharaCutin.CutinCoroutine(SortieTemporary.Instance.sortieInfo?.serif_entry ?? "", 0);
        context.Change(StateBattleTest);
    }

    IEnumerator StateBattleTest(Context context)
    {
        SoundManager.GetSePlayer().PlaySE(Din, 1, loop: true);
        Action<bool>[] hits = [EffectManager.GetLoopEffectCallback("Prefab/SE_All_Small_a", _nullHit), EffectManager.GetLoopEffectCallback("Prefab/SE_All_Large_a", _nullHit)];
        ChangeProgressValue(_firstClashProgress);
        for (var step = 1; step <= LastStep; step++)
        {
            // A skip during step 7 of 30 goes on with 30 alone. During the last step it repeats
            // nothing, because the loop has already passed its end.
            if (_clickSkipBtn)
                step = LastStep;
            yield return Clash(step, hits);
        }
        SoundManager.GetSePlayer().Stop(Din);
        context.Change(StateFinishCutIn);
    }

    IEnumerator Clash(int step, Action<bool>[] hits)
    {
        var (isLast, isSpecial) = (step == LastStep, IsSpChain(step, LastStep));
        // Picks the small or the large effect and, in the vectors of settings, X or Y.
        var size = isLast || isSpecial ? 1 : 0;
        // The order of the cases matters. In a chain of 18, step 17 takes the last entry, not
        // entry 2, because the special final step follows; in a chain of 2 that holds for step 1
        // as well, ahead of the opening clash.
        var clash = isLast ? _lastClashInfo
            : step == LastStep - 1 ? _clashInfo[Beat - 1]
            : step == 1 ? _initClashInfo
            : _clashInfo[step % Beat];
        if (!_clickSkipBtn)
            Announce(step, isSpecial, clash._cutinDelay, clash._cutinDelay + _chainSeDelaySecList[size]);
        StartRoutine(PlaySeCoroutine("SE_ATTACK_02", clash._attackSeDelay));

        StartRoutine(DistanceUpdateCoroutine(clash._attackDistance, clash._attackTakeSec, isLastFallOff: false));
        yield return MoveCrowds(_attackCurve, clash._attackTakeSec);

        // The effect loops from the contact until it is switched off after the fall back.
        hits[size](true);
        CameraVibration(_vibrationSecList[size], _vibrationAmplitudeList[size]);
        // Adds to the goal, not to the drawn value, which may still lag behind. Steps 1, 6, 11 and
        // so on take the Y part.
        ChangeProgressValue(isLast && _forceUpdateFinishProgress ? _forceUpdateFinishProgressValue : _trueProgress + _attackAddProgress[step % Beat == 1 ? 1 : 0]);
        // Must precede the fall back, so that MoveCrowds leaves the enemies just thrown alone.
        BlowOffUpTo(step);

        StartRoutine(DistanceUpdateCoroutine(clash._fallOffDistance, clash._fallOffTakeSec, isLast));
        yield return MoveCrowds(_fallOffCurve, clash._fallOffTakeSec);
        hits[size](false);
    }

    void Announce(int step, bool isSpecial, float cutinDelay, float countDelay)
    {
        // Steps count from 1. The entry is an index into _attendList, so the two lists must come
        // from the same draw.
        var chara = _attendList[_cutinOrderList[step - 1]];
        StartRoutine(PlaySeCoroutine(isSpecial ? "SE_CHARA_SLIDE_03" : "SE_CHARA_SLIDE_04", cutinDelay));
        _cutIn.StartRoutine(_cutIn.PlayCutIn(chara, step, cutinDelay + PictureLag));
        PlayChainCountSe(chara, isSpecial, countDelay);
        StartRoutine(PopUpChainCountCoroutine(step, isSpecial, countDelay + PictureLag));
    }

    IEnumerator StateFinishCutIn(Context context)
    {
        _battleUI.DisableAllUI();
        var sortie = SortieTemporary.Instance.sortieInfo ?? new();
        // Ends the pose loops, so the crowds stand still behind the closing words.
        _patternChangeTimeScale = 0;
        StartRoutine(PlaySeCoroutine("SE_BATTLE_FINISH_02", _battleFinishSeDelaySec));
        // Up to 20 links take the low words, 21 to 25 the normal ones, 26 and more the high ones.
        yield return _naviCharaCutin.CutinCoroutine(LastStep switch
        {
            <= LongestLowChain => sortie.serif_low,
            <= LongestNormalChain => sortie.serif_normal,
            _ => sortie.serif_high,
        }, 1);
        context.Change(StateEndLoop);
    }

    IEnumerator StateEndLoop(Context context)
    {
        // This method is no iterator: the flag is set at the call itself and releases
        // BattleCoroutine, while the machine idles on.
        _isFinishBattle = true;
        return context.Idling();
    }

    void PlayChainCountSe(SortieCharaInfo cutinChara, bool isSpChain, float delaySec)
    {
        // From 1 to 3, the last digit of the sound's name: a newcomer with a limit break gets 3, a
        // plain card 1.
        var strength = (cutinChara.isBelovedBonus || cutinChara.isNewComerBonus ? 2 : 1) + (cutinChara.cardInfo.limit_break > 0 ? 1 : 0);
        StartRoutine(PlaySeCoroutine((isSpChain ? "SE_SYUTSUGEKI_CHAIN_SPECIAL_0" : "SE_SYUTSUGEKI_CHAIN_0") + strength, delaySec));
    }

    static IEnumerator PlaySeCoroutine(string seName, float delaySec)
    {
        if (delaySec > 0)
            yield return Wait.Seconds(delaySec);
        Sfx.Play(seName);
    }

    IEnumerator PopUpChainCountCoroutine(int chainNum, bool isSpChain, float delaySec)
    {
        yield return Wait.Seconds(delaySec);
        _battleUI.PopUpChainCount(chainNum, isSpChain);
    }
}
