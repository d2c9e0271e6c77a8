/*
 * Opens the vortex panel over the town, behind a cover, or sends the player out of a vortex that
 * is no longer valid.
 */
namespace Veylorn;

// A vortex as a town of this map.
public sealed partial class SeqMap
{
    PanelUzu? _uzu;

    void InitUzu()
    {
        _disableExitButton = true;
        // EnterTown comes here without a cover, so one is started; a transition already under way
        // serves instead.
        if (SequenceManager.IsTransitionStateNone())
            SequenceManager.StartTransition(TransitionType.FadeWait, CreateUzuPanel);
        else
            CreateUzuPanel();
    }

    void CreateUzuPanel()
    {
        var uzu = DataManager.Uzu;
        if (_panelTown && uzu.IsValid(uzu.MapSelectedUzuId, uzu.MapSelectedScheduleId, uzu.MapSelectedAreaId, DataManager.getServerTime()))
        {
            (_uzu ??= PanelUzu.Create(_nullUzu)).InitializeSelected(Object, _panelTown.Object);
            return;
        }
        // No panel will open, so the cover is lifted here before the town puts the vortex away.
        SequenceManager.FinishTransition();
        _panelTown?.OustUzu();
    }

    void ResetUzuTransitionFlag() => _uzu?.ResetTransitionFlag();
}
