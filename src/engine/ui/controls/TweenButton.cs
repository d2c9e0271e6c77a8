namespace Veylorn.Engine;

/// <summary>A button that plays the tweens of another object: forward at one tap, back at the next.</summary>
public class TweenButton : Button
{
    /// <summary>Whose tweens it plays; its own object's unless set.</summary>
    public SceneObject? Plays { get; set; }

    /// <summary>The last tap played them forward.</summary>
    public bool IsForward { get; private set; }

    public void Play(bool forward)
    {
        IsForward = forward;
        foreach (var component in (Plays ? Plays : Object).Components)
            if (component is Tween tween)
                tween.Play(forward ? TweenDirection.Forward : TweenDirection.Reverse);
    }

    public override void Click()
    {
        if (IsEnabled && IsLive)
            Play(!IsForward);
        base.Click();
    }
}
