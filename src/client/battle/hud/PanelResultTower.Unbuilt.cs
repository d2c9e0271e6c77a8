/*
 * Reports itself done at the first query.
 */
namespace Veylorn;

[Unbuilt("only the members that others call")]
public sealed partial class PanelResultTower : Component
{
    public bool IsDone() => true;
}
