/*
 * Answers that the player gives up and does not continue.
 */
namespace Veylorn;

[Unbuilt("only the members that others call")]
public sealed partial class PanelResultLose : Component
{
    public bool IsGiveUp() => true;
    public bool IsContinue() => default;
}
