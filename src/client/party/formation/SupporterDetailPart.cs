namespace Veylorn;

/// <summary>A button on a card that unfolds a small window of text.</summary>
public abstract class SupporterDetailPart : Component
{
    protected const string ButtonSpriteGreen = "prt_gui_btn_03", ButtonSpriteRed = "prt_gui_btn_04", ButtonSpriteGray = "prt_gui_btn_05";

    const int SmallestWindow = 145, TextWidth = 124, Foot = 10;

    protected static readonly Color InvalidColor = new(0.784f, 0.784f, 0.784f), InactiveText = new(0.8f, 0.8f, 0.8f);

    [Ui] protected Sprite _btnSprite, _windowSprite;
    [Ui] protected Label _txtButton;
    [Ui] Label _txtInfo;
    [Ui] Tween _tweenInfo;

    protected Action? _buttonCallback;

    protected bool IsUnfolded { get; private set; }
    protected bool IsMoving => _tweenInfo.Enabled;

    public void CloseInfo()
    {
        if (IsUnfolded)
            Unfold(false);
    }

    /// <summary>Closes it at once.</summary>
    public virtual void ResetTweens()
    {
        IsUnfolded = _windowSprite.Object.Active = false;
        _tweenInfo.Rest(atEnd: false);
    }

    protected virtual void Unfold(bool open)
    {
        (IsUnfolded, _windowSprite.Object.Active) = (open, true);
        _tweenInfo.Play(open ? TweenDirection.Forward : TweenDirection.Reverse);
    }

    protected virtual void OnFinishTween() => _windowSprite.Object.Active = IsUnfolded;

    /// <summary>The window hangs down from its button, so that a long text never covers the face above.</summary>
    /// <param name="head">What the window holds above the text.</param>
    protected void SetText(string text, int head, bool isActive)
    {
        StringUtil.SetReprocessedText(_txtInfo, text, TextWidth);
        _windowSprite.Height = Math.Max(SmallestWindow, head + _txtInfo.Height + Foot);
        _txtInfo.Object.LocalY = (Foot - head - _windowSprite.Height) / 2f;
        (_txtButton.Color, _windowSprite.Color) = isActive ? (Color.White, Color.White) : (InactiveText, InvalidColor);
    }
}
