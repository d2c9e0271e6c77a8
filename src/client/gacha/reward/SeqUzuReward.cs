/*
 * Plays the result of a vortex battle as a routine of steps: points, then rewards, then soul
 * pieces. Show opens one step panel at a time and waits on StepEnd before it goes on, while taps
 * are passed to the current step. New cards lead to the reward scene by way of Presents; otherwise
 * the routine ends by changing to RewardFinishNextSceneName. That name and SeqStartMode are static
 * and must be set before the routine reads them.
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

    protected override void OnStart() => StartRoutine(Show(DataManager.Uzu.uzuResultInfo ?? new()));
    protected override void OnEnable() => Gestures.Listen(this, tap: Reward_OnFingerTap);

    IEnumerator Show(UzuResultInfo resultInfo)
    {
        var result = resultInfo.uzu_result ?? new();
        var (isPoint, isReward, isSoulPiece) = (result.IsGetPoint(), result.IsGetReward(), result.IsGetSoulPiece());
        _getBand.Initialize();
        SequenceManager.FinishTransition();
        yield return Wait.For(SequenceManager.IsTransitionStateNone);
        // In the other mode points and rewards are skipped, and the card list already held by
        // resultInfo is used at the end.
        if (SeqStartMode == StartMode.Point)
        {
            resultInfo.TemmaCardInfoList = RewardManager.GetListWithIndex(result.GetBossArcana());
            _getBand.ShowBand();
            if (isPoint)
            {
                Open(_getPoint).Initialize(_resourceManager, _getBand, resultInfo, isResultLast: !isReward && !isSoulPiece);
                yield return StepEnd;
            }
            if (isReward)
            {
                Open(_getReward).Initialize(_getBand, result);
                yield return StepEnd;
                if (Presents(RewardManager.GetListWithIndex(result.GetPointOrFirstArcana())))
                {
                    // The routine stops here, before the soul pieces are shown, so the flag
                    // records whether they are still outstanding.
                    SeqReward.IsReturnUzuResult = isSoulPiece;
                    yield break;
                }
            }
        }
        if (isSoulPiece)
        {
            _getBand.DismissBand();
            Open(_soulEffect).Initialize(_resourceManager, resultInfo);
            yield return StepEnd;
        }
        if (!Presents(resultInfo.TemmaCardInfoList))
            SequenceManager.ChangeSequence(RewardFinishNextSceneName, TransitionType.FadeWait);
    }

    /// <summary>
    /// The condition reads _step afresh on each check, so Open must have set it before. The band's
    /// animation has to end too, or the next step would cut into it.
    /// </summary>
    Wait StepEnd => Wait.For(() => _step!.IsFinished && !_getBand.IsAnimationPlay);

    T Open<T>(T step) where T : UzuResultStep
    {
        // The previous step is hidden first, so that only one is visible. On the first call there
        // is none.
        _step?.Object.Active = false;
        (_step, step.Object.Active) = (step, true);
        return step;
    }

    /// <summary>Goes to the reward scene if one of the cards is new. Whatever else the battle has queued for it is dropped.</summary>
    static bool Presents(List<ArcanaInfo>? cards)
    {
        RewardManager.LoadAlreadyCardList();
        RewardManager.ClearNewCardList();
        // A null or empty list counts as nothing new. One new card is enough to queue the whole
        // list, known cards included.
        if (cards?.Exists(RewardManager.IsNewByAlreadyCardList) != true)
            return false;
        RewardManager.CreateNewCardList();
        cards.ForEach(RewardManager.AddCardList);
        // If the change of scene is refused, the result is false and Show carries on as if no card
        // were new.
        return SequenceManager.ChangeSequence("Reward");
    }

    void Reward_OnFingerTap(int finger, Vector2 position) => _step?.TapScreen();
}
