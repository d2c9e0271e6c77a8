namespace Veylorn;

/// <summary>Pops up when the bonus rung is reached, and shrinks back by itself.</summary>
public sealed class RoulettePointUpIcon : Component
{
    [Ui] Tween _tweener;

    public void PlayTween(bool forward) => _tweener.Play(forward ? TweenDirection.Forward : TweenDirection.Reverse);

    void OnFinishTweenScale()
    {
        if (_tweener.Direction == TweenDirection.Forward)
            PlayTween(forward: false);
    }
}
