/*
 * Lets the player choose between two books and reports the choice through the callback. Once the
 * root animation has stopped, OnFrame selects Ver1 and so enables OK; until then taps on the books
 * are ignored. A tap on a book changes only the selection. OK sends it and Back sends None, both
 * through Answer, which passes one answer for each BringIn.
 */
namespace Veylorn;

/// <summary>Two books, of which the player picks the story to begin with.</summary>
public sealed class PanelSelectVersion : Component
{
    public enum CallBackType { None, Ver1, Ver3 }

    [Ui] ClipPlayer _rootAnimation;
    [Ui] ClipPlayer[] _animation;
    [Ui] Button _buttonOK;

    Action<CallBackType>? _callback;
    CallBackType _currentType;
    bool _selected;

    public bool IsInit { get; private set; }

    bool IsReady => _currentType != CallBackType.None;

    public void Initialize(SceneObject? owner) => (IsInit, _buttonOK.IsEnabled) = (owner is not null, false);
    public void BringIn(Action<CallBackType>? callback) => (_callback, _selected) = (callback, false);

    public void Dismiss()
    {
        (_selected, Object.Active) = (true, false);
        Object.Destroy();
    }

    protected override void OnFrame()
    {
        if (!IsReady && !_rootAnimation.IsPlaying())
            SelectVersion(CallBackType.Ver1);
    }

    void OnTapVer1() => Pick(CallBackType.Ver1);
    void OnTapVer3() => Pick(CallBackType.Ver3);
    void OnTapOK() => Answer(_currentType, "SE_FIX");
    void OnTapBack() => Answer(CallBackType.None, "SE_TOUCH");

    void Pick(CallBackType type)
    {
        if (!IsReady)
            return;
        Sfx.Play("SE_TOUCH");
        SelectVersion(type);
    }

    void SelectVersion(CallBackType type)
    {
        (_currentType, _buttonOK.IsEnabled) = (type, true);
        // Ver1 is 1 and Ver3 is 2, so the books must stand in the enum's order: for Ver3 the one
        // at index 1 plays Book_select02 and the other Book_select03.
        foreach (var (index, book) in _animation.Index())
            book.Play(index + 1 == (int)type ? "Book_select02" : "Book_select03");
    }

    void Answer(CallBackType type, string sound)
    {
        if (_selected || _callback is null)
            return;
        _selected = true;
        Sfx.Play(sound);
        _callback(type);
    }
}
