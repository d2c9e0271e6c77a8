namespace Veylorn;

/// <summary>A small window of the information screen that unfolds on a tap. It is closed whenever the screen comes back.</summary>
public class CharaInfoPopup : Component
{
    [Ui] Tween _tweener;
    [Ui] SceneObject _window;

    /// <summary>Hears that the window begins to close.</summary>
    public Action? Closing { get; set; }

    public bool IsWindowOpen() => _window.Active && _tweener.Direction == TweenDirection.Forward;

    public virtual void BringIn()
    {
        _window.Active = true;
        _tweener.PlayForward();
    }

    public virtual void CloseWindow()
    {
        if (!IsWindowOpen())
            return;
        _tweener.PlayReverse();
        Closing?.Invoke();
    }

    public void Toggle()
    {
        if (IsWindowOpen())
            CloseWindow();
        else
            BringIn();
    }

    /// <summary>Closes it at once.</summary>
    public void HideWindow()
    {
        CloseWindow();
        _tweener.Rest(atEnd: false);
        _window.Active = false;
    }

    /// <summary>Opens it at once.</summary>
    protected void StandOpen()
    {
        _window.Active = true;
        _tweener.Rest(atEnd: true);
    }

    protected override void OnDisable()
    {
        // Whoever is being destroyed has lost its children already.
        if (_window)
            HideWindow();
    }

    void OnFinishTween() => _window.Active = IsWindowOpen();

    void OnTapClose()
    {
        Sfx.Play("SE_TOUCH");
        CloseWindow();
    }
}
