using System.Text.RegularExpressions;

namespace Veylorn;

/// <summary>What the pages about the player's account share.</summary>
public abstract partial class AccountPage : Component
{
    /// <summary>A page lies on the right of the book; its windows belong in the screen's middle.</summary>
    protected SceneObject Windows => Object.GetAbove<UiRoot>()!.Object;

    public static bool IsValidPassword(string text) => Password.IsMatch(text);

    protected void Tell(string text, Action? then = null) => PanelCommonDialog.Ask(Windows, text, _ =>
    {
        if (this)
            then?.Invoke();
    });

    protected void Copy(string id)
    {
        Sfx.Play("SE_TOUCH");
        NativePlugin.SetClipBoard(id);
        PanelCommonDialog.Ask(Windows, "已複製ID。", closeAnywhere: true);
    }

    [GeneratedRegex(@"^[a-zA-Z0-9]{6,12}\z")]
    private static partial Regex Password { get; }
}
