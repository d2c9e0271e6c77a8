/*
 * Runs the book's animations and switches between the page of all characters and the page of one.
 * PanelExpansionBook only plays and shows: the caller loads the cover, opens the book, displays a
 * page, and between pages runs the matching turn before displaying the next. A quick swipe to the
 * right that starts on the left page is reported to PanelExpansionTop, which decides what follows.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>The book itself: a cover that opens, the page of all characters, the page of one, and the leaf that turns between them.</summary>
public sealed class PanelExpansionBook : Component
{
    const float SwipePixels = 150, SwipeSeconds = 0.5f;
    const string AnimationBookCloseWait = "Expansion_Book_loop", AnimationBookOpen = "Expansion_BookOpen_00", AnimationBookOpenWait = "Expansion_Page_loop";
    const string AnimationPageNext = "Expansion_PageCurl_00", AnimationPageBack = "Expansion_PageCurl_01";
    const string AnimationCharaListIn = "Expansion_CharaList_in", AnimationCharaListOut = "Expansion_CharaList_out";
    const string AnimationAbilityIn = "Expansion_AbilityList_in", AnimationAbilityOut = "Expansion_AbilityList_out";

    [Ui] Picture _bookCover, _character;
    [Ui] ClipPlayer _bookAnimation;
    [Ui] SceneObject _charaPage, _abilityPage;
    [Ui] UIEndlessGrid _listGrid;
    [Ui] ExpansionAbilityList _abilityList;
    [Ui] Label _nameLabel;
    [Ui] Collider _leftPageCollider;

    /// <summary>
    /// False until the list is first shown; from then on it keeps its scroll position when the
    /// player returns to it.
    /// </summary>
    bool _isListCreated;
    Vector2 _startFingerPos;
    /// <summary>
    /// The time until which the current drag may still count as a swipe; 0 when it may not.
    /// </summary>
    double _swipeEnd;

    public ExpansionAbilityList AbilityList => _abilityList;

    public IEnumerator Load()
    {
        _bookAnimation.Play(AnimationBookCloseWait);
        var cover = new AssetWait<Texture>(daExpansion.ExpansionBundlePath, "Expansion_Book_00");
        yield return cover;
        _bookCover.Texture = cover.Asset;
    }

    /// <summary>
    /// With skip, the clip jumps straight to its end and the coroutine finishes without waiting.
    /// </summary>
    public IEnumerator OpenBook(bool skip)
    {
        if (skip)
            _bookAnimation.JumpToEnd(AnimationBookOpen);
        else
            yield return Play(AnimationBookOpen);
    }

    public IEnumerator OpenCharaAbilityList() => Turn(_charaPage, AnimationCharaListOut, AnimationPageNext);
    public IEnumerator CloseCharaAbilityList() => Turn(_abilityPage, AnimationAbilityOut, AnimationPageBack);

    public void DispCharaPage(List<int> charaIds)
    {
        Show(_charaPage, AnimationCharaListIn);
        _listGrid.Show<ExpansionCharaItem>(charaIds.Count, (cell, index) => cell.SetInfo(charaIds[index]), keepPosition: _isListCreated);
        _isListCreated = true;
    }

    public void DispExpansionList(int charaId)
    {
        Show(_abilityPage, AnimationAbilityIn);
        (_nameLabel.Text, _character.Object.Active) = (DataManager.chara.get(charaId)!.name, false);
        // The picture's object was switched off just before, so the previous character is not seen
        // beside the new name while this loads.
        _character.LoadTextureFromBundle("Trimmed_Whole", CharaPicture.Whole(charaId), Object);
        _abilityList.BringIn(charaId);
    }

    protected override void OnEnable() => Gestures.Listen(this, dragBegin: OnDragBegin, dragMove: OnDragMove);

    /// <summary>
    /// The page fades out and is switched off before the leaf turns, so it does not show through
    /// the curl. Nothing is displayed afterwards; the caller has to show the next page.
    /// </summary>
    IEnumerator Turn(SceneObject page, string fadeOut, string curl)
    {
        yield return Play(fadeOut);
        page.Active = false;
        yield return Play(curl);
    }

    /// <summary>
    /// The page must be active for its fade to be seen; the idle loop is queued, so it follows the
    /// fade instead of cutting it off.
    /// </summary>
    void Show(SceneObject page, string fadeIn)
    {
        page.Active = true;
        _bookAnimation.Play(fadeIn);
        _bookAnimation.Queue(AnimationBookOpenWait);
    }

    /// <summary>
    /// The clip starts at the call itself; the returned wait only tells when it is over.
    /// </summary>
    Wait Play(string clip)
    {
        _bookAnimation.Play(clip);
        return Wait.For(() => !_bookAnimation.IsPlaying(clip));
    }

    /// <summary>
    /// A drag that begins off the left page gets the deadline 0, which every later move fails.
    /// </summary>
    void OnDragBegin(int finger, Vector2 at, Vector2 start) => (_startFingerPos, _swipeEnd) = (at, _leftPageCollider.IsPressed ? Time.Now + SwipeSeconds : 0);

    void OnDragMove(int finger, Vector2 at, Vector2 delta)
    {
        // Needs more than 150 to the right and less than 150 up or down within half a second: from
        // X 100 to 260 with 40 of drift at 0.3 seconds turns the page, while stopping at 250 does
        // not.
        if (Time.Now >= _swipeEnd || at.X - _startFingerPos.X <= SwipePixels || MathF.Abs(at.Y - _startFingerPos.Y) >= SwipePixels)
            return;
        // Uses up the swipe, so further moves of the same drag do not flip again.
        _swipeEnd = 0;
        Object.GetAbove<PanelExpansionTop>()!.CallFlipLeftPage();
    }
}
