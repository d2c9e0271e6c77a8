/*
 * Draws one gem, empty or filled. Initialize has to come first, since SetFillEffect acts on the
 * state it stores: a target gem is filled and animated, any other is left as it was.
 */
namespace Veylorn;

/// <summary>The gem of one quest in a character's story.</summary>
public sealed class ClearJemIcon : Component
{
    /// <summary>The target is the one that this clear fills.</summary>
    public enum IconState { Filled, Empty, Target, Max }
    public enum JemPosType { Left, Center, Right, Max }

    [Ui] Sprite _fillIcon, _iconBase;
    [Ui] SceneObject _nullEffect;
    [Ui] ClipPlayer _effectAnim;

    IconState _state;

    public void Initialize(IconState state, JemPosType posType)
    {
        (_state, _fillIcon.Enabled) = (state, state == IconState.Filled);
        // The fill lies one step above its base, so a centre gem takes 75 and 76, a side gem 70
        // and 71.
        _iconBase.Depth = posType == JemPosType.Center ? 75 : 70;
        _fillIcon.Depth = _iconBase.Depth + 1;
    }

    public void SetFillEffect()
    {
        if (_state != IconState.Target)
            return;
        _fillIcon.Enabled = _nullEffect.Active = true;
        _effectAnim.Play();
    }

    public bool isEffectDone() => !_effectAnim.IsPlaying();

    void PlaySE() => Sfx.Play("SE_CHARA_QUEST_CLEAR");
}
