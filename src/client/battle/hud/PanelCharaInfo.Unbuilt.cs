/*
 * Names no current unit, and ignores requests to show, update or dismiss one.
 */
namespace Veylorn;

[Unbuilt("only the members that others call")]
public sealed partial class PanelCharaInfo : Component
{
    public CharaBehavior? GetCurrentChara() => default;
    public void DismissPanel() { }
    public void UpdateCharaInfo(CharaBehavior unit) { }
    public void SetCharaInfo(CharaBehavior unit) { }
}
