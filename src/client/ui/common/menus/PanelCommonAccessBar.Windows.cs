/*
 * Opens and closes the bar's event and mission windows and keeps the owner informed with messages.
 * Opening one first closes the menu and the other window. Each close reports inactive, so the
 * report of being active has to come last.
 */
namespace Veylorn;

// One window at a time stands over the screen, and the screen knows of it.
public sealed partial class PanelCommonAccessBar
{
    /// <summary>Opens the list of events, or closes it.</summary>
    public void ShowEventWindow()
    {
        _panelCommonMenu?.CloseMenu();
        CloseMissionWindow();
        // Existence means open here, because CloseEventWindow destroys the window and clears the
        // field.
        if (_panelEventWindow)
            CloseEventWindow();
        else
            OpenEventWindow();
        TellOpened();
    }

    void OpenEventWindow()
    {
        _panelEventWindow = Resources.Instantiate<PanelV3EventWindow>("2D/Prefab/Map/Ver3/Panel_V3EventWindow", _nullCommonWindow);
        if (!_panelEventWindow)
            return;
        _panelEventWindow.Initialize(Object, _eventBannerManager);
        _panelEventWindow.seqMap = _seqMap;
        _panelEventWindow.BringIn(_ =>
        {
            // The callback may arrive after the bar itself is gone.
            if (!this.IsDestroyedWithAssert())
                CloseEventWindow();
        });
    }

    public void CloseEventWindow()
    {
        _panelEventWindow?.Dismiss(destroy: true);
        _panelEventWindow = null;
        TellActive(false);
    }

    public void ShowMissionWindow() => ShowMissionWindow(PanelMissionWindow.MissionGroup.Max, -1);
    public void OnTouchMissionButton() => ShowMissionWindow();

    public void ShowMissionWindow(PanelMissionWindow.MissionGroup missionGroup, int missionId) =>
        ShowMissionWindow((window, close) => window.OnSelectMission(close, _missionBtn, missionGroup, missionId));

    /// <param name="tabId">An event's tab.</param>
    public void ShowMissionWindow(daMission.EventMissionId tabId) =>
        ShowMissionWindow((window, close) => window.OnSelectMission(close, _missionBtn, tabId));

    /// <summary>
    /// Shared by the public overloads, which differ just in the selection they make through the
    /// delegate.
    /// </summary>
    void ShowMissionWindow(Action<PanelMissionWindow, Action<bool>> select)
    {
        _panelCommonMenu?.CloseMenu();
        CloseEventWindow();
        // Closing hides this window without destroying it, so it is built and initialised once and
        // afterwards only given a new selection.
        if (!_panelMissionWindow)
        {
            _panelMissionWindow = Resources.Instantiate<PanelMissionWindow>("2D/Prefab/Map/Ver3/Mission/Panel_MissionWindow", _nullCommonWindow);
            _panelMissionWindow?.Initialize();
        }
        if (_panelMissionWindow)
            select(_panelMissionWindow, _ =>
            {
                if (!this.IsDestroyedWithAssert())
                    CloseMissionWindow();
            });
        // CloseEventWindow above has just reported inactive; this puts the state right again.
        TellOpened();
    }

    public void CloseMissionWindow()
    {
        _panelMissionWindow?.Dismiss(destroy: false);
        TellActive(false);
    }

    public void CloseAllWindow()
    {
        CloseEventWindow();
        CloseMissionWindow();
    }

    /// <summary>The main menu opened or closed.</summary>
    void SetCommonMenuActive(bool active)
    {
        // The order matters: when the menu opens, the owner hears false twice from the closing
        // windows, then true. The other way round it would end on false.
        CloseAllWindow();
        TellActive(active);
    }

    void TellOpened()
    {
        TellActive(true);
        _owner?.Send("CloseAllWindow");
    }

    void TellActive(bool active) => _owner?.Send("SendCommonAccessBarActive", active);

    // What the list of events asks of the screen.
    void SelectRaidBoss() => _owner?.Send("SelectRaidBoss");
    void ShowFirstVer3WithBannerInfo(BannerInfo info) => _owner?.Send("ShowFirstVer3WithBannerInfo", info);
}
