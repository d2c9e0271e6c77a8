/*
 * Sets up the scene around PanelUzu and an embedded map, and switches between the stages and the
 * choice of helper. The panel sends ExitUzu and SelectUzu here; SelectUzu hands over to the map,
 * while MakeWay hides the panel once helpers are there.
 */
namespace Veylorn;

/// <summary>The scene of one vortex. Its embedded map does all that follows the choice of a stage.</summary>
public sealed class SeqUzu : MapCommonBase
{
    public const string Music = "BGM_FIELD_UZU";

    [Ui] SceneObject _nullUzuPanel, _nullHelperSelect, _nullCommonDialog, _nullPanelNotify, _nullDrama;
    [Ui] PanelV3Map _dummyV3Map;

    PanelUzu _panelUzu;

    static ClientData Client => DataManager.clientData;

    protected override void OnStart()
    {
        Client.Arrive(PanelV3Map.UZU_AREA_ID, PanelV3Map.UZU_PLACE_ID);
        Initialize(createBanner: true, _dummyV3Map);
        _dummyV3Map.SetV3MapDummy(Object, _mapCommon, _nullPanelNotify, null, PanelV3Map.SequenceType.Uzu, _nullHelperSelect, null, _nullCommonDialog, _nullDrama, ignoreBackKey: true);
        _panelUzu = PanelUzu.Create(_nullUzuPanel);
        _panelUzu.InitializeSelected(Object, Object);
        // Entered with a helper already chosen, the scene goes on at once. The panel must exist by
        // now, as MakeWay reads it.
        if (PanelHelperSelect._isHelperSelected)
            SelectUzu();
        SoundManager.GetBgmPlayer().Play(Music);
    }

    public void OnClickBack() => ExitUzu();

    public void ExitUzu()
    {
        // Leaving is refused while a window is open or the notices are not waiting; missing ones
        // do not block.
        if (_mapCommon is { IsDispWindow: true } || _dummyV3Map.panelNotify?.IsWaitMode() == false)
            return;
        Sfx.Play("SE_FIX");
        _panelUzu.SetExitButtonActive(false);
        Client.BeginJourney();
        SequenceManager.ChangeSequence("UzuHome", TransitionType.FadeWait);
    }

    public void SelectUzu()
    {
        _dummyV3Map.SelectUzu();
        StartRoutine(MakeWay());
    }

    public void BackFromHelperSelect()
    {
        // A MakeWay still waiting would otherwise hide the panel again after it is shown.
        StopAllRoutines();
        _panelUzu.Object.Active = true;
        _panelUzu.ResetTransitionFlag();
    }

    /// <summary>The stages stay until the helpers take their place, or behind the message that the vortex is gone.</summary>
    IEnumerator MakeWay()
    {
        yield return Wait.For(() => _nullHelperSelect.Children.Count > 0 && _panelUzu.IsPreparationOk);
        _panelUzu.Object.Active = false;
    }
}
