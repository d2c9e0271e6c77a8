/*
 * Joins the footer's choice of event to the page above it and answers the taps of both. Initialize
 * comes before BringIn, since the rows take their pictures from the managers stored here. BringIn
 * fills the footer, then shows the event that it selected. Closing runs the same tweens backwards,
 * and the object goes when the main tween reports its end. One common dialog and one web dialog
 * are held at most, and either keeps the back button from closing the portal.
 */
namespace Veylorn;

/// <summary>Everything that runs today, by category, over a map. Its pieces only show; each tap is decided here.</summary>
public sealed partial class PanelPortal : Component, IWindow
{
    const float Shade = 175 / 255f, NoShade = 1 / 255f;

    [Ui] Sprite _touchBlock;
    [Ui] Tween _mainTweener, _footerTweener;
    [Ui] PanelPortalMain _main;
    [Ui] PanelPortalFooter _footer;
    [Ui] SceneObject _nullDialog;

    SceneObject? _owner;
    Action? _closed;
    PanelWebDialog? _webDialog;
    PanelCommonDialog? _commonDialog;
    /// <summary>
    /// True from Move until OnFinishMainTween; TakesTap refuses taps meanwhile.
    /// </summary>
    bool _isTweenPlaying;

    public EventBannerManager? Banners { get; private set; }
    public CardResourceManager? CardPictures { get; private set; }
    public MapTextureManager? Icons { get; private set; }

    bool IWindow.IsOpen() => true;

    public static PanelPortal? Create(SceneObject parent) => Resources.Instantiate<PanelPortal>("2D/Prefab/Map/Ver3/Portal/Panel_Portal", parent);

    /// <param name="owner">Hears "CallPortalBringIn", "ShowFirstVer3WithBannerInfo" and "CallOpenMission".</param>
    public void Initialize(SceneObject owner, EventBannerManager? banners, Action? closed, CardResourceManager? cardPictures, MapTextureManager? icons) =>
        (_owner, Banners, _closed, CardPictures, Icons) = (owner, banners, closed, cardPictures, icons);

    public void BringIn(bool tweenSkip)
    {
        var (store, now) = (DataManager.portal, DataManager.getServerTime());
        // Without the table there are still the favourites, and a way out.
        var events = store.GetPortalEvents(now) ?? [PortalEvent.GreateFavoriteQuestPortalEvent()];
        store.SavePortalHomeButtonNewPrefs();
        _owner?.Send("CallPortalBringIn");
        // The footer goes first, because the page below asks it which event is selected.
        _footer.BringIn(this, now, events, store.GetFirstViewCategory(now));
        _main.BringIn(this, now, _footer.GetSelectedPortalEvent());
        // Skipped when an open portal is merely filled anew, as after an event has ended.
        if (!tweenSkip)
            Move(TweenDirection.Forward);
    }

    public void CallPortalEventUpdate(PortalEvent entry)
    {
        _main.BringIn(this, DataManager.getServerTime(), entry);
        if (entry.category != PortalEvent.Category.favorite_quest)
            SendFavorites();
    }

    /// <summary>
    /// Filling everything again with the present time replaces the list that still held the ended
    /// event.
    /// </summary>
    public void CallPortalEventTimeEnd() => Tell("活動已結束", () => BringIn(tweenSkip: true));

    public void CallTapBanner(BannerInfo banner)
    {
        if (TakesTap())
            PanelV3Banner.ExecBanner(Object, banner);
    }

    public void CallTapBannerInfo(BannerInfo banner) => OpenWeb(banner.info_url);
    public void CallEventWeb(PortalEvent entry) => OpenWeb(entry.url);

    public void CallClosePortal()
    {
        if (TakesTap("SE_CANCEL"))
            ClosePortal();
    }

    /// <summary>Sounds a tap, unless the portal is still coming or already going.</summary>
    public bool TakesTap(string sound = "SE_TOUCH")
    {
        if (!_isTweenPlaying)
            Sfx.Play(sound);
        // Ask once for a tap and after the other conditions, as OpenWeb does, or a tap that leads
        // nowhere would still sound.
        return !_isTweenPlaying;
    }

    protected override void OnFrame()
    {
        // The button is not even polled while a dialog is open.
        if (!_webDialog && !_commonDialog && SequenceManager.PollBackButton(this))
            CallClosePortal();
    }

    void CallBannerClickFailed(BannerInfo banner)
    {
        // Banners of other types fail without a message.
        if (banner.type == BannerType.Sortie && !PanelCommonMenu.IsAttendSortie(out var message))
            Tell(message);
    }

    void ShowFirstVer3WithBannerInfo(BannerInfo banner) => _owner?.Send(nameof(ShowFirstVer3WithBannerInfo), banner, required: true);

    void CallOpenMission(daMission.EventMissionId tabId)
    {
        // The owner is told at once, while the portal is still sliding away.
        ClosePortal();
        _owner?.Send(nameof(CallOpenMission), tabId);
    }

    void OpenWeb(string url)
    {
        if (!_webDialog && TakesTap())
            _webDialog = MapCommonUtil.CreateWeb(Object, "", DataAccessor.GetWebURLWithCheck(url), null, alwaysHideGoBackButton: false);
    }

    void ClosePortal()
    {
        // The contents vanish immediately; the object itself stays until the reverse tween is
        // over.
        _main.Dismiss();
        Move(TweenDirection.Reverse);
        SendFavorites();
    }

    /// <summary>
    /// Both tweens start together, but the end of the main one alone lets taps through again.
    /// </summary>
    void Move(TweenDirection direction)
    {
        (_isTweenPlaying, _touchBlock.Alpha) = (true, direction == TweenDirection.Forward ? Shade : NoShade);
        _mainTweener.Play(direction);
        _footerTweener.Play(direction);
    }

    void OnFinishMainTween()
    {
        _isTweenPlaying = false;
        // Coming in ends here; what follows belongs to leaving.
        if (_mainTweener.Direction == TweenDirection.Forward)
            return;
        Object.Destroy();
        _closed?.Invoke();
    }

    /// <param name="agreed">Is not called when the player declines, or when another dialog is open.</param>
    void Tell(string message, Action? agreed = null, bool asks = false)
    {
        if (_commonDialog)
            return;
        var dialog = PanelCommonDialog.CreateCommonDialog(_nullDialog);
        _commonDialog = dialog;
        if (!dialog)
            return;
        // A plain message may be closed by a tap anywhere, a question needs one of its buttons.
        dialog.SetCommonDialog(yes =>
        {
            Sfx.Play(yes ? "SE_TOUCH" : "SE_CANCEL");
            dialog.Dismiss(true);
            // Must be cleared before agreed runs, since that may open a dialog of its own:
            // agreeing to remove a favourite leads to the message that it is gone, which Tell
            // would otherwise drop.
            _commonDialog = null;
            if (yes)
                agreed?.Invoke();
        }, PanelCommonDialog.TitleType.None, "", message, okButton: true, cancelButton: asks, closeAnywhere: !asks);
        dialog.SetOKButtonTxt(asks ? "是" : "OK");
        dialog.SetCancelButtonTxt("否");
    }
}
