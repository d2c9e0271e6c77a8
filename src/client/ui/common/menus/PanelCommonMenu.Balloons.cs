/*
 * Passes balloon calls on to the manager that Initialize adds; before that they do nothing. Toggle
 * calls DismissSeenBalloon, so opening or closing the menu marks a shown balloon as seen.
 */
namespace Veylorn;

public sealed partial class PanelCommonMenu
{
    /// <summary>1 once the player has seen the balloon that points to the fourth part.</summary>
    public const string ShowedV4BalloonKey = "ShowedV4Balloon";

    MenuBalloonManager? _balloonManager;

    public void AddBalloonInfo(string? message, int characterId, bool closeOnTouch) => _balloonManager?.AddBalloonInfo(message, characterId, closeOnTouch);
    public void BringInBalloon() => _balloonManager?.BringInBalloon();
    public void DismissBalloon() => _balloonManager?.DismissCommonBalloon();
    public void OnTapBalloonBlock() => _balloonManager?.OnTapBalloonBlock();

    void DismissSeenBalloon()
    {
        // Without a balloon on display nothing is written, so an unseen one isn't marked.
        if (_balloonManager is not { IsDispCommonBalloon: true })
            return;
        DismissBalloon();
        LocalSettings.Set(ShowedV4BalloonKey, 1);
        LocalSettings.Save();
    }
}
