using Veylorn.Engine;

namespace Veylorn.Desktop;

/// <summary>Something of the interface with sample data.</summary>
/// <param name="Open">Builds it below the given object and shows it.</param>
sealed record Exhibit(string Name, Action<SceneObject> Open)
{
    /// <summary>When to photograph it, in frames. The usual one is enough for every opening movement and for pictures that are painted on first use.</summary>
    public int[] Moments { get; init; } = [20];

    /// <summary>The moments count from when this holds.</summary>
    public Func<bool> IsReady { get; init; } = static () => true;

    /// <summary>Each photograph is followed by a tap at the screen's edge, to see the next step.</summary>
    public bool IsTapped { get; init; }
}
