/*
 * Runs the scene of the book: it opens the cover, turns between the menu and the stories, and
 * handles back, close and flicks. OnStart takes the page that was handed over in static fields and
 * starts CoverOpen; later changes go through TurnTo. Both routines set _selectedScenario before
 * anything else, and ShowsScenario reads it to choose between the two panels. Each also holds its
 * own flag while it runs, and IsBusy joins these so that input is refused until the book lies
 * still. The panels are created when first needed, then hidden and reused.
 */
using System.Numerics;
using static Veylorn.PanelCommonEdge;
using static Veylorn.PanelPageEffect;
using static Veylorn.PanelScenario;

namespace Veylorn;

/// <summary>The scene of the book, whose pages hold either the menu of everything else or the stories.</summary>
public sealed partial class SeqOption : Component
{
    /// <summary>A flick back begins on the left page.</summary>
    const float SpineX = -80, FlickPixels = 30;

    [Ui] Camera _uiCam;
    [Ui] SceneObject _nullBookContents, _sideCover, _root3D;
    [Ui] PanelBook _panelBook;
    [Ui] PanelCommonEdge _panelCommonEdge;

    PanelOption? _panelOption;
    PanelScenario? _panelScenario;

    /// <summary><see cref="ScenarioType.Max"/> while the menu is shown.</summary>
    ScenarioType _selectedScenario = ScenarioType.Max;
    bool _isOpening, _isTurning;
    /// <summary>
    /// Null while the current drag does not count as a flick.
    /// </summary>
    Vector2? _flickDelta;

    public Camera UiCamera => _uiCam;
    public SceneObject Root3D => _root3D;
    public PanelCommonMenu? CommonMenu => _panelCommonEdge.panelCommonMenu;

    /// <summary>
    /// The first read creates the panel, so code that must not create it uses the field with a null
    /// check instead.
    /// </summary>
    PanelScenario Scenario => _panelScenario ??= Resources.Instantiate<PanelScenario>("2D/Prefab/Option/Ver3/PanelScenario", _nullBookContents)!;

    bool ShowsScenario => _selectedScenario != ScenarioType.Max;
    bool IsBusy => _isOpening || _isTurning || _panelScenario is { IsEffectPlaying: true };
    bool CanGoBack => _panelCommonEdge.IsObjectActive(ObjectType.Back) && _panelCommonEdge.IsObjectEnable(ObjectType.Back);

    /// <summary>
    /// A panel that was never created does not block. The test for the close button keeps this
    /// false while a cleared quest is shown, because OnStart hides that button then.
    /// </summary>
    bool IsFree => SequenceManager.IsTransitionStateNone() && !World.Find("Panel_Web") && !IsBusy && !_panelCommonEdge.IsDispDialog
        && _panelCommonEdge.IsObjectActive(ObjectType.Close) && _panelOption is not { IsSomeEffect: true } and not { IsDialog: true }
        && _panelScenario is not { IsOpenOthers: true };

    public void SetSideCover(bool show) => _sideCover.Active = show;
    public void HideBackButton(bool hide) => _panelCommonEdge.SetObjectActive(ObjectType.Back, !hide);
    public void EnableBackButton(bool enable) => _panelCommonEdge.SetObjectEnable(ObjectType.Back, enable);

    /// <summary>
    /// A choice made while the book moves is dropped, not queued.
    /// </summary>
    public void SelectScenario(ScenarioType type)
    {
        if (IsBusy)
            return;
        _panelScenario?.ResetPanels();
        StartRoutine(TurnTo(type));
    }

    protected override void OnStart()
    {
        // The handed-over pages are read and reset together, so they count for one visit only and
        // the next one opens on the menu unless a page is set again.
        var (cleared, skip) = (_clearedScenario, _skipScenario);
        (_clearedScenario, _skipScenario, PanelMainStory._targetMainStory) = (ScenarioType.Max, ScenarioType.Max, -1);
        // Set before the edge is arranged and CoverOpen starts, since both depend on it. A cleared
        // quest wins over a page to skip to.
        IsScenarioClear = cleared != ScenarioType.Max;
        if (!IsScenarioClear)
            SoundManager.GetBgmPlayer().Play("BGM_MENU");
        _panelCommonEdge.Initialize(Object);
        CommonMenu?.OnCommonMenuExec += OnCommonMenuExec;
        PanelCommonEdgeStaticHolder.AddCommonEdge(_panelCommonEdge);
        _panelCommonEdge.SetObjectActive(ObjectType.Close, !IsScenarioClear);
        _panelCommonEdge.SetObjectActive(ObjectType.CommonMenu, !IsScenarioClear);
        _panelCommonEdge.SetEdgeBaseActive(!IsScenarioClear);
        StartRoutine(CoverOpen(IsScenarioClear ? cleared : skip));
        SequenceManager.FinishTransition();
    }

    protected override void OnEnable() => Gestures.Listen(this, tap: OnTap, dragBegin: OnDragBegin, dragMove: OnDragMove);

    protected override void OnFrame()
    {
        // The poll that names this scene comes last, so it is made only once a press is pending
        // and the scene is free.
        if (!SequenceManager.PollBackButton() || !IsFree || !SequenceManager.PollBackButton(this))
            return;
        var goesBack = _panelCommonEdge.IsObjectActive(ObjectType.Back);
        Sfx.Play(goesBack ? "SE_CANCEL" : "SE_FIX");
        if (goesBack)
            OnTouchBack();
        else
            OnTouchClose();
    }

    /// <summary>
    /// The contents are filled in once the cover is past its first state, but their left pages stay
    /// hidden until the book is fully open.
    /// </summary>
    IEnumerator CoverOpen(ScenarioType page)
    {
        (_isOpening, _selectedScenario) = (true, page);
        _panelBook.SetPageType(IsScenarioClear ? PanelBook.BookPageType.Dark : PanelBook.BookPageType.White);
        _panelBook.OpenBookCover();
        yield return Wait.For(() => _panelBook.GetBookState() != PanelBook.BookAnimState.OpenCover);
        if (IsScenarioClear)
            Scenario.SetQuestClearEffect(page, this, _panelBook);
        else if (ShowsScenario)
        {
            // The cover goes on opening during this wait. If it has finished by then, the wait for
            // BookOpen below passes at once.
            yield return LoadProgress();
            ForgetUnknownEvent(page);
            ShowScenario();
            Scenario.HideLeftPages(true);
        }
        else
            ShowMenu().HideLeftPages(true);

        yield return Wait.For(() => _panelBook.GetBookState() == PanelBook.BookAnimState.BookOpen);
        if (IsScenarioClear)
            Scenario.StartClearEffect();
        else if (ShowsScenario)
            Scenario.HideLeftPages(false);
        else
            _panelOption!.HideLeftPages(false);
        yield return _panelBook.Reveal(onlyLeft: true);
        _isOpening = false;
    }

    /// <param name="page"><see cref="ScenarioType.Max"/> for the menu.</param>
    IEnumerator TurnTo(ScenarioType page)
    {
        (_isTurning, _selectedScenario) = (true, page);
        _panelBook.SetPageType(PanelBook.BookPageType.White);
        // The selection already names the target here: with Max, ShowsScenario is false, so the
        // leaf turns to the left side and the menu follows.
        yield return _panelBook.TurnLeaf(ShowsScenario ? PageSide.RightSide : PageSide.LeftSide);
        if (ShowsScenario)
            ShowScenario();
        else
            ShowMenu();
        yield return _panelBook.Reveal();
        _isTurning = false;
    }

    /// <summary>
    /// Creates the menu once but initializes it at each showing. It returns the panel so that
    /// CoverOpen can hide the left pages at once.
    /// </summary>
    PanelOption ShowMenu()
    {
        _panelOption ??= Resources.Instantiate<PanelOption>("2D/Prefab/Option/Ver3/PanelOptionTopMenu", _nullBookContents)!;
        _panelOption.Initialize(this);
        HideBackButton(true);
        _panelScenario?.Object.Active = false;
        return _panelOption;
    }

    /// <summary>
    /// Takes the page from _selectedScenario, which must be set before. The back button is enabled
    /// again here in case it was disabled earlier.
    /// </summary>
    void ShowScenario()
    {
        _panelOption?.Object.Active = false;
        Scenario.InitScenario(this, _panelBook, _selectedScenario);
        HideBackButton(false);
        EnableBackButton(true);
    }

    void OnTouchBack()
    {
        if (IsBusy)
            return;
        // In the menu the panel takes its own step back; the book does not turn.
        if (!ShowsScenario)
        {
            _panelOption?.OnTap_Back();
            return;
        }
        if (Scenario.BackToOption())
        {
            // ShowMenu would hide the button only after the leaf has turned, so it goes now.
            HideBackButton(true);
            StartRoutine(TurnTo(ScenarioType.Max));
        }
        Scenario.Back();
    }

    void OnTouchClose()
    {
        // What counts is whether the menu was ever created, not whether it is showing. A book that
        // opened straight on a story, and never turned to the menu, leaves without asking.
        if (_panelOption)
            _panelOption.AskToLeave(OnLeaveOption);
        else
            OnLeaveOption();
    }

    void OnLeaveOption()
    {
        _panelScenario?.ResetPanels();
        SequenceManager.ChangeSequence("Map");
    }

    /// <summary>
    /// Answers true at once, unless a download is running; then the callback is handed on to
    /// DownloadCancel.
    /// </summary>
    void OnCommonMenuExec(Action<bool> callback)
    {
        _panelScenario?.ResetPanels();
        if (_panelOption is { IsDownloadRunning: true })
            _panelOption.DownloadCancel(callback);
        else
            callback(true);
    }

    void OnTap(int finger, Vector2 at)
    {
        // A tap only shortens the opening, and only while the left side is unfolding.
        if (_isOpening && _panelBook.GetBookState() == PanelBook.BookAnimState.OpenLeftSide)
            _panelBook.ForceOpenBook();
    }

    /// <summary>
    /// Judges by where the finger went down, not where it is now. A drag that starts elsewhere gets
    /// null instead of zero.
    /// </summary>
    void OnDragBegin(int finger, Vector2 at, Vector2 start) =>
        _flickDelta = CanGoBack && _nullBookContents.ToLocal(_uiCam.ScreenToWorld(new(start, 0))).X < SpineX ? Vector2.Zero : null;

    void OnDragMove(int finger, Vector2 at, Vector2 delta)
    {
        if (!CanGoBack || !IsFree)
            return;
        // Adding to null gives null, so a drag that did not start on the left page never reaches
        // the threshold.
        _flickDelta += delta;
        // The way must lead right by more than 30 pixels and be more level than steep: (31, 10)
        // counts, (30, 0) and (40, 45) do not.
        if (_flickDelta is not { X: > FlickPixels } way || way.X <= Math.Abs(way.Y))
            return;
        // One drag goes back one step at most; the next needs a new touch.
        _flickDelta = null;
        Sfx.Play("SE_CANCEL");
        OnTouchBack();
    }
}
