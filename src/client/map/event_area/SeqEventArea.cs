/*
 * Runs the event area scene as a small state machine. OnStart readies the embedded map and either
 * resumes a pending choice in HelperSelect or stays at Loading. OnFrame then makes the town panel,
 * waits until it is ready and moves to EventTop. SelectQuest hides the panel and hands the quest
 * to the map, and BackFromHelperSelect returns to Loading. Client.isEventArea follows these steps
 * and decides whether the static getters give a position.
 */
namespace Veylorn;

/// <summary>The scene of the event areas. Which kind is open outlives it. Its embedded map does all that follows the choice of a quest.</summary>
public sealed partial class SeqEventArea : MapCommonBase
{
    public enum EventAreaType { Collabo, Legend1, Legend2, Event, Daily, Challenge, Past, GrandSaga, MiraEpisode, Anniversary }
    enum State { Loading, EventTop, HelperSelect }

    public static EventAreaType _eventAreaType = EventAreaType.Event;

    [Ui] SceneObject _nullEventArea, _nullHelperSelect, _nullCommonDialog, _nullPanelNotify, _nullPanelQuestResult, _nullDrama;
    [Ui] PanelV3Map _dummyV3Map;

    State _state;
    PanelEventArea? _panelEventArea;

    static ClientData Client => DataManager.clientData;
    /// <summary>
    /// False until the town is ready or a pending choice is resumed, and for a kind outside the
    /// enum; the getters below then give -1.
    /// </summary>
    static bool IsInside => Client.isEventArea && Enum.IsDefined(_eventAreaType);

    public static int GetCurrentAreaID() => IsInside ? Client.GetLastEventAreaID() : -1;
    public static int GetCurrentPlaceID() => IsInside ? 1 : -1;

    protected override void OnCreate() => Client.isEventArea = false;

    protected override void OnStart()
    {
        Initialize(createBanner: true, _dummyV3Map);
        DataManager.quest.updateMap();
        // A quest, a total war target or a helper chosen earlier skips the town and goes straight
        // to the map's helper step.
        var isPending = Client.lastQuestID != -1 || DataManager.totalwar.clientData.selected_target_id != -1 || PanelHelperSelect._isHelperSelected;
        _dummyV3Map.SetV3MapDummy(Object, _mapCommon, _nullPanelNotify, null, PanelV3Map.SequenceType.EventArea,
            _nullHelperSelect, _nullPanelQuestResult, _nullCommonDialog, _nullDrama, ignoreBackKey: false);
        _dummyV3Map.SetBackText("返回");
        if (!isPending)
            return;
        (Client.isEventArea, _state) = (true, State.HelperSelect);
        // No town panel is made on this path, so the scene ends the transition itself.
        SequenceManager.FinishTransition();
        _dummyV3Map.SelectQuest(Client.lastQuestID);
    }

    protected override void OnFrame()
    {
        if (_state != State.Loading)
            return;
        // One frame creates the panel and later ones check it; after a return the kept panel needs
        // just the check.
        if (!_panelEventArea)
        {
            _panelEventArea = Resources.Instantiate<PanelEventArea>("2D/Prefab/Map/Ver3/EventArea/Panel_EventArea", _nullEventArea)!;
            _panelEventArea.Initialize(this, _dummyV3Map);
            _dummyV3Map.SetEventArea(_panelEventArea);
        }
        else if (_panelEventArea.ready)
            (Client.isEventArea, _state) = (true, State.EventTop);
    }

    public void SelectQuest(QuestDigest quest)
    {
        _panelEventArea?.Object.Active = false;
        _dummyV3Map.SelectQuest(quest.quest_id);
        _state = State.HelperSelect;
    }

    public void Exit() => MapCommonUtil.JumpToHome(
        Client.goEventArea switch { 1 => MapCommonUtil.HomeType.Home_V1V2, 3 => MapCommonUtil.HomeType.Home_V4, _ => MapCommonUtil.HomeType.Home_V3 }, true, TransitionType.Fade);

    /// <summary>
    /// After a resumed choice there is no panel to show again; Loading then lets OnFrame build it.
    /// </summary>
    void BackFromHelperSelect()
    {
        (Client.isEventArea, _state) = (false, State.Loading);
        _dummyV3Map.SetBackText("返回");
        if (_panelEventArea is { } panel)
            SequenceManager.StartTransition(TransitionType.FadeWait, () =>
            {
                panel.Object.Active = true;
                panel.Initialize(this, _dummyV3Map);
            });
    }
}
