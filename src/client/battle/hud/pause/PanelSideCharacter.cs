/*
 * Lists the reserve units and asks the player manager to swap the chosen one for a given target.
 * InitSideCharacters makes the rows and must come before BringPanelIn, since it sets the target
 * and activates the panel. A row's tap comes back through SelectCharacter.
 */
namespace Veylorn;

/// <summary>The units on the bench, to choose one that takes the place of a unit on the field.</summary>
public sealed class PanelSideCharacter : Component
{
    public enum PanelState { PanelIn, PanelOut, BringIn, Dismiss, Max }

    [Ui] Tween _tweenPanel;
    [Ui] Grid _uiGrid;

    readonly List<SideCharaItem> _sideCharaItems = [];
    PanelState _state = PanelState.Max;
    CharaBehavior? _switchTarget;

    public PanelState GetState() => _state;

    public void InitSideCharacters(IReadOnlyList<CharaBehavior> reserve, CharaBehavior target)
    {
        (_switchTarget, _tweenPanel.Object.Active) = (target, true);
        // The old rows go at once, so that the grid lays out just the new ones.
        _sideCharaItems.ForEach(static row => row.Object.DestroyNow());
        _sideCharaItems.Clear();
        for (var i = 0; i < reserve.Count; i++)
        {
            var row = Templates.Create<SideCharaItem>("Battle/ReserveChara03", _uiGrid.Object)!;
            row.Object.Name += $"_{i}";
            row.SetSideCharacter(this, reserve[i]);
            _sideCharaItems.Add(row);
        }
        _uiGrid.Reposition();
    }

    public void BringPanelIn()
    {
        _tweenPanel.PlayForward();
        _state = PanelState.PanelIn;
        Sfx.Play("SE_TOUCH");
    }

    public void SelectCharacter(CharaBehavior unit)
    {
        // Dismiss changes the state, so a second tap while the panel slides out asks for no second
        // switch.
        if (_state != PanelState.PanelIn || !_switchTarget)
            return;
        Dismiss();
        PlayerManager.Get()?.RequestSwitch(_switchTarget, unit);
        Sfx.Play("SE_FIX");
    }

    public void Dismiss()
    {
        _tweenPanel.PlayReverse();
        _state = PanelState.Dismiss;
    }

    void OnClickClose()
    {
        Dismiss();
        Sfx.Play("SE_CANCEL");
    }

    void TweenEventReceiver()
    {
        // The end of the way in changes nothing; the end of the way out switches the panel off.
        if (_state == PanelState.Dismiss)
            (_state, _tweenPanel.Object.Active) = (PanelState.PanelOut, false);
    }
}
