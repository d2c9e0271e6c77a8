namespace Veylorn;

/// <summary>The book's cover, which swings open once.</summary>
public sealed class BookController : Component
{
    [Ui] SceneObject _bookEdgeR;
    [Ui] ClipPlayer _openAnim;

    /// <summary>It is far enough open for the pages to be seen.</summary>
    public bool IsReady { get; private set; }
    public bool IsOpened => !_openAnim.IsPlaying();

    public void OpenBook()
    {
        (Object.Active, _bookEdgeR.Active) = (true, false);
        _openAnim.Play();
    }

    public void HideCover() => Object.Active = false;

    public void ForceOpen()
    {
        PanelBook.JumpToEnd(_openAnim);
        SetReadyFlg();
    }

    void SetReadyFlg() => _bookEdgeR.Active = IsReady = true;
}
