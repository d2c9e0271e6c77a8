/*
 * Puts one question to the player and hands the answer to the callback given to Open. Buttons and
 * back key all end in Choose.
 */
namespace Veylorn;

/// <summary>Asks who may become the player's student.</summary>
public sealed class PanelConfirmTeacherRegist : MentoringWindow
{
    /// <summary>Max: the player has backed out.</summary>
    public enum ButtunType { Cancel, Friend, Anyone, Max }

    Action<ButtunType> _chosen = null!;

    public static void Open(SceneObject parent, Action<ButtunType> chosen)
    {
        var window = Create<PanelConfirmTeacherRegist>(Templates + "Panel_ConfirmTeacherRegist", parent)!;
        window._chosen = chosen;
        window.BringIn();
    }

    protected override void Cancel() => Choose(ButtunType.Cancel, "SE_CANCEL");
    /// <summary>
    /// The back key must not report Cancel, because PanelTeacherRegist takes Cancel as the wish to
    /// stop recruiting.
    /// </summary>
    protected override void OnBackKey() => Choose(ButtunType.Max, "SE_CANCEL");

    void OnTapFriend() => Choose(ButtunType.Friend, "SE_TOUCH");
    void OnTapAnyone() => Choose(ButtunType.Anyone, "SE_TOUCH");

    void Choose(ButtunType choice, string sound)
    {
        if (!Decide(sound))
            return;
        // The window is dismissed before the callback runs, since the callback may open the next
        // dialog.
        Dismiss(destroy: true);
        _chosen(choice);
    }
}
