namespace Veylorn;

/// <summary>The fortune teller. She bobs out of sight when the page changes, and keeps out of it for a raid.</summary>
public sealed class LotteryCharacter : Component
{
    [Ui] Tween _baseTweenPos, _eventTweenPos;
    [Ui] SceneObject _effectObj;

    public bool StaysAside
    {
        get;
        set => PlayBaseTween(forward: field = value);
    }

    /// <param name="forward">Out of sight.</param>
    public void PlayBaseTween(bool forward) => _baseTweenPos.Play(forward ? TweenDirection.Forward : TweenDirection.Reverse);

    public void FinishMoveFortuneTeller()
    {
        if (_baseTweenPos.Direction == TweenDirection.Forward && !StaysAside)
            PlayBaseTween(forward: false);
    }

    /// <summary>Where she stands while she talks.</summary>
    public void SetEventDefaultPos() => _eventTweenPos.Rest(atEnd: false);

    public void PlayEventTween() => _eventTweenPos.PlayForward();
    public void SetEffectEnable(bool enable) => _effectObj.Active = enable;
}
