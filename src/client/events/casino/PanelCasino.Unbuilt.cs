/*
 * Leaves as soon as it starts: OnStart goes through OnClickBack to the callback from Initialize,
 * which must be set before then to have an effect.
 */
namespace Veylorn;

/// <summary>The casino's menu and its games.</summary>
[Unbuilt("the casino")]
public sealed partial class PanelCasino : Component
{
    Action? _leave;

    public static PanelCasino? Create(SceneObject parent) => new SceneObject("Panel_Casino", parent).Add<PanelCasino>();
    public bool IsDispWindow() => false;
    public void Initialize(Action mapCallback) => _leave = mapCallback;
    public void OnClickBack() => _leave?.Invoke();

    protected override void OnStart() => OnClickBack();
}
