namespace Veylorn;

/// <summary>Blank pages that lie over the book while its contents change, and the leaf that is turned meanwhile.</summary>
public sealed class PanelPageEffect : Component
{
    public enum PageSide { LeftSide, RightSide, Max }

    [Ui] SceneObject _nullPages;
    [Ui] WkitSpriteFader[] _pageFader;
    [Ui] ClipPlayer _flipEffect;

    bool _playPageFlip;

    public bool IsFlipDone => !_playPageFlip && !_flipEffect.IsPlaying();

    public void EnablePages(bool enable) => _nullPages.Active = enable;

    public void DisableAll()
    {
        foreach (var fader in _pageFader)
            fader.Hide();
        _flipEffect.Object.Active = _nullPages.Active = false;
    }

    public void SetPageVisible(PageSide side, PanelBook.BookPageType type) => Fader(side, type).SetVisible();
    public void HidePage(PageSide side, PanelBook.BookPageType type) => Fader(side, type).Hide();
    public void PageFadeIn(PageSide side, PanelBook.BookPageType type, float duration, float delay) => Fader(side, type).FadeIn(duration, delay);
    public void PageFadeOut(PageSide side, PanelBook.BookPageType type, float duration, float delay) => Fader(side, type).FadeOut(duration, delay);
    public bool IsFadeDone(PageSide side, PanelBook.BookPageType type) => side == PageSide.Max || !Fader(side, type).IsFading();

    public void FlipPage(PageSide side, float delay)
    {
        StopAllRoutines();
        StartRoutine(Curl(side == PageSide.RightSide ? "PageCurl_00" : "PageCurl_01", delay));
    }

    IEnumerator Curl(string clip, float delay)
    {
        _flipEffect.Object.Active = _playPageFlip = true;
        _flipEffect.Sample(clip, 0);
        yield return Wait.Seconds(delay);
        _flipEffect.Play(clip);
        _playPageFlip = false;
        yield return Wait.For(() => IsFlipDone);
        _flipEffect.Object.Active = false;
    }

    WkitSpriteFader Fader(PageSide side, PanelBook.BookPageType type) => _pageFader[(int)side + 2 * (int)type];
}
