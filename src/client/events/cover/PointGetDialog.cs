/*
 * Shows a message with optional rewards and calls back once when it is confirmed through Ok or the
 * back button.
 */
namespace Veylorn;

/// <summary>Shows the rewards that an event's points have brought.</summary>
public sealed class PointGetDialog : DialogBase
{
    const int RewardsDepth = 951;

    [Ui] Label _messageLabel;
    [Ui] CommonRewardsBox _rewardsBox;

    Action? _callback;

    public static PointGetDialog? Create(SceneObject parent) => Resources.Instantiate<PointGetDialog>("2D/Prefab/NetEvent/Common/PointGetDialog", parent);

    public void Initialize(CardResourceManager resourceManager) => _rewardsBox.Initialize(resourceManager);

    public void BringIn(string message, ItemDetail[]? rewards, Action closed)
    {
        (_callback, _messageLabel.Text, _rewardsBox.Object.Active) = (closed, message, rewards is { Length: > 0 });
        BringIn();
        // With null or empty rewards the box was hidden above and is not filled.
        if (_rewardsBox.Object.Active)
            _rewardsBox.SetRewards("獲得報酬", rewards, RewardsDepth, 0.8f);
    }

    protected override void OnFrame()
    {
        // The callback doubles as the open flag, so the back button is not polled before BringIn
        // or after Ok.
        if (_callback is not null && SequenceManager.PollBackButton(true))
            Ok();
    }

    protected override void Ok()
    {
        if (_callback is not { } closed)
            return;
        // Cleared before the call, so a second Ok, even from within closed, does nothing.
        _callback = null;
        Sfx.Play("SE_TOUCH");
        closed();
        Dismiss(true);
    }
}
