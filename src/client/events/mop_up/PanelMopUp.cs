/*
 * Lays banners, link icons, the rush mark and the time limit over the mop-up's map. Initialize
 * hands its own Object to the children as their owner, so their taps come back as the messages
 * OnTapHowToPlay and OnTouchMopUpBanner. It also opens the guide if the saved cover id differs
 * from the current one. From then on OnFrame keeps the rush mark, the choice of banner and the
 * time text up to date.
 */
namespace Veylorn;

/// <summary>Lies over the mop-up's area and towns, and explains each new mop-up once.</summary>
public sealed class PanelMopUp : Component
{
    const string HowToPlayKey = "MopUpHowToPlay";

    [Ui] PanelMopUpBanner _panelMopUpBanner, _panelMopUpMiniBanner;
    [Ui] PanelLinkIconList _panelLinkIconList;
    [Ui] Label _labelTimeLimit;
    [Ui] SceneObject _nullRush, _exchangeShopBanner, _nullCommonDialog;
    [Ui] CardResourceManager _texManager;

    PanelMultipleTutorialDialog? _tutorial;
    PanelWebDialog? _infoPage;
    SceneObject? _objRush;
    int _second;

    public bool IsDispWindow() => _tutorial || _infoPage;
    public void SetLinkIconListEnable(bool enable) => _panelLinkIconList.Object.Active = _nullRush.Active = enable;

    public void Initialize()
    {
        _panelMopUpBanner.Initialize(Object, _texManager, isMopUp: true);
        _panelMopUpMiniBanner.Initialize(Object, null, isMopUp: true);
        _panelLinkIconList.Initialize(Object, PanelLinkIconList.EventType.MopUp, "");
        // A saved 7 against a cover_id of 8 opens the guide; closing it saves 8, and the next
        // Initialize stays quiet.
        if (DataManager.gameinfo.cover is { } cover && LocalSettings.GetInt(HowToPlayKey) != cover.cover_id)
            OnTapHowToPlay();
    }

    public void UpdateRush()
    {
        if (PanelMopUpBanner.IsRushShown)
        {
            // Runs on every frame of a rush, so the mark is created only if there is none yet.
            _objRush ??= Templates.Create("2D/Prefab/NetEvent/MopUp/Panel_MopUpCutInStay", _nullRush);
            return;
        }
        _objRush?.Destroy();
        // Emptied so that the next rush can create a new mark.
        _objRush = null;
    }

    protected override void OnFrame()
    {
        UpdateRush();
        // The inner assignment yields the prologue's state, so exactly one of the two banners is
        // active. Without a cover the comparison gives false, and the large one is shown.
        _panelMopUpBanner.Object.Active = !(_panelMopUpMiniBanner.Object.Active = DataManager.gameinfo.cover?.isPrologue() == true);
        // The large banner brings a button of its own.
        _exchangeShopBanner.Active = _panelMopUpMiniBanner.Object.Active;
        // The text is rebuilt only when the server's time has moved on, not on every frame.
        if (_second != DataManager.getServerTime())
            (_second, _labelTimeLimit.Text) = (DataManager.getServerTime(), CoverTexts.TimeLimit());
    }

    void OnTapHowToPlay()
    {
        // Stops a second guide over an open one. A cover without info_list opens nothing, and its
        // id is not saved.
        if (_tutorial || DataManager.gameinfo.cover is not { info_list: { } pages } cover)
            return;
        var dialog = PanelMultipleTutorialDialog.Create(_nullCommonDialog, false);
        _tutorial = dialog;
        if (!dialog)
            return;
        dialog.Initialize("活動玩法", pages.Select(name => new AssetBundleInfo("Bundle/MopUp", name)));
        dialog.BringIn(_ =>
        {
            // Saved in the callback and not on opening, so a guide that is cut off before it
            // answers is shown again next time.
            LocalSettings.Set(HowToPlayKey, cover.cover_id);
            LocalSettings.Save();
            dialog.Dismiss(true);
            // Lets the guide be opened again by hand.
            _tutorial = null;
        });
    }

    void OnTouchMopUpBanner()
    {
        // A page that is still open swallows further taps.
        if (_infoPage)
            return;
        Sfx.Play("SE_TOUCH");
        _infoPage = MapCommonUtil.CreateWeb(Object, "【大狩獵戰活動資訊！】", DataAccessor.getWebURL("web/mopup"), DataManager.session.setNewsShown, false);
    }
}
