/*
 * Calls the callback stored by BringIn with true on each frame, until the owner destroys the
 * object through Dismiss.
 */
namespace Veylorn;

[Unbuilt("the celebration of a raging boss's defeat")]
public sealed partial class PanelCoopRaidResultWin : Component
{
    Action<bool>? _finished;

    public void BringIn(Action<bool> finished) => _finished = finished;
    public void Dismiss(bool destroy) => Object.Destroy();

    protected override void OnFrame() => _finished?.Invoke(true);
}
