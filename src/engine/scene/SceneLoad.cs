namespace Veylorn.Engine;

/// <summary>A scene on its way. A routine can yield it.</summary>
public sealed class SceneLoad(string name, bool add) : Wait
{
    public string Name { get; } = name;
    public bool Add { get; } = add;

    /// <summary>Over, whether the scene was found or not.</summary>
    public override bool IsOver => _over;
    public bool WasFound { get; private set; }

    internal int Frame { get; } = Time.Frame;
    bool _over;

    internal void End(bool found) => (_over, WasFound) = (true, found);
}
