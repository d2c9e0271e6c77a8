namespace Veylorn;

/// <summary>A button on a card that unfolds a small window of text.</summary>
public abstract class SupporterDetailPart : Component
{
    protected const string ButtonSpriteGreen = "prt_gui_btn_03", ButtonSpriteRed = "prt_gui_btn_04", ButtonSpriteGray = "prt_gui_btn_05";

    const int SmallestWindow = 145, TextWidth = 124;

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

    /// <param name="room">What the window holds besides the text.</param>
    protected void SetText(string text, int room, bool isActive)
    {
        StringUtil.SetReprocessedText(_txtInfo, text, TextWidth);
        _windowSprite.Height = Math.Max(SmallestWindow, _txtInfo.Height + room);
        (_txtButton.Color, _windowSprite.Color) = isActive ? (Color.White, Color.White) : (InactiveText, InvalidColor);
    }
}
