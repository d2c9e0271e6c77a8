using System.Runtime.CompilerServices;

namespace Veylorn.Engine;

/// <summary>
/// Finds windows that leave a copy behind at each use: one is shown that was made anew, while an older one of its template and name,
/// which had its day, lies hidden beside it.
/// </summary>
sealed class HiddenTwins : IDisposable
{
    /// <summary>The older one may still be closing.</summary>
    const int FramesToLeave = 60;

    readonly ConditionalWeakTable<SceneObject, string> _templates = [];
    readonly List<(SceneObject Old, SceneObject New, int Since)> _pairs = [];

    public HiddenTwins() => Templates.Made += Note;

    public void Dispose() => Templates.Made -= Note;

    void Note(string template, SceneObject made)
    {
        if (made.GetBelow<Panel>() is null)
            return;
        _templates.Add(made, template);
        foreach (var other in made.Parent!.Children)
            if (other != made && _templates.TryGetValue(other, out var its) && its == template && WasSeen(other) && !IsSeen(other))
                _pairs.Add((other, made, Time.Frame));
    }

    /// <returns>What is wrong; null when nothing is.</returns>
    public string? Look()
    {
        _pairs.RemoveAll(static pair => !pair.Old || !pair.New || IsSeen(pair.Old));
        foreach (var (old, made, since) in _pairs)
            if (Time.Frame >= since + FramesToLeave && old.Name == made.Name && IsSeen(made))
                return $"{old} was made anew, and the one before it stays hidden beside it. Show that one again, or destroy it when it closes.";
        return null;
    }

    static bool WasSeen(SceneObject at) => at.GetAllBelow<Widget>().Exists(static widget => widget.Created);
    static bool IsSeen(SceneObject at) => at.GetAllBelow<Widget>(inactive: false).Exists(static widget => widget.IsLive && widget.FinalAlpha > 0);
}
