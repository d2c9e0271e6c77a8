/*
 * Shows a ticket count and opens the time attack page, using _isInfoOpen to keep a second page
 * from opening until the first is closed.
 */
namespace Veylorn;

/// <summary>A count of tickets, with the way to the time attack's page.</summary>
public sealed class CasinoState : Component
{
    const int _TicketMaxNum = 999;

    [Ui] SceneObject _btnInfo;
    [Ui] Label _tickeNumLabel;

    bool _isInfoOpen;

    public void Initialize() => (_tickeNumLabel.Text, _isInfoOpen) = ("0", false);
    /// <summary>
    /// Caps the display alone: 1200 tickets read as 999, and the count passed in is not stored.
    /// </summary>
    public void SetTicketNum(int count) => _tickeNumLabel.Text = $"{Math.Min(count, _TicketMaxNum)}枚";
    public void HideInfoButton(bool hide) => _btnInfo.Active = !hide;

    void OnTapInfo()
    {
        if (_isInfoOpen)
            return;
        _isInfoOpen = true;
        CasinoUtil.OpenPage(this, DataAccessor.getWebURL("web/time_attack"), () =>
        {
            _isInfoOpen = false;
            DataManager.session.setNewsShown();
        }, "【競速比賽情報！】");
    }
}
