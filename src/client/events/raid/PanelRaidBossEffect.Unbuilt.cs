/*
 * Stores in Initialize a callback that sends the message to the owner; StartEffect sends it
 * without any animation.
 */
namespace Veylorn;

/// <summary>A raid boss appears.</summary>
[Unbuilt("the effect and its templates")]
public sealed partial class PanelRaidBossEffect : Component
{
    Action? _ended;

    public void Initialize(int bossId, int level, SceneObject owner, string message, bool isInRaidArea) => _ended = () => owner.Send(message);
    public void StartEffect() => _ended?.Invoke();
}
