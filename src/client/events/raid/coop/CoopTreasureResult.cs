/*
 * Shows the boxes that a subclass has placed with AddBox, waits two seconds and then for a tap,
 * and chooses between two exits. The subclass must fill _rewardItemList before it adds boxes or
 * calls BringIn. Leave runs before either exit, so that it can prepare the data that the next
 * scene reads.
 */
namespace Veylorn;

/// <summary>The boxes of a raging boss open one after another. New cards then go on to their own scene; else it fades away.</summary>
public abstract class CoopTreasureResult : TappedScreen
{
    const float BoxDelay = 0.15f, OpeningSeconds = 2;

    [Ui] protected SceneObject _nullTreasure;
    [Ui] SceneObject _hideObjects;

    protected ItemDetail[] _rewardItemList = [];

    public bool isAlcana() => _rewardItemList.Any(item => item.isCardType());

    public void BringIn(Action? callbackAfterFadeOut, Action callbackAfterFadeIn) => StartRoutine(Run(callbackAfterFadeOut, callbackAfterFadeIn));

    /// <summary>The player has seen the boxes.</summary>
    protected abstract void Leave(bool toRewardScene);

    protected SceneObject AddBox(int index, int depth)
    {
        var box = Resources.Instantiate<ItemTreasureBox>("2D/Prefab/Common/Panel_TreasureBox", _nullTreasure)!;
        box.Get<Panel>()!.Depth = depth;
        box.Initialize(_rewardItemList[index], setBG: false, isUzu: false, rank: 0, isArcanaNameIndention: false);
        // Each box starts 0.15 seconds after the one before: index 0 at once, index 3 after 0.45.
        box.StartAnimation(BoxDelay * index, stopOnTap: false);
        return box.Object;
    }

    IEnumerator Run(Action? callbackAfterFadeOut, Action callbackAfterFadeIn)
    {
        SequenceManager.FinishTransition();
        yield return Wait.Seconds(OpeningSeconds);
        yield return Tapped();
        // Must precede the test below, which looks the card up in this list.
        RewardManager.LoadAlreadyCardList();
        // Among several rewards any card is enough. A single reward must be a card and also new,
        // so one known card just fades away. An empty list has no card and never reaches index 0.
        var toRewardScene = isAlcana() && (_rewardItemList.Length > 1 || RewardManager.IsNewByAlreadyCardList(_rewardItemList[0]));
        Leave(toRewardScene);
        if (toRewardScene)
        {
            SequenceManager.ChangeSequence("Reward");
            yield break;
        }
        callbackAfterFadeOut?.Invoke();
        yield return SequenceManager.Covered(TransitionType.Fade);
        // Hidden while the fade covers the screen, so the boxes aren't seen to vanish; the second
        // callback waits until the fade has cleared.
        _hideObjects.Active = false;
        yield return Wait.For(SequenceManager.IsTransitionStateNone);
        callbackAfterFadeIn();
        Object.Destroy();
    }
}
