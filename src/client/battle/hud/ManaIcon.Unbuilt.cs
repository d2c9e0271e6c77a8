/*
 * Keeps a mana flag word, while falling, moving and destroying do nothing.
 */
namespace Veylorn;

[Unbuilt("only the members that others call")]
public sealed partial class ManaIcon : Component
{
    public int _ManasFlag;
    public void Fall(float dir, float speed = 1) { }
    public void MoveToChara(CharaBehavior unit) { }
    public void DestroyIcon() { }
}
