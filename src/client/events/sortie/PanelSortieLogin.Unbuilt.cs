/*
 * Runs the callback at once and shows no window.
 */
namespace Veylorn;

/// <summary>Announces a sortie.</summary>
[Unbuilt("the window and its template")]
public sealed partial class PanelSortieLogin : Component
{
    public void ShowLoginWindow(Action callback) => callback();
}
