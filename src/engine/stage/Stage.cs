namespace Veylorn.Engine;

/// <summary>Runs the game without a window, on a clock of its own, with the fingers of a script.</summary>
public sealed class Stage : IDisposable
{
    public static Stage Open(int width = 960, int height = 640) => new();

    /// <summary>The top of the interface, to build screens under.</summary>
    public SceneObject Root => World.Top;

    [Unbuilt("the fingers")]
    public Stage Tap(string nameOrText) => this;

    public void Dispose() => World.Reset();
}
