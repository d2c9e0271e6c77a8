/*
 * Accepts resets and selections of a unit without keeping or changing anything.
 */
namespace Veylorn;

[Unbuilt("only the members that others call")]
public sealed partial class DragMarker : Component
{
    public void ResetDrag() { }
    public void resetMarker() { }
    public void SelectCharacterDefault(CharaBehavior unit) { }
    public void SelectPlayerCharacter(CharaBehavior unit) { }
}
