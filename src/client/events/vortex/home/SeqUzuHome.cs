/*
 * Runs the scene around PanelUzuHome. OnStart creates the panel and requests the player's
 * progress; OnFrame waits for both, builds the list and ends the transition. A selection from the
 * panel then leads to the vortex itself, to its opening drama on a first visit, or to a reload if
 * the schedule has changed.
 */
namespace Veylorn;

/// <summary>The scene that lists the running vortexes, and decides where a chosen one leads.</summary>
public sealed class SeqUzuHome : Component
{
    enum State { Init, Load, Wait }

    [Ui] SceneObject _nullUzuHome, _nullCommonDialog;

    readonly ScreenDialog _commonDialog;
    State _state;
    PanelUzuHome _panel;
    bool _isLoadBook;

    public SeqUzuHome() => _commonDialog = new(this);

    protected override void OnStart()
    {
        (_state, _commonDialog.Holder) = (State.Load, _nullCommonDialog);
        // With a town's id left over from the map, the way back from the menu would lead into a vortex.
        DataManager.clientData.Arrive(PanelV3Map.UZU_AREA_ID, -1);
        _panel = Resources.Instantiate<PanelUzuHome>("2D/Prefab/Uzu/Panel_UzuHome", _nullUzuHome)!;
        _panel.Initialize(Object);
        SoundManager.GetBgmPlayer().Play(SeqUzu.Music);
        DataManager.accessor.getUserPlayedProgress(_ => _isLoadBook = true);
    }

    protected override void OnFrame()
    {
        // The answer and the background may arrive in either order. The list is built before the
        // transition finishes, so the scene appears already filled.
        if (_state == State.Load && _isLoadBook && _panel.IsReady)
        {
            _panel.CreateUzuList();
            SequenceManager.FinishTransition();
            _state = State.Wait;
        }
        else if (_state == State.Wait && SequenceManager.IsTransitionStateNone() && !_panel.IsDispWindow && !_commonDialog.IsOpen && SequenceManager.PollBackButton(this))
            OnClickBack();
    }

    public void OnClickBack()
    {
        Sfx.Play("SE_FIX");
        PanelV3Map.GoHome(TransitionType.FadeWait);
    }

    /// <summary>
    /// Checks first that the vortex is still in the selected schedule. A user record means it was
    /// entered before, so the opening is fetched only without one.
    /// </summary>
    public void OnSelectUzu()
    {
        var uzu = DataManager.Uzu;
        if (!PanelV3Map.IsUzuThere(uzu.MapSelectedUzuId, uzu.MapSelectedScheduleId))
            _commonDialog.Tell("已切換各渦的指定所屬地區。", () => SequenceManager.StartTransition(TransitionType.Fade, _panel.Reload));
        else if (uzu.GetUzuUser(uzu.MapSelectedUzuId) is not null)
            SequenceManager.ChangeSequence("Uzu", TransitionType.FadeWait);
        else
        {
            SequenceManager.ShowProgressIcon(true);
            DataManager.accessor.getUzuOpening(PlayOpening, uzu.MapSelectedUzuId);
        }
    }

    void PlayOpening(DP_RESULT result, daDrama? drama)
    {
        // Hidden before the checks, so the icon also goes away after an error or once the scene is
        // gone.
        SequenceManager.ShowProgressIcon(false);
        if (this.IsDestroyedWithAssert())
            return;
        if (result != DP_RESULT.OK)
        {
            SequenceManager.SetErrorWindow(null, MapCommonUtil.WithCode("因發生錯誤無法進入深淵之渦。", result), "OK");
            return;
        }
        // Sets the drama, with "Uzu" as its second argument, before the change to the event scene.
        SeqEvent.SetDramaInfo(drama, "Uzu");
        SequenceManager.ChangeSequence("Event", TransitionType.FadeWait);
    }
}
