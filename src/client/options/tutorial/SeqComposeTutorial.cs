/*
 * Links the script of part D to the strengthening screen. Locate finds the object behind each
 * pointer name, SequenceCommand carries out the script's requests, and IsMet tells whether a
 * hold's condition is fulfilled. StartTutorial uses the screen at once to disable scrolling, so
 * Initialize must have supplied it.
 */
namespace Veylorn;

/// <summary>The lesson on strengthening: one section up to the button, and one after the result.</summary>
public sealed class SeqComposeTutorial : TutorialGuide
{
    const int SelectChapter = 9;

    IComposeLesson _panelCompose;
    bool _isResultComment;

    /// <summary>Comes before <see cref="StartTutorial"/>.</summary>
    public void Initialize(IComposeLesson screen) => _panelCompose = screen;

    public override void StartTutorial()
    {
        // Chapter 9 is the section before the result; any other chapter counts as the one after
        // it, and only that one leads to the map at its end.
        _isResultComment = TutorialManager.GetCurrentChapterNo() != SelectChapter;
        Load(PartD);
        _panelCompose.CardList.DisableScrollList(true);
    }

    protected override Spot? Locate(string keyword) => keyword switch
    {
        "BaseFrame" => new(_panelCompose.GetBaseFrameObj(), new(10, 50), FlipX: true),
        "BaseCard" => new(_panelCompose.CardList.GetCardItem(0), new(-10, -30)),
        "ResourceCard" => new(_panelCompose.GetResourceItem(0), new(-10, 50)),
        "ExecButton" => new(_panelCompose.GetExecBtnObj(), new(-60, 20)),
        _ => null,
    };

    protected override void SequenceCommand(string command)
    {
        if (command == "HidePanel")
            _panelTutorial.HidePanel();
        else if (command == "ShowResourceCard")
            _panelCompose.CardList.SetFocus(4);
    }

    /// <summary>
    /// While the panel is in, CardListIn is met and CardListOut is not; when it is out, the
    /// reverse. An unknown name equals neither and stays unmet.
    /// </summary>
    protected override bool IsMet(string hold) => hold == "SelectResource"
        ? _panelCompose.IsResourceSelected()
        : hold == (_panelCompose.CardList.IsPanelIn() ? "CardListIn" : "CardListOut");

    protected override void OnDramaEnd()
    {
        if (_isResultComment)
            SequenceManager.ChangeSequence("Map", TransitionType.Fade);
    }
}
