namespace Veylorn;

/// <summary>The presentation with which an event's fever begins.</summary>
[Unbuilt("the presentation")]
public sealed class PanelFeverEffect : Component
{
    public void Initialize(FeverType type, string message, Action? finishCallback)
    {
        Log.Unbuilt();
        finishCallback?.Invoke();
        Object.Destroy();
    }
}
