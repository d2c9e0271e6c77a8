namespace Veylorn;

/// <summary>Keeps the virtual screen between 960 and 1136 units wide, whatever the window's shape.</summary>
public sealed class WkitRootCustom : Component
{
    /// <summary>The height that all scenes are drawn for.</summary>
    const int Height = 640;

    public int minimumWidth = 960, maximumWidth = 1136;

    /// <summary>How wide the virtual screen is now.</summary>
    public int manualWidth = 960;

    UiRoot? _uiRoot;
    int setting_width = -1, setting_height = -1;

    protected override void OnCreate() => CalcUIScale();
    protected override void OnFrame() => CalcUIScale();

    /// <summary>Works only when the screen has changed; call it before measuring the screen.</summary>
    public void CalcUIScale()
    {
        _uiRoot ??= Get<UiRoot>();
        var (width, height) = (Screen.Width, Screen.Height);
        if (!_uiRoot || width <= 0 || height <= 0 || (width, height) == (setting_width, setting_height))
            return;
        (setting_width, setting_height) = (width, height);
        // The shape alone decides: with its pixels a large window would show more than its scene has.
        _uiRoot.ManualHeight = height * Math.Clamp(Height * width / height, minimumWidth, maximumWidth) / width;
        manualWidth = width * _uiRoot.ManualHeight / height;
    }
}
