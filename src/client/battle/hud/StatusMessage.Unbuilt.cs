/*
 * Accepts a request for its default state and does nothing.
 */
namespace Veylorn;

[Unbuilt("only the members that others call")]
public sealed partial class StatusMessage : Component
{
    public void initializeDefault() { }
}
