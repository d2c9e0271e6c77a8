using Veylorn.Engine;

namespace Veylorn.Desktop;

/// <summary>Opens each window that a tap brought once more: what breaks at its first closing shows only then.</summary>
sealed class SecondOpening(Stage stage, Action<string> play)
{
    const int MostKeys = 3;

    readonly HashSet<string> _tried = [];
    string _look = "";
    HashSet<string> _windows = [];

    /// <summary>Before the tap.</summary>
    public void Remember() => (_look, _windows) = (Look(), Windows());

    /// <param name="tap">What has been played since.</param>
    public void Repeat(string tap)
    {
        var opened = Windows().Except(_windows).ToList();
        if (opened.TrueForAll(_tried.Contains) || UiCamera.LastHit?.Name is not { } tapped)
            return;
        for (var i = 0; i < MostKeys && Windows().Overlaps(opened); i++)
        {
            play("back");
            play("wait 1");
        }
        // Where a visit has left its marks, the same tap may mean something else.
        if (Look() != _look)
            return;
        play(tap);
        // Residents have walked on meanwhile, and their hearts with them.
        if (UiCamera.LastHit?.Name != tapped)
            return;
        stage.WaitUntil(() => Windows().IsSupersetOf(opened), what: $"{string.Join(", ", opened)} to open a second time");
        _tried.UnionWith(opened);
    }

    /// <summary>Clocks run on meanwhile. Banners take turns: another one under the same finger leads elsewhere.</summary>
    static string Look() => string.Concat(Stage.Picture().Where(static c => !char.IsAsciiDigit(c))) + string.Concat(Stage.Reachable().Select(static target => target.Object.Name));

    /// <summary>A message may come only once.</summary>
    static HashSet<string> Windows() => [.. World.FindAll<IWindow>().Where(static window => window is not PanelCommonDialog && window.IsOpen()).Select(static window => window.GetType().Name)];
}
