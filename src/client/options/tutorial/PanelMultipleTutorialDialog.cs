/*
 * Shows a list of pictures one page at a time, with a title, a page count and buttons to turn
 * them. Initialize comes first: it makes an empty slot for each page, shows page one and starts
 * the downloads, and each arrival redraws the current page. SetWebUrl must follow it, because
 * Initialize hides the web button. Next on the last page goes through Ok to the inherited Answer,
 * which tells the owner.
 */
namespace Veylorn;

/// <summary>How to play something, page by page.</summary>
public sealed partial class PanelMultipleTutorialDialog : PictureDialog
{
    [Ui] Label _labelTitle, _labelNext, _labelPage;
    [Ui] Picture _texture;
    [Ui] SceneObject _nullPrev, _nullWebButton;
    [Ui] Button _nextButton;

    Texture?[] _assetBundleTextures = [];
    string _url = "", _webViewTitle = "";
    int _index;

    /// <summary>
    /// With three pages this holds from index 2. With none it holds at once, since 0 &gt;= -1, so
    /// the next button closes the window.
    /// </summary>
    bool IsLastPage => _index >= _assetBundleTextures.Length - 1;

    public static PanelMultipleTutorialDialog? Create(SceneObject? parent, bool isLarge) =>
        Create<PanelMultipleTutorialDialog>("2D/Prefab/Tutorial/" + (isLarge ? "LargeMultipleTutorialDialog" : "Panel_MultipleTutorialDialog"), parent);

    /// <summary>The pages that every new player is shown.</summary>
    public static PanelMultipleTutorialDialog? CreateHowToPlay(SceneObject? parent)
    {
        var dialog = Create(parent, isLarge: true);
        dialog?.Initialize(TutorialManager.HowToMultiPicDialogTitle,
            TutorialManager.HowToMultiPicDialogImageNames.Select(name => new AssetBundleInfo(TutorialManager.HowToMultiPicDialogBundlePath, name)));
        dialog?.SetWebUrl("幫助", DataAccessor.getWebURL2($"{PanelHomeBeginnerButton.BeginnerGuideURL}?v={DataManager.getServerTime()}"));
        return dialog;
    }

    public void Initialize(string title, IEnumerable<AssetBundleInfo> list)
    {
        AssetBundleInfo[] pages = [.. list];
        // The callbacks below write to this local array, not to the field, so a picture that
        // arrives late from an earlier Initialize cannot land among the new pages.
        var pictures = _assetBundleTextures = new Texture?[pages.Length];
        (_labelTitle.Text, _nullWebButton.Active) = (title, false);
        SetIndex(0);
        foreach (var (index, page) in pages.Index())
            Fetch(page, picture =>
            {
                pictures[index] = picture;
                SetIndex(_index);
            });
    }

    /// <param name="url">A whole address, or a page of the game's server.</param>
    public void SetWebUrl(string title, string url) =>
        (_webViewTitle, _url, _nullWebButton.Active) = (title, url.Contains("://") ? url : DataAccessor.getWebURL2(url), true);

    void SetIndex(int index)
    {
        // Going back from the first page stays at 0. The upper end is kept by OnTapNext, which
        // turns only while IsLastPage is false.
        _index = Math.Max(index, 0);
        (_texture.Texture, _nullPrev.Active) = (_assetBundleTextures.ElementAtOrDefault(_index), _index > 0);
        (_labelNext.Text, _labelPage.Text) = (IsLastPage ? "關閉" : "下一頁", $"{_index + 1} / {_assetBundleTextures.Length}");
        // The click that belongs to the one before must not close the last page unread.
        _nextButton.Quick = !IsLastPage;
    }

    void OnTapNext()
    {
        if (IsLastPage)
            Ok();
        else
            Turn(1);
    }

    void OnTapPrev() => Turn(-1);
    void OnTapDetail() => CreateWebDialog(_webViewTitle, _url);

    void Turn(int pages)
    {
        Sfx.Play("SE_TOUCH");
        SetIndex(_index + pages);
    }

    protected override void Ok() => Answer("SE_FIX");
}
