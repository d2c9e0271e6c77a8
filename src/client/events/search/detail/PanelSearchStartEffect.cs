/*
 * Plays the start clip, waits until it stops, then calls the callback and only after that destroys
 * its own object.
 */
namespace Veylorn;

/// <summary>The words with which a character sets out.</summary>
public sealed class PanelSearchStartEffect : Component
{
    [Ui] ClipPlayer _animation;

    public void Initialize(Action finished) => StartRoutine(Run(finished));

    IEnumerator Run(Action finished)
    {
        _animation.Restart("Search_StartInfo");
        yield return Wait.For(() => !_animation.IsPlaying());
        finished();
        Object.Destroy();
    }
}
