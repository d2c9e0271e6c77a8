/*
 * Lists the current banners once, when both the pictures and the server's banners are there, and
 * adds one made here for the vortex. OnFrame polls for that moment and for the back button. Rows
 * report taps to OnTouchBanner and OnTouchInfo; ExecBanner gets this window as owner, so its
 * messages arrive here and go on to the window's own owner. A back tap or Dismiss sets _selected,
 * which blocks further taps until BringIn clears it.
 */
namespace Veylorn;

/// <summary>The list of all current events.</summary>
public sealed class PanelV3EventWindow : DialogBase
{
    /// <summary>
    /// Marks the vortex's banner, so that taps on it open its own pages.
    /// </summary>
    const int UzuCategory = 12;

    [Ui] ScrollView _scrollView;
    [Ui] Grid _gridV3EventWindowItem;
    [Ui] Label _labelItemNum;

    Action<bool>? _callback;
    EventBannerManager? _eventBannerManager;
    PanelWebDialog? _webDialog;
    bool _selected, _initialized;

    public SeqMap? seqMap { get; set; }

    /// <summary>The server's list has none for the vortex; null while the player can't enter one.</summary>
    public static BannerInfo? UzuBanner() => !daUzu.IsUzuOpen() || !DataManager.Uzu.IsSomeUzuAppear(DataManager.getServerTime()) ? null : new()
    {
        type = BannerType.Uzu, name = daUzu.UzuBannerName, url = $"{daUzu.WebURLSchedule}?v={DataManager.getServerTimeMsec()}", category = UzuCategory, is_list = true,
    };

    public void Initialize(SceneObject owner, EventBannerManager? eventBannerManager) => (_owner, _eventBannerManager, _initialized) = (owner, eventBannerManager, false);

    /// <param name="closeCallback">The player is done with it; whoever opened it dismisses it.</param>
    public void BringIn(Action<bool>? closeCallback)
    {
        (_callback, _selected) = (closeCallback, false);
        BringIn();
    }

    public override void Dismiss(bool destroy)
    {
        _selected = true;
        base.Dismiss(destroy);
    }

    public void OnTouchBanner(BannerInfo banner)
    {
        if (_selected)
            return;
        // The dialog is kept in _webDialog, because OnFrame leaves the back button alone while
        // that page is up; ExecBanner would open the same page without returning it.
        if (banner.category == UzuCategory)
            _webDialog = PanelV3Banner.ShowWebDialog(daUzu.WebURLScheduleTitle, banner.url);
        else
            PanelV3Banner.ExecBanner(Object, banner);
    }

    public void OnTouchInfo(BannerInfo banner)
    {
        if (!_selected)
            _webDialog = banner.category == UzuCategory ? PanelV3Banner.ShowWebDialog(daUzu.WebURLOnlyHowToUseTitle, DataAccessor.getWebURL2(daUzu.WebURLOnlyHowToUse))
                : banner.url.IsNullOrEmpty() ? PanelV3Banner.ShowInformation()
                : PanelV3Banner.ShowWebDialog("【Information】", banner.url);
    }

    protected override void OnFrame()
    {
        // The button is polled last, so a press is not taken from an open web page or from a
        // dialog of seqMap.
        if (!_webDialog && seqMap?.IsDispDialog() != true && SequenceManager.PollBackButton(this))
            OnTapBack();
        // A null or empty list leaves _initialized false, and the next frame asks again.
        if (!_initialized && _eventBannerManager?.IsReady() == true && DataManager.gameinfo.banner is { Length: > 0 } banners)
            UpdateBanner(banners);
    }

    protected override void TweenFinishOpen() => _scrollView.ResetPosition();

    void UpdateBanner(BannerInfo[] banners)
    {
        var count = 0;
        // UzuBanner may append null, which the pattern below drops. The index counts skipped
        // banners too, so rows can be named 000 and 002, while count holds just the rows made.
        foreach (var (index, banner) in banners.Append(UzuBanner()).Index())
            if (banner is { is_list: true, type: not BannerType.Mission } && banner.IsEnable()
                && Resources.Instantiate<V3EventWindowItem>("2D/Prefab/Map/Ver3/V3EventWindowItem", _gridV3EventWindowItem.Object) is { } row)
            {
                row.Object.Name = $"{index:D3}_V3EventWindowItem";
                row.Initialize(this, _eventBannerManager!, banner);
                count++;
            }
        _gridV3EventWindowItem.Reposition();
        _scrollView.ResetPosition();
        (_labelItemNum.Text, _initialized) = ($"{count}件", true);
        // Saved after the rows are built, since V3EventWindowItem compares the previous time with
        // a banner's start to mark it as new. Saved earlier, it would hide the marks of events
        // that have already begun.
        LocalSettings.Set(PanelEventButton._playerPrefsEventWindowTime, DataManager.getServerTime());
        LocalSettings.Save();
    }

    void OnTapInformation()
    {
        if (_selected)
            return;
        Sfx.Play("SE_TOUCH");
        _webDialog = PanelV3Banner.ShowInformation();
    }

    void OnTapBack()
    {
        if (_selected)
            return;
        _selected = true;
        Sfx.Play("SE_TOUCH");
        _callback?.Invoke(false);
    }

    void SelectRaidBoss()
    {
        _owner?.Send(nameof(SelectRaidBoss), required: true);
        _callback?.Invoke(false);
    }

    void ShowFirstVer3WithBannerInfo(BannerInfo banner) => _owner?.Send(nameof(ShowFirstVer3WithBannerInfo), banner);
    void CallOpenMission(daMission.EventMissionId tabId) => _owner?.Get<PanelCommonAccessBar>()?.ShowMissionWindow(tabId);
}
