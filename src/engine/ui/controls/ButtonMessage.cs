namespace Veylorn.Engine;

/// <summary>On a tap, calls a method by name on another object, with this object as its argument.</summary>
public class ButtonMessage : Component
{
    public SceneObject? Target { get; set; }
    public string Method { get; set; } = "";

    protected internal override void OnCreate()
    {
        if (Get<Collider>() is not { } collider)
            return;
        // A copy of a live one brings its listener along.
        collider.Clicked -= Send;
        collider.Clicked += Send;
    }

    void Send()
    {
        if (Enabled && Method.Length > 0 && Get<Button>() is not { IsEnabled: false })
            (Target ? Target : Object).Send(Method, Object);
    }
}
