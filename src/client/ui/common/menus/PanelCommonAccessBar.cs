/*
 * Builds the access bar's menu, news button, present box and mission button, and gives other code
 * access to them. Initialize must run first: it sets the owner that hears the bar's messages and
 * creates the parts under their holder objects. A template that can't be built leaves its field
 * null, and the later methods cope with that. The windows opened from the bar live in the same
 * fields, which IsProtectedBackKey reads.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>The bar at the top right of maps and shops: the main menu, news, presents and missions.</summary>
public sealed partial class PanelCommonAccessBar : Component
{
    /// <summary>
    /// Max names no button: GetNode gives null for it and SetObjectActive switches nothing.
    /// </summary>
    public enum ObjectType { Event, Mission, Present, Max }

    /// <summary>
    /// GetMissionBtnWorldPos finds the button by this name, so it must match the scene object's; if
    /// it finds nothing, the position is zero.
    /// </summary>
    const string MissionButtonName = "ButtonMission";

    [Ui] SceneObject _nullCommonWindow, _nullCommonMenu, _nullEventButton, _nullPresent, _nullMissionButton, _buttonEventList;
    [Ui] Grid _buttons;

    PanelV3EventWindow? _panelEventWindow;
    PanelMissionWindow? _panelMissionWindow;
    PanelCommonMenu? _panelCommonMenu;
    PanelEventButton? _panelEventButton;
    PanelPresentBox? _panelPresentBox;
    MenuMissionButton? _missionBtn;
    EventBannerManager? _eventBannerManager;
    PanelWebDialog? _webDialog;
    SceneObject? _owner;
    SeqMap? _seqMap;

    public SeqMap? seqMap
    {
        // The value is kept for an event window opened later, and also handed to one that is open
        // now.
        set
        {
            _seqMap = value;
            _panelEventWindow?.seqMap = value;
        }
    }

    /// <summary>
    /// The mission window must also be in view to count, since it survives closing. The event
    /// window is destroyed on closing, so its existence is enough.
    /// </summary>
    public bool IsProtectedBackKey =>
        SequenceManager.IsTutorial() || _webDialog || _panelEventWindow || _panelMissionWindow && _panelMissionWindow.IsPanelIn
        || _panelCommonMenu && (_panelCommonMenu.IsDispDialog || _panelCommonMenu.IsProtectedBackKey);

    /// <param name="owner">Hears "SendCommonAccessBarActive" when a window of the bar comes or goes, and hides what would cover it.</param>
    public void Initialize(SceneObject owner, EventBannerManager? eventBannerManager)
    {
        (_owner, _eventBannerManager, _buttonEventList.Active) = (owner, eventBannerManager, eventBannerManager is not null && !SequenceManager.IsTutorial());
        // The event list button may just have been hidden or shown, so the grid has to close or
        // open the gap.
        _buttons.RepositionNow = true;
        // A second Initialize keeps the menu it has and only sets it up again.
        if (!_panelCommonMenu)
            _panelCommonMenu = PanelCommonMenu.Create(_nullCommonMenu);
        _panelCommonMenu?.Initialize(Object);

        // The open menu darkens them with the screen.
        var depth = (Get<Panel>()?.Depth ?? 0) + 10;
        _panelEventButton = Resources.Instantiate<PanelEventButton>("2D/Prefab/Common/Ver3/Panel_EventButton", _nullEventButton);
        _panelEventButton?.Initialize(Object);
        // Ten above the bar's own panel: depth 5 gives 15, and a bar without a panel gives 10.
        _panelEventButton?.Get<Panel>()?.Depth = depth;

        _panelPresentBox = Resources.Instantiate<PanelPresentBox>(PanelPresentBox.TemplatePath, _nullPresent);
        _panelPresentBox?.Initialize(Object);
        _panelPresentBox?.SetDepth(depth);

        _missionBtn = Resources.Instantiate<MenuMissionButton>("2D/Prefab/Map/Ver3/Mission/Menu_MissionButton", _nullMissionButton);
        _missionBtn?.Get<Panel>()?.Depth = depth;
        _missionBtn?.callback = ShowMissionWindow;
        _missionBtn?.UpdateDispState();
    }

    /// <summary>A button's object; null when it isn't there.</summary>
    public SceneObject? GetNode(ObjectType type) => type switch
    {
        ObjectType.Event => _panelEventButton?.Object,
        ObjectType.Mission => _missionBtn?.Object,
        ObjectType.Present => _panelPresentBox?.Object,
        _ => null,
    };

    public void SetObjectActive(ObjectType type, bool active)
    {
        // The holder is switched, not the button in it, so this works even if the button couldn't
        // be built.
        SceneObject? holder = type switch
        {
            ObjectType.Event => _nullEventButton,
            ObjectType.Mission => _nullMissionButton,
            ObjectType.Present => _nullPresent,
            _ => null,
        };
        holder?.Active = active;
        _buttons.RepositionNow = true;
    }

    public PanelCommonMenu? GetCommonMenu() => _panelCommonMenu;
    public void CloseCommonMenu() => _panelCommonMenu?.OnTouchBlock();
    /// <summary>
    /// Without a mission button the answer is false.
    /// </summary>
    public bool ExistClearedMission() => _missionBtn is not null && _missionBtn.ExistClearedMission();

    /// <summary>Where cleared missions fly to.</summary>
    public static Vector3 GetMissionBtnWorldPos() => World.Find(MissionButtonName)?.Position ?? Vector3.Zero;

    void OnTouchEventList()
    {
        Sfx.Play("SE_TOUCH");
        ShowEventWindow();
    }

    void OnTouchEventButton()
    {
        // Before the data is loaded a tap does nothing.
        if (DataManager.isInitialize)
            ShowWebDialog("【公告】", DataAccessor.getWebURL("web/info"));
    }

    /// <param name="source">An address, or a page of the game's own.</param>
    public void ShowWebDialog(string header, string source) =>
        _webDialog = MapCommonUtil.CreateWeb(Object, header, DataAccessor.GetWebURLWithCheck(source), DataManager.session.setNewsShown, alwaysHideGoBackButton: false);
}
