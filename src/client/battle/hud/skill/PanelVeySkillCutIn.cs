/*
 * Samples its clip by real time from Initialize on, sounds a cue 0.2 s in, and at the clip's end
 * gives the battle GUI back and calls the given action. The stored action doubles as the running
 * flag.
 */
namespace Veylorn;

/// <summary>The cut-in of the party's special skill, on real time while the battle stands still.</summary>
public sealed class PanelVeySkillCutIn : Component
{
    const float SoundTime = 0.2f;

    [Ui] ClipPlayer _cutInAnim;
    [Ui] Label _levelLabel;

    Action? _finished;
    double _animStartTime;
    bool _hasSounded;

    public bool IsCutInEnd() => _finished is null;

    public void Initialize(Action finished)
    {
        (_finished, _animStartTime, _levelLabel.Text) = (finished, Time.RealNow, $"Lv.{DataManager.user.player?.veylorn_power}");
        _cutInAnim.Sample(_cutInAnim.Default, 0);
        InterfaceManager.Get()?._panelBattleGUI.YieldToCutIn(true);
    }

    protected override void OnFrame()
    {
        if (_finished is not { } finished)
            return;
        var time = (float)(Time.RealNow - _animStartTime);
        _cutInAnim.Sample(_cutInAnim.Default, time);
        if (!_hasSounded && time >= SoundTime)
        {
            _hasSounded = true;
            Sfx.Play("SE_VEYLORN_HISSATSU");
        }
        if (time < _cutInAnim[_cutInAnim.Default]!.Length)
            return;
        // Cleared before the call, so that IsCutInEnd is already true inside the action and a new
        // Initialize made there isn't wiped.
        _finished = null;
        InterfaceManager.Get()?._panelBattleGUI.YieldToCutIn(false);
        finished();
    }
}
