/*
 * Lays out and opens the dialog in one of three forms: a message, a scrolling text in a window of
 * given size, or a message with a banner. Each form calls Begin first, places its parts with a y
 * that falls below zero, sizes the frame and calls Open last. The order matters because each
 * part's height is read after its content is set and decides where the next one goes. The widgets
 * are reused from showing to showing, so what a form does not use has to be emptied or hidden.
 */
using System.Text.RegularExpressions;

namespace Veylorn;

// Everything hangs from the window's upper edge, downwards: the title says where the text begins, the text where the
// buttons stand, and the frame takes the size of it all.
public sealed partial class PanelCommonDialog
{
    public const int DefaultWindowWidth = 550, MaxTxtWidth = 1000;

    [Ui] Picture _titleTex;
    [Ui] Sprite _titleSprite;
    [Ui] Label _titleTxt;
    [Ui] Sprite _commonTitleBase;
    [Ui] Label _titleTxtWithBase, _txtMessage;
    [Ui] SceneObject _nullScrollTxtBox;
    [Ui] ScrollView _scrollPanel;
    [Ui] Widget _txtBase;
    [Ui] Label _txtScrollMessage;
    [Ui] SceneObject _nullPrefabTitle;

    /// <summary>What keeps the buttons from the title in a window that says nothing else.</summary>
    const float EmptyText = 36;

    /// <summary>
    /// Kept for later showings and filled anew; null again after RemoveBanner.
    /// </summary>
    SimpleTexBanner? _texBanner;

    /// <summary>The last one or two letters of a sentence, on a line of their own. They get the company of their whole clause.</summary>
    [GeneratedRegex(@"(?<=[，、])(\w+)\n(\w{1,2}[。！？])(?=\n|\z)")]
    private static partial Regex Leftover();

    void ShowMessage(
        TitleType titleType, string title, string? message, bool okButton, bool cancelButton, bool closeAnywhere,
        TextAlignment alignment = TextAlignment.Center, string caption = "")
    {
        Begin();
        (_tryToDisplayOkBtn, _tryToDisplayNgBtn) = (okButton, cancelButton);
        // With two buttons a tap anywhere could not tell yes from no, so the wish is dropped and
        // logged.
        _closeAnywhere = closeAnywhere && !(okButton && cancelButton);
        if (closeAnywhere && !_closeAnywhere)
            DebugUtils.LogError($"Invalid arguments : (okButton, cancelButton, closeAnywhere) =({okButton}, {cancelButton}, {closeAnywhere})");

        var y = ShowTitle(titleType, title, message, caption);
        ShowText(message, y, alignment);
        // From y -60, a message 100 high puts the buttons at -170, and no text puts them at -96.
        // The label is asked instead of the argument, since a null message leaves the old text
        // standing.
        ShowButtons(okButton, cancelButton, y - (_txtMessage.Text.Length > 0 ? _txtMessage.Height + 10 : EmptyText));
        FitFrame();
        Open();
    }

    void ShowScrollText(TitleType titleType, string title, string message, int width, int height, bool okButton, bool cancelButton)
    {
        Begin();
        ResetCloseAnywhereFlag();
        _txtMessage.Text = "";
        var top = ShowTitle(titleType, title, "") + 10;
        _nullScrollTxtBox.Active = true;
        _nullScrollTxtBox.LocalY = top;
        // The top is negative, so adding it leaves the room below the title. A window of 600 by
        // 500 with top -60 and one button gives a box of 550 by 340.
        _txtBase.SetSize(width - 50, (int)(height + top) - (okButton || cancelButton ? 100 : 0));
        _txtScrollMessage.Width = _txtBase.Width - 20;
        _txtScrollMessage.Text = message;
        _scrollPanel.ResetPosition();
        // The buttons stand 100 above the lower edge: at -400 in a window 500 high.
        ShowButtons(okButton, cancelButton, 100 - height);
        SetFrame(width, height);
        // Undoes the shift that FitFrame may have left from an earlier showing.
        _nullContents.LocalY = 0;
        Open();
    }

    void ShowWithBanner(TitleType titleType, string title, string? message, BannerItem item, bool okButton, bool cancelButton)
    {
        Begin();
        ResetCloseAnywhereFlag();
        var hasBanner = ShowBanner(item);
        var y = ShowTitle(titleType, title, "");
        if (hasBanner && item._pos == BannerPosition.Top)
            PlaceBanner();
        ShowText(message, y, TextAlignment.Center);
        if (_txtMessage.Text.Length > 0)
            y -= _txtMessage.Height + 20;
        if (hasBanner && item._pos == BannerPosition.Bottom)
            PlaceBanner();
        ShowButtons(okButton, cancelButton, y - 10);
        FitFrame();
        Open();

        void PlaceBanner()
        {
            _texBanner!.Object.LocalY = y;
            // From y -60, a banner 200 high leaves -280 for whatever comes next.
            y -= item._size.Y + 20;
        }
    }

    /// <summary>
    /// Wipes the state of the last showing, so that its answer does not block the new one.
    /// </summary>
    void Begin()
    {
        _nullPanel.Active = true;
        _nullScrollTxtBox.Active = false;
        _decided = false;
        _asctCallback = null;
        _nullASCT.Active = false;
    }

    /// <summary>Answers the height at which the text begins.</summary>
    float ShowTitle(TitleType type, string title, string? message, string caption = "")
    {
        _titleTxt.Text = _titleTxtWithBase.Text = "";
        _titleSprite.Object.Active = type == TitleType.Texture;
        _commonTitleBase.Object.Active = type == TitleType.CommonBase;
        _titleTex.Object.Active = type == TitleType.SimpleTexture;
        foreach (var earlier in _nullPrefabTitle.Children)
        {
            // Switched off first, so the old title cannot show beside the new one even if
            // destruction takes effect later.
            earlier.Active = false;
            earlier.Destroy();
        }
        switch (type)
        {
            case TitleType.Texture:
                _titleSprite.SpriteName = title;
                _titleSprite.SetPixelSize();
                return Below(_titleSprite);
            case TitleType.CommonBase:
                _titleTxtWithBase.Text = title;
                _commonTitleBase.Width = _titleTxtWithBase.Width + 70;
                // Half the plate's height counts, as it is centred on the edge: a plate 60 high
                // gives -58.
                return -_commonTitleBase.Height / 2 - 28;
            case TitleType.TextOnly:
                _titleTxt.Text = title;
                return Below(_titleTxt);
            case TitleType.SimpleTexture:
                _titleTex.Texture = Artwork.Pictures(title);
                _titleTex.SetPixelSize();
                return Below(_titleTex);
            case TitleType.Prefab:
                return ShowPictureTitle(title, message, caption);
            default:
                return -40;
        }

        // A widget at -10 and 40 high lets the text begin at -70, with a gap of 20.
        static float Below(Widget widget) => widget.Object.LocalY - widget.Height - 20;
    }

    float ShowPictureTitle(string title, string? message, string caption)
    {
        var path = "2D/Prefab/Common/Ver3/DialogTitle/" + title;
        // A missing picture is no failure: the dialog opens without a title and the text begins at
        // -30.
        if (!Templates.Exists(path) || Templates.Create(path, _nullPrefabTitle) is not { } picture)
            return -30;
        if (caption.Length > 0)
            picture.Get<DialogTitleCaption>()?.SetText(caption);
        // With the holder at 0, a picture 80 high gives -60. The pause title without any message
        // needs less room, hence -10.
        return title == PauseTitlePrefab && message == "" ? -10
            : -Bounds.Of(_nullPrefabTitle).Size.Y / 2 - _nullPrefabTitle.LocalY - 20;
    }

    /// <summary>Without a message the last one stays.</summary>
    void ShowText(string? message, float y, TextAlignment alignment)
    {
        if (message is null)
            return;
        // Written-out \n sequences become real line breaks first, because the pattern looks for
        // those. Then "今天，可以恢復" with "哦！" on the next line becomes "今天，" followed by "可以恢復哦！".
        _txtMessage.Text = Leftover().Replace(message.Replace("\\n", "\n"), "\n$1$2");
        // On a narrow screen the window must still fit.
        _txtMessage.MaxWidth = Math.Min(MaxTxtWidth, (int)(Object.GetAbove<UiRoot>()?.Size.X ?? MaxTxtWidth) - 110);
        _txtMessage.Object.LocalY = y;
        // The block stays in the middle; only its lines begin on one side.
        _txtMessage.Align = alignment switch { TextAlignment.Left => TextAlign.Left, TextAlignment.Right => TextAlign.Right, _ => TextAlign.Center };
    }

    void ShowButtons(bool ok, bool cancel, float y)
    {
        // Two buttons stand at 120 for OK and -120 for cancel; a single one stands in the middle.
        var aside = ok && cancel ? 120 : 0;
        Show(_buttonOK, _txtButtonOK, _okButtonTxt, ok, aside);
        Show(_buttonCancel, _txtButtonCancel, _cancelButtonTxt, cancel, -aside);
        if (ok || cancel)
            _nullButtons.LocalY = y;

        static void Show(Button button, Label label, string text, bool show, float x)
        {
            button.Object.Active = show;
            if (!show)
                return;
            button.IsEnabled = true;
            button.Object.LocalX = x;
            label.Text = text;
        }
    }

    void FitFrame()
    {
        var content = Bounds.Of(_nullContents);
        // Content of 500 by 300 gets a frame of 570 by 320; content 400 wide gets the least width
        // of 550.
        SetFrame(Math.Max((int)content.Size.X + 70, DefaultWindowWidth), (int)content.Size.Y + 20);
        // A title on the edge stands out above the frame; the rest moves into the middle of what is left.
        _nullContents.LocalY = -Math.Max(0, content.Max.Y) / 2;
    }

    void SetFrame(int width, int height)
    {
        _spriteBase.SetSize(width, height);
        // Raises the panel by half the frame's height, 160 for 320, so that y 0 lies on the upper
        // edge of a centred frame.
        _nullPanel.LocalY = height / 2f;
    }

    bool ShowBanner(in BannerItem item)
    {
        // Without a path or file name the banner of an earlier showing goes, and the caller lays
        // out the text as if there were none.
        if (string.IsNullOrEmpty(item._path) || string.IsNullOrEmpty(item._fileName))
        {
            RemoveBanner();
            return false;
        }
        // Built below _nullContents, so that FitFrame counts it in the size.
        if (!_texBanner)
            _texBanner = Resources.Instantiate<SimpleTexBanner>("2D/Prefab/Common/SimpleTexBanner", _nullContents);
        if (!_texBanner)
            return false;
        // Its room counts before the picture has come.
        _texBanner.Get<Widget>()?.SetSize((int)item._size.X, (int)item._size.Y);
        _texBanner.Initialize(item._path, item._fileName, item._text);
        return true;
    }

    void RemoveBanner()
    {
        if (!_texBanner)
            return;
        _texBanner.Object.Active = false;
        _texBanner.Object.Destroy();
        // Forgotten here so that the next ShowBanner builds a new one.
        _texBanner = null;
    }
}
