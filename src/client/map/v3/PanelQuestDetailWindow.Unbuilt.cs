/*
 * Creates the quest window as a bare object under the given parent. BringIn only answers its
 * callback with false, at once, and Dismiss destroys the object whatever its flag says.
 */
namespace Veylorn;

[Unbuilt("the window")]
public sealed partial class PanelQuestDetailWindow : Component
{
    public enum ButtonType { HelperSelect = 2 }

    public static PanelQuestDetailWindow? Create(SceneObject parent) => new SceneObject("Panel_QuestDetailWindow", parent).Add<PanelQuestDetailWindow>();
    public void Initialize(SceneObject owner, CardResourceManager cards, Texture? dummyIcon) { }
    public void BringIn(QuestDigest quest, ButtonType type, Action<bool> callback) => callback(false);
    public void Dismiss(bool destroy) => Object.Destroy();
}
