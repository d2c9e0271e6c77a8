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
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
        NativePlugin.SetClipBoard(id);
        PanelCommonDialog.Ask(Windows, "已複製ID。", closeAnywhere: true);
    }

    /// <summary>Asks the server behind the progress icon. An answer that finds the page gone is dropped.</summary>
    protected void Request(Action<Action<DP_RESULT>> send, Action<DP_RESULT> answered)
    {
        SequenceManager.ShowProgressIcon(true);
        send(result =>
        {
            SequenceManager.ShowProgressIcon(false);
            if (this)
                answered(result);
        });
    }

    [GeneratedRegex(@"^[a-zA-Z0-9]{6,12}\z")]
    private static partial Regex Password { get; }
}
