/*
 * Reports taps while unselected and ignores them while selected. A tap does not change the tab
 * itself: the owner answers it by calling Select, which stores the state and plays the matching
 * animation.
 */
namespace Veylorn;

/// <summary>One tab of the new raid's lists.</summary>
public sealed class NewRaidListSwitchButton : Component
{
    const string SelectAnimation = "Town_QuestTab_select01", UnselectAnimation = "Town_QuestTab_unselect01";

    [Ui] ClipPlayer _animation;
    [Ui] Label _label;
    [Ui] SceneObject _badge;

    bool _isSelected;

    public Action? Tapped { get; set; }

    public void SetLabel(string text) => _label.Text = text;
    public void SetAngerBadge(bool show) => _badge.Active = show;
    public void Select(bool selected) => _animation.Play((_isSelected = selected) ? SelectAnimation : UnselectAnimation);

    void OnTapButton()
    {
        if (_isSelected)
            return;
        Sfx.Play("SE_TOUCH");
        Tapped?.Invoke();
    }
}
