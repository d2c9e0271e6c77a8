/*
 * Lets one town show one of several events or continents at a time. FindSubAreas fills _subAreas
 * and picks the one last seen; ShowSubArea sets the buttons by that array and records the choice,
 * so it has to run afterwards. A new choice comes from the window as an index into the same array
 * and goes through OnTouchBanner, which builds the place within a screen transition. For a town of
 * another kind FindSubAreas returns null.
 */
namespace Veylorn;

// The one town of an event area or of the open sea stands for several events or continents.
public sealed partial class PanelNormalTown
{
    [Ui] SceneObject _nullTownSelect, _nullEventAreaButton, _nullWebButton;
    [Ui] Label _labelEventBtnTxt;

    QuestGroup[] _subAreas = [];
    QuestGroup? _subArea;
    PanelTownSelect? _panelTownSelect;
    SubAreaWindow? _areaWindow;
    PanelWebDialog? _infoPage;

    bool IsOpenSea => _placeInfo.areaId == PanelV3Map.OPEN_SEA_AREA_ID;

    /// <returns>The one that the player saw last.</returns>
    QuestGroup? FindSubAreas()
    {
        int lastId;
        if (_placeInfo.IsEventArea() && DataManager.eventAreaInfo.masterData is { } events)
            (_subAreas, lastId) = (events.GetEventAreaInfoList(_placeInfo), events.GetLastEventID(_placeInfo.areaId));
        else if (IsOpenSea && DataManager.openSeaAreaInfo.masterData is { } seas)
            (_subAreas, lastId) = (seas.GetOpenSeaAreaInfoList(), seas.GetLastEventID());
        else
            return null;
        _nullTownSelect.Active = _subAreas.Length > 0;
        if (_subAreas.Length == 0)
            return null;

        // A last id that is not in the list gives -1, which becomes 0, the first entry.
        var index = Math.Max(Array.FindIndex(_subAreas, subArea => subArea.id == lastId), 0);
        // The selector is made once and filled again on later calls.
        _panelTownSelect ??= Resources.Instantiate<PanelTownSelect>(PanelTownSelect.TemplatePath, _nullTownSelect);
        _panelTownSelect?.Initialize(Object, _subAreas, index);
        return _subAreas[index];
    }

    void ShowSubArea(QuestGroup? subArea)
    {
        var client = DataManager.clientData;
        var offersChoice = IsOpenSea || _placeInfo.IsEventArea();
        (_subArea, _nullEventAreaButton.Active, _nullWebButton.Active) = (subArea, IsOpenSea || _subAreas.Length > 1, offersChoice && subArea is { url.Length: > 0 });
        if (subArea is not null)
            HideTabs();
        if (!offersChoice)
            return;
        if (subArea is OpenSeaAreaInfo)
            client.lastOpenSeaID = subArea.id;
        // A continent is no EventAreaInfo, so the cast passes null for it.
        client.SetLastEventArea(subArea as EventAreaInfo);
        client.PlayCollaboBGM(_placeInfo.areaId, _placeInfo.placeId);
        _labelEventBtnTxt.Text = IsOpenSea ? "選擇\n大陸" : "選擇\n活動";
    }

    void OnTouchEventArea()
    {
        Sfx.Play("SE_TOUCH");
        // An open window blocks a second one; the callback below sets the field back to null.
        if (_areaWindow || _subAreas.Length == 0)
            return;
        var window = _areaWindow = Resources.Instantiate<SubAreaWindow>(Folder + (IsOpenSea ? "Panel_OpenSeaAreaWindow" : "Panel_EventAreaWindow"), _nullCommonWindow);
        window?.Initialize(Object, _placeInfo.getQuests(), _subAreas, Array.IndexOf(_subAreas, _subArea));
        window?.BringIn(index =>
        {
            window.Dismiss(true);
            _areaWindow = null;
            // A negative index means that nothing was chosen, and the town stays as it is.
            if (index >= 0)
                OnTouchBanner(index);
        });
    }

    void OnTouchBanner(int index) => SequenceManager.StartTransition(TransitionType.FadeWait, () =>
    {
        // The panel can be destroyed before the transition calls back, and its objects must not be
        // used then.
        if (this.IsDestroyedWithAssert())
            return;
        CreatePlace(_subAreas[index]);
        _panelTownSelect?.UpdateIndex(index);
    });

    void OnTouchWeb()
    {
        if (_infoPage)
            return;
        Sfx.Play("SE_TOUCH");
        _infoPage = MapCommonUtil.CreateWeb(Object, "【任務情報！】", DataAccessor.GetWebURLWithCheck(_subArea?.url ?? ""), DataManager.session.setNewsShown, false);
    }
}
