/*
 * Moves a mission row by routines and a tween. A new row goes from SetReady through BringIn to
 * Stay, while a claimed one goes through Leave to EffectEnd and remains there until SetMission
 * puts it back by ResetMotion. The row never places itself in the list: it changes its gap, its
 * strip's scale and the sideways offset of its root, and the list reads Height. The list's
 * routines poll the state to learn when a movement is over.
 */
using System.Numerics;

namespace Veylorn;

// How a row comes, goes and opens. The list reads its height in every frame and moves the rows below.
public sealed partial class MissionListItem
{
    public const float GrowSeconds = 0.2f;

    const float Pitch = 104, SlideSeconds = 0.3f, Outside = 900;

    /// <summary>The strip begins under the row's lower edge.</summary>
    const float DetailOverlap = 10;

    enum ItemState { Stay, NewItem, Moving, EffectEnd }

    [Ui] SceneObject _itemRoot;
    [Ui] Widget _dummyObj;
    [Ui] Tween _tweenTarget;
    [Ui] ParticleSystem _particle;

    ItemState _state;
    bool _isDetailOpen, _isInsidePanel;

    /// <summary>How much of its room the row takes, from 0 to 1.</summary>
    float _gap = 1;

    /// <summary>
    /// With the strip's scale at 0 a full row takes 104; at 1, with a strip of 75, it takes 104 +
    /// (75 - 10) = 169. The gap scales both parts, so a leaving row shrinks to 0 even while its
    /// strip is open.
    /// </summary>
    public float Height => _gap * (Pitch + _tweenTarget.Object.LocalScale.Y * (_detailWindow.Height - DetailOverlap));

    public bool IsNewItem => _state == ItemState.NewItem;
    public bool IsItemReady => _state == ItemState.Stay;
    public bool IsEffectEnd => _state == ItemState.EffectEnd;

    /// <summary>It waits unseen for <see cref="BringIn"/>.</summary>
    public void SetReady()
    {
        (_state, _itemRoot.Active) = (ItemState.NewItem, false);
        SetGap(0);
    }

    public void BringIn(bool playSE) => StartRoutine(SlideIn(playSE));

    public void Leave(bool withEffect) => StartRoutine(SlideOut(withEffect));

    public void ShowItem()
    {
        if (_clearState == ClearState.Active)
            SelectItem(open: true);
        else
            _parentPanel.OnSelectMission(this, open: true, help: "");
    }

    public void CloseDetail()
    {
        // The list isn't told, since it calls this itself while another row opens; a call back to
        // OnSelectMission would close that very row.
        if (_isDetailOpen)
            _tweenTarget.PlayReverse();
        _isDetailOpen = false;
    }

    void SelectItem(bool open)
    {
        _isDetailOpen = open;
        _tweenTarget.Object.Active = true;
        _tweenTarget.Play(open ? TweenDirection.Forward : TweenDirection.Reverse);
        _parentPanel.OnSelectMission(this, open, Mission.help);
    }

    /// <summary>A row that is scrolled away closes, and the mascot goes. One that opens out of view is on its way in.</summary>
    void CloseOutOfView()
    {
        (var wasInside, _isInsidePanel) = (_isInsidePanel, _isDetailOpen && _parentPanel.IsInView(this));
        if (_isDetailOpen && wasInside && !_isInsidePanel)
            SelectItem(open: false);
    }

    /// <summary>
    /// The strip is switched off only after it has folded, so that the folding can be seen.
    /// </summary>
    void OnFinishTweenDetail() => _tweenTarget.Object.Active = _isDetailOpen;

    void ResetMotion()
    {
        // Routines stop first, or a slide still under way would overwrite the values set here in
        // its next step.
        StopAllRoutines();
        (_state, _itemRoot.Active, _itemRoot.LocalX) = (ItemState.Stay, true, 0);
        SetGap(1);
        ResetDetail();
    }

    void ResetDetail()
    {
        _isDetailOpen = false;
        _tweenTarget.PlayReverse();
        _tweenTarget.Finish();
        _tweenTarget.Object.Active = false;
    }

    void SetGap(float gap) => (_gap, _dummyObj.Height) = (gap, (int)(gap * Pitch));

    /// <summary>
    /// Room comes first: the rows below move away before the row itself slides in from -900 to 0.
    /// </summary>
    IEnumerator SlideIn(bool playSE)
    {
        _state = ItemState.Moving;
        yield return Over(GrowSeconds, SetGap);
        _itemRoot.Active = true;
        yield return Over(SlideSeconds, share => _itemRoot.LocalX = -Outside * (1 - Curve.Out.At(share)));
        if (playSE)
            Sfx.Play("SE_MISSION_CLEAR");
        _particle.Play();
        _state = ItemState.Stay;
    }

    IEnumerator SlideOut(bool withEffect)
    {
        _state = ItemState.Moving;
        if (withEffect)
        {
            Sfx.Play("SE_MISSION_CLEAR");
            yield return Wait.RealSeconds(_parentPanel.SetClearEffect(Object.FromLocal(new Vector3(0, -Pitch / 2, 0))));
            yield return Over(SlideSeconds, share => _itemRoot.LocalX = Outside * Curve.In.At(share));
        }
        // The row is hidden before its room closes. EffectEnd comes last, because the claim waits
        // for it before it rebuilds the list.
        _itemRoot.Active = false;
        yield return Over(GrowSeconds, share => SetGap(1 - share));
        _state = ItemState.EffectEnd;
    }

    /// <summary>
    /// The call after the loop makes sure that the end value is reached whatever the frame times.
    /// Over 0.2 s with frames of 0.15 s, show gets 0, 0.75 and 1.
    /// </summary>
    static IEnumerator Over(float seconds, Action<float> show)
    {
        for (var passed = 0f; passed < seconds; passed += Time.RealDelta)
        {
            show(passed / seconds);
            yield return null;
        }
        show(1);
    }
}
