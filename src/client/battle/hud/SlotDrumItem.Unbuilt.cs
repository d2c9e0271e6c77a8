/*
 * Pairs a flag word with a boost mark, compared by value.
 */
namespace Veylorn;

[Unbuilt("only the members that others call")]
public sealed partial class SlotDrumItem : Component
{
    public record struct DrumElement(int _flag, bool _isBoost);
}
