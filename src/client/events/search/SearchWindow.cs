namespace Veylorn;

/// <summary>A window of the search scene. The back key closes it, and it answers only once.</summary>
public abstract class SearchWindow : DialogBase
{
    protected bool IsClosing => _destroyOnDismiss;

    protected static T Open<T>(string template, SceneObject parent) where T : SearchWindow
    {
        var window = Create<T>(SearchUtil.Templates + template, parent)!;
        window.BringIn();
        return window;
    }

    /// <summary>False when it is on its way out already.</summary>
    protected bool Leave(string? sound = null)
    {
        if (IsClosing)
            return false;
        if (sound is not null)
            Sfx.Play(sound);
        Dismiss(destroy: true);
        return true;
    }

    protected override void Cancel() => Leave("SE_CANCEL");

    protected override bool TakesBackKey => !IsPlayingTween;
}
