/*
 * Reports itself done at the first query.
 */
namespace Veylorn;

[Unbuilt("only the members that others call")]
public sealed partial class PanelResultWin : Component
{
    public bool IsDone() => true;
    public void SetStartReqFriend() { }
}
