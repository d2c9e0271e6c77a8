/*
 * Runs BringIn's callback with true before BringIn returns; the other calls do nothing.
 */
namespace Veylorn;

[Unbuilt("only the members that others call")]
public sealed partial class PanelResultCutIn : Component
{
    public void BringIn(Action<bool> callback) => callback(true);
    public void Initialize(string message, string pictureName) { }
    public void Dismiss(bool destroy) { }
}
