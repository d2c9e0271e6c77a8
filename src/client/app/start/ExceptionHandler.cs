namespace Veylorn;

/// <summary>Shows the last exception, with its origin below it, in a scene that has labels for both.</summary>
public sealed class ExceptionHandler : Component
{
    // How far the origin stands below the message, as a share of the message's height.
    const float Drop = 50 / 640f;

    protected override void OnStart()
    {
        if (LabelOf("ExceptionLabel") is not { } message || LabelOf("ExceptionStack") is not { } stack)
            return;
        message.Text = AppInit.logMsg;
        stack.Object.LocalPosition = message.Object.LocalPosition with { Y = message.Object.LocalPosition.Y - message.Height * Drop };
        stack.Text = AppInit.stackMsg;
    }

    static Label? LabelOf(string name) => World.Find("Panel")?.Child(name)?.Get<Label>();
}
