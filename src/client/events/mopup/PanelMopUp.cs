/*
 * Holds the mop-up's two banners, its link icons and its time limit above the map. Initialize
 * prepares them with this Object as owner, which is how their taps arrive here as messages, and
 * shows the guide for a cover whose id is not the saved one. OnFrame then picks the banner and
 * renews the time text. The guide and the info page are kept in fields, so that each opens only
 * once at a time and IsDispWindow can report them.
 */
namespace Veylorn;

/// <summary>Lies over the mop-up's area and towns, and explains each new mop-up once.</summary>
public sealed class PanelMopUp : Component
{
    const string HowToPlayKey = "MopUpHowToPlay";

    [Ui] PanelMopUpBanner _panelMopUpBanner, _panelMopUpMiniBanner;
    [Ui] PanelLinkIconList _panelLinkIconList;
    [Ui] Label _labelTimeLimit;
    [Ui] SceneObject _nullCommonDialog;
    [Ui] CardResourceManager _texManager;

    PanelMultipleTutorialDialog? _tutorial;
    PanelWebDialog? _infoPage;
    int _second;

    public bool IsDispWindow() => _tutorial || _infoPage;
    public void SetLinkIconListEnable(bool enable) => _panelLinkIconList.Object.Active = enable;

    public void Initialize()
    {
        _panelMopUpBanner.Initialize(Object, _texManager, isMopUp: true);
        _panelMopUpMiniBanner.Initialize(Object, null, isMopUp: true);
        _panelLinkIconList.Initialize(Object, PanelLinkIconList.EventType.MopUp, "");
        // The comparison is for inequality, not order: any id other than the saved one opens the
        // guide.
        if (DataManager.gameinfo.cover is { } cover && LocalSettings.GetInt(HowToPlayKey) != cover.cover_id)
            OnTapHowToPlay();
    }

    protected override void OnFrame()
    {
        // Assigns the mini banner first and gives the large one the opposite, so they never show
        // together. With no cover there is no prologue, and the large one stays.
        _panelMopUpBanner.Object.Active = !(_panelMopUpMiniBanner.Object.Active = DataManager.gameinfo.cover?.isPrologue() == true);
        // Compared first so that the text is made once per change of the server's time.
        if (_second != DataManager.getServerTime())
            (_second, _labelTimeLimit.Text) = (DataManager.getServerTime(), CoverTexts.TimeLimit());
    }

    void OnTapHowToPlay()
    {
        // The order matters: the dialog is created only if none is open and the cover has pages.
        // If creation gives null, _tutorial stays empty and a later tap can try again.
        if (_tutorial || DataManager.gameinfo.cover is not { info_list: { } pages } cover || (_tutorial = PanelMultipleTutorialDialog.Create(_nullCommonDialog, false)) is not { } dialog)
            return;
        dialog.Initialize("活動玩法", pages.Select(name => new AssetBundleInfo("Bundle/MopUp", name)));
        dialog.BringIn(_ =>
        {
            // The id is written when the guide answers, not when it opens, so an interrupted one
            // returns at the next Initialize.
            LocalSettings.Set(HowToPlayKey, cover.cover_id);
            LocalSettings.Save();
            dialog.Dismiss(true);
            _tutorial = null;
        });
    }

    void OnTouchMopUpBanner()
    {
        // Keeps a second tap from laying another page over the first.
        if (_infoPage)
            return;
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
        _infoPage = MapCommonUtil.CreateWeb(Object, "【大狩獵戰活動資訊！】", DataAccessor.getWebURL("web/mopup"), DataManager.session.setNewsShown, false);
    }
}
