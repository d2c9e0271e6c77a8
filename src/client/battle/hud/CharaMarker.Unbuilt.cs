/*
 * Takes requests to blink, show or clear marks and changes nothing.
 */
namespace Veylorn;

[Unbuilt("only the members that others call")]
public sealed partial class CharaMarker : Component
{
    public static void ClearRangeMarkAllChara() { }
    public void SetBlink(bool blink) { }
    public void SetVisible(bool visible) { }
    public void SetVisibleJobMarker(bool visible) { }
}
