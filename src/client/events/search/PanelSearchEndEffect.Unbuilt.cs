namespace Veylorn;

/// <summary>Tells that an expedition is back.</summary>
[Unbuilt("the effect and its template")]
public sealed partial class PanelSearchEndEffect : Component
{
    public void Initialize(SceneObject owner, string method) => owner.Send(method);
}
