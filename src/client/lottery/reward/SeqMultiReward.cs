/*
 * Plays the opening of a battle's treasure boxes and may send the player through the reward scene
 * halfway. Show drives it all: on a first visit the closed boxes open, and if special cards are
 * left in the batch it changes to the "Reward" scene and stops. Coming back, it recognises that
 * scene by the last sequence name and goes straight to the open boxes, a tap and the map. An empty
 * treasure passes directly to the map.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>Opens the treasure of a total war's battle. Special cards among it get their moment in the reward scene, which then leads back here.</summary>
public sealed class SeqMultiReward : Component
{
    [Ui] PanelMultiTreasure _panelMultiTreasure;

    bool _isTouched;

    protected override void OnStart() => StartRoutine(Show(DataManager.reward._itemDetailList));

    IEnumerator Show(List<ItemDetail> treasure)
    {
        var isOpened = SequenceManager.GetLastSequenceName() == "Reward";
        // A return from the reward scene skips this block, since the boxes were already opened and
        // the cards already shown.
        if (treasure.Count > 0 && !isOpened)
        {
            yield return StartBox01();
            if (KeepSpecialCards(treasure))
            {
                SequenceManager.ChangeSequence("Reward");
                yield break;
            }
            RewardManager.ClearNewCardList();
            // No special card is left to present, but other special contents may still exist, so
            // the open boxes are shown without the detour.
            isOpened = treasure.Exists(static item => item.special);
        }
        if (treasure.Count > 0 && isOpened)
            yield return StartBox02();
        if (treasure.Count > 0)
            yield return StartTouch();
        SequenceManager.FinishTransition();
        yield return Wait.For(SequenceManager.IsTransitionStateNone);
        SequenceManager.ChangeSequence("Map", TransitionType.Fade);
    }

    /// <summary>The boxes open.</summary>
    IEnumerator StartBox01()
    {
        _panelMultiTreasure.Initialize(isSpecial: false);
        yield return Wait.For(_panelMultiTreasure.IsAnimationEnd);
    }

    /// <summary>They stand open, with their special contents.</summary>
    IEnumerator StartBox02()
    {
        _panelMultiTreasure.Initialize(isSpecial: true);
        yield return Wait.For(_panelMultiTreasure.IsTextureReady);
        SequenceManager.FinishTransition();
        _panelMultiTreasure.FinishFade();
        yield return Wait.For(_panelMultiTreasure.IsAnimationEnd);
    }

    /// <returns>Whether any card is left in the batch.</returns>
    static bool KeepSpecialCards(List<ItemDetail> treasure)
    {
        // A card stays only if the treasure holds a special item of a card type with the same ID,
        // so ordinary cards don't get a reward scene.
        RewardManager._lastGetCardList?.RemoveAll(card => !treasure.Exists(item => item.special && item.isCardType() && item.id == card.ID));
        return !RewardManager.IsCardListEmpty() && RewardManager.GetCardListNum() > 0;
    }

    IEnumerator StartTouch()
    {
        // Reset here so that a tap made while the boxes were still moving doesn't count as the
        // answer to the prompt.
        _isTouched = false;
        SequenceManager.ShowTouchPlease(true);
        yield return Wait.For(() => _isTouched);
        Sfx.Play("SE_FIX");
        SequenceManager.ShowTouchPlease(false);
    }

    void Reward_OnFingerTap(int finger, Vector2 position) => _isTouched = true;

    protected override void OnEnable() => Gestures.Listen(this, tap: Reward_OnFingerTap);
}
