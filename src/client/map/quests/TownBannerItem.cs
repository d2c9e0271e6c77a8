/*
 * Shows one banner and reports taps on it by index; SetBannerInfo decides whether it counts as
 * chosen.
 */
namespace Veylorn;

/// <summary>The title of an event or a continent above a town's list.</summary>
public sealed class TownBannerItem : Component
{
    const float SideScale = 0.8f;

    [Ui] Toggle _tab;
    [Ui] Label _labelTitle;

    Action<int>? _tapped;
    bool _isChosen;

    public int Index { get; private set; }

    public void SetCenter(bool center) => Object.LocalScale = center ? new(1) : new(SideScale, SideScale, 1);

    public void SetBannerInfo(QuestGroup row, int index, bool isChosen, Action<int>? tapped)
    {
        (Index, _isChosen, _tapped) = (index, isChosen, tapped);
        LabelUtil.SetText(_labelTitle, row.title, replace_line_code: true);
        _tab.SetSilently(isChosen);
    }

    void OnTouch()
    {
        // A tap only asks for a change, so the toggle goes back to the state last given by
        // SetBannerInfo.
        _tab.SetSilently(_isChosen);
        if (_isChosen)
            return;
        Sfx.Play("SE_TOUCH");
        _tapped?.Invoke(Index);
    }
}
