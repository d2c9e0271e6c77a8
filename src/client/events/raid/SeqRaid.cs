/*
 * Runs the raid scene as a small state machine around an embedded PanelV3Map. OnStart sets up the
 * map, then either leaves the state at Loading, where OnFrame creates the raid panel and waits
 * until it is ready, or goes straight to the choice of a helper. Coming back from that choice
 * returns to Loading, so the same path serves both the first entry and the return.
 */
namespace Veylorn;

/// <summary>The scene of the raid. Its embedded map does all that follows the choice of a boss or a quest.</summary>
public sealed class SeqRaid : MapCommonBase
{
    enum State { Init, Loading, RaidTop, HelperSelect }

    [Ui] SceneObject _nullRaid, _nullHelperSelect, _nullCommonDialog, _nullPanelNotify, _nullPanelQuestResult, _nullDrama;
    [Ui] PanelV3Map _dummyV3Map;

    State _state;
    PanelRaid? _panelRaid;

    static ClientData Client => DataManager.clientData;

    protected override void OnCreate()
    {
        Client.isRaidArea = false;
        SoundManager.GetBgmPlayer().Play("BGM_FIELD_QX3");
    }

    protected override void OnStart()
    {
        Initialize(createBanner: true, _dummyV3Map);
        DataManager.quest.updateMap();
        Client.VisitRaid(isNew: false);
        _state = State.Loading;
        _dummyV3Map.SetV3MapDummy(Object, _mapCommon, _nullPanelNotify, null, PanelV3Map.SequenceType.Raid,
            _nullHelperSelect, _nullPanelQuestResult, _nullCommonDialog, _nullDrama, ignoreBackKey: false);
        _dummyV3Map.SetBackText("返回");
        // With no quest, no total war target and no helper chosen, this is a plain visit, and
        // OnFrame brings up the panel. Any one of them means that a choice is already under way,
        // so the panel is passed over.
        if (Client.lastQuestID == -1 && DataManager.totalwar.clientData.selected_target_id == -1 && !PanelHelperSelect._isHelperSelected)
            return;
        Client.isRaidArea = true;
        // The panel isn't created on this path, so the transition is ended here.
        SequenceManager.FinishTransition();
        SelectRaid(Client.lastQuestID);
    }

    protected override void OnFrame()
    {
        if (_state != State.Loading)
            return;
        // One step per frame: first create the panel, then wait for IsReady on later frames.
        if (!_panelRaid)
            CreateRaidPanel();
        else if (_panelRaid.IsReady)
            _state = State.RaidTop;
    }

    void CreateRaidPanel()
    {
        // The panel and the map each get a reference to the other, so both must exist before
        // either is linked.
        _panelRaid = Resources.Instantiate<PanelRaid>(PanelRaid.Folder + "Panel_Raid", _nullRaid)!;
        _panelRaid.SetParent(Object);
        _panelRaid.SetV3Map(_dummyV3Map);
        _dummyV3Map.SetRaidArea(_panelRaid);
    }

    /// <param name="questId">0 for the boss that the raid's store holds ready.</param>
    void SelectRaid(int questId)
    {
        _dummyV3Map.SelectRaid(questId);
        _state = State.HelperSelect;
    }

    /// <summary>
    /// Clears the raid and quest data before the change, so that the map scene doesn't start with a
    /// quest still chosen.
    /// </summary>
    void ExitRaid()
    {
        Client.LeaveRaid();
        Client.ResetQuestData(back: false);
        SequenceManager.ChangeSequence("Map");
    }

    /// <summary>
    /// Loading, not RaidTop, because the scene may have opened at the helper choice and have no
    /// panel yet; OnFrame then creates it.
    /// </summary>
    void BackFromHelperSelect()
    {
        // Else the next panel would take the boss for fought.
        Client.ResetQuestData(back: true);
        (Client.isRaidArea, _state) = (false, State.Loading);
    }

    /// <summary>
    /// Does nothing until the panel exists.
    /// </summary>
    void OnClickBack() => _panelRaid?.ButtonExit();
}
