/*
 * Plays the results of a vortex battle step by step: points, then boxes, then soul pieces, each
 * only if something was won. Open shows one step's panel at a time, and StepEnd waits for it and
 * for the band. New cards from the points or first rewards interrupt the sequence with the reward
 * scene; if soul pieces are still due, that scene returns here with SeqStartMode set to
 * TemmaGauge, which skips what was already shown. New boss cards come last, otherwise the scene
 * named in RewardFinishNextSceneName follows.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>Shows what a vortex battle brought: points, boxes and soul pieces. New cards get their moment in the reward scene in between.</summary>
public sealed class SeqUzuReward : Component
{
    public enum StartMode { Point, TemmaGauge }

    public static string RewardFinishNextSceneName = "";
    public static StartMode SeqStartMode;

    [Ui] PanelGetUzuBand _getBand;
    [Ui] PanelGetUzuPoint _getPoint;
    [Ui] PanelGetUzuReward _getReward;
    [Ui] PanelGetUzuSoulEffect _soulEffect;
    [Ui] CardResourceManager _resourceManager;

    UzuResultStep? _step;
    UzuResultInfo _resultInfo;
    bool _isPoint, _isReward, _isSoulPiece;

    protected override void OnStart() => StartRoutine(Show());
    protected override void OnEnable() => Gestures.Listen(this, tap: Reward_OnFingerTap);

    IEnumerator Show()
    {
        _resultInfo = DataManager.Uzu.uzuResultInfo ?? new();
        var result = _resultInfo.uzu_result ??= new();
        (_isPoint, _isReward, _isSoulPiece) = (result.IsGetPoint(), result.IsGetReward(), result.IsGetSoulPiece());
        _getBand.Initialize();
        SequenceManager.FinishTransition();
        yield return Wait.For(SequenceManager.IsTransitionStateNone);
        // Skipped on a return from the reward scene, which would otherwise show the points and
        // boxes twice.
        if (SeqStartMode == StartMode.Point)
        {
            // Kept in the result for SceneChange, which needs the boss cards at the very end,
            // after a possible detour.
            _resultInfo.TemmaCardInfoList = RewardManager.GetListWithIndex(result.GetBossArcana());
            _getBand.ShowBand();
            if (_isPoint)
                yield return StartPoint();
            if (_isReward)
                yield return StartBox();
            if (_isReward && Presents(RewardManager.GetListWithIndex(result.GetPointOrFirstArcana())))
            {
                // The reward scene comes back only if soul pieces remain to be shown; otherwise it
                // chooses its own destination.
                SeqReward.IsReturnUzuResult = _isSoulPiece;
                yield break;
            }
        }
        if (_isSoulPiece)
            yield return StartSoulPiece();
        SceneChange();
    }

    IEnumerator StartPoint()
    {
        // The points panel is told whether it is the last result, which is so when neither boxes
        // nor soul pieces follow.
        Open(_getPoint).Initialize(_resourceManager, _getBand, _resultInfo, isResultLast: !_isReward && !_isSoulPiece);
        yield return StepEnd;
    }

    IEnumerator StartBox()
    {
        Open(_getReward).Initialize(_getBand, _resultInfo.uzu_result!);
        yield return StepEnd;
    }

    IEnumerator StartSoulPiece()
    {
        _getBand.DismissBand();
        Open(_soulEffect).Initialize(_resourceManager, _resultInfo);
        yield return StepEnd;
    }

    void SceneChange()
    {
        if (!Presents(_resultInfo.TemmaCardInfoList))
            SequenceManager.ChangeSequence(RewardFinishNextSceneName, TransitionType.FadeWait);
    }

    /// <summary>
    /// Builds a new wait at each use, and its condition reads _step, so a step must be opened
    /// before this is asked for.
    /// </summary>
    Wait StepEnd => Wait.For(() => _step!.IsFinished && !_getBand.IsAnimationPlay);

    T Open<T>(T step) where T : UzuResultStep
    {
        // The previous panel is hidden first, and taps go to the new one from now on.
        _step?.Object.Active = false;
        (_step, step.Object.Active) = (step, true);
        return step;
    }

    /// <summary>Goes to the reward scene if one of the cards is new. Whatever else the battle has queued for it is dropped.</summary>
    static bool Presents(List<ArcanaInfo>? cards)
    {
        // The known cards must be loaded before any card can be tested against them.
        RewardManager.LoadAlreadyCardList();
        RewardManager.ClearNewCardList();
        // No list, an empty list and a list of known cards all answer false, and the caller goes
        // on by itself.
        if (cards?.Exists(RewardManager.IsNewByAlreadyCardList) != true)
            return false;
        RewardManager.CreateNewCardList();
        // One new card is enough to send the whole list, including the cards already known.
        cards.ForEach(RewardManager.AddCardList);
        return SequenceManager.ChangeSequence("Reward");
    }

    /// <summary>
    /// Each step decides what a tap does; before the first one is opened, taps are lost.
    /// </summary>
    void Reward_OnFingerTap(int finger, Vector2 position) => _step?.TapScreen();
}
