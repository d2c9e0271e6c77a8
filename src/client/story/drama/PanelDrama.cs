/*
 * Runs a list of chapters as a state machine. StartPlayDrama takes the chapters from a request,
 * InitDramaData finds the next section that can play, and OnFrame moves from title to loading,
 * playing and the next section. A chapter has up to two sections, the opening "n" and the ending
 * "nE", told apart by _isEnding. The menu's callbacks SkipChapter and StopDrama change the same
 * _curChapter and _dramaState.
 */
namespace Veylorn;

/// <summary>
/// Plays dramas over any screen. The screen asks for one, waits for <see cref="IsDramaDone"/>, and calls <see cref="ExitEvent"/>
/// and <see cref="Hide"/>. The panel lifts a waiting cover when there is something to see; one that ends behind it is the screen's to lift.
/// </summary>
public sealed partial class PanelDrama : Component, IWindow
{
    public enum DramaState { DramaLoading, V3DramaLoading, TitleLoad, TitlePlaying, TextureLoading, PlayingDrama, NextDrama, FadeWait, Done, Max }

    public const string Template = "2D/Prefab/Scenario/PanelDramaViewer";
    const int NewComerBackground = 16;

    /// <summary>Over the panels of any screen, under the common dialogs.</summary>
    const int LowestDepth = 780;

    [Ui] SceneObject _nullContents, _nullMenuBtn;
    [Ui] Panel _panelMenuBtn, _panelTitle, _nullSkipMenu;
    [Ui] EventPlayer _eventPlayer;

    readonly List<daDrama> _dramaData = [];
    /// <summary>
    /// Max means idle, neither done nor open. ExitEvent returns to it, so IsDramaDone has to be
    /// read before that call.
    /// </summary>
    DramaState _dramaState = DramaState.Max;
    PanelEventTitle? _eventTitle;
    PanelEventPlayerMenu? _panelSkipMenu;
    string _titleTxt = "", _storyName = "";
    int _curChapter;
    bool _isEnding, _forbiddenSkip, _isNewComer;

    /// <summary>For the menu, which counts only the chapters that have something to read.</summary>
    int _dramaNum => ChaptersBefore(_dramaData.Count);
    /// <summary>
    /// With four chapters of which the second has no text, the fourth has index 2 and _dramaNum is
    /// 3, so the menu shows 3/3.
    /// </summary>
    int _curDramaIdx => ChaptersBefore(_curChapter);

    public static PanelDrama? Create(SceneObject parent) => Resources.Instantiate<PanelDrama>(Template, parent);

    public bool IsDramaDone() => _dramaState == DramaState.Done;
    public bool IsActive() => _nullContents.Active;
    /// <summary>
    /// Relies on the order of the enum, where Done and Max come last.
    /// </summary>
    bool IWindow.IsOpen() => _dramaState < DramaState.Done;
    public void Hide(bool hide) => _nullContents.Active = !hide;
    public void EnableMenuButton(bool enable) => _nullMenuBtn.Active = enable;

    public void ExitEvent()
    {
        _eventPlayer.UnloadResources();
        _eventPlayer.HidePanels();
        _eventPlayer.ControlBlock = false;
        _eventTitle?.Object.DestroyNow();
        _panelSkipMenu?.Object.Destroy();
        (_eventTitle, _panelSkipMenu, _dramaState) = (null, null, DramaState.Max);
    }

    /// <param name="titleHero">Whose artwork the title has; negative for no title.</param>
    void StartPlayDrama(IEnumerable<daDrama?> chapters, int titleHero = -1)
    {
        _dramaData.AddRange(chapters.OfType<daDrama>());
        (_curChapter, _isEnding) = (0, false);
        // At least 780, or 20 above the panel that holds this one: under a panel at 800 the depth
        // is 820, with the menu button at 871, the title at 890 and the menu at 900.
        var depth = Math.Max(LowestDepth, (Object.Parent?.GetAbove<Panel>()?.Depth ?? 0) + 20);
        _eventPlayer.SetBaseDepth(Get<Panel>()!.Depth = depth);
        (_panelMenuBtn.Depth, _panelTitle.Depth, _nullSkipMenu.Depth) = (depth + 51, depth + 70, depth + 80);
        // The section is prepared before the title, so it can load while the title is shown.
        // TitleLoad then replaces the state set here.
        InitDramaData();
        if (IsDramaDone())
            return;
        Hide(false);
        if (titleHero < 0)
            return;
        _eventTitle = PanelEventTitle.Create(_panelTitle.Object, titleHero);
        _eventTitle.SetTitleData("", _titleTxt);
        _dramaState = DramaState.TitleLoad;
    }

    /// <summary>Prepares the next section that can be played.</summary>
    void InitDramaData()
    {
        for (; _curChapter < _dramaData.Count; _curChapter++, _isEnding = false)
        {
            var drama = _dramaData[_curChapter];
            _eventPlayer.LoadDramaData(drama);
            // When OnFrame has asked for an ending, the opening is passed over. Otherwise the
            // opening is tried first and the ending if that fails; when neither can be set up, the
            // loop goes on to the next chapter, again from its opening.
            _isEnding = _isEnding || !_eventPlayer.Initialize($"{drama.chapter}");
            if (_isEnding && !_eventPlayer.Initialize($"{drama.chapter}E"))
                continue;
            if (_isNewComer && !_eventPlayer.IsBgSet())
                _eventPlayer.SetBgTexture(NewComerBackground);
            _dramaState = DramaState.TextureLoading;
            return;
        }
        _dramaState = DramaState.Done;
    }

    protected override void OnFrame()
    {
        switch (_dramaState)
        {
            case DramaState.TitleLoad when _eventTitle!.IsTitleReady():
                SequenceManager.FinishTransition();
                _eventTitle.PlayEventTitle();
                _dramaState = DramaState.TitlePlaying;
                break;
            case DramaState.TitlePlaying when _eventTitle!.IsTitleDone():
                BehindCover(() =>
                {
                    _eventTitle?.Object.DestroyNow();
                    _dramaState = DramaState.TextureLoading;
                });
                break;
            case DramaState.TextureLoading:
                SequenceManager.ShowLoadingIcon(!_eventPlayer.IsReady);
                if (_eventPlayer.IsReady)
                    StartSection();
                break;
            case DramaState.PlayingDrama when _eventPlayer.IsDone:
                // After the opening "2" comes "2E" if it exists, with _curChapter unchanged; after
                // an ending, or without one, comes the next chapter.
                _isEnding = !_isEnding && _eventPlayer.IsDramaExist($"{_dramaData[_curChapter].chapter}E");
                PlayChapter(_isEnding ? _curChapter : _curChapter + 1);
                break;
        }
    }

    void StartSection()
    {
        SequenceManager.FinishTransition();
        _eventPlayer.SetForbiddenSkip(_forbiddenSkip);
        _eventPlayer.StartEvent();
        _dramaState = DramaState.PlayingDrama;
        // A menu left open during a change of chapter gets its new number here, and its buttons
        // answer again.
        _panelSkipMenu?.UpdateChapterState(_curDramaIdx);
    }

    void PlayChapter(int position)
    {
        _curChapter = position;
        // Looks ahead: if no chapter from here on has written lines, the drama ends at once,
        // without a cover.
        if (_dramaData.Skip(position).Any(drama => drama.isExecutableForRecord))
            BehindCover(InitDramaData);
        else
            _dramaState = DramaState.Done;
    }

    void BehindCover(Action action)
    {
        // OnFrame has no case for FadeWait, so nothing advances twice while the cover closes. The
        // action must therefore set the next state.
        _dramaState = DramaState.FadeWait;
        SequenceManager.StartTransition(TransitionType.FadeWait, action);
    }

    int ChaptersBefore(int position) => _dramaData.Take(position).Count(drama => drama.isExecutableForRecord);

    void OnTapMenu()
    {
        if (_dramaState != DramaState.PlayingDrama)
            return;
        Sfx.Play("SE_TOUCH");
        if (!_panelSkipMenu)
            _panelSkipMenu = PanelEventPlayerMenu.Create(_nullSkipMenu.Object)!;
        _panelSkipMenu.Initialize(_titleTxt, _storyName, _dramaNum);
        _panelSkipMenu.BringIn(_curDramaIdx, SkipChapter, StopDrama, () => _eventPlayer.ControlBlock = false);
        _eventPlayer.ControlBlock = true;
    }

    public void SkipChapter(bool forward)
    {
        _eventPlayer.Skip();
        // Otherwise a skip made during an ending would start the new chapter at its ending.
        _isEnding = false;
        // Backward finds the nearest earlier chapter with written lines: from 3, if 2 has none, it
        // is 1. If there is none, -1 becomes 0.
        PlayChapter(forward ? _curChapter + 1 : Math.Max(0, _dramaData[.._curChapter].FindLastIndex(drama => drama.isExecutableForRecord)));
    }

    public void StopDrama()
    {
        _eventPlayer.Skip();
        // A position past the last chapter leaves nothing to look ahead to, so PlayChapter sets
        // Done.
        PlayChapter(_dramaData.Count);
    }
}
