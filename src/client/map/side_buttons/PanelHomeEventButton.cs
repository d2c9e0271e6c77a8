/*
 * Passes taps to its owner and shows a badge while the portal's events add up to a badge number
 * above zero. The badge is worked out in Initialize and whenever SetBadge is called, not per
 * frame.
 */
namespace Veylorn;

/// <summary>The side button that opens the portal.</summary>
public sealed class PanelHomeEventButton : Component
{
    [Ui] SceneObject _textObject, _newObject;
    [Ui] Label _text;
    [Ui] PanelNumCrc _badge;

    SceneObject? _owner;

    public void Initialize(SceneObject owner)
    {
        _owner = owner;
        SetBadge();
    }

    public void SetBadge()
    {
        var now = DataManager.getServerTime();
        // Without an event list the badge stays as it was.
        if (DataManager.portal.GetPortalEvents(now) is not { } events)
            return;
        _badge.Object.Active = events.Sum(entry => entry.GetBadgeNum(now)) > 0;
        _badge.Initialize("！");
    }

    public void SetLabels(string? text, bool isNew) => (_textObject.Active, _text.Text, _newObject.Active) = (!text.IsNullOrEmpty(), text ?? "", isNew);

    void OnTouch() => _owner?.Send("ClickedHomeEventButton");
}
