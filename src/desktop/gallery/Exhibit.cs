using Veylorn.Engine;

namespace Veylorn.Desktop;

/// <summary>Something of the interface with sample data.</summary>
/// <param name="Open">Builds it below the given object and shows it.</param>
sealed record Exhibit(string Name, Action<SceneObject> Open);
