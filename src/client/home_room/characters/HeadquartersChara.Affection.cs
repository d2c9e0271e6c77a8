/*
 * Lets a heart or a present break into what a resident is doing, and brings the resident back
 * afterwards. The Check methods test whether a tap may count and pass it to the manager; the Exec
 * methods store what the routine needs and switch the state through Interrupt, which remembers the
 * state to return to. BelovedRoutine runs by time and by the level panel, ItemPresentRoutine until
 * EndItemPresentAction is called. The reaction to a present runs beside it as a routine of its
 * own.
 */
using System.Numerics;

namespace Veylorn;

// How a resident takes a heart or a present.
public sealed partial class HeadquartersChara
{
    const float BelovedSeconds = 2.5f, AfterPresentSeconds = 0.5f;

    /// <summary>High above the room, where only the present panel's camera looks.</summary>
    static readonly Vector3 PresentPlace = new(0, 100, 0);

    Action? _belovedCallback;
    int _preLv, _newLv;
    bool _itemPresentEnd, _itemPresentWaiting;

    public void ExecBelovedAction(int prelv, int newlv, Action? callback)
    {
        (_preLv, _newLv, _belovedCallback) = (prelv, newlv, callback);
        Interrupt(State.Beloved);
    }

    public void ExecItemPresentAction()
    {
        // Cleared before the state changes; an end flag left from the last present would finish
        // the new one at once.
        _itemPresentWaiting = _itemPresentEnd = false;
        Interrupt(State.ItemPresent);
    }

    /// <summary>
    /// Only raises the flag. ItemPresentRoutine sees it, puts the resident back and leaves the
    /// state.
    /// </summary>
    public void EndItemPresentAction() => _itemPresentEnd = true;

    /// <param name="fav">The present is a welcome one.</param>
    public void PlayItemPresentAnim(bool fav, Action callback) => StartRoutine(ItemPresentAnimRoutine(fav, callback));

    /// <param name="icon">The tap met the wish, not the body: that goes before a neighbour's body.</param>
    public bool CheckPresentAction(bool icon)
    {
        if (!Seq.CanCharaAction() || !Seq.IsPresentMode() || !CanAction())
            return false;
        _manager.ExecItemPresentAction(Index, icon);
        return true;
    }

    public bool CheckBelovedAction()
    {
        if (!Seq.CanCharaAction() || !HasHeart || !CanAction())
            return false;
        _manager.ExecBelovedAction(Index);
        return true;
    }

    /// <summary>A gesture is not taken up again afterwards.</summary>
    void Interrupt(State next)
    {
        // Read before Next, which replaces the current state.
        _preState = _stateMachine.Current is State.StayAction or State.TapAction ? State.Stay : _stateMachine.Current;
        _stateMachine.Next(next);
    }

    IEnumerator BelovedRoutine()
    {
        CrossFade(MOTION.BelovedAction);
        DestroyActionIcon();
        // Shows the levels gained: from 12 to 15 it is 3.
        CreateBelovedPlacardS(_newLv - _preLv);
        var (effect, toPlayer) = (CreateBelovedEffect(sizeL: true), ToCamera);
        // Turns the resident towards the player for 2.5 seconds; the direction was read once,
        // before the loop.
        for (var left = BelovedSeconds; left > 0; left -= Time.Delta)
        {
            LookTgtDirection(QuickTurn, toPlayer);
            yield return null;
        }
        effect?.Destroy();
        // The callback and the return to the earlier state wait until this panel's routine is
        // over.
        yield return HeadquartersManager.Instance!.PanelLvUpBeloved(Cid, _preLv, _newLv);
        _belovedCallback?.Invoke();
        _stateMachine.Next(_preState);
    }

    IEnumerator ItemPresentRoutine()
    {
        // Kept in locals because the resident is moved to PresentPlace for the present and has to
        // return to this very spot.
        var (position, rotation) = (Object.Position, Object.Rotation);
        (_activeType, _stopCount) = (ActiveType.Free, 0);
        SetAnimSpeed(1);
        PlayPartice();
        ForcePlay(MOTION.Idle);
        (Object.Position, Object.Rotation, _itemPresentWaiting) = (PresentPlace, Quaternion.Identity, true);
        // Holds the resident there for as long as the present takes; there is no time limit.
        yield return Wait.For(() => _itemPresentEnd);
        (Object.Position, Object.Rotation, _itemPresentWaiting) = (position, rotation, false);
        ForcePlay(IdleMotion);
        _stateMachine.Next(_preState);
    }

    IEnumerator ItemPresentAnimRoutine(bool fav, Action callback)
    {
        // A welcome present picks from the B motions and gets the large effect, any other from the
        // A motions with the small one. The seconds returned set how long to wait.
        var seconds = fav ? PlayOneOf(MOTION.ItemActionB, ReactionBMotionNum) : PlayOneOf(MOTION.ItemActionA, ReactionAMotionNum);
        var effect = CreateBelovedEffect(sizeL: fav);
        yield return Wait.Seconds(seconds + AfterPresentSeconds);
        effect?.Destroy();
        callback();
    }

    /// <summary>
    /// Also plays the sound. The result can be null, so both callers destroy it with a null check.
    /// </summary>
    SceneObject? CreateBelovedEffect(bool sizeL)
    {
        Sfx.Play("SE_SHINAIDO_UP_01");
        var effect = Resources.Instantiate<ParticleSystem>("Effect/Prefab/" + (sizeL ? "Headquarters_Eff_01L" : "Headquarters_Eff_01S"), Object)?.Object;
        effect?.SetLayer(Layers.Of("Effect"));
        return effect;
    }
}
