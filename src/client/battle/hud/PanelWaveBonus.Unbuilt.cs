/*
 * Counts as finished at once; setup, speed and bonus calls do nothing.
 */
namespace Veylorn;

[Unbuilt("only the members that others call")]
public sealed partial class PanelWaveBonus : Component
{
    public void InitializeDrum(SceneObject? effect) { }
    public void setManaSpeedRate(float rate) { }
    public bool IsFinish() => true;
    public void GenerateBonus() { }
}
