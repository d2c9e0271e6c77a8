namespace Veylorn;

/// <summary>One of the things that a <see cref="FriendSwitchInfo"/> shows.</summary>
public sealed class FriendSwitchInfoItem : Component
{
    [Ui] Tween _tweenScale;
    [Ui] Label _text;
    [Ui] SceneObject[] _decoObjs;

    bool _isPlayTween;

    /// <param name="text">None when the player lacks the thing.</param>
    public void SetMessage(string? text)
    {
        _text.Text = text ?? "";
        foreach (var decoration in _decoObjs)
            decoration.Active = text is not null;
    }

    public Wait PlayTweenIn() => Play(_tweenScale.PlayForward);
    public Wait PlayTweenOut() => Play(_tweenScale.PlayReverse);

    Wait Play(Action start)
    {
        _isPlayTween = true;
        start();
        return Wait.For(() => !_isPlayTween);
    }

    void FinishTween() => _isPlayTween = false;
}
