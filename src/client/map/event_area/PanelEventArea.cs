/*
 * Puts one town of the map on screen for SeqEventArea, with an event's character before it.
 * Initialize finds the place through the client data, gives the town the scene's SelectQuest as
 * its answer to a chosen quest, and then starts the town. UpdateBG arrives as a message and
 * dresses the place, while the list calls pass through to the town's quest list.
 */
namespace Veylorn;

/// <summary>An event area: a town of the third map, with the running event's character before its background.</summary>
public sealed class PanelEventArea : Component, IQuestListEffects
{
    [Ui] PanelV3Town _town;
    [Ui] PanelEventTown _panelEventTown;
    [Ui] SceneObject _nullCharacter;
    [Ui] Picture _charaTexture;
    [Ui] ClipPlayer _charaAnimation;

    SeqEventArea _parent;

    public bool ready => _town.ready;

    public bool IsDispWindow() => _town.IsDispWindow();
    /// <summary>
    /// The town may have no quest list; these calls then do nothing.
    /// </summary>
    public void SetScroll(QuestDigest quest) => _town.QuestList?.SetScroll(quest);
    public void SetArrowActive(QuestDigest quest, bool active) => _town.QuestList?.SetArrowActive(quest, active);
    public void PlayArrowEffect(QuestDigest quest) => _town.QuestList?.PlayArrowEffect(quest);
    public void SetMissionClearEffect(int questId) => _town.QuestList?.SetMissionClearEffect(questId);

    public void Initialize(SeqEventArea parent, PanelV3Map map)
    {
        var client = DataManager.clientData;
        (_parent, _town.QuestChosen) = (parent, parent.SelectQuest);
        // Without a known area or place no town starts, so the transition is ended here.
        if (DataManager.map.getAreaInfo(client.GetLastEventAreaID())?.getPlace(client.goEventPlaceID) is { } place)
            _town.Initialize(map, place);
        else
            SequenceManager.FinishTransition();
    }

    public void OnClickBack()
    {
        Sfx.Play("SE_FIX");
        _parent.Exit();
    }

    void OnTapBack() => OnClickBack();

    /// <summary>The town on this object hears the same message, and changes the background.</summary>
    void UpdateBG(daPlaceInfo place)
    {
        var running = DataManager.eventAreaInfo.masterData?.GetEventAreaInfo(place.areaId);
        // No running event counts as cid 0, which hides the character. A picture that fails to
        // load leaves the animation unplayed.
        var cid = running?.cid ?? 0;
        _panelEventTown.CreatePlace(place, running, SeqEventArea._eventAreaType);
        _nullCharacter.Active = cid >= 1;
        if (cid >= 1 && _charaTexture.LoadTextureFromBundle("Trimmed_Whole", CharaPicture.Whole(cid), Object))
            _charaAnimation.Play("In");
    }
}
