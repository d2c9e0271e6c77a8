/*
 * Lets the tutorial ask what is on screen, find the objects it points at and move a few panels
 * itself. The queries read the panels and change nothing; a missing panel gives Max or null, or
 * counts as having finished its animation. TellTutorial goes the other way: the steps of the scene
 * call it when the player has made a choice.
 */
namespace Veylorn;

// What the tutorial points at and waits for.
public sealed partial class SeqMap
{
    /// <summary>
    /// LeaveWorldFor destroys the world panel, so this gives Max once the player has gone on to an
    /// area or a town.
    /// </summary>
    public PanelHome.HomeState GetWorldMapState() => _panelWorldMap?.GetCurrentState() ?? PanelHome.HomeState.Max;

    public PanelAreaMap.AreaMapState GetAreaMapState() =>
        !_panelAreaMap ? PanelAreaMap.AreaMapState.Max : _panelAreaMap.IsLoadingTexture() ? PanelAreaMap.AreaMapState.PlayingEffects : _panelAreaMap.GetCurrentState();

    /// <summary>
    /// A town whose background still loads counts as playing effects, so one state tells the caller
    /// to wait.
    /// </summary>
    public PanelTown.LandmarkState GetTownState() =>
        !_panelTown ? PanelTown.LandmarkState.Max : _panelTown.IsLoadingBG() ? PanelTown.LandmarkState.PlayingEffects : _panelTown.GetCurrentState();

    /// <summary>
    /// Comparing with true makes a missing town count as finished, since null isn't true.
    /// </summary>
    public bool IsQuestInAnimEnd() => _panelTown?.IsPlaying() != true;
    public bool IsMainMenuAnimEnd() => _panelCommonMenu is not { IsPlayingAnimation: true };

    public SceneObject? GetCurrentTargetIcon() => _panelAreaMap?.GetActiveTargetIcon();
    public SceneObject? GetLandmarkIcon(int placeID) => _panelAreaMap?.GetLandmarkIcon(placeID)?.Object;
    public SceneObject? GetMainQuestItem() => _panelTown?.GetMainQuestItem();
    public SceneObject? GetBarButton() => _panelTown?.GetBarButton();
    public SceneObject GetExitButton() => _btnExit.Object;
    public SceneObject? GetMenuBtnObj(CommonMenuItem.CommonMenuType type) => _panelCommonMenu?.GetNode(type);
    public SceneObject? GetPresentIcon() => _panelMapCommon?.GetCommonAccessBar()?.GetNode(PanelCommonAccessBar.ObjectType.Present);

    public void BringMainMenuIn(CommonMenuItem.CommonMenuType type) => _panelCommonMenu?.ExecMenuButton(type);

    public void BringQuestListIn()
    {
        // The list is reset before it comes in, so it doesn't enter from wherever it was left.
        _panelTown?.ResetQuestList();
        _panelTown?.BringInList();
    }

    /// <summary>This scene was built for the lessons. The next one has all that they kept away, and the notices begin with it.</summary>
    public void EndTutorial()
    {
        _mapTutorial.Object.Active = false;
        Leave("Map");
    }

    void TellTutorial()
    {
        if (IsTutorial)
            _mapTutorial.OnTapGUI();
    }
}
