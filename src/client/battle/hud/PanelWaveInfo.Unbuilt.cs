/*
 * Accepts a wave number and a dismissal, showing nothing.
 */
namespace Veylorn;

[Unbuilt("only the members that others call")]
public sealed partial class PanelWaveInfo : Component
{
    public void Initialize(int wave, int waves) { }
    public void Dismiss() { }
}
