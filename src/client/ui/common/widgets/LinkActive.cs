namespace Veylorn;

/// <summary>Shows one object exactly while another is shown.</summary>
public sealed class LinkActive : Component
{
    [Ui] SceneObject _nullFrom, _nullTo;

    protected override void OnFrame() => _nullTo.Active = _nullFrom.Active;
}
