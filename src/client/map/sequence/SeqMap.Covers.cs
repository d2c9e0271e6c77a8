/*
 * Keeps the panels and banners of the cover event and the mop-up in step with DataManager.cover.
 * UpdateCoverStatus, run each frame by UpdateMapDispStatus, makes or removes the banner and
 * refreshes a visible panel. InitCoverInfo and InitMopUp build their panel once and show it again
 * later. HideEventPanels therefore merely hides these two, while DestroyEventPanels removes them
 * and the next Init call builds them anew.
 */
using static Veylorn.SingleEventBannerCtrl;

namespace Veylorn;

// The cover event and the mop-up: their panels within their area, and their banners outside it.
public sealed partial class SeqMap
{
    PanelTouha? _panelTouha;
    PanelMopUp? _panelMopUp;
    Component? _coverBanner;

    void UpdateCoverStatus()
    {
        if (!DataManager.cover.isOpen)
            Remove(ref _coverBanner);
        else if (!_coverBanner && _currentAreaID >= 0 && !IsInCoverEventsArea && DataManager.cover.isPlayable)
            CreateCoverBanner();
        // A missing or hidden panel is skipped. Once the event's end has hidden the panel here, a
        // new event does not bring it back by this way; InitCoverInfo does.
        if (_panelTouha is not { Object.Active: true } panel)
            return;
        panel.Object.Active = DataManager.cover.isOpen;
        panel.SetVictoryPoint(DataManager.cover.total_point, DataManager.cover.next);
    }

    /// <summary>The last battle may have outlasted the event in whose area the player stood, and another may have followed.</summary>
    void LeaveAreaOfPastEvent()
    {
        // Nothing happens on the world map, in areas below FirstCoverAreaID, or in a cover or
        // mop-up area whose event is still playable. The && binds before the ||, so the last two
        // tests belong together.
        if (_currentMapType == MapType.World || _currentAreaID < FirstCoverAreaID || isCoverOrMopupEventAreaStrict && DataManager.cover.isPlayable)
            return;
        // Exit reads goTouhaArea and _lastAreaID to return from an event's area to the one before.
        // With 0 and -1 it takes the ordinary way to the world map instead.
        ClearMapStaticValues();
        (Client.goTouhaArea, _lastAreaID) = (0, -1);
        PlayBGM();
        ShowCoverEventIsOver();
    }

    void ShowCoverEventIsOver() => _commonDialog.Tell("活動結束。");

    void CreateCoverBanner()
    {
        // For other results no banner is made and _coverBanner stays empty, so UpdateCoverStatus
        // asks again on its next run.
        switch (DispSingleBanner())
        {
            case BannerEvent.Touha:
                var touha = Create<PanelTouhaBanner>("NetEvent/Touha/Ver3/Panel_TouhaBanner", _nullPanelTouhaBanner);
                touha.Initialize(isTouha: false);
                _coverBanner = touha;
                break;
            case BannerEvent.Mopup:
                var mopUp = Create<PanelMopUpBanner>("NetEvent/MopUp/Panel_MopUpMiniBanner", _nullPanelTouhaBanner);
                mopUp.Initialize(Object, null, isMopUp: false);
                _coverBanner = mopUp;
                break;
        }
    }

    void InitCoverInfo()
    {
        if (!_panelTouha)
            (_panelTouha = Create<PanelTouha>("NetEvent/Touha/Ver3/Panel_Touha", _nullAreaCompItem)).Initialize();
        _panelTouha.Object.Active = true;
        _panelTouha.HideInfoButton(isRaidTown);
    }

    void InitMopUp()
    {
        if (!_panelMopUp)
            (_panelMopUp = Create<PanelMopUp>("NetEvent/MopUp/Panel_MopUp", _nullPanelMopUp)).Initialize();
        _panelMopUp.Object.Active = true;
    }

    void OnTouchMopUpBanner() => _panelMapCommon?.OnTouchMopUpBanner();
    void HideCoverInfoButton() => _panelTouha?.HideInfoButton(true);
    void HideEventPanels()
    {
        HideCoverPanels(cover: true, mopUp: true);
        Remove(ref _casinoInfo);
        Remove(ref _uzu);
    }

    bool IsEventWindowOpen() => _panelTouha?.IsDispWindow() == true || _panelMopUp?.IsDispWindow() == true;

    void HideCoverPanels(bool cover, bool mopUp)
    {
        if (cover)
            _panelTouha?.Object.Active = false;
        if (mopUp)
            _panelMopUp?.Object.Active = false;
    }

    void SetLinkIconsActive(bool cover, bool mopUp)
    {
        _panelTouha?.SetLinkIconListEnable(cover);
        _panelMopUp?.SetLinkIconListEnable(mopUp);
    }

    void DestroyEventPanels()
    {
        Remove(ref _panelTouha);
        Remove(ref _panelMopUp);
        Remove(ref _casinoInfo);
        Remove(ref _uzu);
    }
}
