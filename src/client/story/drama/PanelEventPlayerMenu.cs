/*
 * Lets the reader change chapter, stop or close, and passes the choice to the callbacks given to
 * BringIn. Initialize comes before that, since the chapter text and the buttons depend on
 * _maxChapterNum. A choice sets _selected, which blocks further taps until UpdateChapterState
 * clears it: after a change of chapter the dialog stays up, and its owner makes that call when the
 * new chapter begins.
 */
namespace Veylorn;

/// <summary>While a story is read again: to its next or last chapter, or out of it.</summary>
public sealed class PanelEventPlayerMenu : DialogBase
{
    const float V3DramaInfoPosY = -18;

    [Ui] Label _txtStory, _txtTitle, _txtChapter;
    [Ui] SceneObject _nullV3StoryName, _nullDramaInfo;
    [Ui] Button _btnSkipForward, _btnSkipBackward;

    Action<bool>? _skipChapterCallback;
    Action? _stopDramaCallback, _closeWindowCallback;
    int _maxChapterNum;
    bool _selected;

    public static PanelEventPlayerMenu? Create(SceneObject parent) => Create<PanelEventPlayerMenu>("2D/Prefab/Event/Panel_StoryMenuDialog", parent);

    public void Initialize(string title, string storyName, int maxChapter)
    {
        (_txtTitle.Text, _txtStory.Text, _maxChapterNum) = (title, storyName, maxChapter);
        _nullV3StoryName.Active = storyName != "";
        _nullDramaInfo.LocalY = storyName != "" ? V3DramaInfoPosY : 0;
    }

    /// <param name="skipCallback">True for forward.</param>
    public void BringIn(int curChapter, Action<bool> skipCallback, Action stopCallback, Action closeCallback)
    {
        (_skipChapterCallback, _stopDramaCallback, _closeWindowCallback) = (skipCallback, stopCallback, closeCallback);
        UpdateChapterState(curChapter);
        BringIn();
    }

    /// <summary>A chapter has begun, and the buttons answer again.</summary>
    public void UpdateChapterState(int curChapter)
    {
        // The index counts from 0: 0 of 3 reads 1/3 and has no way back, 2 of 3 reads 3/3 and has
        // no way forward.
        _txtChapter.Text = $"章節{curChapter + 1}/{_maxChapterNum}";
        (_btnSkipBackward.IsEnabled, _btnSkipForward.IsEnabled, _selected) = (curChapter > 0, curChapter < _maxChapterNum - 1, false);
    }

    void OnTapForward() => ChangeChapter(forward: true);
    void OnTapBackward() => ChangeChapter(forward: false);
    void ChangeChapter(bool forward) => Answer("SE_TOUCH", () => _skipChapterCallback?.Invoke(forward));

    void OnTapStop() => Answer("SE_TOUCH", () =>
    {
        _stopDramaCallback?.Invoke();
        Dismiss(false);
    });

    protected override void Cancel() => Answer("SE_CANCEL", () => Dismiss(false));

    void Answer(string sound, Action action)
    {
        // Skipping, stopping and cancelling share this gate, so a second tap while the dialog
        // closes does nothing.
        if (_selected)
            return;
        _selected = true;
        Sfx.Play(sound);
        action();
    }

    protected override void TweenFinishClose()
    {
        // Runs when the closing tween is over, after a stop as after a cancel, so the owner's
        // controls stay blocked until then.
        _closeWindowCallback?.Invoke();
        base.TweenFinishClose();
    }

    protected override bool TakesBackKey => IsOpen();
}
