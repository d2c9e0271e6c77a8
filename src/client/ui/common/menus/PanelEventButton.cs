namespace Veylorn;

/// <summary>Leads to the game's news.</summary>
public sealed class PanelEventButton : Component
{
    /// <summary>When the list of events was last looked at.</summary>
    public const string _playerPrefsEventWindowTime = "EventWindowTime";

    SceneObject? _owner;

    public void Initialize(SceneObject owner) => _owner = owner;

    public void OnTouch()
    {
        Sfx.Play("SE_TOUCH");
        _owner?.Send("OnTouchEventButton", required: true);
    }
}
