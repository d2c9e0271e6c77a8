using static Veylorn.PanelPageEffect;

namespace Veylorn;

/// <summary>The book in which menus and stories stand: it opens, turns its leaves and changes the colour of its paper.</summary>
public sealed class PanelBook : Component
{
    /// <summary>A story that is still to be finished stands on dark paper.</summary>
    public enum BookPageType { Dark, White, Max }
    public enum BookAnimState { OpenCover, OpenLeftSide, BookOpen, PageFadeIn, PageFadeOut, FadeDone, FlipPage, FlipDone, Max }

    [Ui] BookController _bookCover;
    [Ui] PanelPageEffect _bookPageEffect;
    [Ui] ClipPlayer _pageAnimWhite, _pageAnimDark, _leftEdgeAnim;

    BookPageType _curPageType = BookPageType.Max, _flipPageType = BookPageType.White;
    BookAnimState _animState = BookAnimState.Max;
    PageSide _curFlipSide = PageSide.Max;

    bool IsFading => _animState is BookAnimState.PageFadeIn or BookAnimState.PageFadeOut;

    public BookAnimState GetBookState() => _animState;
    public BookPageType GetCurrentPageType() => _curPageType;
    public PageSide GetCurrentPageFlipSide() => _curFlipSide;
    public bool IsFlipDone() => _bookPageEffect.IsFlipDone;
    public bool IsFadeDone(PageSide side) => !IsFading || _bookPageEffect.IsFadeDone(side, _flipPageType);
    public bool IsFadeDone() => IsFadeDone(PageSide.LeftSide) && IsFadeDone(PageSide.RightSide);

    public void OpenBookCover()
    {
        _bookPageEffect.DisableAll();
        _bookCover.OpenBook();
        _flipPageType = _curPageType;
        (_curPageType == BookPageType.Dark ? _pageAnimDark : _pageAnimWhite).Play();
        _leftEdgeAnim.Play();
        _animState = BookAnimState.OpenCover;
    }

    public void SetPageType(BookPageType type)
    {
        if (type == _curPageType)
            return;
        var isOpen = _animState != BookAnimState.Max;
        _curPageType = type;
        (_pageAnimWhite.Object.Active, _pageAnimDark.Object.Active) = (type == BookPageType.White, type == BookPageType.Dark);
        // The other paper has not been through the opening.
        if (isOpen)
            JumpToEnd(type == BookPageType.Dark ? _pageAnimDark : _pageAnimWhite);
    }

    public void ForceOpenBook()
    {
        _bookCover.ForceOpen();
        foreach (var motion in new[] { _pageAnimWhite, _pageAnimDark, _leftEdgeAnim })
            JumpToEnd(motion);
    }

    /// <param name="delayLeft">Negative leaves that side as it is.</param>
    public void StartPageFadeIn(float duration, float delayLeft, float delayRight) =>
        Fade(BookAnimState.PageFadeIn, _bookPageEffect.PageFadeIn, duration, delayLeft, delayRight);

    public void StartPageFadeOut(float duration, float delayLeft, float delayRight) =>
        Fade(BookAnimState.PageFadeOut, _bookPageEffect.PageFadeOut, duration, delayLeft, delayRight);

    public void FlipPage(PageSide side, BookPageType pageType, float delay)
    {
        (_curFlipSide, _flipPageType) = (side, pageType);
        _bookPageEffect.FlipPage(side, delay);
    }

    /// <summary>Turns a leaf and ends when both pages are blank, so that their contents can be changed unseen.</summary>
    public Wait TurnLeaf(PageSide side)
    {
        FlipPage(side, _curPageType, 0.2f);
        StartPageFadeIn(0.2f, side == PageSide.RightSide ? 0.3f : 0, side == PageSide.RightSide ? 0 : 0.3f);
        return Wait.For(() => IsFadeDone() && IsFlipDone());
    }

    /// <summary>Lets the contents come through the blank pages.</summary>
    public Wait Reveal(bool onlyLeft = false)
    {
        StartPageFadeOut(0.3f, 0, onlyLeft ? -1 : 0);
        return Wait.For(IsFadeDone);
    }

    internal static void JumpToEnd(ClipPlayer motion)
    {
        motion.Stop();
        motion.Sample(motion.Default, motion[motion.Default]!.Length);
    }

    void Fade(BookAnimState state, Action<PageSide, BookPageType, float, float> fade, float duration, float delayLeft, float delayRight)
    {
        _bookPageEffect.EnablePages(true);
        if (delayLeft >= 0)
            fade(PageSide.LeftSide, _flipPageType, duration, delayLeft);
        if (delayRight >= 0)
            fade(PageSide.RightSide, _flipPageType, duration, delayRight);
        _animState = state;
    }

    protected override void OnFrame()
    {
        if (IsFading && IsFadeDone())
        {
            _bookPageEffect.EnablePages(_animState == BookAnimState.PageFadeIn);
            _animState = BookAnimState.FadeDone;
        }
        else if (_animState == BookAnimState.OpenCover && _bookCover.IsReady)
        {
            _bookPageEffect.EnablePages(true);
            _animState = BookAnimState.OpenLeftSide;
        }
        else if (_animState == BookAnimState.OpenLeftSide && _bookCover.IsOpened)
        {
            _bookCover.HideCover();
            if (_leftEdgeAnim.IsPlaying())
                return;
            _bookPageEffect.SetPageVisible(PageSide.LeftSide, _flipPageType);
            _animState = BookAnimState.BookOpen;
        }
    }
}
