namespace Veylorn;

/// <summary>Shows some objects while the button beside it can be pressed, and others while it can't.</summary>
public sealed class UIButtonChangeActive : ButtonFollower
{
    public SceneObject?[] _enableObjects = [], _disableObjects = [];

    protected override Button? Followed => Get<Button>();

    protected override void Show(bool enabled)
    {
        foreach (var shown in _enableObjects)
            shown.SetCheckActive(enabled);
        foreach (var shown in _disableObjects)
            shown.SetCheckActive(!enabled);
    }
}
