/*
 * Keeps three states side by side: the book opening and closing, its page turning, and the clouds.
 * Initialize comes first, as it counts the worlds and puts the book and clouds at rest. BringIn
 * opens the book, after which the arrows or a vertical flick turn pages through SwitchWorldList.
 * SelectWorld closes the book, stores the new id in SeqMap._currentWorldID and starts the clouds.
 * When they cover the screen, OnFrame has PanelHome select the world, and the clouds stay until
 * Swipe is called with Out.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>A book with a page for each world. Choosing another one draws clouds over the home, under which it changes.</summary>
public sealed class PanelWorldList : Component
{
    public enum SwipeState { Out_Left, In, Stay, Out, Out_Right, Max }
    public enum BookState { In, Stay, Out, Max }

    /// <summary>The page folds away, unfolds with the next world on it, and rests.</summary>
    public enum ListSwitchState { Switch, SwitchWait, Max }

    const string Folder = "HomeSelect", Cover = "FadeEffect01", Clear = "FadeEffect02";
    const float FlickDistance = 20;

    static readonly Color Closed = new(0.5f, 0.5f, 0.5f);

    [Ui] SceneObject _nullTabNext, _nullTabTxt, _tab, _nullArrows, _backFade, _nextWorldIcon;
    [Ui] Tween _springBook, _tweenDetail;
    [Ui] Button _btnGo;
    [Ui] Picture _bannerTex, _miniMapTex;
    [Ui] Label _homeName, _homeDetail, _homeNo;
    [Ui] Collider _page;
    [Ui] ClipPlayer _swipeAnim;

    /// <summary>
    /// Max stands for a closed book here, and for a page at rest in _switchState.
    /// </summary>
    BookState _bookState = BookState.Max;
    ListSwitchState _switchState = ListSwitchState.Max;
    SwipeState _swipeState;
    /// <summary>
    /// Null while no flick is being followed.
    /// </summary>
    Vector2? _flickDelta;
    int _selectedWorld, _nextWorldId, _maxWorldNum;
    bool _isWorldOpen;

    bool IsTurning => _switchState != ListSwitchState.Max;

    /// <summary>
    /// One area is enough: enabled, already opened by server time and within the player's level.
    /// Without a player the level test compares with null and fails, so no world is active.
    /// </summary>
    public static bool IsWorldActive(int worldId) => (DataManager.map.getAreas() ?? []).Any(area =>
        area.worldId == worldId && area.enable && area.open >= 0 && area.open <= DataManager.getServerTime() && area.rank <= DataManager.user.player?.lv);

    public bool IsPanelIn() => _bookState is BookState.In or BookState.Stay;

    public void Initialize(int curWorldId, int nextMainWorldId)
    {
        _selectedWorld = curWorldId;
        _nextWorldId = nextMainWorldId;
        _bookState = BookState.Max;
        _backFade.Active = false;
        _switchState = ListSwitchState.Max;
        _maxWorldNum = DataManager.map.getWorlds()?.Length ?? 0;
        _springBook.Rest(atEnd: false);
        MarkTab(curWorldId);
        Swipe(SwipeState.Out_Left);
    }

    public void BringIn(int curWorldId)
    {
        _selectedWorld = curWorldId;
        _bookState = BookState.In;
        _backFade.Active = true;
        _tab.Active = false;
        _nullArrows.Active = false;
        SetBookContents();
        _springBook.PlayForward();
    }

    public void Dismiss()
    {
        // A book that is still opening or already closing ignores the call.
        if (_bookState != BookState.Stay)
            return;
        (_bookState, _backFade.Active, _nullArrows.Active) = (BookState.Out, false, false);
        _springBook.PlayReverse();
    }

    /// <summary>The home clears the clouds when it shows the new world.</summary>
    public void Swipe(SwipeState state)
    {
        // The clouds can only clear from full cover, so a call at any other time is dropped.
        if (state == SwipeState.Out && _swipeState != SwipeState.Stay)
            return;
        (_swipeState, _swipeAnim.Object.Active) = (state, state is SwipeState.In or SwipeState.Stay or SwipeState.Out);
        switch (state)
        {
            case SwipeState.In:
                SoundManager.GetBgmPlayer().FadeOut(0.1f, 0.5f);
                Sfx.Play("SE_TOP_CHANGE");
                _swipeAnim.Play(Cover);
                break;
            case SwipeState.Stay:
                // Holds the last frame of the covering clip, so the screen stays hidden while the
                // home changes.
                _swipeAnim.Stop();
                _swipeAnim.Sample(Cover, _swipeAnim[Cover]!.Length);
                break;
            case SwipeState.Out:
                _swipeAnim.Play(Clear);
                break;
        }
    }

    protected override void OnEnable() => Gestures.Listen(this, dragBegin: OnDragBegin, dragMove: OnDragMove);

    protected override void OnDisable() => _bookState = BookState.Max;

    protected override void OnFrame()
    {
        if (_swipeState is not (SwipeState.In or SwipeState.Out) || _swipeAnim.IsPlaying())
            return;
        if (_swipeState == SwipeState.Out)
        {
            SoundManager.GetBgmPlayer().FadeIn(0.2f);
            Swipe(SwipeState.Out_Right);
            return;
        }
        // Stay must be set before the home is told, because a Swipe(Out) made from within its
        // SelectWorld would otherwise be refused.
        Swipe(SwipeState.Stay);
        Object.GetAbove<PanelHome>()?.SelectWorld(_selectedWorld);
    }

    void MarkTab(int shownWorld)
    {
        _nullTabNext.Active = _nextWorldId >= 1 && _nextWorldId != shownWorld;
        _nullTabTxt.Active = !_nullTabNext.Active;
    }

    void SetBookContents()
    {
        // A world that isn't active counts as null, which gives the placeholder texts, a disabled
        // button and darkened pictures.
        var world = IsWorldActive(_selectedWorld) ? DataManager.map.getWorldInfo(_selectedWorld) : null;
        (_homeName.Text, _homeDetail.Text, _homeNo.Text) = (world?.name ?? "？？？", world?.text ?? "未知海域", $"{_selectedWorld}/{_maxWorldNum}");
        _btnGo.IsEnabled = _isWorldOpen = world is not null;
        _nextWorldIcon.Active = _selectedWorld == _nextWorldId;
        _bannerTex.Color = _miniMapTex.Color = _isWorldOpen ? Color.White : Closed;
        // Cleared first, so that the previous world's pictures can't remain on the new page.
        _bannerTex.Texture = _miniMapTex.Texture = null;
        _bannerTex.LoadTextureFromBundle(Folder, $"Home_BannerPic_{_selectedWorld:D2}", Object);
        _miniMapTex.LoadTextureFromBundle(Folder, $"Home_Minimap_{_selectedWorld:D2}", Object);
    }

    /// <summary>
    /// Ids run from 1 to _maxWorldNum and wrap at both ends. With 5 worlds, a step of 1 from 5
    /// gives 10 % 5 + 1 = 1, and a step of -1 from 1 gives 4 % 5 + 1 = 5. With no worlds it returns
    /// early, which also avoids a modulo by zero.
    /// </summary>
    void SwitchWorldList(int direction)
    {
        if (IsTurning || _bookState != BookState.Stay || _maxWorldNum == 0)
            return;
        (_switchState, _selectedWorld) = (ListSwitchState.Switch, (_selectedWorld + _maxWorldNum - 1 + direction) % _maxWorldNum + 1);
        _tweenDetail.PlayForward();
    }

    void TweenListItem()
    {
        if (!IsTurning)
            return;
        // Runs twice for each turn. The first call moves to SwitchWait, fills the folded page and
        // unfolds it; the second reaches Max, which allows the next turn.
        _switchState++;
        if (_switchState == ListSwitchState.Max)
            return;
        SetBookContents();
        _tweenDetail.PlayReverse();
    }

    void FinishSpringBook()
    {
        // One handler serves both directions: In becomes Stay, and anything else ends as closed.
        _bookState = _bookState == BookState.In ? BookState.Stay : BookState.Max;
        (_nullArrows.Active, _tab.Active) = (IsPanelIn(), !IsPanelIn());
    }

    void OnTapTab() => BringIn(SeqMap._currentWorldID);
    void SelectExit() => Dismiss();

    void SwitchHome(SceneObject button)
    {
        Sfx.Play("SE_TOUCH");
        SwitchWorldList(button.Name == "ButtonUp" ? -1 : 1);
    }

    void SelectWorld()
    {
        if (!_isWorldOpen || _bookState != BookState.Stay || IsTurning)
            return;
        Sfx.Play("SE_FIX");
        Dismiss();
        // Choosing the world the player is already in just closes the book, without clouds.
        if (_selectedWorld == SeqMap._currentWorldID)
            return;
        MarkTab(SeqMap._currentWorldID = _selectedWorld);
        Swipe(SwipeState.In);
    }

    void OnDragBegin(int finger, Vector2 position, Vector2 start) => _flickDelta = _page.IsPressed && !IsTurning ? Vector2.Zero : null;

    void OnDragMove(int finger, Vector2 position, Vector2 delta)
    {
        // Adding to null leaves null, so a drag that began off the page or during a turn never
        // counts.
        _flickDelta += delta;
        // The way must be longer than 20 vertically and more vertical than horizontal: (5, 24)
        // turns the page, (30, 24) doesn't.
        if (_flickDelta is not { } way || Math.Abs(way.Y) <= Math.Max(FlickDistance, Math.Abs(way.X)))
            return;
        // Ends the tracking, so one drag turns at most one page.
        _flickDelta = null;
        SwitchWorldList(Math.Sign(way.Y));
    }
}
