namespace Veylorn;

/// <summary>The effect, seen once, with which the hero's gauge opens.</summary>
public sealed class PanelHeroSystemOpen : Component
{
    [Ui] ClipPlayer _openAnim;

    public void StartOpenEffect(Action callback) => StartRoutine(Play(callback));

    IEnumerator Play(Action callback)
    {
        yield return ServedPicture.AllBelow(Object);
        Sfx.Play("SE_KIKAN_KAIHOU_01");
        _openAnim.Play();
        yield return Wait.For(() => !_openAnim.IsPlaying());
        callback();
    }
}
